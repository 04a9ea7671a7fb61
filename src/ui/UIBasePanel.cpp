#include "ui/UIBasePanel.h"

#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "engine/ui/SafeAreaFitter.h"
#include "ui/UIControl.h"
#include "ui/UIRoot.h"
#include "ui/WindowMoves.h"

namespace {

constexpr float slideWay = 1000;
constexpr float fadeTime = 0.2f;

// For a tween, which moves nodes by their local position.
Task TellLater(Action answer) {
    co_await engine::EndOfFrame();
    answer();
}

Vec2 LocalAt(const Node& node, Vec2 position) { return node.LocalPosition() + position - node.Position(); }

} // namespace

UIBasePanel& UIBasePanel::Prepare(std::type_index type, const std::string& layout, UIBasePanel& (*component)(Node&)) {
    UIPool& pool = Memory::Instance().Pool;
    Node* node = pool.Value(type);
    if (!node) {
        node = &engine::theLayouts.Build(layout, UIRoot::Instance().PanelRoot());
        node->GetOrAdd<engine::SafeAreaFitter>();
        pool.Add(type, *node);
    }
    UIBasePanel& panel = component(*node);
    panel.Set();
    return panel;
}

void UIBasePanel::Discard(std::type_index type, Node& node) {
    Memory::Instance().Pool.Remove(type);
    node.Destroy();
}

void UIBasePanel::Fields(FieldList& f) {
    f("mainPanel", mainPanel)("escLock", escLock)("group", group)
        .Choice("anim", animation, {"none", "scale", "widen", "slide"});
}

void UIBasePanel::Created() {
    if (!mainPanel) mainPanel = &GetNode().AddChild("mainPanel");
    place = mainPanel->Position();
}

void UIBasePanel::Set() {
    ++opening;
    level = Cover::NextPlace();
    // Whoever opened it before waits still. His answer may open something itself: it lets this opening come first.
    if (onClosed) engine::theTasks.Start(UIRoot::Instance(), TellLater(std::exchange(onClosed, {})));
    UIStackManager& stack = Memory::Instance().UIStack;
    if (!group.empty()) UIControl::ClosePanels(group, this);
    StopMoving();
    stack.Remove(GetNode());
    stack.Push(GetNode());
    GetNode().SetAsLastSibling();
    GetNode().SetActive(true);
    mainPanel->touchable = true;
    // Nothing of it is seen or touched until it shows, which may be a reply from the server away.
    GetNode().alpha = 0;
    GetNode().touchable = false;
    mainPanel->SetPosition(place);
    if (animation == UIAnimationType::Scale) mainPanel->SetScale(Vec2{0, 0});
    if (animation == UIAnimationType::ScaleHorizontal) mainPanel->SetScale(Vec2{0, 1});
    if (animation == UIAnimationType::SlideVertical) mainPanel->SetPosition(place + Vec2{0, slideWay});
    panelState = UIPanelState::None;
    // The back key may have been closing this very panel.
    Memory::Instance().backButtonDisable = false;
}

void UIBasePanel::StopMoving() {
    engine::theTweens.Kill(GetNode());
    engine::theTweens.Kill(*mainPanel);
}

void UIBasePanel::AnimateShow(Action onComplete, bool playSound) {
    shownAt = theClock.Seconds(); // also when it is up already, and shows something else now
    if (panelState == UIPanelState::Showing) return;
    // The player has closed it while it was still waiting for what it is to show.
    if (!Memory::Instance().UIStack.Contains(GetNode())) return;
    panelState = UIPanelState::Showing;
    if (playSound) SoundSystem::Instance().PlaySE_ID(SoundIndex::Window_Open);
    GetNode().touchable = true;
    if (animation == UIAnimationType::None) {
        GetNode().alpha = 1;
        if (onComplete) onComplete();
        return;
    }
    engine::TweenAlpha(GetNode(), 1, fadeTime);
    if (animation == UIAnimationType::Scale) WindowMoves::ShowWin_Scale(*mainPanel, std::move(onComplete));
    if (animation == UIAnimationType::ScaleHorizontal)
        WindowMoves::ShowWin_ScaleHorizontal(*mainPanel, std::move(onComplete));
    if (animation == UIAnimationType::SlideVertical)
        WindowMoves::MoveTo(*mainPanel, LocalAt(*mainPanel, place), std::move(onComplete));
}

void UIBasePanel::AnimateClose(Action onComplete, bool playSound) {
    if (panelState == UIPanelState::Closing || panelState == UIPanelState::Closed) return;
    ++opening;
    panelState = UIPanelState::Closing;
    if (playSound) SoundSystem::Instance().PlaySE_ID(SoundIndex::Cancel);
    Memory::Instance().UIStack.Remove(GetNode());
    // What lies around the window still catches touches, so that a second tap does not reach what is below.
    mainPanel->touchable = false;
    auto closed = [this, then = std::move(onComplete)] {
        if (panelState != UIPanelState::Closing) return;
        const Action answer = std::exchange(onClosed, {}); // what follows may open it anew
        OnClose();
        if (then) then();
        if (answer) answer();
    };
    if (animation == UIAnimationType::None) return closed();
    StopMoving();
    engine::TweenAlpha(GetNode(), 0, WindowMoves::tweenTime).Ease(engine::Ease::InQuad);
    if (animation == UIAnimationType::Scale) WindowMoves::CloseWin_Scale(*mainPanel, closed);
    if (animation == UIAnimationType::ScaleHorizontal) WindowMoves::CloseWin_Scalehorizontal(*mainPanel, closed);
    if (animation == UIAnimationType::SlideVertical)
        WindowMoves::MoveTo(*mainPanel, LocalAt(*mainPanel, place + Vec2{0, slideWay}), closed);
}

void UIBasePanel::CloseWith(Action answer, bool playSound) {
    if (panelState == UIPanelState::Closing || panelState == UIPanelState::Closed || !IsRead()) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    onClosed = std::move(answer);
    AnimateClose({}, playSound);
}

bool UIBasePanel::IsRead(double after) const { return theClock.Seconds() - shownAt >= after; }

void UIBasePanel::ForceClose() {
    onClosed = {};
    Memory::Instance().UIStack.Remove(GetNode());
    StopMoving();
    OnClose();
}

void UIBasePanel::OnClose() {
    ++opening;
    panelState = UIPanelState::Closed;
    Memory::Instance().backButtonDisable = false;
    GetNode().SetActive(false);
}
