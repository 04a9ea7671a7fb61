#pragma once
#include "core/PlayerRecords.h"

namespace engine {
class ParticleView;
}

// Waters everything that grows at once, and then has to fill up again. It swells and drips when it is ready.
class GardenSprinkler : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override { ShowSprinkler(); }
    void Update() override;

    void ShowSprinkler();
    void HideSprinkler();
    void LoadGardenSprinkler(); // after its timer or level may have changed
    void UpdateSprinklerSkin();
    void UseSprinkerFindNew(); // the free one, for a new find
    bool IsShow() const { return isShow; }

private:
    void ShowRainTime();
    void StopPulse();
    void OnClickRain();
    void UseSprinkler();
    void ResetCoolTimeData(int secondsLeft);
    void RainFx();

    Button* rainButton = nullptr;
    Node* sprinkler = nullptr;   // all there is to see of it
    Node* sprinklerTR = nullptr; // what swells
    Image* sprinklerSprite = nullptr;
    engine::ParticleView* fx_sprinker = nullptr;
    Node* rainbow = nullptr; // over the hills, when it has rained
    std::optional<Cooltime> loadRainTime;
    DataRow sprinklerDB;  // its level
    bool resetOk = false; // it is full
    bool nowFull = false; // and shows it
    bool isShow = false;
    bool inUse = false; // a tap is being worked on
};
