/*
 * Lets the player pick a badge for one place of the badge window. The place is turned into a
 * category, which selects the rows for the base class to page through. A tap on a badge or on the
 * reset button ends in Answer, which passes on the id and closes the window.
 */
#include "social/UIEquipBadgeSelect.h"

#include "core/BadgePlaces.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "social/Openers.h"

template class engine::Kind<UIEquipBadgeSelect>;

void UIControl::Open_EquipBadgeSelect(UserData::EquipSlotType slot, std::string tip,
                                      std::function<void(std::string)> onSelect) {
    UIBasePanel::Create<UIEquipBadgeSelect>().Show(BadgeCategory(slot), tip, onSelect);
}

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
    // Category 2, say, keeps the owned badges whose type_number is 2; category 0 skips that test
    // and keeps all that are owned.
    std::erase_if(badges, [category](const DataRow& badge) {
        return !MainSystem::CheckEquipItemState(badge) || (category != 0 && badge.Int("type_number") != category);
    });
    return badges;
}

void UIEquipBadgeSelect::Answer(const std::string& itemID) {
    // Emptying the handler first means that a second tap while the window closes gives no second
    // answer.
    if (auto answer = std::exchange(resultHandler, {})) answer(itemID);
    Close();
}
