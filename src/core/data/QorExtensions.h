#pragma once
#include "core/DataError.h"
#include "core/RewardItemInfo.h"
#include "core/data/ClientConsts.h"
#include "engine/base/DateTime.h"
#include "engine/base/Random.h"

// Conversions used everywhere: tables and the server give texts, "-" meaning no value. What is neither that nor a value
// raises DataError. Numbers read and show the same on every device.
struct QorExtensions {
    static int ToInt(std::string_view text, int byDefault = 0);
    static int64_t ToInt64(std::string_view text); // "-" is 0
    static float ToSingle(std::string_view text);  // "-" is no number here
    static double ToDouble(std::string_view text);
    static bool ToBoolean(std::string_view text); // "" and "-" are false
    static bool IsNull(std::string_view text) { return text.empty(); }

    static CurrnecyType ToCurrency(std::string_view text); // "coin", "star" or the number
    static CurrnecyType ToCurrency(int number) { return static_cast<CurrnecyType>(number); }
    static GnarType ToGnartype(std::string_view text) { return static_cast<GnarType>(ToInt(text)); }
    static GnarType ToGnartype(int number) { return static_cast<GnarType>(number); }
    static GnarType ToGnartypeForString(std::string_view word); // "mix", "rare", else normal
    static MixGnarletType ToMixGnartype(std::string_view word); // "special", "event", else mix
    static RewardItemType ToRewardType(std::string_view text) { return static_cast<RewardItemType>(ToInt(text)); }
    static int ToPreview(std::string_view text) { return ToInt(text); }
    // From "type=2, id=15, count=3".
    static RewardItemInfo ToItemInfo(std::string_view text);

    // The day as the number 20240531.
    static int ToDateTime2Today(const engine::DateTime& time) { return time.DayCode(); }
    // The stamp of preferences, "yyyyMMddHHmmssfff" and "Z" behind universal time. An empty text reads as never.
    static std::string ToDateTime2String(const engine::DateTime& time);
    static engine::DateTime ToString2DateTime(std::string_view text);
    // With its dot; "" without one.
    static std::string GetExtension(std::string_view fileName);

    // Texts of the tables write a line break as "/n".
    static std::string ToReplaceNewline(std::string_view text);
    static std::string ToReplaceNewlineWithoutCR(std::string_view text) { return ToReplaceNewline(text); }
    static std::string ToReplaceNoneSpace(std::string_view text);
    static std::string ToDeleteChar13(std::string_view text);
    // What stands before the first bracket.
    static std::string ToSeedTitle(std::string_view text);
    // 12345 as "12.3K".
    static std::string ToLetterK(float number);

    template <class List>
    static List& ToListShuffle(List& list) {
        engine::theRandom.Shuffle(list);
        return list;
    }
};
