#include "core/Ruvuveruvu.h"

#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/rules/PlayerView.h"

DataRows Ruvuveruvu::LeftToDraw() {
    DataRows badges = Tables().EquipData.Find("type", "1");
    std::erase_if(badges, [](const DataRow& badge) {
        return PlayerView::IsOfSet(badge) || badge["get"] != "1" || badge["random_prob"] == "0" ||
               MainSystem::LoadEquipInven(badge["item_id"]);
    });
    return badges;
}

std::string Ruvuveruvu::GetRandomBadgeID() {
    const DataRow drawn = MainSystem::GetProbData(LeftToDraw(), "random_prob");
    if (!drawn) {
        Say(Words::YouHaveEveryBadge);
        return "0";
    }
    ResultClip = drawn["clip_name"];
    ResultText = Format(Text(Words::ForYou), {drawn["item_name"]});
    return drawn["item_id"];
}
