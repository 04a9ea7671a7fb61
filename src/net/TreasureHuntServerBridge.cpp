/*
 * Keeps Memory's list of walkers in step with the server and settles a finished hunt. Reading the
 * list rebuilds it and may raise ResetTreasureGnarlet; a reset sends a newly drawn list and puts
 * it into Memory only once the server has accepted it on the same day. A hunt sends price and
 * finds together, then books what the reply names. Replies can arrive after the list was replaced
 * or the day has changed, so walkers are matched by slot, id and grade, and the time of asking is
 * checked.
 */
#include "net/TreasureHuntServerBridge.h"

#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

TreasureHuntServerBridge& ServerBridges::treasureHunt = bridge<TreasureHuntServerBridge>;

namespace {

// The server names grades of creatures by their reward types.
constexpr int firstGrade = Number(RewardItemType::GnarletNormal);

// A gnarType of 0 becomes firstGrade, 1 the grade after it. GetTreasureHuntList subtracts
// firstGrade again to find the creature in the tables.
int ServerGrade(const TreasureWalker& walker) { return walker.gnarlet.Int("gnarType") + firstGrade; }

// Whatever list he is in by now: it may have been replaced since he set off.
void Mark(const std::vector<std::shared_ptr<TreasureWalker>>& walkers, const TreasureWalker& walked) {
    // The objects may differ although the walker is the same, so slot, id and grade are compared
    // instead of pointers. If the walker is no longer in the list, nothing is marked.
    for (const auto& each : walkers)
        if (each->slot_idx == walked.slot_idx && each->gnarlet["id"] == walked.gnarlet["id"] &&
            ServerGrade(*each) == ServerGrade(walked))
            each->is_complete = true;
}

} // namespace

void TreasureHuntServerBridge::GetTreasureHuntList(Action callback, Action onFailed) {
    Requester().RequestForStructured<GetTreasureHuntStateListResponse>(
        Pages::ajax_GetTreasureHuntStateList, OfUuid(), [=, this](const GetTreasureHuntStateListResponse& reply) {
            // A refusal returns before the list is cleared, so the walkers known so far stay.
            if (reply.result) return Refuse(reply.result, onFailed);
            Memory& memory = Memory::Instance();
            memory.TreasureGnarletList.clear();
            for (const auto& state : reply.stete_list) {
                // One walker whose time is up is enough to make the whole list due. The flag is
                // only raised here; ResetTreasureHunt lowers it.
                if (state.left_expire_second <= 0) memory.ResetTreasureGnarlet = true;
                // Types below firstGrade are no creatures, and subtracting would give a negative
                // grade.
                if (state.gnarlet_type < firstGrade) continue;
                const DataRow creature = Tables().GetGnarletData(
                    QorExtensions::ToGnartype(state.gnarlet_type - firstGrade), state.gnarlet_id);
                if (!creature) {
                    Warn(Format("nobody walks as {0} {1}", {state.gnarlet_type, state.gnarlet_id}));
                    continue;
                }
                // A finished walk counts only while its day lasts: with is_complete set and 0
                // seconds left, the walker is listed as not having walked.
                const bool hasWalked = state.is_complete && state.left_expire_second > 0;
                memory.TreasureGnarletList.push_back(
                    std::make_shared<TreasureWalker>(TreasureWalker{creature, state.slot_idx, hasWalked}));
            }
            if (callback) callback();
        });
}

void TreasureHuntServerBridge::ResetTreasureHunt(Action callback, Action onFailed) {
    // This list is kept by the reply's callback too, so exactly the walkers that were sent are the
    // ones put into Memory.
    const auto walkers = MainSystem::TreasureGnarletList();
    Form form = OfUuid();
    for (size_t i = 0; i < walkers.size(); ++i) {
        const std::string slot = "slot_" + std::to_string(i + 1);
        const bool mixed = i + 1 == walkers.size(); // the last one always is
        // The last walker goes out as GnarletMix whatever his row says; the others send their own
        // grade. Slots count from 1, so index 0 fills "slot_1_gnarlet_type".
        form(slot + "_gnarlet_type", mixed ? Number(RewardItemType::GnarletMix) : ServerGrade(*walkers[i]));
        form(slot + "_gnarlet_id", walkers[i]->gnarlet["id"]);
    }
    Requester().RequestForStructured<ResetTreasureHuntResponse>(
        Pages::ajax_ResetTreasureHunt, std::move(form),
        [=, asked = ServerClock::Now()](const ResetTreasureHuntResponse& reply) {
            Memory& memory = Memory::Instance();
            // Asked just before midnight and answered just after, the walkers belong to yesterday:
            // the list and the flag stay as they are, and onFailed is called even if the server
            // agreed.
            const bool isToday = ServerClock::IsToday(asked), changed = isToday && !reply.result;
            // Any reply of the same day lowers the flag, a refusal included.
            if (isToday) memory.ResetTreasureGnarlet = false;
            if (changed) {
                // A hunt may have ended while the request was under way. Its mark is carried over
                // to the same walker in the new list before the old list is dropped.
                for (const auto& each : memory.TreasureGnarletList)
                    if (each->is_complete) Mark(walkers, *each);
                memory.TreasureGnarletList = walkers;
            }
            if (const Action& answer = changed ? callback : onFailed) answer();
        });
}

void TreasureHuntServerBridge::TreasureHunt(const TreasureHuntInfo& info, int select_id,
                                            const TreasureRewards& setRewardList, Action callback) {
    const Memory& memory = Memory::Instance();
    // `at` throws if select_id is outside the list. The shared pointer is captured by the reply's
    // callback, so the walker lives on even if the list is replaced meanwhile.
    const auto walker = memory.TreasureGnarletList.at(static_cast<size_t>(select_id));
    Form form = OfUuid();
    form("treasure_hunt_slot_idx", walker->slot_idx);
    form("treasure_hunt_gnarlet_type", ServerGrade(*walker))("treasure_hunt_gnarlet_id", walker->gnarlet["id"]);
    // Free means neither stars nor a ticket; the ticket count is then sent as 0, whatever `info`
    // holds.
    const bool free = info.use_star == "0" && info.use_ticket_id == 0;
    form("use_star", info.use_star)("use_inventory_item_id", info.use_ticket_id);
    form("use_inventory_item_count", free ? 0 : info.use_ticket_count);
    const int perStep = SettingInt("treasure_move_get_coin");
    // Each step earns coins on top of those from boxes: with 100 from boxes, 12 steps and a
    // setting of 5, reward_money is 100 + 12 * 5 = 160.
    form("reward_money", info.get_box_result_coin + static_cast<int>(info.move_direction.size()) * perStep);
    form("reward_star", info.get_box_result_star);
    const std::vector<RewardItemInfo>& found = setRewardList.List();
    // The form has a fixed number of reward places. Missing finds are filled with a default
    // RewardItemInfo, and finds beyond that number are not sent.
    for (size_t i = 0; i < response_CompleteTreasureHuntResponse_v4::rewards; ++i) {
        const RewardItemInfo reward = i < found.size() ? found[i] : RewardItemInfo();
        const std::string number = std::to_string(i + 1);
        form("reward_type_" + number, Number(reward.type))("reward_id_" + number, reward.id);
        form("reward_count_" + number, reward.count);
    }
    Log(form.ForLog());
    Requester().RequestForStructured<response_CompleteTreasureHuntResponse_v4>(
        Pages::ajax_CompleteTreasureHunt_v4, std::move(form),
        Awaited([=, this, asked = ServerClock::Now()](const response_CompleteTreasureHuntResponse_v4& reply) {
            if (reply.ReasonsForError) return Refuse(reply.ReasonsForError);
            TakeFinds(reply);
            // After a change of day the finds are still booked, but nobody in the list is marked,
            // since it may hold the new day's walkers.
            if (ServerClock::IsToday(asked)) Mark(Memory::Instance().TreasureGnarletList, *walker);
            if (callback) callback();
        }));
}

void TreasureHuntServerBridge::TakeFinds(const response_CompleteTreasureHuntResponse_v4& reply) {
    // Price and finds are booked from the reply, not from what was sent, so the device follows the
    // server's figures. Stars may be both paid and won in one hunt.
    TakePrice(0, reply.use_star);
    TakeItem(reply.use_inventory_item_id, reply.use_inventory_item_count);
    MainSystem::ChangeCurrency(Number(CurrnecyType::Coin), reply.reward_money, true);
    MainSystem::ChangeCurrency(Number(CurrnecyType::Star), reply.reward_star, true);
    for (const auto& reward : reply.reward)
        MainSystem::UpdateRewardItem(static_cast<RewardItemType>(reward.type), reward.id, reward.count);
}
