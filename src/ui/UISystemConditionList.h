#pragma once
#include "core/ConditionData.h"
#include "ui/UIBasePanel.h"

class UISystemConditionSlot;

// What has to be done before something opens, with what is done already.
class UISystemConditionList : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void ShowList(std::string message, std::string conditionID); // of the conditions table
    void Show(std::string message, std::vector<ConditionData::Condition> conditions);

private:
    Button* closeButton = nullptr;
    Label* MessageText = nullptr;
    std::vector<UISystemConditionSlot*> conditionSlots;
};
