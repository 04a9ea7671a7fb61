#pragma once
#include "core/MonoSingleton.h"

struct response_GetTemporaryLoginKey;

// The key that moves an account to another device: keeps it until it expires, and counts that down on the account
// screen.
class AccountManager : public MonoSingleton<AccountManager> {
public:
    // A line to show, once a second; the last one says that the key is no longer valid.
    using Countdown = std::function<void(std::string text, bool expired)>;

    void Created() override;

    const std::string& LoginKey() const { return loginKey; }
    bool Expired = true; // no valid key: a new one may be asked for

    void SetLoginKeyOnGenerate(const response_GetTemporaryLoginKey& result, const Action& callback);
    void LoadLoginKeyLocalData(Countdown callback); // the screen opens
    void StopUpdateLoginKeyInfo();                  // it closes
    // Somebody has signed in here, so that the key was used or is another player's; or a new password ends it.
    void ForgetLoginKey();

private:
    void StartCountdown();
    Task CountDown();
    double SecondsLeft() const;

    std::string loginKey;
    DateTime loginKeyExpireTime;
    Countdown report;
    TaskHandle countdown;
};
