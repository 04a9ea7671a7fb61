#pragma once
#include "ui/UIControl.h"

// The menu and its windows (see UIControl).
namespace UIControl {
void Open_MenuPanel();
void Open_MenuConfig();
void Open_GameService();
void Open_Staff();
} // namespace UIControl
