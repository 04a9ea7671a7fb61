/*
 * Connects the downloader with the progress bars and turns its last state into one answer for the
 * caller. AssetDownloadStart sets the callbacks, picks the bars and starts the download, directly
 * or by way of a window of its own. Observe follows the states, and Finish closes that window and
 * answers. The downloader holds one callback of each kind, so a new start replaces those of the
 * one before.
 */
#include "startup/AssetbundleDownloadControl.h"

#include "core/Memory.h"
#include "core/Words.h"
#include "engine/ui/Layouts.h"
#include "startup/LoadingStatusBar.h"
#include "startup/UIDownloadProgress.h"
#include "startup/Words.h"

void AssetbundleDownloadControl::AssetDownloadStart(LoadingBarUIType barType, LoadingStatusBar* barCurrent,
                                                    LoadingStatusBar* barTotal, const std::string& listFileName,
                                                    std::function<void(bool)> resultHandler) {
    m_ResultHandler = std::move(resultHandler);
    AssetBundleDownloader& downloader = AssetBundleDownloader::Instance();
    // The list's name and the callbacks must be in place before StartUpdate, whose task uses them
    // from its first step.
    downloader.UpdateList_FileName = listFileName;
    downloader.State_Observer = Bound(this, &AssetbundleDownloadControl::Observe);
    downloader.Progress_CurrentAssetBundle = Bound(this, [this](float progress, int64_t) {
        if (m_loadingBarCurrent) m_loadingBarCurrent->Show(progress, "");
    });
    downloader.Progress_AllCounts = Bound(this, [this](int total, int count) {
        // 3 of 12 files give 0.25 and "3/12". The total is not 0 here, since the downloader tells
        // counts only when something is pending.
        if (m_loadingBarTotal)
            m_loadingBarTotal->Show(static_cast<float>(count) / static_cast<float>(total),
                                    Format("{0}/{1}", {count, total}));
    });
    downloader.Progress_CurrentFile = Bound(this, [this](const std::string& name) {
        // Shows the name up to its first dot, "meadow" for "meadow.x.y"; without a dot, substr
        // keeps all of it.
        if (m_loadingBarCurrent) m_loadingBarCurrent->Show(0, name.substr(0, name.find('.')));
    });

    const bool useCurrent = barType != LoadingBarUIType::OnlyTotal, useTotal = barType != LoadingBarUIType::OnlyCurrent;
    auto use = [&](LoadingStatusBar* current, LoadingStatusBar* total) {
        m_loadingBarCurrent = useCurrent ? current : nullptr;
        m_loadingBarTotal = useTotal ? total : nullptr;
    };
    if (barCurrent || barTotal) {
        use(barCurrent, barTotal);
        return downloader.StartUpdate();
    }
    auto& window = engine::theLayouts.Build<UIDownloadProgress>("UIDownloadProgress", theStage.Lasting());
    m_ProgressCanvas = &window;
    use(window.DownloadBarCurrent, window.DownloadBarTotal);
    // With a window of its own the download is not started here but by the callback that is handed
    // to the window.
    window.ShowPanel(useCurrent, useTotal, [] { AssetBundleDownloader::Instance().StartUpdate(); });
    window.DownloadBarCurrent->Ready(1);
    window.DownloadBarTotal->Ready(1);
}

void AssetbundleDownloadControl::Observe(UPDATE_STATE state, const std::string& message) {
    if (!message.empty()) Log(message);
    switch (state) {
    case UPDATE_STATE::Idle:
    case UPDATE_STATE::Updating:
        return;
    case UPDATE_STATE::Init_UpdateList:
        if (m_loadingBarCurrent) m_loadingBarCurrent->Show(0, "Check Update");
        return;
    case UPDATE_STATE::Updating_Complete:
        if (m_loadingBarCurrent) m_loadingBarCurrent->Complete();
        // Whoever lent his own for the total may have more lists to come.
        return Finish(true);
    // The four failures all end here; which one it was can still be read from the downloader's
    // state.
    default:
        return Finish(false);
    }
}

int AssetbundleDownloadControl::FailureText() {
    switch (AssetBundleDownloader::Instance().State()) {
    case UPDATE_STATE::File_Exception:
        return Words::NoRoomOnDevice;
    case UPDATE_STATE::XmlException:
        return Words::DownloadDamaged;
    // Covers an unreachable server and a lost connection, but also states that are no failure, so
    // the text has a meaning only after the handler has heard false.
    default:
        return Words::CantReachGarden;
    }
}

void AssetbundleDownloadControl::Finish(bool ok) {
    if (m_ProgressCanvas) m_ProgressCanvas->ClosePanel();
    m_ProgressCanvas = nullptr;
    // The handler is taken out before it is called. It may thus start the next list from within,
    // and the handler set by that start is not wiped out afterwards.
    if (auto answer = std::exchange(m_ResultHandler, nullptr)) answer(ok);
}
