#pragma once
#include "core/CollectionRecords.h"
#include "ui/UIBasePanel.h"

class UICategoryToggle;
class UIToggleButtonGroup;

// The collector's quests: what belongs together, and the gift for finding all of it. One tab for each kind, with a
// number while gifts wait there, and one for the gifts that were taken.
class UICollectionReward : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Show() override;
    void UpdateContent();
    void Close() override;

private:
    static constexpr int receivedTab = 3;

    Node* OnGetItemByRowColumn(ScrollGrid& cells, int index);
    void OnClickCategory(int index);
    void SetCountLabel(size_t category, int count);
    void UpdateList();

    int categoryIndex = 0;
    std::vector<CollectionRewardData> collectionData; // on show: those that are ready first

    Button* cancelButton = nullptr;
    Label* countText = nullptr;
    UIToggleButtonGroup* tabGroup = nullptr;
    std::vector<UICategoryToggle*> tabs;
    ScrollGrid* grid = nullptr;
    Node* emptyText = nullptr;
    std::array<Node*, receivedTab> alerts{}; // by category
    std::array<Label*, receivedTab> alertTexts{};
};
