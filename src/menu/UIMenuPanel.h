#pragma once
#include "ui/UIBaseScene.h"

struct AcquireCouponReward;

// The menu: the way to everything that has no place of its own in the garden, with marks for what waits there. Which
// of its buttons there are is settled when it is made.
class UIMenuPanel : public UIBaseScene {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Show() override;

    void ShowMailCount(int count);
    void CheckCollectionReward();
    void SetCollectionRewardIcon(bool check) { collectRewardAlertImage->SetActive(check); }
    void CheckQuest();

private:
    void BindButtons();
    void HideWhatIsOff();
    static void OnClickCoupon();
    static void UseCouponNumber(bool confirmed, const std::string& code);
    static void OnCompleteUseCoupon(const AcquireCouponReward& reply);
    void OnClickTutorial();
    Task PlayFirstSteps();

    Button *noticeButton = nullptr, *communityButton = nullptr, *inviteButton = nullptr, *mailButton = nullptr,
           *inventoryButton = nullptr, *shopButton = nullptr, *offerWallButton = nullptr, *optionButton = nullptr,
           *accountButton = nullptr, *questButton = nullptr, *collectionRewardButton = nullptr,
           *gameserviceButton = nullptr, *couponButton = nullptr, *staffButton = nullptr, *tutorialButton = nullptr,
           *helpButton = nullptr, *moregamesButton = nullptr;
    Node *mailBadge = nullptr, *collectRewardAlertImage = nullptr, *questAlertImage = nullptr;
    Label* label_mail_count = nullptr;
};
