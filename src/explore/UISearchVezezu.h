#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// Above map and list of explorations: looks for a word. Word and finds are the search system's, so both show the same.
class UISearchVezezu : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    Action OnChangeSearchEvent; // from the owner, who then shows what is found
    void SetLastSearch();       // shows the word

    // Without a word everything is found.
    static bool Finds(const DataRow& exploration);
    static bool FindsArea(std::string_view areaID);

private:
    void OnClickSearch();
    void OnClickClearWord();

    Node* search_object = nullptr; // the word, in place of the hint
    Node* hint = nullptr;
    Label* search_label = nullptr;
    Button *searchButton = nullptr, *clearButton = nullptr;
};
