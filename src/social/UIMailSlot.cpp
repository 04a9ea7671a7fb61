/*
 * Shows one row of the mailbox, counts down its letter's time and has its present taken. Set
 * copies a letter in and starts the timer, which empties the row when time is up. The static
 * functions hold the rules that UIMail and UIMailInfo share with it. Taking, from the row's own
 * button or from the letter window, passes through OnCompleteReceiveMailButton, and the reward
 * then goes to the owner's Received, which fetches the page anew.
 */
#include "social/UIMailSlot.h"

#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/platform/Clipboard.h"
#include "net/MailServerBridge.h"
#include "net/ServerBridges.h"
#include "social/Openers.h"
#include "social/UIMail.h"
#include "social/Words.h"

template class engine::Kind<UIMailSlot>;

namespace {

constexpr float takenAlpha = 0.4f;

} // namespace

void UIMailSlot::Fields(FieldList& f) {
    f("readMailButton", readMailButton)("copyButton", copyButton)("falsePanel", falsePanel);
    f("truePanel", truePanel)("true_time", true_time)("true_text", true_text)("true_imgIcon", true_imgIcon);
    f("true_count", true_count)("true_button", true_button);
    f("noticePanel", noticePanel)("notice_time", notice_time)("notice_text", notice_text);
    f("notice_button", notice_button);
}

void UIMailSlot::Created() {
    readMailButton->OnClick([this] { OnClickReadMail(); });
    notice_button->OnClick([this] { OnClickReadMail(); });
    true_button->OnClick([this] { OnCompleteReceiveMailButton(); });
    copyButton->OnClick([this] { OnClickCopyMailText(); });
}

// --- What it shows

RewardItemInfo UIMailSlot::Present(const MailList_v3::Mail_v3& letter) {
    return {static_cast<RewardItemType>(letter.item_type), letter.item_id, letter.item_count};
}

// A letter without a present, item_type 0, waits until it has been read. One with a present also
// needs a count above 0, so a count of 0 is treated as done even if it was never received.
bool UIMailSlot::IsWaiting(const MailList_v3::Mail_v3& letter) {
    return !letter.is_item_recv && (letter.item_type == 0 || letter.item_count > 0);
}

std::string UIMailSlot::LetterText(const MailList_v3::Mail_v3& letter) {
    const std::string text = QorExtensions::ToDeleteChar13(letter.message);
    // Leading blanks and empty lines are cut. If there is nothing else, start is npos, which
    // substr would answer with an exception, hence the test below.
    const size_t start = text.find_first_not_of(" \t\n");
    return start == text.npos ? "" : QorExtensions::ToReplaceNewline(text.substr(start));
}

// Rounded up, so 0.3 seconds still count as 1, and 0 is reached only when the moment has come.
int UIMailSlot::SecondsLeft(const DateTime& expires) {
    return static_cast<int>(std::ceil(expires.SecondsSince(DateTime::UtcNow())));
}

// Only the largest unit that is not zero is shown. Because of the second taken off, 3601 seconds
// read as 1 hour, 3600 as 59 minutes and 60 as 59 seconds.
std::string UIMailSlot::TimeText(int secondsLeft) {
    const MainSystem::TimeParts left = MainSystem::SplitSeconds(secondsLeft - 1); // the last one is under way
    if (left.days) return Format(Text(Words::DaysLeft), {left.days});
    if (left.hours) return Format(Text(Words::HoursLeft), {left.hours});
    if (left.minutes) return Format(Text(Words::MinutesLeft), {left.minutes});
    return Format(Text(Words::SecondsLeft), {left.seconds});
}

// Rows are used again for every page, so this sets each button and panel that SetMailNotExist or
// an earlier letter may have switched.
void UIMailSlot::Set(UIMail& owner, const MailList_v3::Mail_v3& letter) {
    mail = &owner;
    mailData = letter;
    const RewardItemInfo present = Present(letter);
    const bool isNotice = present.type == RewardItemType::None;
    const bool isDone = !IsWaiting(letter);
    falsePanel->SetActive(false);
    readMailButton->GetNode().SetActive(true);
    truePanel->SetActive(!isNotice);
    noticePanel->SetActive(isNotice);
    copyButton->GetNode().SetActive(isDone);
    notice_button->GetNode().SetActive(isNotice && !isDone);
    true_button->GetNode().SetActive(!isNotice && !isDone);
    (isNotice ? notice_text : true_text)->SetText(LetterText(letter));
    if (!isNotice) {
        MainSystem::RewardItemInfo(*true_imgIcon, nullptr, nullptr, present.type, present.id, true);
        true_imgIcon->color.a = isDone ? takenAlpha : 1;
        true_imgIcon->Changed();
        true_count->SetText(std::to_string(present.count));
    }
    expires = DateTime::UtcNow().AddSeconds(letter.remain_seconds);
    // Without this, every refresh would leave one more timer running on the same row.
    timer.Stop();
    timer = Start(CorTimer());
}

void UIMailSlot::SetMailNotExist() {
    // Emptied as well as hidden, because a letter window opened earlier can still call back into
    // this row.
    mailData = {};
    for (const Button* button : {readMailButton, true_button, notice_button, copyButton})
        button->GetNode().SetActive(false);
    falsePanel->SetActive(true);
}

Task UIMailSlot::CorTimer() {
    for (int left; (left = SecondsLeft(expires)) > 0;) {
        // Both labels are written, though only one of their panels is on, which saves asking what
        // kind of letter it is.
        for (Label* label : {true_time, notice_time}) label->SetText(TimeText(left));
        co_await RealSeconds(1);
    }
    SetMailNotExist();
}

// --- What the player does

void UIMailSlot::OnClickReadMail() {
    if (IsEmpty()) return;
    UIControl::Open_MailInfo(mail, mailData, SecondsLeft(expires),
                             Bound(this, &UIMailSlot::OnCompleteReceiveMailButton));
}

void UIMailSlot::OnCompleteReceiveMailButton() {
    // A letter already taken ends here without a sound. A row that ran out while its letter window
    // was open goes on to say that nothing is there, and a waiting letter goes to the server.
    if (!IsEmpty() && !IsWaiting(mailData)) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (IsEmpty()) return Say(Words::NothingHereYet);
    ServerBridges::mail.GetAttachedItem(mailData.idx, mailData.item_type, mailData.item_id, mailData.item_count,
                                        Awaited(Bound(this, &UIMailSlot::OnGetAttachedItem)),
                                        Bound(&*mail, &UIMail::UpdateContents)); // it may have expired
}

void UIMailSlot::OnGetAttachedItem(const RewardItemInfo& reward) {
    // Marked before the message is answered, so another touch or taking everything passes this
    // letter over in the meantime.
    mailData.is_item_recv = true;
    // The callback holds the mailbox and the reward, not this row, which may have another letter
    // by then.
    MainSystem::RewardItemMessageBox(reward.type, reward.id, reward.count, Text(Words::LetterReadAlready),
                                     Bound(&*mail, [owner = mail, reward] { owner->Received({reward}); }));
}

void UIMailSlot::OnClickCopyMailText() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    engine::theClipboard.SetText(LetterText(mailData));
    Say(Words::LetterCopied, SoundIndex::Success);
}
