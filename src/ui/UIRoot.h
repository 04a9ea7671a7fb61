#pragma once
#include "core/MonoSingleton.h"

class UILineQuestion;

// The trees of what is open (see UIControl), drawn over the scene: screens, then the bars of the main scene, then
// panels, the short words of Notify, and the question about the line. Looks after the loading cover and the back key,
// too.
class UIRoot : public MonoSingleton<UIRoot> {
public:
    Node& SceneRoot() const { return *uiSceneTR; }
    Node& PanelRoot() const { return *uiPanelTR; }
    Node& ToastRoot() const { return *toastRoot; }
    static constexpr int panelOrder = 20, toastOrder = 30, questionOrder = 40;

    void Created() override;
    void Update() override;
    void AppPaused(bool paused) override;

    void TendCover();
    UILineQuestion& LineQuestion();
    bool ExitWindowEnable = false; // see UIControl::SetEnableSystem

private:
    bool IsAskedAboutLine() const;
    void ShowNextFind();
    void CloseUIBackButton();
    static void OnConfirmApplicationExit(ConfirmList answer);

    Node* uiPanelTR = nullptr;
    Node* uiSceneTR = nullptr;
    Node* toastRoot = nullptr;
    Node* questionRoot = nullptr;
    Ref<Node> theLoading, findOnShow;
    Ref<UILineQuestion> lineQuestion;
    float ESC_Delay = 0;
};
