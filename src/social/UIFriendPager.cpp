/*
 * Shows the place in a paged list and passes turns to onTurn; the page changes only when Show is
 * called with the new one.
 */
#include "social/UIFriendPager.h"

static const Kind<UIFriendPager> kind("UIFriendPager");

void UIFriendPager::Fields(FieldList& f) {
    f("pageText", pageText)("prevPageButton", prevPageButton)("nextPageButton", nextPageButton);
}

void UIFriendPager::Created() {
    prevPageButton->OnClick([this] { onTurn(page - 1); });
    nextPageButton->OnClick([this] { onTurn(page + 1); });
}

void UIFriendPager::Show(int newPage, int total) {
    page = newPage;
    // With five on a page, 11 players make (11 + 4) / 5 = 3 pages; none make 0, which hides the
    // pager.
    const int pages = Pages(total);
    GetNode().SetActive(pages > 0);
    pageText->SetText(Format("{0} / {1}", {page, pages}));
    prevPageButton->GetNode().SetActive(page > 1);
    nextPageButton->GetNode().SetActive(page < pages);
}
