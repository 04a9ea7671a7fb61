#pragma once
#include <map>

#include "core/DataRow.h"
#include "core/Game.h"

class TreasureHuntCharacter;
class TreasureHuntSkinController;

// Shows a treasure hunt that was played: the walker goes its way across the board, digs up the boxes and earns a few
// coins with each step. What it finds has been the player's since before the start.
class TreasureHuntContent : public Component {
public:
    void Fields(FieldList& f) override;

    // As TreasureHuntSystem::Hunt has them. `onReady` runs when the walker stands at the start.
    void Init(DataRows moves, int select_id, int steps, const std::vector<std::string>& boxCells,
              const std::vector<std::string>& boxInfos, DataRows skillBoxes, Action onReady);
    void StartCharacterMove();
    void OnShowResult(); // the rest of the way at once, and without a sound
    void UnLoadAsset();
    SpritePtr BoxIcon() const;

    struct Counts {
        int coins = 0, steps = 0, allSteps = 0, boxes = 0;
    };
    std::function<void(Counts)> onStep;
    // At the end of the way, with what was found: the boxes met, the coins of the way, and what badges add.
    std::function<void(DataRows boxResults)> onEnd;

private:
    void PlaceBoxes(const std::vector<std::string>& boxCells, const std::vector<std::string>& boxInfos);
    void LoadCharacterAsset(int select_id, Action onReady);
    void NextMoveDirect();
    void CheckTile();
    void OpenBox(const DataRow& move);
    void RevealTile(const DataRow& move);
    void Fly(const char* effect, const Node& from, Node& to, SoundIndex sound, const SpritePtr& picture);
    void RefreshCount();
    void ViewBoxReward();

    TreasureHuntCharacter* playerCharacter = nullptr;
    TreasureHuntSkinController* skinController = nullptr;
    Node *tileLayer = nullptr, *targetLayer = nullptr, *effectLayer = nullptr;
    Node *fxTargetBox = nullptr, *fxTargetCoin = nullptr; // where what was found flies to

    DataRows MoveList, getBoxResult, equipSkillBox;
    std::map<std::string, Image*, std::less<>> Targets; // by "column_row"
    std::map<std::string, Image*, std::less<>> Tiles;   // likewise, of the cells walked
    int move_count = 0, originalWalkCount = 0, get_box_index = 0;
    int moveCoin = 0;               // a step
    float move_speed = stepSeconds; // seconds a step
    static constexpr float stepSeconds = 1;
    bool sound_play = true;
};
