// Badges worn, and the houses of the town with their looks, were once kept on the device only. What is found there goes
// to the server at the next start, and is forgotten once the server has it.
#include "core/Answer.h"
#include "core/AtTitle.h"
#include "core/MainSystem.h"
#include "net/BadgeServerBridge.h"
#include "net/ServerBridges.h"
#include "net/SkinServerBridge.h"
#include "startup/UITitleGameStart.h"
#include "startup/UITitleMain.h"

namespace {

// How houses look: the seed that each belongs to, and its picture.
struct TownSkinData {
    std::vector<std::string> seeds, sprites;

    template <class Walk>
    void Fields(Walk& f) {
        f("seeds", seeds)("sprites", sprites);
    }
};

bool IsZero(pugi::xml_node reply, const char* name) {
    const std::string value = engine::InnerText(engine::FindElement(reply, name));
    return value.empty() || value == "0";
}

} // namespace

Task UITitleGameStart::MoveLocalData() {
    static constexpr std::array parts = {&UITitleGameStart::MoveBadges, &UITitleGameStart::MoveTowerList,
                                         &UITitleGameStart::MoveTowerSkins};
    for (auto part : parts) {
        Task work = (this->*part)();
        co_await work;
        if (failed) co_return;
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
        ShowLoadingNumber(step, count, 27);
        const std::string& badge = local->EquipID[static_cast<size_t>(i)];
        const int slot = i + before;
        if (Memory::Instance().UserData.Equipped(static_cast<Slot>(slot)) == badge) continue;
        Answer<bool> changed;
        ServerBridges::badge.ChangeBadgeItem(
            badge, std::to_string(BadgeServerBridge::CrossSlot(slot)),
            [changed](ChangeBadgeResponse&) { changed(true); }, [changed] { changed(false); });
        if (!co_await changed) {
            BackToTitle();
            co_return;
        }
    }
    system.DeleteLocal_String(SaveKeyName::EQUIP_SYSTEM_DATA);
}

Task UITitleGameStart::MoveTowerList() {
    const auto houses = Load::LoadStringArray(SAVE_KEYS::SaveKey_TOWN_LIST);
    if (!houses || houses->empty()) co_return;
    Answer<bool> stored;
    ServerBridges::gardenTownSkin.UpdateTowerList(*houses, [stored](const engine::XmlDocument& reply) {
        stored(IsZero(*reply, "result") && IsZero(*reply, "error"));
    });
    if (!co_await stored) {
        Fail_GameStartConnect();
        co_return;
    }
    Save::Delete(SAVE_KEYS::SaveKey_TOWN_LIST);
    Answer<bool> read;
    AtTitle::GetTowerList([read] { read(true); }, [read] { read(false); });
    co_await read;
}

Task UITitleGameStart::MoveTowerSkins() {
    MainSystem& system = MainSystem::Instance();
    if (!system.LoadLocal_String(SAVE_KEYS::SaveKey_TownSkinData)) co_return;
    const auto local = system.LoadFileFromLocal<TownSkinData>(SAVE_KEYS::SaveKey_TownSkinData);
    if (!local || local->seeds.size() != local->sprites.size()) {
        Error("the houses' looks of an earlier release can't be read; they stay on the device");
        co_return;
    }
    int step = 1;
    for (size_t i = 0; i < local->seeds.size(); ++i) {
        ShowLoadingNumber(step, static_cast<int>(local->seeds.size()), 261);
        Answer<bool> stored;
        ServerBridges::gardenTownSkin.UpdateTowerSkin(
            local->seeds[i], local->sprites[i],
            [stored](const response_tower_seed_skin_update& reply) { stored(reply.error == 0); });
        if (!co_await stored) {
            Fail_GameStartConnect();
            co_return;
        }
    }
    system.DeleteLocal_String(SAVE_KEYS::SaveKey_TownSkinData);
    Answer<bool> read;
    AtTitle::GetTowerSkinsData([read] { read(true); }, [read] { read(false); });
    co_await read;
}
