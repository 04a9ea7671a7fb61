#include "garden/UIMainBottom.h"

#include "core/Above.h"
#include "core/Memory.h"
#include "core/PublicControl.h"
#include "garden/EffectControl.h"
#include "garden/MainSceneControl.h"
#include "startup/ResAssetManager.h"
#include "ui/SoundSystem.h"
#include "ui/UIControl.h"

static const Kind<UIMainBottom> kind("UIMainBottom");

static const Fills release(MainScene::ReleaseMenuBar, [] {
    if (PublicControl::menu_Bottom) PublicControl::menu_Bottom->SetLock(false);
});
static const Fills show(MainScene::ShowMainMenu, [](const std::string& menu) {
    if (PublicControl::menu_Bottom) PublicControl::menu_Bottom->ShowMainMenu(menu, true);
});

namespace {

struct Screen {
    const char* menu;
    void (*open)(); // null: the garden itself
};
constexpr Screen screens[] = {
    {"home", nullptr},
    {"lab", [] { UIControl::Open_CombineLab(); }},
    {"vezezu", [] { UIControl::Open_VezezuMap(); }},
    {"town", [] { UIControl::Open_TownMain(); }},
    {"friends", [] { UIControl::Open_Friend(); }},
    {"menu", [] { UIControl::Open_MenuPanel(); }},
};

} // namespace

void UIMainBottom::Fields(FieldList& f) {
    for (const Screen& screen : screens) {
        Button* button = nullptr;
        f(screen.menu, button);
        buttons.push_back(button);
    }
}

void UIMainBottom::Created() {
    PublicControl::menu_Bottom = this;
    for (Button* button : buttons) button->OnClick([this, button] { ShowMainMenu(button->GetNode().name, false); });
}

void UIMainBottom::Started() {
    Memory::Instance().SetMenu = "home";
    ShowSelected();
}

void UIMainBottom::Destroyed() {
    if (PublicControl::menu_Bottom == this) PublicControl::menu_Bottom = nullptr;
}

void UIMainBottom::ShowSelected() {
    for (Button* button : buttons) {
        const bool on = button->GetNode().name == Memory::Instance().SetMenu;
        button->GetNode().Find("on")->SetActive(on);
        button->GetNode().Find("off")->SetActive(!on);
    }
}

void UIMainBottom::ShowMainMenu(const std::string& menu, bool direct) {
    if (!isLocked && (direct || menu != Memory::Instance().SetMenu)) ChangeScreen(menu);
}

void UIMainBottom::ChangeScreen(const std::string& menu) {
    const auto screen = std::ranges::find(screens, menu, [](const Screen& each) { return std::string(each.menu); });
    if (screen == std::end(screens)) return Warn("no main screen " + menu);
    Memory& memory = Memory::Instance();
    isLocked = true;
    if (memory.SetMenu == "town") SoundSystem::Instance().PlayBGM_Main(memory.MainBGM_Play_ID);
    GameAssets::CheckContentVersion(true);
    EffectControl::Instance().Fx_GnarletOff();
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::CloseUIAll();
    ResAssetManager& assets = ResAssetManager::Instance();
    assets.ClearGnarletIconSprite();
    assets.ClearIllustIconSprite();
    assets.UnloadAssetAniClip();
    Log("ChangeScreen: " + menu);
    memory.SetMenu = menu;
    ShowSelected();

    MainSceneControl& garden = *PublicControl::m_SceneControl;
    garden.ShowGardenComponents(!screen->open);
    if (screen->open) return screen->open();
    garden.UpdateGnarletCount();
    garden.UpdateServerTime();
    garden.CheckEventContents();
    garden.CheckRewardStateAll();
    isLocked = false;
}
