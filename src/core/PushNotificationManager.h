#pragma once
#include "core/MonoSingleton.h"

// Messages from the game's makers, and reminders that the device shows when something is ready.
class PushNotificationManager : public MonoSingleton<PushNotificationManager> {
public:
    void Created() override;
    void AppFocused(bool focused) override; // what was shown is taken away

    // Into Memory's PushToken.
    void GetPushtoken();
    void EnablePush(int type, bool enable); // 0 by day, 1 by night

    // Replaces the reminder of that kind. While the player does not want any it waits for him to change his mind.
    void SetLocalPush(PushType type, const std::string& title, const std::string& message, int seconds);
    static void DelLocalPush(PushType type);
    static void DelLocalPushes();                       // all kinds
    static bool GetPushSetting(PushType type);          // on unless switched off
    static void SetPushSetting(PushType type, bool on); // also for what runs already
    static std::string PushKeyToString(PushType type);

private:
    void OnTokenReceived(const std::string& token);
};
