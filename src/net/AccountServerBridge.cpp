#include "net/AccountServerBridge.h"

#include "core/AccountManager.h"
#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/SimpleAES.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "net/ServerBridges.h"
#include "net/Words.h"
#include "wire/Pages.h"

namespace {

Memory& State() { return Memory::Instance(); }

Form OfAccount(const std::string& userId) {
    Form form;
    form("id", userId)("type", Number(AccountType::QORVANE));
    return form;
}

std::string Hashed(const std::string& secret) { return scr_PasswordEnc::GetEncPassword(secret); }

void Call(const Action& action) {
    if (action) action();
}

std::string Value(const AccountServerBridge::BenderData& data, const std::string& key) {
    auto found = data.find(key);
    return found == data.end() ? "" : found->second;
}

} // namespace

AccountServerBridge& ServerBridges::account = bridge<AccountServerBridge>;

// --- Who is who

void AccountServerBridge::AddBenderFields(Form& form, AccountType type, const BenderData& benderData) {
    auto copy = [&](std::initializer_list<const char*> keys) {
        for (const char* key : keys) form(key, Value(benderData, key));
    };
    if (type == AccountType::QORVANE || type == AccountType::APPLE_ID) copy({"id"});
    if (type == AccountType::GOOGLE_PLAY) {
        copy({"token"});
        form("google_verify_version", 1);
    }
    if (type == AccountType::GAME_CENTER)
        copy({"id", "apple_public_key_url", "apple_signature", "apple_salt", "apple_time_stamp"});
}

// The first request with the new key shuts out the device that played before. A key that is gone tomorrow must not.
bool AccountServerBridge::KeepIdentity(const std::string& uuid, int64_t key, uint64_t serviceKey) {
    Memory& memory = State();
    const std::string userkey = std::to_string(key), code = std::to_string(serviceKey);
    if (!MainSystem::Instance().SaveUUID(uuid, userkey, code)) {
        Say(Words::NoRoomOnDevice);
        return false;
    }
    if (memory.svkey != code) MainSystem::Instance().ForgetPlayer();
    memory.uuid = uuid;
    memory.userkey = userkey;
    memory.svkey = code;
    AccountManager::Instance().ForgetLoginKey();
    HttpRequester::wantsLogin = false;
    return true;
}

void AccountServerBridge::CreateAccount(AccountType type, BenderData benderData, Action callback, Action onFailed) {
    // A garden that can't be kept would still have the name that he wants.
    if (!Save::HasRoom()) {
        Say(Words::NoRoomOnDevice);
        return Call(onFailed);
    }
    const bool hasID = type == AccountType::QORVANE || type == AccountType::APPLE_ID;
    const std::string id = hasID ? Value(benderData, "id") : "";
    Form form;
    form("type", Number(type));
    AddBenderFields(form, type, benderData);
    // Hashed and escaped by whoever has asked the player for them.
    if (type == AccountType::QORVANE)
        for (const char* key : {"Password", "Question", "Answer"}) form(key, Value(benderData, key));
    if (std::string nick = Value(benderData, "nick"); !nick.empty()) form("nick", MainSystem::EscapeURL(nick));
    Requester().RequestForStructured<CreateAccountResult>(
        Pages::ajax_CreateAccount, std::move(form),
        [=](CreateAccountResult& reply) {
            if (!KeepIdentity(reply.uuid, reply.key, reply.service_serial)) return Call(onFailed);
            State().UserData.accountType = type;
            State().UserData.userID = id;
            Call(callback);
        },
        [onFailed](int result) {
            Say(result == ErrorNumber::Duplicated_Nick_Name      ? Words::NameBelongsToAnother
                : result == ErrorNumber::NotExistAccountFromID   ? Words::AccountHasGarden
                : result == ErrorNumber::REQUEST_FROM_BLOCK_USER ? Words::WrongTooOften
                                                                 : Words::AccountNotLinked);
            Call(onFailed);
        });
}

void AccountServerBridge::LoginWithBender(BenderData benderData, AccountType type, Action callback, Action onFailed) {
    const std::string id = Value(benderData, "id");
    Form form;
    form("type", Number(type));
    AddBenderFields(form, type, benderData);
    if (type == AccountType::QORVANE) form("Password", Hashed(Value(benderData, "Password")));
    Requester().RequestForStructured<AccountLoginResult>(
        Pages::ajax_AccountLogin, std::move(form),
        [=, this](AccountLoginResult& reply) {
            if (!KeepIdentity(reply.uuid, reply.key, reply.service_key)) return Call(onFailed);
            State().UserData.accountType = type;
            State().UserData.userID = id;
            // The server knows the id that belongs to the token; the game goes on without it too.
            if (type == AccountType::GOOGLE_PLAY) return GetAccountInfo(callback, callback);
            Call(callback);
        },
        [=](int result) {
            if (type == AccountType::QORVANE)
                Say(result == ErrorNumber::NotExistAccountFromID     ? Words::UnknownID
                    : result == ErrorNumber::REQUEST_FROM_BLOCK_USER ? Words::WrongTooOften
                                                                     : Words::LoginFailed);
            else
                Say(Words::NoGardenForAccount, SoundIndex::Alert);
            Call(onFailed);
        });
}

void AccountServerBridge::LoginWithLoginkey(const std::string& loginKey, Action callback, Action onFailed) {
    Form form;
    form("temporary_login_key", loginKey);
    Requester().RequestForStructured<response_LoginWithTemporaryKey>(
        Pages::ajax_LoginWithTemporaryKey, std::move(form),
        [callback, onFailed](response_LoginWithTemporaryKey& reply) {
            Call(KeepIdentity(reply.uuid, reply.key, reply.service_key) ? callback : onFailed);
        },
        [onFailed](int) {
            Say(Words::LoginKeyUnknown);
            Call(onFailed);
        });
}

void AccountServerBridge::CheckBlockUser(Result callback) {
    Requester().RequestNoneData(Pages::ajax_CheckValidate, OfUuid(), [callback](int result, const std::string&) {
        if (callback) callback(result);
    });
}

void AccountServerBridge::CheckNickName(const std::string& nickname,
                                        std::function<void(IsExistNickResponse&)> callback) {
    Form form;
    form("nick", MainSystem::EscapeURL(nickname));
    Requester().RequestForStructured<IsExistNickResponse>(
        Pages::ajax_IsExistNick, std::move(form), [this, callback](IsExistNickResponse& reply) {
            if (reply.result != ErrorNumber::Success && reply.result != ErrorNumber::Duplicated_Nick_Name)
                Fail_Connect(0, "error");
            if (callback) callback(reply);
        });
}

void AccountServerBridge::GetAccountInfo(Action callback, Action onFailed) {
    GetAccountInfoWithType([callback, onFailed](const AccountInfo_v2& reply) {
        if (reply.result) Say(Words::CantReadAccount);
        Call(reply.result ? onFailed : callback);
    });
}

void AccountServerBridge::GetAccountInfoWithType(std::function<void(AccountInfo_v2&)> callback) {
    Requester().RequestForStructured<AccountInfo_v2>(
        Pages::ajax_GetAccountInfo_v2, OfUuid(), [callback](AccountInfo_v2& reply) {
            if (reply.result == ErrorNumber::Success) {
                State().UserData.userID = reply.accountID;
                State().UserData.accountType = static_cast<AccountType>(reply.accountType);
            }
            if (callback) callback(reply);
        });
}

// --- Accounts by which the garden can be opened elsewhere

void AccountServerBridge::RegistAccount(const std::string& userId, const std::string& password,
                                        const std::string& question, const std::string& answer, Result callback) {
    Form form = OfAccount(userId);
    form("uuid", State().uuid)("user_key", State().userkey)("Password", Hashed(password));
    form("Question", MainSystem::EscapeURL(question))("Answer", Hashed(answer));
    Requester().RequestNoneData(Pages::ajax_RegistAccount, std::move(form), [callback](int result, const std::string&) {
        if (callback) callback(result);
    });
}

void AccountServerBridge::RegistAccountWithBender(BenderData benderData, AccountType type, Action callback) {
    const std::string id = Value(benderData, "id");
    Form form = OfUuid();
    form("type", Number(type));
    if (type == AccountType::GAME_CENTER)
        benderData["apple_public_key_url"] = MainSystem::EscapeURL(Value(benderData, "apple_public_key_url"));
    AddBenderFields(form, type, benderData);
    Requester().RequestNoneData(
        Pages::ajax_RegistAccount, std::move(form), [id, type, callback](int result, const std::string&) {
            if (result != ErrorNumber::Success) {
                return Say(result == ErrorNumber::NotExistAccountFromID ? Words::AccountHasGarden
                                                                        : Words::AccountNotLinked);
            }
            if (type != AccountType::GOOGLE_PLAY) State().UserData.userID = id;
            State().UserData.accountType = type;
            Call(callback);
        });
}

void AccountServerBridge::UnregistAccount(Action callback) {
    Ask<response_ReleaseAccountSync>(Pages::ajax_ReleaseAccountSync, OfPlayer(),
                                     [callback = std::move(callback)](response_ReleaseAccountSync&) {
                                         State().UserData.userID.clear();
                                         State().UserData.accountType = AccountType::GUEST;
                                         Call(callback);
                                     });
}

void AccountServerBridge::DeleteAccount(Action callback) {
    Ask<DeleteAccountResult>(Pages::ajax_DeleteAccount, OfUuid(),
                             [callback = std::move(callback)](DeleteAccountResult&) {
                                 MainSystem::Instance().DeleteUserData();
                                 Call(callback);
                             });
}

void AccountServerBridge::GenerateLoginKey(Action callback, Action onFailed) {
    Form form = OfPlayer();
    form("days_to_expire", Setting("loginkey_expireday"));
    Ask<response_GetTemporaryLoginKey>(
        Pages::ajax_GetTemporaryLoginKey, std::move(form),
        [=, this](response_GetTemporaryLoginKey& reply) {
            // Its days began while the device slept; a new one has them all.
            if (Requester().SecondsSleptOver() > 0) return GenerateLoginKey(callback, onFailed);
            AccountManager::Instance().SetLoginKeyOnGenerate(reply, callback);
        },
        onFailed);
}

// --- The game's own accounts

void AccountServerBridge::LoadUserQuestion(const std::string& userId, std::function<void(SimpleResult&)> callback) {
    Requester().RequestForStructured<SimpleResult>(Pages::ajax_GetQuestion, OfAccount(userId), std::move(callback));
}

void AccountServerBridge::CheckUserQuestionAnswer(const std::string& userId, const std::string& answer,
                                                  std::function<void(SimpleResult&)> callback) {
    Form form = OfAccount(userId);
    form("Answer", Hashed(answer));
    Requester().RequestForStructured<SimpleResult>(Pages::ajax_IsItCorrectAnswer, std::move(form), callback,
                                                   [callback](int result) {
                                                       if (result == ErrorNumber::REQUEST_FROM_BLOCK_USER)
                                                           return Say(Words::AnswerWrongTooOften);
                                                       SimpleResult wrong;
                                                       if (callback) callback(wrong);
                                                   });
}

void AccountServerBridge::ChangeUserQuestionAnswer(const std::string& question, const std::string& answer,
                                                   std::function<void(response_ModifyQuestionAndAnswer&)> callback) {
    Form form = OfPlayer();
    form("question", question)("answer", Hashed(answer));
    Requester().RequestForStructured<response_ModifyQuestionAndAnswer>(Pages::ajax_ModifyQuestionAndAnswer,
                                                                       std::move(form), std::move(callback));
}

void AccountServerBridge::SendPassword(Form form, std::function<void(SimpleResult&)> callback) {
    Requester().RequestForStructured<SimpleResult>(Pages::ajax_ChangePassword, std::move(form),
                                                   [this, callback](SimpleResult& reply) {
                                                       if (!reply.is_success) Fail_Connect(0, "error");
                                                       if (callback) callback(reply);
                                                   });
}

void AccountServerBridge::ChangePassword(const std::string& newPassword, std::function<void(SimpleResult&)> callback) {
    // It ends with the old password, and the answer may be lost. One too many costs nothing.
    AccountManager::Instance().ForgetLoginKey();
    Form form = OfAccount(State().UserData.userID);
    form("uuid", State().uuid)("Password", Hashed(newPassword))("user_key", State().userkey);
    SendPassword(std::move(form), std::move(callback));
}

void AccountServerBridge::ChangePassword(const std::string& userId, const std::string& temporaryUuid,
                                         const std::string& password, std::function<void(SimpleResult&)> callback) {
    Form form = OfAccount(userId);
    form("uuid", temporaryUuid)("Password", Hashed(password));
    SendPassword(std::move(form), std::move(callback));
}
