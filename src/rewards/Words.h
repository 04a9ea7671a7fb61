#pragma once

// Texts that only this folder asks for; see core/Words.h.
namespace Words {

inline constexpr int AskToBuyThis = 29;
inline constexpr int DrawsOneBadge = 90;
inline constexpr int Take = 99;
inline constexpr int PurseDidNotAddUp = 112;
inline constexpr int YouGotIt = 356;
inline constexpr int TimesCount = 357;
inline constexpr int TreasureHuntOver = 433;
inline constexpr int TakeItAll = 435;
inline constexpr int ShareNewFriend = 453;
inline constexpr int AskToShareNextGiftIn = 455;
inline constexpr int GiftsTakenUpToDay = 457;
inline constexpr int TodayIsDay = 458;
inline constexpr int HowToDrawBadge = 517;
inline constexpr int BadgesOwnedAndLeft = 595;
inline constexpr int BagFullLeftBehind = 605;
inline constexpr int UseTickets = 647;
inline constexpr int DrawNow = 648;
inline constexpr int PassTimeLeft = 692;
inline constexpr int SeeTheOdds = 706;
inline constexpr int DaysShort = 727;
inline constexpr int Preview = 763;
inline constexpr int PickEmoticon = 764;
inline constexpr int GotThemAllInstead = 1105;
inline constexpr int AskToChoose = 1108;
inline constexpr int FamilyFromEachSeed = 1109;
inline constexpr int AllSeedsOwned = 1110;
inline constexpr int NotTimeForGift = 1111;
inline constexpr int SeedOwnedAlready = 1113;
inline constexpr int AskToShareForGift = 3001;
inline constexpr int Lovely = 3005;
inline constexpr int AskToShareAgain = 3006;
inline constexpr int QuestNotDone = 3040;
inline constexpr int ForRoyalGardeners = 3041;
inline constexpr int AreYouEnjoyingIt = 4003;
inline constexpr int AskForReview = 4004;
inline constexpr int IWill = 4005;
inline constexpr int NoThanks = 4006;
inline constexpr int ThanksForTelling = 4007;
inline constexpr int NotSoMuch = 4008;
inline constexpr int YesIAm = 4009;
inline constexpr int NewFriendFound = 9580;
inline constexpr int GrownTimesRareMayCall = 9581;
inline constexpr int BestFriendsNow = 9589;
inline constexpr int TakeTodaysGift = 9786;
inline constexpr int PassNotFound = 10110;

} // namespace Words
