/*
 * Decides from table rows and the player's counts which creatures a seed can bring and how long
 * they take. MayGrow is the full test for a rare one: it builds on MayAppear and adds the demands
 * on rare-plus creatures.
 */
#include "core/rules/Growth.h"

#include <algorithm>

int Growth::SeedItem(int planted) {
    const bool drawn = planted >= RANDOM_SEED_PREFIX && planted < ORGANIC_SEED_PREFIX;
    return drawn ? planted % RANDOM_SEED_PREFIX : planted;
}

std::array<Growth::Chance, 3> Growth::MembersOf(const DataRow& seed) {
    return {Chance{seed.Int("mid_1"), seed.Int("mid_prob_1")}, Chance{seed.Int("mid_2"), seed.Int("mid_prob_2")},
            Chance{seed.Int("mid_3"), seed.Int("mid_prob_3")}};
}

bool Growth::IsMastered(const DataRow& normal, const PlayerView& player) {
    return player.Have(ConditionType::GnarletNormal, normal.Int("id")) >= normal.Int("master_count");
}

bool Growth::IsRarePlus(const DataRow& rare) { return rare["check_rare_id"] != "0"; }

bool Growth::IsRarePlusOpen(const DataRow& rare, const PlayerView& player) {
    return player.HasCreature(GnarType::Rare, rare.Int("check_rare_id"));
}

bool Growth::MayAppear(const DataRow& rare, const PlayerView& player) {
    // A condition name that is unknown fails MeetsAll, so such a creature stays away; only "-"
    // means no condition.
    return rare["get"] == "1" && (rare["check_condition"] == "-" || player.MeetsAll(rare["check_condition"]));
}

bool Growth::MayGrow(const DataRow& rare, bool rarePlusAllowed, const PlayerView& player) {
    return MayAppear(rare, player) && (!IsRarePlus(rare) || (rarePlusAllowed && IsRarePlusOpen(rare, player)));
}

std::pair<int, int> Growth::Seconds(const DataRow& creature, int shortest) {
    const int longest = creature.Int("time") * 60;
    // The lower bound never passes the upper: 5 minutes with a `shortest` of 600 give 300 and 300.
    return {std::min(shortest, longest), longest};
}
