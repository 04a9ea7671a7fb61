#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// What one part of the garden is to wear; pale when the player doesn't own it.
class UIInteriorSystemSlotApplied : public Component {
public:
    void Fields(FieldList& f) override { f("picture", picture)("button", button); }
    void Created() override;
    void Set(SkinType type, const std::string& skinItemID);

    std::function<void(const DataRow& skin)> onClickResult;

private:
    Image* picture = nullptr;
    Button* button = nullptr;
    DataRow skin;
};
