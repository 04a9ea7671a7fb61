#include "net/RuvuveruvuServerBridge.h"

#include "core/Above.h"
#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

static RuvuveruvuServerBridge bridge;
RuvuveruvuServerBridge& ServerBridges::ruvuveruvu = bridge;

static constexpr const char* refused = "result error";

void RuvuveruvuServerBridge::Fail_Connect(int result, const std::string& message) {
    Log(Format("{0}/{1}", {result, message}));
    ShowFailure();
}

void RuvuveruvuServerBridge::Buy(const std::string& id, const ConfirmMoneyData& price,
                                 std::function<void(BuyBadgeResponse&)> callback, Action onFailed) {
    const UserData& user = Memory::Instance().UserData;
    Form form = Form::OfPlayer();
    form("current_money", user.userCoin)("current_star", user.userStar)("badge_id", id);
    AddPrice(form, price, "use_money", "use_star");
    Requester().RequestForStructured<BuyBadgeResponse>(Pages::ajax_BuyBadge, std::move(form),
                                                       [=, this](BuyBadgeResponse& reply) {
                                                           if (reply.result)
                                                               return Refuse(reply.result, onFailed, refused);
                                                           MainSystem::SaveEquipInven(reply.badgeId);
                                                           TakePrice(reply.useMoney, reply.useStar);
                                                           if (callback) callback(reply);
                                                       });
}

void RuvuveruvuServerBridge::BuyBadgeItem(const std::string& resultBadgeID,
                                          std::function<void(BuyBadgeResponse&)> callback, Action onFailed) {
    const ConfirmMoneyData price{QorExtensions::ToCurrency(Setting("social_item_badge_price_type")),
                                 SettingInt("social_item_badge_price_value")};
    Buy(resultBadgeID, price, std::move(callback), std::move(onFailed));
}

void RuvuveruvuServerBridge::BuyEmoticonItem(const DataRow& emoticon, Action callback, Action onFailed) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    Dialogs::ShowLoading();
    Buy(
        emoticon["item_id"], {QorExtensions::ToCurrency(emoticon["price_type"]), emoticon.Int("price")},
        [callback = std::move(callback)](BuyBadgeResponse&) {
            if (callback) callback();
        },
        std::move(onFailed));
}

void RuvuveruvuServerBridge::BuyBadgeItemWithInventoryItem(
    int useItemID, int useItemCount, const std::string& resultBadgeID,
    std::function<void(response_ChangeInventoryItemToBadgeItem&)> callback, Action onFailed) {
    Form form = Form::OfPlayer();
    form("use_inventory_item_id", useItemID)("use_inventory_item_count", useItemCount);
    form("get_badge_id", resultBadgeID)("use_money", 0)("use_star", 0);
    Log(form.ForLog());
    Requester().RequestForStructured<response_ChangeInventoryItemToBadgeItem>(
        Pages::ajax_ChangeInventoryItemToBadgeItem, std::move(form),
        [=, this](response_ChangeInventoryItemToBadgeItem& reply) {
            if (reply.ReasonsForError) return Refuse(reply.ReasonsForError, onFailed, refused);
            MainSystem::SaveEquipInven(reply.get_badge_id);
            TakePrice(reply.use_money, reply.use_star);
            TakeItem(reply.use_inventory_item_id, reply.use_inventory_item_count);
            if (callback) callback(reply);
        });
}

void RuvuveruvuServerBridge::ChangeBadgeEmoticonItem(const std::string& itemID, const std::string& slotNumber,
                                                     Action callback, Action onFailed) {
    Form form = Form::OfPlayer();
    form("badge_id", itemID)("badge_slot_number", slotNumber);
    Requester().RequestForStructured<ChangeBadgeResponse>(
        Pages::ajax_ChangeBadge, std::move(form), [=, this](const ChangeBadgeResponse& reply) {
            if (reply.result) return Refuse(reply.result, onFailed, refused);
            // The first two slots have the same numbers in game and server.
            const auto slot = static_cast<UserData::EquipSlotType>(reply.badgeSlotNumber);
            Memory::Instance().UserData.equipSlot[slot] = std::to_string(reply.badgeId);
            if (callback) callback();
        });
}
