#pragma once
#include "ui/UIBaseIcon.h"

// A creature to touch.
class UIGnarletIcon : public UIBaseIcon {
public:
    void SetData(int id, GnarType type) {
        gnarletID = id;
        gnarletType = type;
    }

    int gnarletID = 0;
    GnarType gnarletType = GnarType::Normal;
    std::string conditionID; // of what must be met first, for the screen that answers the touch
};

// With a lock over it while a condition is not met.
class UIGnarletIconCondition : public UIGnarletIcon {
public:
    void Fields(FieldList& f) override;
    void SetLockIcon(bool enable) { iconLocked->SetActive(enable); }

private:
    Node* iconLocked = nullptr;
};

// With a mark while it may still be shared for a reward.
class UIGnarletIconShare : public UIGnarletIcon {
public:
    void Fields(FieldList& f) override;
    void SetShareIcon(bool enable) { iconShare->SetActive(enable); }

private:
    Node* iconShare = nullptr;
};
