#pragma once
#include "ui/UIBasePanel.h"

// The player's account: since when the garden stands, what it is linked to, and the key that opens it on another
// device.
class UIAccountSetting : public UIBasePanel {
public:
    static inline Ref<UIAccountSetting> Current; // once it was opened

    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;
    void UpdateContents();

protected:
    void OnClose() override;

private:
    void OnClickRegistAccount();
    void OnConfirmRegistAccount();
    void OnClickUnRegistAccount();
    void OnClickGenerateLoginKey();
    void OnClickCopyLoginKey();

    Button* cancelButton = nullptr;
    Label *lblCreateTime = nullptr, *lblLoginKey = nullptr, *lblAccountInfo = nullptr;
    Button *generateLoginKeyButton = nullptr, *copyLoginKeyButton = nullptr;
    Node *accountGuest = nullptr, *accountQorvane = nullptr, *accountApple = nullptr, *accountGPGS = nullptr,
         *accountGameCenter = nullptr;
    Button *changeQorAccountInfoButton = nullptr, *registButton = nullptr, *unregistButton = nullptr;
};
