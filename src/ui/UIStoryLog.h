#pragma once
#include "core/Game.h"

// The lines of a story or lesson read so far, to scroll through.
class UIStoryLog : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void ResetLog(); // closed and empty
    // Lines count up from 0; one that was logged before, or skipped, is not added.
    void SetLogText(int index, const std::string& text);
    // Opens at the newest line.
    void ShowLog(Action onCloseResultHandler);
    bool CloseLog(); // whether it was open

private:
    Node* logPanel = nullptr;
    ScrollView* logView = nullptr;
    Label* logText = nullptr;
    Button* closeButton = nullptr;

    int logCount = -1; // the last line logged
    Action onCloseResultHandler;
};
