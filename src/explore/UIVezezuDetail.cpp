/*
 * Fills the page of an exploration and carries its start from the click to the server. Show keeps
 * area and discounts in members, then fills the main slot and the grid with the rest of the story.
 * Both go through Fill, which reads those members, so they must be set before. A click in any slot
 * takes its row through ReadyToVezezu, SelectFriendForVezezu and StartVezezu, and the answer ends
 * in OnCompleteStartVezezu.
 */
#include "explore/UIVezezuDetail.h"

#include "core/Above.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/Vezezu.h"
#include "core/data/QorExtensions.h"
#include "explore/Openers.h"
#include "explore/UIVezezuDetailSlot.h"
#include "explore/VezezuArea.h"
#include "explore/Words.h"
#include "net/ServerBridges.h"
#include "net/VezezuServerBridge.h"

template class engine::Kind<UIVezezuDetail>;

void UIControl::Open_VezezuDetail(std::string areaID, DataRows area, DataRow exploration, bool timeReduced,
                                  bool priceReduced, std::string title) {
    UIBasePanel::Create<UIVezezuDetail>().Show(areaID, area, exploration, timeReduced, priceReduced, title);
}

void UIVezezuDetail::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("areaTitleText", areaTitleText)("linkedListCount", linkedListCount);
    f("mainVezezuSlot", mainVezezuSlot)("storyPanel", storyPanel)("mLoopGridView", mLoopGridView);
}

void UIVezezuDetail::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
}

void UIVezezuDetail::Show(const std::string& area, const DataRows& areaVezezuData, const DataRow& vezezuData,
                          bool IsVezezuTimeReduceSkill, bool IsVezezuPriceSkill, const std::string& titleText) {
    areaID = area;
    timeReduced = IsVezezuTimeReduceSkill;
    priceReduced = IsVezezuPriceSkill;
    // The discount is taken once for each showing. The slots, the check in ReadyToVezezu and the
    // request in StartVezezu all use this value, so they agree on the price.
    VipDCValue = VezezuPass().discount;
    areaTitleText->SetText(titleText);
    Fill(*mainVezezuSlot, vezezuData);
    ShowStory(areaVezezuData, vezezuData);
    Show();
}

void UIVezezuDetail::Fill(UIVezezuDetailSlot& slot, const DataRow& row) {
    slot.InitData(row, [this](const DataRow& chosen) { ReadyToVezezu(chosen); }, timeReduced, priceReduced, VipDCValue);
}

// Goes through the parts in the order of the story and keeps those that the area has; others are
// neither listed nor counted. Say parts 1 to 4 are all in the area, 3 is chosen, and
// LoadVezezuData gives 1 for parts 1 and 2 and 0 for the others. Then story holds 1, 2 and 4, the
// label reads "2 / 4", and before is 2, so the grid scrolls to part 4, the one after the chosen.
void UIVezezuDetail::ShowStory(const DataRows& area, const DataRow& chosen) {
    const StoryData& stories = Tables().StoryData;
    story.clear(); // without the chosen part, which stands above
    int done = 0, parts = 0, before = 0;
    for (const DataRow& part : stories.GetStoryGroup(stories.GetStoryData(chosen["id"])["group"])) {
        const auto row = std::ranges::find(area, part["id"], [](const DataRow& each) { return each["id"]; });
        if (row == area.end()) continue;
        ++parts;
        done += MainSystem::LoadVezezuData(row->Int("id"));
        if ((*row)["id"] == chosen["id"])
            before = static_cast<int>(story.size());
        else
            story.push_back(*row);
    }
    storyPanel->SetActive(!story.empty());
    linkedListCount->SetText(Format("{0} / {1}", {done, parts}));
    // Cells are made from the member story, not from the arguments, so story must not change
    // without a new Init.
    mLoopGridView->Init(static_cast<int>(story.size()), [this](ScrollGrid& grid, int index, int, int) {
        auto& slot = grid.NewCell<UIVezezuDetailSlot>();
        Fill(slot, story[static_cast<size_t>(index)]);
        return &slot.GetNode();
    });
    mLoopGridView->ScrollTo(before);
}

void UIVezezuDetail::Close() {
    UIBasePanel::Close();
    UIControl::Open_VezezuList(areaID, "");
}

// --- The way to the start

void UIVezezuDetail::ReadyToVezezu(const DataRow& row) {
    // Whether the fare can be paid is settled before anybody is chosen to come along; if not, the
    // player is told which currency is short.
    if (!Trip().IsVezezuPossible(row, VipDCValue))
        return NeedsMore(static_cast<CurrnecyType>(row.Int("start_price_type")));
    SelectFriendForVezezu(Trip().GetGnarletGroupID(row), row);
}

// Hands over the plain time as well as the one that badges change. The row is copied into the
// handler, because the reference need not live until the friends are chosen.
void UIVezezuDetail::SelectFriendForVezezu(const std::string& group, const DataRow& row) {
    UIControl::Open_FriendSelect(
        group, row["id"], row["time"], std::to_string(Trip().GetVezezuApplyBadgeSkill(row)), row.Int("friend"),
        Bound(this, [this, row](const std::vector<HelpingFriend>& friends, int minutes,
                                const ConfirmUseItemData& tickets) { StartVezezu(row, friends, minutes, tickets); }));
}

void UIVezezuDetail::StartVezezu(const DataRow& row, const std::vector<HelpingFriend>& friends, int reduceTimeByItem,
                                 const ConfirmUseItemData& tickets) {
    ServerBridges::vezezu.StartExplore(row, friends, reduceTimeByItem, VipDCValue, tickets,
                                       Awaited(Bound(this, &UIVezezuDetail::OnCompleteStartVezezu)));
}

void UIVezezuDetail::OnCompleteStartVezezu() {
    // The base's Close, as the one of this class would open the list again on the way to the trip.
    UIBasePanel::Close();
    MainScene::ShowMainMenu("vezezu");
    Say(Words::TripBegun, SoundIndex::Success);
}
