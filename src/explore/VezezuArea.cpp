/*
 * Sorts the explorations of an area into done, available and locked, and reads what the player's
 * pass takes off their price.
 */
#include "explore/VezezuArea.h"

#include "core/ConditionCheckSystem.h"
#include "core/EventManager.h"
#include "core/MainSystem.h"
#include "core/Tables.h"

VezezuArea::VezezuArea(const std::string& areaID) {
    all = Tables().VezezuData.VezezuListFind("area_id", areaID);
    for (const DataRow& row : all) {
        const bool isOver =
            PlayerView::IsOfEvent(row) && !EventManager::Instance().IsItEnabledExploration(row.Int("id"));
        if (row["get"] != "1" || isOver) continue;
        // Asked first, so that a finished exploration is not listed as available too.
        if (ConditionCheckSystem::Instance().IsDone(row)) {
            done.push_back(row);
        } else if (MainSystem::CheckVezezuConditions(row)) {
            available.push_back(row);
        } else if (row["event"] == "1") {
            // Only rows marked as an event are shown locked; others with unmet conditions remain
            // in all alone.
            locked.push_back(row);
        }
    }
}

bool VezezuArea::MayStart(const DataRow& exploration) {
    return exploration["get"] == "1" && !ConditionCheckSystem::Instance().IsDone(exploration) &&
           MainSystem::CheckVezezuConditions(exploration);
}

VezezuPass::VezezuPass() {
    const Memory& memory = Memory::Instance();
    id = SettingInt("vip_vezezu_price_dc_id");
    // Without the pass the id is still set and the discount stays 0.
    if (memory.VIP_Data.IsEnableVIP(id)) discount = SettingInt("vip_vezezu_price_dc_value");
}
