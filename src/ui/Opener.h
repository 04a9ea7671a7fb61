#pragma once
#include "core/Call.h"

// Shows a plain page that says that this place is still to come. `then` runs when the player has gone back.
void ShowComingSoon(const char* opener, std::function<void()> then);

// A call that opens a window or a screen for the player. While nobody has filled it in, a page takes its place and the
// caller is answered when that closes.
template <class Signature>
class Opener;

template <class... Args>
class Opener<void(Args...)> : public Call<void(Args...)> {
    using Base = Call<void(Args...)>;

public:
    // `before` runs ahead of every opening.
    explicit constexpr Opener(const char* name, void (*before)() = nullptr) : Base(name), before(before) {}

    template <class... Given>
    void operator()(Given&&... given) {
        if (before) before();
        if (this->does) return Base::operator()(std::forward<Given>(given)...);
        std::tuple<Args...> all{};
        Base::template Assign<0>(all, std::forward<Given>(given)...);
        ShowComingSoon(this->name, [all = std::move(all)]() mutable {
            bool answered = false;
            std::apply([&](Args&... each) { (Base::Answer(each, answered), ...); }, all);
        });
    }

private:
    void (*before)();
};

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
