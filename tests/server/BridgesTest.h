#pragma once
#include <gmock/gmock.h>
#include <sqlite3.h>

#include "../InPlace.h"
#include "GameServer.h"
#include "core/Dialogs.h"
#include "core/GameSystem.h"
#include "core/RulesFixture.h"
#include "engine/net/Http.h"
#include "engine/ui/Layouts.h"
#include "net/AccountServerBridge.h"
#include "net/CooltimeServerBridge.h"
#include "net/GardenFlowerServerBridge.h"
#include "net/ServerBridges.h"
#include "startup/PlayerState.h"

inline std::set<std::string> pagesAsked; // by all tests; see EveryPage

// A new player of the real server, seen through the bridges. Each request comes to the server twice, as when an answer
// was lost: whatever a test buys must be paid once.
class Bridges : public RulesFixture {
protected:
    void SetUp() override {
        RulesFixture::SetUp();
        theClock.Step(0.05f, noon);
        engine::theLayouts.Open(CONTENT_OUT "/app/ui");
        engine::theLayouts.Provide("LoadingCover", "<Node/>"); // there are no pictures
        players = folder / "players";
        StartServer();
        PublicManager::Instance();
        GameSystem::Instance();
        Run([&] { ServerBridges::account.CreateAccount(AccountType::GUEST, {}, [] {}, [] {}); });
        ASSERT_FALSE(memory.uuid.empty());
        ReadState();
    }
    void TearDown() override {
        server.reset();
        RulesFixture::TearDown();
    }
    void StartServer() {
        server = std::make_unique<GameServer>(SERVER_PROGRAM, CONTENT_OUT, players.string());
        server->Do("repeat");
        server->Do("now " + std::to_string(theClock.Now() / 1000));
        memory.serverUrl = server->Address() + "/game/";
    }
    // As the title does.
    void ReadState() {
        Run([&] {
            constexpr size_t userData = 1;
            playerState[userData].load([] {}, [] {});
            ServerBridges::gardenFlower.GetFlowerData({}, {});
            ServerBridges::cooltime.SyncCooltime([] {}, [] {}, false);
        });
    }
    // What the device believes is what the server has.
    void ExpectSame() {
        const std::string before = PlayerRecord();
        ReadState();
        EXPECT_EQ(PlayerRecord(), before);
    }
    // Moves the game's and the server's clock on.
    void Skip(int seconds) {
        theClock.Skip(seconds);
        server->Do("now " + std::to_string(theClock.Now() / 1000));
    }
    // Changes the players' records behind the server's back. "?" is the player. Gives the first cell that was read.
    std::string Edit(std::string sql) {
        server.reset();
        const std::string me = "(SELECT id FROM players WHERE uuid = '" + memory.uuid + "')";
        for (size_t at; (at = sql.find('?')) != std::string::npos;) sql.replace(at, 1, me);
        sqlite3* file = nullptr;
        sqlite3_open((players / "players.sqlite").c_str(), &file);
        std::string cell;
        auto take = [](void* to, int, char** cells, char**) {
            *static_cast<std::string*>(to) = cells[0];
            return 0;
        };
        EXPECT_EQ(sqlite3_exec(file, sql.c_str(), take, &cell, nullptr), SQLITE_OK) << sqlite3_errmsg(file);
        sqlite3_close(file);
        StartServer();
        return cell;
    }
    // The player has these from now on, here and on the server.
    void Own(std::initializer_list<RewardItemInfo> things) {
        std::string sql;
        for (const RewardItemInfo& thing : things)
            sql += Format("INSERT OR REPLACE INTO owned VALUES (?, {0}, {1}, {2});",
                          {Number(thing.type), thing.id, thing.count});
        Edit(sql);
        ReadState();
    }
    // What was sent meanwhile, a line each; the identity as "K" (key first) or "U".
    std::string Run(const Action& call) {
        boxes.clear();
        answers.clear();
        call();
        for (int i = 0; i < 10; ++i) {
            engine::theHttp.Settle(5);
            theClock.BeginFrame();
            engine::theHttp.Poll();
            theStage.Frame();
        }
        std::string sent = server->Do("sent");
        for (auto [identity, sign] : {std::pair<std::string, const char*>{"user_key=*** uuid=***", "K"},
                                      {"uuid=*** user_key=***", "U"},
                                      {".aspx ", " "}})
            for (size_t at; (at = sent.find(identity)) != std::string::npos;) sent.replace(at, identity.size(), sign);
        sent.resize(sent.rfind('\n') + 1);
        std::istringstream lines(sent);
        for (std::string line; std::getline(lines, line);) pagesAsked.insert(line.substr(0, line.find(' ')));
        return sent;
    }
    // One request of a bridge, and what becomes of it. However it goes, the player waits no longer then.
    struct Case {
        Action call;
        const char* sent;         // a pattern: page, identity and keys in their order; the keys of rows are no matter
        const char* heard;        // by the callbacks, then "!" for a box and "R" for one that restarts the game
        const char* balance = ""; // afterwards; "" for the same as before
        // What is heard when the server will not; the player's record must be what it was. "" where another row of the
        // page says it.
        const char* refused = "";
    };
    void Play(std::initializer_list<Case> cases) {
        for (const Case& each : cases) {
            const std::string before = Balance();
            if (*each.refused) PlayRefused(each);
            EXPECT_THAT(Run(each.call), testing::MatchesRegex(std::string(each.sent) + "\n"));
            EXPECT_EQ(answers + boxes, each.heard) << each.sent;
            EXPECT_FALSE(Dialogs::IsShowLoadingUI()) << each.sent;
            EXPECT_EQ(Balance(), *each.balance ? each.balance : before) << each.sent;
        }
    }
    void PlayRefused(const Case& each) {
        const std::string page(each.sent, std::strcspn(each.sent, " "));
        server->Do("refuse " + page + ".aspx " + std::to_string(ErrorNumber::UnkownFailed));
        const std::string before = PlayerRecord();
        Run(each.call);
        EXPECT_EQ(answers + boxes, each.refused) << page << " refused";
        EXPECT_FALSE(Dialogs::IsShowLoadingUI()) << page << " refused";
        EXPECT_EQ(PlayerRecord(), before) << page << " refused";
    }
    // Callbacks that note that they were called. The player waits for this one.
    Action Says(const char* word) {
        return Awaited([this, word] { answers += word; });
    }
    template <class Reply>
    std::function<void(Reply&)> Hears(const char* word) {
        return [this, word](Reply&) { answers += word; };
    }
    // The same, with a value of the reply.
    template <class Reply, class Value>
    std::function<void(Reply&)> Reads(Value Reply::* value) {
        return [=, this](Reply& reply) {
            if constexpr (std::is_same_v<Value, std::string>)
                answers += reply.*value;
            else
                answers += std::to_string(reply.*value);
        };
    }
    std::string Balance() const {
        return std::to_string(memory.UserData.userCoin) + "/" + std::to_string(memory.UserData.userStar);
    }

    // All that the device believes the player to have.
    std::string PlayerRecord() const {
        std::string text = Balance();
        for (const DataSlotList* list : {&memory.LoadInventoryItem, &memory.LoadMaterialItem,
                                         &memory.LoadGnarInvenNormal, &memory.LoadGnarInvenRare})
            text += '\n' + list->ToString();
        for (const std::vector<bool>* flags : {&memory.LoadBadgeInventory, &memory.LoadCollectionReward}) {
            text += '\n';
            for (bool flag : *flags) text += flag ? '1' : '0';
        }
        for (const auto& [slot, badge] : memory.UserData.equipSlot) text += '\n' + badge;
        for (const auto& [timer, cooltime] : memory.CoolTimeDatas)
            if (cooltime.endTime > DateTime::UtcNow()) text += '\n' + cooltime.endTime.ToText("yyyyMMddHHmm");
        return text;
    }

    std::filesystem::path players;
    std::unique_ptr<GameServer> server;
    std::string boxes, answers;
    const InPlace<Dialogs::MessageBox> box{[this](SoundIndex, std::string, std::string, Action, AlertType type,
                                                  std::string) { boxes += type == AlertType::Restart ? 'R' : '!'; }};
};
