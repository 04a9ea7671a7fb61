#include "ui/UIControl.h"

#include "core/Memory.h"
#include "engine/ui/Layouts.h"
#include "ui/UIBasePanel.h"
#include "ui/UIBaseScene.h"
#include "ui/UIRoot.h"

static Ref<Node> eventFocus;

Node& UIControl::ShowEventFocus(Node& parent, Vec2 worldPosition) {
    CloseEventFocus();
    eventFocus = &engine::theLayouts.Build("EventFocus", parent);
    eventFocus->SetWorldPosition(worldPosition);
    return *eventFocus;
}

void UIControl::CloseEventFocus() {
    if (eventFocus) eventFocus->Destroy();
    eventFocus = nullptr;
}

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
    UIRoot::Instance().ExitWindowEnable = on;
    if (on) return;
    CloseUIAll();
    NewFindStack.clear(); // they belong to the garden that is being left
}
