#pragma once
#include "core/Game.h"

// The bar below all main screens, which leads from one to the other. A button's name is the name of its screen.
class UIMainBottom : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;
    void Destroyed() override;

    // A request for the screen that is on show is heard only when it is `direct`; none is while another opens.
    void ShowMainMenu(const std::string& menu, bool direct);
    void SetLock(bool on) { isLocked = on; }

private:
    void ChangeScreen(const std::string& menu);
    void ShowSelected();

    std::vector<Button*> buttons;
    bool isLocked = false;
};
