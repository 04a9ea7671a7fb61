/*
 * Shows one letter in full while its time runs down, and closes by itself when none is left. It
 * keeps its own copy of the letter and takes the rules for what is waiting, and for how text and
 * time read, from UIMailSlot. It asks the server for nothing: the button closes the window and
 * runs the action that Show was given.
 */
#include "social/UIMailInfo.h"

#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "social/Openers.h"
#include "social/UIMailSlot.h"
#include "social/Words.h"

template class engine::Kind<UIMailInfo>;

void UIControl::Open_MailInfo(Ref<UIMail> list, MailList_v3::Mail_v3 mail, int leftTimeSeconds, Action onReceive) {
    UIBasePanel::Create<UIMailInfo>().Show(list, mail, leftTimeSeconds, onReceive);
}

namespace {

void Paint(Label& label, Color color) {
    label.color = color;
    label.Changed();
}

} // namespace

void UIMailInfo::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("closeButton", closeButton)("getMailButton", getMailButton);
    f("timeText", timeText)("contextText", contextText)("itemSlot", itemSlot)("itemIcon", itemIcon);
    f("itemName", itemName)("itemCount", itemCount);
    f("contextEnableColor", contextEnableColor)("contextDisableColor", contextDisableColor);
    f("itemEnableColor", itemEnableColor)("itemDisableColor", itemDisableColor);
}

void UIMailInfo::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    closeButton->OnClick([this] { Close(); });
    getMailButton->OnClick([this] { OnClickGet(); });
}

void UIMailInfo::Show(Ref<UIMail>, MailList_v3::Mail_v3 letter, int leftTimeSeconds, Action onReceive) {
    mailData = std::move(letter);
    // Kept as a moment, so CorTimer measures against the clock and does not add up its own pauses.
    expires = DateTime::UtcNow().AddSeconds(leftTimeSeconds);
    onReceiveMailResponse = std::move(onReceive);
    UpdateContents();
    Show();
}

void UIMailInfo::UpdateContents() {
    const bool isWaiting = UIMailSlot::IsWaiting(mailData);
    contextText->SetText(UIMailSlot::LetterText(mailData));
    Paint(*contextText, isWaiting ? contextEnableColor : contextDisableColor);
    itemSlot->SetActive(mailData.item_type != 0);
    if (mailData.item_type != 0) ShowPresent();
    getMailButton->GetNode().SetActive(isWaiting);
    getMailButton->label->SetText(Text(mailData.item_type != 0 ? Words::TakeGift : Words::ReadLetter));
    closeButton->GetNode().SetActive(!isWaiting);
    // Stopped before the new start, so that showing another letter does not leave two timers
    // running, either of which could close the window.
    timer.Stop();
    timer = Start(CorTimer());
}

void UIMailInfo::ShowPresent() {
    const RewardItemInfo present = UIMailSlot::Present(mailData);
    MainSystem::RewardItemInfo(*itemIcon, itemName, nullptr, present.type, present.id, true);
    itemCount->SetText(std::to_string(present.count));
    Paint(*itemName, UIMailSlot::IsWaiting(mailData) ? itemEnableColor : itemDisableColor);
}

Task UIMailInfo::CorTimer() {
    // The time left is worked out anew each round. A letter that has already run out skips the
    // loop, and the window closes at once.
    for (int left; (left = UIMailSlot::SecondsLeft(expires)) > 0;) {
        timeText->SetText(UIMailSlot::TimeText(left));
        co_await RealSeconds(1);
    }
    Close();
}

void UIMailInfo::OnClickGet() {
    if (!UIMailSlot::IsWaiting(mailData)) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    Close();
    // The exchange empties the action before it runs, so another touch cannot take the same
    // present again. An action that was never set is passed over.
    if (Action receive = std::exchange(onReceiveMailResponse, nullptr)) receive();
}
