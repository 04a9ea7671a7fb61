/*
 * Lets a character wander sideways within its parent and play a clip when touched.
 * SetSpriteAnimation stores the clip names, draws a place and starts Wander; a touch ends that
 * task and its tween, and Wander starts again when the touch clip completes. SetWay has to come
 * first if the opening place is to lie in the chosen part.
 */
#include "explore/VezezuExploreCharacter.h"

#include "ui/AtlasImageAnimator.h"

template class engine::Kind<VezezuExploreCharacter>;

void VezezuExploreCharacter::Fields(FieldList& f) {
    f("button", button)("spriteAnim", spriteAnim)("characterFocus", characterFocus);
}

void VezezuExploreCharacter::Created() {
    button->OnClick([this] { OnClickCharacter(); });
}

void VezezuExploreCharacter::Init(int characterNum, std::function<void(int)> onClickCharacter) {
    number = characterNum;
    onClick = std::move(onClickCharacter);
}

void VezezuExploreCharacter::SetSpriteAnimation(const std::string& moveName, const std::string& stopName,
                                                const std::string& touchName, Ref<const engine::ClipLibrary> library) {
    moveAnimationName = moveName;
    stopAnimationName = stopName;
    touchAnimationName = touchName;
    spriteAnim->library = std::move(library);
    // Drops the handler of a touch clip that is cut short here, which could otherwise start a
    // second Wander.
    spriteAnim->AnimationCompleted = nullptr;
    spriteAnim->Play(stopAnimationName);
    StopTasks();
    engine::theTweens.Kill(GetNode());
    GetNode().SetLocalPosition({DrawPlace(), GetNode().LocalPosition().y});
    Start(Wander(true));
}

void VezezuExploreCharacter::Stop() {
    StopTasks();
    engine::theTweens.Kill(GetNode());
    spriteAnim->Stop();
}

float VezezuExploreCharacter::DrawPlace() const {
    constexpr float margin = 120;
    const float width = GetNode().Parent()->Size().x - 2 * margin;
    // Measured from the parent's middle: a parent 640 wide leaves 400, so a way from 0 to 0.5
    // gives places from -200 to 0.
    return (theRandom.Float(way.x, way.y) - 0.5f) * width;
}

Task VezezuExploreCharacter::Wander(bool begins) {
    float walk = theRandom.Float(4.f, 6.f);
    if (begins) {
        co_await Seconds(theRandom.Float(0.5f, 1.f));
        spriteAnim->Play(moveAnimationName);
        TweenMoveX(GetNode(), DrawPlace(), walk).Ease(Ease::InOutBack);
        co_await Seconds(walk);
    }
    for (;;) {
        walk = theRandom.Float(3.f, 7.f);
        TweenMoveX(GetNode(), DrawPlace(), walk).Ease(Ease::Linear);
        // The wait is longer than the walk by one to four seconds, which is the rest before the
        // next walk.
        co_await Seconds(walk + theRandom.Float(1.f, 4.f));
    }
}

void VezezuExploreCharacter::OnClickCharacter() {
    StopTasks();
    engine::theTweens.Kill(GetNode());
    spriteAnim->AnimationCompleted = [this](AtlasImageAnimator&) { OnCompleteTouchAnimation(); };
    spriteAnim->Play(touchAnimationName);
    if (onClick) onClick(number);
}

void VezezuExploreCharacter::OnCompleteTouchAnimation() {
    // Cleared before the next clip, whose completion must not start another Wander.
    spriteAnim->AnimationCompleted = nullptr;
    spriteAnim->Play(moveAnimationName);
    Start(Wander(false));
}
