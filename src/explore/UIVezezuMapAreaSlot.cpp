/*
 * Fills an area's sign and passes a touch on it, with the area's id, to the callback last given to
 * Init.
 */
#include "explore/UIVezezuMapAreaSlot.h"

template class engine::Kind<UIVezezuMapAreaSlot>;

void UIVezezuMapAreaSlot::Fields(FieldList& f) {
    f("count", count)("area_name", area_name)("countSlot", countSlot)("areaButton", areaButton);
    f.Name("openSprite", openSprite, "ui/{}").Name("emptySprite", emptySprite, "ui/{}");
}

void UIVezezuMapAreaSlot::Created() {
    areaButton->OnClick([this] {
        // The button is wired before Init brings a callback, and calling an empty std::function
        // would throw.
        if (onClick) onClick(areaID);
    });
}

void UIVezezuMapAreaSlot::Init(std::string id, int openCount, const std::string& areaName,
                               std::function<void(std::string)> onClickArea) {
    areaID = std::move(id);
    onClick = std::move(onClickArea);
    count->SetText(std::to_string(openCount));
    area_name->SetText(areaName);
    countSlot->SetSprite(openCount > 0 ? openSprite : emptySprite);
}
