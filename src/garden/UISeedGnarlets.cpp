/*
 * Lays out a seed's friends in a grid, which fills each cell from the kept list when it asks for
 * one by index.
 */
#include "garden/UISeedGnarlets.h"

#include "core/MainSystem.h"
#include "ui/UIGnarletIcon.h"

template class engine::Kind<UISeedGnarlets>;

void UISeedGnarlets::Fields(FieldList& f) { f("gnarletGrid", grid).Maybe("gnarletCount", count); }

void UISeedGnarlets::Created() {
    grid->Init(0, [this](ScrollGrid&, int index, int, int) {
        auto& icon = grid->NewCell<UIGnarletIconCondition>();
        icon.Show(gnarlets[static_cast<size_t>(index)], organic);
        return &icon.GetNode();
    });
}

void UISeedGnarlets::Show(const GnarletList& list, bool isOrganic) {
    // Has to come before SetCount: cells are read from this copy by index, so it must already
    // match the new count.
    gnarlets = list.gnarList;
    organic = isOrganic;
    if (count)
        count->SetText(Format("{0} / {1}", {MainSystem::GetCollectedCount(list), static_cast<int>(gnarlets.size())}));
    grid->SetCount(static_cast<int>(gnarlets.size()), false);
}
