/*
 * Gives names to the numbers under which Text finds a line to show. The namespace is the one of
 * core/Words.h, so a caller that includes both, such as UIStoryTitle.cpp, writes Words::OK and
 * Words::AskToDownloadVoices alike. A name defined in both would not compile there.
 */
#pragma once

// Texts that only this folder asks for; see core/Words.h.
namespace Words {

// The values are keys and not positions: gaps are fine, and a new entry must not shift the others.
// Being inline, each constant may stand in a header that many sources include.
inline constexpr int GnarletBook = 55;
inline constexpr int PictureBook = 56;
inline constexpr int StoryBook = 57;
inline constexpr int PictureBy = 146;
inline constexpr int GrownOfNeeded = 151;
inline constexpr int StoryPicture = 174;
inline constexpr int RarePicture = 175;
inline constexpr int AskToDownloadPicture = 317;
inline constexpr int AskToOpenLab = 353;
inline constexpr int LabIsOpen = 354;
inline constexpr int OneFreeGo = 358;
inline constexpr int FreeIn = 359;
inline constexpr int AskForFreeTurn = 360;
inline constexpr int Mix = 364;
inline constexpr int MixMaterials = 366;
inline constexpr int Needs = 372;
inline constexpr int Sold = 373;
inline constexpr int NeedMoreMaterials = 375;
inline constexpr int YesPlease = 387;
inline constexpr int NotNow = 388;
inline constexpr int NeedMoreTokens = 389;
inline constexpr int SpecialDayPicture = 392;
// UIStoryTitle asks this before a first download and before a renewal.
inline constexpr int AskToDownloadVoices = 402;
inline constexpr int SoldInBundles = 461;
inline constexpr int CollectBadges = 462;
inline constexpr int GiftTakenAlready = 469;
inline constexpr int FewMoreToFind = 471;
inline constexpr int NeedSeed = 533;
inline constexpr int NeedDecoration = 534;
inline constexpr int GiftsForGnarlets = 546;
inline constexpr int GiftsForHome = 547;
inline constexpr int GiftsForTrips = 548;
inline constexpr int GiftsTaken = 549;
inline constexpr int FindItOnTrip = 550;
inline constexpr int FreeTurnReady = 554;
inline constexpr int MachineHasFreeGo = 555;
inline constexpr int NeedBadge = 564;
inline constexpr int MixAgainIn = 608;
inline constexpr int TurnTimes = 611;
inline constexpr int MachineHadToStop = 612;
// Said after a renewal only; a first download goes straight on to the story.
inline constexpr int VoicesAreHere = 615;
inline constexpr int FindPictureGardening = 690;
inline constexpr int GrowsIn = 740;
inline constexpr int Minutes = 741;
inline constexpr int Hours = 742;
inline constexpr int CoinsAtHarvest = 743;
inline constexpr int Harvests = 744;
inline constexpr int AskToGoToNextStory = 842;
inline constexpr int HaveOfNeeded = 1528;
inline constexpr int OddWind = 9755;
inline constexpr int PicturesToOpenLab = 9871;
inline constexpr int OpenLabFirst = 9882;
inline constexpr int OpenIt = 9912;

} // namespace Words
