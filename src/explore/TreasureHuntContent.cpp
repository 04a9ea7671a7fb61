/*
 * Plays a treasure hunt whose steps and boxes are already settled in `hunt`. Init builds the board
 * and loads the character's clips, and onReady runs once the character can walk.
 * StartCharacterMove then begins a loop: NextMoveDirect starts a step, its end calls CheckTile,
 * and that collects, counts and asks for the next. After the last step ViewBoxReward hands all
 * rewards to onEnd.
 */
#include "explore/TreasureHuntContent.h"

#include "assets/GnarletMoves.h"
#include "assets/ResAssetManager.h"
#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "engine/ui/Layouts.h"
#include "explore/TreasureHuntCharacter.h"
#include "explore/TreasureHuntSkinController.h"
#include "ui/MoveAnimationObject.h"

template class engine::Kind<TreasureHuntContent>;

static void Clear(const Node& layer) {
    for (const auto& child : layer.Children()) child->Destroy();
}

void TreasureHuntContent::Fields(FieldList& f) {
    f("playerCharacter", playerCharacter)("skinController", skinController)("tileLayer", tileLayer);
    f("targetLayer", targetLayer)("effectLayer", effectLayer)("fxTargetBox", fxTargetBox)("fxTargetCoin", fxTargetCoin);
}

void TreasureHuntContent::Init(TreasureHunt played, Action onReady) {
    hunt = std::move(played);
    getBoxResult.clear();
    moveCoin = SettingInt("treasure_move_get_coin");
    move_count = get_box_index = 0;
    // OnShowResult changes the speed and the sound, so each hunt sets both again.
    move_speed = stepSeconds;
    sound_play = true;
    Clear(*tileLayer);
    Clear(*effectLayer);
    // The map points to images in the layer just cleared, so it must be emptied with it, or
    // RevealTile would take old tiles for present ones.
    Tiles.clear();
    skinController->InitSkin();
    PlaceBoxes();
    RefreshCount();
    LoadCharacterAsset(std::move(onReady));
}

SpritePtr TreasureHuntContent::BoxIcon() const { return skinController->BoxIcon(false); }

void TreasureHuntContent::PlaceBoxes() {
    Clear(*targetLayer);
    Targets.clear();
    std::multimap<int, Node*> byRow; // what lies nearer covers what lies behind
    for (const auto& [at, content] : hunt.boxes) {
        auto& box = engine::theLayouts.Build<Image>("widgets/TreasureBox", *targetLayer);
        box.SetSprite(TreasureHuntSkinController::Target(content["target_sprite"]));
        box.GetNode().SetLocalPosition(TreasureHuntCharacter::cell * Vec2{at.column * 1.f, at.row * -1.f});
        Targets[at] = &box;
        byRow.emplace(at.row, &box.GetNode());
    }
    // Goes through the rows in rising order and puts each box last in turn: boxes of rows 0, 2 and
    // 1 end up as 0, 1, 2. Several boxes may share a row, hence the multimap.
    for (const auto& [row, node] : byRow) node->SetAsLastSibling();
}

void TreasureHuntContent::LoadCharacterAsset(Action onReady) {
    const GnarletMoves moves = GnarletMoves::Of(QorExtensions::ToGnartype(hunt.walker["gnarType"]), hunt.walker);
    // Holds its own copies of `moves` and `onReady`, since the locals are gone if loading ends
    // later.
    auto loaded = [this, moves, onReady = std::move(onReady)](const ResAssetManager::BundlePtr&) {
        playerCharacter->InitSprite(ResAssetManager::Instance().GetCharaAniClip(moves.bundle), moves.clip,
                                    [this] { CheckTile(); });
        onReady();
    };
    ResAssetManager::Instance().LoadGnarletAniClipAsset(moves.bundle, Bound(this, loaded));
}

// --- The walk

void TreasureHuntContent::StartCharacterMove() {
    playerCharacter->StartMove();
    NextMoveDirect();
}

void TreasureHuntContent::NextMoveDirect() {
    // `move_count` is both the number of finished steps and the index of the next one. A hunt
    // without steps goes straight to the rewards.
    if (move_count < static_cast<int>(hunt.moves.size()))
        return playerCharacter->Move(hunt.moves[static_cast<size_t>(move_count)].way, move_speed);
    playerCharacter->Stop();
    ViewBoxReward();
}

void TreasureHuntContent::CheckTile() {
    const TreasureStep& move = hunt.moves[static_cast<size_t>(move_count)];
    Fly("widgets/fx_TreasureCoin", playerCharacter->GetNode(), *fxTargetCoin, SoundIndex::Coin_Get, nullptr);
    if (move.box) OpenBox(move);
    // Must come before the next step starts, because the tile is placed where the character
    // stands.
    RevealTile(move.to);
    // Raised before RefreshCount, so that the step just ended is counted in what onStep gets.
    ++move_count;
    RefreshCount();
    NextMoveDirect();
}

void TreasureHuntContent::OpenBox(const TreasureStep& move) {
    ++get_box_index;
    getBoxResult.push_back(*move.box);
    const auto box = Targets.find(move.to);
    // The reward is already noted above; without a picture on the board only the flight and the
    // opened box are left out.
    if (box == Targets.end()) return;
    Fly("widgets/fx_TreasureBox", box->second->GetNode(), *fxTargetBox, SoundIndex::Item_Use,
        skinController->BoxIcon(false));
    box->second->SetSprite(skinController->BoxIcon(true));
}

void TreasureHuntContent::RevealTile(TreasureCell cell) {
    // A reference into the map: a cell visited for the first time gets an empty entry that is
    // filled below, and a second visit finds its tile and returns.
    Image*& tile = Tiles[cell];
    if (tile) return;
    tile = &engine::theLayouts.Build<Image>("widgets/TreasureTile", *tileLayer);
    tile->SetSprite(skinController->MovedTile());
    tile->GetNode().SetLocalPosition(playerCharacter->GetNode().LocalPosition());
    tile->GetNode().SetScale(Vec2{1, 0});
    TweenScale(tile->GetNode(), {1, 1}, 0.6f).Ease(Ease::OutElastic);
}

void TreasureHuntContent::Fly(const char* effect, const Node& from, Node& to, SoundIndex sound,
                              const SpritePtr& picture) {
    // Leaves out the flying picture as well as the sound.
    if (!sound_play) return;
    SoundSystem::Instance().PlaySE_ID(sound);
    auto& flight = engine::theLayouts.Build<MoveAnimationObject>(effect, *effectLayer);
    if (picture) flight.GetNode().GetBelow<Image>()->SetSprite(picture);
    flight.GetNode().SetWorldPosition(from.WorldPosition());
    flight.SetTartget(to);
    flight.PlayMovement();
}

void TreasureHuntContent::RefreshCount() {
    // Init already comes through here, so onStep must be set before it. With 5 coins for each
    // step, 7 finished steps report 35.
    onStep({moveCoin * move_count, move_count, static_cast<int>(hunt.moves.size()), get_box_index});
}

void TreasureHuntContent::OnShowResult() {
    // The step under way keeps its time and the later ones take none. CheckTile still runs for
    // each, so no coin or box is lost.
    move_speed = 0;
    sound_play = false;
}

// --- The end

void TreasureHuntContent::ViewBoxReward() {
    // The order is boxes found on the way, then the coins of all steps as one entry, then the
    // skill boxes.
    getBoxResult.push_back({RewardItemType::Currency, Number(CurrnecyType::Coin), moveCoin * move_count});
    getBoxResult.insert(getBoxResult.end(), hunt.skillBoxes.begin(), hunt.skillBoxes.end());
    onEnd(std::move(getBoxResult));
}

void TreasureHuntContent::UnLoadAsset() { playerCharacter->ClearCharacter(); }
