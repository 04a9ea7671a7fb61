/*
 * Does calendar arithmetic on a single count of 100-nanosecond ticks from the start of year 1,
 * kept with a kind that says which zone its hours mean. Separate parts and parsed text go through
 * TicksOf, which refuses what the calendar does not have, while FromTicks clamps a finished count
 * into the years 1 to 9999. Fields such as the hour are not stored but divided out of the count at
 * each call. Zone offsets come from theClock, so conversions between UTC and local time follow the
 * device's zone as it is at the moment of the call.
 */
#include "engine/base/DateTime.h"

#include <algorithm>
#include <array>
#include <chrono>
#include <cmath>

#include "engine/base/Clock.h"
#include "engine/text/Utf.h"

namespace engine {

namespace {
constexpr int64_t TicksPerMillisecond = 10'000, TicksPerSecond = 10'000'000, TicksPerMinute = 60 * TicksPerSecond,
                  TicksPerDay = 1440 * TicksPerMinute;
// Days from 1 January of year 1 to 1 January 1970, which links ticks to the day count of
// std::chrono.
constexpr int64_t DaysTo1970 = 719'162;
constexpr int64_t LastTick = 3'652'059 * TicksPerDay - 1; // the end of year 9999

// Needs ticks of 0 or more: the division rounds toward zero, so a negative count would land a day
// late.
std::chrono::year_month_day Calendar(int64_t ticks) {
    return std::chrono::sys_days(std::chrono::days(ticks / TicksPerDay - DaysTo1970));
}

int64_t Clamped(int64_t ticks) { return std::clamp<int64_t>(ticks, 0, LastTick); }

struct Parts {
    int year = 1, month = 1, day = 1, hour = 0, minute = 0, second = 0;
    int64_t fraction = 0; // in ticks
};

// Empty where a part is out of range or the day does not exist, such as 30 February. The checks
// come before the conversion to sys_days, which needs a valid month.
std::optional<int64_t> TicksOf(const Parts& p) {
    std::chrono::year_month_day date{std::chrono::year(p.year), std::chrono::month(static_cast<unsigned>(p.month)),
                                     std::chrono::day(static_cast<unsigned>(p.day))};
    auto within = [](int64_t value, int64_t end) { return value >= 0 && value < end; };
    if (p.year < 1 || p.year > 9999 || !date.ok() || !within(p.hour, 24) || !within(p.minute, 60) ||
        !within(p.second, 60) || !within(p.fraction, TicksPerSecond))
        return {};
    int64_t days = std::chrono::sys_days(date).time_since_epoch().count() + DaysTo1970;
    return days * TicksPerDay + ((p.hour * 60 + p.minute) * 60 + p.second) * TicksPerSecond + p.fraction;
}

// Takes exactly `count` digits off the text.
std::optional<int> TakeDigits(std::string_view& text, size_t count) {
    if (text.size() < count) return {};
    int number = 0;
    for (char c : text.substr(0, count)) {
        if (c < '0' || c > '9') return {};
        number = number * 10 + (c - '0');
    }
    text.remove_prefix(count);
    return number;
}

// Takes UTC ticks, because the clock looks the offset up for a moment and not for a reading of
// local time.
int64_t ZoneTicks(int64_t utcTicks) {
    return theClock.ZoneMinutes((utcTicks - DaysTo1970 * TicksPerDay) / TicksPerMillisecond) * TicksPerMinute;
}

// How far the device's own time is ahead of UTC at a moment told in that time.
int64_t ZoneTicksAtLocal(int64_t localTicks) { return ZoneTicks(localTicks - ZoneTicks(localTicks)); }

// Pads with zeros but never cuts: 7 at width 2 gives "07", and 2024 at width 2 stays "2024".
void AppendNumber(std::string& text, int64_t number, size_t width) {
    std::string digits = std::to_string(number);
    text.append(width > digits.size() ? width - digits.size() : 0, '0').append(digits);
}
} // namespace

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, int millisecond, DateKind kind)
    : ticks(TicksOf({year, month, day, hour, minute, second, millisecond * TicksPerMillisecond}).value_or(0)),
      kind(kind) {}

DateTime DateTime::FromTicks(int64_t ticks, DateKind kind) {
    DateTime date;
    date.ticks = Clamped(ticks);
    date.kind = kind;
    return date;
}

DateTime DateTime::FromUnix(int64_t utcMilliseconds) {
    // Clamped while still in milliseconds, so that the multiplication into ticks cannot overflow.
    int64_t first = -DaysTo1970 * 86'400'000, last = first + LastTick / TicksPerMillisecond;
    return FromTicks((std::clamp(utcMilliseconds, first, last) - first) * TicksPerMillisecond, DateKind::Utc);
}

int64_t DateTime::ToUnix() const { return ToUtc().ticks / TicksPerMillisecond - DaysTo1970 * 86'400'000; }

DateTime DateTime::UtcNow() { return FromUnix(theClock.Now()); }

// An unspecified date is converted as if it were local.
DateTime DateTime::ToUtc() const {
    return FromTicks(kind == DateKind::Utc ? ticks : ticks - ZoneTicksAtLocal(ticks), DateKind::Utc);
}

// Only a UTC date has its hours moved; an unspecified one keeps them and is merely marked as
// local.
DateTime DateTime::ToLocal() const {
    return FromTicks(kind == DateKind::Utc ? ticks + ZoneTicks(ticks) : ticks, DateKind::Local);
}

int DateTime::Year() const { return static_cast<int>(Calendar(ticks).year()); }
int DateTime::Month() const { return static_cast<int>(static_cast<unsigned>(Calendar(ticks).month())); }
int DateTime::Day() const { return static_cast<int>(static_cast<unsigned>(Calendar(ticks).day())); }
int DateTime::Hour() const { return static_cast<int>(ticks / (60 * TicksPerMinute) % 24); }
int DateTime::Minute() const { return static_cast<int>(ticks / TicksPerMinute % 60); }
int DateTime::Second() const { return static_cast<int>(ticks / TicksPerSecond % 60); }
// Day 0, 1 January of year 1, is a Monday, hence the 1 added to make Sunday 0.
int DateTime::WeekDay() const { return static_cast<int>((ticks / TicksPerDay + 1) % 7); }

DateTime DateTime::Date() const { return FromTicks(ticks - ticks % TicksPerDay, kind); }
int DateTime::DayCode() const { return (Year() * 100 + Month()) * 100 + Day(); }

DateTime DateTime::AddMilliseconds(double count) const {
    // A count beyond the calendar's whole length is cut to it first, so that neither the rounding
    // nor the sum leaves the range of int64_t; FromTicks then clamps the date itself.
    double most = static_cast<double>(LastTick) / TicksPerMillisecond;
    return FromTicks(ticks + std::llround(std::clamp(count, -most, most) * TicksPerMillisecond), kind);
}

std::string DateTime::ToText(std::string_view pattern) const {
    std::string text;
    for (size_t at = 0; at < pattern.size();) {
        char letter = pattern[at];
        // A run of the same letter is one field, and its length the width: "yyyyMMdd" falls into
        // runs of 4, 2 and 2.
        size_t end = std::min(pattern.find_first_not_of(letter, at), pattern.size()), width = end - at;
        at = end;
        switch (letter) {
        case 'y':
            AppendNumber(text, Year(), width);
            break;
        case 'M':
            AppendNumber(text, Month(), width);
            break;
        case 'd':
            AppendNumber(text, Day(), width);
            break;
        case 'H':
            AppendNumber(text, Hour(), width);
            break;
        case 'm':
            AppendNumber(text, Minute(), width);
            break;
        case 's':
            AppendNumber(text, Second(), width);
            break;
        case 'f': {
            // The fraction is written as all seven digits and then cut from the left, so it is
            // truncated and not rounded: half a second is "5000000", and "fff" takes "500".
            std::string fraction;
            AppendNumber(fraction, ticks % TicksPerSecond, 7);
            text.append(fraction, 0, width);
            break;
        }
        default:
            text.append(width, letter);
        }
    }
    return text;
}

std::optional<DateTime> DateTime::Parse(std::string_view text, std::string_view pattern) {
    Parts parts;
    for (size_t at = 0; at < pattern.size();) {
        char letter = pattern[at];
        size_t end = std::min(pattern.find_first_not_of(letter, at), pattern.size()), width = end - at;
        at = end;
        if (std::string_view("yMdHmsf").find(letter) == std::string_view::npos) {
            // The text must show the literal at least as often as the pattern does; where it is
            // all that character, the search gives npos, which is not below the width.
            if (text.size() < width || text.find_first_not_of(letter) < width) return {};
            text.remove_prefix(width);
            continue;
        }
        std::optional<int> number = TakeDigits(text, width);
        if (!number) return {};
        switch (letter) {
        case 'y':
            parts.year = *number;
            break;
        case 'M':
            parts.month = *number;
            break;
        case 'd':
            parts.day = *number;
            break;
        case 'H':
            parts.hour = *number;
            break;
        case 'm':
            parts.minute = *number;
            break;
        case 's':
            parts.second = *number;
            break;
        default:
            parts.fraction = *number;
            // Scales the digits read up to ticks: "5" for "f" and "500" for "fff" both become
            // 5,000,000.
            for (size_t i = width; i < 7; ++i) parts.fraction *= 10;
        }
    }
    std::optional<int64_t> ticks = TicksOf(parts);
    // Text left over after the pattern is an error. Parts that the pattern does not name keep
    // their defaults, so "HH:mm" gives a time on 1 January of year 1.
    if (!text.empty() || !ticks) return {};
    return FromTicks(*ticks);
}

std::string DateTime::ToXml() const {
    std::string text = ToText("yyyy-MM-ddTHH:mm:ss");
    if (ticks % TicksPerSecond) {
        text += ToText(".fffffff");
        // Half a second goes from ".5000000" to ".5". The fraction is not zero here, so a digit
        // always stays behind the point.
        text.erase(text.find_last_not_of('0') + 1);
    }
    if (kind == DateKind::Utc) text += 'Z';
    if (kind == DateKind::Local) {
        int64_t minutes = ZoneTicksAtLocal(ticks) / TicksPerMinute;
        // The sign is taken from the whole offset, since the hours alone would lose it: -30
        // minutes must become "-00:30".
        text += minutes < 0 ? '-' : '+';
        AppendNumber(text, std::abs(minutes) / 60, 2);
        text += ':';
        AppendNumber(text, std::abs(minutes) % 60, 2);
    }
    return text;
}

std::optional<DateTime> DateTime::FromXml(std::string_view text) {
    constexpr std::string_view date = "yyyy-MM-dd", moment = "yyyy-MM-ddTHH:mm:ss";
    text = Trim(text);
    bool timed = text.size() > date.size() && text[date.size()] == 'T';
    size_t length = timed ? moment.size() : date.size();
    std::optional<DateTime> result = Parse(text.substr(0, length), timed ? moment : date);
    if (!result) return {};
    // Parse has matched the full length by now, so the text has at least that many characters to
    // remove.
    text.remove_prefix(length);

    if (timed && text.starts_with('.')) {
        text.remove_prefix(1);
        size_t digits = std::min(text.find_first_not_of("0123456789"), text.size());
        if (digits == 0) return {};
        int64_t unit = TicksPerSecond;
        // The first digit counts 1,000,000 ticks, the seventh 1. After that the unit is 0, so
        // further digits are accepted but add nothing.
        for (char c : text.substr(0, digits)) result->ticks += (c - '0') * (unit /= 10);
        text.remove_prefix(digits);
    }

    if (text.empty()) return result;
    if (text == "Z") return FromTicks(result->ticks, DateKind::Utc);
    // The text is not empty here, so its first character can be read and removed; an unknown sign
    // is refused below.
    int sign = text[0] == '+' ? 1 : text[0] == '-' ? -1 : 0;
    text.remove_prefix(1);
    std::optional<int> hours = TakeDigits(text, 2);
    if (!sign || !hours || !text.starts_with(':')) return {};
    text.remove_prefix(1);
    std::optional<int> minutes = TakeDigits(text, 2);
    // Offsets go up to 14:00 either way, the limit of XML Schema.
    if (!minutes || !text.empty() || *minutes > 59 || *hours * 60 + *minutes > 14 * 60) return {};
    // The offset is how far the text's zone is ahead of UTC, so it is subtracted: 09:30 at +09:00
    // is 00:30 UTC, which then becomes the device's local time.
    return FromTicks(result->ticks - sign * (*hours * 60 + *minutes) * TicksPerMinute, DateKind::Utc).ToLocal();
}

} // namespace engine
