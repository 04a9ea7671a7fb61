/*
 * Runs the start as a coroutine: CheckBlock has the account checked, loads the player's state step
 * by step, creates missing timers, moves what the device still holds, and ends in GameStart, which
 * loads the next scene. New accounts and logins enter the same chain through GameStartProcess once
 * the server has agreed. A part that answers false has put the title back itself, so its caller
 * merely stops. The handle in running keeps two starts from overlapping.
 */
#include "startup/UITitleGameStart.h"

#include <bit>

#include "core/Answer.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/SeedHeart.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/text/Utf.h"
#include "net/CooltimeServerBridge.h"
#include "net/ServerBridges.h"
#include "startup/Openers.h"
#include "startup/PlayerState.h"
#include "startup/UITitleMain.h"
#include "startup/UITitleTestButtons.h"
#include "startup/Words.h"
#include "ui/SceneLoadManager.h"

template class engine::Kind<UITitleGameStart>;

namespace {

// Both ends belong to the range. CreateMissingCooltimes turns each number from one to the other
// into a CooltimeType, so a value added to the enum inside it becomes a timer that the start
// creates.
constexpr int firstTimer = Number(CooltimeType::LadyBug_Small), lastTimer = Number(CooltimeType::Town_Present);

// Steps shown: the account's check and what counts of the player's state; then the timers, and that all are there.
int MaxServerConnect() {
    int steps = 1;
    // Each set bit in count is one number on the line, so a step that counts before and after
    // loading adds two. Steps with 1, 2 and 0 bits give 1 + 1 + 2 + 0 = 4. Steps that LoadState
    // skips are included.
    for (const PlayerStateStep& step : playerState) steps += std::popcount(static_cast<unsigned>(step.count));
    return steps;
}
// One for each timer, both ends included, and one for the closing number: ends of 10 and 14 would
// give 14 - 10 + 2 = 6.
constexpr int maxCooltime = lastTimer - firstTimer + 2;

} // namespace

void UITitleGameStart::Fields(FieldList& f) {
    f("hidePanel_GameStarting", hidePanel_GameStarting)("showPanel_GameStarting", showPanel_GameStarting);
    f("gameStartButton", gameStartButton);
}

void UITitleGameStart::Created() {
    Current = Ref(this);
    t_main = GetNode().Get<UITitleMain>();
    showPanel_GameStarting->SetActive(false);
}

void UITitleGameStart::Started() {
    gameStartButton->OnClick([this] { OnClickGameStart(); });
    if (SeedHeart* hearts = GameSystem::Instance().seedHeart) hearts->LoadSeedHeartData();
}

void UITitleGameStart::OnClickGameStart() {
    if (MainSystem::Instance().CheckUUID()) return GameStartProcess();
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Open_AccountCreateTitle();
}

// --- Whose garden

void UITitleGameStart::OnGetNewUUID(AccountType type, BenderData benderData) {
    // Comes before the request, so that IsUnderWay holds while the server is asked and no news
    // opens over it.
    ChangeUI_StartGame(true);
    ServerBridges::account.CreateAccount(type, std::move(benderData),
                                         Awaited(Bound(this, [this] { GameStartProcess(); })),
                                         Bound(this, [this] { BackToTitle(); }));
}

void UITitleGameStart::LoginWithLoginkey(const std::string& key) {
    // Runs once the key is accepted. A refused key leads back to the title, while an account that
    // can't be read afterwards restarts the game.
    auto readAccount = [this] {
        ServerBridges::account.GetAccountInfo(Awaited(Bound(this, [this] { GameStartProcess(); })),
                                              [] { SceneLoadManager::Instance().RestartGame(); });
    };
    ServerBridges::account.LoginWithLoginkey(key, Awaited(Bound(this, readAccount)),
                                             Bound(this, [this] { BackToTitle(); }));
}

void UITitleGameStart::LoginWithBender(BenderData benderData, AccountType type, Action callback, Action onFailed) {
    ChangeUI_StartGame(true);
    // callback doesn't wait for the garden: GameStartProcess returns once the coroutine is
    // launched.
    auto start = [this, callback = std::move(callback)] {
        GameStartProcess();
        if (callback) callback();
    };
    auto refuse = [this, onFailed = std::move(onFailed)] {
        BackToTitle();
        if (onFailed) onFailed();
    };
    ServerBridges::account.LoginWithBender(std::move(benderData), type, Awaited(Bound(this, start)),
                                           Bound(this, refuse));
}

// --- The start

void UITitleGameStart::GameStartProcess() {
    // Stands before the voice and the panels, so a second click changes nothing.
    if (running.Running()) return;
    PlayStartVoice();
    ChangeUI_StartGame(true);
    running = Start(CheckBlock());
}

Task UITitleGameStart::CheckBlock() {
    int step = 1;
    ShowLoadingNumber(step, MaxServerConnect(), Words::OpeningGate);
    Answer<int> checked;
    ServerBridges::account.CheckBlockUser(checked);
    // Any other answer lets the start go on.
    if (co_await checked == ErrorNumber::Invalid_UUID) {
        TellBlocked();
        co_return;
    }
    static constexpr std::array parts = {&UITitleGameStart::LoadState, &UITitleGameStart::CreateMissingCooltimes};
    for (auto part : parts) {
        TaskOf<bool> work = (this->*part)();
        if (!co_await work) co_return;
    }
    // Follows LoadState, since MoveBadges compares the old badges with those in UserData.
    Task move = MoveLocalData();
    co_await move;
    GameStart();
}

void UITitleGameStart::TellBlocked() {
    BackToTitle();
    UIControl::Confirm("[" + Memory::Instance().svkey + "]\n\n" + Text(Words::AccountBlocked), Text(Words::ContactUs),
                       Bound(this, [this](bool confirmed) {
                           if (confirmed) t_main->OnClickContact();
                       }));
}

TaskOf<bool> UITitleGameStart::LoadState() {
    int shown = 2; // the first was the check before
    for (const PlayerStateStep& step : playerState) {
        if (step.isWanted && !step.isWanted()) continue;
        // ShowLoadingNumber moves shown on. A step with both flags that begins at 2 shows 2,
        // loads, shows 3, and leaves 4 for the next.
        if (step.count & PlayerStateStep::CountBefore) ShowLoadingNumber(shown, MaxServerConnect(), Words::OpeningGate);
        Answer<bool> loaded;
        step.load(loaded.With(true), loaded.With(false));
        const bool isThere = co_await loaded;
        // A Harmless refusal is passed over. Unexplained goes back with a message, other refusals
        // go back without one.
        if (!isThere && step.refusal != PlayerStateStep::Harmless) {
            step.refusal == PlayerStateStep::Unexplained ? Fail_GameStartConnect() : BackToTitle();
            co_return false;
        }
        if (step.count & PlayerStateStep::CountAfter) ShowLoadingNumber(shown, MaxServerConnect(), Words::OpeningGate);
    }
    co_return true;
}

// Timers that every garden has; a new one gets them here, one by one.
TaskOf<bool> UITitleGameStart::CreateMissingCooltimes() {
    int shown = 1;
    for (int kind = firstTimer; kind <= lastTimer; ++kind) {
        const auto type = static_cast<CooltimeType>(kind);
        if (MainSystem::GetCoolTime(type)) continue;
        ShowLoadingNumber(shown, maxCooltime, Words::PolishingPots);
        Answer<bool> created;
        ServerBridges::cooltime.SetCoolTime(type, created.With(true), created.With(false));
        if (!co_await created) {
            Fail_GameStartConnect();
            co_return false;
        }
    }
    // shown has counted the timers created, not those looked at: after two it stands at 3, so the
    // line is set to its end here.
    shown = maxCooltime;
    ShowLoadingNumber(shown, maxCooltime, Words::PolishingPots);
    co_return true;
}

void UITitleGameStart::GameStart() {
    Memory& memory = Memory::Instance();
    if (memory.GameMode == GameMode::T)
        if (auto tests = UITitleTestButtons::Current) tests->GetNode().Destroy();
    t_main->HideDownloadData();
    MainSystem::Instance().InitHarvestCount();
    UIControl::SetEnableSystem(false);
    // The first pot comes with the first steps: whoever has none has not finished them.
    const bool firsttuto = !MainSystem::GetCoolTime(CooltimeType::Pot_1);
    SceneLoadManager::Instance().LoadScene(firsttuto ? "3_tutorial" : "4_main");
}

// One of the voices that the settings name, separated by commas.
void UITitleGameStart::PlayStartVoice() {
    const Memory& memory = Memory::Instance();
    const std::string names = Setting("title_start_voice");
    // Nothing saved counts as on, the same default that UITitleMain gives the toggle.
    if (names == "-" || MainSystem::Instance().LoadLocal_String(SaveKeyName::SET_START_VOICE).value_or("1") != "1")
        return;
    const std::vector<std::string_view> all = engine::Split(names, ',');
    const auto chosen = static_cast<size_t>(theRandom.Int(0, static_cast<int>(all.size()) - 1));
    SoundSystem& sounds = SoundSystem::Instance();
    // The title's music is looked up in the same map, so it is left out by name and plays on.
    for (const auto& [name, clip] : memory.Asset_TitleSound) // a tip that is being told
        if (name != Setting("title_bgm")) sounds.StopSE_VoiceClip(clip);
    // Trim lets blanks stand around the commas. A name without a clip plays nothing, though the
    // other sounds have been stopped by then.
    auto clip = memory.Asset_TitleSound.find(std::string(engine::Trim(all[chosen])));
    if (clip != memory.Asset_TitleSound.end()) sounds.PlaySE_VoiceClip(clip->second);
}

// --- What the title shows

void UITitleGameStart::ChangeUI_StartGame(bool isStart) {
    showPanel_GameStarting->SetActive(isStart);
    hidePanel_GameStarting->SetActive(!isStart);
}

void UITitleGameStart::ShowLoadingNumber(int& step, int maxStep, int textID) {
    t_main->ShowDownloadData(step++, maxStep, textID);
}

void UITitleGameStart::BackToTitle() {
    t_main->HideDownloadData();
    ChangeUI_StartGame(false);
}

void UITitleGameStart::Fail_GameStartConnect() {
    BackToTitle();
    Say(Words::DidNotWork);
}
