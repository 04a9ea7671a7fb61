#include "social/UIEquipBadgeSelect.h"

#include "core/BadgePlaces.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "ui/UIControl.h"

template class engine::Kind<UIEquipBadgeSelect>;
template class Opens<UIEquipBadgeSelect, UIControl::Open_EquipBadgeCategory>;

void UIEquipBadgeSelect::Fields(FieldList& f) {
    UIEquipPicker::Fields(f);
    f("lbl_InfoText", lbl_InfoText);
}

void UIEquipBadgeSelect::Show(int categoryType, const std::string& tipString, std::function<void(std::string)> answer) {
    resultHandler = std::move(answer);
    lbl_InfoText->SetText(tipString);
    SetList(BadgePlace(categoryType), OwnedBadges(categoryType), 1);
    Show();
}

DataRows UIEquipBadgeSelect::OwnedBadges(int category) {
    DataRows badges = Tables().EquipData.Find("type", "1");
    std::erase_if(badges, [category](const DataRow& badge) {
        return !MainSystem::CheckEquipItemState(badge) || (category != 0 && badge.Int("type_number") != category);
    });
    return badges;
}

void UIEquipBadgeSelect::Answer(const std::string& itemID) {
    if (auto answer = std::exchange(resultHandler, {})) answer(itemID);
    Close();
}
