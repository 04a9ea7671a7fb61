/*
 * Shows the word that the recipes are searched for and lets the player enter or clear one. The
 * word is kept in Memory and not here: the buttons go to the search system, handing it
 * OnChangeSearchEvent, and SetLastSearch reads the word back into the label.
 */
#include "collection/UISearchCombine.h"

#include "core/GameSystem.h"
#include "core/Memory.h"
#include "core/SearchSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "ui/UIControl.h"

template class engine::Kind<UISearchCombine>;

void UISearchCombine::Fields(FieldList& f) {
    f("searchButton", searchButton)("clearButton", clearButton)("wordBox", wordBox)("hint", hint);
    f("wordLabel", wordLabel);
}

void UISearchCombine::Created() {
    searchButton->OnClick([this] { OnClickSearch(); });
    clearButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        GameSystem::Instance().search->ClearLastSearchCombineList(OnChangeSearchEvent);
        // Clearing refreshes the label from here. After a new search this class doesn't do so, and
        // SetLastSearch has to be called from outside.
        SetLastSearch();
    });
    SetLastSearch();
}

void UISearchCombine::SetLastSearch() {
    const std::string& word = Memory::Instance().Search_Combine_Word();
    wordLabel->SetText(word);
    wordBox->SetActive(!word.empty());
    hint->SetActive(word.empty());
}

void UISearchCombine::OnClickSearch() {
    constexpr int longestWord = 45;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::InputWin(Text(Words::SearchTitle), Text(Words::WhatToLookFor), "", Text(Words::Search),
                        Bound(this,
                              [this](bool confirmed, const std::string& word) {
                                  // The answer is passed on whether confirmed or not, and the
                                  // search system decides. The event is read at this moment, so a
                                  // handler set after Created still counts.
                                  GameSystem::Instance().search->SearchCombine(confirmed, word, OnChangeSearchEvent);
                              }),
                        longestWord);
}
