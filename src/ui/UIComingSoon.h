#pragma once
#include "ui/UIBasePanel.h"

// Stands where a screen is still to come, and lets the player back.
class UIComingSoon : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(Action then);
    void Close() override;

protected:
    void OnClose() override;

private:
    Button* closeButton = nullptr;
    Button* backButton = nullptr;
    std::vector<Action> waiting; // everybody who opened it meanwhile
};
