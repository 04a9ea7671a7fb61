#pragma once
#include "core/Belongings.h"
#include "ui/UIBasePanel.h"

// The recipes that start from one creature, over its detail.
class UIGnarletDetailCombine : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // `onSelect` gets a creature that is made already and that the player wants to see; the list has closed then.
    void Show(std::vector<std::string> recipeIds, std::function<void(GnarType, int id)> onSelect);
    void Update() override;

private:
    std::vector<std::string> combineList;
    std::function<void(GnarType, int)> resultHandler;

    Button* closeButton = nullptr;
    ScrollGrid* grid = nullptr;
    Belongings belongings;
};
