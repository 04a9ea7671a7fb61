#include "rewards/UIShopRuvuveruvuEmoticonSet.h"

#include "core/Above.h"
#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "rewards/UIShopRuvuveruvuEmoticonSetSlot.h"
#include "ui/UIControl.h"

static const Kind<UIShopRuvuveruvuEmoticonSet> kind("UIShopRuvuveruvuEmoticonSet");
static const Opens<UIShopRuvuveruvuEmoticonSet> opener(UIControl::Open_ShopRuvuveruvuEmoticonSet);

void UIShopRuvuveruvuEmoticonSet::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("lbl_Subtitle", lbl_Subtitle)("lbl_Page", lbl_Page)("closeButton", closeButton)("slots", slots);
    f("prevPageButton", prevPageButton)("nextPageButton", nextPageButton);
}

void UIShopRuvuveruvuEmoticonSet::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    prevPageButton->OnClick([this] { Turn(-1); });
    nextPageButton->OnClick([this] { Turn(1); });
    for (UIShopRuvuveruvuEmoticonSetSlot* slot : slots)
        slot->onClick = [this](const std::string& itemID) { OnClickSlot(itemID); };
}

void UIShopRuvuveruvuEmoticonSet::Show(const std::string& setID, Vec2 position, bool preview,
                                       std::function<void(std::string)> onSelect) {
    const LocalDB& tables = Tables();
    isPreview = preview;
    OnCompleteSelect = std::move(onSelect);
    lbl_Subtitle->SetText(Text(preview ? 763 : 764, "Emoticons"));
    PlaceAt(position);
    datas = tables.EquipData.Find("type", "2");
    std::erase_if(datas, [&](const DataRow& row) { return row["item_id"] != setID && row["set_id"] != setID; });
    const int perPage = static_cast<int>(slots.size());
    MaxPage = (static_cast<int>(datas.size()) + perPage - 1) / perPage;
    NowPage = 1;
    UpdateList();
    Show();
}

// As near as the screen's edges let it.
void UIShopRuvuveruvuEmoticonSet::PlaceAt(Vec2 position) {
    constexpr float margin = 30;
    const Vec2 free = (GetNode().Size() - mainPanel->Size()) / 2 - Vec2{margin, margin};
    auto within = [](float value, float most) { return std::clamp(value, -std::max(most, 0.f), std::max(most, 0.f)); };
    const Vec2 middle = GetNode().WorldPosition();
    mainPanel->SetWorldPosition(middle +
                                Vec2{within(position.x - middle.x, free.x), within(position.y - middle.y, free.y)});
}

void UIShopRuvuveruvuEmoticonSet::UpdateList() {
    lbl_Page->SetText(Format("{0}/{1}", {NowPage, MaxPage}));
    prevPageButton->SetInteractable(NowPage > 1);
    nextPageButton->SetInteractable(NowPage < MaxPage);
    const size_t first = slots.size() * static_cast<size_t>(NowPage - 1);
    for (size_t i = 0; i < slots.size(); ++i) {
        const bool there = first + i < datas.size();
        slots[i]->GetNode().SetActive(there);
        if (there) slots[i]->Set(datas[first + i], isPreview);
    }
}

void UIShopRuvuveruvuEmoticonSet::Turn(int pages) {
    if (NowPage + pages < 1 || NowPage + pages > MaxPage) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    NowPage += pages;
    UpdateList();
}

void UIShopRuvuveruvuEmoticonSet::OnClickSlot(const std::string& itemID) {
    if (isPreview) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (auto select = std::exchange(OnCompleteSelect, {})) select(itemID);
    Close();
}
