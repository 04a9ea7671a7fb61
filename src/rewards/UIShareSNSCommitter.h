#pragma once
#include "core/Memory.h"
#include "ui/UIBasePanel.h"

// A card to show around: the creature in the player's own garden, with its name and the frame of its grade. It goes to
// friends as a picture. The first time that a creature is shown to them is worth a gift, which comes by mail.
class UIShareSNSCommitter : public UIBasePanel {
public:
    void Fields(FieldList& f) override;

    using UIBasePanel::Show;
    // Without `isForceReward` there is a while between one gift and the next. `onCompleteResult` runs after a share
    // that was given one.
    void ShareSNS(GnarType gnarType, std::string gnarId, std::string gnarNo, std::string gnarTitle,
                  std::string gnarName, SpritePtr gnarletSprite, bool isReceived, bool isForceReward,
                  Action onCompleteResult);

protected:
    void OnClose() override;

private:
    void LoadBackgroundImage();
    void OnServerTime(bool synchronised, DateTime now);
    // Minutes until there is a gift again; none left: 0.
    static double CheckPostCooltime(const DateTime& now);
    Task TakeScreenshot(double minutesLeft);
    std::string Question(double minutesLeft) const;
    void ShowConfirmShareSNS(bool confirmed);
    void OnReward(int result);
    void ShareSNSCommit();
    void ShowEndConfirm();
    void OnEndConfirm(bool confirmed);

    Image* GnarletCharacter = nullptr;
    Image* BackgroundUserSet = nullptr;
    Image* BackgroundTableUserSet = nullptr;
    std::vector<Node*> frames; // by grade
    Label* No = nullptr;
    Label* Title = nullptr;
    Label* Name = nullptr;
    Node* minPos = nullptr; // the lower left corner of what is shared, and the upper right one
    Node* maxPos = nullptr;

    Action resultShareSNS;
    GnarType gnarletType = GnarType::Normal;
    std::string gnarletID;
    bool isReceivedReward = false, isForced = false;
    bool isCheckSNSCooltime = false; // a gift may be asked for
    bool isRewarded = false;         // and was given
    std::string takeScreenshot;      // the picture's file
};
