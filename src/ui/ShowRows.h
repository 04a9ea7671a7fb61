#pragma once
#include "core/Game.h"

// A fixed row of slots shows a list, or what fits of it from `first` on: `show(slot, row)` fills each slot that has a
// row, and may take the row's place in the list, too. The other slots are hidden.
template <class Slot, class Rows, class Show>
void ShowRows(const std::vector<Slot*>& slots, const Rows& rows, Show show, size_t first = 0) {
    for (size_t i = 0; i < slots.size(); ++i) {
        const size_t row = first + i;
        slots[i]->GetNode().SetActive(row < rows.size());
        if (row >= rows.size()) continue;
        if constexpr (std::is_invocable_v<Show, Slot&, decltype(rows[row]), size_t>)
            show(*slots[i], rows[row], row);
        else
            show(*slots[i], rows[row]);
    }
}
