#include "core/EquipBadgeSkill.h"

#include <cmath>

#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/PartOf.h"
#include "core/QorExtensions.h"
#include "core/Tables.h"

static const PartOf<GameSystem, EquipBadgeSkill> part(&GameSystem::badgeSkill);

namespace {

using Slot = UserData::EquipSlotType;

constexpr int shortestGacha = 300; // seconds

const EquipItemData& Badges() { return Tables().EquipData; }

const std::string& WornId(Slot slot) { return Memory::Instance().UserData.Equipped(slot); }

// Whether the badge is there to improve anything by being owned.
bool Counts(const DataRow& item) {
    return item["type"] == "1" && item["get"] != "0" && item["possession_value"] != "0" &&
           MainSystem::CheckEquipItemState(item);
}

// In single precision, one product after the other: the server expects the same coin.
float Share(float percent, int of) {
    const float part = percent * 0.01f;
    return part * static_cast<float>(of);
}
int ShareDown(float percent, int of) { return static_cast<int>(std::floor(Share(percent, of))); }
int ShareUp(float percent, int of) { return static_cast<int>(std::ceil(Share(percent, of))); }

} // namespace

int EquipBadgeSkill::Skill::Value() const { return QorExtensions::ToInt(value); }

float EquipBadgeSkill::Skill::Percent() const { return QorExtensions::ToSingle(value); }

std::vector<EquipBadgeSkill::Skill> EquipBadgeSkill::Owned(Slot slot) {
    std::vector<Skill> skills;
    for (const DataRow& item : Badges().Data)
        if (item["skill"] != "-" && item["item_id"] != WornId(slot) && Counts(item))
            skills.push_back({item["skill"], item["possession_value"]});
    return skills;
}

EquipBadgeSkill::Skill EquipBadgeSkill::Worn(Slot slot) {
    const DataRow item = Badges().WithItemID[WornId(slot)];
    return {item["skill"], item["equip_value"]};
}

int EquipBadgeSkill::Sum(Slot slot, std::string_view key) {
    int sum = 0;
    for (const Skill& skill : Owned(slot))
        if (skill.key == key) sum += skill.Value();
    const Skill worn = Worn(slot);
    return worn.key == key ? sum + worn.Value() : sum;
}

int EquipBadgeSkill::GetVezezuTimeReduceFromBadgeItem(int minutes) const {
    auto reduction = [minutes](const Skill& skill) {
        if (skill.key == "vezezu_time_per") return ShareDown(skill.Percent(), minutes);
        if (skill.key == "vezezu_time_abs") return skill.Value();
        if (skill.key == "vezezu_time_seed") return skill.Value() * MainSystem::GetCompleteSeedCount();
        return 0;
    };
    int left = minutes - reduction(Worn(Slot::Explorer));
    for (const Skill& skill : Owned(Slot::Explorer)) left -= reduction(skill);
    return std::max(left, 0);
}

int EquipBadgeSkill::GetVezezuPrice(std::string_view priceType, int price, int vipValue) const {
    if (priceType != "1") return price;
    int left = price;
    for (const Skill& skill : Owned(Slot::Explorer)) {
        if (skill.key == "vezezu_price_per") left -= ShareDown(skill.Percent(), price);
        if (skill.key == "vezezu_price_illust") left -= skill.Value() * MainSystem::GetIllustHaveCount();
    }
    const Skill worn = Worn(Slot::Explorer);
    if (worn.key == "vezezu_price_per") left -= ShareUp(worn.Percent(), price);
    if (worn.key == "vezezu_price_illust") left -= worn.Value() * MainSystem::GetIllustHaveCount();
    if (vipValue > 0) {
        const float thousandths = std::nearbyint(Share(static_cast<float>(vipValue), 1000));
        left -= static_cast<int>(std::floor(thousandths / 1000 * static_cast<float>(price)));
    }
    return std::max(left, 0);
}

int EquipBadgeSkill::GetHarvestCoin(int coin) const {
    auto bonus = [coin](const Skill& skill) {
        if (skill.key == "harvest_coin_per") return ShareDown(skill.Percent(), coin);
        return skill.key == "harvest_coin_abs" ? skill.Value() : 0;
    };
    int sum = coin + bonus(Worn(Slot::Harvest));
    for (const Skill& skill : Owned(Slot::Harvest)) sum += bonus(skill);
    return sum;
}

int EquipBadgeSkill::GetRareChance(float percent) { return static_cast<int>(std::nearbyint(percent * 100)); }

int EquipBadgeSkill::GetMaterialGachaTime(int minutes) const {
    return std::max(60 * (minutes - Sum(Slot::Material, "free_material_gacha")), shortestGacha);
}

int EquipBadgeSkill::GetCombineMaterialID1Prob(std::string_view mateId) const {
    return mateId == "1" ? 1000 * Sum(Slot::Material, "material_id1_prob") : 0;
}

int EquipBadgeSkill::GetSprinklerCoolTime(int minutes) const {
    return 60 * (minutes - Sum(Slot::Sprinkler, "sprinkler_time"));
}

int EquipBadgeSkill::GetSprinklerFlowerReduceTime(int seconds) const {
    return seconds + 60 * Sum(Slot::Sprinkler, "sprinkler_pow");
}

int EquipBadgeSkill::GetTreasureHuntBoxCount() const { return Sum(Slot::Treasuer, "island_box"); }

int EquipBadgeSkill::GetTreasureHuntWalkCount(int slot) const {
    return Sum(Slot::Treasuer, slot == 0 ? "island_walk_user" : "island_walk_gnar");
}

std::string EquipBadgeSkill::GetBugID(CooltimeType bug) const {
    auto reward = [](Slot slot, std::string_view key, const char* plain) -> std::string {
        const Skill worn = Worn(slot);
        return worn.key == key ? worn.value : Cell(plain);
    };
    if (bug == CooltimeType::LadyBug_Big) return reward(Slot::LadyBugBig, "bug1_coin_add", "2000");
    if (bug == CooltimeType::LadyBug_Small) return reward(Slot::LadyBugSmall, "bug0_coin_add", "1000");
    return Setting("ladybug_event_id");
}

std::map<std::string, int> EquipBadgeSkill::GetPossessionSkillList() const {
    constexpr int firstSlotOfSkills = 2; // the two before show a badge and an emoticon
    std::map<std::string, int> sums;
    for (const DataRow& item : Badges().Data) {
        if (!Counts(item) || item.Int("possession_value") <= 0) continue;
        if (item["item_id"] == WornId(static_cast<Slot>(item.Int("type_number") + firstSlotOfSkills))) continue;
        sums[item["skill"]] += item.Int("possession_value");
    }
    return sums;
}

bool EquipBadgeSkill::isFindPassessionSkill(std::string_view skill) const {
    return std::ranges::any_of(Badges().Data,
                               [&](const DataRow& item) { return item["skill"] == skill && Counts(item); });
}

bool EquipBadgeSkill::Active(std::initializer_list<std::string_view> skills, Slot slot) const {
    return WornId(slot) != "0" ||
           std::ranges::any_of(skills, [this](std::string_view skill) { return isFindPassessionSkill(skill); });
}

bool EquipBadgeSkill::IsVezezuTimeReduceType() const {
    return Active({"vezezu_time_per", "vezezu_time_abs", "vezezu_time_seed"}, Slot::Explorer);
}

bool EquipBadgeSkill::IsVezezuPriceSkill() const {
    return Active({"vezezu_price_illust", "vezezu_price_per"}, Slot::Explorer);
}

bool EquipBadgeSkill::IsHarvestSkill() const { return Active({"harvest_coin_abs", "harvest_coin_per"}, Slot::Harvest); }

bool EquipBadgeSkill::IsSprinklerSkill() const { return Active({"sprinkler_time", "sprinkler_pow"}, Slot::Sprinkler); }
