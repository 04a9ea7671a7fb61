#pragma once
#include "core/Call.h"

// Fills in an opener with the panel or screen that answers it: that is made, or taken from the pool, and shown with the
// opener's arguments. Stands in the panel's own source:
//
//     static const Opens<UIMail> mail(UIControl::Open_Mail);
//     static const Opens<UIItemList> hunt(UIControl::Open_ItemListTreasureHuntResult,
//     &UIItemList::ShowTreasureHuntResult);
template <class Panel>
struct Opens {
    template <class... Args>
    explicit Opens(Call<void(Args...)>& call) {
        call.does = [](Args... args) { Panel::template Create<Panel>().Show(std::move(args)...); };
    }
    template <class... Args, class Owner, class... Taken>
    Opens(Call<void(Args...)>& call, void (Owner::*show)(Taken...)) {
        call.does = [show](Args... args) { (Panel::template Create<Panel>().*show)(std::move(args)...); };
    }
};
