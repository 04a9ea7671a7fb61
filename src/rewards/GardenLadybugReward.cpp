/*
 * Draws a reward for a visitor from the table, asks the server for it and shows it flying off.
 * GetReward runs the draw, which passes over things the player has no room for, and Fetch then
 * picks the request by kind of reward and by timer, town or garden. Nothing is shown or counted
 * until the reply comes. `done` must be reached on each way out, since the visit ends with it.
 */
#include "rewards/GardenLadybugReward.h"

#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/SoundSystem.h"
#include "core/TableRows.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "garden/EffectControl.h"
#include "garden/UIMainTop.h"
#include "net/GardenLadybugServerBridge.h"
#include "net/QuestServerBridge.h"
#include "net/ServerBridges.h"
#include "net/TownPresentServerBridge.h"
#include "rewards/Words.h"
#include "ui/UIControl.h"

template class engine::Kind<GardenLadybugReward>;

namespace {

// The name of what the player has no room for, "" when it can be taken.
std::optional<std::string> Refused(const DataRow& row) {
    // An empty optional means that the row can be taken. A string means refusal, even an empty
    // one: other kinds of reward give "" and so are passed over without a name to show.
    const LocalDB& data = Tables();
    const int id = row.Int("item_id");
    switch (static_cast<RewardItemType>(row.Int("item_type"))) {
    case RewardItemType::Currency:
        return {};
    case RewardItemType::InventoryItem:
        // Among inventory items only the watering can has a limit here; the others can be taken at
        // any count.
        if (id != data.TicketItem.Watercan.itemID || !MainSystem::isLimitWatercanItem(0)) return {};
        return data.InventoryItems[id]["name"];
    case RewardItemType::MaterialItem:
        // Only what is already held is compared, not the size of the reward. At a limit of 100, a
        // player with 99 can still take the material, and one with 100 cannot.
        if (MainSystem::GetMaterialCount(id) < SettingInt("combine_getmate_limit")) return {};
        return data.Materials[id]["name"];
    default:
        return "";
    }
}

} // namespace

std::optional<RewardItemInfo> GardenLadybugReward::GetRewardLadybug(std::string_view ladybugID,
                                                                    std::string& notTakenItemName) {
    const DataRows rewards = Select(OptionalTableRows(DBNames::LADYBUG_REWARD), "ladybug_id", ladybugID);
    // The loop below ends only when a row can be taken, so there must be at least one with a
    // chance above 0. Without this test a player with everything full would keep it running
    // forever. An unknown ladybug has no rows and leaves here too, with `notTakenItemName`
    // untouched.
    if (std::ranges::none_of(rewards, [](const DataRow& row) { return row.Int("prob") > 0 && !Refused(row); }))
        return {};
    for (;;) {
        const DataRow drawn = MainSystem::GetProbData(rewards, "prob");
        const auto refused = Refused(drawn);
        if (!refused)
            return RewardItemInfo{static_cast<RewardItemType>(drawn.Int("item_type")), drawn.Int("item_id"),
                                  drawn.Int("item_count")};
        // Later refusals do not replace the first name, so the caller has to pass in an empty
        // string.
        if (notTakenItemName.empty()) notTakenItemName = *refused;
    }
}

void GardenLadybugReward::GetReward(CooltimeType timer, const DataRow& ladybug, Action done) {
    std::string notTaken;
    const auto reward = GetRewardLadybug(ladybug["id"], notTaken);
    // The notice can come together with a reward: it tells of the thing passed over, while another
    // one is fetched.
    if (!notTaken.empty()) UIControl::Notify(Format(Text(Words::BagFullLeftBehind), {notTaken}));
    reward ? Fetch(timer, ladybug, *reward, done) : done();
}

void GardenLadybugReward::Fly(CooltimeType timer, SoundIndex sound, RewardItemType type, int id, int count,
                              FxDestinationType to) {
    // The quest counts here, after the reply, so a request that failed does not move it on.
    ServerBridges::quest.IncreaseQuestValue(
        timer == CooltimeType::Town_Present ? QuestType::GetPresentFromTownGnarlet : QuestType::TouchedLadybug, 1);
    SoundSystem::Instance().PlaySE_ID(sound);
    EffectControl::Instance().Fx_GetItem(type, id, count, GetNode().WorldPosition(), to);
}

void GardenLadybugReward::Fetch(CooltimeType timer, const DataRow& ladybug, const RewardItemInfo& reward,
                                const Action& done) {
    const bool inTown = timer == CooltimeType::Town_Present;
    // The two bridges are different types, and the cast to their common base lets one conditional
    // expression choose between them.
    CooltimeRewardServerBridge& bridge =
        inTown ? static_cast<CooltimeRewardServerBridge&>(ServerBridges::townPresent) : ServerBridges::gardenLadyBug;
    // The handlers outlive this call, and `reward` belongs to GetReward, which has returned by
    // then. They therefore hold copies; capturing by reference would leave them with a dead
    // object.
    auto gotThing = [=, this, type = reward.type](int id, int count) {
        Fly(timer, SoundIndex::Kill_Ladybug_1, type, id, count, FxDestinationType::Item);
        done();
    };
    if (reward.type == RewardItemType::MaterialItem) {
        auto got = [=](GainMaterialForCoolTimeResult& reply) { gotThing(reply.material_id, reply.material_count); };
        return bridge.GetMaterialItem(timer, ladybug, reward, Bound(this, got), done);
    }
    if (reward.type == RewardItemType::InventoryItem) {
        auto got = [=](GainInventoryForCoolTimeResult& reply) { gotThing(reply.item_id, reply.item_count); };
        return bridge.GetInventoryItem(timer, ladybug, reward, Bound(this, got), done);
    }
    auto show = [](int coins, int stars) {
        // The top menu may not be there, and then only its counters are left out; the effect and
        // `done` still follow.
        if (!PublicControl::menu_Top) return;
        PublicControl::menu_Top->ShowUserInfoTypeCoinValue(coins);
        PublicControl::menu_Top->ShowUserInfoTypeStarValue(stars);
    };
    auto coins = [=, this](GainMoneyForCoolTimeResult& reply) {
        Fly(timer, SoundIndex::Kill_Ladybug_1, reward.type, reward.id, reply.gain_money, FxDestinationType::Coin);
        show(reply.gain_money, 0);
        done();
    };
    // The effect shows the count that was drawn, while the counters get the reply's numbers, coins
    // included.
    auto stars = [=, this](GainStarForCoolTimeResult& reply) {
        Fly(timer, SoundIndex::Kill_Ladybug_2, reward.type, reward.id, reward.count, FxDestinationType::Star);
        show(reply.gain_money, reply.gain_star);
        done();
    };
    if (inTown)
        return ServerBridges::townPresent.GetCurrency(timer, ladybug, reward, Bound(this, coins), Bound(this, stars),
                                                      done);
    ServerBridges::gardenLadyBug.GetCurrencyWithQueue(timer, ladybug, reward, Bound(this, coins), Bound(this, stars),
                                                      done);
}
