#include "Events.h"

#include "Page.h"
#include "PlayerRules.h"
#include "core/rules/Growth.h"
#include "engine/text/Numbers.h"
#include "wire/Pages.h"
#include "wire/records/ProfileRecords.h"

namespace {

constexpr int64_t week = 7 * 86400;
constexpr const char* used = "event_seed_used"; // the key of the last one planted

EventEnableListResult GetEventEnableList(Request& request) {
    EventEnableListResult reply{.server_datetime = request.Date()};
    if (auto event = Events::SeedOfTheWeek(request))
        reply.event_state_list.push_back({.event_key = event->key,
                                          .event_type = static_cast<int16_t>(EventType::Seed),
                                          .excute_id = event->seed.Int("item_id"),
                                          .name = event->seed["name"],
                                          .left_enable_end_time = event->left});
    const PlayerRules player(request);
    for (const DataRow& trip : request.data.Rows(DBNames::VEZEZU_LIST))
        if (PlayerView::IsOfEvent(trip) && (Events::IsOpen(request, trip) || player.IsDone(trip)))
            reply.event_state_list.push_back({.event_key = trip.Int("id"),
                                              .event_type = static_cast<int16_t>(EventType::Exploration),
                                              .excute_id = trip.Int("id"),
                                              .is_repeat = true,
                                              .name = trip["name"],
                                              .left_enable_end_time = week});
    return reply;
}

const Page eventPage(Pages::ajax_GetEventEnableList, {}, GetEventEnableList);

} // namespace

std::optional<Events::SeedEvent> Events::SeedOfTheWeek(const Request& request) {
    DataRows seeds;
    for (const DataRow& seed : request.data.Rows(DBNames::SEED_LIST))
        if (seed["seed_type"] == "event_seed") seeds.push_back(seed);
    const int number = static_cast<int>(request.now / week);
    if (seeds.empty() || request.player.Int(used) == number) return {};
    return SeedEvent{number, seeds[static_cast<size_t>(number) % seeds.size()],
                     static_cast<int>(week - request.now % week)};
}

bool Events::IsOpen(const Request& request, const DataRow& trip) {
    return std::ranges::all_of(
        PlayerView::ChaptersBefore(trip, request.data.Rows(DBNames::VEZEZU_LIST)),
        [&](const PlayerView::Condition& each) { return request.player.Count(Owned::Exploration, each.id) > 0; });
}

void Events::UseUp(Request& request, const SeedEvent& event) { request.player.SetInt(used, event.key); }

bool Events::CanBecome(const GameData& data, const DataRow& seed, int seedItem) {
    if (seed["seed_type"] == "group")
        return seedItem > 0 &&
               std::ranges::any_of(Growth::MembersOf(seed), [=](auto member) { return member.id == seedItem; });
    const auto set = engine::ParseInt(data.Find(DBNames::SEED_LIST, "item_id", seedItem)["random_set"]);
    return set && *set >= seed.Int("get_min") && *set <= seed.Int("get_max");
}
