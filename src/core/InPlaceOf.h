#pragma once
#include <functional>
#include <type_traits>

// What a test has put in the place of a function; the game leaves it empty. Only a function that begins by asking for
// it can be replaced.
template <auto function>
inline std::function<std::remove_pointer_t<decltype(function)>> InPlaceOf;
