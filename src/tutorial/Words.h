#pragma once

// Texts that only this folder asks for; see core/Words.h.
namespace Words {

inline constexpr int MomoNextDoor = 286;
inline constexpr int ForFree = 9752;
inline constexpr int NewSeedInPot = 291;

} // namespace Words
