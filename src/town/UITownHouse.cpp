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
    houseButton->GetNode().SetPosition(houseButton->GetNode().Position() + Vec2{0, farther});
}

void UITownHouse::ShowInfo(const std::string& id, Color color) {
    seedID = id;
    groupLabel->SetText(TownSeeds::Find(id)["group_name"]);
    std::string names;
    int place = 0;
    for (const TownSeeds::Resident& resident : TownSeeds::Residents(id)) {
        const DataRow gnarlet = Tables().GetGnarletData(resident.type, resident.id);
        // Two friends share a line, so that the list stays off the street.
        if (place > 0) names += place % 2 ? "   " : "\n";
        ++place;
        if (MainSystem::GetGnarCount(resident.type, resident.id) < 1)
            names += Format(Text(Words::ResidentNumber), {gnarlet["no"]});
        else if (resident.type == GnarType::Rare)
            names += Format(Text(Words::RareResident), {gnarlet["character_name"]});
        else
            names += gnarlet["character_name"];
    }
    gnarNameLabel->color = color;
    gnarNameLabel->SetText(names);
}

void UITownHouse::SetHouseSprite(const std::string& spriteName) {
    if (auto houses = Memory::Instance().TownAtlas) buildingImage->SetSprite(houses->Find(spriteName));
}
