/*
 * Shows rewards in a scroll grid under a title, with two buttons that both just close the window.
 * The openers create the panel and pass on texts, items and the action for the end; the long Show
 * stores and lays them out, then calls the plain one. The grid's cells read items by index, so
 * items must be filled before the count is set.
 */
#include "rewards/UIItemList.h"

#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/ui/ScrollGrid.h"
#include "rewards/Openers.h"
#include "rewards/UIItemListSlot.h"
#include "rewards/Words.h"

template class engine::Kind<UIItemList>;

void UIControl::Open_ItemList(std::string title, std::string button, std::vector<RewardItemInfo> items,
                              Action onClose) {
    UIBasePanel::Create<UIItemList>().Show(title, button, items, onClose);
}
void UIControl::Open_ItemListTreasureHuntResult(std::vector<RewardItemInfo> boxResults, Action onClose) {
    UIBasePanel::Create<UIItemList>().ShowTreasureHuntResult(boxResults, onClose);
}

void UIItemList::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("confirmButton", confirmButton)("Label_Title", Label_Title);
    f("ResultNoText", ResultNoText)("listGrid", listGrid)("mostRows", mostRows);
}

void UIItemList::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    confirmButton->OnClick([this] { Close(); });
    // Begins with no rows; the count comes with each Show.
    listGrid->Init(0, [this](ScrollGrid& grid, int index, int, int) {
        auto& slot = grid.NewCell<UIItemListSlot>();
        slot.InitItem(items[static_cast<size_t>(index)]);
        return &slot.GetNode();
    });
}

void UIItemList::Show(std::string titleText, std::string buttonText, std::vector<RewardItemInfo> itemList,
                      Action resultHandler) {
    onClosed = std::move(resultHandler);
    items = std::move(itemList);
    const size_t count = items.size();
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Success);
    Label_Title->SetText(std::move(titleText));
    confirmButton->label->SetText(std::move(buttonText));
    ResultNoText->GetNode().SetActive(count == 0);
    ResultNoText->SetText(Text(Words::NothingHereYet));
    listGrid->GetNode().SetActive(count > 0);
    // Where there are more, the next one peeps out.
    const float rows = std::min(static_cast<float>(mostRows) + 0.4f, static_cast<float>(count));
    // With mostRows at 6, four items give 4 rows and twenty give 6.4.
    listGrid->GetNode().SetHeight(rows * listGrid->ItemSize().y);
    listGrid->SetCount(static_cast<int>(count), false);
    listGrid->RefreshVisible();
    // Without arguments this is the Show of the base class, called last so that the window appears
    // with its list laid out.
    Show();
}

void UIItemList::ShowTreasureHuntResult(std::vector<RewardItemInfo> boxResults, Action resultHandler) {
    Show(Text(Words::TreasureHuntOver), Text(Words::TakeItAll), std::move(boxResults), std::move(resultHandler));
}
