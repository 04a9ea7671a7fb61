#include "ui/UIControl.h"

#include "core/Above.h"
#include "core/BadgePlaces.h"
#include "core/Memory.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/input/Input.h"
#include "engine/platform/Device.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/SafeAreaFitter.h"
#include "ui/SceneLoadManager.h"
#include "ui/System_MiniAlert.h"
#include "ui/TutorialChecker.h"
#include "ui/UIBasePanel.h"
#include "ui/UIBaseScene.h"
#include "ui/UIGameExit.h"
#include "ui/UILineQuestion.h"
#include "ui/Words.h"

namespace {

constexpr float backKeyPause = 0.5f;

Node& Layer(Node& parent, const char* name, int order) {
    Node& layer = parent.AddChild(name);
    layer.SetAnchors({0, 0}, {1, 1});
    layer.sortingOrder = order;
    return layer;
}

} // namespace

void UIControl::Created() {
    MonoSingleton::Created();
    GetNode().SetAnchors({0, 0}, {1, 1});
    GetNode().SetPosition({});
    GetNode().SetSizeDelta({});
    uiSceneTR = &Layer(GetNode(), "screens", 0);
    uiPanelTR = &Layer(GetNode(), "panels", panelOrder);
    toastRoot = &Layer(GetNode(), "toast", toastOrder);
    toastRoot->Add<engine::SafeAreaFitter>();
    questionRoot = &Layer(GetNode(), "question", questionOrder);
}

// --- Loading cover, focus marker, toast

// It steps aside for whatever window has come up since, and for the question about the line: these cover as well, and
// the player is to answer them.
void UIControl::TendCover() {
    if (!Cover::IsUp()) {
        if (theLoading) theLoading->Destroy();
        theLoading = nullptr;
        return;
    }
    if (!theLoading) theLoading = &engine::theLayouts.Build("LoadingCover", *uiPanelTR);
    const bool isAsked =
        IsAskedAboutLine() || std::ranges::any_of(Memory::Instance().UIStack.Panels(), [](const Ref<Node>& node) {
            const UIBasePanel* panel = node && node->touchable ? node->Get<UIBasePanel>() : nullptr;
            return panel && panel->level > Cover::Place();
        });
    theLoading->SetActive(!isAsked);
    theLoading->SetAsLastSibling();
}

bool UIControl::IsAskedAboutLine() const { return lineQuestion && lineQuestion->GetNode().Active(); }

Node& UIControl::ShowEventFocus(Node& parent, Vec2 worldPosition) {
    CloseEventFocus();
    Node& focus = engine::theLayouts.Build("EventFocus", parent);
    focus.SetWorldPosition(worldPosition);
    Instance().theEventFocus = &focus;
    return focus;
}

void UIControl::CloseEventFocus() {
    UIControl* self = Existing();
    if (!self || !self->theEventFocus) return;
    self->theEventFocus->Destroy();
    self->theEventFocus = nullptr;
}

const Fills UIControl::notify(Notify, ShowNotification);
const Fills UIControl::cover(Cover::Raise, [] { Instance().TendCover(); });
const Fills UIControl::aboutLine(AskAboutLine, [](std::string text, std::string button, Action then) {
    UIControl& self = Instance();
    if (!self.lineQuestion)
        self.lineQuestion = &engine::theLayouts.Build<UILineQuestion>("UILineQuestion", *self.questionRoot);
    self.lineQuestion->Show(std::move(text), std::move(button), std::move(then));
});

void UIControl::ShowNotification(std::string caption, Action then) {
    UIControl& self = Instance();
    if (!self.NotificationWin)
        self.NotificationWin = &engine::theLayouts.Build<System_MiniAlert>("System_MiniAlert", *self.toastRoot);
    self.NotificationWin->Show(std::move(caption), std::move(then));
}

void UIControl::DestroyNotify() {
    UIControl& self = Instance();
    if (self.NotificationWin) self.NotificationWin->GetNode().Destroy();
    self.NotificationWin = nullptr;
}

// --- Closing

void UIControl::CloseUIPanelAll() {
    Memory& memory = Memory::Instance();
    memory.backButtonDisable = false;
    while (memory.UIStack.Count()) {
        Node* top = memory.UIStack.Peek();
        // Taken off here, so that no panel can keep this from coming to an end.
        memory.UIStack.Pop();
        if (UIBasePanel* panel = top ? top->Get<UIBasePanel>() : nullptr) panel->ForceClose();
    }
}

void UIControl::CloseUIAll() {
    CloseUIPanelAll();
    const std::vector<Ref<Node>> open = Memory::Instance().UIScenes.Screens();
    for (const Ref<Node>& node : open)
        if (node)
            if (auto* screen = node->Get<UIBaseScene>()) screen->Close();
    CloseEventFocus();
}

void UIControl::ClosePanels(std::string_view group, const UIBasePanel* except) {
    const std::vector<Ref<Node>> open = Memory::Instance().UIStack.Panels();
    for (const Ref<Node>& node : open) {
        UIBasePanel* panel = node ? node->Get<UIBasePanel>() : nullptr;
        if (panel && panel != except && panel->group == group) panel->Close();
    }
}

void UIControl::SetEnableSystem(bool on) {
    Instance().ExitWindowEnable = on;
    if (on) return;
    CloseUIAll();
    NewFindStack.clear(); // they belong to the garden that is being left
}

// --- Each frame

void UIControl::Update() {
    ShowNextFind();
    TendCover();
    if (IsAskedAboutLine() && engine::theInput.BackPressed()) return lineQuestion->Answer();
    if (!ExitWindowEnable || (theLoading && theLoading->Active()) || Memory::Instance().backButtonDisable) return;
    if (engine::theInput.BackPressed() && ESC_Delay >= backKeyPause) {
        ESC_Delay = 0;
        CloseUIBackButton();
    }
    ESC_Delay += theClock.Delta();
}

void UIControl::ShowNextFind() {
    if (NewFindStack.empty() || Memory::Instance().SetMenu != "home") return;
    if ((findOnShow && findOnShow->Active()) || TutorialChecker::Instance().IsTeaching()) return;
    const NewFind next = NewFindStack.front();
    NewFindStack.erase(NewFindStack.begin());
    Open_NewFindGnarlet(next.info_type, next.gnar_type, next.gnar_id, true);
    findOnShow = Memory::Instance().UIStack.Peek();
}

void UIControl::CloseUIBackButton() {
    Memory& memory = Memory::Instance();
    while (memory.UIStack.Count() && !memory.UIStack.Peek()) memory.UIStack.Pop();
    if (Node* top = memory.UIStack.Peek()) {
        // Until something has closed, the next press is not heard.
        memory.backButtonDisable = true;
        auto* panel = top->Get<UIBasePanel>();
        if (!panel || panel->escLock) return;
        panel->Close();
        // It may have shut only something inside itself, and hears the next one then.
        if (panel->panelState == UIPanelState::Showing) memory.backButtonDisable = false;
        return;
    }
    UIBasePanel::Create<UIGameExit>().Show(Text(Words::LeaveTheGarden), Text(Words::Quit), Text(Words::Restart),
                                           OnConfirmApplicationExit);
}

void UIControl::OnConfirmApplicationExit(ConfirmList answer) {
    Memory::Instance().backButtonDisable = false;
    if (answer == ConfirmList::Result1) engine::theDevice.Quit();
    if (answer == ConfirmList::Result2) SceneLoadManager::Instance().RestartGame();
}

void UIControl::AppPaused(bool paused) {
    if (paused || engine::theDevice.NetworkReachable()) return;
    MessageBox(SoundIndex::Alert, Text(Words::ConnectionGone), Text(Words::Restart), nullptr, AlertType::Restart);
}

// --- Openers that decide what to open

static const Fills reward(MainScene::ShowReward, [](RewardItemType type, int id, int count, Action then) {
    UIControl::Open_NewFindReward(type, std::to_string(id), count, false, std::move(then));
});

static const Fills goToShop(UIControl::ConfirmToGoShop, [](std::string caption, std::string button, StoreCategory tab,
                                                           Action onOpenStore, Action onCloseStore) {
    UIControl::Confirm(std::move(caption), std::move(button), [=](bool confirmed) {
        if (!confirmed) return;
        if (onOpenStore) onOpenStore();
        if (!UIControl::SwitchShopStore(tab)) UIControl::Open_ShopStore(tab, nullptr, onCloseStore);
    });
});

void UIControl::Open_CollectionBookGnarlet(std::function<void(std::string)> onSelect, Action onCancel) {
    CloseInfoWindows();
    CloseEventFocus();
    const bool picks = static_cast<bool>(onSelect);
    Open_CollectionBookAt(CollectionCategory::Gnarlet, std::move(onSelect), std::move(onCancel), picks);
}

void UIControl::Open_CollectionBookIllust(std::function<void(std::string)> onSelect) {
    const bool picks = static_cast<bool>(onSelect);
    Open_CollectionBookAt(CollectionCategory::Illust, std::move(onSelect), nullptr, picks);
}

void UIControl::Open_CollectionBookStory() { Open_CollectionBookAt(CollectionCategory::Story); }

void UIControl::Open_DailyReward(EventTypeCode event, int value, Action onClose) {
    switch (event) {
    case EventTypeCode::DailyLogin:
        return Open_DailyRewardCommon(std::move(onClose));
    case EventTypeCode::EventDailyLogin:
        return Open_DailyRewardEvent(std::move(onClose));
    case EventTypeCode::NewbieDailyLogin:
        return Open_DailyRewardNewbie(std::move(onClose));
    case EventTypeCode::VIPDailyReward:
        return Open_DailyRewardVIP(value, std::move(onClose));
    default:
        return;
    }
}

void UIControl::Open_EquipBadgeSelect(UserData::EquipSlotType slot, std::string tip,
                                      std::function<void(std::string)> onSelect) {
    Open_EquipBadgeCategory(BadgeCategory(slot), std::move(tip), std::move(onSelect));
}

void UIControl::Open_NewFindReward(RewardItemType type, std::string itemId, int count, bool useSkipButton,
                                   Action onClose, Action onSkip) {
    auto creature = [&](GnarType grade) {
        Open_NewFindGnarlet(NewGnarletType::RewardInfo, grade, QorExtensions::ToInt(itemId), false, std::move(onClose));
    };
    switch (type) {
    case RewardItemType::GnarletNormal:
        return creature(GnarType::Normal);
    case RewardItemType::GnarletRare:
        return creature(GnarType::Rare);
    case RewardItemType::GnarletMix:
        return creature(GnarType::Mix);
    default:
        Open_NewFindItem(type, std::move(itemId), count, useSkipButton, std::move(onClose), std::move(onSkip));
    }
}
