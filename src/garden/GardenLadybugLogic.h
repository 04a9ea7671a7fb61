#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class GardenLadybug;
class GardenLadybugReward;

// One of the garden's visitors: comes by now and then once its timer has run out, wanders about, and is caught.
class GardenLadybugLogic : public Component {
public:
    void Fields(FieldList& f) override;
    void Init();
    void Play(); // waits for its time
    void Stop();

private:
    bool SetLadyBugData();        // false when there is no such ladybug
    double CheckCoolTime() const; // seconds that it still stays away
    Task Wait();
    Vec2 NextPosition() const;
    void MovePosition();
    void OnCompleteMovePosition();
    void OnClickBug();
    void OnCompleteReward();
    Task OnKillBug();

    Node* refArea = nullptr; // where it wanders
    GardenLadybug* theBug = nullptr;
    GardenLadybugReward* theReward = nullptr;
    CooltimeType BugType = CooltimeType::LadyBug_Small;
    Vec2 resetPosition{-700, 300}; // where it comes from and goes to
    DataRow getBugDB;
    float delay_time = 0; // seconds between two tries
    int m_ShowProb = 0;   // of 10000
    TaskHandle waiting;
};
