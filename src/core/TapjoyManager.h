#pragma once
#include "core/MonoSingleton.h"

// The first offerwall, and what the game counts and reports. Only builds for players send anything.
class TapjoyManager : public MonoSingleton<TapjoyManager> {
public:
    void Created() override;

    // For the offerwall and crash reports: the player's public code, never a key.
    void Tapjoy_SetUserID(const std::string& userCode);
    void Tapjoy_SetUserLevel(int level);
    // See AnalyticsEventKey; without a value name the event goes alone.
    void Tapjoy_TrackEvent(std::string_view eventName, std::string_view valueName = "", int64_t value = 0);
    // A failed request or its like, for the crash report.
    void Error_Tracking(const std::string& error);

    void Tapjoy_ShowPlacement(const std::string& placement);
    void Tapjoy_ShowVideoReward();

private:
    void OnDismissed(const std::string& placement);
};
