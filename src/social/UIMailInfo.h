#pragma once
#include "ui/UIBasePanel.h"
#include "wire/records/SocialRecords.h"

class UIMail;

// One letter in full. Taking its present is the mailbox's part, once this window has gone.
class UIMailInfo : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(Ref<UIMail> mail, MailList_v3::Mail_v3 mailData, int leftTimeSeconds, Action onReceiveMailResponse);

private:
    void UpdateContents();
    void ShowPresent();
    Task CorTimer();
    void OnClickGet();

    Button* cancelButton = nullptr;
    Button* closeButton = nullptr; // in place of the next, when there is nothing to take
    Button* getMailButton = nullptr;
    Label* timeText = nullptr;
    Label* contextText = nullptr;
    Node* itemSlot = nullptr;
    Image* itemIcon = nullptr;
    Label* itemName = nullptr;
    Label* itemCount = nullptr;
    Color contextEnableColor = Color::Bytes(142, 85, 85), contextDisableColor = Color::Bytes(142, 85, 85, 100);
    Color itemEnableColor = Color::Bytes(111, 51, 3), itemDisableColor = Color::Bytes(0, 0, 0, 100);

    MailList_v3::Mail_v3 mailData;
    Action onReceiveMailResponse;
    DateTime expires;
    TaskHandle timer;
};
