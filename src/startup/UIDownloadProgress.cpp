#include "startup/UIDownloadProgress.h"

#include "core/QorExtensions.h"
#include "startup/LoadingStatusBar.h"

static const Kind<UIDownloadProgress> kind("UIDownloadProgress");

void UIDownloadProgress::Fields(FieldList& f) {
    f("mainPanel", mainPanel)("currentBar", DownloadBarCurrent)("totalBar", DownloadBarTotal);
}

void UIDownloadProgress::ShowPanel(bool currentBar, bool totalBar, Action done) {
    DownloadBarCurrent->Init();
    DownloadBarTotal->Init();
    DownloadBarCurrent->GetNode().SetActive(currentBar);
    DownloadBarTotal->GetNode().SetActive(totalBar);
    mainPanel->SetScale(0);
    QorExtensions::ShowWin_Scale(*mainPanel, std::move(done));
}
