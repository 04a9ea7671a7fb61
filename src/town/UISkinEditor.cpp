/*
 * Fills a paged list of skins for the open tab. A tab picks its SkinType from categoryTypeList;
 * None brings up the subclass's own view, while another type loads setDB and sets up the page
 * slider. The page that the slider reports becomes startIndex, and UpdateList draws from there,
 * asking the subclass what is worn.
 */
#include "town/UISkinEditor.h"

#include "core/Memory.h"
#include "town/UISkinEditorSlot.h"
#include "ui/ShowRows.h"
#include "ui/SkinShop.h"
#include "ui/UICategoryToggle.h"
#include "ui/UIThumbPageSlider.h"

void UISkinEditor::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("categoryToggles", categoryToggles)("myInfoPanel", myInfoPanel);
    f("listPanel", listPanel)("pageSlider", pageSlider)("slots", slots);
}

void UISkinEditor::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    for (size_t i = 0; i < categoryToggles.size(); ++i)
        categoryToggles[i]->Init(static_cast<int>(i), [this](int index) { SetPanels(index); });
    pageSlider->onSliderValueChanged = pageSlider->onDragFinish = [this](int page) { OnChangePageNumber(page); };
}

void UISkinEditor::Show() {
    categoryToggles[0]->SetWithoutNotify(true);
    SetPanels(0);
    UIBasePanel::Show();
}

void UISkinEditor::SetPanels(int index) {
    setSkinType = categoryTypeList[static_cast<size_t>(index)];
    const bool isList = setSkinType != SkinType::None;
    myInfoPanel->SetActive(!isList);
    listPanel->SetActive(isList);
    if (!isList) return UpdateMyInfo();
    setDB = SkinShop::Listed(setSkinType);
    // Rounded up, so a last page that is partly full counts: 13 skins in 6 slots give (13 + 5) / 6
    // = 3 pages.
    const int pages = static_cast<int>((setDB.size() + slots.size() - 1) / slots.size());
    pageSlider->SetPageCount(pages, 1, false);
}

void UISkinEditor::OnChangePageNumber(int page) {
    // Pages count from 1: with 6 slots, page 3 starts at index 12.
    startIndex = slots.size() * static_cast<size_t>(page - 1);
    UpdateList();
}

void UISkinEditor::UpdateList() {
    const std::string day = Worn(setSkinType, true), night = Worn(setSkinType, false);
    auto show = [&](UISkinEditorSlot& slot, const DataRow& skin) {
        // One skin may be worn by day and by night at once; either is enough for the frame.
        const bool byDay = skin["item_id"] == day, byNight = skin["item_id"] == night;
        slot.Set(skin, [this](const DataRow& chosen) { OnClickItem(chosen); });
        slot.SetWorn(byDay, byNight);
        slot.SetFrame(byDay || byNight);
    };
    ShowRows(slots, setDB, show, startIndex);
}
