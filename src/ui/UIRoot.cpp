#include "ui/UIRoot.h"

#include "core/InPlaceOf.h"
#include "core/Memory.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/input/Input.h"
#include "engine/platform/Device.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/SafeAreaFitter.h"
#include "ui/SceneLoadManager.h"
#include "ui/TutorialChecker.h"
#include "ui/UIBasePanel.h"
#include "ui/UIControl.h"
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

void UIRoot::Created() {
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

void Cover::Raise() { UIRoot::Instance().TendCover(); }

// It steps aside for whatever window has come up since, and for the question about the line: these cover as well, and
// the player is to answer them.
void UIRoot::TendCover() {
    if (!Cover::IsUp()) {
        if (theLoading) {
            theLoading->SetActive(false); // this frame is drawn without it
            theLoading->Destroy();
        }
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

bool UIRoot::IsAskedAboutLine() const { return lineQuestion && lineQuestion->GetNode().Active(); }

void Dialogs::AskAboutLine(std::string text, std::string button, Action then) {
    if (const auto& other = InPlaceOf<AskAboutLine>) return other(text, button, then);
    UIRoot::Instance().LineQuestion().Show(std::move(text), std::move(button), std::move(then));
}

UILineQuestion& UIRoot::LineQuestion() {
    if (!lineQuestion) lineQuestion = &engine::theLayouts.Build<UILineQuestion>("UILineQuestion", *questionRoot);
    return *lineQuestion;
}

void UIRoot::Update() {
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

void UIRoot::ShowNextFind() {
    if (UIControl::NewFindStack.empty() || Memory::Instance().SetMenu != "home") return;
    if ((findOnShow && findOnShow->Active()) || TutorialChecker::Instance().IsTeaching()) return;
    const UIControl::NewFind next = UIControl::NewFindStack.front();
    UIControl::NewFindStack.erase(UIControl::NewFindStack.begin());
    UIControl::Open_NewFindGnarlet(next.info_type, next.gnar_type, next.gnar_id, true);
    findOnShow = Memory::Instance().UIStack.Peek();
}

void UIRoot::CloseUIBackButton() {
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

void UIRoot::OnConfirmApplicationExit(ConfirmList answer) {
    Memory::Instance().backButtonDisable = false;
    if (answer == ConfirmList::Result1) engine::theDevice.Quit();
    if (answer == ConfirmList::Result2) SceneLoadManager::Instance().RestartGame();
}

void UIRoot::AppPaused(bool paused) {
    if (paused || engine::theDevice.NetworkReachable()) return;
    Dialogs::MessageBox(SoundIndex::Alert, Text(Words::ConnectionGone), Text(Words::Restart), nullptr,
                        AlertType::Restart);
}
