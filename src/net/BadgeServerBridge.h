#pragma once
#include "net/ServerBridge.h"
#include "wire/records/BadgeRecords.h"

// Badges and emoticons: which the player has, and which he wears.
class BadgeServerBridge : public ServerBridge {
public:
    // Into Memory's LoadBadgeInventory.
    void GetBadgeInventoryList(Action callback, Action onFailed);
    // Wears it in a slot of the server's numbering; "0" empties the slot.
    void ChangeBadgeItem(const std::string& badgeID, const std::string& slotNumber,
                         std::function<void(ChangeBadgeResponse&)> callback, Action onFailed);
    // The same for one that the server may not know any more: the player doesn't hear of a refusal.
    void OfferBadgeItem(const std::string& badgeID, const std::string& slotNumber, Action callback);

    // The two ladybugs' slots are crossed between server and game; that way or back.
    static int CrossSlot(int slot) { return slot == 8 ? 9 : slot == 9 ? 8 : slot; }

private:
    void Wear(const std::string& badgeID, const std::string& slotNumber,
              std::function<void(ChangeBadgeResponse&)> callback, HttpRequester::Refused refused);
};
