#pragma once
#include "core/Call.h"

// Fills in an opener with the panel or screen that answers it: that is made, or taken from the pool, and shown with the
// opener's arguments. Stands in the panel's own source:
//
//     template class Opens<UIMail, UIControl::Open_Mail>;
//     template class Opens<UIItemList, UIControl::Open_ItemListTreasureHuntResult,
//     &UIItemList::ShowTreasureHuntResult>;
template <class Panel, auto& opener, auto show = nullptr>
class Opens {
    template <class... Args>
    static bool Fill(Call<void(Args...)>& call) {
        call.does = [](Args... args) {
            Panel& panel = Panel::template Create<Panel>();
            if constexpr (std::is_null_pointer_v<decltype(show)>)
                panel.Show(std::move(args)...);
            else
                (panel.*show)(std::move(args)...);
        };
        return true;
    }
    static inline const bool filled = Fill(opener);
};
