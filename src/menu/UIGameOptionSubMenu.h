#pragma once
#include "core/Game.h"

// Which of the garden's shortcuts the player wants to see.
class UIGameOptionSubMenu : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;

private:
    struct Shortcut {
        const char* key; // the preference
        Button* button = nullptr;
        Image* icon = nullptr;
        Node* mark = nullptr;
        bool shown = true;
    };
    void UpdateButtons();
    void OnClick(Shortcut& shortcut);

    std::array<Shortcut, 5> shortcuts{{{SAVE_KEYS::Savekey_Store},
                                       {SAVE_KEYS::Savekey_Collections},
                                       {SAVE_KEYS::Savekey_CollectionReward},
                                       {SAVE_KEYS::Savekey_Inventory},
                                       {SAVE_KEYS::Savekey_Mail}}};
    Color disableColor; // of a hidden one's icon
};
