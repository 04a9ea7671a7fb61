#include "menu/UIStaff.h"

#include "core/Memory.h"
#include "core/QorDataAssetManager.h"
#include "menu/Openers.h"

template class engine::Kind<UIStaff>;
void UIControl::Open_Staff() { UIBasePanel::Create<UIStaff>().Show(); }

void UIStaff::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("list", list)("staffText", staffText)("quitButton", quitButton);
}

void UIStaff::Created() {
    UIBasePanel::Created();
    quitButton->OnClick([this] { Close(); });
    std::string totalText;
    for (const DataRow& row :
         QorDataAssetManager::Instance().LocalizationList(DBNames::STAFF, Memory::Instance().GetLandPath()))
        totalText += row["text"] == "-" ? "\n" : Format("<color=#{0}>{1}</color>\n", {row["color"], row["text"]});
    staffText->SetText(std::move(totalText));
}

void UIStaff::Show() {
    list->SetOffset({});
    UIBasePanel::Show();
}
