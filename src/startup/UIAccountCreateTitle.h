#pragma once
#include "net/AccountServerBridge.h"
#include "ui/UIBasePanel.h"

namespace engine {
class TextInput;
}

// The first thing a new player does: choose a name for the gardener, and how the garden is to be kept.
class UIAccountCreateTitle : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;

private:
    enum CheckState { NotChecked, Accepted, Refused };

    void OnClickCheckNickName();
    void OnCompleteCheckNickName(const IsExistNickResponse& result);
    void ShowCheckState(CheckState state);
    // The name may be used; else says why not.
    bool IsNameReady();
    void OnClickQorvane();
    void OnClickGuest();
    void OnClickOutside(AccountType type);
    // Adds the name, and the start goes on behind this panel.
    void StartWith(AccountType type, AccountServerBridge::BenderData account);

    Button* cancelButton = nullptr;
    engine::TextInput* nickNameInput = nullptr;
    Button* checkNickNameButton = nullptr;
    Image* Icon_CheckNick = nullptr;
    Button *GPGSLoginButton = nullptr, *GCLoginButton = nullptr, *appleLoginButton = nullptr;
    Button *qorLoginButton = nullptr, *guestLoginButton = nullptr;
    std::string inputnickname; // as last checked: a change takes the tick away
    CheckState check_nick_result = NotChecked;
};
