#pragma once
#include "town/UISkinEditor.h"

class SkinChangeTownBG;
class UITimeSet;
class UITownView;

// Where the player chooses the town's sky and its lane for day and night, and when those begin.
class UISkinEditorTown : public UISkinEditor {
public:
    UISkinEditorTown() : UISkinEditor({SkinType::None, SkinType::TownBG, SkinType::TownFloor}) {}
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;
    void Close() override;

protected:
    void UpdateMyInfo() override;
    std::string Worn(SkinType type, bool isDay) const override;
    void OnClickItem(const DataRow& skin) override;

private:
    void OnChangeComplete();

    UITownView *dayView = nullptr, *nightView = nullptr;
    UITimeSet* theTimeSet = nullptr;
    SkinChangeTownBG* theChangeItem_Town = nullptr;
};
