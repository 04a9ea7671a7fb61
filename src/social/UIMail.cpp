/*
 * Shows the mailbox page by page and can take everything on a page at once. A refresh is one
 * chain: UpdateContents asks for the counts, CheckMailCount settles the page and asks for its
 * letters, SetMailList orders them and loads their icons, and UpdateList fills the slots. Taking
 * all is a second chain, in which ReceiveNext and OnCompleteAllReceivedItem call each other until
 * the end leads through Received to a new refresh. Rewards gather in taken until the panel closes.
 */
#include "social/UIMail.h"

#include "core/Above.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "net/MailServerBridge.h"
#include "net/ServerBridges.h"
#include "rewards/Openers.h"
#include "social/Openers.h"
#include "social/UIMailSlot.h"
#include "social/Words.h"
#include "ui/RewardIcons.h"
#include "ui/UIThumbPageSlider.h"

template class engine::Kind<UIMail>;
void UIControl::Open_Mail() { UIBasePanel::Create<UIMail>().Show(); }

namespace {

constexpr int mostPages = 5;

} // namespace

void UIMail::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("getAllButton", getAllButton)("mailGrid", mailGrid)("mailSlots", mailSlots);
    f("newMailInfoText", newMailInfoText)("mailCountText", mailCountText)("thePage", thePage);
}

void UIMail::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    getAllButton->OnClick([this] { OnClickGetAll(); });
    // Only once the finger lets go: on its way it passes pages that nobody wants to see.
    thePage->onDragFinish = [this](int page) { OnChangePageNumber(page); };
}

void UIMail::Show() {
    // The base Show is held back until UpdateList finds this flag, so the panel does not appear
    // with empty or old slots. UpdateList clears it, and later refreshes leave the open panel
    // alone.
    isOnShowing = true;
    UpdateContents();
}

void UIMail::Close() {
    MainScene::CheckMailCount();
    UIBasePanel::Close();
}

void UIMail::OnClose() {
    isOnShowing = false;
    UIBasePanel::OnClose();
    // The exchange empties taken, so the same rewards do not fly again after the next opening.
    MainScene::FlyRewards(std::exchange(taken, {}));
}

// --- A page

void UIMail::OnChangePageNumber(int pageNumber) {
    if (panelState != UIPanelState::Showing) return; // it was closed while a finger still looked for the page
    // Stores the new page and compares the old one: letting go on the page already shown asks the
    // server for nothing.
    if (std::exchange(nowPageNumber, pageNumber) != pageNumber) UpdateContents();
}

void UIMail::UpdateContents() {
    ServerBridges::mail.GetMailCount(Awaited(Bound(this, &UIMail::CheckMailCount)), Bound(this, [this] { Close(); }));
}

void UIMail::CheckMailCount(const MailInfo& info) {
    mailCount = info.count;
    mailCountItemNotReceive = info.item_not_recv_count;
    // Rounded up, then held between 1 and mostPages. With ten letters on a page, none still give 1
    // page, 11 give (11 + 9) / 10 = 2, and 73 give 8, which is cut to 5.
    const int pages = std::clamp((mailCount + lettersOnPage - 1) / lettersOnPage, 1, mostPages);
    // The remembered page may no longer exist once letters have gone.
    nowPageNumber = std::min(nowPageNumber, pages);
    thePage->SetPageCountWithoutNotify(pages, nowPageNumber, false);
    ServerBridges::mail.GetMailList(nowPageNumber, Awaited(Bound(this, &UIMail::SetMailList)),
                                    Bound(this, [this] { Close(); }));
}

void UIMail::SetMailList(const MailList_v3& page) {
    mailList = page;
    // Letters not yet received come first; the stable partition keeps the order of the reply
    // within both groups.
    std::ranges::stable_partition(mailList.mails, [](const auto& letter) { return !letter.is_item_recv; });
    std::vector<RewardItemInfo> presents;
    for (const auto& letter : mailList.mails) presents.push_back(UIMailSlot::Present(letter));
    LoadRewardIcons(presents, Awaited(Bound(this, &UIMail::UpdateList)));
}

void UIMail::UpdateList() {
    for (size_t i = 0; i < mailSlots.size(); ++i)
        if (i < mailList.mails.size())
            mailSlots[i]->Set(*this, mailList.mails[i]);
        else
            mailSlots[i]->SetMailNotExist();
    newMailInfoText->SetText(Format(Text(Words::LettersToOpen), {mailCount, mailCountItemNotReceive}));
    mailCountText->SetText(Format(Text(Words::LettersInBox), {mailCount, mailCountItemNotReceive}));
    getAllButton->SetInteractable(std::ranges::any_of(mailList.mails, UIMailSlot::IsWaiting));
    mailGrid->SetOffset({});
    if (std::exchange(isOnShowing, false)) UIBasePanel::Show();
}

// --- Taking everything

void UIMail::OnClickGetAll() {
    receiveList.clear();
    // Read from the slots and not from mailList, because only a slot learns that its letter has
    // run out or been taken since the page arrived.
    for (const UIMailSlot* slot : mailSlots)
        if (!slot->IsEmpty() && UIMailSlot::IsWaiting(slot->Letter())) receiveList.push_back(slot->Letter());
    if (receiveList.empty()) return Say(Words::NothingHereYet);
    std::ranges::stable_partition(receiveList, [](const auto& letter) { return letter.item_type == 0; });
    receiveIndex = 0;
    isRefused = false;
    resultRewardList.clear();
    ReceiveNext();
}

// One request is under way at a time: the next leaves only after the reply to the last.
// receiveIndex is both the letter to ask for and the number that went through.
void UIMail::ReceiveNext() {
    if (receiveIndex == receiveList.size()) return ShowResultGetAllItems();
    const MailList_v3::Mail_v3& letter = receiveList[receiveIndex];
    ServerBridges::mail.GetAttachedItemAsGetAll(letter.idx, letter.item_type, letter.item_id, letter.item_count,
                                                Awaited(Bound(this, &UIMail::OnCompleteAllReceivedItem)));
}

void UIMail::OnCompleteAllReceivedItem(bool result, const RewardItemInfo& itemInfo) {
    // The rest stays in the mailbox.
    isRefused = !result;
    // Leaves receiveIndex where it is, so the refused letter is not counted.
    if (isRefused) return ShowResultGetAllItems();
    if (itemInfo.type != RewardItemType::None) {
        MainSystem::UpdateRewardItem(itemInfo.type, itemInfo.id, itemInfo.count);
        // Equal type and id are added up for the result window: 5 of an item and then 3 more make
        // one entry of 8.
        const auto same = std::ranges::find_if(resultRewardList, [&](const RewardItemInfo& each) {
            return each.type == itemInfo.type && each.id == itemInfo.id;
        });
        if (same == resultRewardList.end())
            resultRewardList.push_back(itemInfo);
        else
            same->count += itemInfo.count;
    }
    ++receiveIndex;
    ReceiveNext();
}

void UIMail::ShowResultGetAllItems() {
    const Action done = Bound(this, [this] { Received(std::exchange(resultRewardList, {})); });
    const Action shown = [done, refused = isRefused] {
        if (!refused) return done();
        Say(Words::DidNotWork, SoundIndex::Alert, done);
    };
    // With rewards, they are listed. Without, a receiveIndex of 0 means the first letter was
    // refused, so only that is told; a higher one means the letters that went through brought
    // nothing. Each way goes on to shown, which reports a refusal before done hands the rewards
    // over.
    if (!resultRewardList.empty())
        return UIControl::Open_ItemList(Text(Words::YourGifts, "Items"), Text(Words::OK), resultRewardList, shown);
    if (receiveIndex == 0) return shown();
    Say(Words::LetterReadAlready, SoundIndex::Success, shown);
}

void UIMail::Received(const std::vector<RewardItemInfo>& rewards) {
    taken.insert(taken.end(), rewards.begin(), rewards.end());
    UpdateContents();
}
