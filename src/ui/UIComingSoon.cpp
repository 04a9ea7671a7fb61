#include "ui/UIComingSoon.h"

#include <set>

#include "core/Above.h"
#include "core/Memory.h"
#include "ui/UIControl.h"

static const Kind<UIComingSoon> kind("UIComingSoon");

void ShowComingSoon(const char* opener, std::function<void()> then) {
    static std::set<std::string_view> told;
    if (told.insert(opener).second) Log(std::string(opener) + " has no screen yet");
    UIBasePanel::Create<UIComingSoon>().Show(std::move(then));
}

void UIComingSoon::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("backButton", backButton);
}

void UIComingSoon::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    backButton->OnClick([this] { Close(); });
}

void UIComingSoon::Show(Action then) {
    if (then) waiting.push_back(std::move(then));
    UIControl::CloseLoading(); // some screens are opened under it
    MainScene::ReleaseMenuBar();
    Show();
}

void UIComingSoon::OnClose() {
    waiting.clear();
    UIBasePanel::OnClose();
}

void UIComingSoon::Close() {
    CloseWithCallback([answers = std::exchange(waiting, {})] {
        for (const Action& answer : answers) answer();
        // Back from a main screen that is not there: the garden is what the player sees.
        const Memory& memory = Memory::Instance();
        if (!memory.SetMenu.empty() && memory.SetMenu != "home" && memory.UIScenes.Count() == 0)
            MainScene::ShowMainMenu("home");
    });
}
