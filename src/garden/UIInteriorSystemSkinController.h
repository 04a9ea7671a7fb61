#pragma once
#include "garden/GardenLook.h"

// A small garden that tries skins on; the real one stays as it is. All pots are there, also those still to be bought.
class UIInteriorSystemSkinController : public UIPotPreview {
public:
    void Fields(FieldList& f) override;
    void UpdateSkins(bool isDay, const GardenLook& look);
    // A shine on what has just changed.
    void ShowFX(const GardenPart& part);

private:
    Image* sprinkler = nullptr;
    Node *fx_background = nullptr, *fx_sprinkler = nullptr;
    std::vector<Node*> fx_tables;
    std::array<Node*, 6> fx_pots{}; // by PotID
};
