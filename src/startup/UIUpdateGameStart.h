#pragma once
#include "core/Game.h"

class LoadingStatusBar;

// What the player sees while the game gets ready: three plants that grow with the three parts of the work.
class UIUpdateGameStart : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // "Loading...[7]": tells support where a start got stuck. A number above 0 sets the counter, each call moves it on.
    void SetProgressText(int setStep = 0);

    LoadingStatusBar* Status_Initialize = nullptr;
    LoadingStatusBar* Status_ContentUpdate = nullptr;
    LoadingStatusBar* Status_PreloadingData = nullptr;
    Button* contactButton = nullptr;
    Label* firstVisitText = nullptr; // why it takes a while

private:
    Label* versionText = nullptr;
    Label* progressStateText = nullptr;
    int progressStateStep = 1;
};
