/*
 * Fills one house of the street with its family name, residents and picture, and passes a click on
 * with the house itself, so that the receiver can read seedID.
 */
#include "town/UITownHouse.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "engine/asset/Atlas.h"
#include "town/TownSeeds.h"
#include "town/Words.h"

template class engine::Kind<UITownHouse>;

void UITownHouse::Fields(FieldList& f) {
    f("houseButton", houseButton)("buildingImage", buildingImage)("groupLabel", groupLabel);
    f("gnarNameLabel", gnarNameLabel)("farther", farther);
}

void UITownHouse::Created() {
    houseButton->OnClick([this] {
        if (onClickOpenHouseInfo) onClickOpenHouseInfo(*this);
    });
    // Added to the laid-out position, so it must happen once; a second time would raise the house
    // again.
    houseButton->GetNode().SetPosition(houseButton->GetNode().Position() + Vec2{0, farther});
}

void UITownHouse::ShowInfo(const std::string& id, Color color, Color halo) {
    seedID = id;
    groupLabel->SetText(TownSeeds::Find(id)["group_name"]);
    // Two friends share a line, so that the list stays off the street. Below them stand those whom nobody knows yet.
    std::string friends, others;
    int met = 0;
    for (const TownSeeds::Resident& resident : TownSeeds::Residents(id)) {
        const DataRow gnarlet = Tables().GetGnarletData(resident.type, resident.id);
        if (MainSystem::GetGnarCount(resident.type, resident.id) < 1) {
            others += (others.empty() ? "" : "   ") + Format(Text(Words::ResidentNotMet), {gnarlet["no"]});
            continue;
        }
        // met counts the friends already written: the second follows after spaces (1 % 2 is 1),
        // the third starts a new line (2 % 2 is 0).
        if (met > 0) friends += met % 2 ? "   " : "\n";
        ++met;
        const std::string name = gnarlet["character_name"];
        friends += resident.type == GnarType::Rare ? Format(Text(Words::RareResident), {name}) : name;
    }
    gnarNameLabel->color = color;
    gnarNameLabel->style.outlineColor = halo;
    // With nobody met, the line break is left out and the unknown ones start on the first line.
    gnarNameLabel->SetText(met > 0 ? friends + "\n" + others : others);
}

void UITownHouse::SetHouseSprite(const std::string& spriteName) {
    if (auto houses = Memory::Instance().TownAtlas) buildingImage->SetSprite(houses->Find(spriteName));
}
