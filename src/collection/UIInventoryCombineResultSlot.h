#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class AtlasImage;

// One of the things that combining may give.
class UIInventoryCombineResultSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Show(const DataRow& result, const std::string& chance);

private:
    Label *count = nullptr, *prob = nullptr;
    AtlasImage* icon = nullptr;
};
