// The script of the first steps; what it plays with is in TutorialProps.cpp.
#include "tutorial/TutorialScene.h"

#include "assets/AssetBundleLoader.h"
#include "collection/Openers.h"
#include "core/Answer.h"
#include "core/MainSystem.h"
#include "core/QorDataAssetManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Layouts.h"
#include "garden/EffectControl.h"
#include "garden/GardenFlower.h"
#include "garden/GardenPot.h"
#include "garden/Openers.h"
#include "garden/SeedShop.h"
#include "garden/UIGardenFlowerInfo.h"
#include "garden/UIMainBottom.h"
#include "garden/UIMainTop.h"
#include "net/CooltimeServerBridge.h"
#include "net/ServerBridges.h"
#include "net/TutorialServerBridge.h"
#include "rewards/Openers.h"
#include "tutorial/TutorialFocus.h"
#include "tutorial/Words.h"
#include "ui/SceneLoadManager.h"
#include "ui/WindowMoves.h"

template class engine::Kind<TutorialScene>;

// Enters the scene under its name when the program starts; the function builds its nodes from the
// layout when the scene is wanted.
static const engine::SceneEntry tutorialScene("3_tutorial",
                                              [](Node& root) { engine::theLayouts.Build("TutorialScene", root); });

namespace {

constexpr int watercanItemID = 140, coin = Number(CurrnecyType::Coin), star = Number(CurrnecyType::Star);
// The presents in the script cover both prices: 50 coins less 46 leave 4, and 30 stars less 28
// leave 2, on top of what the practice garden had.
constexpr int tripPrice = 46, shortcutPrice = 28;
constexpr float effectTime = 1.1f; // so that an effect is seen before somebody talks about it
constexpr float walkTime = 2;
constexpr int drawnSeed = 1001; // the first one, as the server names what chance has planted
constexpr int hour = 3600;

void Play(SoundIndex sound) { SoundSystem::Instance().PlaySE_ID(sound); }

} // namespace

// --- The script

struct TutorialScene::Step {
    const char* target; // the widget to touch, by its name; none after the last step
    // Plays what the touch brings about, and has to see to it that then is called once. Without
    // the call the script stands still; a second one would run the next part twice.
    void (TutorialScene::*touch)(Action then);
    int dialogue; // after it; 0: the next mark follows at once
    RewardItemType rewardType = RewardItemType::None;
    int rewardId = 0;
    int rewardCount = 0; // shown as a present before the mark
};

// Counted from 1, so step n is at index n - 1. The targets are node names, looked up on the screen
// that is current when the mark is set; renaming a widget in a layout therefore needs a change
// here. The empty entry has no target and ends the script, so it must stay last.
const TutorialScene::Step TutorialScene::steps[] = {
    {"firstFlower", &TutorialScene::Open_Flower_Info, 2},
    {"useWaterButton", &TutorialScene::WaterFlower, 3, RewardItemType::InventoryItem, watercanItemID, 1},
    {"firstFlower", &TutorialScene::HarvestFlower, 4},
    {"vezezu", &TutorialScene::ViewVezezuMap, 5},
    {"vezezu_area_icon", &TutorialScene::ViewVezezuList, 6},
    {"detailButton", &TutorialScene::ViewVezezuDetail, 0, RewardItemType::Currency, coin, 50},
    {"startButton", &TutorialScene::ViewFriendSelect, 7},
    {"friendCard", &TutorialScene::ChangeFriendSelect, 8},
    {"leaveButton", &TutorialScene::StartExplore, 9},
    {"finishButton", &TutorialScene::AskToFinish, 0, RewardItemType::Currency, star, 30},
    {"finishConfirm", &TutorialScene::FinishExplore, 11},
    {"home", &TutorialScene::ReturnToGarden, 12},
    {"harvest_icon", &TutorialScene::Open_Shop_PotList, 13},
    {"priceButton", &TutorialScene::PlantSeed, 14},
    {"potButton", &TutorialScene::Open_Garden_PotInfo, 15},
    {"closeButton", &TutorialScene::ClosePotInfo, 16},
    {},
};

// One turn of the script: the dialogue ends in GetTutorialEnd, which marks the next target; the
// touch goes to FocusTouch, which plays the step and comes back here with the step's dialogue.
void TutorialScene::ShowTutorialDialogue(int tutorial_id) {
    UIControl::Open_Tutorial(tutorial_id, Bound(this, &TutorialScene::GetTutorialEnd));
}

// Goes by the step, whichever lesson it was.
void TutorialScene::GetTutorialEnd(int finish_tuto_id) {
    Log(Format("Finish tutorial ID : {0}", {finish_tuto_id}));
    Log(Format("Next Generate Focus index : {0}", {tutorialStep}));
    // Step and lesson don't run alike, since two steps have no dialogue. After startButton, the
    // seventh step, lesson 7 is read while tutorialStep is already 8.
    const Step& step = steps[tutorialStep - 1];
    if (!step.target) {
        Play(SoundIndex::Success);
        // The player's own things must be back before CheckCoolTime, which would otherwise look at
        // the pots of the practice garden.
        practice.reset();
        Start(CheckCoolTime());
        return;
    }
    // The step may be held by reference, as the table is static and outlives any window in
    // between.
    auto mark = [this, &step] {
        // The present is credited here, after its window, and not when that opens.
        Get(step.rewardType, step.rewardId, step.rewardCount);
        const std::string id = std::to_string(tutorialStep);
        // Looked up when the mark is due, for a present's window may have been open until then.
        Node* widget = Screen().Find(step.target);
        if (!widget) return FocusTouch(id); // the flower has grown meanwhile, and its window has closed
        Gen_Focus(*widget, Bound(this, &TutorialScene::FocusTouch), id);
    };
    // Without a present the mark comes at once; otherwise it waits for the callback of the
    // present's window.
    if (step.rewardType == RewardItemType::None) return mark();
    UIControl::Open_NewFindReward(step.rewardType, std::to_string(step.rewardId), step.rewardCount, false,
                                  Bound(this, mark));
}

void TutorialScene::Gen_Focus(Node& widget, std::function<void(std::string)> touchCallback, std::string Tuto_id) {
    // The mark switches itself off after a touch, so it is switched on again for the next one.
    // Follow comes before ShowFocus, so that the frame has its new size when it starts to grow.
    obj_TouchFocus->GetNode().SetActive(true);
    obj_TouchFocus->Follow(widget, Screen());
    obj_TouchFocus->GetNode().SetScale(1);
    obj_TouchFocus->ShowFocus(std::move(touchCallback), std::move(Tuto_id));
}

void TutorialScene::FocusTouch(const std::string& t_tuto_id) {
    // Moves on before the step is played, so that GetTutorialEnd finds the next one. The step
    // being played is taken from the id: "3" gives index 2, while tutorialStep is 4.
    ++tutorialStep;
    Log("Touch tutorial ID : " + t_tuto_id);
    const Step& step = steps[QorExtensions::ToInt(t_tuto_id) - 1];
    (this->*step.touch)(Bound(this, [this, &step] {
        // Without a dialogue the next mark is set directly; the number passed is just logged
        // there.
        if (step.dialogue)
            ShowTutorialDialogue(step.dialogue);
        else
            GetTutorialEnd(tutorialStep);
    }));
}

void TutorialScene::WaitTime(float duration, Action complete) { Start(Waiting(duration, std::move(complete))); }

// The callback is taken by value, so it lives in the task while that waits.
Task TutorialScene::Waiting(float duration, Action complete) {
    co_await Seconds(duration);
    complete();
}

// --- A flower

void TutorialScene::Open_Flower_Info(Action then) {
    UIControl::Open_GardenFlowerInfo(flower, flower->flowerID, false);
    // Directly after the opening, since Opened takes the window on top of the stack.
    Opened(std::move(then));
}

void TutorialScene::WaterFlower(Action then) {
    // The flower is done before the window hears of the water, so that it finds the new state.
    Grow(0);
    // Still the window that Open_Flower_Info has opened; this step can't come without it.
    window->Get<UIGardenFlowerInfo>()->OnWatered();
    WaitTime(effectTime, std::move(then));
}

void TutorialScene::HarvestFlower(Action then) {
    const Memory& memory = Memory::Instance();
    // Goes into the inventory of the practice garden, and is gone with it at the end.
    MainSystem::AddGnarletCount(GnarType::Normal, 1, 1);
    topBar->ShowUserInfoTypeGnarletCount(1);
    EffectControl::Instance().Fx_GetGnarlet(flower->GetNode().WorldPosition(),
                                            Tables().GetGnarletData(GnarType::Normal, 1)["sprite"]);
    // A single clip serves for the harvest. If no pack could be had, there is none, and the
    // harvest is silent.
    if (!memory.VoiceTutorial.empty()) SoundSystem::Instance().PlaySE_VoiceClip(memory.VoiceTutorial.begin()->second);
    // The next flower starts with 420 of its 600 seconds left, so 180 count as passed.
    Grow(7 * 60);
    flower->Sprout();
    WaitTime(effectTime, std::move(then));
}

// --- An exploration

void TutorialScene::ViewVezezuMap(Action then) {
    panel_Garden->SetActive(false);
    panel_vezezu_map->SetActive(true);
    bottomBar->SetMenu("vezezu");
    // The width is 2 from the start, so the map unfolds upwards and downwards. Its icon appears
    // after that, and before the script goes on, as the next mark belongs on it.
    WindowMoves::ShowWin_Scale(panel_vezezu_worldmap->GetNode(), {2, 2}, [this, then = std::move(then)] {
        vezezu_area_icon->SetActive(true);
        then();
    });
}

void TutorialScene::ViewVezezuList(Action then) {
    vezezu_area_icon->SetActive(false);
    PopIn(*panel_vezezu_list, *panel_vezezu_list_main, std::move(then));
}

void TutorialScene::ViewVezezuDetail(Action then) {
    panel_vezezu_list->SetActive(false);
    PopIn(*panel_vezezu_Detail, *panel_vezezu_Detail_main, std::move(then));
}

void TutorialScene::ViewFriendSelect(Action then) {
    panel_vezezu_Detail->SetActive(false);
    // The check appears when the friend is chosen, in ChangeFriendSelect.
    check_friend->SetActive(false);
    PopIn(*panel_friend_select, *panel_friend_select_mainPanel, std::move(then));
}

void TutorialScene::ChangeFriendSelect(Action then) {
    // With a friend along, the time goes from 4 to 3 and the number of friends from 0 to 1.
    nav_totalTime->SetText("3");
    nav_friendCount->SetText(Format(Text(Words::FriendsComing), {1}));
    check_friend->SetActive(true);
    // Nothing moves here, so there is nothing to wait for.
    then();
}

void TutorialScene::StartExplore(Action then) {
    Play(SoundIndex::Coin_Use);
    // Paid from the 50 coins that the script gives before the mark on detailButton.
    Get(RewardItemType::Currency, coin, -tripPrice);
    WindowMoves::CloseWin_Scale(*panel_friend_select_mainPanel, [this, then = std::move(then)] {
        panel_friend_select->SetActive(false);
        Play(SoundIndex::Window_Open);
        panel_vezezu_Explore->SetActive(true);
        // Copied and not moved, as what a lambda has captured by value is const inside it.
        WaitTime(walkTime, then);
    });
}

void TutorialScene::AskToFinish(Action then) {
    PopIn(*panel_vezezu_complete_confirm, *panel_vezezu_complete_confirm_main, std::move(then));
}

void TutorialScene::FinishExplore(Action then) {
    Play(SoundIndex::Coin_Use);
    // Paid from the 30 stars given before the mark on finishButton.
    Get(RewardItemType::Currency, star, -shortcutPrice);
    // Time has gone by on the way: the flower sprouted with seven minutes left and now has four.
    Grow(4 * 60);
    WindowMoves::CloseWin_Scale(*panel_vezezu_complete_confirm_main, [this, then = std::move(then)] {
        panel_vezezu_complete_confirm->SetActive(false);
        for (Node* each : underway) each->SetActive(false);
        wayDone->SetActive(true);
        // The story gets the way on, so the script waits for it.
        UIControl::Open_Story(1, 0, false, then, true);
    });
}

void TutorialScene::ReturnToGarden(Action then) {
    panel_vezezu_Explore->SetActive(false);
    panel_vezezu_map->SetActive(false);
    panel_Garden->SetActive(true);
    bottomBar->SetMenu("home");
    // The pot has no time left when the garden comes back, and the next mark goes on harvest_icon.
    Plant(drawnSeed, 0);
    then();
}

// --- A seed

void TutorialScene::Open_Shop_PotList(Action then) {
    // Opened has to come after the shop and before the button is dressed up, because it sets the
    // window in which the button is looked for.
    UIControl::Open_ShopSeed(pot->Pot_id, "0", false, nullptr);
    SeedShop::ShowSeed("0", false, true);
    Opened(std::move(then));
    // The window must have this button with an icon and a label below it, since none of the three
    // is checked. The next mark goes on the same button.
    const Node& button = *window->Find("priceButton"); // a present
    button.Find("priceIcon")->Get<Image>()->SetSprite("town_present");
    button.Find("priceLabel")->Get<Label>()->SetText(Text(Words::ForFree));
}

void TutorialScene::PlantSeed(Action then) {
    CloseWindow();
    // The same seed as in ReturnToGarden, now with 3600 seconds. Nothing is paid, as the button
    // promised.
    Plant(drawnSeed, hour);
    Say(Words::NewSeedInPot, SoundIndex::Success, std::move(then));
}

void TutorialScene::Open_Garden_PotInfo(Action then) {
    UIControl::Open_GardenPotInfo(pot, false);
    Opened(std::move(then));
}

void TutorialScene::ClosePotInfo(Action then) {
    CloseWindow();
    // Gives back what the trip has cost, so the coins stand again where they were after the
    // present. The stars go from the 2 that were left to 20.
    Get(RewardItemType::Currency, coin, tripPrice);
    Get(RewardItemType::Currency, star, 18);
    // Waits until the window has had time to close before somebody talks again.
    WaitTime(WindowMoves::tweenTime, std::move(then));
}

// --- Voices at the start, pots at the end

// Where a pack can't be had, its lines are read without a voice.
Task TutorialScene::LoadVoices() {
    AudioClips& voices = Memory::Instance().VoiceTutorial;
    // What an earlier start may have left would otherwise mix with the new clips.
    voices.clear();
    // A local of the task, so it is there through all the waiting below and goes when the task
    // ends.
    const Cover cover;
    for (size_t i = 0; i < assetBundle_TutoVoice.size(); ++i) {
        const std::string part = std::to_string(i + 1);
        Answer<std::shared_ptr<engine::Bundle>> pack;
        // Packs are counted from 1: index 0 asks for voice_tutorial_1.vbdl and reads the pages
        // whose voice_part is "1".
        AssetBundleLoader::Instance().GetSingleAssetBundle("voice_tutorial_" + part + ".vbdl", pack);
        assetBundle_TutoVoice[i] = co_await pack;
        if (!assetBundle_TutoVoice[i]) continue;
        for (const DataRow& page :
             QorDataAssetManager::Instance().FindList(DBNames::TUTORIAL_DETAIL, "voice_part", part))
            if (auto clip = assetBundle_TutoVoice[i]->Sound(page["voice"])) voices.try_emplace(page["voice"], clip);
    }
    // The one place where the step's number serves as the lesson's; later the table says which
    // lesson follows.
    ShowTutorialDialogue(tutorialStep);
}

// The server makes what is missing, one pot after the other. The first pot is the last made: without it a player begins
// here again.
Task TutorialScene::CheckCoolTime() {
    const Cover cover;
    static constexpr std::array pots = {CooltimeType::Pot_3, CooltimeType::Pot_2, CooltimeType::Pot_1};
    constexpr int tries = 5;
    constexpr float pause = 2;
    // Counts refusals, not rounds, which is why the loop has no increment. After a pot is made the
    // state is read anew: a player without pots needs four readings, with pots 3, 2 and 1 made in
    // between. A success doesn't set the count back.
    for (int refused = 0; refused < tries;) {
        Answer<bool> read;
        ServerBridges::cooltime.SyncCooltime(read.With(true), read.With(false), true);
        bool good = co_await read;
        // The first in the order above that has no cool time. It means something only if the
        // reading went well, so good is asked before it is used.
        const auto missing =
            std::ranges::find_if(pots, [](CooltimeType pot) { return !MainSystem::GetCoolTime(pot).has_value(); });
        if (good && missing == pots.end()) {
            GameStart();
            co_return;
        }
        if (good) {
            Answer<bool> made;
            ServerBridges::tutorial.SetPotCoolTime(*missing, made.With(true), made.With(false));
            good = co_await made;
        }
        if (good) continue;
        ++refused;
        // Also after the last refusal, so the message comes after five pauses, ten seconds in all.
        co_await Seconds(pause);
    }
    UIControl::MessageBox(SoundIndex::Alert, Text(Words::GardenAndServerDisagree), Text(Words::OK), nullptr,
                          AlertType::Restart);
}

void TutorialScene::GameStart() {
    // The clips come from the packs, so they are let go before the packs are unloaded.
    Memory::Instance().VoiceTutorial.clear();
    for (auto& pack : assetBundle_TutoVoice)
        if (pack) pack->Unload();
    SceneLoadManager::Instance().LoadScene("4_main");
}
