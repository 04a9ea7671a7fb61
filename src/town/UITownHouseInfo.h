#pragma once
#include "core/MainSystem.h"
#include "ui/UIBasePanel.h"

// What belongs to one house of the town: its creatures, and the pictures and stories about them.
class UITownHouseInfo : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    using UIBasePanel::Show;
    void Show(const std::string& seedItemID, Action onCloseHandler);

private:
    Node* GnarletIcon(ScrollGrid& grid, int index);
    Node* IllustIcon(ScrollGrid& grid, int index);
    Node* StoryIcon(ScrollGrid& grid, int index);
    void OnClickGnarIcon(int index);

    Button* closeButton = nullptr;
    Label* titleText = nullptr;
    ScrollGrid *gnarletGrid = nullptr, *illustGrid = nullptr, *storyGrid = nullptr;
    Node *emptyIllust = nullptr, *emptyStory = nullptr;

    std::vector<GnarletInfo> gnarList;
    DataRows illustDatas, storyDatas;
};
