#include "garden/UIMainBottom.h"

#include "assets/ContentVersionChecker.h"
#include "assets/ResAssetManager.h"
#include "collection/Openers.h"
#include "core/Above.h"
#include "core/Memory.h"
#include "core/PublicControl.h"
#include "core/SoundSystem.h"
#include "engine/platform/Device.h"
#include "explore/Openers.h"
#include "garden/EffectControl.h"
#include "garden/MainSceneControl.h"
#include "garden/UIMainSub.h"
#include "garden/UIMainTop.h"
#include "menu/Openers.h"
#include "net/ServerBridges.h"
#include "net/VezezuServerBridge.h"
#include "social/Openers.h"
#include "town/Openers.h"
#include "ui/SceneLoadManager.h"
#include "ui/TutorialChecker.h"

template class engine::Kind<UIMainBottom>;

void MainScene::ReleaseMenuBar() {
    if (PublicControl::menu_Bottom) PublicControl::menu_Bottom->SetLock(false);
}

void MainScene::ShowMainMenu(const std::string& menu) {
    if (PublicControl::menu_Bottom) PublicControl::menu_Bottom->ShowMainMenu(menu, true);
}

namespace {

void ExploreFailed() { Log("Failed in Get Running Explore State"); }

} // namespace

const UIMainBottom::Screen UIMainBottom::screens[] = {
    {"home", &UIMainBottom::EnterHome},       {"lab", &UIMainBottom::EnterLab},
    {"vezezu", &UIMainBottom::EnterVezezu},   {"town", &UIMainBottom::EnterTown},
    {"friends", &UIMainBottom::EnterFriends}, {"menu", &UIMainBottom::EnterMenu},
    {"title", &UIMainBottom::EnterTitle},     {"exit", &UIMainBottom::Exit},
};

const UIMainBottom::Screen* UIMainBottom::Find(const std::string& menu) {
    const Screen* found = std::ranges::find(screens, menu, [](const Screen& each) { return std::string(each.menu); });
    if (found != std::end(screens)) return found;
    Warn("no main screen " + menu); // names also come from the server's event list
    return nullptr;
}

void UIMainBottom::Fields(FieldList& f) { f("button", buttons); }

void UIMainBottom::Created() {
    PublicControl::menu_Bottom = this;
    for (Button* button : buttons) button->OnClick([this, button] { ShowMainMenu(button->GetNode().name, false); });
}

void UIMainBottom::Started() { SetMenu("home"); }

void UIMainBottom::Destroyed() {
    if (PublicControl::menu_Bottom == this) PublicControl::menu_Bottom = nullptr;
}

void UIMainBottom::SetMenu(const std::string& menu) {
    Memory::Instance().SetMenu = menu;
    ShowSelected();
    if (PublicControl::menu_Sub) PublicControl::menu_Sub->Set_SubButtonEnable(menu == "home");
}

void UIMainBottom::ShowSelected() {
    for (Button* button : buttons) {
        Node& on = *button->GetNode().Find("on");
        const bool chosen = button->GetNode().name == Memory::Instance().SetMenu;
        if (chosen && !on.Active()) {
            on.SetScale(0.7f);
            TweenScale(on, {1, 1}, 0.35f).Ease(Ease::OutBack);
        }
        on.SetActive(chosen);
        button->GetNode().Find("off")->SetActive(!chosen);
    }
}

// --- From one screen to the other

void UIMainBottom::ShowMainMenu(const std::string& menu, bool direct) {
    if (!isLocked && (direct || menu != Memory::Instance().SetMenu)) ChangeScreen(menu);
}

void UIMainBottom::LeaveScreen() {
    isLocked = true;
    if (Memory::Instance().SetMenu == "town") SoundSystem::Instance().PlayBGM_Garden();
    ContentVersionChecker::CheckContentVersion();
    EffectControl::Instance().Fx_ScreenOff();
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::CloseUIAll();
    ResAssetManager& assets = ResAssetManager::Instance();
    assets.ClearGnarletIconSprite();
    assets.ClearIllustIconSprite();
    assets.UnloadAssetAniClip();
}

void UIMainBottom::ChangeScreen(const std::string& menu) {
    const Screen* screen = Find(menu);
    if (!screen) return;
    LeaveScreen();
    Log("ChangeScreen: " + menu);
    SetMenu(menu);
    (this->*screen->enter)();
}

void UIMainBottom::ChangeScreen(const std::string& menu, const Action& callback) {
    if (!Find(menu)) return;
    LeaveScreen();
    SetMenu(menu);
    PublicControl::m_SceneControl->ShowGardenComponents(false);
    if (callback) callback();
}

// --- The screens

void UIMainBottom::EnterHome() {
    PublicControl::m_SceneControl->ShowGardenComponents(true);
    PublicControl::m_SceneControl->ComeHome();
    isLocked = false;
}

void UIMainBottom::EnterLab() {
    PublicControl::m_SceneControl->ShowGardenComponents(false);
    UIControl::Open_CombineLab();
}

void UIMainBottom::EnterTown() {
    PublicControl::m_SceneControl->ShowGardenComponents(false);
    SoundSystem::Instance().PlayBGM_Main(SoundSystem::Town);
    UIControl::CloseUIAll();
    UIControl::Open_TownMain();
}

void UIMainBottom::EnterFriends() {
    PublicControl::m_SceneControl->ShowGardenComponents(false);
    UIControl::Open_Friend();
    TutorialChecker::Instance().ShowOnce(TutorialChecker::Friends);
}

void UIMainBottom::EnterMenu() {
    PublicControl::m_SceneControl->ShowGardenComponents(false);
    UIControl::Open_MenuPanel();
    TutorialChecker::Instance().ShowOnce(TutorialChecker::Menu);
}

void UIMainBottom::EnterTitle() { SceneLoadManager::Instance().RestartGame(); }

void UIMainBottom::Exit() { engine::theDevice.Quit(); }

// --- Explorations: the one under way, or the map to choose from

void UIMainBottom::EnterVezezu() {
    PublicControl::m_SceneControl->ShowGardenComponents(false);
    ServerBridges::vezezu.GetRunningExploreState(Awaited(Bound(this, &UIMainBottom::OnCompleteGetRunningExploreState)),
                                                 ExploreFailed);
}

void UIMainBottom::OnCompleteGetRunningExploreState(const GetRunningExploreResult_v2& result) {
    if (Memory::Instance().SetMenu != "vezezu") return Log("Close Vezezu! - changed to other menu");
    Log("Refresh Vezezu time!");
    if (result.result == ErrorNumber::NotExistRunningExpore) return UIControl::Open_VezezuMap();
    UIControl::Open_VezezuExplore();
}

void UIMainBottom::ChangeScreenToVezezuMapWithArea(const std::string& area_id, const std::string& vezezu_id) {
    auto open = [=, this](const GetRunningExploreResult_v2&) {
        Log("Refresh Vezezu time!");
        SetMenu("vezezu");
        UIControl::Open_VezezuMap();
        UIControl::Open_VezezuList(area_id, vezezu_id);
    };
    ChangeScreen("vezezu", [=, this] {
        ServerBridges::vezezu.GetRunningExploreState(Awaited(Bound(this, open)), ExploreFailed);
    });
}
