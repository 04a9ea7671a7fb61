/*
 * Turns a condition, made of a type, an id and a count, into the player's present number and into
 * a line of text. Have() is the one place where a type is tied to the player's state; the slot
 * check and many of the lines take their numbers from it. Named lists come from the Conditions
 * table and are judged or worded one condition at a time. Nothing is cached here, so each call
 * asks MainSystem or SeedSystem again. A new condition type needs a case both in Have() and in
 * StringCondition().
 */
#include "core/ConditionCheckSystem.h"

#include "core/MainSystem.h"
#include "core/SeedSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"

int ConditionCheckSystem::Have(ConditionType type, int id) const {
    switch (type) {
    case ConditionType::GnarletNormal:
    case ConditionType::GnarletRare:
    case ConditionType::GnarletMix:
        // The cast needs these three condition types to have the same numbers as their GnarType
        // counterparts; renumbering either enum would count the wrong creatures.
        return MainSystem::GetGnarCount(static_cast<GnarType>(Number(type)), id);
    case ConditionType::Seed:
    case ConditionType::SkinItem:
        // Skins are looked up in the same inventory as seeds, by item id.
        return MainSystem::LoadSeedInven(id);
    case ConditionType::Vezezu:
        return MainSystem::LoadVezezuData(id);
    case ConditionType::BadgeCount:
        return MainSystem::Instance().GetEquipItemHaveCount(BadgeCheckType::Badge);
    case ConditionType::EmoticonCount:
        return MainSystem::Instance().GetEquipItemHaveCount(BadgeCheckType::Emoticon);
    case ConditionType::BadgeID:
    case ConditionType::EmoticonID:
        return MainSystem::LoadEquipInven(id);
    case ConditionType::SprinklerLevel: {
        auto sprinkler = MainSystem::GetCoolTime(CooltimeType::Sprinker);
        // The number is the item id of the player's sprinkler, or 0 without one. As it is compared
        // by size, a better sprinkler must have a higher item id.
        return sprinkler ? QorExtensions::ToInt(sprinkler->itemID) : 0;
    }
    case ConditionType::GnarCollectCount:
        return MainSystem::GetGnarletCollectedCount(true);
    case ConditionType::IllustCollectCount:
        return MainSystem::GetIllustHaveCount();
    case ConditionType::CollectionRewardID:
        return MainSystem::LoadCollectionReward(id);
    case ConditionType::StoryCollectCount:
        return MainSystem::GetStoryCount().unlocked;
    case ConditionType::OrganicSeedUnlocked:
        return SeedSystem::OrganicUnlockTotalCount();
    case ConditionType::InventoryItemCount:
        return MainSystem::GetItemHaveCount(id);
    case ConditionType::MaterialItemCount:
        return MainSystem::GetMaterialCount(id);
    case ConditionType::SideSeedOwned:
        return SeedSystem::SideOwnTotalCount();
    case ConditionType::None:
        break;
    }
    // Reached for None and for numbers outside the enum, which can come from table cells.
    return 0;
}

// Gives a copy. An unknown name yields an empty list without a word; CheckConditionsWithDB() is
// where it is logged.
std::vector<PlayerView::Condition> ConditionCheckSystem::Conditions(std::string_view name) const {
    const auto* conditions = Tables().Conditions.GetData(std::string(name));
    return conditions ? *conditions : std::vector<Condition>();
}

CollectionCondition ConditionCheckSystem::CheckConditionState(const CollectionSlot& slot) const {
    // An unused slot counts as met, 1 of 1, so that it does not hold back a reward whose other
    // slots are complete.
    if (slot.checkType == ConditionType::None) return {true, 1, 1};
    // Have() would give 0 for an unknown type, which would pass wherever 0 is needed; here it
    // stays unmet, 0 of 0.
    if (!IsKnown(slot.checkType)) return {};
    // The player's number is not capped: with 5 needed, 3 gives {false, 3, 5} and 7 gives {true,
    // 7, 5}.
    const int have = Have(slot.checkType, slot.checkID), max = Needed({slot.checkType, slot.checkID, slot.checkCount});
    return {have >= max, have, max};
}

bool ConditionCheckSystem::CheckConditionsWithDB(const std::string& conditionID) const {
    // Only logs; the result still comes from MeetsAll().
    if (!Tables().Conditions.GetData(conditionID)) Warn("no conditions named " + conditionID);
    return MeetsAll(conditionID);
}

// Keeps the order of the list, met or not. A condition without words still adds an empty line, so
// lines and conditions match by index.
std::vector<std::string> ConditionCheckSystem::StringConditions(const std::string& conditionID) const {
    std::vector<std::string> lines;
    for (const Condition& each : Conditions(conditionID))
        lines.push_back(StringCondition(each.type, each.id, each.count));
    return lines;
}

std::string ConditionCheckSystem::StringCondition(ConditionType type, int id, int count) const {
    auto line = [](int textId, std::initializer_list<engine::FormatArgument> arguments) {
        return Format(Text(textId), arguments);
    };
    switch (type) {
    case ConditionType::GnarletNormal:
    case ConditionType::GnarletRare:
    case ConditionType::GnarletMix: {
        const DataRow gnarlet = Tables().GetGnarletData(static_cast<GnarType>(Number(type)), id);
        const std::string name = MainSystem::GnarletName(gnarlet);
        // Mixed creatures leave here with the name alone: their line shows no count.
        if (type == ConditionType::GnarletMix) return line(Words::ToMix, {name});
        // The order decides: an organic creature gets the organic line even if it is rare, and
        // IsRarePlus matters only for the rare type.
        const int textId = gnarlet.Bool("IsOrganic")            ? Words::ToGrowOrganic
                           : type != ConditionType::GnarletRare ? Words::ToGrow
                           : gnarlet.Bool("IsRarePlus")         ? Words::ToMeetVeryRare
                                                                : Words::ToMeetRare;
        return line(textId, {name, count, Have(type, id)});
    }
    case ConditionType::Seed: {
        // The table is searched by text, hence the conversion. An empty row would show "-" for
        // both grade and name.
        const DataRow seed = Tables().GetSeedByItemID(std::to_string(id));
        return line(Words::ToOwnSeed, {seed["seed_grade"], seed["name"]});
    }
    case ConditionType::SkinItem:
        return line(Words::ToOwnSkin, {Tables().GetSkinItemData(std::to_string(id))["name"]});
    case ConditionType::Vezezu:
        return line(Words::ToFinishTrip, {Tables().VezezuData.VezezuListWithID[id]["name"]});
    case ConditionType::BadgeCount:
        return line(Words::ToCollectBadges, {count, Have(type, id)});
    case ConditionType::BadgeID:
        return line(Words::ToOwnBadge, {Tables().EquipData.WithItemID[id]["item_name"]});
    case ConditionType::EmoticonCount:
        return line(Words::ToCollectEmoticons, {count, Have(type, id)});
    case ConditionType::EmoticonID:
        return line(Words::ToOwnEmoticon, {Tables().EquipData.WithItemID[id]["item_name"]});
    case ConditionType::SprinklerLevel: // each level is an item of its own
        // The wanted sprinkler's item id stands in `count`, not in `id`: the number that Have() is
        // measured against.
        return line(Words::ToUpgradeSprinkler, {Tables().GardenItemData.DataWithID[count]["name"]});
    case ConditionType::GnarCollectCount:
        return line(Words::ToMeetKinds, {count, Have(type, id)});
    case ConditionType::IllustCollectCount:
        return line(Words::ToFindPictures, {count, Have(type, id)});
    case ConditionType::CollectionRewardID:
        return line(Words::ToEarnGift, {Tables().CollectionRewardWitSaveID[id]["title"]});
    case ConditionType::StoryCollectCount:
        return line(Words::ToOpenStories, {count, Have(type, id)});
    case ConditionType::OrganicSeedUnlocked:
        return line(Words::ToOpenOrganicSeeds, {count, Have(type, id)});
    case ConditionType::InventoryItemCount:
        return line(Words::ToCollect, {Tables().InventoryItems[id]["name"], count});
    case ConditionType::MaterialItemCount:
        return line(Words::ToCollect, {Tables().Materials[id]["name"], count});
    case ConditionType::SideSeedOwned:
        return line(Words::ToOwnSideSeeds, {count, Have(type, id)});
    case ConditionType::None:
        break;
    }
    return "";
}

std::string ConditionCheckSystem::StringCondition(std::string_view type, std::string_view id,
                                                  std::string_view count) const {
    // None is handed over as the fallback for the type cell, and None ends in an empty line.
    return StringCondition(static_cast<ConditionType>(QorExtensions::ToInt(type, Number(ConditionType::None))),
                           QorExtensions::ToInt(id), QorExtensions::ToInt(count));
}
