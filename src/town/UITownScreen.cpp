/*
 * Brings up a street in steps: Show makes the panel active but without size and asks for the
 * pictures, LoadHouseAsset goes on when they are there, and ShowPanel gives the panel its size.
 * OpenHouse marks one house until its window closes.
 */
#include "town/UITownScreen.h"

#include "assets/GnarVoiceAssetManager.h"
#include "core/Cover.h"
#include "core/Memory.h"
#include "town/TownSkinController.h"

void UITownScreen::Fields(FieldList& f) {
    UIBaseScene::Fields(f);
    f("skins", skins)("houseFocus", houseFocus);
}

void UITownScreen::Show() {
    UIBaseScene::Show();
    mainPanel->SetActive(true);
    mainPanel->SetScale(0);
    skins->TownScrollView().SetScrolling(false);
    ResetHouseFocus();
    skins->LoadAssetBundle(Awaited(Bound(this, &UITownScreen::LoadHouseAsset)));
}

void UITownScreen::ShowPanel() {
    mainPanel->SetScale(1);
    skins->ShowFromStart();
}

void UITownScreen::OnClose() {
    GnarVoiceAssetManager::Instance().ClearGnarletVoiceDot();
    UIBaseScene::OnClose();
}

void UITownScreen::ResetHouseFocus() {
    openHouseID.clear();
    houseFocus->SetActive(false);
}

void UITownScreen::OpenHouse(Node& house, const std::string& id, void (*open)(std::string, Action)) {
    // Another click on the marked house does nothing. ResetHouseFocus clears the id, so after
    // closing it opens again.
    if (id == openHouseID) return;
    openHouseID = id;
    houseFocus->SetParent(house, false);
    houseFocus->SetActive(true);
    open(openHouseID, Bound(this, &UITownScreen::ResetHouseFocus));
}
