/*
 * Gives names to the numbers of texts, which code hands to Text, as UITimeShow does with
 * MinuteUnit and HourUnit.
 */
#pragma once

// Texts that only this folder asks for; see core/Words.h.
namespace Words {

inline constexpr int LeaveTheGarden = 28;
inline constexpr int NumberAndName = 107;
inline constexpr int YouHave = 597;
inline constexpr int ConnectionGone = 645;
inline constexpr int SeedOdds = 711;
inline constexpr int AskForUsualHours = 719;
inline constexpr int MinuteUnit = 759;
inline constexpr int HourUnit = 760;
inline constexpr int PiecesForStarsAndCoins = 820;
// The numbers have gaps: 822 is not among these, so none can be worked out from its neighbour.
inline constexpr int PiecesForStars = 821;
inline constexpr int PiecesForCoins = 823;
inline constexpr int HowToGetIt = 1517;
inline constexpr int GrowSeedToMeet = 1523;
inline constexpr int RareFriend = 1524;
inline constexpr int ToMeetThisFriend = 1525;
inline constexpr int Reset = 3049;
inline constexpr int YoursAskToPutUp = 3081;
inline constexpr int UseItNow = 3082;
inline constexpr int LookAround = 3083;
inline constexpr int Cancel = 9300;

} // namespace Words
