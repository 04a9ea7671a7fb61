#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class UICategoryToggle;
class UISearchCombine;
class UIToggleButtonGroup;

// The lab's recipes, one kind of mixed creature at a time, or those that a search has found. Tab and search word last
// as long as the game runs.
class UICombineLabList : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void UpdateCategorySprite(); // marks the tab on show
    void ChangeList();           // reads the recipes anew
    void RefreshCollectionCount();
    void RefreshSlots() { grid->RefreshVisible(); }

private:
    void OnClickCategory(int index);
    Node* OnGetItemByRowColumn(ScrollGrid& grid, int index);

    MixGnarletType nowCategory = MixGnarletType::MIX;
    DataRows set_combine_list; // on show

    Label* collectedCount = nullptr;
    UIToggleButtonGroup* tabRow = nullptr;
    std::vector<UICategoryToggle*> categories; // by MixGnarletType
    std::vector<Label*> categoryCounts;
    UISearchCombine* searchBar = nullptr;
    ScrollGrid* grid = nullptr;
    Node* emptyText = nullptr;
};
