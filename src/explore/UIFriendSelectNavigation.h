#pragma once
#include "core/ConfirmData.h"
#include "core/Game.h"

// Below the choice of friends: how many come along, how long the exploration then takes, and tickets to shorten it.
class UIFriendSelectNavigation : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void NavigationInfo(int friendMax, int vezezuMin); // begins without tickets
    void UpdateFriendSelectCount(int count);
    void AddVezezuMin(int minutes); // below 0: a friend saves them

    ConfirmUseItemData GetUseItemInfo() const;
    int GetReduceVezezuTimeByItem() const; // minutes

private:
    void UpdateVezezuTime();
    void OnClickSetTicket();

    Label *text_total_min = nullptr, *text_selected_friend = nullptr;
    Label *text_have_ticket_count = nullptr, *text_set_ticket_count = nullptr;
    Image* sprite_ticket_icon = nullptr;
    Button* setTicketButton = nullptr;
    int friendMax = 0, vezezuMin = 0;
    int setItemUseCount = 0, prevSelectCount = 0; // tickets, and those of the last choice
};
