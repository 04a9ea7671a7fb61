#pragma once
#include "core/ConfirmData.h"
#include "core/PlayerRecords.h"

class GardenFlower;
class GardenPotBuy;

// A pot on the shelves. Its timer (see Memory::pot_id) tells the seed that grows in it, and by being there at all, that
// the pot is open; the others are for sale. A tap harvests everything that is ripe, or tells about the pot.
class GardenPot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Enabled() override;
    void Update() override;

    // Once, before anything else: numbers the places and hands them out.
    const std::vector<GardenFlower*>& InitGardenPot();
    void StartCheck(); // skin, seed and mark, after any of them may have changed
    void PotOpen(bool isOpen);
    bool CheckFlowerGrowComplete() const;
    void TouchedPot();

    CooltimeType TimerType() const;
    int Pot_id = 0; // its PotID
    bool isRotationPot = false;
    std::vector<GardenFlower*> flowers;
    std::optional<Cooltime> potData; // as last read
    Image* potSprite = nullptr;
    Node* focusTarget = nullptr; // where the arrow points that marks it

private:
    void PotImageInit();
    void ShowMark(bool on, bool expired);
    bool Fades() const;     // a seed that stays fresh for a while only
    bool SeedWaits() const; // for its place: what was planted before still grows
    bool IsHarvesting() const;
    void CheckedVersion();
    void HarvestAllRun(); // one after the other, in a quick row
    Task HarvestAll();
    void TouchedPotBuy();
    void Buy(const ConfirmMoneyData& price);

    Button* potButton = nullptr;
    Node* potPanel = nullptr;
    Image* harvest_icon = nullptr;
    Image* waitingSeed = nullptr;     // none on the rotation pot
    GardenPotBuy* buyPanel = nullptr; // none for the rotation pot
    Node* badges = nullptr;           // the time badges lie over the pot, while what grows stands behind its rim
    bool check_start = false, isHarvestRun = false;
    size_t harvestFlowerIndex = 0;
};
