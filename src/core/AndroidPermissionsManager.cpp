/*
 * Passes permission questions to the engine's `thePermissions` and folds its answers, one per
 * permission, into a single yes or no for the caller.
 */
#include "core/AndroidPermissionsManager.h"

#include "engine/platform/Permissions.h"

using engine::thePermissions;

int AndroidPermissionsManager::GetSDKVersion() { return thePermissions.SystemLevel(); }

bool AndroidPermissionsManager::IsPermissionGranted(const std::string& permission) {
    return thePermissions.Granted(permission);
}

void AndroidPermissionsManager::RequestPermission(std::vector<std::string> permissions,
                                                  std::function<void(bool granted)> done) {
    // Counted before the list is moved away. Two asked and one answer gives false, even if that
    // answer is true; an empty request answered by an empty list gives true.
    const size_t asked = permissions.size();
    thePermissions.Request(std::move(permissions), [asked, done = std::move(done)](const std::vector<bool>& granted) {
        // A service that failed has fewer answers, or none.
        if (done) done(granted.size() == asked && std::ranges::find(granted, false) == granted.end());
    });
}

void AndroidPermissionsManager::OpenSetting() { thePermissions.OpenSettings(); }
