#pragma once
#include "core/Game.h"
#include "core/RewardItemInfo.h"

class AtlasImage;

// The wide form of a recipe: the creature's name, and what it takes to make it. Red is what the player lacks.
class UICombineLabListSlot_Addon : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void UpdateAddon(std::string name, bool isCollected, const std::vector<RewardItemInfo>& materials,
                     const RewardItemInfo& price, Action onShowMix);

private:
    static void ShowNeed(Label& label, const std::string& format, int have, int need);

    Action onClickShowMix;

    Image *background = nullptr, *nameFrame = nullptr;
    Button* showButton = nullptr;
    Node *toMakeGroup = nullptr, *madeGroup = nullptr;
    Label* nameText = nullptr;
    std::array<AtlasImage*, 3> materialIcons{};
    std::array<Label*, 3> materialCounts{};
    AtlasImage* priceIcon = nullptr;
    Label* priceText = nullptr;
};
