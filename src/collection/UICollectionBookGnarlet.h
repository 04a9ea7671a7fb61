#pragma once
#include "collection/DogamFamilies.h"
#include "collection/UICollectionBookPage.h"

// The book's page of friends, by the seed that they grow from. Found ones can be looked at, or chosen for another
// screen.
class UICollectionBookGnarlet : public UICollectionBookPage {
public:
    UICollectionBookGnarlet();
    void Init(UICollectionBook& owner) override;
    // `onSelect` gets the avatar id of the one that is touched.
    void Show(std::function<void(std::string avataId)> onSelect);

private:
    MainSystem::Progress Collected() const override;
    void CreateList(int category) override;
    Node& FillSlot(ScrollGrid& grid, const DogamLine& line) override;
    void InitData();
    void Add(int category, std::string_view group, const std::vector<GnarletInfo>& gnarlets);
    void OnSelectGnarlet(const GnarletInfo& info);

    std::function<void(std::string)> onSelect;
    std::vector<DogamFamilies<GnarletInfo>> initDogamData; // by chapter
};
