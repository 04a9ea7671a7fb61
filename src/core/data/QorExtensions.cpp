/*
 * Converts texts of tables and the server into numbers, enum values, items and time stamps, and
 * reshapes texts for display. The strict conversions pass the parser's optional result through
 * Required, which raises an error quoting the text when it is empty. The word conversions for gnar
 * types fall back to a default instead.
 */
#include "core/data/QorExtensions.h"

#include "engine/text/Format.h"
#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"

namespace {

constexpr const char* stamp = "yyyyMMddHHmmssfff";

template <class Value>
Value Required(std::optional<Value> value, std::string_view text, const char* kind) {
    if (!value) throw DataError("'" + std::string(text) + "' is no " + kind);
    return *value;
}

} // namespace

int QorExtensions::ToInt(std::string_view text, int byDefault) {
    return text == "-" ? byDefault : Required(engine::ParseInt(text), text, "whole number");
}

int64_t QorExtensions::ToInt64(std::string_view text) {
    return text == "-" ? 0 : Required(engine::ParseInt64(text), text, "whole number");
}

float QorExtensions::ToSingle(std::string_view text) { return Required(engine::ParseFloat(text), text, "number"); }

double QorExtensions::ToDouble(std::string_view text) { return Required(engine::ParseDouble(text), text, "number"); }

// The empty text and "-" are settled before parsing, so they give false instead of an error.
bool QorExtensions::ToBoolean(std::string_view text) {
    return !text.empty() && text != "-" && Required(engine::ParseBool(text), text, "True or False");
}

// Other texts go through ToInt, so "-" becomes the currency numbered 0. The number is not compared
// with the known values.
CurrnecyType QorExtensions::ToCurrency(std::string_view text) {
    if (text == "coin") return CurrnecyType::Coin;
    if (text == "star") return CurrnecyType::Star;
    return ToCurrency(ToInt(text));
}

GnarType QorExtensions::ToGnartypeForString(std::string_view word) {
    return word == "mix" ? GnarType::Mix : word == "rare" ? GnarType::Rare : GnarType::Normal;
}

MixGnarletType QorExtensions::ToMixGnartype(std::string_view word) {
    return word == "special" ? MixGnarletType::SPECIAL : word == "event" ? MixGnarletType::EVENT : MixGnarletType::MIX;
}

// The parts may come in any order, and a missing one counts as 0: "id=15" gives type 0 and count
// 0. Other names are accepted and ignored, but a repeated name raises DataError.
RewardItemInfo QorExtensions::ToItemInfo(std::string_view text) {
    std::map<std::string_view, int> values;
    for (std::string_view piece : engine::Split(text, ',')) {
        std::vector<std::string_view> sides = engine::Split(piece, '=');
        if (sides.size() != 2) throw DataError("'" + std::string(text) + "' is no item");
        int value = ToInt(sides[1]);
        if (!values.emplace(engine::Trim(sides[0]), value).second)
            throw DataError("'" + std::string(text) + "' says something twice");
    }
    return {static_cast<RewardItemType>(values["type"]), values["id"], values["count"]};
}

std::string QorExtensions::ToDateTime2String(const engine::DateTime& time) {
    return time.ToText(stamp) + (time.Kind() == engine::DateKind::Utc ? "Z" : "");
}

engine::DateTime QorExtensions::ToString2DateTime(std::string_view text) {
    if (text.empty()) return {};
    // The rest is parsed without its "Z" and its ticks are then marked as universal time, with no
    // shift of the hours.
    if (text.ends_with('Z'))
        return engine::DateTime::FromTicks(ToString2DateTime(text.substr(0, text.size() - 1)).Ticks(),
                                           engine::DateKind::Utc);
    return Required(engine::DateTime::Parse(text, stamp), text, "time stamp");
}

std::string QorExtensions::GetExtension(std::string_view fileName) {
    size_t dot = fileName.rfind('.');
    // "a.tar.gz" gives ".gz"; a name ending in a dot gives "".
    return dot == std::string_view::npos || dot + 1 == fileName.size() ? "" : std::string(fileName.substr(dot));
}

std::string QorExtensions::ToReplaceNewline(std::string_view text) { return engine::Replace(text, "/n", "\n"); }

std::string QorExtensions::ToReplaceNoneSpace(std::string_view text) { return engine::Replace(text, " ", ""); }

std::string QorExtensions::ToDeleteChar13(std::string_view text) { return engine::Replace(text, "\r", ""); }

std::string QorExtensions::ToSeedTitle(std::string_view text) {
    size_t bracket = text.find('(');
    // "Rose (red)" gives "Rose". A text without a bracket comes back untrimmed.
    return std::string(bracket == std::string_view::npos ? text : engine::Trim(text.substr(0, bracket)));
}

std::string QorExtensions::ToLetterK(float number) {
    // Rounds down to tenths of a thousand: 12999 becomes 129.99, then 129, then "12.9K" and not
    // "13.0K".
    return engine::Format("{0:F1}K", {std::floor(number * 0.01f) * 0.1f});
}
