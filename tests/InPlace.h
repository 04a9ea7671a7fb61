#pragma once
#include "core/InPlaceOf.h"

// Puts something else in the place of a function, for as long as this lives:
//
//     const InPlace<Dialogs::MessageBox> box([&](auto&&...) { ++boxes; });
template <auto function>
class InPlace {
public:
    template <class F>
    explicit InPlace(F does) : before(std::exchange(InPlaceOf<function>, std::move(does))) {}
    ~InPlace() { InPlaceOf<function> = std::move(before); }
    InPlace(const InPlace&) = delete;
    void operator=(const InPlace&) = delete;

private:
    std::remove_reference_t<decltype(InPlaceOf<function>)> before;
};
