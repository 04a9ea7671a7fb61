/*
 * Answers what a player has, may do and has finished, all by way of the virtual Have and
 * Conditions. Conditions are pairs of a kind and an id: Needed says how many are wanted, Meets
 * compares that with Have, and MeetsAll and MaySetOff ask Meets for a whole list. The rest counts
 * rows of a table or reads a trip's own columns as conditions.
 */
#include "core/rules/PlayerView.h"

#include <algorithm>

using enum ConditionType;

bool PlayerView::IsKnown(ConditionType type) {
    return type >= GnarletNormal && type <= SideSeedOwned && Number(type) != 3;
}

// For the kinds listed here the condition's own count is ignored; for the others it is the
// threshold.
int PlayerView::Needed(const Condition& condition) {
    switch (condition.type) {
    case Seed:
    case SkinItem:
    case Vezezu:
    case BadgeID:
    case EmoticonID:
    case CollectionRewardID:
        return 1;
    default:
        return condition.count;
    }
}

bool PlayerView::Meets(const Condition& condition) const {
    // An unknown kind is settled before Have is asked, so implementations of Have don't meet one
    // from here.
    return !IsKnown(condition.type) || Have(condition.type, condition.id) >= Needed(condition);
}

bool PlayerView::MeetsAll(std::string_view name) const {
    const std::vector<Condition> conditions = Conditions(name);
    // all_of is true of an empty list, so without the first test an unknown name would count as
    // met.
    return !conditions.empty() && std::ranges::all_of(conditions, [this](auto& each) { return Meets(each); });
}

PlayerView::Progress PlayerView::Pictures(const DataRows& pictures) const {
    Progress progress;
    for (const DataRow& picture : pictures) {
        if (picture["type"] == "3" || picture["show"] != "1") continue;
        ++progress.total;
        // Have gives 1 or 0 for a trip, so it can be added up directly.
        progress.unlocked += Have(Vezezu, picture.Int("check_tamhurm"));
    }
    return progress;
}

PlayerView::Progress PlayerView::Stories(const DataRows& stories) const {
    Progress progress;
    for (const DataRow& story : stories) {
        if (story["show"] != "1") continue;
        ++progress.total;
        progress.unlocked += Have(Vezezu, story.Int("id"));
    }
    return progress;
}

int PlayerView::Creatures(GnarType grade, const DataRows& creatures) const {
    return static_cast<int>(std::ranges::count_if(creatures, [&](const DataRow& creature) {
        return creature["get_count"] == "1" && HasCreature(grade, creature.Int("id"));
    }));
}

int PlayerView::Badges(BadgeCheckType kind, const DataRows& badges) const {
    return static_cast<int>(std::ranges::count_if(badges, [&](const DataRow& badge) {
        return badge["get"] != "0" && badge.Int("type") == Number(kind) && !IsOfSet(badge) &&
               Have(BadgeID, badge.Int("item_id")) > 0;
    }));
}

bool PlayerView::HasBadge(const DataRow& badge) const {
    if (!IsOfSet(badge)) return Have(BadgeID, badge.Int("item_id")) > 0;
    // Of the badges from id 1000 on, those of type "1" or without a set count as had without
    // asking Have; the others are had when the badge named by "set_id" is.
    return badge["type"] == "1" || badge["set_id"] == "-" || Have(BadgeID, badge.Int("set_id")) > 0;
}

bool PlayerView::IsOfSet(const DataRow& badge) { return badge.Int("item_id") >= 1000; }

bool PlayerView::IsOfEvent(const DataRow& trip) {
    constexpr int eventArea = 10;
    return trip.Int("area_id") == eventArea;
}

// "-", "0" and an empty cell all mean that nobody is asked for.
bool PlayerView::AsksForCreature(const DataRow& trip) {
    const Cell creature = trip["check_gnar_id"];
    return !creature.empty() && creature != "-" && creature != "0" && trip["check_gnar_type"] != "-";
}

std::vector<PlayerView::Condition> PlayerView::ConditionsOf(const DataRow& trip) {
    std::vector<Condition> all;
    if (AsksForCreature(trip))
        all.push_back({static_cast<ConditionType>(trip.Int("check_gnar_type")), trip.Int("check_gnar_id"), 1});
    // The creature, if any, stands first, then up to three trips. With no conditions the list is
    // empty, and MaySetOff takes that as met, unlike MeetsAll.
    for (const char* before : {"check_tam_1", "check_tam_2", "check_tam_3"})
        if (trip[before] != "-") all.push_back({Vezezu, trip.Int(before), 1});
    return all;
}

std::vector<PlayerView::Condition> PlayerView::ChaptersBefore(const DataRow& trip, const DataRows& trips) {
    std::vector<Condition> chapters = ConditionsOf(trip);
    // Drops the creature and each trip that is not in the table under the same area. A trip of
    // area 10 that wants one of area 3 and one of area 10 keeps only the latter.
    std::erase_if(chapters, [&](const Condition& each) {
        return each.type != Vezezu || std::ranges::none_of(trips, [&](const DataRow& other) {
                   return other.Int("id") == each.id && other.Int("area_id") == trip.Int("area_id");
               });
    });
    return chapters;
}

bool PlayerView::MaySetOff(const DataRow& trip) const {
    return std::ranges::all_of(ConditionsOf(trip), [this](const Condition& each) { return Meets(each); }) &&
           !IsDone(trip);
}

// A trip whose "limit" is "1" is never done, so MaySetOff allows it again and again.
bool PlayerView::IsDone(const DataRow& trip) const { return trip["limit"] != "1" && Have(Vezezu, trip.Int("id")) > 0; }
