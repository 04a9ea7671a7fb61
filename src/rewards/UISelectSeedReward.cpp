/*
 * Lets the player look at a choice of rewards and take one, then reports the answer to the caller.
 * Show fills the window and starts with nothing selected; each touch on a slot goes through
 * OnClickSeedItem, which sets the selection, the button and the details of a seed or an item. The
 * button asks for confirmation and only then closes with true and the chosen reward. The first
 * reward of the list is special: it stands in for the seeds when the player owns them all.
 */
#include "rewards/UISelectSeedReward.h"

#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "core/rules/Growth.h"
#include "rewards/Openers.h"
#include "rewards/UISelectSeedRewardSlot.h"
#include "rewards/Words.h"
#include "ui/ShowRows.h"
#include "ui/UIGnarletIcon.h"
#include "ui/UIIllustIcon.h"
#include "ui/WindowMoves.h"

template class engine::Kind<UISelectSeedReward>;

void UIControl::Open_SelectSeedReward(std::string title, std::string info, bool isReceive,
                                      std::vector<RewardItemInfo> rewards,
                                      std::function<void(bool, RewardItemInfo)> answer) {
    UIBasePanel::Create<UISelectSeedReward>().Show(title, info, isReceive, rewards, answer);
}

void UISelectSeedReward::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("titleText", titleText)("infoText", infoText);
    f("replaceRewardText", replaceRewardText)("selectInfoText", selectInfoText);
    f("rewardSlots", rewardSlots)("seedInfoTipText", seedInfoTipText)("seedInfoPanel", seedInfoPanel);
    f("seedName", seedName)("seedInfo", seedInfo)("gnarIcons", gnarIcons)("gnar_Names", gnar_Names);
    f("illuseImages", illuseImages)("itemInfoPanel", itemInfoPanel)("itemIcon", itemIcon)("itemName", itemName);
    f("itemInfo", itemInfo)("buttonInfoText", buttonInfoText)("getRewardButton", getRewardButton);
}

void UISelectSeedReward::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    getRewardButton->OnClick([this] { OnClickSelectedReward(); });
    for (size_t i = 0; i < rewardSlots.size(); ++i)
        rewardSlots[i]->onClickToggle = [this, index = static_cast<int>(i)](bool on) { OnClickSeedItem(on, index); };
}

void UISelectSeedReward::Show(std::string title, std::string info, bool isReceive,
                              std::vector<RewardItemInfo> rewardList, Answer resultHandler) {
    // The answer for closing without a choice: false and a blank item. It has to be made before
    // the next line moves resultHandler away.
    onClosed = Tell(resultHandler, false, RewardItemInfo());
    OnConfirmResultHander = std::move(resultHandler);
    RewardList = std::move(rewardList);
    IsReceive = isReceive;
    titleText->SetText(std::move(title));
    infoText->SetText(QorExtensions::ToReplaceNewline(info));
    // The list must hold at least one reward. It is read from the member, as the parameter has
    // been moved from.
    const RewardItemInfo& inPlace = RewardList.front();
    replaceRewardText->SetText(Format(Text(Words::GotThemAllInstead),
                                      {MainSystem::GetRewardItemName(inPlace.type, inPlace.id), inPlace.count}));
    ShowSlots();
    // Puts the window in its state without a selection. The -1 is never used as an index, because
    // `select` is false.
    OnClickSeedItem(false, -1);
    Show();
}

void UISelectSeedReward::ShowSlots() {
    // Only seeds count, so a list without seeds keeps this true and shows just its first reward.
    bool allOwned = true;
    ShowRows(rewardSlots, RewardList, [&allOwned](UISelectSeedRewardSlot& slot, const RewardItemInfo& reward) {
        slot.Init(reward);
        if (reward.type == RewardItemType::Seed) allOwned = allOwned && slot.isOwned;
    });
    // Either the first slot shows or all the others do. With coins, seed A and seed B in the list,
    // owning both seeds leaves only the coins; lacking one hides the coins and shows both seeds.
    // This needs the final allOwned, so it can't be done while the rows are filled.
    for (size_t i = 0; i < std::min(rewardSlots.size(), RewardList.size()); ++i)
        rewardSlots[i]->GetNode().SetActive((i == 0) == allOwned);
    selectInfoText->SetText(Text(allOwned ? Words::AllSeedsOwned : Words::FamilyFromEachSeed));
}

// --- A closer look

void UISelectSeedReward::OnClickSeedItem(bool select, int index) {
    // -1 stands for no selection, and OnClickSelectedReward relies on that.
    selected = select ? index : -1;
    seedInfoTipText->GetNode().SetActive(!select);
    seedInfoPanel->SetActive(false);
    itemInfoPanel->SetActive(false);
    // `select` is tested first, which keeps an index of -1 away from the slots.
    const bool isOwned = select && rewardSlots[static_cast<size_t>(index)]->isOwned;
    getRewardButton->SetInteractable(IsReceive && select && !isOwned);
    // The day after the last one received: after day 3 the text names day 4.
    const int today = Memory::Instance().Calendars[EventTypeCode::NewbieDailyLogin].lastReceiveDay + 1;
    // The first reason that fits is shown: not the time for a gift, then nothing selected, then a
    // seed already owned. The text is empty in just the case where the button can be pressed.
    buttonInfoText->SetText(!IsReceive ? Text(Words::NotTimeForGift)
                            : !select  ? Format(Text(Words::TodayIsDay), {today})
                            : isOwned  ? Text(Words::SeedOwnedAlready)
                                       : "");
    if (!select) return;
    const RewardItemInfo& reward = RewardList[static_cast<size_t>(index)];
    // A seed reward without a row in the table gives an empty row, and is then shown as an
    // ordinary item.
    const DataRow seed =
        reward.type == RewardItemType::Seed ? Tables().GetSeedByItemID(std::to_string(reward.id)) : DataRow();
    if (seed)
        ShowSeed(seed);
    else
        ShowItem(reward);
    Node& panel = seed ? *seedInfoPanel : *itemInfoPanel;
    panel.SetActive(true);
    // The panel starts flat, with no height, before the scale movement is run on it.
    panel.SetScale({1, 0});
    WindowMoves::ShowWin_Scale(panel);
}

void UISelectSeedReward::ShowSeed(const DataRow& seed) {
    seedName->SetText(std::string(seed["name"]));
    seedInfo->SetText(seed.Text("discript_1") + "\n" + seed.Text("discript_2"));
    const auto members = Growth::MembersOf(seed);
    // An id of 0 marks an empty place in the family, and its icon is hidden. The members and the
    // name labels are indexed by the icon's place, so both must be at least as many as the icons.
    for (size_t i = 0; i < gnarIcons.size(); ++i) {
        const int id = members[i].id;
        const DataRow gnarlet = id ? Tables().GetGnarletData(RewardItemType::GnarletNormal, id) : DataRow();
        gnarIcons[i]->GetNode().SetActive(static_cast<bool>(gnarlet));
        if (!gnarlet) continue;
        gnarIcons[i]->SetIcon(WebResourceType::GnarletIcon, std::string(gnarlet[Memory::IconAssetField]));
        gnar_Names[i]->SetText(MainSystem::GnarletName(gnarlet));
    }
    ShowRows(illuseImages, Tables().GetIllustGroup(seed["item_id"]), [](auto& image, const DataRow& illust) {
        image.SetIcon(WebResourceType::IllustIcon, std::string(illust["file_name"]));
    });
}

void UISelectSeedReward::ShowItem(const RewardItemInfo& reward) {
    // This call writes the plain name into itemName, which the next line reads back to add the
    // count, as in "Name x5". The order can't be turned round.
    MainSystem::RewardItemInfo(*itemIcon, itemName, itemInfo, reward.type, reward.id, true);
    itemName->SetText(Format("{0} x{1}", {itemName->Text(), reward.count}));
}

// --- The answer

void UISelectSeedReward::OnClickSelectedReward() {
    if (selected < 0) return;
    // A copy, so that the reward asked about is the one given in the answer, even if the selection
    // or the list changes while the question is open.
    const RewardItemInfo chosen = RewardList[static_cast<size_t>(selected)];
    UIControl::Confirm(Format(Text(Words::AskToChoose), {MainSystem::GetRewardItemName(chosen.type, chosen.id)}),
                       Text(Words::OK), Bound(this, [this, chosen](bool confirmed) {
                           // Declining leaves this window open with its selection, so the player
                           // can choose again.
                           if (confirmed) CloseWith(Tell(OnConfirmResultHander, true, chosen), true);
                       }));
}
