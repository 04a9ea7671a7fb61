#include "net/BadgeServerBridge.h"

#include "core/MainSystem.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"
#include "wire/records/ItemRecords.h"

BadgeServerBridge& ServerBridges::badge = bridge<BadgeServerBridge>;

void BadgeServerBridge::GetBadgeInventoryList(Action callback, Action onFailed) {
    Ask<BadgeInventoryListResponse>(
        Pages::ajax_GetBadgeInventoryList, OfUuid(),
        [callback = std::move(callback)](const BadgeInventoryListResponse& reply) {
            Memory::Instance().LoadBadgeInventory = BitUtil::ToList(reply.badgeInventoryList);
            if (callback) callback();
        },
        std::move(onFailed));
}

void BadgeServerBridge::ChangeBadgeItem(const std::string& badgeID, const std::string& slotNumber,
                                        std::function<void(ChangeBadgeResponse&)> callback, Action onFailed) {
    Wear(badgeID, slotNumber, std::move(callback),
         [this, onFailed = std::move(onFailed)](int result) { Refuse(result, onFailed); });
}

void BadgeServerBridge::OfferBadgeItem(const std::string& badgeID, const std::string& slotNumber, Action callback) {
    Wear(badgeID, slotNumber, [callback](ChangeBadgeResponse&) { callback(); }, [callback](int) { callback(); });
}

void BadgeServerBridge::Wear(const std::string& badgeID, const std::string& slotNumber,
                             std::function<void(ChangeBadgeResponse&)> callback, HttpRequester::Refused refused) {
    Form form = OfPlayer();
    form("badge_id", badgeID)("badge_slot_number", slotNumber);
    Requester().RequestForStructured<ChangeBadgeResponse>(
        Pages::ajax_ChangeBadge, std::move(form),
        [callback = std::move(callback)](ChangeBadgeResponse& reply) {
            const int slot = CrossSlot(Number(reply.badgeSlotNumber));
            Log(Format("slot {0} wears {1}", {slot, reply.badgeId}));
            Memory::Instance().UserData.equipSlot[static_cast<UserData::EquipSlotType>(slot)] =
                std::to_string(reply.badgeId);
            if (callback) callback(reply);
        },
        std::move(refused));
}
