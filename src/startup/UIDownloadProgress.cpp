/*
 * Resets both bars, shows those that are asked for, and opens the panel from a scale of 0, handing
 * `done` on to the animation.
 */
#include "startup/UIDownloadProgress.h"

#include "startup/LoadingStatusBar.h"
#include "ui/WindowMoves.h"

template class engine::Kind<UIDownloadProgress>;

void UIDownloadProgress::Fields(FieldList& f) {
    f("mainPanel", mainPanel)("currentBar", DownloadBarCurrent)("totalBar", DownloadBarTotal);
}

void UIDownloadProgress::ShowPanel(bool currentBar, bool totalBar, Action done) {
    DownloadBarCurrent->Init();
    DownloadBarTotal->Init();
    DownloadBarCurrent->GetNode().SetActive(currentBar);
    DownloadBarTotal->GetNode().SetActive(totalBar);
    mainPanel->SetScale(0);
    WindowMoves::ShowWin_Scale(*mainPanel, std::move(done));
}
