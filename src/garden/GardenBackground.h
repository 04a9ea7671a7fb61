#pragma once
#include "core/Game.h"

class GardenTable;

namespace engine {
class ParticleView;
}

// What lies behind the pots: the view with what drifts through it, the shelves, and the music. All go by the skin and
// by the time of day.
class GardenBackground : public Component {
public:
    void Fields(FieldList& f) override;
    void ChangeBackground();
    // The effect that belongs to a background skin, from its column for day or night.
    static std::string MainFxNameFromGardenID(std::string_view itemID, std::string_view column,
                                              const std::string& byDefault);
    // By name; one that is not there gives the garden's own for day or night.
    void ShowFx(bool isDay, const std::string& name);
    void FxParticleCount(float factor); // of what each effect has by nature

    GardenTable* gardenTable = nullptr;

private:
    void GetEmitter(Node& effect);

    Node* view = nullptr; // fades in once there is something to see
    Image* obj_bg = nullptr;
    Image* obj_bg_L = nullptr; // the same view goes on to both sides on wide screens
    Image* obj_bg_R = nullptr;
    Node* fxTransform = nullptr;
    Node* Fx_Garden_Sunshine = nullptr;
    Node* Fx_Garden_BugFly = nullptr;
    Ref<Node> setMainFx;
    std::string nowPlayParticleName;
    std::vector<engine::ParticleView*> ems; // of the effect that plays
    std::map<std::string, std::vector<float>> emsOriginalRateValue;
};
