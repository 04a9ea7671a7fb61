#pragma once
#include "core/Game.h"

class UIShopNormalSeedDetail;
class UIToggleButtonGroup;

// Stands above a list of seeds: looks for a word, and leaves in the list only loved, owned or missing seeds. The word
// is the search system's, so it holds for every list of seeds; the choice is kept on the device for the seed shop.
class UISearchSeed : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // From the list's owner, who looks anew through his list by the search system.
    Action OnChangeSearchEvent;

    // At each refresh of the list: the choice, as it was kept if it is, and the word.
    void InitOptions();
    void SetUIWithLastSearch();
    void ClearSearch();
    void Forget(); // word and choice, without a word to the owner

    SeedSearchType searchType = SeedSearchType::NoOption;
    bool keepsChoice = true; // off: the choice is the owner's to begin with

private:
    void OnClickSearch();
    void OnClickOption(SeedSearchType option);
    void Choose(SeedSearchType option);

    Button *searchButton = nullptr, *clearButton = nullptr;
    Node *wordBox = nullptr, *hint = nullptr; // one of them shows
    Label* wordLabel = nullptr;
    UIToggleButtonGroup* options = nullptr;       // all, loved, owned, missing; may be missing
    UIShopNormalSeedDetail* SeedDetail = nullptr; // whose rating is sent before the list changes; may be missing
};
