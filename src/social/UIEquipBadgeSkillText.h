#pragma once
#include "core/Game.h"

// A line of what the player's badges do for him; the mark tells those that he wears.
class UIEquipBadgeSkillText : public Component {
public:
    void Fields(FieldList& f) override { f("skillText", skillText)("equipIcon", equipIcon); }

    Label* skillText = nullptr;
    Node* equipIcon = nullptr;
};
