#pragma once
#include "net/AccountServerBridge.h"
#include "ui/UIBasePanel.h"

// Which account: on the title to return to a garden, from the menu to link the one at hand.
class UIAccount : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    using UIBasePanel::Show;
    void Show(Scenes scene, Action callbackOnRegist);

protected:
    void OnClose() override;

private:
    // The text for where the panel was opened.
    int Here(int onTitle, int inMenu) const { return sceneType == Scenes::Title ? onTitle : inMenu; }
    void OnClickLoginQorvane();
    void OnClickLoginLoginKey();
    void OnClickOutside(AccountType type);
    void Use(AccountType type, AccountServerBridge::BenderData account);

    Button* cancelButton = nullptr;
    Label* label_subtitle = nullptr;
    Button *GPGSButton = nullptr, *GCButton = nullptr, *appleButton = nullptr, *qorvaneAccountButton = nullptr;
    Button* loginKeyButton = nullptr;
    Scenes sceneType = Scenes::Title;
    Action callbackOnRegist; // the garden at hand was linked
};
