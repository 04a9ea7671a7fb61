/*
 * Opens the collection book and switches between its three pages, which do the listing themselves.
 * The static openers reach ShowWithType, which keeps the cancel action and hands the select
 * callback to the page asked for; the tabs reach the same Show methods with empty callbacks.
 * TurnTo sets what the pages share, such as title, tabs, hints and which page is active, before
 * the page fills itself. The pages call back through ShowCount, ShowEmpty and, after a choice,
 * Close.
 */
#include "collection/UICollectionBook.h"

#include "collection/Openers.h"
#include "collection/UICollectionBookGnarlet.h"
#include "collection/UICollectionBookIllust.h"
#include "collection/UICollectionBookStory.h"
#include "collection/Words.h"
#include "core/Tables.h"
#include "ui/UICategoryToggle.h"
#include "ui/UIToggleButtonGroup.h"

template class engine::Kind<UICollectionBook>;
void UIControl::Open_CollectionBook() { UIBasePanel::Create<UICollectionBook>().Show(); }

static void ShowPage(CollectionCategory category, std::function<void(std::string)> onSelect = {},
                     Action onCancel = {}) {
    // A callback is what makes this a choice: with one, the tabs go and a hint appears. Without
    // one, as for the stories, the book opens for leafing.
    const bool picks = static_cast<bool>(onSelect);
    UIBasePanel::Create<UICollectionBook>().ShowWithType(category, onSelect, onCancel, picks);
}

void UIControl::Open_CollectionBookGnarlet(std::function<void(std::string)> onSelect, Action onCancel) {
    CloseInfoWindows();
    CloseEventFocus();
    ShowPage(CollectionCategory::Gnarlet, std::move(onSelect), std::move(onCancel));
}
void UIControl::Open_CollectionBookIllust(std::function<void(std::string)> onSelect) {
    ShowPage(CollectionCategory::Illust, std::move(onSelect));
}
void UIControl::Open_CollectionBookStory() { ShowPage(CollectionCategory::Story); }

void UICollectionBook::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("titleText", titleText)("countText", countText);
    f("gnarletPage", gnarletPage)("illustPage", illustPage)("storyPage", storyPage)("tabRow", tabRow)("tabs", tabs);
    f("emptyText", emptyText)("avatarHint", avatarHint)("illustHint", illustHint);
}

void UICollectionBook::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    gnarletPage->Init(*this);
    illustPage->Init(*this);
    storyPage->Init(*this);
    // A tab reports its place in the list, and OnClickCategory compares that with the numbers of
    // CollectionCategory, so the tabs have to stand in the order of that enum. TurnTo relies on
    // the same match when it checks a tab.
    for (size_t i = 0; i < tabs.size(); ++i)
        tabs[i]->Init(static_cast<int>(i), [this](int index) { OnClickCategory(index); });
}

void UICollectionBook::Show() { ShowWithType(CollectionCategory::Gnarlet, {}, {}, false); }

void UICollectionBook::ShowWithType(CollectionCategory category, std::function<void(std::string)> onSelect,
                                    Action onCancel, bool selectObject) {
    // Replaces an action kept from an earlier opening without running it. The story page takes no
    // select callback, so one passed with that category is dropped.
    onCancelSelect = std::move(onCancel);
    if (category == CollectionCategory::Illust)
        ShowIllust(std::move(onSelect), selectObject);
    else if (category == CollectionCategory::Story)
        ShowStory();
    else
        ShowGnarlet(std::move(onSelect), selectObject);
    UIBasePanel::Show();
}

void UICollectionBook::TurnTo(CollectionCategory category, int titleTextID, bool picks) {
    titleText->SetText(Text(titleTextID));
    tabRow->GetNode().SetActive(!picks);
    avatarHint->SetActive(picks && category == CollectionCategory::Gnarlet);
    illustHint->SetActive(picks && category == CollectionCategory::Illust);
    gnarletPage->GetNode().SetActive(category == CollectionCategory::Gnarlet);
    illustPage->GetNode().SetActive(category == CollectionCategory::Illust);
    storyPage->GetNode().SetActive(category == CollectionCategory::Story);
    tabRow->CheckToggle(Number(category));
}

void UICollectionBook::ShowGnarlet(std::function<void(std::string)> onSelect, bool selectAvatar) {
    TurnTo(CollectionCategory::Gnarlet, Words::GnarletBook, selectAvatar);
    gnarletPage->Show(std::move(onSelect));
}

void UICollectionBook::ShowIllust(std::function<void(std::string)> onSelect, bool selectIllust) {
    TurnTo(CollectionCategory::Illust, Words::PictureBook, selectIllust);
    illustPage->Show(std::move(onSelect));
}

void UICollectionBook::ShowStory() {
    TurnTo(CollectionCategory::Story, Words::StoryBook, false);
    storyPage->UpdateContent();
}

// The empty callback overwrites the one the page may still hold, so a touch there opens details
// again. The cancel action stays and still runs on Close.
void UICollectionBook::OnClickCategory(int index) {
    if (index == Number(CollectionCategory::Gnarlet)) ShowGnarlet({}, false);
    if (index == Number(CollectionCategory::Illust)) ShowIllust({}, false);
    if (index == Number(CollectionCategory::Story)) ShowStory();
}

void UICollectionBook::ShowCount(MainSystem::Progress count) {
    countText->SetText(Format("{0}/{1}", {count.unlocked, count.total}));
}

void UICollectionBook::ShowEmpty(bool isEmpty) { emptyText->SetActive(isEmpty); }

void UICollectionBook::Close() {
    // Taken out first, because OnClose empties the member. It runs after the panel has closed, so
    // it may open the book again and set a new action without losing it here. Since the pages also
    // call Close after a choice, it runs then too, after the select callback.
    const Action closed = std::exchange(onCancelSelect, {});
    UIBasePanel::Close();
    if (closed) closed();
}

// Drops the action without running it; only Close runs it.
void UICollectionBook::OnClose() {
    onCancelSelect = {};
    UIBasePanel::OnClose();
}
