#pragma once
#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// What a date's hours mean: a zone nobody named (the game server's own), UTC, or the device's zone.
enum class DateKind : uint8_t { Unspecified, Utc, Local };

// A calendar date and time of day from year 1 to 9999. Compares by what the calendar shows, whatever the kind; bring
// both to UTC first where they may differ. The default is the minimum date, which stands for "never".
class DateTime {
public:
    DateTime() = default;
    // Parts out of range give the minimum date.
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, int millisecond = 0,
             DateKind kind = DateKind::Unspecified);

    // As Clock::Now tells it. The device's zone may change at any moment: what is kept or compared stays in UTC.
    static DateTime UtcNow();
    // Milliseconds since 1970, UTC; and back. A date of no zone counts as the device's.
    static DateTime FromUnix(int64_t utcMilliseconds);
    int64_t ToUnix() const;
    // 100-nanosecond steps since year 1.
    static DateTime FromTicks(int64_t ticks, DateKind kind = DateKind::Unspecified);
    int64_t Ticks() const { return ticks; }

    DateKind Kind() const { return kind; }
    DateTime ToUtc() const;
    DateTime ToLocal() const;

    int Year() const;
    int Month() const;
    int Day() const;
    int Hour() const;
    int Minute() const;
    int Second() const;
    // 0 is Sunday.
    int WeekDay() const;

    // The same day at midnight.
    DateTime Date() const;
    bool SameDay(const DateTime& other) const { return Date() == other.Date(); }
    // The day as a number: 20240531.
    int DayCode() const;

    // Stay within the calendar.
    DateTime AddMilliseconds(double count) const;
    DateTime AddSeconds(double count) const { return AddMilliseconds(count * 1000); }
    DateTime AddMinutes(double count) const { return AddSeconds(count * 60); }
    DateTime AddHours(double count) const { return AddSeconds(count * 3600); }
    DateTime AddDays(double count) const { return AddSeconds(count * 86400); }
    // Seconds from `earlier` to this, by the calendar.
    double SecondsSince(const DateTime& earlier) const { return static_cast<double>(ticks - earlier.ticks) / 1e7; }

    // Patterns of yyyy MM dd HH mm ss fff; other characters stand for themselves: "yyyyMMddHHmmssfff",
    // "yyyy/MM/dd HH:mm:ss". Reading is strict: every digit of the pattern, nothing else.
    std::string ToText(std::string_view pattern) const;
    static std::optional<DateTime> Parse(std::string_view text, std::string_view pattern);

    // XML Schema's dateTime, "2024-05-31T09:30:00.5+09:00": "Z" gives UTC, an offset the same moment in the device's
    // zone, neither an unspecified date.
    std::string ToXml() const;
    static std::optional<DateTime> FromXml(std::string_view text);

    friend bool operator==(const DateTime& a, const DateTime& b) { return a.ticks == b.ticks; }
    friend std::strong_ordering operator<=>(const DateTime& a, const DateTime& b) { return a.ticks <=> b.ticks; }

private:
    int64_t ticks = 0;
    DateKind kind = DateKind::Unspecified;
};

} // namespace engine
