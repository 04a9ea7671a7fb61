#include "ui/UIBaseScene.h"

#include "core/Above.h"
#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "engine/ui/SafeAreaFitter.h"
#include "ui/UIRoot.h"

Node& UIBaseScene::Prepare(std::type_index type, const std::string& layout) {
    UIPool& pool = Memory::Instance().Pool;
    if (Node* made = pool.Value(type)) return *made;
    Node& screen = engine::theLayouts.Build(layout, UIRoot::Instance().SceneRoot());
    screen.GetOrAdd<engine::SafeAreaFitter>();
    screen.SetActive(false);
    pool.Add(type, screen);
    return screen;
}

void UIBaseScene::Fields(FieldList& f) { f("mainPanel", mainPanel); }

void UIBaseScene::Created() {
    if (!mainPanel) mainPanel = &GetNode().AddChild("mainPanel");
    mainPanel->SetActive(false);
}

void UIBaseScene::Open(Action onComplete, bool playSound) {
    if (playSound) SoundSystem::Instance().PlaySE_ID(SoundIndex::Window_Open);
    UISceneManager& screens = Memory::Instance().UIScenes;
    if (!screens.Contains(GetNode())) screens.Add(GetNode());
    GetNode().SetActive(true);
    if (onComplete) onComplete();
    MainScene::ReleaseMenuBar();
}

void UIBaseScene::CloseWithCallback(Action onCompleteClose) {
    OnClose();
    if (onCompleteClose) onCompleteClose();
}

void UIBaseScene::OnClose() {
    Memory::Instance().UIScenes.Remove(GetNode());
    mainPanel->SetActive(false);
    GetNode().SetActive(false);
    Memory::Instance().backButtonDisable = false;
}
