// The script of the first steps; the props are in TutorialProps.cpp.
#include "tutorial/TutorialScene.h"

#include "assets/AssetBundleLoader.h"
#include "core/Answer.h"
#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/QorDataAssetManager.h"
#include "core/QorExtensions.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Layouts.h"
#include "garden/EffectControl.h"
#include "garden/UIMainBottom.h"
#include "garden/UIMainTop.h"
#include "net/CooltimeServerBridge.h"
#include "net/ServerBridges.h"
#include "net/TutorialServerBridge.h"
#include "tutorial/TutorialFocus.h"
#include "tutorial/UITutorialSeedList.h"
#include "ui/SceneLoadManager.h"
#include "ui/UIControl.h"
#include "ui/WindowMoves.h"

static const Kind<TutorialScene> kind("TutorialScene");
static const engine::SceneEntry scene("3_tutorial",
                                      [](Node& root) { engine::theLayouts.Build("TutorialScene", root); });

namespace {

constexpr std::string_view watercanItemID = "140", coin = "1", star = "2";
constexpr float effectTime = 1.1f; // so that an effect is seen before somebody talks about it
constexpr float walkTime = 2;

void Play(SoundIndex sound) { SoundSystem::Instance().PlaySE_ID(sound); }
DataRow FirstSeed() { return Tables().GetSeedByItemID("1"); }

} // namespace

// --- The script

struct TutorialScene::Step {
    const char* target; // the widget to touch, by its name; none after the last step
    void (TutorialScene::*touch)(Action then);
    int dialogue; // after it; 0: the next mark follows at once
    RewardItemType rewardType = RewardItemType::None;
    std::string_view rewardId;
    int rewardCount = 0; // shown as a present before the mark
};

const TutorialScene::Step TutorialScene::steps[] = {
    {"obj_flower_1", &TutorialScene::Open_Flower_Info, 2},
    {"useWaterButton", &TutorialScene::WaterFlower, 3, RewardItemType::InventoryItem, watercanItemID, 1},
    {"obj_flower_1", &TutorialScene::HarvestFlower, 4},
    {"vezezu", &TutorialScene::ViewVezezuMap, 5},
    {"vezezu_area_icon", &TutorialScene::ViewVezezuList, 6},
    {"detailButton", &TutorialScene::ViewVezezuDetail, 0, RewardItemType::Currency, coin, 50},
    {"startButton", &TutorialScene::ViewFriendSelect, 7},
    {"friendCard", &TutorialScene::ChangeFriendSelect, 8},
    {"leaveButton", &TutorialScene::StartExplore, 9},
    {"finishButton", &TutorialScene::AskToFinish, 0, RewardItemType::Currency, star, 30},
    {"finishConfirm", &TutorialScene::FinishExplore, 11},
    {"home", &TutorialScene::ReturnToGarden, 12},
    {"obj_changeSeedIcon", &TutorialScene::Open_Shop_PotList, 13},
    {"plantButton", &TutorialScene::PlantSeed, 14},
    {"potButton", &TutorialScene::Open_Garden_PotInfo, 15},
    {"potInfoClose", &TutorialScene::ClosePotInfo, 16},
    {},
};

void TutorialScene::ShowTutorialDialogue(int tutorial_id) {
    UIControl::Open_Tutorial(tutorial_id, Bound(this, &TutorialScene::GetTutorialEnd));
}

// Goes by the step, whichever lesson it was.
void TutorialScene::GetTutorialEnd(int finish_tuto_id) {
    Log(Format("Finish tutorial ID : {0}", {finish_tuto_id}));
    Log(Format("Next Generate Focus index : {0}", {tutorialStep}));
    const Step& step = steps[tutorialStep - 1];
    if (!step.target) {
        Play(SoundIndex::Success);
        UIControl::ShowLoading();
        Start(CheckCoolTime());
        return;
    }
    auto mark = [this, &step] {
        if (step.rewardType == RewardItemType::Currency)
            (this->*(step.rewardId == coin ? &TutorialScene::SetCoins : &TutorialScene::SetStars))(step.rewardCount);
        Gen_Focus(*GetNode().Find(step.target), Bound(this, &TutorialScene::FocusTouch), std::to_string(tutorialStep));
    };
    if (step.rewardType == RewardItemType::None) return mark();
    UIControl::Open_NewFindReward(step.rewardType, std::string(step.rewardId), step.rewardCount, false,
                                  Bound(this, mark));
}

void TutorialScene::Gen_Focus(Node& widget, std::function<void(std::string)> touchCallback, std::string Tuto_id) {
    obj_TouchFocus->GetNode().SetActive(true);
    obj_TouchFocus->Follow(widget);
    obj_TouchFocus->GetNode().SetScale(1);
    obj_TouchFocus->ShowFocus(std::move(touchCallback), std::move(Tuto_id));
}

void TutorialScene::FocusTouch(const std::string& t_tuto_id) {
    ++tutorialStep;
    Log("Touch tutorial ID : " + t_tuto_id);
    const Step& step = steps[QorExtensions::ToInt(t_tuto_id) - 1];
    (this->*step.touch)(Bound(this, [this, &step] {
        if (step.dialogue)
            ShowTutorialDialogue(step.dialogue);
        else
            GetTutorialEnd(tutorialStep);
    }));
}

void TutorialScene::WaitTime(float duration, Action complete) { Start(Waiting(duration, std::move(complete))); }

Task TutorialScene::Waiting(float duration, Action complete) {
    co_await Seconds(duration);
    complete();
}

// --- A flower

void TutorialScene::Open_Flower_Info(Action then) {
    label_flower_info_title->SetText(MainSystem::ReplaceSeedNameGLB(FirstSeed()["name"]));
    label_water_info->SetText(Format(Text(76), {Setting("WateringTime")}));
    SlideIn(*panel_flower_info, *panel_flower_info_mainPanel, std::move(then));
}

void TutorialScene::WaterFlower(Action then) {
    SlideOut(*panel_flower_info, *panel_flower_info_mainPanel, [this, then = std::move(then)] {
        ShowFlower(4, false);
        Play(SoundIndex::Item_Use);
        EffectControl::Instance().Fx_WaterCanUse(obj_flower_1->GetNode());
        WaitTime(effectTime, then);
    });
}

void TutorialScene::HarvestFlower(Action then) {
    const Memory& memory = Memory::Instance();
    topBar->ShowUserInfoTypeGnarletCount(1);
    EffectControl::Instance().Fx_GetGnarlet(obj_flower_1->GetNode().WorldPosition(),
                                            Tables().GetGnarletData(GnarType::Normal, 1)["sprite"]);
    if (!memory.VoiceTutorial.empty()) SoundSystem::Instance().PlaySE_VoiceClip(memory.VoiceTutorial.begin()->second);
    ShowFlower(1, true);
    WaitTime(effectTime, std::move(then));
}

// --- An exploration

void TutorialScene::ViewVezezuMap(Action then) {
    panel_Garden->SetActive(false);
    panel_vezezu_map->SetActive(true);
    bottomBar->SetMenu("vezezu");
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
    check_friend->SetActive(false);
    PopIn(*panel_friend_select, *panel_friend_select_mainPanel, std::move(then));
}

void TutorialScene::ChangeFriendSelect(Action then) {
    nav_totalTime->SetText("3");
    nav_friendCount->SetText(Format(Text(663), {1}));
    check_friend->SetActive(true);
    then();
}

void TutorialScene::StartExplore(Action then) {
    Play(SoundIndex::Coin_Use);
    SetCoins(4);
    WindowMoves::CloseWin_Scale(*panel_friend_select_mainPanel, [this, then = std::move(then)] {
        panel_friend_select->SetActive(false);
        Play(SoundIndex::Window_Open);
        panel_vezezu_Explore->SetActive(true);
        WaitTime(walkTime, then);
    });
}

void TutorialScene::AskToFinish(Action then) {
    PopIn(*panel_vezezu_complete_confirm, *panel_vezezu_complete_confirm_main, std::move(then));
}

void TutorialScene::FinishExplore(Action then) {
    Play(SoundIndex::Coin_Use);
    SetStars(2);
    ShowFlower(2, true);
    WindowMoves::CloseWin_Scale(*panel_vezezu_complete_confirm_main, [this, then = std::move(then)] {
        panel_vezezu_complete_confirm->SetActive(false);
        for (Node* each : underway) each->SetActive(false);
        wayDone->SetActive(true);
        UIControl::Open_Story(1, 0, false, then, true, false);
    });
}

void TutorialScene::ReturnToGarden(Action then) {
    panel_vezezu_Explore->SetActive(false);
    panel_vezezu_map->SetActive(false);
    panel_Garden->SetActive(true);
    bottomBar->SetMenu("home");
    obj_changeSeedIcon->SetActive(true);
    then();
}

// --- A seed

void TutorialScene::Open_Shop_PotList(Action then) {
    panel_Shop_PotList->GetNode().SetActive(true);
    panel_Shop_PotList->ShowWindow();
    then();
}

void TutorialScene::PlantSeed(Action then) {
    panel_Shop_PotList->GetNode().SetActive(false);
    obj_changeSeedIcon->SetActive(false);
    Say(291, SoundIndex::Success, std::move(then));
}

void TutorialScene::Open_Garden_PotInfo(Action then) {
    PotInfo_titleTxt->SetText(Format(Text(83), {MainSystem::ReplaceSeedNameGLB(FirstSeed()["name"])}));
    SlideIn(*panel_PotInfo, *panel_PotInfo_mainPanel, std::move(then));
}

void TutorialScene::ClosePotInfo(Action then) {
    Play(SoundIndex::Window_Open);
    SlideOut(*panel_PotInfo, *panel_PotInfo_mainPanel, [this, then = std::move(then)] {
        SetCoins(50);
        SetStars(20);
        then();
    });
}

// --- Voices at the start, pots at the end

// Where a pack can't be had, its lines are read without a voice.
Task TutorialScene::LoadVoices() {
    AudioClips& voices = Memory::Instance().VoiceTutorial;
    voices.clear();
    UIControl::ShowLoading();
    for (size_t i = 0; i < assetBundle_TutoVoice.size(); ++i) {
        const std::string part = std::to_string(i + 1);
        Answer<std::shared_ptr<engine::Bundle>> pack;
        AssetBundleLoader::Instance().GetSingleAssetBundle("voice_tutorial_" + part + ".vbdl", pack);
        assetBundle_TutoVoice[i] = co_await pack;
        if (!assetBundle_TutoVoice[i]) continue;
        for (const DataRow& page :
             QorDataAssetManager::Instance().FindList(DBNames::TUTORIAL_DETAIL, "voice_part", part))
            if (auto clip = assetBundle_TutoVoice[i]->Sound(page["voice"])) voices.try_emplace(page["voice"], clip);
    }
    UIControl::CloseLoading();
    ShowTutorialDialogue(tutorialStep);
}

// The server makes what is missing, one pot after the other. The first pot is the last made: without it a player begins
// here again.
Task TutorialScene::CheckCoolTime() {
    static constexpr std::array pots = {CooltimeType::Pot_3, CooltimeType::Pot_2, CooltimeType::Pot_1};
    constexpr int tries = 5;
    constexpr float pause = 2;
    for (int refused = 0; refused < tries;) {
        Answer<bool> read;
        ServerBridges::cooltime.SyncCooltime([read] { read(true); }, [read] { read(false); }, true);
        bool good = co_await read;
        const auto missing =
            std::ranges::find_if(pots, [](CooltimeType pot) { return !MainSystem::GetCoolTime(pot).has_value(); });
        if (good && missing == pots.end()) {
            GameStart();
            co_return;
        }
        if (good) {
            Answer<bool> made;
            ServerBridges::tutorial.SetPotCoolTime(
                *missing, [made] { made(true); }, [made] { made(false); });
            good = co_await made;
        }
        if (good) continue;
        ++refused;
        co_await Seconds(pause);
    }
    UIControl::CloseLoading();
    UIControl::MessageBox(SoundIndex::Alert, Text(270), Text(3), nullptr, AlertType::Restart);
}

void TutorialScene::GameStart() {
    Memory::Instance().VoiceTutorial.clear();
    for (auto& pack : assetBundle_TutoVoice)
        if (pack) pack->Unload();
    SceneLoadManager::Instance().LoadScene("4_main");
}
