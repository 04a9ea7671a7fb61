#pragma once
#include "core/ProbInfomationSystem.h"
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
    void Show(std::vector<DrawChance> seeds);

private:
    Button* closeButton = nullptr;
    engine::ScrollGrid* gridView = nullptr;
    std::vector<DrawChance> seedList;
};
