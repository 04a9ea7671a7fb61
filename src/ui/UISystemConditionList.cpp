#include "ui/UISystemConditionList.h"

#include "core/ConditionCheckSystem.h"
#include "core/Memory.h"
#include "core/Tables.h"
#include "ui/ShowRows.h"
#include "ui/UIControl.h"
#include "ui/UISystemConditionSlot.h"

template class engine::Kind<UISystemConditionList>;

void UIControl::Open_Conditionlist(std::string message, std::string conditionID) {
    UIBasePanel::Create<UISystemConditionList>().ShowList(message, conditionID);
}
void UIControl::Open_ConditionlistOf(std::string message, std::vector<ConditionData::Condition> conditions) {
    UIBasePanel::Create<UISystemConditionList>().Show(message, conditions);
}

void UISystemConditionList::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("MessageText", MessageText)("conditionSlots", conditionSlots);
}

void UISystemConditionList::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
}

void UISystemConditionList::ShowList(std::string message, std::string conditionID) {
    const std::vector<ConditionData::Condition>* conditions = Tables().Conditions.GetData(conditionID);
    if (!conditions) Error("there is no list of conditions " + conditionID);
    Show(std::move(message), conditions ? *conditions : std::vector<ConditionData::Condition>());
}

void UISystemConditionList::Show(std::string message, std::vector<ConditionData::Condition> conditions) {
    MessageText->SetText(std::move(message));
    const ConditionCheckSystem& judge = ConditionCheckSystem::Instance();
    ShowRows(conditionSlots, conditions, [&judge](auto& slot, const ConditionData::Condition& condition) {
        const auto& [type, id, count] = condition;
        slot.InitSlot(judge.CheckCondition(type, id, count), judge.StringCondition(type, id, count));
    });
    Show();
}
