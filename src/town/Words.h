/*
 * Gives names to the numbers of the town's texts, so that callers don't write bare numbers. The
 * constants are inline, so several sources can include them. Other headers add to the same
 * namespace, so a name must not be taken twice where both are included.
 */
#pragma once

// Texts that only this folder asks for; see core/Words.h.
namespace Words {

inline constexpr int ResidentNotMet = 226;
inline constexpr int RareResident = 342;
inline constexpr int SeedHousesSoFar = 417;
inline constexpr int HouseInTownAlready = 420;
inline constexpr int TownLooksLikeThis = 422;
inline constexpr int CantMoveFurther = 425;
inline constexpr int AskForFirstTown = 426;
inline constexpr int TownNeedsFiveHouses = 427;
inline constexpr int Houses = 429;
inline constexpr int AskToBuySkin = 504;
inline constexpr int BuySkin = 514;
inline constexpr int Choose = 601;
inline constexpr int EmptyPlotOfMost = 678;
inline constexpr int EmptyPlot = 679;
inline constexpr int MostEmptyPlots = 680;
inline constexpr int WindTakesRest = 681;
inline constexpr int OneInsteadOfOther = 721;
inline constexpr int HouseNotFinished = 3057;
inline constexpr int Small = 3058;
inline constexpr int Medium = 3059;
inline constexpr int Large = 3060;

} // namespace Words
