#pragma once
#include "core/Game.h"

// In the top bar while a creature is exploring: the time until it is back. A touch leads to the exploration; tickets
// shorten it from here, too.
class UIVezezuExploreWidget : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;

    // Asks the server, and shows itself while an exploration is under way.
    void CheckExploreRunning();
    void SetEnable(bool enable);

private:
    Task CorExplorerTimeShow();

    Node* mainPanel = nullptr;
    Vec2 onMap; // how far from its place in the garden it stands there
    Label* label_time = nullptr;
    Button *showExploreButton = nullptr, *reduceTimeButton = nullptr;
    Image* ticketIcon = nullptr;
    int question = 0; // the last one put to the server; what was decided since then is not undone by its answer
};
