/*
 * Gives names to the numbers of texts, so that code can write Say(Words::PlaceIsEmptyNow) where
 * text 530 is meant. The namespace is the one that core/Words.h uses, so both sets are reached in
 * the same way, and a name defined in both would not compile where both are included. The numbers
 * must agree with the table of texts, while the names matter to the code alone.
 */
#pragma once

// Texts that only this folder asks for; see core/Words.h.
namespace Words {

inline constexpr int LettersAndUnopened = 101;
inline constexpr int FriendNotRemoved = 124;
inline constexpr int NewName = 126;
inline constexpr int LookForFriend = 128;
inline constexpr int GardenersFound = 129;
inline constexpr int NoGardenerOfThatName = 130;
inline constexpr int NoFriendRequests = 133;
inline constexpr int FriendRequests = 134;
inline constexpr int FriendsOfMost = 135;
inline constexpr int NewFriend = 136;
inline constexpr int FriendListFull = 137;
inline constexpr int TheirFriendListFull = 138;
inline constexpr int GotFriendsCan = 139;
inline constexpr int CanSent = 140;
inline constexpr int NobodyLeftToSendTo = 141;
inline constexpr int CansSent = 142;
inline constexpr int CansFromFriends = 143;
inline constexpr int NoGiftsToTake = 144;
inline constexpr int CantCarryMoreCans = 145;
inline constexpr int ChangeName = 166;
inline constexpr int Change = 167;
inline constexpr int SuitsYou = 171;
inline constexpr int YourNameAlready = 172;
inline constexpr int FriendsHelped = 238;
inline constexpr int AskToRemoveFriend = 292;
inline constexpr int LetterReadAlready = 397;
inline constexpr int PlaceIsEmptyNow = 530;
inline constexpr int LetterCopied = 580;
inline constexpr int LettersOfFifty = 725;
// The units for the time that is left. Their numbers are not in a row (756, 757, 758, then 762),
// so none can be computed from another.
inline constexpr int MinutesLeft = 756;
inline constexpr int HoursLeft = 757;
inline constexpr int DaysLeft = 758;
inline constexpr int SecondsLeft = 762;
inline constexpr int YourOwnCode = 1016;
inline constexpr int OneInvitationOnly = 1017;
inline constexpr int UnknownInvitation = 1018;
inline constexpr int ThankedInviter = 1019;
inline constexpr int WhatToCallYou = 1020;
inline constexpr int ShareInvitation = 1028;
inline constexpr int InvitationCopied = 1036;
inline constexpr int RemovingFriendCosts = 3033;
inline constexpr int Remove = 3034;
inline constexpr int TakeGift = 9781;
inline constexpr int ReadLetter = 9782;
inline constexpr int ForFriendsToSee = 10001;
inline constexpr int LeaveWordOut = 10058;

} // namespace Words
