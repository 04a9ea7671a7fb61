#pragma once
#include "core/Game.h"

// Looks for a word among the lab's recipes. The word is the search system's, and stays until it is cleared.
class UISearchCombine : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    Action OnChangeSearchEvent; // the list's: other recipes are found now
    void SetLastSearch();       // shows the word there is

private:
    void OnClickSearch();

    Button *searchButton = nullptr, *clearButton = nullptr;
    Node *wordBox = nullptr, *hint = nullptr; // one of them shows
    Label* wordLabel = nullptr;
};
