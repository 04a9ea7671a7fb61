#include "PlayerRules.h"

#include <algorithm>

#include "Organic.h"

int PlayerRules::Have(ConditionType what, int id) const {
    using enum ConditionType;
    const Player& player = request.player;
    const GameData& data = request.data;
    auto has = [&](Owned kind) { return int(player.Count(kind, id) > 0); };
    auto countSeeds = [&](const char* table, auto&& counts) {
        return static_cast<int>(std::ranges::count_if(data.Rows(table), counts));
    };
    switch (what) {
    case GnarletNormal:
        return player.Count(Owned::CreatureNormal, id);
    case GnarletRare:
        return player.Count(Owned::CreatureRare, id);
    case GnarletMix:
        return player.Count(Owned::CreatureMix, id);
    case Seed:
    case SkinItem:
        return has(Owned::Seed);
    case Vezezu:
        return has(Owned::Exploration);
    case BadgeCount:
        return Badges(BadgeCheckType::Badge, data.Rows(DBNames::EQUIP_ITEMS));
    case EmoticonCount:
        return Badges(BadgeCheckType::Emoticon, data.Rows(DBNames::EQUIP_ITEMS));
    case BadgeID:
    case EmoticonID:
        return int(OwnBadges().contains(id));
    case SprinklerLevel: {
        const auto sprinkler = player.FindTimer(CooltimeType::Sprinker);
        return sprinkler ? sprinkler->item : 0;
    }
    case GnarCollectCount:
        return Creatures(GnarType::Normal, data.Rows(DBNames::GNARLET_N)) +
               Creatures(GnarType::Rare, data.Rows(DBNames::GNARLET_R)) +
               Creatures(GnarType::Mix, data.Rows(DBNames::GNARLET_M));
    case IllustCollectCount:
        return Pictures(data.Rows(DBNames::ILLUST)).unlocked;
    case CollectionRewardID:
        return has(Owned::CollectionReward);
    case StoryCollectCount:
        return Stories(data.Rows(DBNames::STORY)).unlocked;
    case OrganicSeedUnlocked:
        return countSeeds(DBNames::ORGARNIC_LIST, [&](const DataRow& seed) {
            return seed["show"] != "0" && Organic::IsUnlocked(request, seed.Int("item_id"));
        });
    case InventoryItemCount:
        return player.Count(Owned::Item, id);
    case MaterialItemCount:
        return player.Count(Owned::Material, id);
    case SideSeedOwned:
        return countSeeds(DBNames::SEED_LIST, [&](const DataRow& seed) {
            return seed["seed_type"] == "side_seed" && player.Count(Owned::Seed, seed.Int("item_id")) > 0;
        });
    case None:
        break;
    }
    return 0;
}

std::vector<PlayerView::Condition> PlayerRules::Conditions(std::string_view name) const {
    std::vector<Condition> conditions;
    for (const DataRow& row : request.data.Rows(DBNames::CONDITIONS))
        if (row["key"] == name)
            conditions.push_back(
                {static_cast<ConditionType>(row.Int("check_type")), row.Int("check_id"), row.Int("check_cnt")});
    return conditions;
}

const std::map<int, int>& PlayerRules::OwnBadges() const {
    if (!badges) badges = request.player.All(Owned::Badge);
    return *badges;
}

std::vector<BadgeSkills> PlayerRules::Outfits() const {
    const DataRows& all = request.data.Rows(DBNames::EQUIP_ITEMS);
    std::vector<BadgeSkills> outfits = {{all, {}, *this}};
    for (const DataRow& badge : all)
        if (badge["type"] == "1" && badge["skill"] != "-" && HasBadge(badge)) outfits.emplace_back(all, badge, *this);
    return outfits;
}
