/*
 * Lists the recipes for one kind of mixed creature and shows how many there are of each kind. The
 * lists come from the last search kept by the search system, so tabs and search share one source.
 * ChangeList copies the list for nowCategory, updates the counts and sizes the grid, which then
 * asks for its rows by index. A MixGnarletType doubles as the index of its tab and its count
 * label, so their order must match the enum.
 */
#include "collection/UICombineLabList.h"

#include "collection/UICombineLabListSlot.h"
#include "collection/UISearchCombine.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/SearchSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "ui/UICategoryToggle.h"
#include "ui/UIToggleButtonGroup.h"

template class engine::Kind<UICombineLabList>;

static const DataRows& Recipes(MixGnarletType kind) {
    return GameSystem::Instance().search->GetLastSearchCombineList(kind);
}

void UICombineLabList::Fields(FieldList& f) {
    f("collectedCount", collectedCount)("tabRow", tabRow)("categories", categories)("categoryCounts", categoryCounts);
    f("searchBar", searchBar)("grid", grid)("emptyText", emptyText);
}

void UICombineLabList::Created() {
    for (size_t i = 0; i < categories.size(); ++i)
        categories[i]->Init(static_cast<int>(i), [this](int index) { OnClickCategory(index); });
    const LocalDB& tables = Tables();
    // Starts on the kind that the first recipe makes. With an empty recipe table the default kind
    // stays.
    if (const DataRows& all = tables.CombineGnar.GnarList; !all.empty())
        nowCategory = QorExtensions::ToMixGnartype(tables.GetGnarletData(GnarType::Mix, all[0]["result_id"])["no"]);
    searchBar->OnChangeSearchEvent = [this] { ChangeList(); };
    grid->Init(0, [this](ScrollGrid& list, int index, int, int) { return OnGetItemByRowColumn(list, index); });
    RefreshCollectionCount();
}

void UICombineLabList::UpdateCategorySprite() { tabRow->CheckToggle(Number(nowCategory)); }

void UICombineLabList::ChangeList() {
    // A copy, so the rows keep their recipes until the next ChangeList even if the search system
    // replaces its list.
    set_combine_list = Recipes(nowCategory);
    for (size_t i = 0; i < categoryCounts.size(); ++i)
        categoryCounts[i]->SetText(std::to_string(Recipes(static_cast<MixGnarletType>(i)).size()));
    searchBar->SetLastSearch();
    emptyText->SetActive(set_combine_list.empty());
    grid->SetCount(static_cast<int>(set_combine_list.size()));
    // The new list can be as long as the old one: going from 12 recipes to 12 others leaves the
    // count alone but changes the rows.
    grid->RefreshVisible();
}

void UICombineLabList::RefreshCollectionCount() {
    collectedCount->SetText(Format(Text(Words::FoundOfAll),
                                   {MainSystem::GetGnarletMixCollectedCount(), MainSystem::GetMixGnarletTotalCount()}));
}

void UICombineLabList::OnClickCategory(int index) {
    const auto category = static_cast<MixGnarletType>(index);
    if (category == nowCategory) return;
    nowCategory = category;
    // The new kind may have fewer recipes, so the list goes back to the top before it is filled.
    grid->SetOffset({});
    ChangeList();
}

Node* UICombineLabList::OnGetItemByRowColumn(ScrollGrid& list, int index) {
    // An index outside the list gives no cell instead of reading past the end.
    if (index < 0 || static_cast<size_t>(index) >= set_combine_list.size()) return nullptr;
    auto& slot = list.NewCell<UICombineLabListSlot>("ItemPrefab");
    slot.UpdateSlot(set_combine_list[static_cast<size_t>(index)]);
    return &slot.GetNode();
}
