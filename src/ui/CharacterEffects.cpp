/*
 * Moves, fades and colours a speaker's figure. Initialize has to come first: it gets the
 * ColorAnimationSprite that the fades need, and notes the resting place to which Default returns
 * the figure. SetFx calls Default before each effect, so that nothing left from the line before
 * mixes with the new one.
 */
#include "ui/CharacterEffects.h"

#include "ui/ColorAnimationSprite.h"
#include "ui/WindowMoves.h"

template class engine::Kind<CharacterEffects>;

static constexpr Color white{1, 1, 1, 1}, unseen{1, 1, 1, 0};

void CharacterEffects::Fields(FieldList& f) {
    f("characterTransform", characterTransform)("characterImage", characterImage);
    f.Maybe("FxFrontList", FxFrontList).Maybe("FxBackList", FxBackList);
    f("talkingScale", talkingScale)("idleScale", idleScale)("jumpHeight", jumpHeight)("fxLeft", fxLeft);
}

void CharacterEffects::Initialize() {
    // A second run would take the place of a figure in mid-jump for its resting place, and turn
    // the front effects back to their old side.
    if (std::exchange(isInit, true)) return;
    colorSprite = &characterTransform->GetOrAdd<ColorAnimationSprite>();
    resetPosition = characterTransform->LocalPosition();
    // Mirrors the front effects, an x of 120 becoming -120; those behind the figure stay where
    // they are.
    if (FxFrontList && fxLeft) {
        const Vec2 place = FxFrontList->LocalPosition();
        FxFrontList->SetLocalPosition({-place.x, place.y});
    }
    Default(unseen);
}

// Only the scale hides the figure, and the next Default sets it back to 1.
void CharacterEffects::ResetCharacterEffects() { characterTransform->SetScale(0); }

void CharacterEffects::Default(Color color) {
    // The tweens go first, or an endless jump would carry the figure off again after it is put
    // back.
    engine::theTweens.Kill(*characterTransform);
    if (colorSprite) colorSprite->StopAnimation(color);
    characterImage->color = color;
    characterTransform->SetLocalPosition(resetPosition);
    characterTransform->SetScale(1);
    ShowFxObject("");
}

void CharacterEffects::SetTalker(bool isTalker) {
    float scale = isTalker ? talkingScale : idleScale;
    WindowMoves::ScaleTo(GetNode(), {scale, scale});
}

void CharacterEffects::SetFx(const std::string& fx) {
    // Read before Default overwrites it, so that a fade out starts from the colour on show and an
    // unseen figure doesn't flash up.
    Color before = characterImage->color;
    Default(fx == "fade_in" ? unseen : fx == "fade_out" ? before : white);
    if (fx == "fade_in")
        colorSprite->StartAnimation(*characterImage, unseen, white, 2);
    else if (fx == "fade_out")
        colorSprite->StartAnimation(*characterImage, before, unseen, 2);
    else if (fx == "jump")
        JumpObject(0.3f, false);
    else if (fx == "jump_loop")
        JumpObject(0.3f, true);
    else if (fx == "jump_slow")
        JumpObject(1.1f, false);
    else if (fx == "shake_once" || fx == "shake_onece") // scripts have both
        Shake(1);
    else if (fx == "shake_loop")
        Shake(-1);
    else
        ShowFxObject(fx);
}

void CharacterEffects::JumpObject(float duration, bool loop) {
    TweenMoveY(*characterTransform, resetPosition.y + jumpHeight, duration / 2)
        .Ease(duration >= 1 ? Ease::OutCubic : Ease::OutQuad)
        .Loops(loop ? -1 : 2);
}

void CharacterEffects::Shake(int loops) {
    TweenShake(*characterTransform, 18, 0.5f, 12, loops == 1).Loops(loops, false);
}

void CharacterEffects::ShowFxObject(const std::string& name) {
    // A layout may lack either list.
    for (Node* list : {FxFrontList, FxBackList})
        if (list)
            for (auto& effect : list->Children()) effect->SetActive(effect->name == name);
}
