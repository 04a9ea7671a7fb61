#pragma once
#include "ui/UIGaugeBar.h"
#include "ui/UIGnarletIcon.h"

// A creature, or another thing asked for, with how much of it there is: a count, a gauge, and a mark once it is enough.
class UIGnarletIconBarCountCheck : public UIGnarletIcon {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void SetChecker(bool enable);
    bool GetChecker() const { return checker && checker->Active(); }
    void SetCountString(const std::string& countString);
    // "33%" and "1/3"; both "100%" once it is enough.
    void UpdateBarPercent(int value, int max);
    void UpdateBarFraction(int value, int max);
    void CompleteBar();

private:
    Node* checker = nullptr;
    Label* count = nullptr;
    UIGaugeBar* rateBar = nullptr;
};
