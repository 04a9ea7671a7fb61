/*
 * Lists one area's explorations, narrowed by the search and two saved toggles, and opens the page
 * of a single one. Show takes the area first, since filling the list and opening a page both read
 * areaID. A change of search or toggle leads back to SetVezezuSlots, which rebuilds
 * resultVezezuList and the grid that reads from it.
 */
#include "explore/UIVezezuList.h"

#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/LocalStore.h"
#include "core/Memory.h"
#include "core/SaveKeyName.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "explore/Openers.h"
#include "explore/UISearchVezezu.h"
#include "explore/UIVezezuSlot.h"
#include "explore/VezezuArea.h"
#include "explore/Words.h"
#include "ui/UIToggleButton.h"
#include "ui/UIVipIcons.h"

template class engine::Kind<UIVezezuList>;

void UIControl::Open_VezezuList(std::string areaID, std::string vezezuID) {
    // An id that is no row of the area leads to the area's list instead.
    if (!UIVezezuList::ShowDetailVezezu(areaID, vezezuID)) UIBasePanel::Create<UIVezezuList>().Show(areaID);
}

namespace {

constexpr const char* withoutDone = SaveKeyName::VEZEZU_LIST_OPTION_ONLY_NOT_COMPLETE;
constexpr const char* withoutLocked = SaveKeyName::VEZEZU_LIST_OPTION_ONLY_NOT_LOCKED;

const EquipBadgeSkill& Badges() { return *GameSystem::Instance().badgeSkill; }
std::string AreaName(const std::string& areaID) { return Tables().VezezuData.VezezuMapData[areaID]["area_name"]; }

} // namespace

void UIVezezuList::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("Label_AreaTitle", Label_AreaTitle)("Label_AreaCount", Label_AreaCount);
    f("notCompleteButton", notCompleteButton)("notLockedButton", notLockedButton)("theVIPIcon", theVIPIcon);
    f("skillEffect", skillEffect)("emptyText", emptyText)("theSearch", theSearch)("mLoopGridView", mLoopGridView);
}

void UIVezezuList::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    theSearch->OnChangeSearchEvent = [this] {
        SetVezezuSlots();
        // True asks for the areas only, so the signs are counted anew for the new search without
        // the map being opened again.
        UIControl::Open_VezezuMap(true); // below it
    };
    notCompleteButton->onValueChanged = [this](bool on) { OnClickOption(withoutDone, on); };
    notLockedButton->onValueChanged = [this](bool on) { OnClickOption(withoutLocked, on); };
}

void UIVezezuList::Show(const std::string& area) {
    areaID = area;
    Label_AreaTitle->SetText(AreaName(areaID));
    // Without notice, as onValueChanged would save the value just loaded and fill the list once
    // more for each toggle.
    notCompleteButton->SetWithoutNotify(Load::LoadBool(withoutDone, false));
    notLockedButton->SetWithoutNotify(Load::LoadBool(withoutLocked, false));
    skillEffect->SetActive(Badges().IsVezezuTimeReduceType() || Badges().IsVezezuPriceSkill());
    ShowPass();
    SetVezezuSlots();
    Show();
}

void UIVezezuList::ShowPass() {
    const VezezuPass pass;
    theVIPIcon->GetNode().SetActive(pass.discount > 0);
    if (pass.discount == 0) return;
    theVIPIcon->UpdateVIPIcon(pass.id);
    const std::string words = Setting("vip_vezezu_price_dc_string");
    theVIPIcon->UpdateVIPText(QorExtensions::ToReplaceNewline(Format(words, {pass.discount})));
}

void UIVezezuList::OnClickOption(const char* key, bool on) {
    Save::SaveBool(key, on);
    SetVezezuSlots();
}

void UIVezezuList::SetVezezuSlots() {
    const VezezuArea area(areaID);
    resultVezezuList.clear();
    auto add = [this](const DataRows& rows) {
        std::ranges::copy_if(rows, std::back_inserter(resultVezezuList), UISearchVezezu::Finds);
    };
    add(area.available);
    // Taken before the other groups join, so it counts just the explorations that can be started
    // and pass the search.
    const size_t open = resultVezezuList.size();
    if (!notLockedButton->Value()) add(area.locked);
    if (!notCompleteButton->Value()) add(area.done);

    theSearch->SetLastSearch();
    // The last number is that of all done explorations, even those left out of the list. With 3
    // available, 2 locked and 4 done, all matching the search, and only notCompleteButton on, the
    // text gets 3, 5 and 4.
    Label_AreaCount->SetText(
        Format(Text(Words::TrailsOpenListedDone), {int(open), int(resultVezezuList.size()), int(area.done.size())}));
    emptyText->SetActive(resultVezezuList.empty());
    const bool cheaper = Badges().IsVezezuPriceSkill(), faster = Badges().IsVezezuTimeReduceType();
    auto detail = [this](const DataRow& row) {
        Close();
        ShowDetailVezezu(areaID, row["id"]);
    };
    // The badge flags and the discount are captured by value and shared by all cells, so the
    // callback doesn't lean on locals of this method. The index points into resultVezezuList, so
    // whoever changes that list must call Init again with its new size.
    mLoopGridView->Init(static_cast<int>(resultVezezuList.size()),
                        [=, this, discount = VezezuPass().discount](ScrollGrid& grid, int index, int, int) {
                            auto& slot = grid.NewCell<UIVezezuSlot>();
                            slot.Init(resultVezezuList[static_cast<size_t>(index)], detail, faster, cheaper, discount);
                            return &slot.GetNode();
                        });
    mLoopGridView->ScrollTo(0);
}

// Searches all rows of the area rather than the filtered list, so neither search nor toggles can
// hide the one asked for. It needs no panel, which lets Open_VezezuList try it before creating
// one.
bool UIVezezuList::ShowDetailVezezu(const std::string& areaID, const std::string& vezezuID) {
    // A copy of its own, since the VezezuArea is a temporary that ends with this line, while row
    // points into the rows until the page is opened.
    const DataRows all = VezezuArea(areaID).all;
    const auto row = std::ranges::find(all, vezezuID, [](const DataRow& each) { return std::string(each["id"]); });
    if (row == all.end()) return false;
    UIControl::Open_VezezuDetail(areaID, all, *row, Badges().IsVezezuTimeReduceType(), Badges().IsVezezuPriceSkill(),
                                 AreaName(areaID));
    return true;
}
