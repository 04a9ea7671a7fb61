/*
 * Gives names to the numbers under which Text() finds its words. The numbers are keys into the
 * text tables, so they have gaps and can't be renumbered here alone. The namespace is shared with
 * core/Words.h, and files such as UpdateGameStart.cpp include both, so a name may stand in only
 * one of them.
 */
#pragma once

// Texts that only this folder asks for; see core/Words.h.
namespace Words {

// CheckBuild shows this as the message and the next one as the button that opens the store's link.
inline constexpr int NewVersion = 1;
inline constexpr int Update = 2;
inline constexpr int AccountBlocked = 18;
inline constexpr int AppVersion = 20;
inline constexpr int OpeningGate = 21;
inline constexpr int PolishingPots = 27;
inline constexpr int ContactUs = 69;
inline constexpr int ReturnToYourGarden = 178;
inline constexpr int AskToLogInWithOwnID = 179;
inline constexpr int NoQuestionForID = 191;
inline constexpr int IDHasFourLetters = 192;
inline constexpr int IDTooShort = 193;
inline constexpr int WriteFourLetters = 194;
inline constexpr int PasswordLetters = 195;
inline constexpr int IDLetters = 196;
inline constexpr int AskToLinkOwnID = 205;
inline constexpr int LinkedGardenIsSafe = 207;
inline constexpr int PasswordsDiffer = 208;
inline constexpr int WriteQuestion = 209;
inline constexpr int IDReady = 212;
inline constexpr int WrongAnswer = 213;
inline constexpr int NewPasswordSet = 214;
inline constexpr int ContentVersion = 243;
inline constexpr int WriteAnswer = 258;
inline constexpr int PaintingRoofs = 261;
inline constexpr int LoginKey = 263;
// Put below the server key in brackets, as {1} of the format in CheckAccount.
inline constexpr int GardenNotRemembered = 268;
// Stands for every account error except an unknown ID, so its words can't name one cause.
inline constexpr int CantCheckAccount = 269;
// The second button of the account question; choosing it deletes the user data.
inline constexpr int ClearDevice = 320;
inline constexpr int AnswersDiffer = 324;
inline constexpr int AskWhetherAccountIsRight = 327;
inline constexpr int AskToStartWithOwnID = 333;
inline constexpr int AskToStartAsGuest = 334;
inline constexpr int ChooseGardenerName = 336;
inline constexpr int CheckNameFirst = 337;
inline constexpr int IDNeedsLetter = 339;
inline constexpr int TickRequiredBoxes = 587;
inline constexpr int GardenOpenedOn = 609;
inline constexpr int CantReachGarden = 622;
inline constexpr int NameTaken = 1021;
// Goes through Format with the download size, so each translation needs {0} where the size
// belongs.
inline constexpr int AskToDownload = 3007;
// The button for an unknown download size; with a known size it is OK from the core list.
inline constexpr int GoOn = 3008;
inline constexpr int GuestGardener = 3014;
inline constexpr int SocialAccount = 3015;
inline constexpr int OwnID = 3016;
inline constexpr int LoginKeyCopied = 3023;
inline constexpr int AskToUnlink = 3024;
inline constexpr int OldKeyStillWorks = 3026;
inline constexpr int PasswordChanged = 3027;
inline constexpr int QuestionChanged = 3028;
inline constexpr int LoginKeyLooksWrong = 3031;
inline constexpr int UseLoginKey = 3032;
inline constexpr int NoAppleID = 8004;
inline constexpr int AskToStartWithApple = 8005;
inline constexpr int AskToLogInWithApple = 8006;
inline constexpr int AskToLinkApple = 8007;
inline constexpr int AppleAccount = 8010;
inline constexpr int AskToLogInWithGooglePlay = 8014;
inline constexpr int AskToLinkGooglePlay = 8015;
inline constexpr int AskToLogInWithGameCenter = 8017;
inline constexpr int AskToLinkGameCenter = 8018;
inline constexpr int AskToStartWithGooglePlay = 8019;
inline constexpr int AskToStartWithGameCenter = 8020;
inline constexpr int GooglePlayAccount = 8021;
inline constexpr int GameCenterAccount = 8022;
inline constexpr int AskForGameServices = 8026;
// Used both for tables that can't be read and for a bundle that can't be loaded, so the words have
// to fit either.
inline constexpr int DownloadDamaged = 9445;
inline constexpr int NoRoomOnDevice = 9446;
inline constexpr int GardenHasNoID = 9730;
inline constexpr int GiveItAnID = 9731;
inline constexpr int LogInAnyway = 9732;

} // namespace Words
