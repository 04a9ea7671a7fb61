#pragma once
#include "core/Game.h"
#include "core/PlayerRecords.h"
#include "core/data/DataRow.h"

class UICategoryToggle;
class UISearchSeed;
class UIShopNormalSeedDetail;
class UIThumbPageSlider;

// The shop's shelves of seeds by kind. One of them is always chosen, and told about above the shelves.
class UIShopNormalSeed : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // Remembers the kind and the search of the last time, unless it is to begin with all seeds.
    void Show(int pot, const std::string& selectIndex, bool onlyPurchase, bool useDefaultCategory);
    void Close();
    void UpdateSeedList();
    void ApplySeedheartPoint(); // sends a rating that was changed

private:
    void OnClickCategory(int index);
    void OnClickSeedItem(const std::string& seedIndex);
    Node* OnGetItem(int index);
    void ShowInfo();

    std::vector<UICategoryToggle*> categories; // all, seeds, side seeds, event seeds
    UISearchSeed* searchBar = nullptr;
    ScrollGrid* gridView = nullptr;
    UIThumbPageSlider* pageSlider = nullptr;
    UIShopNormalSeedDetail* detail = nullptr;

    SeedType category = SeedType::Total;
    int potID = 0;
    std::optional<Cooltime> LoadPotCoolTimeData;
    bool showPurchasableOnly = false;
    std::string nowDetailOpenSeedIndex; // "" when the list is empty
    DataRows searchList;
};
