/*
 * Gives each test an emptied data folder and an HTTP server on a free local port, and points the
 * game's download addresses at it. The served files are a map that the test fills and changes as
 * it goes. Requests are answered on the server's threads while the test works on its own, so the
 * map and the log of requests share one mutex. Nothing advances the game by itself: RunUntil turns
 * its frames until a condition holds.
 */
#pragma once
#include <gtest/gtest.h>
#include <httplib.h>

#include <mutex>
#include <thread>

#include "core/Memory.h"
#include "core/PublicManager.h"
#include "engine/base/Dispatcher.h"
#include "engine/net/Http.h"
#include "engine/store/Files.h"

// A device with an empty data folder, and the file server it downloads from.
class FileServer : public testing::Test {
protected:
    static void SetUpTestSuite() {
        ASSERT_TRUE(PublicManager::configData.Load(SOURCE_DIR "/content/config/GameConfigData.json"));
    }
    void SetUp() override {
        theStage.Reset();
        theClock.Step(1 / 60.f, 1'800'000'000'000);
        // The process id keeps test programs that run side by side out of each other's folders.
        folder = std::filesystem::path(testing::TempDir()) / ("startup-" + std::to_string(getpid()));
        std::filesystem::remove_all(folder);
        engine::theDataFolder = engine::Folder(folder);
        server.Get(".*", [this](const httplib::Request& request, httplib::Response& response) {
            std::lock_guard lock(mutex);
            // Logged without the leading slash, "/a.vbdl" as "a.vbdl", and before the lookup, so a
            // request that ends in 404 is listed too.
            asked.push_back(request.path.substr(1));
            auto found = files.find(asked.back());
            if (found == files.end())
                response.status = 404;
            else
                response.set_content(found->second, "application/octet-stream");
        });
        server.set_keep_alive_max_count(1); // or stopping waits for the game's open connections
        // Bound before the thread starts, because the address below needs the port the system
        // picked.
        int port = server.bind_to_any_port("127.0.0.1");
        listening = std::thread([this] { server.listen_after_bind(); });
        while (!server.is_running()) std::this_thread::yield(); // one that has not begun can't be stopped
        const std::string address = "http://127.0.0.1:" + std::to_string(port) + "/";
        memory.serverUrl_AssetbundlePath = memory.serverUrl_ResFolder = memory.serverUrl_Notice = address;
    }
    void TearDown() override {
        // Listening returns only once the server is stopped, so joining first would wait for ever.
        server.stop();
        listening.join();
        theStage.Reset();
        std::filesystem::remove_all(folder);
    }

    // Frames until it is so; fails the test when that takes too long.
    void RunUntil(const std::function<bool()>& done) {
        // Measured on the steady clock, since the game's own clock is set by the tests.
        const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(20);
        while (!done()) {
            ASSERT_LT(std::chrono::steady_clock::now(), end);
            engine::theHttp.Wait(2);
            theClock.BeginFrame();
            engine::theDispatcher.Drain();
            theStage.Frame();
        }
    }
    // What was asked for since the last time.
    std::vector<std::string> Asked() {
        std::lock_guard lock(mutex);
        return std::exchange(asked, {});
    }
    void Serve(const std::string& file, const std::string& content) {
        std::lock_guard lock(mutex);
        files[file] = content;
    }
    void Remove(const std::string& file) {
        std::lock_guard lock(mutex);
        files.erase(file);
    }

    Memory& memory = Memory::Instance();
    std::filesystem::path folder;

private:
    httplib::Server server;
    std::thread listening;
    std::mutex mutex;
    std::map<std::string, std::string> files;
    std::vector<std::string> asked;
};
