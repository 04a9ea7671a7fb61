#pragma once
#include <map>

#include "net/ServerBridge.h"
#include "wire/records/AccountRecords.h"

// Accounts: making one, signing in, linking it to an account elsewhere, the key that moves it to another device, and
// its end. What the server confirms becomes the identity in Memory and on the device. Refusals are told to the player
// before the caller hears of them.
//
// Bender data is what the outside account gave: "id", "token" and their like by name; "nick" for a new account.
class AccountServerBridge : public ServerBridge {
public:
    using BenderData = std::map<std::string, std::string>;
    using Result = std::function<void(int result)>; // the server's code, or a negative ERROR_CODE

    void CreateAccount(AccountType type, BenderData benderData, Action callback, Action onFailed);
    void LoginWithBender(BenderData benderData, AccountType type, Action callback, Action onFailed);
    void LoginWithLoginkey(const std::string& loginKey, Action callback, Action onFailed);
    void CheckBlockUser(Result callback);
    // Answers 545 for a name that is taken.
    void CheckNickName(const std::string& nickname, std::function<void(IsExistNickResponse&)> callback);
    void GetAccountInfo(Action callback, Action onFailed);
    // The callback hears of a refusal too.
    void GetAccountInfoWithType(std::function<void(AccountInfo_v2&)> callback);

    // Ties this garden to an account, so that it can be opened elsewhere.
    void RegistAccount(const std::string& userId, const std::string& password, const std::string& question,
                       const std::string& answer, Result callback);
    void RegistAccountWithBender(BenderData benderData, AccountType type, Action callback);
    void UnregistAccount(Action callback);
    // Wipes the device too.
    void DeleteAccount(Action callback);
    // A key to type on another device; AccountManager keeps and shows it.
    void GenerateLoginKey(Action callback, Action onFailed);

    // The game's own accounts. Each callback gets the answer, whatever it says.
    void LoadUserQuestion(const std::string& userId, std::function<void(SimpleResult&)> callback);
    void CheckUserQuestionAnswer(const std::string& userId, const std::string& answer,
                                 std::function<void(SimpleResult&)> callback);
    void ChangeUserQuestionAnswer(const std::string& question, const std::string& answer,
                                  std::function<void(response_ModifyQuestionAndAnswer&)> callback);
    void ChangePassword(const std::string& newPassword, std::function<void(SimpleResult&)> callback);
    // Of a player who is not signed in, with the one-time uuid that the right answer gave.
    void ChangePassword(const std::string& userId, const std::string& temporaryUuid, const std::string& password,
                        std::function<void(SimpleResult&)> callback);

private:
    static void AddBenderFields(Form& form, AccountType type, const BenderData& benderData);
    void SendPassword(Form form, std::function<void(SimpleResult&)> callback);
    // False when the device can't keep it, and the player was told so: then he is who he was.
    static bool KeepIdentity(const std::string& uuid, int64_t key, uint64_t serviceKey);
};
