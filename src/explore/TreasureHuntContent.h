#pragma once
#include <map>

#include "core/Game.h"
#include "explore/TreasureHuntSystem.h"

class TreasureHuntCharacter;
class TreasureHuntSkinController;

// Shows a treasure hunt that was played: the walker goes its way across the board, digs up the boxes and earns a few
// coins with each step. What it finds has been the player's since before the start.
class TreasureHuntContent : public Component {
public:
    void Fields(FieldList& f) override;

    // `onReady` runs when the walker stands at the start.
    void Init(TreasureHunt played, Action onReady);
    void StartCharacterMove();
    void OnShowResult(); // the rest of the way at once, and without a sound
    void UnLoadAsset();
    SpritePtr BoxIcon() const;

    struct Counts {
        int coins = 0, steps = 0, allSteps = 0, boxes = 0;
    };
    std::function<void(Counts)> onStep;
    // At the end of the way, with what was found: the boxes met, the coins of the way, and what badges add.
    std::function<void(std::vector<RewardItemInfo> boxResults)> onEnd;

private:
    void PlaceBoxes();
    void LoadCharacterAsset(Action onReady);
    void NextMoveDirect();
    void CheckTile();
    void OpenBox(const TreasureStep& move);
    void RevealTile(TreasureCell cell);
    void Fly(const char* effect, const Node& from, Node& to, SoundIndex sound, const SpritePtr& picture);
    void RefreshCount();
    void ViewBoxReward();

    TreasureHuntCharacter* playerCharacter = nullptr;
    TreasureHuntSkinController* skinController = nullptr;
    Node *tileLayer = nullptr, *targetLayer = nullptr, *effectLayer = nullptr;
    Node *fxTargetBox = nullptr, *fxTargetCoin = nullptr; // where what was found flies to

    TreasureHunt hunt;
    std::vector<RewardItemInfo> getBoxResult;
    std::map<TreasureCell, Image*> Targets, Tiles; // the boxes, and the cells walked
    int move_count = 0, get_box_index = 0;
    int moveCoin = 0;               // a step
    float move_speed = stepSeconds; // seconds a step
    static constexpr float stepSeconds = 1;
    bool sound_play = true;
};
