#pragma once
#include "ui/UIBasePanel.h"

class UIGnarletIcon;

// Who belongs to a block of the combined friends' street, and who of them is still to be found.
class UITownMixHouseInfo : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    using UIBasePanel::Show;
    void Show(const std::string& id, Action onCloseHandler);

private:
    Button* closeButton = nullptr;
    Label *titleText = nullptr, *countText = nullptr;
    std::array<UIGnarletIcon*, 4> gnarIcons{};
};
