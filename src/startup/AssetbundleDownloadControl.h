#pragma once
#include "core/MonoSingleton.h"
#include "startup/AssetBundleDownloader.h"

class LoadingStatusBar;
class UIDownloadProgress;

// Updates the content of one list and lets the player watch.
class AssetbundleDownloadControl : public MonoSingleton<AssetbundleDownloadControl> {
public:
    enum class LoadingBarUIType { OnlyCurrent = 0, CurrentAndTotal = 1, OnlyTotal = 2 };

    // On the caller's own bars, either of which may be missing; without any a window opens. The handler hears true once
    // everything is there. After a failure FailureText tells the player what it was.
    void AssetDownloadStart(LoadingBarUIType barType, LoadingStatusBar* barCurrent, LoadingStatusBar* barTotal,
                            const std::string& listFileName, std::function<void(bool ok)> resultHandler);
    static int FailureText(); // by its number

private:
    using UPDATE_STATE = AssetBundleDownloader::UPDATE_STATE;
    void Observe(UPDATE_STATE state, const std::string& message);
    void Finish(bool ok);

    std::function<void(bool)> m_ResultHandler;
    Ref<LoadingStatusBar> m_loadingBarCurrent, m_loadingBarTotal; // none where it is not to be used
    Ref<UIDownloadProgress> m_ProgressCanvas;
};
