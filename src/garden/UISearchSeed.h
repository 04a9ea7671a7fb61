#pragma once
#include "core/Game.h"

class UIShopNormalSeedDetail;
class UIToggleButtonGroup;

// Stands above a list of seeds: looks for a word, and leaves in the list only loved, owned or missing seeds. The word
// is the search system's and the choice is kept on the device, so both hold for every list of seeds.
class UISearchSeed : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // From the list's owner, who looks anew through his list by the search system.
    Action OnChangeSearchEvent;

    // At each refresh of the list: the choice as it was kept, and the word.
    void InitOptions();
    void SetUIWithLastSearch();
    void ClearSearch();

    SeedSearchType searchType = SeedSearchType::NoOption;

private:
    void OnClickSearch();
    void OnClickOption(SeedSearchType option);

    Button *searchButton = nullptr, *clearButton = nullptr;
    Node *wordBox = nullptr, *hint = nullptr; // one of them shows
    Label* wordLabel = nullptr;
    UIToggleButtonGroup* options = nullptr;       // all, loved, owned, missing; may be missing
    UIShopNormalSeedDetail* SeedDetail = nullptr; // whose rating is sent before the list changes; may be missing
};
