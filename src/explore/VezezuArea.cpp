#include "explore/VezezuArea.h"

#include "core/ConditionCheckSystem.h"
#include "core/EventManager.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"

VezezuArea::VezezuArea(const std::string& areaID) {
    const Memory& memory = Memory::Instance();
    const bool ofEvent = QorExtensions::ToInt(areaID) == MainSystem::AREA_ID_EXPLORATION;
    for (OwnRow& row : Tables().VezezuData.VezezuListFind("area_id", areaID)) {
        all.push_back(row);
        const GnarType leader = QorExtensions::ToGnartype(row["go_gnar_type"]);
        const DataRow creature = leader == GnarType::Avata
                                     ? MainSystem::GetGnarDatafromAvata(memory.UserData.avataVezezuID).gnarData
                                     : Tables().GetGnarletData(leader, row["go_gnar_id"]);
        row.Set("sprite", creature["sprite"]);
        row.Mark("isEnable", "false");
        if (row["get"] != "1" || (ofEvent && !EventManager::Instance().IsItEnabledExploration(row.Int("id")))) continue;
        if (ConditionCheckSystem::Instance().IsDone(row)) {
            done.push_back(row);
        } else if (MainSystem::CheckVezezuConditions(row)) {
            row.Mark("isEnable", "true");
            available.push_back(row);
        } else if (row["event"] == "1") {
            locked.push_back(row);
        }
    }
}

VezezuPass::VezezuPass() {
    const Memory& memory = Memory::Instance();
    id = SettingInt("vip_vezezu_price_dc_id");
    if (memory.VIP_Data.IsEnableVIP(id)) discount = SettingInt("vip_vezezu_price_dc_value");
}
