#pragma once
#include "explore/VezezuRow.h"

// One exploration in the list of an area.
class UIVezezuSlot : public VezezuRow {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    // A touch gives the row back.
    void Init(const DataRow& row, std::function<void(DataRow)> onClick, bool IsVezezuTimeReduceSkill,
              bool IsVezezuPriceSkill, int vipValue);
    void OnClickShowDetail();

private:
    Label* Label_vezezuName = nullptr;
    Label* Label_gnarName = nullptr;
    Button* detailButton = nullptr;
};
