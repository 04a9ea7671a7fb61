/*
 * Gives names to the numbers under which this folder's texts are looked up, so that calls need not
 * carry bare numbers.
 */
#pragma once

// Texts that only this folder asks for; see core/Words.h.
namespace Words {

// These are keys, not a sequence: they have gaps, and a changed value makes the name stand for
// another text. New names can take any place in the list.
inline constexpr int CantReadAccount = 23;
inline constexpr int UnknownID = 24;
inline constexpr int LoginFailed = 25;
inline constexpr int LovelyChoice = 111;
inline constexpr int FriendRequestSent = 131;
inline constexpr int AskedAlready = 132;
inline constexpr int FriendsAlready = 159;
inline constexpr int CantAskThisGardener = 160;
inline constexpr int NotificationsUnchanged = 161;
inline constexpr int PassNotActive = 1115;
inline constexpr int PassGiftTaken = 1116;
inline constexpr int LoginKeyUnknown = 3030;
inline constexpr int ThanksForEventDay = 4001;
inline constexpr int DayAsGardener = 4002;
inline constexpr int NoGardenForAccount = 8008;
inline constexpr int LogIn = 9451;
inline constexpr int OpenOnAnotherDevice = 9498;
inline constexpr int WrongTooOften = 9499;
inline constexpr int DayNumber = 9787;
inline constexpr int ConnectionLost = 9998;

} // namespace Words
