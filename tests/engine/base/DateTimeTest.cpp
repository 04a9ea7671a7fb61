/*
 * Checks calendar arithmetic, time zones and the reading and writing of dates as text and XML.
 * Each test starts in a zone nine hours ahead of UTC, so local results do not depend on the
 * machine. Bad input is tried beside good input, because the readers must refuse a date and not
 * repair it.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

#include "engine/base/DateTime.h"

using namespace engine;

namespace {
struct InSeoul : testing::Test {
    InSeoul() {
        // The sign in TZ counts the other way round: -9 means nine hours ahead. As this runs
        // before each test, a zone changed by one does not reach the next.
        setenv("TZ", "KST-9", 1);
        tzset();
    }
};
} // namespace

using DateTimes = InSeoul;

TEST_F(DateTimes, KnowTheCalendar) {
    DateTime leap(2024, 2, 28, 23, 59, 59, 999);
    // One millisecond carries over from the seconds to the day, and 2024 has a 29 February to land
    // on.
    EXPECT_EQ(leap.AddMilliseconds(1), DateTime(2024, 2, 29));
    EXPECT_EQ(leap.AddDays(2).DayCode(), 20240301);
    EXPECT_EQ(DateTime(2024, 2, 29).WeekDay(), 4);
    // A day that does not exist gives the default date, which is also where going back from the
    // start ends. At the far end the year stays at 9999.
    EXPECT_EQ(DateTime(2023, 2, 29), DateTime());
    // Ticks are 100 nanoseconds long and count from the year 1.
    EXPECT_EQ(DateTime(1970, 1, 1).Ticks(), 621355968000000000);
    EXPECT_EQ(DateTime().AddDays(-1), DateTime());
    EXPECT_EQ(DateTime(9999, 12, 31).AddDays(1e9).Year(), 9999);
    EXPECT_TRUE(leap.SameDay(DateTime(2024, 2, 28)));
}

TEST_F(DateTimes, MoveBetweenZones) {
    DateTime utc = DateTime::FromUnix(1'700'000'000'123);
    EXPECT_EQ(utc.ToText("yyyy/MM/dd HH:mm:ss"), "2023/11/14 22:13:20");
    // 22:13 and nine hours make 07:13 on the next day.
    EXPECT_EQ(utc.ToLocal().ToText("yyyyMMddHHmmssfff"), "20231115071320123");
    EXPECT_EQ(utc.ToLocal().ToUnix(), 1'700'000'000'123);
    // A date made from plain numbers is taken as local time.
    EXPECT_EQ(DateTime(2023, 11, 15, 7, 13, 20, 123).ToUnix(), 1'700'000'000'123);
    setenv("TZ", "UTC-1", 1); // he has landed
    // The new zone is one hour ahead and is noticed without a call of tzset here.
    EXPECT_EQ(utc.ToLocal().Hour(), 23);
}

TEST_F(DateTimes, ReadStrictly) {
    DateTime date(2024, 5, 31, 9, 30, 1, 45);
    EXPECT_EQ(DateTime::Parse(date.ToText("yyyyMMddHHmmssfff"), "yyyyMMddHHmmssfff"), date);
    // This format has no milliseconds, so the result is 45 ms earlier than the date above.
    EXPECT_EQ(DateTime::Parse("2024/05/31 09:30:01", "yyyy/MM/dd HH:mm:ss"), date.AddMilliseconds(-45));
    // Refused are a month of one digit, a blank at the end, 30 February, hour 24 and the wrong
    // separators.
    for (const char* bad : {"2024/5/31 09:30:01", "2024/05/31 09:30:01 ", "2024/02/30 09:30:01", "2024/05/31 24:00:00",
                            "2024-05-31 09:30:01", ""})
        EXPECT_FALSE(DateTime::Parse(bad, "yyyy/MM/dd HH:mm:ss")) << bad;
}

TEST_F(DateTimes, TravelInXml) {
    struct Case {
        const char *text, *written;
        DateKind kind;
    };
    // Without a zone the kind stays open, Z means UTC, and an offset is turned into local time:
    // 09:30 at +02:00 is 07:30 UTC and so 16:30 at +09:00. Fractions are written without padding
    // zeros.
    const Case cases[] = {
        {"2024-05-31T09:30:00", "2024-05-31T09:30:00", DateKind::Unspecified},
        {"2024-05-31T09:30:00.5Z", "2024-05-31T09:30:00.5Z", DateKind::Utc},
        {"2024-05-31T09:30:00.1234567+02:00", "2024-05-31T16:30:00.1234567+09:00", DateKind::Local},
        {" 2024-05-31 ", "2024-05-31T00:00:00", DateKind::Unspecified},
        {"0001-01-01T00:00:00", "0001-01-01T00:00:00", DateKind::Unspecified},
    };
    for (const Case& c : cases) {
        std::optional<DateTime> date = DateTime::FromXml(c.text);
        ASSERT_TRUE(date) << c.text;
        EXPECT_EQ(date->ToXml(), c.written);
        EXPECT_EQ(date->Kind(), c.kind) << c.text;
    }
    // A time has to be complete down to the seconds, and a zone must follow directly with all its
    // digits.
    for (const char* bad : {"", "2024-05-31T", "2024-05-31T09:30", "2024-05-31T09:30:00.", "2024-05-31T09:30:00+9",
                            "2024-05-31T09:30:00 Z", "31.05.2024"})
        EXPECT_FALSE(DateTime::FromXml(bad)) << bad;
}
