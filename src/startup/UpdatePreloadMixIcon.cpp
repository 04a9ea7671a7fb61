/*
 * Loads creature icons one at a time in the background, in table order, leaving out those that are
 * there already.
 */
#include "startup/UpdatePreloadMixIcon.h"

#include "assets/ResAssetManager.h"
#include "core/Answer.h"
#include "core/Memory.h"
#include "core/Tables.h"

Task UpdatePreloadMixIcon::LoadMixGnarletIcons() {
    constexpr size_t kept = 251; // so many stay for good
    const DataRows creatures = Tables().GnarListM;
    ResAssetManager& assets = ResAssetManager::Instance();
    for (size_t i = 0; i < creatures.size(); ++i) {
        const std::string name = creatures[i][Memory::IconAssetField];
        if (assets.CheckAlreadyLoadedGnarIcon(name)) continue;
        Answer<SpritePtr, std::string> icon;
        // True for rows 0 to 250. The row's index decides, so icons skipped above use up places
        // too.
        assets.LoadGnarletIcon(name, icon, i < kept);
        co_await icon;
        // Leaves a frame between two icons, so the loading screen keeps moving.
        co_await NextFrame();
    }
}
