#pragma once
#include "core/Belongings.h"
#include "core/ConfirmData.h"
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class UITreasureHuntGnarletSlot;
class UIVipIcons;

// Where a treasure hunt starts: the day's six walkers, the player's own first. Each walks once a day, and creatures
// again for stars or a ticket.
class UITreasureHunt : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override {
        if (belongings.HaveChanged()) ShowTickets();
    }

    void Show() override; // once friends are counted and the walkers of the day are there
    void Close() override;

private:
    Task Load();
    void ShowTickets();
    void ShowVip();
    void ShowGnarletList();
    void ShowSlot(int id);

    void OnClickGnarletSelect(int id);
    void OnClickGnarletReselect(int id);
    static void OnClickGnarInfo(int id);
    static void OnClickTicketItemInfo();
    void StartHunt(int id, const ConfirmUseItemData& price);

    Node* EventBanner = nullptr;
    Image* EventBannerImage = nullptr;
    Button *closeButton = nullptr, *ticketItemButton = nullptr;
    Image* ticketItemIcon = nullptr;
    Label* ticketItemCount = nullptr;
    UIVipIcons* theVIPIcon = nullptr;
    std::vector<UITreasureHuntGnarletSlot*> gnarSlots;
    Belongings belongings;
};
