#pragma once
#include "core/Game.h"

// Below a list of players of which the server gives five at a time.
class UIFriendPager : public Component {
public:
    static constexpr int onPage = 5;
    static int Pages(int total) { return (total + onPage - 1) / onPage; }

    void Fields(FieldList& f) override;
    void Created() override;
    void Show(int page, int total); // pages from 1
    void Hide() { GetNode().SetActive(false); }

    std::function<void(int page)> onTurn;

private:
    Label* pageText = nullptr;
    Button *prevPageButton = nullptr, *nextPageButton = nullptr;
    int page = 1;
};
