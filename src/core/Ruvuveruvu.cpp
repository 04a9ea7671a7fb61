#include "core/Ruvuveruvu.h"

#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/Words.h"

std::string Ruvuveruvu::GetRandomBadgeID() {
    constexpr int firstOfSets = 1000; // from here on badges come in sets, never from a draw
    DataRows badges = Tables().EquipData.Find("type", "1");
    std::erase_if(badges, [](const DataRow& badge) {
        return badge.Int("item_id") >= firstOfSets || badge["get"] != "1" || badge["random_prob"] == "0" ||
               MainSystem::LoadEquipInven(badge["item_id"]);
    });
    const DataRow drawn = MainSystem::GetProbData(badges, "random_prob");
    if (!drawn) {
        Say(Words::YouHaveEveryBadge);
        return "0";
    }
    ResultClip = drawn["clip_name"];
    ResultText = Format(Text(Words::ForYou), {drawn["item_name"]});
    return drawn["item_id"];
}
