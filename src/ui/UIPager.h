#pragma once
#include "core/Game.h"

// Below a list that comes page by page: tells which one is on show, and turns to its neighbours. Pages count from 1.
class UIPager : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    static int PagesOf(size_t rows, size_t onPage) { return static_cast<int>((rows + onPage - 1) / onPage); }
    // The last page where there aren't so many. Without any pages it hides.
    void Show(int page, int pages);
    void Hide() { GetNode().SetActive(false); }
    int Page() const { return page; }

    // The page that the player wants to see; it is on show once its owner says so.
    std::function<void(int page)> onTurn;

private:
    Label* pageText = nullptr;
    Button *prevPageButton = nullptr, *nextPageButton = nullptr;
    int page = 1;
};
