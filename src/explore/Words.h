/*
 * Gives names to the numbers of texts, which callers hand to Text() for the wording or to Say() to
 * tell the player at once. The numbers rise down the list and none occurs twice, so a clash shows
 * up when a new one is put in its place.
 */
#pragma once

// Texts that only this folder asks for; see core/Words.h.
namespace Words {

inline constexpr int WalkOnceMoreWith = 85;
inline constexpr int OffWeGo = 219;
inline constexpr int NotYet = 220;
inline constexpr int TrailsOpenAllDone = 221;
inline constexpr int ToOpenTrail = 225;
inline constexpr int CompanionsAndMinutes = 229;
inline constexpr int AskToGoWithCompanions = 232;
inline constexpr int RucksackFull = 233;
inline constexpr int TripBegun = 235;
inline constexpr int AskToGiveUpTrip = 239;
inline constexpr int CameHome = 240;
inline constexpr int AskForShortcut = 241;
inline constexpr int HomeSafe = 245;
inline constexpr int CoinsFromTrip = 246;
inline constexpr int StarsFromTrip = 247;
inline constexpr int CreatureFromTrip = 248;
inline constexpr int StoryOpened = 250;
inline constexpr int PictureFound = 251;
inline constexpr int WalkingIn = 266;
inline constexpr int LedBy = 267;
inline constexpr int Steps = 430;
inline constexpr int AskToWalkOnceMore = 440;
inline constexpr int NewWalkers = 447;
inline constexpr int ItemsFromTrip = 596;
inline constexpr int AskToGiveUpForWholeFare = 603;
inline constexpr int AskToGiveUpForPartOfFare = 604;
inline constexpr int UseMap = 649;
inline constexpr int UseStars = 650;
// These are plain ints, and VezezuTickets::Ask takes two of them followed by two other ints, so
// arguments in the wrong order would still compile.
inline constexpr int EachSavesMinutes = 665;
inline constexpr int PackSome = 666;
inline constexpr int AskToGoWithItems = 667;
inline constexpr int OnTheWay = 670;
inline constexpr int UseSome = 676;
// Said both when the way is already over as the question is asked and when a confirmed choice
// comes too late to be sent.
inline constexpr int AlmostThere = 677;
// The answer to a player who owns no tickets; it comes before the time left is looked at.
inline constexpr int NothingToSpeedUp = 683;
inline constexpr int YesWobrin = 684;
inline constexpr int NoWobrin = 685;
inline constexpr int ArrivedAlready = 686;
inline constexpr int StepsInAll = 697;
inline constexpr int OwnSteps = 698;
inline constexpr int StepsFromFriends = 699;
inline constexpr int StepsFromBadge = 700;
inline constexpr int StepsFromPass = 701;
inline constexpr int StepsOfWalker = 702;
inline constexpr int NotYourFriendYet = 750;
inline constexpr int YourOwnExplorer = 755;
inline constexpr int WeAreBack = 9761;
inline constexpr int SomebodyOnTrip = 9942;
inline constexpr int FriendCameAlong = 9957;
inline constexpr int NoTrailOfThatName = 9958;
inline constexpr int ChestsNotHidden = 10060;

} // namespace Words
