#pragma once
#include "core/Game.h"
#include "startup/NoticeLoader.h"

class UILogoSprite;

// The title: the valley, who lives there, the way in, and small buttons for everything around the game. Before the name
// of the game appears, new terms are agreed to and today's news is read.
class UITitleMain : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;

    // How far the way into the garden is: a line with both numbers.
    void ShowDownloadData(int no, int max, int txt);
    void HideDownloadData();
    void OnClickContact();

private:
    void PlayMusic();
    void ShowPicture(bool isDay);
    void CheckNotice();
    void OnNoticeDataLoadComplete(const NoticeLoader::Notices& notices);
    // The player has gone on already: nothing may open over what he does.
    bool IsBusy() const;
    void StartTitleSequence();
    void OnCompleteLoadTexture(const SpritePtr& picture);
    void OnClickLogin();
    void OnClickStartVoiceOnOff();

    Button* loginButton = nullptr;
    Image* obj_bg = nullptr; // the garden's background, for a player who has changed it
    Node* friends = nullptr; // who lives in the valley
    UILogoSprite* titleLogo = nullptr;
    Node* connectServer = nullptr;
    Label* connectServerText = nullptr;
    Gauge* connectServerGauge = nullptr;
    Label* ClientVersionObj = nullptr;
    Label* ContentVersionObj = nullptr;
    // Two rows of the same buttons: beside a download banner, and alone.
    std::vector<Button*> noticeButton, communityButton, contactButton, helpButton;
    Button* startVoiceButton = nullptr;
    Node* ToggleStartVoice = nullptr;
    bool isStartVoice = false;
    Node* UserIllustPanel = nullptr;
    Image* UserIllustImage = nullptr;
};
