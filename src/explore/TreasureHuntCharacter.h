#pragma once
#include "core/Game.h"
#include "core/TreasureHuntInfo.h"
#include "engine/render/Clip.h"

class AtlasImageAnimator;

// Walks across the board of the treasure hunt, cell by cell.
class TreasureHuntCharacter : public Component {
public:
    static constexpr Vec2 cell{40, 32};

    void Fields(FieldList& f) override;

    // The clips "<clip>_1" to "_3": stands, walks, is done. `next` runs after each step.
    void InitSprite(Ref<const engine::ClipLibrary> library, const std::string& clip, Action next);
    void StartMove(); // at the start cell
    void Move(TreasureCell cells, float seconds);
    void Stop();
    void ClearCharacter(); // off the board

private:
    AtlasImageAnimator* sprite = nullptr;
    Vec2 leftScale{1, 1}, rightScale{-1, 1};
    Vec2 startPosition;
    std::string stopAnimationName, moveAnimationName, endAnimationName;
    Action nextAction;
};
