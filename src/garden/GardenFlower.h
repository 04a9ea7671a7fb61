#pragma once
#include "core/PlayerRecords.h"

class UITimeBadge;
struct HarvestResult_v2;

// One place in a pot. What grows here ripens on a timer of the server, counted on the device's clock from when a reply
// came; a tap then harvests it, and the next creature begins to grow. Weeds grow too and give nothing.
class GardenFlower : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;
    void Enabled() override;
    void Update() override;

    // Shows the place as its record has it. Without a record it is bare earth, and a tap does nothing.
    void LoadFlower();
    // Harvests what is ripe; tells about what grows.
    void OnClickFlower();
    void Sprout(); // springs out of the earth
    // Harvested a moment ago: a further touch still means what stood there before.
    bool Rests() const { return theClock.Seconds() < restsUntil; }
    // A normal creature with some time left: one that may be changed for a better one.
    bool isSelectFlower() const;

    // Of the stages 0 to 3 while it grows; 4 once its time is up.
    static int GrowLevel(double secondsLeft, float growTime);
    // The seed that a creature comes from.
    static DataRow SeedOf(const FlowerData& grows);
    // Explains the rotation pot when its first creature is touched for the first time; false when there is no need.
    bool ShowRotationHelp(Action then);

    int potID = 0, flowerID = 0; // the pot's PotID; the place's number in the whole garden
    int flowerIndex = 0;         // in its pot
    bool isRotationFlower = false;
    bool growComplete = false;
    bool TouchedEnable = true;     // false while a harvest is under way
    Image* flowerSprite = nullptr; // the plant, standing on its root
    UITimeBadge* timeBadge = nullptr;

private:
    void ShowTimeIcon();
    void ShowFlowerSprite(bool onForce);
    void ChangeSprite(FlowerType type, int step, bool onForce);
    void ShowCreature();
    DataRow Gnarlet() const;

    void Harvest();
    void OnCompleteHarvestFlower(const HarvestResult_v2& reply);
    void ShowHarvest(const HarvestResult_v2& reply);
    void OnFailedHarvestFlower();
    void SyncFlower();
    Task RetrySyncFlower();
    void ShowWaiting(bool on);

    Button* flowerButton = nullptr;
    Node* waitFX = nullptr;

    std::optional<FlowerData> flowerData;
    float growTime = 0; // seconds of the whole growth
    DateTime dTime;     // its end
    double rTime = 0;   // seconds left
    int nowGrowLevel = 0, prevFlowerStep = -1;
    FlowerType prevFlowerType = FlowerType::Normal;
    double restsUntil = 0;  // on the clock's seconds
    bool retrySync = false; // a refused harvest has not been put right yet
};
