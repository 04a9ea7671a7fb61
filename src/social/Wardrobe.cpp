/*
 * Changes what the player wears by a request to the badge server, and redraws the places that show
 * it from the handler of the reply.
 */
#include "social/Wardrobe.h"

#include "core/Above.h"
#include "core/Dialogs.h"
#include "core/Memory.h"
#include "core/PublicControl.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "garden/UIMainTop.h"
#include "net/BadgeServerBridge.h"
#include "net/ServerBridges.h"
#include "social/UIEquipBadge.h"
#include "social/UIFriend.h"
#include "social/Words.h"

void ShowMyBadges() {
    if (PublicControl::menu_Top) PublicControl::menu_Top->ShowUserInfoBadgeItem();
    UIEquipBadge::Refresh();
    UIFriend::UpdateMySlot();
}

void Wardrobe::Wear(UserData::EquipSlotType slot, const std::string& itemID, Action then) {
    const int serverSlot = BadgeServerBridge::CrossSlot(Number(slot));
    auto worn = [then = std::move(then)](const ChangeBadgeResponse& reply) {
        // The screens are redrawn before `then` runs, so whatever it uncovers is already up to
        // date.
        ShowMyBadges();
        if (then) then();
        // The words follow the server's reply and not the request: badgeId 0 means that the place
        // is empty.
        Say(reply.badgeId == 0 ? Words::PlaceIsEmptyNow : Words::WearingItNow, SoundIndex::Success);
    };
    ServerBridges::badge.ChangeBadgeItem(itemID, std::to_string(serverSlot), Awaited(worn), {});
}

bool Wardrobe::IsBadgeShopOpen() { return Setting("friend_ruvuveruvu_open_android") != "0"; }
