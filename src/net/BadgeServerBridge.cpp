#include "net/BadgeServerBridge.h"

#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"
#include "wire/records/ItemRecords.h"

static BadgeServerBridge bridge;
BadgeServerBridge& ServerBridges::badge = bridge;

void BadgeServerBridge::Fail_Connect(int result, const std::string& message) {
    ServerBridge::Fail_Connect(result, message);
    ShowFailureBox();
}

void BadgeServerBridge::GetBadgeInventoryList(Action callback, Action onFailed) {
    Form form;
    form("uuid", Memory::Instance().uuid)("user_key", Memory::Instance().userkey);
    Requester().RequestForStructured<BadgeInventoryListResponse>(
        Pages::ajax_GetBadgeInventoryList, std::move(form), [=, this](const BadgeInventoryListResponse& reply) {
            if (reply.result) return Refuse(0, onFailed);
            Memory::Instance().LoadBadgeInventory = BitUtil::ToList(reply.badgeInventoryList);
            if (callback) callback();
        });
}

void BadgeServerBridge::ChangeBadgeItem(const std::string& badgeID, const std::string& slotNumber,
                                        std::function<void(ChangeBadgeResponse&)> callback, Action onFailed) {
    Form form = Form::OfPlayer();
    form("badge_id", badgeID)("badge_slot_number", slotNumber);
    Requester().RequestForStructured<ChangeBadgeResponse>(
        Pages::ajax_ChangeBadge, std::move(form), [=, this](ChangeBadgeResponse& reply) {
            if (reply.result) {
                Dialogs::CloseLoading();
                return Refuse(reply.result, onFailed, "result error");
            }
            const int slot = CrossSlot(Number(reply.badgeSlotNumber));
            Log(Format("slot {0} wears {1}", {slot, reply.badgeId}));
            Memory::Instance().UserData.equipSlot[static_cast<UserData::EquipSlotType>(slot)] =
                std::to_string(reply.badgeId);
            if (callback) callback(reply);
        });
}
