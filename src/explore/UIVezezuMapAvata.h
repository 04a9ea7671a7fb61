#pragma once
#include "core/Game.h"

class UIGnarletIcon;

// On the map: the player's own explorer, how far it walks on a treasure hunt and how much time it saves on the way.
class UIVezezuMapAvata : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show(); // friends walk along: they are counted first

private:
    void UpdateInfo();
    void OnClickEditAvata();

    Node *avataPanel = nullptr, *retryPanel = nullptr; // one of them shows, once the friends are counted or not
    Button *avataEditButton = nullptr, *retryButton = nullptr;
    UIGnarletIcon* avataGnarIcon = nullptr;
    Label *avataGnarName = nullptr, *treasureHuntStepCount = nullptr, *vezezuReduceTime = nullptr;
};
