/*
 * Moves a sprite by one tween for each step and calls `nextAction` when the step ends, which lets
 * the owner start the next. InitSprite must come first, as it sets the clip names and that
 * callback.
 */
#include "explore/TreasureHuntCharacter.h"

#include "ui/AtlasImageAnimator.h"

template class engine::Kind<TreasureHuntCharacter>;

void TreasureHuntCharacter::Fields(FieldList& f) {
    f("sprite", sprite)("leftScale", leftScale)("rightScale", rightScale)("startPosition", startPosition);
}

void TreasureHuntCharacter::InitSprite(Ref<const engine::ClipLibrary> library, const std::string& clip, Action next) {
    stopAnimationName = clip + "_1";
    moveAnimationName = clip + "_2";
    endAnimationName = clip + "_3";
    nextAction = std::move(next);
    sprite->library = std::move(library);
    sprite->GetNode().SetScale(leftScale);
    sprite->Play(stopAnimationName);
    GetNode().SetLocalPosition(startPosition);
}

void TreasureHuntCharacter::StartMove() {
    GetNode().SetLocalPosition(startPosition);
    sprite->Play(moveAnimationName);
}

void TreasureHuntCharacter::Move(TreasureCell cells, float seconds) {
    // Rows count downwards but y grows upwards: 2 columns and -1 rows give 80, 32.
    const Vec2 way = cell * Vec2{cells.column * 1.f, cells.row * -1.f};
    // A step straight up or down keeps the side faced before.
    if (way.x != 0) sprite->GetNode().SetScale(way.x < 0 ? leftScale : rightScale);
    TweenMove(GetNode(), GetNode().LocalPosition() + way, seconds).Ease(Ease::Linear).Then([this] { nextAction(); });
}

void TreasureHuntCharacter::Stop() {
    engine::theTweens.Kill(GetNode());
    sprite->Play(endAnimationName);
}

void TreasureHuntCharacter::ClearCharacter() {
    // Ends the running step, which would otherwise pull the character back from out there.
    engine::theTweens.Kill(GetNode());
    sprite->Stop();
    GetNode().SetLocalPosition({10000, 10000});
}
