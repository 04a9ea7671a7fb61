#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class UIStoryIcon;

// After a story: the others of its group. A locked one leads to the exploration that tells it.
class UIStoryNext : public Component {
public:
    void Fields(FieldList& f) override;

    std::function<void(int storyId)> onChoose; // of those that can be read
    void Show(const DataRow& now, bool isTutorial);
    void Hide();

private:
    void FindStories(const DataRows& groups);
    void ShowIcon(UIStoryIcon& icon, const DataRow& story);
    void OnClickStartNextStory(const DataRow& story);
    Task ScrollToStory(size_t index);

    Label* groupName = nullptr;
    Node* scroll = nullptr;
    ScrollView* storyView = nullptr;
    Node* storyList = nullptr;
    std::string storyIconPrefab;
    std::vector<UIStoryIcon*> icons;

    DataRow nowStory;
    DataRows allStory;
};
