// The props of the first steps: a garden, an exploration and a shop that only look like it.
#include "assets/ResAssetManager.h"
#include "core/MainSystem.h"
#include "core/QorDataAssetManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "engine/asset/Atlas.h"
#include "explore/UIVezezuDetailSlot.h"
#include "explore/UIVezezuExploreWidget.h"
#include "explore/UIVezezuSlot.h"
#include "garden/GardenBackground.h"
#include "garden/GardenFlower.h"
#include "garden/GardenPot.h"
#include "garden/UIMainBottom.h"
#include "garden/UIMainTop.h"
#include "garden/UISpriteSystem.h"
#include "garden/UITimeBadge.h"
#include "tutorial/TutorialFocus.h"
#include "tutorial/TutorialScene.h"
#include "tutorial/UITutorialSeedList.h"
#include "ui/UIControl.h"
#include "ui/WindowMoves.h"

namespace {

constexpr int openPots = 3; // as many as the player gets at the end

void ShowAll(const std::vector<Image*>& images, const SpritePtr& sprite) {
    for (Image* image : images) image->SetSprite(sprite);
}

// Above the upper edge of the highest screen.
Vec2 Outside(const Node& body) { return {body.LocalPosition().x, 1000 + body.Size().y / 2}; }

} // namespace

void TutorialScene::Fields(FieldList& f) {
    f("obj_TouchFocus", obj_TouchFocus)("topBar", topBar)("bottomBar", bottomBar)("panel_Garden", panel_Garden);
    f("gardenBackground", gardenBackground)("gardenTable", shelves)("behindRim", behindRim)("beforePot", beforePot);
    f("obj_flower_1", obj_flower_1)("obj_flower_time", obj_flower_time);
    f("obj_changeSeedIcon", obj_changeSeedIcon);
    f("panel_flower_info", panel_flower_info)("panel_flower_info_mainPanel", panel_flower_info_mainPanel);
    f("label_flower_info_title", label_flower_info_title)("label_water_info", label_water_info);
    f("panel_vezezu_map", panel_vezezu_map)("panel_vezezu_worldmap", panel_vezezu_worldmap);
    f("vezezu_area_icon", vezezu_area_icon)("panel_vezezu_list", panel_vezezu_list);
    f("panel_vezezu_list_main", panel_vezezu_list_main)("grid_vezezu_list", grid_vezezu_list);
    f("panel_vezezu_Detail", panel_vezezu_Detail)("panel_vezezu_Detail_main", panel_vezezu_Detail_main);
    f("grid_vezezu_Detail", grid_vezezu_Detail)("panel_friend_select", panel_friend_select);
    f("panel_friend_select_mainPanel", panel_friend_select_mainPanel)("my_nickname", my_nickname);
    f("friend_nickname", friend_nickname)("my_avataIcon", my_avataIcon)("friend_avataIcon", friend_avataIcon);
    f("my_gnarname", my_gnarname)("friend_gnarname", friend_gnarname)("nav_friendCount", nav_friendCount);
    f("nav_totalTime", nav_totalTime)("nav_ticketInfo", nav_ticketInfo)("check_friend", check_friend);
    f("panel_vezezu_Explore", panel_vezezu_Explore)("exploreView", exploreView)("underway", underway)("wayDone",
                                                                                                      wayDone);
    f("panel_vezezu_complete_confirm", panel_vezezu_complete_confirm);
    f("panel_vezezu_complete_confirm_main", panel_vezezu_complete_confirm_main);
    f("panel_PotInfo", panel_PotInfo)("panel_PotInfo_mainPanel", panel_PotInfo_mainPanel);
    f("PotInfo_titleTxt", PotInfo_titleTxt)("panel_Shop_PotList", panel_Shop_PotList);
    f("vezezuTicket", vezezuTicket)("currencyCoin", currencyCoin)("currencyStar", currencyStar);
}

void TutorialScene::Created() {
    // It would ask the server.
    topBar->GardenVezezuTime->GetNode().SetActive(false);
    for (Node* hidden : {&obj_TouchFocus->GetNode(), panel_PotInfo, panel_flower_info, panel_vezezu_map,
                         &panel_Shop_PotList->GetNode(), vezezu_area_icon, panel_vezezu_list, panel_vezezu_Detail,
                         panel_friend_select, panel_vezezu_Explore, panel_vezezu_complete_confirm, obj_changeSeedIcon})
        hidden->SetActive(false);
}

void TutorialScene::Started() {
    UIControl::SetEnableSystem(false); // the back key would end a lesson without the step that follows it
    ShowGarden();
    panel_vezezu_worldmap->SetSprite(Icon(UI_Sprite::VEZEZU_WorldMap_Name));
    panel_vezezu_worldmap->GetNode().SetScale(Vec2{2, 0});
    ShowTickets();
    ShowWalkers();
    ShowExplorations();
    Start(LoadVoices());
}

// --- The garden

void TutorialScene::ShowGarden() {
    gardenBackground->ChangeBackground();
    const std::vector<GardenPot*> pots = shelves->AllBelow<GardenPot>();
    for (GardenPot* pot : pots) {
        for (GardenFlower* flower : pot->InitGardenPot()) {
            flower->GetNode().SetActive(false);
            flower->timeBadge->GetNode().SetActive(false);
        }
        pot->StartCheck();
        pot->PotOpen(pot->Pot_id <= openPots);
    }
    behindRim->SetParent(pots[0]->GetNode(), false);
    behindRim->SetAsFirstSibling();
    beforePot->SetParent(pots[0]->GetNode(), false);
    obj_flower_time->ShowSeed(std::string(Tables().GetSeedByItemID("1")["sprite"]));
    obj_flower_time->ShowTime(9.5 * 60);
    ShowFlower(2, true);
}

void TutorialScene::ShowFlower(int growth, bool timed) {
    Node& plant = obj_flower_1->GetNode();
    obj_flower_1->SetSprite(UISpriteSystem::GetSpriteFlower(FlowerType::Normal, growth));
    engine::theTweens.Kill(plant);
    plant.SetScale({1.15f, 0.4f});
    TweenScale(plant, {1, 1}, 0.5f).Ease(Ease::OutBack);
    obj_flower_time->GetNode().SetActive(timed);
}

void TutorialScene::SetCoins(int count) { topBar->ShowUserInfoTypeCoinValue(count - std::exchange(coins, count)); }
void TutorialScene::SetStars(int count) { topBar->ShowUserInfoTypeStarValue(count - std::exchange(stars, count)); }

// --- The exploration

void TutorialScene::ShowTickets() {
    const DataRow ticket = Tables().InventoryItems[Setting("explorer_ticket_id")];
    ShowAll(vezezuTicket, Icon(ticket["icon"]));
    ShowAll(currencyCoin, Icon(MainSystem::GetIconFromPriceType(Number(CurrnecyType::Coin), false)));
    ShowAll(currencyStar, Icon(MainSystem::GetIconFromPriceType(Number(CurrnecyType::Star), false)));
    nav_friendCount->SetText(Format(Text(663), {0}));
    nav_ticketInfo->SetText(Format(Text(664), {ticket["name"], 0, 0}));
    nav_totalTime->SetText("4");
}

void TutorialScene::ShowWalkers() {
    auto walker = [this](int id, Label& name, const std::vector<Image*>& icons) {
        const DataRow gnarlet = Tables().GetGnarletData(GnarType::Normal, id);
        name.SetText(MainSystem::GnarletName(gnarlet));
        ResAssetManager::Instance().LoadGnarletIcon(
            gnarlet["sprite"],
            Bound(this, [&icons](const SpritePtr& sprite, const std::string&) { ShowAll(icons, sprite); }));
    };
    my_nickname->SetText(MainSystem::UnEscapeURL(Memory::Instance().UserData.nickname));
    friend_nickname->SetText(Text(286));
    walker(1, *my_gnarname, my_avataIcon);
    walker(2, *friend_gnarname, friend_avataIcon);
    ResAssetManager::Instance().LoadStoryBGAsset(
        "story_bg_1", Bound(this, [this](const SpritePtr& sprite) { exploreView->SetSprite(sprite); }));
}

void TutorialScene::ShowExplorations() {
    const DataRows rows =
        QorDataAssetManager::Instance().LocalizationList(DBNames::TUTORIAL_VEZEZU, Memory::Instance().GetLandPath());
    for (size_t i = 0; i < std::min(rows.size(), grid_vezezu_list.size()); ++i)
        grid_vezezu_list[i]->Init(rows[i], nullptr, false, false, 0);
    for (size_t i = 0; i < std::min(rows.size(), grid_vezezu_Detail.size()); ++i)
        grid_vezezu_Detail[i]->InitData(rows[i], nullptr, false, false, 0);
}

// --- Windows

void TutorialScene::PopIn(Node& window, Node& body, Action then) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Window_Open);
    body.SetScale(0);
    window.SetActive(true);
    WindowMoves::ShowWin_Scale(body, std::move(then));
}

void TutorialScene::SlideIn(Node& window, Node& body, Action then) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Window_Open);
    const Vec2 place = body.LocalPosition();
    body.SetLocalPosition(Outside(body));
    window.SetActive(true);
    WindowMoves::MoveTo(body, place, std::move(then));
}

void TutorialScene::SlideOut(Node& window, Node& body, Action then) {
    WindowMoves::MoveTo(body, Outside(body), [&window, then = std::move(then)] {
        window.SetActive(false);
        then();
    });
}
