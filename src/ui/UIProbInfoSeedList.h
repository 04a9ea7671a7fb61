#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

namespace engine {
class ScrollGrid;
}

// What a random seed may become, and how likely that is.
class UIProbInfoSeedList : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(DataRows seeds);

private:
    Button* closeButton = nullptr;
    engine::ScrollGrid* gridView = nullptr;
    DataRows seedList;
};
