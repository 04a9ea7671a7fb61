/*
 * Passes requests about the town's houses to the server and copies what it answers into Memory.
 * Reading and changing the list share one reader, ReadsList, because both replies carry the whole
 * list. Skins come either all together or one at a time, and SetSkin decides for both whether a
 * skin is entered or taken out. Memory changes only after the server has agreed, and the caller's
 * result, which may be empty, runs after that.
 */
#include "town/TowerSkinManager.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "engine/text/Numbers.h"
#include "net/ServerBridges.h"
#include "net/SkinServerBridge.h"
#include "wire/records/SkinRecords.h"

namespace {

// A slot with this number is passed over when the list is read.
constexpr int unused = -1;

// The picture's name may say "day_" or "night_"; an empty one takes the skin off, and so does one that has left the
// tables.
void SetSkin(const std::string& seedID, const std::string& spriteName) {
    auto& skins = Memory::Instance().TowerSkins;
    const std::string sprite = SkinServerBridge::AtAnyTime(spriteName);
    // What follows the last underscore is replaced for the search: "house_7_1" is looked up as
    // "house_7_3". A name without an underscore just gets "_3" added. What is stored is still the
    // size that was asked for.
    const std::string largest = sprite.substr(0, sprite.find_last_of('_')) + "_3"; // names all three sizes
    if (Tables().SkinData.FindSkinBySprite(SkinType::Tower, largest))
        skins[seedID] = sprite;
    else
        skins.erase(seedID);
}

} // namespace

std::function<void(const engine::XmlDocument&)> TowerSkinManager::ReadsList(Result result) {
    return Bound(this, [result = std::move(result)](const engine::XmlDocument& reply) {
        auto number = [&](const std::string& name) {
            return engine::ParseInt(engine::InnerText(engine::FindElement(*reply, name)));
        };
        // A value that gives no number is unequal to 0, so a reply in which either of the two
        // can't be read counts as refused.
        const bool done = number("result") == 0 && number("error") == 0;
        if (done) {
            // Emptied only on success, so a refusal keeps the former list. Gaps close up: slots 5,
            // -1, 9 become "5", "9". A 0 stays in as "0", the plot that is kept empty.
            std::vector<std::string>& list = Memory::Instance().TowerList;
            list.clear();
            for (int place = 1; place <= housesInTown; ++place)
                if (const auto seed = number("slot_" + std::to_string(place)); seed && seed != unused)
                    list.push_back(std::to_string(*seed));
        }
        if (result) result(done);
    });
}

void TowerSkinManager::GetTowerList(Result result) {
    ServerBridges::gardenTownSkin.GetTowerList(ReadsList(std::move(result)));
}

void TowerSkinManager::UpdateTowerList(const std::vector<std::string>& list, Result result) {
    ServerBridges::gardenTownSkin.UpdateTowerList(list, ReadsList(std::move(result)));
}

void TowerSkinManager::GetTowerSkinsData(Result result) {
    ServerBridges::gardenTownSkin.GetTowerSkinsData(
        Bound(this, [result = std::move(result)](response_tower_seed_skin_list& reply) {
            if (reply.error == 0) {
                Memory::Instance().TowerSkins.clear(); // the server names them all
                for (const auto& house : reply.tower_seed_skin_list)
                    SetSkin(std::to_string(house.seed_id), house.seed_skin);
            }
            if (result) result(reply.error == 0);
        }));
}

void TowerSkinManager::UpdateTowerSkin(const std::string& seedID, const std::string& skinSprite, Result result) {
    ServerBridges::gardenTownSkin.UpdateTowerSkin(seedID, skinSprite,
                                                  Bound(this, [=](response_tower_seed_skin_update& reply) {
                                                      if (reply.error == 0) SetSkin(seedID, skinSprite);
                                                      if (result) result(reply.error == 0);
                                                  }));
}
