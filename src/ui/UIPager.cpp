/*
 * Shows the page number and reports turns through onTurn, which must be set before a button is
 * touched. A touch doesn't change the page; only Show does.
 */
#include "ui/UIPager.h"

template class engine::Kind<UIPager>;

void UIPager::Fields(FieldList& f) {
    f("pageText", pageText)("prevPageButton", prevPageButton)("nextPageButton", nextPageButton);
}

void UIPager::Created() {
    prevPageButton->OnClick([this] { onTurn(page - 1); });
    nextPageButton->OnClick([this] { onTurn(page + 1); });
}

void UIPager::Show(int newPage, int pages) {
    // Page 9 of 4 becomes 4. With no pages the outer max still gives 1.
    page = std::max(1, std::min(newPage, pages));
    GetNode().SetActive(pages > 0);
    pageText->SetText(Format("{0} / {1}", {page, pages}));
    prevPageButton->GetNode().SetActive(page > 1);
    nextPageButton->GetNode().SetActive(page < pages);
}
