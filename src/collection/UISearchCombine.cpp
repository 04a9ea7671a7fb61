#include "collection/UISearchCombine.h"

#include "core/Above.h"
#include "core/GameSystem.h"
#include "core/Memory.h"
#include "core/SearchSystem.h"
#include "ui/UIControl.h"

static const Kind<UISearchCombine> kind("UISearchCombine");

void UISearchCombine::Fields(FieldList& f) {
    f("searchButton", searchButton)("clearButton", clearButton)("wordBox", wordBox)("hint", hint);
    f("wordLabel", wordLabel);
}

void UISearchCombine::Created() {
    searchButton->OnClick([this] { OnClickSearch(); });
    clearButton->OnClick([this] {
        Sounds::PlaySE_ID(SoundIndex::Touch);
        GameSystem::Instance().search->ClearLastSearchCombineList(OnChangeSearchEvent);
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
    Sounds::PlaySE_ID(SoundIndex::Touch);
    const LocalDB& tables = Memory::Instance().localDB;
    UIControl::InputWin(tables.TextLoad(1051), tables.TextLoad(1052), "", tables.TextLoad(127),
                        Bound(this,
                              [this](bool confirmed, const std::string& word) {
                                  GameSystem::Instance().search->SearchCombine(confirmed, word, OnChangeSearchEvent);
                              }),
                        longestWord);
}
