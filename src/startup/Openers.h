#pragma once
#include "ui/UIControl.h"

// The windows of start-up and account (see UIControl).
namespace UIControl {
void Open_AccountMain(Scenes from, Action onRegist = {});
void Open_AccountCreate(bool isNewStart, std::function<void(std::map<std::string, std::string>)> onCreate = {});
void Open_AccountCreateTitle();
void Open_AccountChangeInfo();
void Open_AccountResetPass();
void Open_AccountSetting();
void Open_TermsAgree(bool readOnly, Action then = {});
void Open_Notice(); // by hand, whatever the player has seen
} // namespace UIControl
