/*
 * Offers a search for explorations and tells the lists which of them to show. The word and the
 * results live outside this component, in Memory and the search system, so the last search is
 * still shown when the component is created again. Searching and clearing both pass on
 * OnChangeSearchEvent.
 */
#include "explore/UISearchVezezu.h"

#include "core/GameSystem.h"
#include "core/Memory.h"
#include "core/SearchSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "ui/UIControl.h"

template class engine::Kind<UISearchVezezu>;

namespace {

SearchSystem& Search() { return *GameSystem::Instance().search; }
// An empty word means no search, and then Finds() and FindsArea() let everything through.
bool IsSearching() { return !Memory::Instance().Search_Vezezu_Word().empty(); }

bool Holds(const std::vector<std::string>& found, std::string_view id) {
    return std::ranges::find(found, id) != found.end();
}

} // namespace

void UISearchVezezu::Fields(FieldList& f) {
    f("search_object", search_object)("hint", hint)("search_label", search_label);
    f("searchButton", searchButton)("clearButton", clearButton);
}

void UISearchVezezu::Created() {
    searchButton->OnClick([this] { OnClickSearch(); });
    clearButton->OnClick([this] { OnClickClearWord(); });
    SetLastSearch();
}

void UISearchVezezu::SetLastSearch() {
    search_label->SetText(Memory::Instance().Search_Vezezu_Word());
    search_object->SetActive(IsSearching());
    hint->SetActive(!IsSearching());
}

// A match on the group is enough, so one found group brings in all its explorations, even those
// whose own id wasn't found.
bool UISearchVezezu::Finds(const DataRow& exploration) {
    return !IsSearching() || Holds(Search().GetLastSearchVezezuGroupList(), exploration["group"]) ||
           Holds(Search().GetLastSearchVezezuIdList(), exploration["id"]);
}

bool UISearchVezezu::FindsArea(std::string_view areaID) {
    return !IsSearching() || Holds(Search().GetLastSearchVezezuAreaList(), areaID);
}

void UISearchVezezu::OnClickSearch() {
    constexpr int longestWord = 45;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // The answer goes on even when the player cancels; SearchVezezu() gets confirmed along with
    // the word.
    UIControl::InputWin(
        Text(Words::SearchTitle), Text(Words::WhatToLookFor), "", Text(Words::Search),
        Bound(this, [this](bool confirmed,
                           const std::string& word) { Search().SearchVezezu(confirmed, word, OnChangeSearchEvent); }),
        longestWord);
}

void UISearchVezezu::OnClickClearWord() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    Search().ClearLastSearchVezezuList(OnChangeSearchEvent);
    // Reads the stored word again, so it has to follow the clearing.
    SetLastSearch();
}
