#pragma once
#include <functional>
#include <vector>

#include "engine/render/Sprite.h"
#include "engine/scene/Component.h"

namespace engine {

class Label;

// Something to press. It gives way under the finger and springs back, and shows its picture's twin "..._down" meanwhile
// where there is one; what does not serve now is paler and dead.
class Button : public Component {
public:
    void Fields(FieldList& f) override;

    // Called in order at each press.
    void OnClick(std::function<void()> call) { calls.push_back(std::move(call)); }
    // Takes the place of all that was there.
    void SetClick(std::function<void()> call);
    void Click();

    bool Interactable() const { return interactable; }
    void SetInteractable(bool on);

    // Another picture, and letters that suit it: edged on a colour, plain on a pale ground.
    void Wear(const std::string& picture, bool edged = true);

    Label* label = nullptr; // none on buttons that show a picture only

    void PointerDown(const Pointer&) override;
    void PointerUp(const Pointer&) override;
    void PointerClick(const Pointer&) override { Click(); }
    void Disabled() override;

private:
    void ScaleTo(float share, float seconds);
    void ShowPressed(bool down);
    SpritePtr restSprite; // while pressed: what the picture shows otherwise
    std::vector<std::function<void()>> calls;
    Vec2 restScale{1, 1};
    bool interactable = true, pressed = false, springy = true;
};

} // namespace engine
