#pragma once
#include "startup/NoticeLoader.h"
#include "ui/UIBasePanel.h"

class UIPublicItemSlot;

// What goes on just now, as the operators have written it: each line leads to its gifts, a shop, a screen or a page of
// the web, and has a mark while a gift waits there.
class UIEventList : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override; // the list that is there

private:
    void FillSlot(UIPublicItemSlot& slot, const EventListData& event);
    void OnClickEventItem(const EventListData& event);
    void OpenGift(const EventListData& event);

    Button* cancelButton = nullptr;
    ScrollGrid* eventGrid = nullptr;
    Node* emptyText = nullptr;
    int mostRows = 5; // before the list has to be scrolled
    std::vector<EventListData> events;
};
