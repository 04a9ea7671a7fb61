#pragma once
#include "core/Game.h"

class LoadingStatusBar;

// The window in which a download shows itself where no screen of its own does.
class UIDownloadProgress : public Component {
public:
    void Fields(FieldList& f) override;

    // `done` comes when it has opened.
    void ShowPanel(bool currentBar, bool totalBar, Action done);
    void ClosePanel() { GetNode().Destroy(); }

    LoadingStatusBar* DownloadBarCurrent = nullptr;
    LoadingStatusBar* DownloadBarTotal = nullptr;

private:
    Node* mainPanel = nullptr;
};
