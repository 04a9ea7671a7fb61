#pragma once

// Texts that only this folder asks for; see core/Words.h.
namespace Words {

inline constexpr int DeleteAnyway = 10;
inline constexpr int FourDigits = 187;
inline constexpr int VersionsAndGardener = 244;
inline constexpr int AskToDeleteAccount = 252;
inline constexpr int TypeNumberToDelete = 253;
inline constexpr int DeleteAccount = 254;
inline constexpr int NumberDiffers = 293;
inline constexpr int Coupon = 296;
inline constexpr int TypeCoupon = 297;
inline constexpr int CouponInMailbox = 298;
inline constexpr int CouponEmpty = 299;
inline constexpr int CouponUnknown = 300;
inline constexpr int CouponOfThisEventUsed = 301;
inline constexpr int CouponUsed = 302;
inline constexpr int CouponTooOld = 303;
inline constexpr int AskForFirstDaysGuide = 312;
inline constexpr int HousesAtATime = 450;
inline constexpr int GardenerNumberCopied = 579;
inline constexpr int AskToDownloadAllAgain = 8002;

} // namespace Words
