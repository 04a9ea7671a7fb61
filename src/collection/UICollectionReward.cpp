/*
 * Fills a tabbed list of collection quests and keeps it in step with what the player has taken.
 * Showing the panel, switching tabs and a change reported by a row all go through UpdateContent,
 * which walks the reward table once and rebuilds the rows, the counter and the numbers on the
 * tabs. The grid then asks for its cells by index into collectionData, so that vector has to be
 * filled before the count is set.
 */
#include "collection/UICollectionReward.h"

#include "assets/ResAssetManager.h"
#include "collection/Openers.h"
#include "collection/UICollectionRewardSlot.h"
#include "collection/Words.h"
#include "core/CollectionReward.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "ui/UICategoryToggle.h"
#include "ui/UIToggleButtonGroup.h"

template class engine::Kind<UICollectionReward>;
void UIControl::Open_CollectionReward() { UIBasePanel::Create<UICollectionReward>().Show(); }

void UICollectionReward::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("countText", countText)("tabGroup", tabGroup)("tabs", tabs)("grid", grid);
    f("emptyText", emptyText)("alerts", alerts)("alertTexts", alertTexts);
}

void UICollectionReward::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    constexpr std::array names = {Words::GiftsForGnarlets, Words::GiftsForHome, Words::GiftsForTrips,
                                  Words::GiftsTaken};
    // The tab index also picks the name, so there must be no more than four tabs.
    for (size_t i = 0; i < tabs.size(); ++i) {
        const int index = static_cast<int>(i);
        tabs[i]->Init(index, Text(names[i]), [this](int category) { OnClickCategory(category); });
        const auto& used = Tables().CollectionCategoryVaild;
        // The table counts categories from 1 and the tabs count from 0: tab 0 is on when the list
        // holds "1". The tab for taken gifts has no entry there and is on regardless.
        tabs[i]->GetNode().SetActive(index == receivedTab ||
                                     std::ranges::find(used, std::to_string(index + 1)) != used.end());
    }
    grid->Init(0, [this](ScrollGrid& cells, int index, int, int) { return OnGetItemByRowColumn(cells, index); });
}

void UICollectionReward::Show() {
    categoryIndex = 0;
    tabGroup->CheckToggle(0);
    UpdateContent();
    grid->SetOffset({});
    UIBasePanel::Show();
}

void UICollectionReward::UpdateContent() {
    int complete = 0, total = 0;
    std::array<int, receivedTab> waiting{};
    std::vector<CollectionRewardData> notReady;
    collectionData.clear();
    for (const CollectionRewardData& quest : Tables().CollectionRewardList) {
        const bool received = MainSystem::LoadCollectionReward(quest.id);
        // Only quests whose get is 1 count here, though others can still be listed. Ten of them
        // with four taken read 4/10.
        total += quest.get == 1;
        complete += quest.get == 1 && received;
        if (received) {
            if (categoryIndex == receivedTab) collectionData.push_back(quest);
            continue;
        }
        const bool ready = CollectionReward::Ready(quest);
        // Counted for each category and not just the open one, since all the numbers are redrawn.
        // A ready quest of category "2" adds one to waiting[1].
        for (size_t i = 0; i < waiting.size(); ++i) waiting[i] += ready && quest.category == std::to_string(i + 1);
        if (quest.category != std::to_string(categoryIndex + 1)) continue;
        if (ready)
            collectionData.push_back(quest);
        else if (quest.get != 2) // those are a surprise until they are ready
            notReady.push_back(quest);
    }
    std::ranges::copy(notReady, std::back_inserter(collectionData));
    countText->SetText(Format("{0}/{1}", {complete, total}));
    for (size_t i = 0; i < waiting.size(); ++i) SetCountLabel(i, waiting[i]);
    UpdateList();
}

void UICollectionReward::SetCountLabel(size_t category, int count) {
    alerts[category]->SetActive(count > 0);
    alertTexts[category]->SetText(std::to_string(count));
}

void UICollectionReward::UpdateList() {
    grid->SetCount(static_cast<int>(collectionData.size()));
    emptyText->SetActive(collectionData.empty());
}

Node* UICollectionReward::OnGetItemByRowColumn(ScrollGrid& cells, int index) {
    if (index >= static_cast<int>(collectionData.size())) return nullptr;
    auto& slot = cells.NewCell<UICollectionRewardSlot>();
    // A row calls this after a gift or a bought seed. The whole list is rebuilt, as the quest may
    // now belong to another tab or another place.
    slot.Init([this] { UpdateContent(); });
    slot.Set(collectionData[static_cast<size_t>(index)], categoryIndex == receivedTab);
    return &slot.GetNode();
}

void UICollectionReward::OnClickCategory(int index) {
    if (index == categoryIndex) return;
    categoryIndex = index;
    UpdateContent();
    // UpdateContent itself sets no offset, so only a change of tab asks for the top of the list.
    grid->SetOffset({});
}

void UICollectionReward::Close() {
    ResAssetManager::Instance().ClearCollectionIconSprite();
    UIBasePanel::Close();
}
