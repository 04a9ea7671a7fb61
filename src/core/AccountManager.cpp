/*
 * Keeps the key for moving an account, in memory and in local storage, and reports its remaining
 * time once a second. Created reads the stored key and judges it; LoadLoginKeyLocalData then only
 * registers the listener and starts the countdown if the key still holds. A new key replaces both
 * copies, and ForgetLoginKey clears both.
 */
#include "core/AccountManager.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "wire/records/AccountRecords.h"

void AccountManager::Created() {
    MonoSingleton::Created();
    MainSystem& main = MainSystem::Instance();
    loginKey = main.LoadLocal_String(SaveKeyName::LOGINKEY_KEY).value_or("");
    loginKeyExpireTime =
        QorExtensions::ToString2DateTime(main.LoadLocal_String(SaveKeyName::LOGINKEY_EXPIRE_TIME).value_or("")).ToUtc();
    // One that ends a day later than any key can was made while the device's clock was wrong.
    Expired = SecondsLeft() <= 0 || SecondsLeft() > (SettingInt("loginkey_expireday", 7) + 1) * 86400.0;
}

// Negative once the key has run out; both times are UTC, so the time zone doesn't matter.
double AccountManager::SecondsLeft() const { return loginKeyExpireTime.SecondsSince(DateTime::UtcNow()); }

void AccountManager::SetLoginKeyOnGenerate(const response_GetTemporaryLoginKey& result, const Action& callback) {
    loginKey = result.TemporaryLoginKey;
    loginKeyExpireTime = DateTime::UtcNow().AddDays(result.DaysToExpire);
    MainSystem& main = MainSystem::Instance();
    main.SaveLocal_String(SaveKeyName::LOGINKEY_KEY, loginKey);
    main.SaveLocal_String(SaveKeyName::LOGINKEY_EXPIRE_TIME, QorExtensions::ToDateTime2String(loginKeyExpireTime));
    Expired = false;
    StartCountdown();
    if (callback) callback();
}

void AccountManager::LoadLoginKeyLocalData(Countdown callback) {
    report = std::move(callback);
    // The countdown rests while the screen is closed, so the time is checked again. A key that
    // Created has refused stays refused.
    Expired = Expired || SecondsLeft() <= 0;
    if (!Expired) return StartCountdown();
    if (report) report(Text(Words::NoLoginKey), true);
}

void AccountManager::StopUpdateLoginKeyInfo() {
    countdown.Stop();
    report = {};
}

void AccountManager::ForgetLoginKey() {
    countdown.Stop();
    loginKey.clear();
    loginKeyExpireTime = {};
    Expired = true;
    MainSystem::Instance().DeleteLocal_String(SaveKeyName::LOGINKEY_KEY);
    MainSystem::Instance().DeleteLocal_String(SaveKeyName::LOGINKEY_EXPIRE_TIME);
    // The listener stays registered, so a key made while the screen is open is counted down there
    // at once.
    if (report) report(Text(Words::NoLoginKey), true);
}

void AccountManager::StartCountdown() {
    // Stopped first, so that only one countdown reports at a time.
    countdown.Stop();
    countdown = Start(CountDown());
}

Task AccountManager::CountDown() {
    // The first line comes also for a key that ends at once.
    do {
        if (report) {
            // The cast drops the fraction: 59.9 seconds left are shown as 59.
            MainSystem::TimeParts left = MainSystem::SplitSeconds(static_cast<int>(SecondsLeft()));
            report(Format(Text(Words::LoginKeyTimeLeft), {loginKey, left.days, left.hours, left.minutes, left.seconds}),
                   false);
        }
        co_await Seconds(1);
    } while (SecondsLeft() > 0);
    Expired = true;
    if (report) report(Text(Words::NoLoginKey), true);
}
