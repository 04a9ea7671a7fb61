/*
 * Runs the search bar above a list of seeds. A word goes to the shared search system and an option
 * into searchType, and OnChangeSearchEvent is there to have the owner build the list again. On
 * such a refresh the owner calls InitOptions and SetUIWithLastSearch, which bring toggles and word
 * back in line with what is stored.
 */
#include "garden/UISearchSeed.h"

#include "core/GameSystem.h"
#include "core/LocalStore.h"
#include "core/Memory.h"
#include "core/SaveKeyName.h"
#include "core/SearchSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "garden/UIShopNormalSeedDetail.h"
#include "ui/UIControl.h"
#include "ui/UIToggleButtonGroup.h"

template class engine::Kind<UISearchSeed>;

void UISearchSeed::Fields(FieldList& f) {
    f("searchButton", searchButton)("clearButton", clearButton)("wordBox", wordBox)("hint", hint);
    f("wordLabel", wordLabel).Maybe("options", options).Maybe("SeedDetail", SeedDetail);
}

void UISearchSeed::Created() {
    searchButton->OnClick([this] { OnClickSearch(); });
    clearButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        ClearSearch();
    });
    if (options)
        for (size_t i = 0; i < options->Toggles().size(); ++i)
            static_cast<UIToggleButton*>(options->Toggles()[i])->onClick = [this, i] {
                OnClickOption(static_cast<SeedSearchType>(i));
            };
}

void UISearchSeed::InitOptions() {
    // Loaded anew each time, so this replaces whatever searchType held before.
    if (keepsChoice)
        searchType = static_cast<SeedSearchType>(Load::LoadInt(SaveKeyName::SEED_LIST_OPTION_ONLY_SHOW_PICKED));
    if (options) options->CheckToggle(Number(searchType));
}

void UISearchSeed::SetUIWithLastSearch() {
    const std::string& word = Memory::Instance().Search_Seed_Word();
    wordLabel->SetText(word);
    wordBox->SetActive(!word.empty());
    hint->SetActive(word.empty());
}

void UISearchSeed::ClearSearch() {
    GameSystem::Instance().search->ClearLastSearchSeedList(OnChangeSearchEvent);
    SetUIWithLastSearch();
}

void UISearchSeed::Forget() {
    // The empty callback keeps the owner's list from being built here; the owner refreshes it
    // afterwards.
    GameSystem::Instance().search->ClearLastSearchSeedList({});
    Choose(SeedSearchType::NoOption);
}

void UISearchSeed::Choose(SeedSearchType option) {
    searchType = option;
    // Without saving, the next InitOptions would load the old choice back.
    if (keepsChoice) Save::SaveInt(SaveKeyName::SEED_LIST_OPTION_ONLY_SHOW_PICKED, Number(option));
}

void UISearchSeed::OnClickSearch() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::InputWin(Text(Words::SearchTitle), Text(Words::WhatToLookFor), "", Text(Words::Search),
                        Bound(this, [this](bool confirmed, const std::string& word) {
                            GameSystem::Instance().search->SearchSeeds(confirmed, word, OnChangeSearchEvent);
                        }));
}

void UISearchSeed::OnClickOption(SeedSearchType option) {
    auto choose = Bound(this, [this, option] {
        Choose(option);
        if (OnChangeSearchEvent) OnChangeSearchEvent();
    });
    // With a detail beside the list the choice waits for its callback, so the list is built again
    // only after the rating has been dealt with.
    if (SeedDetail)
        SeedDetail->ApplySeedheartPoint(choose);
    else
        choose();
}
