#pragma once
#include "core/Game.h"
#include "core/RewardItemInfo.h"
#include "wire/records/SocialRecords.h"

class UIMail;

// A letter in the mailbox: with a present to take, or only to be read. It leaves its place empty when its time is up.
class UIMailSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Set(UIMail& owner, const MailList_v3::Mail_v3& letter);
    void SetMailNotExist();
    // Takes the present, or marks the letter as read.
    void OnCompleteReceiveMailButton();

    bool IsEmpty() const { return mailData.idx == 0; }
    const MailList_v3::Mail_v3& Letter() const { return mailData; }

    static RewardItemInfo Present(const MailList_v3::Mail_v3& letter);
    // Has a present to take, or is still to be read.
    static bool IsWaiting(const MailList_v3::Mail_v3& letter);
    static std::string LetterText(const MailList_v3::Mail_v3& letter); // as the player reads it
    static int SecondsLeft(const DateTime& expires);                   // 0 and below: its time is up
    static std::string TimeText(int secondsLeft);                      // in the largest unit that fits

private:
    Task CorTimer();
    void OnClickReadMail();
    void OnGetAttachedItem(const RewardItemInfo& reward);
    void OnClickCopyMailText();

    Button* readMailButton = nullptr;
    Button* copyButton = nullptr; // of letters that are done with
    Node* truePanel = nullptr;    // with a present
    Label* true_time = nullptr;
    Label* true_text = nullptr;
    Image* true_imgIcon = nullptr;
    Label* true_count = nullptr;
    Button* true_button = nullptr;
    Node* noticePanel = nullptr; // without
    Label* notice_time = nullptr;
    Label* notice_text = nullptr;
    Button* notice_button = nullptr;
    Node* falsePanel = nullptr; // no letter

    Ref<UIMail> mail;
    MailList_v3::Mail_v3 mailData; // idx 0: no letter
    DateTime expires;
    TaskHandle timer;
};
