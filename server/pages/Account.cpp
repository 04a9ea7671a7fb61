// Who is who: new accounts, signing in, linking an account elsewhere, keys for another device.
#include "Page.h"
#include "Secret.h"
#include "World.h"
#include "engine/net/Url.h"
#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"
#include "wire/Pages.h"
#include "wire/records/AccountRecords.h"

namespace {

const Family accountFamily(R"(
CREATE TABLE IF NOT EXISTS accounts ( -- by which a garden can be opened elsewhere; a player has one at most
    player INTEGER PRIMARY KEY REFERENCES players ON DELETE CASCADE,
    type INTEGER NOT NULL, id TEXT NOT NULL,
    password TEXT NOT NULL, question TEXT NOT NULL, answer TEXT NOT NULL,
    wrong INTEGER NOT NULL DEFAULT 0, closed_until INTEGER NOT NULL DEFAULT 0, -- after wrong passwords or answers
    UNIQUE (type, id)
);
CREATE TABLE IF NOT EXISTS login_keys ( -- typed on another device, or given to whoever forgot his password
    digest TEXT PRIMARY KEY,
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    purpose INTEGER NOT NULL, expires INTEGER NOT NULL
) WITHOUT ROWID;
)");

// A sign-in key that was typed holds until the new device has shown that it knows its own key: the answer may have been
// lost, and the old device be given away.
enum Purpose { SignIn = 1, NewPassword = 2, UsedSignIn = 3 };
constexpr int triesAllowed = 5, closedSeconds = 60, newPasswordSeconds = 600;
constexpr int64_t never = std::numeric_limits<int64_t>::max();

// What players' devices understand as an account that has a garden already.
constexpr int taken = ErrorNumber::NotExistAccountFromID;

struct Account {
    Player player;
    AccountType type;
    std::string password, question, answer;
    int wrong = 0;
    int64_t closedUntil = 0;
};

std::optional<Account> Find(Request& request, AccountType type, const std::string& id) {
    Rows row = request.db.Query(
        "SELECT player, password, question, answer, wrong, closed_until FROM accounts WHERE type = ? AND id = ?", type,
        id);
    if (!row.Next()) return {};
    return Account{
        Player(request.db, row.Int64(0)), type, row.Text(1), row.Text(2), row.Text(3), row.Int(4), row.Int64(5)};
}

// Guessing is slow: after a few wrong tries the account takes none for a while.
bool Check(Request& request, const Account& account, const std::string& secret, const std::string& hash) {
    if (account.closedUntil > request.now) throw Refusal{ErrorNumber::REQUEST_FROM_BLOCK_USER};
    bool good = request.Matches(secret, hash);
    int wrong = good ? 0 : account.wrong + 1;
    request.db.Run("UPDATE accounts SET wrong = ?, closed_until = ? WHERE player = ?", wrong % triesAllowed,
                   wrong == triesAllowed ? request.now + closedSeconds : 0, account.player.id);
    return good;
}

AccountType Type(Request& request) { return static_cast<AccountType>(request.Int("type")); }

// What names the account at its own service. Proofs can't be checked here.
std::string OutsideId(Request& request, AccountType type) {
    if (type == AccountType::QORVANE) return request.Text("id");
    bool known = type == AccountType::APPLE_ID || type == AccountType::GOOGLE_PLAY || type == AccountType::GAME_CENTER;
    if (!known || !request.trustSignIns) throw Refusal{ErrorNumber::UnkownFailed};
    return request.Text(type == AccountType::GOOGLE_PLAY ? "token" : "id");
}

// An account as it is kept. Other services have passwords of their own.
struct Credentials {
    AccountType type = AccountType::GUEST;
    std::string id, password, answer;
};
Credentials ReadCredentials(Request& request, AccountType type, const std::string& id) {
    if (id.empty()) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    if (type != AccountType::QORVANE) return {type, id, "", ""};
    if (request.Text("Password").empty() || request.Text("Answer").empty())
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    return {type, id, request.Hash(request.Text("Password")), request.Hash(request.Text("Answer"))};
}

void Link(Request& request, const Player& player, const Credentials& account) {
    request.db.Run(
        "INSERT OR REPLACE INTO accounts (player, type, id, password, question, answer)"
        " VALUES (?, ?, ?, ?, ?, ?)",
        player.id, account.type, account.id, account.password, request.Text("Question"), account.answer);
}

// A new key each time: once it is used, the device that played before is signed out.
template <class Reply>
Reply SignedIn(Request& request, const Player& player, uint64_t Reply::* service) {
    request.secretReply = true;
    Reply reply;
    reply.key = World::NewKey(request.db, player);
    Rows row = request.db.Query("SELECT uuid, service FROM players WHERE id = ?", player.id);
    row.Next();
    reply.uuid = row.Text(0);
    reply.*service = static_cast<uint64_t>(row.Int64(1));
    return reply;
}

void DropKeys(Request& request, const Player& player, Purpose purpose) {
    request.db.Run("DELETE FROM login_keys WHERE player = ? AND purpose = ?", player.id, purpose);
}

// --- Accounts

IsExistNickResponse IsExistNick(Request& request) {
    const std::string& nick = request.Text("nick");
    if (!Player::IsNick(nick, request.data)) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    if (Player::NickTaken(request.db, nick)) request.result = ErrorNumber::Duplicated_Nick_Name;
    return {.nick = nick};
}

CreateAccountResult CreateAccount(Request& request) {
    if (request.made != 0)
        return SignedIn(request, Player(request.db, request.made), &CreateAccountResult::service_serial);
    AccountType type = Type(request);
    Credentials account;
    if (type != AccountType::GUEST) {
        const std::string id = OutsideId(request, type);
        auto there = Find(request, type, id);
        if (there) {
            // Sent again after the answer was lost: whoever knows the password gets what he has made.
            if (type == AccountType::QORVANE && Check(request, *there, request.Text("Password"), there->password))
                return SignedIn(request, there->player, &CreateAccountResult::service_serial);
            request.result = taken; // no Refusal, which would forget that he has guessed
            return {};
        }
        account = ReadCredentials(request, type, id); // first, since slow work undoes what was made before it
    }
    std::string nick = request.Text("nick");
    if (nick.empty()) {
        do nick = engine::EscapeUrl("정원사") + std::to_string(Secret::RandomNumber() % 1000000);
        while (Player::NickTaken(request.db, nick));
    }
    Player player = World::CreatePlayer(request, nick);
    request.made = player.id;
    if (type != AccountType::GUEST) Link(request, player, account);
    return SignedIn(request, player, &CreateAccountResult::service_serial);
}

AccountInfo_v2 GetAccountInfo(Request& request) {
    // The first that a new device asks, with the key that it was given. While that one waits, it is the old device.
    if (!World::HasNewKeys(request.db, request.player)) DropKeys(request, request.player, UsedSignIn);
    Rows row = request.db.Query("SELECT type, id FROM accounts WHERE player = ?", request.player.id);
    if (!row.Next()) return {.accountType = Number(AccountType::GUEST)};
    return {.accountType = row.Int(0), .accountID = row.Text(1)};
}

void RegistAccount(Request& request) {
    const AccountType type = Type(request);
    const std::string id = OutsideId(request, type);
    if (auto there = Find(request, type, id); there && there->player.id != request.player.id) throw Refusal{taken};
    Link(request, request.player, ReadCredentials(request, type, id));
}

response_ReleaseAccountSync ReleaseAccount(Request& request) {
    request.db.Run("DELETE FROM accounts WHERE player = ?", request.player.id);
    return {};
}

DeleteAccountResult DeleteAccount(Request& request) {
    World::DeletePlayer(request);
    return {};
}

void CheckValidate(Request& request) {
    if (request.player.Int("blocked")) request.result = ErrorNumber::Invalid_UUID;
}

AccountLoginResult Login(Request& request) {
    AccountType type = Type(request);
    auto account = Find(request, type, OutsideId(request, type));
    if (!account) throw Refusal{ErrorNumber::NotExistAccountFromID};
    if (type == AccountType::QORVANE && !Check(request, *account, request.Text("Password"), account->password)) {
        request.result = ErrorNumber::WrongPassword;
        return {};
    }
    return SignedIn(request, account->player, &AccountLoginResult::service_key);
}

// --- Keys for a while

std::string GiveKey(Request& request, const Player& player, Purpose purpose, int64_t seconds) {
    // Typed by hand: no letters that look like digits.
    constexpr std::string_view letters = "ABCDEFGHJKMNPQRSTUVWXYZ23456789";
    request.secretReply = true;
    std::string key(12, '-');
    for (char& letter : key) letter = letters[static_cast<size_t>(Secret::RandomNumber()) % letters.size()];
    request.db.Run("DELETE FROM login_keys WHERE expires <= ? OR (player = ? AND purpose = ?)", request.now, player.id,
                   purpose);
    request.db.Run("INSERT INTO login_keys (digest, player, purpose, expires) VALUES (?, ?, ?, ?)", Secret::Digest(key),
                   player.id, purpose, request.now + seconds);
    return key;
}

std::optional<Player> KeyHolder(Request& request, const std::string& key, Purpose purpose) {
    Rows row = request.db.Query("SELECT player FROM login_keys WHERE digest = ? AND purpose = ? AND expires > ?",
                                Secret::Digest(key), purpose, request.now);
    if (!row.Next()) return {};
    return Player(request.db, row.Int64(0));
}

response_GetTemporaryLoginKey GetLoginKey(Request& request) {
    DropKeys(request, request.player, UsedSignIn);
    int days = std::clamp(request.data.SettingInt("loginkey_expireday", 7), 1, 30);
    return {.TemporaryLoginKey = GiveKey(request, request.player, SignIn, days * 86400), .DaysToExpire = days};
}

response_LoginWithTemporaryKey LoginWithKey(Request& request) {
    std::string key = engine::ToUpper(engine::Trim(request.Text("temporary_login_key")));
    auto player = KeyHolder(request, key, SignIn);
    if (!player) player = KeyHolder(request, key, UsedSignIn);
    if (!player) throw Refusal{ErrorNumber::NotExistAccountFromID};
    request.db.Run("UPDATE login_keys SET purpose = ?, expires = ? WHERE digest = ?", UsedSignIn, never,
                   Secret::Digest(key));
    return SignedIn(request, *player, &response_LoginWithTemporaryKey::service_key);
}

// --- Forgotten passwords

SimpleResult GetQuestion(Request& request) {
    auto account = Find(request, Type(request), request.Text("id"));
    if (!account || account->question.empty()) throw Refusal{ErrorNumber::NotExistAccountFromID};
    return {.result_text = engine::UnescapeUrl(account->question)};
}

SimpleResult IsItCorrectAnswer(Request& request) {
    auto account = Find(request, Type(request), request.Text("id"));
    if (!account) throw Refusal{ErrorNumber::NotExistAccountFromID};
    if (!Check(request, *account, request.Text("Answer"), account->answer)) {
        request.result = ErrorNumber::WrongPassword;
        return {};
    }
    return {.result_text = GiveKey(request, account->player, NewPassword, newPasswordSeconds)};
}

response_ModifyQuestionAndAnswer ModifyQuestionAndAnswer(Request& request) {
    std::string answer = request.Hash(request.Text("answer"));
    if (!request.db.Run("UPDATE accounts SET question = ?, answer = ? WHERE player = ? AND type = ?",
                        engine::EscapeUrl(request.Text("question")), answer, request.player.id, AccountType::QORVANE))
        throw Refusal{ErrorNumber::NotExistAccountFromUUID};
    return {};
}

// By a signed-in player, or with what the right answer gave.
SimpleResult ChangePassword(Request& request) {
    std::optional<Player> player;
    if (request.form.Has("user_key"))
        player = World::Identify(request.db, request.form);
    else
        player = KeyHolder(request, request.Text("uuid"), NewPassword);
    auto account = Find(request, Type(request), request.Text("id"));
    if (!player || !account || account->player.id != player->id || request.Text("Password").empty())
        throw Refusal{ErrorNumber::NotExistAccountFromID};
    std::string password = request.Hash(request.Text("Password"));
    request.db.Run("UPDATE accounts SET password = ? WHERE player = ?", password, player->id);
    DropKeys(request, *player, NewPassword);
    World::DropNewKeys(request.db, *player); // whoever knew the old password may have put one by
    return {};
}

const Page accountPages[] = {
    {Pages::ajax_IsExistNick, {"nick"}, IsExistNick, Page::Everyone},
    {Pages::ajax_CreateAccount,
     {"type", "id?", "token?", "Password?", "Question?", "Answer?", "nick?"},
     CreateAccount,
     Page::Everyone},
    {Pages::ajax_GetAccountInfo_v2, {}, GetAccountInfo},
    {Pages::ajax_RegistAccount, {"type", "id?", "token?", "Password?", "Question?", "Answer?"}, RegistAccount},
    {Pages::ajax_ReleaseAccountSync, {}, ReleaseAccount},
    {Pages::ajax_DeleteAccount, {}, DeleteAccount},
    {Pages::ajax_CheckValidate, {}, CheckValidate},
    {Pages::ajax_AccountLogin, {"type", "id?", "token?", "Password?"}, Login, Page::Everyone},
    {Pages::ajax_GetTemporaryLoginKey, {}, GetLoginKey},
    {Pages::ajax_LoginWithTemporaryKey, {"temporary_login_key"}, LoginWithKey, Page::Everyone},
    {Pages::ajax_GetQuestion, {"id", "type"}, GetQuestion, Page::Everyone},
    {Pages::ajax_IsItCorrectAnswer, {"id", "type", "Answer"}, IsItCorrectAnswer, Page::Everyone},
    {Pages::ajax_ModifyQuestionAndAnswer, {"question", "answer"}, ModifyQuestionAndAnswer},
    {Pages::ajax_ChangePassword, {"id", "type", "uuid", "user_key?", "Password"}, ChangePassword, Page::Everyone},
};

} // namespace
