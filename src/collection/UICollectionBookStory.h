#pragma once
#include "collection/UICollectionBookPage.h"

// The book's page of stories: a story is told once its trip was made, and can be read again here.
class UICollectionBookStory : public UICollectionBookPage {
public:
    UICollectionBookStory();
    void Init(UICollectionBook& owner) override;

private:
    MainSystem::Progress Collected() const override { return MainSystem::GetStoryCount(); }
    void CreateList(int category) override;
    Node& FillSlot(ScrollGrid& grid, const DogamLine& line) override;
    std::vector<StoryInfo> StoriesOf(const DataRow& row) const;
    void OnSelectStory(const StoryInfo& info);

    DataRows storyDogamDB; // what stands together, in order
};
