#include "town/TowerSkinManager.h"

#include "core/Memory.h"
#include "core/PartOf.h"
#include "core/PublicManager.h"
#include "net/ServerBridges.h"
#include "net/SkinServerBridge.h"

namespace {

const PartOf<PublicManager, TowerSkinManager> part(&PublicManager::towerManager);

constexpr int places = 20;
constexpr const char* unused = "-1";

// The picture's name may say "day_" or "night_"; an empty one takes the skin off.
void SetSkin(const std::string& seedID, const std::string& spriteName) {
    auto& skins = Memory::Instance().TowerSkins;
    if (spriteName.empty())
        skins.erase(seedID);
    else
        skins[seedID] = SkinServerBridge::AtAnyTime(spriteName);
}

} // namespace

std::function<void(const engine::XmlDocument&)> TowerSkinManager::ReadsList(Result result) {
    Memory::Instance().TowerList.clear();
    return Bound(this, [this, result = std::move(result)](const engine::XmlDocument& reply) {
        auto isZero = [&](const char* name) { return engine::FindElement(*reply, name).text().as_int(-1) == 0; };
        const bool done = isZero("result") && isZero("error");
        for (int place = 1; done && place <= places; ++place) {
            const std::string name = "slot_" + std::to_string(place);
            std::string seed = engine::FindElement(*reply, name).text().as_string(unused);
            if (seed != unused) Memory::Instance().TowerList.push_back(std::move(seed));
        }
        if (result) result(done);
    });
}

void TowerSkinManager::GetTowerList(Result result) {
    ServerBridges::gardenTownSkin.GetTowerList(ReadsList(std::move(result)));
}

void TowerSkinManager::UpdateTowerList(const std::vector<std::string>& list, Result result) {
    // The list given may be the one that is emptied here.
    const std::vector<std::string> chosen = list;
    ServerBridges::gardenTownSkin.UpdateTowerList(chosen, ReadsList(std::move(result)));
}

void TowerSkinManager::GetTowerSkinsData(Result result) {
    ServerBridges::gardenTownSkin.GetTowerSkinsData(
        Bound(this, [this, result = std::move(result)](response_tower_seed_skin_list& reply) {
            if (reply.error == 0)
                for (const auto& house : reply.tower_seed_skin_list)
                    SetSkin(std::to_string(house.seed_id), house.seed_skin);
            if (result) result(reply.error == 0);
        }));
}

void TowerSkinManager::UpdateTowerSkin(const std::string& seedID, const std::string& skinSprite, Result result) {
    ServerBridges::gardenTownSkin.UpdateTowerSkin(seedID, skinSprite,
                                                  Bound(this, [=, this](response_tower_seed_skin_update& reply) {
                                                      if (reply.error == 0) SetSkin(seedID, skinSprite);
                                                      if (result) result(reply.error == 0);
                                                  }));
}
