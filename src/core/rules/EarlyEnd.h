#pragma once
#include <algorithm>
#include <cmath>
#include <cstdint>

// The player need not wait for what takes its time: he can have it now, for stars, or call his explorers back.
namespace EarlyEnd {

// Each step of the time left has its price, one that has begun, too.
inline int Price(int64_t secondsLeft, int minutesOfStep, int priceOfStep) {
    const int64_t step = int64_t{60} * std::max(1, minutesOfStep);
    return static_cast<int>((std::max<int64_t>(0, secondsLeft) + step - 1) / step) * priceOfStep;
}
// Of a trip, whose steps cost the setting "vezezu_complete_price".
inline int TripPrice(int secondsLeft, int priceOfStep) { return Price(secondsLeft, 30, priceOfStep); }

// What explorers who are called back return of their fare; halves go to the even neighbour.
inline int FareBack(int paid, int percent) {
    return static_cast<int>(std::nearbyint(static_cast<float>(percent) * 0.01f * static_cast<float>(paid)));
}

} // namespace EarlyEnd
