#pragma once
#include "core/RewardItemInfo.h"
#include "ui/UIBasePanel.h"
#include "wire/records/FriendRecords.h"
#include "wire/records/SocialRecords.h"

class UIMailSlot;
class UIThumbPageSlider;

// The mailbox: letters and presents, ten on a page. What was taken flies to the player's counters once it closes.
class UIMail : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    // Appears with its first page.
    void Show() override;
    void Close() override;

    void UpdateContents(); // counts and page anew
    // After presents were given: shows what has changed.
    void Received(const std::vector<RewardItemInfo>& rewards);

protected:
    void OnClose() override;

private:
    void OnChangePageNumber(int pageNumber);
    void CheckMailCount(const MailInfo& info);
    void SetMailList(const MailList_v3& page);
    void UpdateList();
    void OnClickGetAll();
    void ReceiveNext();
    void OnCompleteAllReceivedItem(bool result, const RewardItemInfo& itemInfo);
    void ShowResultGetAllItems();

    Button* cancelButton = nullptr;
    Button* getAllButton = nullptr;
    ScrollView* mailGrid = nullptr;
    std::vector<UIMailSlot*> mailSlots;
    Label* newMailInfoText = nullptr;
    Label* mailCountText = nullptr;
    UIThumbPageSlider* thePage = nullptr;

    MailList_v3 mailList;
    int nowPageNumber = 1; // kept for the next opening
    int mailCount = 0, mailCountItemNotReceive = 0;
    bool isOnShowing = false;

    // All at once: letters to read, then presents, one request after the other.
    std::vector<MailList_v3::Mail_v3> receiveList;
    size_t receiveIndex = 0;
    bool isRefused = false; // the last one, and with it the rest
    std::vector<RewardItemInfo> resultRewardList;
    std::vector<RewardItemInfo> taken; // since it was opened
};
