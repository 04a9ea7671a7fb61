#pragma once
#include "core/GnarletInfo.h"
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
};

// Somebody who grows from a seed. Until the player has met him he is a guess, with a lock over it while something is
// asked for first. A touch tells about him, or what is asked.
class UIGnarletIconCondition : public UIGnarletIcon {
public:
    void Fields(FieldList& f) override;
    // Of whom nothing is asked, a touch says how to meet him when it `hints`, and otherwise nothing.
    void Show(const GnarletInfo& gnarlet, bool hints);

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
