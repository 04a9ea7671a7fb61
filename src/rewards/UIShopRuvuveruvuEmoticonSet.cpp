/*
 * Shows the emoticons of one set, page by page, near the place it was opened from. Show collects
 * the rows and puts up the first page; the pager calls ShowPage for the others. A touched slot
 * gives its item id to the caller and closes the panel, except in a preview, where touches do
 * nothing.
 */
#include "rewards/UIShopRuvuveruvuEmoticonSet.h"

#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "rewards/Openers.h"
#include "rewards/UIShopRuvuveruvuEmoticonSetSlot.h"
#include "rewards/Words.h"
#include "ui/ShowRows.h"
#include "ui/UIPager.h"

template class engine::Kind<UIShopRuvuveruvuEmoticonSet>;

void UIControl::Open_ShopRuvuveruvuEmoticonSet(std::string setId, Vec2 position, bool isPreview,
                                               std::function<void(std::string)> onSelect) {
    UIBasePanel::Create<UIShopRuvuveruvuEmoticonSet>().Show(setId, position, isPreview, onSelect);
}

void UIShopRuvuveruvuEmoticonSet::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("lbl_Subtitle", lbl_Subtitle)("closeButton", closeButton)("slots", slots)("pager", pager);
}

void UIShopRuvuveruvuEmoticonSet::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    pager->onTurn = [this](int page) {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        ShowPage(page);
    };
    for (UIShopRuvuveruvuEmoticonSetSlot* slot : slots)
        slot->onClick = [this](const std::string& itemID) { OnClickSlot(itemID); };
}

void UIShopRuvuveruvuEmoticonSet::Show(const std::string& setID, Vec2 position, bool preview,
                                       std::function<void(std::string)> onSelect) {
    isPreview = preview;
    OnCompleteSelect = std::move(onSelect);
    lbl_Subtitle->SetText(Text(preview ? Words::Preview : Words::PickEmoticon, "Emoticons"));
    PlaceAt(position);
    datas = Tables().EquipData.Find("type", "2");
    // Keeps the set's own row along with the rows that name it as their set.
    std::erase_if(datas, [&](const DataRow& row) { return row["item_id"] != setID && row["set_id"] != setID; });
    ShowPage(1);
    Show();
}

// As near as the screen's edges let it.
void UIShopRuvuveruvuEmoticonSet::PlaceAt(Vec2 position) {
    constexpr float margin = 30;
    // The room each way from the middle: a width of 1000 with a panel of 600 leaves 200, less the
    // margin 170, so a wish for 300 becomes 170. A panel too big gives a negative, which within
    // turns into 0, and it sits in the middle.
    const Vec2 free = (GetNode().Size() - mainPanel->Size()) / 2 - Vec2{margin, margin};
    auto within = [](float value, float most) { return std::clamp(value, -std::max(most, 0.f), std::max(most, 0.f)); };
    const Vec2 middle = GetNode().WorldPosition();
    mainPanel->SetWorldPosition(middle +
                                Vec2{within(position.x - middle.x, free.x), within(position.y - middle.y, free.y)});
}

void UIShopRuvuveruvuEmoticonSet::ShowPage(int page) {
    // Pages count from 1: with 8 slots, page 2 starts at row 8. The page is read back from the
    // pager after this call.
    pager->Show(page, UIPager::PagesOf(datas.size(), slots.size()));
    ShowRows(
        slots, datas,
        [this](UIShopRuvuveruvuEmoticonSetSlot& slot, const DataRow& emoticon) { slot.Set(emoticon, isPreview); },
        slots.size() * static_cast<size_t>(pager->Page() - 1));
}

void UIShopRuvuveruvuEmoticonSet::OnClickSlot(const std::string& itemID) {
    if (isPreview) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Taken out of the member before the call, so a second touch can't run it again.
    if (auto select = std::exchange(OnCompleteSelect, {})) select(itemID);
    Close();
}
