// What the first steps play with: a garden to practise in, and an exploration that only looks like one.
#include "assets/ResAssetManager.h"
#include "core/MainSystem.h"
#include "core/QorDataAssetManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "explore/UIVezezuDetailSlot.h"
#include "explore/UIVezezuExploreWidget.h"
#include "explore/UIVezezuSlot.h"
#include "garden/GardenBackground.h"
#include "garden/GardenFlower.h"
#include "garden/GardenPot.h"
#include "garden/UIMainBottom.h"
#include "garden/UIMainTop.h"
#include "tutorial/TutorialFocus.h"
#include "tutorial/TutorialScene.h"
#include "tutorial/Words.h"
#include "ui/UIBasePanel.h"
#include "ui/UIControl.h"
#include "ui/WindowMoves.h"

namespace {

constexpr int openPots = 3; // as many as the player gets at the end

void ShowAll(const std::vector<Image*>& images, const SpritePtr& sprite) {
    for (Image* image : images) image->SetSprite(sprite);
}

} // namespace

void TutorialScene::Fields(FieldList& f) {
    // The strings match the members' names but for gardenTable, which goes to shelves.
    f("obj_TouchFocus", obj_TouchFocus)("topBar", topBar)("bottomBar", bottomBar)("panel_Garden", panel_Garden);
    f("gardenBackground", gardenBackground)("gardenTable", shelves);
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
    f("vezezuTicket", vezezuTicket)("currencyCoin", currencyCoin)("currencyStar", currencyStar);
}

void TutorialScene::Created() {
    // From here on the player's own things lie aside, until GetTutorialEnd resets this. It comes
    // first, so that the pots below are set up with the practice garden in place.
    practice.emplace();
    // It would ask the server.
    topBar->GardenVezezuTime->GetNode().SetActive(false);
    // The steps of the script switch these on one by one when their turn comes.
    for (Node* hidden : {&obj_TouchFocus->GetNode(), panel_vezezu_map, vezezu_area_icon, panel_vezezu_list,
                         panel_vezezu_Detail, panel_friend_select, panel_vezezu_Explore, panel_vezezu_complete_confirm})
        hidden->SetActive(false);
    for (GardenPot* each : shelves->AllBelow<GardenPot>()) {
        each->InitGardenPot();
        // The lessons are played on the first pot found; the others are just set up.
        if (!pot) pot = each;
    }
    flower = pot->flowers[1];
    // The script finds its targets by node name, and two of its steps ask for this one.
    flower->GetNode().name = "firstFlower";
}

void TutorialScene::Started() {
    UIControl::SetEnableSystem(false); // the back key would end a lesson without the step that follows it
    ShowGarden();
    panel_vezezu_worldmap->SetSprite(Icon(UI_Sprite::VEZEZU_WorldMap_Name));
    // Flat at first: ViewVezezuMap scales it to 2 by 2, so it opens in height alone.
    panel_vezezu_worldmap->GetNode().SetScale(Vec2{2, 0});
    ShowTickets();
    ShowWalkers();
    ShowExplorations();
    // Comes last, as it starts the first dialogue when it is through with the packs.
    Start(LoadVoices());
}

// --- The garden

void TutorialScene::ShowGarden() {
    gardenBackground->ChangeBackground();
    for (GardenPot* each : shelves->AllBelow<GardenPot>()) {
        each->StartCheck();
        // Pots 1 to 3 are open, and one with the number 4 stays shut.
        each->PotOpen(each->Pot_id <= openPots);
    }
    // The script begins with a seed that has no time left, and a flower with four minutes to go.
    Plant(1, 0);
    Grow(4 * 60);
}

// Puts the flower at a point of its ten minutes. The argument is what is left, while resttime gets
// what has passed: Grow(240) gives 600 - 240 = 360, and Grow(0) gives 600, a flower that is done.
// The argument has to lie between 0 and 600. LoadFlower comes after the data, as it is to show
// them.
void TutorialScene::Grow(int secondsLeft) {
    constexpr int growth = 10 * 60;
    MainSystem::InitFlowerData({.podid = flower->flowerID,
                                .gnarletid = 1,
                                .endtime_scalar = growth,
                                .endtime_scalar_origin = growth,
                                .resttime = growth - secondsLeft});
    flower->LoadFlower();
}

// Sets the pot's timer as if the server had sent it, with the same seconds for both times and the
// seed's id as text. StartCheck follows, so that the pot goes by the new timer.
void TutorialScene::Plant(int seed, int secondsFresh) {
    MainSystem::SaveCoolTimeFromServer(pot->TimerType(), secondsFresh, secondsFresh, std::to_string(seed));
    pot->StartCheck();
}

// A negative count takes away, which is how StartExplore and FinishExplore pay. GetTutorialEnd
// also calls this for steps without a present, with type None and a count of 0.
void TutorialScene::Get(RewardItemType type, int id, int count) {
    MainSystem::UpdateRewardItem(type, id, count);
    topBar->ShowUserInfo();
}

// Only the mark touches what the game has opened. It goes up, for below it somebody talks about it.
void TutorialScene::Opened(Action then) {
    constexpr float top = 780;
    // Takes whatever lies on top of the stack, so this has to follow the opening at once, before
    // another window comes.
    window = Memory::Instance().UIStack.Peek();
    window->touchable = false;
    // A panel 1000 high puts the stand at 780 - 500 = 280; a taller one puts it lower. A window
    // without a stand stays where it is.
    if (Node* stand = window->Find("stand"))
        stand->SetPosition({0, top - window->Get<UIBasePanel>()->mainPanel->Size().y / 2});
    UIControl::CloseEventFocus();
    // The script goes on after the time of the window's move, so that it doesn't talk about a
    // window still on its way.
    WaitTime(WindowMoves::tweenTime, std::move(then));
}

// Needs a window that Opened has noted before. The note is not cleared here, which is why Screen
// asks the stack.
void TutorialScene::CloseWindow() { window->Get<UIBasePanel>()->Close(); }

// Where the next touch belongs.
const Node& TutorialScene::Screen() const {
    // A window counts as long as it is in the stack. After that, targets are looked for in the
    // scene itself, and the arrow keeps clear of the scene's words.
    return window && Memory::Instance().UIStack.Contains(*window) ? *window : GetNode();
}

// --- The exploration

void TutorialScene::ShowTickets() {
    const DataRow ticket = Tables().InventoryItems[Setting("explorer_ticket_id")];
    ShowAll(vezezuTicket, Icon(ticket["icon"]));
    ShowAll(currencyCoin, Icon(MainSystem::GetIconFromPriceType(Number(CurrnecyType::Coin), false)));
    ShowAll(currencyStar, Icon(MainSystem::GetIconFromPriceType(Number(CurrnecyType::Star), false)));
    // Nobody comes along yet. ChangeFriendSelect later makes this 1, and turns the 4 below into a
    // 3.
    nav_friendCount->SetText(Format(Text(Words::FriendsComing), {0}));
    nav_ticketInfo->SetText(Format(Text(Words::ItemsToUse), {ticket["name"], 0, 0}));
    nav_totalTime->SetText("4");
}

// Shows the two who set out: friend 1 for the player and friend 2 for the neighbour.
void TutorialScene::ShowWalkers() {
    auto walker = [this](int id, Label& name, const std::vector<Image*>& icons) {
        const DataRow gnarlet = Tables().GetGnarletData(GnarType::Normal, id);
        name.SetText(MainSystem::GnarletName(gnarlet));
        // The icons come later, so the capture must refer to lists that live as long as the scene.
        // Both calls below pass members; a list made on the spot would be gone by then.
        ResAssetManager::Instance().LoadGnarletIcon(
            gnarlet["sprite"],
            Bound(this, [&icons](const SpritePtr& sprite, const std::string&) { ShowAll(icons, sprite); }));
    };
    my_nickname->SetText(MainSystem::UnEscapeURL(Memory::Instance().UserData.nickname));
    friend_nickname->SetText(Text(Words::MomoNextDoor));
    walker(1, *my_gnarname, my_avataIcon);
    walker(2, *friend_gnarname, friend_avataIcon);
    ResAssetManager::Instance().LoadStoryBGAsset(
        "story_bg_1", Bound(this, [this](const SpritePtr& sprite) { exploreView->SetSprite(sprite); }));
}

void TutorialScene::ShowExplorations() {
    const DataRows rows =
        QorDataAssetManager::Instance().LocalizationList(DBNames::TUTORIAL_VEZEZU, Memory::Instance().GetLandPath());
    // The shorter of the two decides: with five rows and three widgets the last two rows are left
    // out, and with fewer rows the remaining widgets are not filled.
    for (size_t i = 0; i < std::min(rows.size(), grid_vezezu_list.size()); ++i)
        grid_vezezu_list[i]->Init(rows[i], nullptr, false, false, 0);
    // The same rows fill the detail view, so an entry has the same index in both.
    for (size_t i = 0; i < std::min(rows.size(), grid_vezezu_Detail.size()); ++i)
        grid_vezezu_Detail[i]->InitData(rows[i], nullptr, false, false, 0);
}

void TutorialScene::PopIn(Node& panel, Node& body, Action then) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Window_Open);
    // Before the panel becomes active, or the body could be seen at full size for a moment.
    body.SetScale(0);
    panel.SetActive(true);
    // The way on is handed to the move, so a step that uses PopIn doesn't call it itself.
    WindowMoves::ShowWin_Scale(body, std::move(then));
}
