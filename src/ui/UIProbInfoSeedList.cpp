#include "ui/UIProbInfoSeedList.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "engine/ui/ScrollGrid.h"
#include "ui/UIControl.h"
#include "ui/Words.h"

template class engine::Kind<UIProbInfoSeedList>;

void UIControl::Open_ProbInfoSeedList(std::vector<DrawChance> seeds) {
    UIBasePanel::Create<UIProbInfoSeedList>().Show(seeds);
}

void UIProbInfoSeedList::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("gridView", gridView);
}

void UIProbInfoSeedList::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    gridView->Init(0, [this](engine::ScrollGrid& grid, int index, int, int) {
        const auto& [seed, chance] = seedList[static_cast<size_t>(index)];
        Node& cell = grid.NewCell();
        cell.GetBelow<Label>()->SetText(Format(
            Text(Words::SeedOdds), {seed["group_name"], seed["name"], chance, seed["seed_grade"], seed["discript_1"]}));
        return &cell;
    });
}

void UIProbInfoSeedList::Show(std::vector<DrawChance> seeds) {
    seedList = std::move(seeds);
    gridView->SetCount(static_cast<int>(seedList.size()));
    gridView->RefreshVisible();
    Show();
}
