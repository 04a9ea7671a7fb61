#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class CharacterEffects;
class UIStoryLog;

// Somebody of the garden explains something: a few short pages with picture and voice, to turn, read again or skip.
class UITutorialMain : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // The pages of that lesson. The callback comes once, with the lesson's id, as soon as the player is through; the
    // panel is still closing then.
    void Show(int tuto_id, std::function<void(int)> onTutorialEnd);
    // The back key closes the log; without one it skips, so that whoever waits for the end goes on.
    void Close() override;

private:
    void ViewDetail();
    void ViewSpeaker(const DataRow& page);
    void OnClickStoryPrev();
    void OnClickStoryNext();
    void OnClickStorySkip();
    void OnClickShowLog();

    Node* panel = nullptr; // the box, hidden behind the log
    Label* label_text = nullptr;
    Label* label_name = nullptr;
    CharacterEffects* characterEffect = nullptr;
    Button* prevButton = nullptr;
    Button* nextButton = nullptr;
    Button* skipButton = nullptr;
    Button* logButton = nullptr;
    Button* nextButtonWindow = nullptr; // a touch anywhere turns the page
    UIStoryLog* theLog = nullptr;

    std::function<void(int)> callbackOnTutorialEnd;
    int nowPage = 0, tutorialID = 0;
    DataRows tutoDB;
    std::string set_tip_msg; // said when it ends on this page; "-" for nothing
    bool ended = false;
};
