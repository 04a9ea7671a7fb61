#pragma once
#include "collection/DogamFamilies.h"
#include "collection/UICollectionBookPage.h"

// The book's page of pictures, by the seed whose friends they show. A picture is there once its trip was made.
class UICollectionBookIllust : public UICollectionBookPage {
public:
    UICollectionBookIllust();
    // `onSelect` gets the id of the picture that is touched.
    void Show(std::function<void(std::string illustId)> onSelect);
    void UpdateContent() override;

private:
    MainSystem::Progress Collected() const override { return MainSystem::GetIllustCount(); }
    void CreateList(int category) override;
    Node& FillSlot(ScrollGrid& grid, const DogamLine& line) override;
    void InitData();
    void OnSelectIllust(const IllustInfo& info);

    std::function<void(std::string)> onSelect;
    std::vector<DogamFamilies<IllustInfo>> initDogamData; // by chapter
};
