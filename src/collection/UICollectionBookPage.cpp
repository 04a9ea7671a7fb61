/*
 * Runs what the three pages share: chapter, order, filter and the split into sheets. UpdateList
 * has the derived page's CreateList fill dogamList through InsertList, counts the sheets and sets
 * the slider; the slider's report reaches OnChangePageNumber, and ViewList copies that sheet's
 * lines into contents, from which the grid asks FillSlot for cells. Init has to run first, as it
 * sets the book, the callbacks and the saved choices.
 */
#include "collection/UICollectionBookPage.h"

#include "collection/UICollectionBook.h"
#include "collection/Words.h"
#include "core/SeedOf.h"
#include "core/data/QorExtensions.h"
#include "ui/UICategoryToggle.h"
#include "ui/UIThumbPageSlider.h"
#include "ui/UIToggleButtonGroup.h"

void UICollectionBookPage::Fields(FieldList& f) {
    f("sheet", sheet)("grid", grid)("meadow", meadow)("categoryGroup", categoryGroup)("categories", categories);
    f("sortToggle", sortToggle)("collectedToggle", collectedToggle)("pageSlider", pageSlider);
}

void UICollectionBookPage::Init(UICollectionBook& owner) {
    book = &owner;
    // Measured before UpdateList changes the height, which is then set from this value and not
    // from the last one.
    sheetHeight = sheet->Size().y;
    sortToggle->onClick = [this] { OnClickOptionSorting(); };
    collectedToggle->onClick = [this] { OnClickOptionOnlyCollecting(); };
    // Both events share a handler. A second report of the same page costs nothing, as
    // OnChangePageNumber returns at once.
    pageSlider->onSliderValueChanged = pageSlider->onDragFinish = [this](int page) { OnChangePageNumber(page); };
    isSortDESC = Load::LoadBool(options.sort, false);
    isOnlyCollected = Load::LoadBool(options.onlyCollected, false);

    for (size_t i = 0; i < categories.size(); ++i)
        categories[i]->Init(static_cast<int>(i), [this](int index) { OnClickSubCategory(index); });
    // Has to come before the saved chapter is checked, since that check asks whether its tab is
    // active.
    categories[options.organicCategory]->GetNode().SetActive(Tables().OrganicSeedListCount() > 0);
    // The chapter of last time may be gone.
    const auto kept = static_cast<size_t>(Load::LoadInt(options.category));
    if (kept < categories.size() && categories[kept]->GetNode().Active()) categoryIndex = static_cast<int>(kept);

    grid->Init(0, [this](ScrollGrid& cells, int index, int, int) -> Node* {
        const auto line = static_cast<size_t>(index);
        return line < contents.size() ? &FillSlot(cells, contents[line]) : nullptr;
    });
}

// Whoever was mixed from a page of the book is in it at once. The player stays where he was reading.
void UICollectionBookPage::Update() {
    // Before the first list is shown the page number is -1, and there is nothing to refresh.
    // Rebuilding fills the grid again, so the scroll offset is put back afterwards.
    if (nowPageNumber < 1 || !belongings.HaveChanged()) return;
    book->ShowCount(Collected());
    const Vec2 place = grid->Offset();
    UpdateList(nowPageNumber);
    grid->SetOffset(place);
}

void UICollectionBookPage::UpdateContent() {
    book->ShowCount(Collected());
    categoryGroup->CheckToggle(categoryIndex);
    UpdateList();
}

void UICollectionBookPage::RefreshSlots() { grid->RefreshVisible(); }

// Lines under a known key are added behind those already there, so a group can arrive in several
// calls. The map puts the groups in ascending order of key.
void UICollectionBookPage::InsertList(int sortKey, std::vector<DogamLine> lines) {
    std::ranges::move(lines, std::back_inserter(dogamList[sortKey]));
}

std::string UICollectionBookPage::TitleOf(std::string_view group) {
    if (group == gardenGroup) return Text(Words::FindPictureGardening);
    const DataRow seed = SeedOf(group);
    if (!seed) {
        Warn(Format("the book has no place for the group {0}", {group}));
        return "";
    }
    return QorExtensions::ToSeedTitle(seed.Text("discript_1"));
}

void UICollectionBookPage::UpdateList(int page) {
    dogamList.clear();
    CreateList(categoryIndex);
    // Matches no page, so the slider's report counts as new even for the same number, and the
    // sheet appears without the turning motion.
    nowPageNumber = -1;
    const int groups = static_cast<int>(dogamList.size());
    // Rounds up: 5 groups make one sheet, 11 make (11 + 4) / 5 = 3, and none make 0.
    const int sheets = (groups + groupsOfSheet - 1) / groupsOfSheet;
    constexpr float turning = 96; // what the buttons take
    sheet->SetHeight(sheetHeight + (sheets > 1 ? 0 : turning));
    pageSlider->SetPageCount(sheets, page, false);
}

void UICollectionBookPage::OnChangePageNumber(int page) {
    if (page == nowPageNumber) return;
    const bool turns = nowPageNumber > 0, forward = page > nowPageNumber;
    nowPageNumber = page;
    ViewList();
    if (turns) TurnSheet(forward);
}

void UICollectionBookPage::ViewList() {
    sortToggle->SetWithoutNotify(isSortDESC);
    collectedToggle->SetWithoutNotify(isOnlyCollected);
    book->ShowEmpty(dogamList.empty());

    std::vector<const std::vector<DogamLine>*> groups;
    for (const auto& [sortKey, lines] : dogamList) groups.push_back(&lines);
    // Turns round the groups only; within one, the title stays above its lines.
    if (isSortDESC) std::ranges::reverse(groups);
    // With 12 groups, page 3 starts at 10 and takes groups 10 and 11. Without groups the loop's
    // limit is 0, so nothing is copied whatever the page number.
    const auto first = static_cast<size_t>((nowPageNumber - 1) * groupsOfSheet);

    contents.clear();
    for (size_t i = first; i < std::min(groups.size(), first + groupsOfSheet); ++i)
        std::ranges::copy(*groups[i], std::back_inserter(contents));
    grid->SetCount(static_cast<int>(contents.size()), false);
    // Measured after SetCount, because the content's height depends on the lines just set.
    meadow->SetActive(grid->content->Size().y + meadow->Size().y < grid->GetNode().Size().y);
}

// The new sheet comes from the side to which the book is leafed.
void UICollectionBookPage::TurnSheet(bool forward) {
    constexpr float way = 90, time = 0.22f;
    Node& sheet = *grid->content;
    // Ends a turn still under way, so that two do not move the sheet at once. The new one starts
    // 90 to the side, is at 45 when half done and ends at 0; the height is read at each step, so
    // scrolling meanwhile is kept.
    engine::theTweens.Kill(sheet);
    sheet.alpha = 0;
    engine::TweenAlpha(sheet, 1, time);
    const float side = forward ? way : -way;
    engine::theTweens.Add(sheet, time, [&sheet, side](float share, bool) {
        sheet.SetPosition({side * (1 - share), sheet.Position().y});
    });
}

void UICollectionBookPage::OnClickOptionSorting() {
    isSortDESC = !isSortDESC;
    Save::SaveBool(options.sort, isSortDESC);
    // The groups stay the same, so the list is not rebuilt and the page number is kept: page 1 now
    // shows the other end of the chapter.
    ViewList();
}

void UICollectionBookPage::OnClickOptionOnlyCollecting() {
    isOnlyCollected = !isOnlyCollected;
    Save::SaveBool(options.onlyCollected, isOnlyCollected);
    // The filter changes how many groups there are, so the list is built again from page 1.
    UpdateList();
}

void UICollectionBookPage::OnClickSubCategory(int index) {
    if (index == categoryIndex) return;
    categoryIndex = index;
    Save::SaveInt(options.category, index);
    // Virtual, so a page that prepares its data there does so for the new chapter too.
    UpdateContent();
}
