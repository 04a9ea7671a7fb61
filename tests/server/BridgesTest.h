#pragma once
#include <gmock/gmock.h>
#include <sqlite3.h>

#include "GameServer.h"
#include "core/GameSystem.h"
#include "core/Rules.h"
#include "engine/net/Http.h"
#include "engine/ui/Layouts.h"
#include "net/AccountServerBridge.h"
#include "net/CooltimeServerBridge.h"
#include "net/GardenFlowerServerBridge.h"
#include "net/ServerBridges.h"
#include "net/UserDataServerBridge.h"
#include "ui/UIControl.h"

// A new player of the real server, seen through the bridges.
class Bridges : public Rules {
protected:
    void SetUp() override {
        Rules::SetUp();
        theClock.Step(0.05f, noon);
        engine::theLayouts.Open(CONTENT_OUT "/app/ui");
        players = folder / "players";
        StartServer();
        UIControl::MessageBox.does = [this](SoundIndex, std::string, std::string, Action, AlertType type, std::string) {
            boxes += type == AlertType::Restart ? 'R' : '!';
        };
        PublicManager::Instance();
        GameSystem::Instance();
        Run([&] {
            ServerBridges::account.CreateAccount(
                AccountType::GUEST, {}, [] {}, [] {});
        });
        ASSERT_FALSE(memory.uuid.empty());
        ReadState();
    }
    void TearDown() override {
        UIControl::MessageBox.does = nullptr;
        server.reset();
        Rules::TearDown();
    }
    void StartServer() {
        server = std::make_unique<GameServer>(SERVER_PROGRAM, CONTENT_OUT, players.string());
        server->Do("now " + std::to_string(theClock.Now() / 1000));
        memory.serverUrl = server->Address() + "/game/";
    }
    void ReadState() {
        Run([&] {
            ServerBridges::userData.GetUserData([&](const engine::XmlDocument& reply) {
                auto text = [&](const char* name) { return engine::FindElement(*reply, name).text().as_string(); };
                rules.InitUserData(text("udata"));
                rules.InitSeedInven(text("uillust"));
                memory.LoadInventoryItem = *DataSlotList::Parse(text("useed"));
                memory.LoadMaterialItem = *DataSlotList::Parse(text("umaterial"));
                memory.LoadGnarInvenNormal = *DataSlotList::Parse(text("ubookn"));
                memory.LoadGnarInvenRare = *DataSlotList::Parse(text("ubookr"));
            });
            ServerBridges::gardenFlower.GetFlowerData([] {});
            ServerBridges::cooltime.SyncCooltime([] {}, [] {}, false);
        });
    }
    // Moves the game's and the server's clock on.
    void Skip(int seconds) {
        theClock.Skip(seconds);
        server->Do("now " + std::to_string(theClock.Now() / 1000));
    }
    // The player has these from now on, here and on the server.
    void Own(std::initializer_list<RewardItemInfo> things) {
        server.reset();
        sqlite3* file = nullptr;
        sqlite3_open((players / "players.sqlite").c_str(), &file);
        for (const RewardItemInfo& thing : things) {
            const std::string sql =
                Format("INSERT OR REPLACE INTO owned SELECT id, {0}, {1}, {2} FROM players WHERE uuid = '{3}'",
                       {Number(thing.type), thing.id, thing.count, memory.uuid});
            ASSERT_EQ(sqlite3_exec(file, sql.c_str(), nullptr, nullptr, nullptr), SQLITE_OK) << sqlite3_errmsg(file);
        }
        sqlite3_close(file);
        StartServer();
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
        return sent.substr(0, sent.rfind('\n') + 1);
    }
    // Callbacks that note that they were called.
    Action Says(const char* word) {
        return [this, word] { answers += word; };
    }
    template <class Reply>
    std::function<void(Reply&)> Hears(const char* word) {
        return [this, word](Reply&) { answers += word; };
    }
    std::string Balance() const {
        return std::to_string(memory.UserData.userCoin) + "/" + std::to_string(memory.UserData.userStar);
    }

    std::filesystem::path players;
    std::unique_ptr<GameServer> server;
    std::string boxes, answers;
};
