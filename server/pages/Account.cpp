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
    wrong INTEGER NOT NULL DEFAULT 0, closed_until INTEGER NOT NULL DEFAULT 0, -- after wrong passwords
    UNIQUE (type, id)
);
CREATE TABLE IF NOT EXISTS login_keys ( -- typed on another device, or given to whoever forgot his password
    digest TEXT PRIMARY KEY,
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    purpose INTEGER NOT NULL, expires INTEGER NOT NULL
) WITHOUT ROWID;
)");
const Family answersFamily(R"(
CREATE TABLE IF NOT EXISTS answer_tries ( -- as "wrong" and "closed_until" of an account, which are of its password
    account INTEGER PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
    wrong INTEGER NOT NULL, closed_until INTEGER NOT NULL
);
)",
                           nullptr, nullptr, 5);

using enum World::Purpose;
constexpr int keysAtOnce = 10, newPasswordSeconds = 600;
constexpr int64_t never = std::numeric_limits<int64_t>::max();

// What players' devices understand as an account that has a garden already.
constexpr int taken = ErrorNumber::NotExistAccountFromID;

// What proves that an account is his, and how often somebody has guessed it wrong.
struct Proof {
    std::string hash;
    int wrong = 0;
    int64_t closedUntil = 0;
    int longestPause = 0; // in seconds
    const char* count = nullptr;
};
struct Account {
    Player player;
    std::string question;
    Proof password, answer;
};

std::optional<Account> Find(Request& request, AccountType type, const std::string& id) {
    Rows row = request.db.Query(
        "SELECT player, question, password, accounts.wrong, accounts.closed_until, answer, answer_tries.wrong,"
        " answer_tries.closed_until FROM accounts LEFT JOIN answer_tries ON account = player WHERE type = ? AND id = ?",
        type, id);
    if (!row.Next()) return {};
    // The owner needs his password, whatever strangers try. His answer he hardly ever needs, and it is soon guessed.
    return Account{
        Player(request.db, row.Int64(0)),
        row.Text(1),
        {row.Text(2), row.Int(3), row.Int64(4), 60, "UPDATE accounts SET wrong = ?, closed_until = ? WHERE player = ?"},
        {row.Text(5), row.Int(6), row.Int64(7), 86400,
         "INSERT OR REPLACE INTO answer_tries (wrong, closed_until, account) VALUES (?, ?, ?)"}};
}

// Guessing is slow: after every few wrong tries none is taken for a while, each time for twice as long.
bool Check(Request& request, const Account& account, const Proof& proof, const std::string& given) {
    constexpr int triesAllowed = 5, firstPause = 60, mostDoublings = 16;
    if (proof.closedUntil > request.now) throw Refusal{ErrorNumber::REQUEST_FROM_BLOCK_USER};
    const bool good = request.Matches(given, proof.hash);
    const int wrong = good ? 0 : proof.wrong + 1;
    int pause = 0;
    if (!good && wrong % triesAllowed == 0)
        pause = std::min(firstPause << std::min(wrong / triesAllowed - 1, mostDoublings), proof.longestPause);
    request.db.Run(proof.count, wrong, request.now + pause, account.player.id);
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
    request.db.Run("INSERT INTO accounts (player, type, id, password, question, answer) VALUES (?, ?, ?, ?, ?, ?)",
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
            if (type == AccountType::QORVANE && Check(request, *there, there->password, request.Text("Password")))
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
    Rows row = request.db.Query("SELECT type, id FROM accounts WHERE player = ?", request.player.id);
    if (!row.Next()) return {.accountType = Number(AccountType::GUEST)};
    return {.accountType = row.Int(0), .accountID = row.Text(1)};
}

// He plays on here: a login key that was typed elsewhere waits for that device no longer than a new one. In days.
int LimitLoginKeys(Request& request) {
    const int days = std::clamp(request.data.SettingInt("loginkey_expireday", 7), 1, 30);
    request.db.Run("UPDATE login_keys SET expires = MIN(expires, ?) WHERE player = ?", request.now + days * 86400,
                   request.player.id);
    return days;
}

void DropWaysToNewPassword(Request& request) {
    request.db.Run("DELETE FROM login_keys WHERE player = ? AND purpose = ?", request.player.id, NewPassword);
}

// Whoever knew its password or answer may have put by what he got for it. Login keys were given without the account,
// and may be the player's only other way in.
void Unlink(Request& request) {
    if (!request.db.Run("DELETE FROM accounts WHERE player = ?", request.player.id)) return;
    World::DropNewKeys(request.db, request.player);
    DropWaysToNewPassword(request);
    LimitLoginKeys(request);
}

void RegistAccount(Request& request) {
    const AccountType type = Type(request);
    const std::string id = OutsideId(request, type);
    if (auto there = Find(request, type, id); there && there->player.id != request.player.id) throw Refusal{taken};
    const Credentials account = ReadCredentials(request, type, id);
    Unlink(request); // he has one if the answer to his first try was lost
    Link(request, request.player, account);
}

response_ReleaseAccountSync ReleaseAccount(Request& request) {
    Unlink(request);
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
    if (type == AccountType::QORVANE && !Check(request, *account, account->password, request.Text("Password"))) {
        request.result = ErrorNumber::WrongPassword;
        return {};
    }
    return SignedIn(request, account->player, &AccountLoginResult::service_key);
}

// --- Keys for a while

// The request may be a late twin, and its key be seen by nobody: those that were given before go on working.
std::string GiveKey(Request& request, const Player& player, World::Purpose purpose, int64_t seconds) {
    // Typed by hand: no letters that look like digits.
    constexpr std::string_view letters = "ABCDEFGHJKMNPQRSTUVWXYZ23456789";
    request.secretReply = true;
    std::string key(12, '-');
    for (char& letter : key) letter = letters[static_cast<size_t>(Secret::RandomNumber()) % letters.size()];
    request.db.Run("DELETE FROM login_keys WHERE expires <= ?", request.now);
    request.db.Run(
        "DELETE FROM login_keys WHERE digest IN (SELECT digest FROM login_keys WHERE player = ? AND purpose = ?"
        " ORDER BY expires DESC LIMIT -1 OFFSET ?)",
        player.id, purpose, keysAtOnce - 1);
    request.db.Run("INSERT INTO login_keys (digest, player, purpose, expires) VALUES (?, ?, ?, ?)", Secret::Digest(key),
                   player.id, purpose, request.now + seconds);
    return key;
}

std::optional<Player> KeyHolder(Request& request, const std::string& key, World::Purpose purpose) {
    Rows row = request.db.Query("SELECT player FROM login_keys WHERE digest = ? AND purpose = ? AND expires > ?",
                                Secret::Digest(key), purpose, request.now);
    if (!row.Next()) return {};
    return Player(request.db, row.Int64(0));
}

response_GetTemporaryLoginKey GetLoginKey(Request& request) {
    const int days = LimitLoginKeys(request);
    return {.TemporaryLoginKey = GiveKey(request, request.player, SignIn, days * 86400), .DaysToExpire = days};
}

response_LoginWithTemporaryKey LoginWithKey(Request& request) {
    std::string key = engine::ToUpper(engine::Trim(request.Text("temporary_login_key")));
    auto player = KeyHolder(request, key, SignIn);
    if (!player) player = KeyHolder(request, key, UsedSignIn);
    if (!player) throw Refusal{ErrorNumber::NotExistAccountFromID};
    const std::string digest = Secret::Digest(key);
    request.db.Run("UPDATE login_keys SET purpose = ?, expires = ? WHERE digest = ?", UsedSignIn, never, digest);
    request.db.Run("DELETE FROM login_keys WHERE player = ? AND purpose IN (?, ?) AND digest <> ?", player->id, SignIn,
                   UsedSignIn, digest);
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
    if (!Check(request, *account, account->answer, request.Text("Answer"))) {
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
    // Whoever guessed, too often or right, guessed the old answer.
    request.db.Run("DELETE FROM answer_tries WHERE account = ?", request.player.id);
    DropWaysToNewPassword(request);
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
    // Whoever guessed too often, guessed the old one.
    request.db.Run("UPDATE accounts SET password = ?, wrong = 0, closed_until = 0 WHERE player = ?", password,
                   player->id);
    // Whoever knew the old one may have put keys by.
    request.db.Run("DELETE FROM login_keys WHERE player = ?", player->id);
    World::DropNewKeys(request.db, *player);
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
