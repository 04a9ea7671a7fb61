// Badges worn, and the houses of the town with their looks, were once kept on the device only. What is found there goes
// to the server at the next start, and is forgotten once the server has answered: what it refuses nobody can use any
// more.
#include "core/Answer.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "net/BadgeServerBridge.h"
#include "net/ServerBridges.h"
#include "startup/UITitleGameStart.h"
#include "startup/UITitleMain.h"
#include "startup/Words.h"
#include "town/TowerSkinManager.h"

namespace {

// How houses look: the seed that each belongs to, and its picture. Records are stored under their type's own name.
namespace Kept {
struct TownSkinData {
    std::vector<std::string> seeds, sprites;

    template <class Walk>
    void Fields(Walk& f) {
        f("seeds", seeds)("sprites", sprites);
    }
};
} // namespace Kept

TowerSkinManager& Towers() { return *PublicManager::Instance().towerManager; }

} // namespace

Task UITitleGameStart::MoveLocalData() {
    static constexpr std::array parts = {&UITitleGameStart::MoveBadges, &UITitleGameStart::MoveTowerList,
                                         &UITitleGameStart::MoveTowerSkins};
    for (auto part : parts) {
        Task work = (this->*part)();
        co_await work;
    }
}

Task UITitleGameStart::MoveBadges() {
    using Slot = UserData::EquipSlotType;
    MainSystem& system = MainSystem::Instance();
    if (!system.LoadLocal_String(SaveKeyName::EQUIP_SYSTEM_DATA)) co_return;
    const auto local = system.LoadFileFromLocal<EquipSystemData>(SaveKeyName::EQUIP_SYSTEM_DATA);
    if (!local) {
        Error("the badges of an earlier release can't be read; they stay on the device");
        co_return;
    }
    // Its first entry was never used; the second is for the first slot with a rule of its own.
    constexpr int before = Number(Slot::Harvest) - 1;
    const int count = std::min(static_cast<int>(local->EquipID.size()) - 1, Number(Slot::TEMP) - before);
    int step = 1;
    for (int i = 1; i <= count; ++i) {
        ShowLoadingNumber(step, count, Words::PolishingPots);
        const std::string& badge = local->EquipID[static_cast<size_t>(i)];
        const int slot = i + before;
        if (Memory::Instance().UserData.Equipped(static_cast<Slot>(slot)) == badge) continue;
        Answer<> answered;
        ServerBridges::badge.OfferBadgeItem(badge, std::to_string(BadgeServerBridge::CrossSlot(slot)), answered);
        co_await answered;
    }
    system.DeleteLocal_String(SaveKeyName::EQUIP_SYSTEM_DATA);
}

Task UITitleGameStart::MoveTowerList() {
    const auto houses = Load::LoadStringArray(SaveKeyName::TOWN_LIST);
    if (!houses || houses->empty()) co_return;
    Answer<bool> stored;
    Towers().UpdateTowerList(*houses, stored);
    co_await stored;
    Save::Delete(SaveKeyName::TOWN_LIST);
}

Task UITitleGameStart::MoveTowerSkins() {
    MainSystem& system = MainSystem::Instance();
    if (!system.LoadLocal_String(SaveKeyName::TOWN_SKINS)) co_return;
    const auto local = system.LoadFileFromLocal<Kept::TownSkinData>(SaveKeyName::TOWN_SKINS);
    if (!local || local->seeds.size() != local->sprites.size()) {
        Error("the houses' looks of an earlier release can't be read; they stay on the device");
        co_return;
    }
    int step = 1;
    for (size_t i = 0; i < local->seeds.size(); ++i) {
        ShowLoadingNumber(step, static_cast<int>(local->seeds.size()), Words::PaintingRoofs);
        Answer<bool> stored;
        Towers().UpdateTowerSkin(local->seeds[i], local->sprites[i], stored);
        co_await stored;
    }
    system.DeleteLocal_String(SaveKeyName::TOWN_SKINS);
}
