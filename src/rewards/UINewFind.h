#pragma once
#include "core/Memory.h"
#include "ui/UIBasePanel.h"

class AtlasImage;
class ScaleAnimationObject;

// Celebrates what the player has just got: a creature with its full picture and voice, or anything else with its icon
// and number. Every reward ends here.
class UINewFind : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // Opens once the picture is there, or can't be had. `onClose` runs when closing starts, and so may open the next.
    void Show(NewGnarletType form, GnarType type, int gnarletId, bool useSprinkler, Action onClose);
    // `onSkip` takes the place of `onClose` when the player skips what would follow.
    void ShowWithReward(RewardItemType type, std::string itemId, int count, bool useSkipButton, Action onClose,
                        Action onSkip);
    void Close() override;
    void ForceClose() override;

protected:
    void OnClose() override;

private:
    // Empties the window for its next content; gives back the close callback that an earlier one still owes.
    Action Renew(Action onClose, Action onSkip);
    void SetGnarletResource(const SpritePtr& sprite);
    void SetTexts(std::string no, std::string title, std::string name);
    // Every card reads alike, whichever text says what happened: that in a small line, then the name, large.
    void ArrangeCard(Label& happened, Label& name);
    void SetRewardContent(RewardItemType type, const std::string& itemId, int count);
    void StartFx();
    Task CorSetVoiceAsset();
    void OnClickShareTwitter();
    void OnClickSkip();
    void CloseAnd(Action then);
    // Lets go of the creature's picture and voice, and gives the garden what a find from its queue is worth.
    void Release();

    Node* loadingPanel = nullptr;
    Button* closeButton = nullptr;
    Node* Object_type_title = nullptr;
    Image* typeIcon = nullptr;
    Label* typeText = nullptr;
    Node* Object_background2 = nullptr; // the wreath behind a creature
    Image* gnarletImage = nullptr;
    AtlasImage* rewardImage = nullptr;
    ScaleAnimationObject* gnarletPop = nullptr;
    ScaleAnimationObject* rewardPop = nullptr;
    ScaleAnimationObject* Object_Fx = nullptr;
    Label* Object_info_no = nullptr;
    Label* Object_info_title = nullptr;
    Label* Object_info_name = nullptr;
    struct Look {
        float fontSize, height;
        Color color;
    } smallLook{}, largeLook{}; // of the card's lines
    Button* shareSNSButton = nullptr;
    Node* shareRewardIcon = nullptr;
    Button* skipButton = nullptr;

    Action resultEventHandler, skipEventHandler;
    bool isGnarletType = false;
    GnarType gnarlet_type = GnarType::Normal;
    int gnarlet_id = 0;
    DataRow getDB; // the creature shown
    bool isRunSprinkler = false;
    AudioClipPtr voice_clip;
    TaskHandle voiceTask;
};
