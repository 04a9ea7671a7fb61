#pragma once
#include "core/Game.h"
#include "net/AccountServerBridge.h"

class UITitleMain;

// The way from the title into the garden: a new account or a known one, then everything that the player has is read
// from the server, one request after the other. Whatever is refused leads back to the title.
class UITitleGameStart : public Component {
public:
    using BenderData = AccountServerBridge::BenderData;

    // The one of the title on show; empty in other scenes.
    static inline Ref<UITitleGameStart> Current;

    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;

    void OnClickGameStart();
    // From the first request on, until the title is back.
    bool IsUnderWay() const { return showPanel_GameStarting->Active(); }
    // For the account that Memory holds. Ignored while one is under way.
    void GameStartProcess();

    // Each goes on with the start when the server agrees.
    void OnGetNewUUID(AccountType type, BenderData benderData);
    void LoginWithLoginkey(const std::string& key);
    void LoginWithBender(BenderData benderData, AccountType type, Action callback, Action onFailed);

private:
    Task CheckBlock();
    // False: the title is back.
    TaskOf<bool> LoadState();
    TaskOf<bool> CreateMissingCooltimes();
    void GameStart();
    void PlayStartVoice();
    void TellBlocked();

    // What an earlier release kept on the device goes to the server, once (UITitleGameStartMigrations.cpp).
    Task MoveLocalData();
    Task MoveBadges();
    Task MoveTowerList();
    Task MoveTowerSkins();

    void ChangeUI_StartGame(bool isStart);
    void ShowLoadingNumber(int& step, int maxStep, int textID);
    void BackToTitle();
    void Fail_GameStartConnect(); // the same with a word to the player

    Node* hidePanel_GameStarting = nullptr; // on show while the title waits
    Node* showPanel_GameStarting = nullptr; // and while a start runs
    Button* gameStartButton = nullptr;
    UITitleMain* t_main = nullptr;
    TaskHandle running;
};
