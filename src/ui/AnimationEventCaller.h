#pragma once
#include "core/Game.h"

// For animations with events: what a clip's events may ask of its node: "PlaySound", "HideSelf", "DestorySelf".
class AnimationEventCaller : public Component {
public:
    void Fields(FieldList& f) override;
    void Told(const std::string& message) override;

private:
    SoundIndex playSE = SoundIndex::Touch;
};
