#include "ui/UIGnarletIcon.h"

static const Kind<UIGnarletIcon> kind("UIGnarletIcon");
static const Kind<UIGnarletIconCondition> conditionKind("UIGnarletIconCondition");
static const Kind<UIGnarletIconShare> shareKind("UIGnarletIconShare");

void UIGnarletIconCondition::Fields(FieldList& f) {
    UIGnarletIcon::Fields(f);
    f("iconLocked", iconLocked);
}

void UIGnarletIconShare::Fields(FieldList& f) {
    UIGnarletIcon::Fields(f);
    f("iconShare", iconShare);
}
