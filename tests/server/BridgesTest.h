#pragma once
#include <gmock/gmock.h>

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
        server = std::make_unique<GameServer>(SERVER_PROGRAM, CONTENT_OUT, players.string());
        server->Do("now " + std::to_string(noon / 1000));
        memory.serverUrl = server->Address() + "/game/";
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
    void TearDown() override {
        UIControl::MessageBox.does = nullptr;
        server.reset();
        Rules::TearDown();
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
