#pragma once
#include "core/Game.h"
#include "engine/render/Clip.h"

class AtlasImageAnimator;

// One of those who explore together: wanders about in its part of the meadow, rests, and answers a touch.
class VezezuExploreCharacter : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Init(int characterNum, std::function<void(int)> onClickCharacter);
    // The part of its parent's width that it wanders in, from 0 to 1.
    void SetWay(float from, float to) { way = {from, to}; }
    // Names of clips in the library; begins to walk.
    void SetSpriteAnimation(const std::string& moveName, const std::string& stopName, const std::string& touchName,
                            Ref<const engine::ClipLibrary> library);
    void ShowFocus(bool on) { characterFocus->SetActive(on); }
    void Stop();

private:
    Task Wander(bool begins);
    float DrawPlace() const;
    void OnClickCharacter();
    void OnCompleteTouchAnimation();

    Button* button = nullptr;
    AtlasImageAnimator* spriteAnim = nullptr;
    Node* characterFocus = nullptr;
    std::function<void(int)> onClick;
    int number = 0;
    Vec2 way{0, 1};
    std::string stopAnimationName, moveAnimationName, touchAnimationName;
};
