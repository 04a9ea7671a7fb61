/*
 * Fills one list row from an exploration's data and hands that data back when the detail button is
 * pressed. Init keeps the row and the handler, and leaves state and price to the methods inherited
 * from VezezuRow.
 */
#include "explore/UIVezezuSlot.h"

#include "core/SoundSystem.h"

template class engine::Kind<UIVezezuSlot>;

void UIVezezuSlot::Fields(FieldList& f) {
    VezezuRow::Fields(f);
    f("Label_vezezuName", Label_vezezuName)("Label_gnarName", Label_gnarName)("detailButton", detailButton);
}

void UIVezezuSlot::Created() {
    detailButton->OnClick([this] { OnClickShowDetail(); });
}

// Whether badges shorten the trip is told on its own page.
void UIVezezuSlot::Init(const DataRow& row, std::function<void(DataRow)> onClick, bool, bool IsVezezuPriceSkill,
                        int vipValue) {
    onClickEvent = std::move(onClick);
    vezezuData = row;
    Label_vezezuName->SetText(row["name"]);
    Label_gnarName->SetText(LeaderText(row));
    ShowState(row);
    ShowPrice(row, {IsVezezuPriceSkill, vipValue});
}

void UIVezezuSlot::OnClickShowDetail() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Until Init has set a handler, a touch only makes its sound.
    if (onClickEvent) onClickEvent(vezezuData);
}
