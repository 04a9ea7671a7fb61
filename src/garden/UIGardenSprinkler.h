#pragma once
#include "core/ConfirmData.h"
#include "core/PlayerRecords.h"
#include "ui/UIBasePanel.h"

class UIGaugeBar;
class UISystemConfirmCurrencyButton;

// The sprinkler while it fills up: what it does, how long it takes, and what fills or betters it at once.
class UIGardenSprinkler : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;

    using UIBasePanel::Show;
    // `changed` runs after an upgrade or a charge.
    void Show(Action changed);

private:
    void UpdateContent();
    void ShowBadges();
    void ShowButtons();
    void ShowTimeValue();
    double SecondsLeft() const { return loadRainTime.endTime.SecondsSince(DateTime::UtcNow()); }
    void OnClickUpgrade(const ConfirmUseItemData& price);
    void OnClickChargeWater(const ConfirmUseItemData& price);
    void Upgrade(const ConfirmUseItemData& price);
    void Charge(const ConfirmUseItemData& price);
    void Complete();

    Button* cancelButton = nullptr;
    Label* infoTitle = nullptr;
    Label* infoDescript = nullptr;
    UISystemConfirmCurrencyButton* upgradeButton = nullptr;
    UISystemConfirmCurrencyButton* chargingButton = nullptr;
    Button* toSkinButton = nullptr;
    UIGaugeBar* timeBar = nullptr;
    Label* charging_timer_text = nullptr;
    Label* badgeSkillText = nullptr;

    Action resultHandler;
    DataRow getIniItemDB; // its level
    Cooltime loadRainTime;
};
