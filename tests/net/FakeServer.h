/*
 * A test fixture that runs an HTTP server on a thread of its own, points the game's requester at
 * it and puts recorders in the place of the dialogs. A test sets a reply with Answer, sends a
 * request and runs FramesUntil. The handler decodes the request into sent and replies with the
 * encoded XML, and Frame brings that back to the callbacks on the test's thread. Answer and the
 * handler take the same mutex, so a reply can't pair a new text with an old status.
 */
#pragma once
#include <gtest/gtest.h>
#include <httplib.h>

#include <thread>

#include "../InPlace.h"
#include "core/Dialogs.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "engine/net/Http.h"
#include "engine/store/Preferences.h"
#include "engine/ui/Layouts.h"
#include "net/HttpRequester.h"
#include "wire/Wire.h"

// The game's requests against a server that answers what a test wants. Dialogs are kept for it to look at.
struct FakeServer : testing::Test {
    // Used on both sides: the handler works with it, and SetUp gives it to the game's
    // configuration.
    static constexpr const char* key = "0123456789abcdef0123456789abcdef";

    // A box with one button fills press, one with two fills choose; the other stays empty. The
    // test calls them in the player's place.
    struct Box {
        std::string text;
        AlertType type = AlertType::Default;
        Action press;
        std::function<void(ConfirmList)> choose;
    };
    httplib::Server server;
    std::thread serving;
    std::mutex mutex;
    std::string answer; // the XML
    int status = 200;
    int asked = 0, restarts = 0;
    Form sent; // the last request
    std::vector<Box> boxes;
    const InPlace<Dialogs::MessageBox> box{[this](SoundIndex, std::string text, std::string, Action press,
                                                  AlertType type,
                                                  std::string) { boxes.push_back({text, type, press, {}}); }};
    const InPlace<Dialogs::AskAboutLine> question{[this](std::string text, std::string, Action press) {
        boxes.push_back({text, AlertType::Default, press, {}});
    }};
    const InPlace<Dialogs::ConfirmTypeTwoBtn> choice{
        [this](std::string text, std::string, std::string, std::function<void(ConfirmList)> choose, ConfirmList) {
            boxes.push_back({text, AlertType::Default, {}, choose});
        }};
    const InPlace<Dialogs::RestartGame> restart{[this] { ++restarts; }};
    // Belongs to PublicManager and outlives the fixture, so a test that leaves it waiting or
    // locked has to release it.
    HttpRequester* requester = nullptr;

    void SetUp() override {
        theStage.Reset();
        // Time moves in fixed steps of the frames instead of real seconds, so minutes of waiting
        // pass quickly.
        theClock.Step(0.5f, 0);
        engine::theLayouts.Provide("LoadingCover", "<Node/>");
        server.set_tcp_nodelay(true);
        // Closes a connection after one answer, so no idle one is left when the server stops.
        server.set_keep_alive_max_count(1);
        server.Post(".*", [this](const httplib::Request& request, httplib::Response& response) {
            std::lock_guard lock(mutex);
            // A body that can't be read becomes an empty form and still counts as a request.
            sent = Wire::ReadRequestBody(request.body, key).value_or(Form());
            ++asked;
            response.status = status;
            response.set_content(Wire::XOR_ShakeWithSringKey(answer, key), "text/plain");
        });
        // The system picks a free port. Binding comes before the thread starts, as the port is
        // needed for the address below.
        int port = server.bind_to_any_port("127.0.0.1");
        serving = std::thread([this] { server.listen_after_bind(); });
        while (!server.is_running()) std::this_thread::yield(); // else it would not hear of its end
        PublicManager::configData.Keys.encripy_string = key;
        PublicManager::configData.Keys.LocalStorageKey = std::string(32, 'k');
        PublicManager::configData.Keys.LocalStorageVector = std::string(16, 'v');
        engine::thePreferences.Open(std::filesystem::path(testing::TempDir()) / "plumwick-net");
        // The file stays in the temporary folder between tests, so what an earlier one stored has
        // to be removed.
        engine::thePreferences.DeleteAll();
        Memory::Instance().serverUrl = "http://127.0.0.1:" + std::to_string(port) + "/";
        requester = PublicManager::Instance().m_HttpRequester;
    }
    void TearDown() override {
        // Ends the listening, without which join would wait forever. The thread has to be joined
        // before its member is destroyed.
        server.stop();
        serving.join();
    }

    void Answer(std::string xml, int withStatus = 200) {
        std::lock_guard lock(mutex);
        answer = std::move(xml);
        status = withStatus;
    }
    static void Frame() {
        // The network gets time before the clock moves on. Poll then hands over what has arrived,
        // ahead of the stage's own frame.
        engine::theHttp.Settle(5);
        theClock.BeginFrame();
        engine::theHttp.Poll();
        theStage.Frame();
    }
    // Checks before each frame, so a condition that already holds costs none. After 500 frames it
    // gives up with a failed expectation, but the test goes on. As done is called once more at the
    // end, it must not change anything.
    void FramesUntil(const std::function<bool()>& done) {
        for (int i = 0; i < 500 && !done(); ++i) Frame();
        EXPECT_TRUE(done());
    }
};
