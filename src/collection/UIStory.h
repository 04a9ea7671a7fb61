#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class CharacterEffects;
class UIStoryLog;
class UIStoryNext;
class UIStoryTitle;

// A little theatre that plays a story: a playbill before the curtain, then line after line with up to three creatures
// on the stage, and at the end the other stories of the group.
class UIStory : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // An illustration may follow the story (0: none). The handler runs once, when the player is done with this story.
    void Show(int item_id, int after_illust_id, bool illust_first, Action onDone, bool tutorial);
    void Close() override;

protected:
    void OnClose() override;

private:
    // The playbill, and what the story needs.
    void ShowTitle();
    Task Play();
    void ShowBackground(const SpritePtr& picture);
    void MoveCurtain(bool open, float seconds, Action then = {});

    // Reading.
    void ShowStoryDetail();
    void ShowCharacter(size_t index, const DataRow& line, const std::vector<std::string>& talkerIds);
    void PlayVoice(const DataRow& line);
    Task TypeText(std::string text);
    void OnClickNext();
    void GoTo(int page);
    void OnClickShowLog();

    // The end.
    void ShowFinish();
    void OnShowFinish();
    void OnClickStartNextStory(int id);
    void UnloadAsset();

    Node *characterList = nullptr, *storyPanel = nullptr, *finishPanel = nullptr;
    Node *curtainLeft = nullptr, *curtainRight = nullptr;
    Image* backgroundImage = nullptr;
    std::vector<CharacterEffects*> characters;
    UIStoryTitle* titleCard = nullptr;
    UIStoryNext* nextStories = nullptr;
    UIStoryLog* theLog = nullptr;
    Label *storyTitle = nullptr, *nameText = nullptr, *talkText = nullptr;
    Button *closeButton = nullptr, *finishCloseButton = nullptr, *nextButton = nullptr, *nextButtonWindow = nullptr;
    Button *prevButton = nullptr, *skipButton = nullptr, *logButton = nullptr;

    DataRow getDB;
    DataRows getDetailDB;
    int Story_Page = 0;
    bool story_end = true; // no line can be turned
    int afterIllustId = 0;
    bool isIllustFirst = false, isTutorial = false;
    Action resultHandler;
    TaskHandle typing;
};
