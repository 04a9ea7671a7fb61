#pragma once
#include "ui/UIBasePanel.h"

class UIToggleButton;

// The platform's game service: signing in and out, its leaderboards and achievements.
class UIGameService : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;

private:
    void UpdateToggle();
    void OnToggleEnableGameService();
    void Store(bool enabled);

    Button *quitButton = nullptr, *buttonLeaderBorard = nullptr, *buttonAchievement = nullptr;
    UIToggleButton* Toggle_GameService = nullptr;
};
