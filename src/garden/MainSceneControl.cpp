#include "garden/MainSceneControl.h"

#include "core/EventManager.h"
#include "core/IGAWorksManager.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "core/Unasked.h"
#include "engine/scene/Scenes.h"
#include "engine/store/Preferences.h"
#include "engine/ui/Layouts.h"
#include "explore/UIVezezuExploreWidget.h"
#include "garden/AssetbundleControl.h"
#include "garden/GardenBackEffect.h"
#include "garden/GardenBackground.h"
#include "garden/GardenFlower.h"
#include "garden/GardenPot.h"
#include "garden/GardenSprinkler.h"
#include "garden/UIEventBanner.h"
#include "garden/UIMainSub.h"
#include "garden/UIMainTop.h"
#include "garden/UIWobrinGarden.h"
#include "net/DailyRewardServerBridge.h"
#include "net/EventList.h"
#include "net/QuestServerBridge.h"
#include "net/ServerBridges.h"
#include "net/ServerTime.h"
#include "net/UserDataServerBridge.h"
#include "rewards/Openers.h"

template class engine::Kind<MainSceneControl>;

static const engine::SceneEntry gardenScene("4_main",
                                            [](Node& root) { engine::theLayouts.Build("MainSceneControl", root); });

void MainSceneControl::Fields(FieldList& f) {
    f("Base_uiMainTop", Base_uiMainTop)("GardenWobrin", gardenWobrin)("GardenWobrinRT", GardenWobrinRT);
    f("Base_GardenWobrinTop", Base_GardenWobrinTop)("GardenBackground", gardenBackground);
    f("gardenBackEffect", gardenBackEffect)("GardenSprinkler", gardenSprinkler);
    f("GardenSprinklerRT", GardenSprinklerRT)("Base_GardenSprinklerTop", Base_GardenSprinklerTop);
    f("GardenPot", gardenPot)("GardenLadyBug", gardenLadyBug);
}

void MainSceneControl::Created() {
    PublicControl::m_SceneControl = this;
    ServerClock::WatchDay(*this, [this] { isOutOfDate = true; });
    potList = gardenPot->AllBelow<GardenPot>();
    for (GardenPot* pot : potList) {
        const std::vector<GardenFlower*>& flowers = pot->InitGardenPot();
        flowerList.insert(flowerList.end(), flowers.begin(), flowers.end());
    }
}

void MainSceneControl::Started() {
    const Unasked byItself;
    shownHour = ServerClock::DeviceHour();
    UIControl::SetEnableSystem(true);
    TapjoyManager::Instance().Tapjoy_SetUserID(Memory::Instance().svkey);
    IGAWorksManager::Instance().InitAdpopcorn();
    UpdateGnarletCount(Bound(this, &MainSceneControl::CheckDailyLoginState));
    PublicControl::m_SceneAssetControl->SetAssetBundleFxAndHarvestVoice();
    if (!engine::thePreferences.GetBool(SaveKeyName::TUTO_COMPLETE))
        engine::thePreferences.SetBool(SaveKeyName::TUTO_COMPLETE, true);
    RefreshGarden();
    UpdatePotOpenState();
    UpdateServerTime(Bound(this, &MainSceneControl::CheckEventContents));
}

void MainSceneControl::Destroyed() {
    if (PublicControl::m_SceneControl == this) PublicControl::m_SceneControl = nullptr;
}

// --- Places on the screen

void MainSceneControl::PinBelow(Node& panel, const Node& top, const Node& rest) {
    const float y = std::max(top.WorldPosition().y, rest.WorldPosition().y);
    const Vec2 place{panel.WorldPosition().x, y - panel.Size().y * (1 - panel.Pivot().y)};
    const Vec2 now = panel.WorldPosition();
    if (place.x != now.x || place.y != now.y) panel.SetWorldPosition(place);
}

void MainSceneControl::LateUpdate() {
    if (gardenSprinkler->IsShow()) PinBelow(*GardenSprinklerRT, *Base_uiMainTop, *Base_GardenSprinklerTop);
    if (gardenWobrin->IsShow()) PinBelow(*GardenWobrinRT, *Base_uiMainTop, *Base_GardenWobrinTop);

    // Whatever lies over the garden is left in peace.
    const Memory& memory = Memory::Instance();
    if ((isOutOfDate || shownHour != ServerClock::DeviceHour()) && memory.SetMenu == "home" && !memory.UIStack.Peek())
        ComeHome();
}

// --- Shown anew

void MainSceneControl::ShowGardenComponents(bool show) {
    if (show) {
        gardenWobrin->ShowWobrin();
        gardenSprinkler->ShowSprinkler();
    } else {
        gardenWobrin->HideWobrin();
        gardenSprinkler->HideSprinkler();
    }
    gardenPot->SetActive(show);
    gardenLadyBug->SetScale(show ? 1 : 0);
}

void MainSceneControl::ComeHome() {
    const Unasked byItself;
    isOutOfDate = false;
    shownHour = ServerClock::DeviceHour();
    UpdateGnarletCount();
    UpdateServerTime();
    CheckEventContents();
    CheckRewardStateAll();
    PublicControl::menu_Top->CheckMailCount();
    UIVezezuExploreWidget::CheckExploreRunning();
}

void MainSceneControl::RefreshGarden() {
    gardenBackground->ChangeBackground();
    gardenBackEffect->UpdateContents();
    for (GardenPot* pot : potList) pot->StartCheck();
    gardenSprinkler->UpdateSprinklerSkin();
    gardenWobrin->ShowWobrin();
}

void MainSceneControl::UpdateServerTime(Action resultHandler) {
    SyncServerTime(Bound(this, [this, then = std::move(resultHandler)](bool, const DateTime&) {
        // Meanwhile another screen may have been opened.
        if (gardenPot->Active()) RefreshGarden();
        if (then) then();
    }));
}

void MainSceneControl::UpdateGnarletCount(Action onComplete) {
    ServerBridges::userData.UpdateUserProperty(std::move(onComplete));
}

void MainSceneControl::CheckEventContents() {
    GetEventListFromServer(Bound(this, &MainSceneControl::OnCompleteEventManagerLoad));
}

void MainSceneControl::OnCompleteEventManagerLoad() {
    // The list is asked for every hour. The player is told once a day, and when another event's seed has begun.
    const std::vector<EventState>& seeds = EventManager::Instance().Events(EventType::Seed);
    const int seed = seeds.empty() ? advertisedSeed : seeds.front().event_key;
    if (ServerClock::IsToday(advertisedOn) && seed == advertisedSeed) return;
    advertisedOn = ServerClock::Now();
    advertisedSeed = seed;
    if (PublicControl::menu_Top) PublicControl::menu_Top->eventAlertBanner->StartEventBanner();
}

// --- Days

void MainSceneControl::CheckDailyLoginState() {
    OnCompleteEventManagerLoad();
    ServerBridges::dailyReward.GetDailyRewardCommonState(Bound(this, &MainSceneControl::OnCompleteCheckDailyLoginState),
                                                         Bound(this, &MainSceneControl::CheckLoginRewardNewbie));
}

void MainSceneControl::OnCompleteCheckDailyLoginState() {
    Memory& memory = Memory::Instance();
    const bool shown = memory.IsRewardEventShownToday(EventTypeCode::DailyLogin);
    const LoginProgress& calendar = memory.Calendars[EventTypeCode::DailyLogin];
    Log(Format("뉴비 보상창 체크 shown:{0}, todayState:{1}", {shown, Number(calendar.todayState)}));
    if (shown || !calendar.isEnableRewardSystem || calendar.todayState != LoginRewardState::CanGetIt)
        return CheckLoginRewardNewbie();
    ServerBridges::quest.InitQuestInfo(Bound(this, [this] {
        Start(OpenInGarden(EventTypeCode::DailyLogin, [this] {
            UIControl::Open_DailyRewardCommonForceReceive(Bound(this, &MainSceneControl::CheckLoginRewardNewbie));
        }));
    }));
}

void MainSceneControl::CheckLoginRewardNewbie() {
    Memory& memory = Memory::Instance();
    const int version = Tables().LoginReward_Newbie.rewardVersion;
    const LoginProgress& reward = memory.Calendars[EventTypeCode::NewbieDailyLogin];
    const bool shown = memory.IsRewardEventShownToday(EventTypeCode::NewbieDailyLogin);
    Log(Format("뉴비 보상창 체크 shown:{0}, version:{1}, enable:{2}, todayState:{3}",
               {shown, version, reward.isEnableRewardSystem, Number(reward.todayState)}));
    if (!shown && version != 0 && reward.isEnableRewardSystem && reward.todayState == LoginRewardState::CanGetIt)
        Start(OpenInGarden(EventTypeCode::NewbieDailyLogin,
                           [] { UIControl::Open_DailyReward(EventTypeCode::NewbieDailyLogin, 0, {}); }));
}

Task MainSceneControl::OpenInGarden(EventTypeCode calendar, Action open) {
    const Memory& memory = Memory::Instance();
    Until free([&memory] { return memory.SetMenu == "home" && !memory.UIStack.Peek(); });
    co_await free;
    const Unasked noLonger(false); // the player waits for a window that opens
    if (!memory.IsRewardEventShownToday(calendar)) open();
}

void MainSceneControl::CheckRewardStateAll() {
    Log("모든 리워드 상태를 체크 해봄");
    ServerBridges::dailyReward.CheckReloadRewardState(
        Bound(this,
              [this] {
                  Log("날짜가 변경 되었기 때문에 상태를 전부 로드 해버렸다");
                  OnCompleteCheckDailyLoginState();
                  PublicControl::menu_Sub->Update_EventListData();
                  PublicControl::menu_Sub->Update_QuestAlertIcon();
              }),
        [] { Log("날짜는 변경되지 않았다."); });
}

// --- Pots and flowers

void MainSceneControl::UpdatePotOpenState() {
    for (GardenPot* pot : potList) {
        pot->StartCheck();
        if (!pot->isRotationPot) pot->PotOpen(pot->potData.has_value());
    }
}

void MainSceneControl::StartCheckUpdatePot(int potID) { GetPot(potID).StartCheck(); }

std::vector<GardenPot*> MainSceneControl::GetOpenPotList() const {
    std::vector<GardenPot*> open;
    for (GardenPot* pot : potList)
        if (!pot->isRotationPot && MainSystem::GetCoolTime(pot->TimerType())) open.push_back(pot);
    return open;
}

GardenPot& MainSceneControl::GetPot(int potID) const {
    auto found = std::ranges::find(potList, potID, &GardenPot::Pot_id);
    return found == potList.end() ? *potList.front() : **found;
}

bool MainSceneControl::IsSprinklerAvailable() const {
    return std::ranges::any_of(flowerList, [](const GardenFlower* flower) { return !flower->growComplete; });
}

void MainSceneControl::LoadAllFlower() {
    for (GardenFlower* flower : flowerList) flower->LoadFlower();
}
