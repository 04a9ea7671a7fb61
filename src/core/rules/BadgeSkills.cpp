/*
 * Turns a player's badges into minutes, prices, coins and steps. The constructor sifts the table
 * once into the owned skills and keeps the worn badge apart, since the two are read from different
 * columns and may round differently. The questions then read only these two, whole numbers mostly
 * through Sum, percentages badge by badge.
 */
#include "core/rules/BadgeSkills.h"

#include <algorithm>
#include <cmath>

namespace {

float Share(float percent, int of) {
    const float part = percent * 0.01f;
    return part * static_cast<float>(of);
}
int ShareDown(float percent, int of) { return static_cast<int>(std::floor(Share(percent, of))); }
int ShareUp(float percent, int of) { return static_cast<int>(std::ceil(Share(percent, of))); }

} // namespace

bool BadgeSkills::Counts(const DataRow& badge, const PlayerView& player) {
    return badge["type"] == "1" && badge["get"] != "0" && badge["possession_value"] != "0" && player.HasBadge(badge);
}

BadgeSkills::BadgeSkills(const DataRows& badges, const DataRow& worn, const PlayerView& player)
    : worn{worn, "equip_value"} {
    // Here `worn` is the parameter, which hides the member. Its badge is left out so that it
    // doesn't count by both columns.
    for (const DataRow& badge : badges)
        if (badge["skill"] != "-" && !(worn && badge["item_id"] == worn["item_id"]) && Counts(badge, player))
            owned.push_back({badge, "possession_value"});
}

int BadgeSkills::Sum(std::string_view skill) const {
    int sum = worn.Is(skill) ? worn.Value() : 0;
    for (const Skill& each : owned)
        if (each.Is(skill)) sum += each.Value();
    return sum;
}

int BadgeSkills::TripMinutes(int minutes, int finishedSeeds) const {
    auto saved = [=](const Skill& skill) {
        // Each badge takes its share of the full time and is rounded down by itself: two of 5
        // percent on 90 minutes save 4 each, 8 in all, not 9.
        if (skill.Is("vezezu_time_per")) return ShareDown(skill.Percent(), minutes);
        if (skill.Is("vezezu_time_abs")) return skill.Value();
        if (skill.Is("vezezu_time_seed")) return skill.Value() * finishedSeeds;
        return 0;
    };
    int left = minutes - saved(worn);
    for (const Skill& skill : owned) left -= saved(skill);
    return std::max(left, 0);
}

int BadgeSkills::TripPrice(std::string_view priceType, int price, int pictures, int pass) const {
    if (priceType != "1") return price;
    int left = price - Sum("vezezu_price_illust") * pictures;
    for (const Skill& skill : owned)
        if (skill.Is("vezezu_price_per")) left -= ShareDown(skill.Percent(), price);
    // The worn badge rounds up, the owned ones down: 5 percent of 150 is 8 here and 7 above. Both
    // are shares of the full price, not of what is left.
    if (worn.Is("vezezu_price_per")) left -= ShareUp(worn.Percent(), price);
    if (pass > 0) {
        // Rounded to whole thousandths first, 15 percent to 150, so that the error of 0.01f is
        // gone before the final rounding down.
        const float thousandths = std::nearbyint(Share(static_cast<float>(pass), 1000));
        left -= static_cast<int>(std::floor(thousandths / 1000 * static_cast<float>(price)));
    }
    return std::max(left, 0);
}

int BadgeSkills::HarvestCoins(int coins) const {
    auto bonus = [=](const Skill& skill) {
        return skill.Is("harvest_coin_per") ? ShareDown(skill.Percent(), coins) : 0;
    };
    int sum = coins + Sum("harvest_coin_abs") + bonus(worn);
    for (const Skill& skill : owned) sum += bonus(skill);
    return sum;
}

int BadgeSkills::FreeDrawWait(int minutes) const {
    constexpr int shortest = 300;
    // 10 minutes less 7 would be 180 seconds and become 300.
    return std::max(60 * (minutes - Sum("free_material_gacha")), shortest);
}

int BadgeSkills::SprinklerWait(int minutes) const { return 60 * (minutes - Sum("sprinkler_time")); }

int BadgeSkills::SprinklerPower(int seconds) const { return seconds + 60 * Sum("sprinkler_pow"); }

int BadgeSkills::TreasureSteps(bool ownWalker) const {
    return Sum(ownWalker ? "island_walk_user" : "island_walk_gnar");
}

int BadgeSkills::TreasureBoxes() const { return Sum("island_box"); }

int BadgeSkills::Ladybug(CooltimeType timer) const {
    const bool big = timer == CooltimeType::LadyBug_Big;
    // The worn badge's value replaces the usual coins; owned badges are not asked.
    if (worn.Is(big ? "bug1_coin_add" : "bug0_coin_add")) return worn.Value();
    return big ? 2000 : 1000;
}
