#pragma once
#include "core/Game.h"

class ColorAnimationSprite;

// A speaker of a story or tutorial: who talks stands out, and words in the script make figures fade, jump, tremble or
// show one of the effects around them.
class CharacterEffects : public Component {
public:
    void Fields(FieldList& f) override;

    // Once; the figure stays unseen until a line shows it.
    void Initialize();
    void ResetCharacterEffects(); // unseen again
    // Standing still in that colour, without effects.
    void Default(Color color = {});
    void SetTalker(bool isTalker);
    // "fade_in", "fade_out", "jump", "jump_loop", "jump_slow", "shake_once", "shake_loop", or an effect's name.
    void SetFx(const std::string& fx);

    Image* characterImage = nullptr;

private:
    void JumpObject(float duration, bool loop);
    void Shake(int loops);
    void ShowFxObject(const std::string& name);

    Node* characterTransform = nullptr;
    ColorAnimationSprite* colorSprite = nullptr;
    Node* FxFrontList = nullptr; // their children are the effects, by name
    Node* FxBackList = nullptr;
    float talkingScale = 0.96f, idleScale = 0.9f, jumpHeight = 150;
    bool fxLeft = false; // what shows before the figure changes sides
    Vec2 resetPosition;  // where the layout puts the figure
    bool isInit = false;
};
