#pragma once
#include "core/Game.h"

// Keeps the player's fingers away while the game waits. What takes a moment only is not worth a sign of it.
class UILoadingCover : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;

private:
    Node* veil = nullptr;
    Node* mark = nullptr;
    Image* flower = nullptr;
    float age = 0;
    int petal = 0;
};
