#pragma once
#include "core/MonoSingleton.h"

// What the player must allow the game to do.
class AndroidPermissionsManager : public MonoSingleton<AndroidPermissionsManager> {
public:
    static constexpr const char* POST_NOTIFICATIONS = "android.permission.POST_NOTIFICATIONS";

    static int GetSDKVersion();
    static bool IsPermissionGranted(const std::string& permission);
    // Answers once; true when all were granted.
    static void RequestPermission(std::vector<std::string> permissions, std::function<void(bool granted)> done);
    static void OpenSetting();
};
