/*
 * Binds the loading screen to its layout, prints the build's version and counts the start's steps
 * in a label.
 */
#include "startup/UIUpdateGameStart.h"

#include "core/Memory.h"
#include "startup/ClientVersion.h"
#include "startup/LoadingStatusBar.h"

template class engine::Kind<UIUpdateGameStart>;

void UIUpdateGameStart::Fields(FieldList& f) {
    f("Status_Initialize", Status_Initialize)("Status_ContentUpdate", Status_ContentUpdate);
    f("Status_PreloadingData", Status_PreloadingData)("contactButton", contactButton)("versionText", versionText);
    f("progressStateText", progressStateText)("firstVisitText", firstVisitText);
}

void UIUpdateGameStart::Created() {
    for (LoadingStatusBar* bar : {Status_Initialize, Status_ContentUpdate, Status_PreloadingData}) bar->Init();
    versionText->SetText(Format("v.{0}({1})", {ClientVersion(), Memory::Instance().BuildVersion}));
    // The counter stands at 1, so the label reads [1] here and the next plain call prints [2].
    SetProgressText();
}

void UIUpdateGameStart::SetProgressText(int setStep) {
    if (setStep > 0) progressStateStep = setStep;
    // Prints first, then counts: after a call with 100 the label shows [100], and the next plain
    // call shows [101].
    progressStateText->SetText(Format("Loading...[{0}]", {progressStateStep++}));
}
