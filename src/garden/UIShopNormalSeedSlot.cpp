#include "garden/UIShopNormalSeedSlot.h"

#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "core/SeedHeart.h"
#include "garden/UISpriteSystem.h"

static const Kind<UIShopNormalSeedSlot> kind("UIShopNormalSeedSlot");

void UIShopNormalSeedSlot::Fields(FieldList& f) {
    f("button", button)("icon", icon)("grade", grade)("sale", sale)("heart", heart)("heartIcon", heartIcon);
    f("nameLabel", nameLabel)("heartValue", heartValue)("owned", owned)("selected", selected);
    f("complete", complete)("growing", growing)("inPot", inPot);
}

void UIShopNormalSeedSlot::Created() {
    button->OnClick([this] {
        if (onClickEvent) onClickEvent(seed_db_index);
    });
}

void UIShopNormalSeedSlot::ShowPicture(const DataRow& seed) {
    seed_db_index = seed["id"];
    const auto& atlas = Memory::Instance().IconAtlas;
    icon->SetSprite(atlas ? atlas->Find(seed["sprite"]) : nullptr);
    const Cell badge = seed["seed_grade"];
    const bool isSide = MainSystem::GetSeedTypeFromDB(seed["seed_type"]) == SeedType::SideSeed;
    grade->GetNode().SetActive(badge != "-" && badge != "0");
    grade->SetSprite(
        UISpriteSystem::GetSeedGradeSprite(isSide ? SeedSpriteType::Side : SeedSpriteType::Normal, badge, false));
    owned->SetActive(seed["item_id"] != "0" && MainSystem::LoadSeedInven(seed["item_id"]));
}

void UIShopNormalSeedSlot::Show(const DataRow& seed, bool growsHere, bool isSelected) {
    Memory& memory = Memory::Instance();
    ShowPicture(seed);
    nameLabel->SetText(MainSystem::ChangeSeedName(seed["name"], false));
    const std::string item = seed["item_id"];
    const bool drawn = item == "0"; // it becomes another one when it is planted
    complete->SetActive(!drawn && memory.localDB.GetGnarletListInSeed(item).isComplete);
    const auto& growingSeeds = memory.seedIdListInPot;
    growing->SetActive(growsHere);
    inPot->SetActive(!drawn && !growsHere &&
                     std::find(growingSeeds.begin(), growingSeeds.end(), item) != growingSeeds.end());
    MainSystem::SaleIcon(*sale, seed["event_seed"] == "True" ? "event" : std::string_view(seed["hot"]));
    SetHeart(seed["use_heart"] == "TRUE"
                 ? GameSystem::Instance().seedHeart->seedHeartPoint.GetSeedPointTotal(seed.Int("item_id"))
                 : 0);
    selected->SetActive(isSelected);
}

void UIShopNormalSeedSlot::ShowMember(const DataRow& seed, int percent) {
    ShowPicture(seed);
    nameLabel->SetText(std::to_string(percent) + "%");
    for (Node* mark : {complete, growing, inPot, selected, heart, &sale->GetNode()}) mark->SetActive(false);
}

void UIShopNormalSeedSlot::SetHeart(int heartScore) {
    heart->SetActive(SeedHeart::IsActivate(heartScore));
    heartValue->SetText(QorExtensions::ToLetterK(heartScore));
    const auto& atlas = Memory::Instance().IconAtlas;
    heartIcon->SetSprite(atlas ? atlas->Find(SeedHeart::GetHeartIconSpriteSmall(heartScore)) : nullptr);
    heartIcon->color = SeedHeart::GetHeartIconColor(heartScore);
}
