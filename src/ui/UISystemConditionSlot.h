#pragma once
#include "core/Game.h"

// One condition, met or not.
class UISystemConditionSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void InitSlot(bool isCheck, const std::string& conditionText);

private:
    Label* conditionText = nullptr;
    Node* icon_Locked = nullptr;
    Node* icon_Checked = nullptr;
};
