#pragma once
#include "core/Game.h"

// In the top bar of garden and map while a creature is exploring: the time until it is back, then word that it is. A
// touch leads to the exploration; tickets shorten it from here, too.
class UIVezezuExploreWidget : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;
    void Update() override;

    // Asks the server whether an exploration is under way.
    static void CheckExploreRunning();

private:
    void SetEnable(bool enable);
    Task CorExplorerTimeShow();

    Node* mainPanel = nullptr;
    Vec2 onMap; // how far from its place in the garden it stands there
    Label* label_time = nullptr;
    Button *showExploreButton = nullptr, *reduceTimeButton = nullptr;
    Button* welcomeButton = nullptr; // in place of the time once they are back
    Image* ticketIcon = nullptr;
};
