/*
 * Carries skins and town houses between the device and the server, one form per request. Reads
 * identify the player with OfUuid, changes with OfPlayer. The garden's skins are written into
 * Memory here when they are read, while the replies to a change and to the house requests go to
 * the caller untouched. Buying is handed on to the seed bridge, since a skin is paid for as an
 * illust. The helpers in the unnamed namespace turn skin types and sprite names into the form that
 * the server stores.
 */
#include "net/SkinServerBridge.h"

#include "core/Cover.h"
#include "core/Memory.h"
#include "net/SeedServerBridge.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

SkinServerBridge& ServerBridges::gardenTownSkin = bridge<SkinServerBridge>;

namespace {

// Both kinds of pot are one part to the server; UpdateServerSkinData tells them apart by
// skin_location. A type without a case of its own goes out as Set.
SkinPart PartOf(SkinType type) {
    switch (type) {
    case SkinType::GardenBG:
        return SkinPart::Background;
    case SkinType::GardenTable:
        return SkinPart::Table;
    case SkinType::Pot:
    case SkinType::RotationPot:
        return SkinPart::Pot;
    case SkinType::TownBG:
        return SkinPart::Town;
    case SkinType::TownFloor:
        return SkinPart::Floor;
    case SkinType::Sprinkler:
        return SkinPart::Sprinkler;
    case SkinType::WobrinSkin:
        return SkinPart::Mascot;
    default:
        return SkinPart::Set;
    }
}

// Searches from the start again after each cut, until nothing is found, so repeated parts go as
// well. `part` must not be empty: an empty one is found every time and the loop would not end.
std::string Without(std::string text, std::string_view part) {
    for (size_t at; (at = text.find(part)) != std::string::npos;) text.erase(at, part.size());
    return text;
}

} // namespace

// --- What is worn

void SkinServerBridge::GetServerSkinData(Action onComplete, Action onFailed) {
    Ask<response_garden_skin_data>(
        Pages::ajax_GetGardenSkinsData, OfUuid(),
        [onComplete = std::move(onComplete)](const response_garden_skin_data& reply) {
            // Stored before onComplete runs, so that the callback can already read the new skins
            // from Memory.
            Memory::Instance().GardenSkinInfo = reply;
            if (onComplete) onComplete();
        },
        std::move(onFailed));
}

void SkinServerBridge::UpdateServerSkinData(bool isNight, SkinType type, const std::string& potNumber,
                                            const std::string& skinID,
                                            std::function<void(response_update_garden_skin&)> onComplete,
                                            Action onFailed) {
    Form form = OfPlayer();
    form("day_night", isNight ? 1 : 0)("skin_type", Number(PartOf(type)));
    // A Pot sends its own number, a RotationPot "0", and everything else "1": for a TownFloor
    // `potNumber` is ignored.
    form("skin_location", type == SkinType::Pot ? potNumber : type == SkinType::RotationPot ? "0" : "1");
    form("skin_id", skinID);
    Ask<response_update_garden_skin>(Pages::ajax_UpdateGardenSkins, std::move(form), std::move(onComplete),
                                     std::move(onFailed));
}

// --- Buying

void SkinServerBridge::BuySkinItem(const ConfirmMoneyData& price, const DataRow& skin, Action callback, Action onFailed,
                                   Action onSyncCurrencyData) {
    // The row's check_id_v2 is the key under which the illust is bought; "-" there ends the
    // purchase before anything is sent.
    const std::string item = skin["check_id_v2"];
    if (item == "-") return Refuse(0, onFailed); // it is not for sale
    ServerBridges::seed.BuyIllust(item, price, Awaited(std::move(callback)), std::move(onFailed),
                                  std::move(onSyncCurrencyData));
}

// --- Houses

void SkinServerBridge::GetTowerList(TowerList onComplete) {
    Requester().RequestForm(Pages::ajax_GetTowerList, OfUuid(), std::move(onComplete));
}

void SkinServerBridge::UpdateTowerList(const std::vector<std::string>& towerList, TowerList onComplete) {
    std::string seeds;
    // Places beyond housesInTown are dropped. Seeds 5, -1 and 7 become "[5,-1,7]", and an empty
    // list becomes "[]". The order counts, as it is the only thing that tells the places apart.
    for (size_t i = 0; i < std::min<size_t>(towerList.size(), housesInTown); ++i)
        seeds += (i == 0 ? "" : ",") + towerList[i];
    Form form = OfPlayer();
    form("seed_list", "[" + seeds + "]");
    Requester().RequestForm(Pages::ajax_UpdateTowerList, std::move(form), std::move(onComplete));
}

void SkinServerBridge::GetTowerSkinsData(std::function<void(response_tower_seed_skin_list&)> onComplete) {
    Requester().RequestForStructured<response_tower_seed_skin_list>(Pages::ajax_GetTowerSeedSkinList, OfUuid(),
                                                                    std::move(onComplete));
}

std::string SkinServerBridge::AtAnyTime(const std::string& sprite) {
    return Without(Without(sprite, "day_"), "night_");
}

void SkinServerBridge::UpdateTowerSkin(const std::string& seedID, const std::string& skinSprite,
                                       std::function<void(response_tower_seed_skin_update&)> onComplete) {
    Form form = OfPlayer();
    // One look is kept for day and night, so "day_house" and "night_house" are both sent as
    // "house".
    form("seed_id", seedID)("seed_skin", AtAnyTime(skinSprite));
    Requester().RequestForStructured<response_tower_seed_skin_update>(Pages::ajax_UpdateTowerSeedSkin, std::move(form),
                                                                      std::move(onComplete));
}
