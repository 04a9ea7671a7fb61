// Requests to the game server, and how many of them it answers.
#include <httplib.h>

#include <filesystem>
#include <iostream>
#include <thread>

#include "Bench.h"
#include "GameServer.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "engine/net/Http.h"
#include "net/HttpRequester.h"
#include "wire/Pages.h"
#include "wire/Wire.h"
#include "wire/records/AccountRecords.h"
#include "wire/records/FlowerRecords.h"

namespace {

// From form to record, against sending and receiving the same bytes.
double RequestRatio() {
    PublicManager::configData.Load(SOURCE_DIR "/content/config/GameConfigData.json");
    const std::string& key = PublicManager::configData.Keys.encripy_string;
    HarvestResult_v2 harvest{.is_success = true,
                             .pod_key = 7,
                             .pod_id = 7,
                             .harvest_id = 12,
                             .next_id = 13,
                             .next_endTime_scalar = 600,
                             .next_endTime_origin = 600,
                             .inc_money = 12};
    pugi::xml_document xml;
    pugi::xml_node root = xml.append_child("Reply");
    root.append_child("result").text() = 0;
    RecordWriter::Write(root.append_child("HarvestResult_v2"), harvest);
    const std::string reply =
        Wire::XOR_ShakeWithSringKey(engine::WriteXml(xml, {.indent = "", .declaration = false}), key);

    httplib::Server server;
    server.set_tcp_nodelay(true);
    server.set_keep_alive_max_count(1'000'000);
    server.set_keep_alive_timeout(1);
    server.Post(".*",
                [&](const httplib::Request&, httplib::Response& answer) { answer.set_content(reply, "text/plain"); });
    Memory::Instance().serverUrl = "http://127.0.0.1:" + std::to_string(server.bind_to_any_port("127.0.0.1")) + "/";
    std::thread serving([&] { server.listen_after_bind(); });
    while (!server.is_running()) std::this_thread::yield();

    theStage.Reset();
    theClock.Step(1 / 60.f, 0);
    auto& requester = theStage.SceneRoot().Add<HttpRequester>();
    Form form;
    form("uuid", "dd15f585b4d75f04a77f0717c92de355")("user_key", "4611686018427387904")("pod_key", 7)("pod_id", 7);
    form("harvest_id", 12)("harvest_rare", 0)("harvest_total_count", 1)("gnarlet_table_type", 0);
    form("gnarlet_table_key", 30002)("inc_money", 12)("inc_heart_exp", 0)("max_heart_exp", 100)("next_rare", 0);
    form("next_id", 13)("next_endTime_scalar", 600)("next_seed_type", 0);
    const std::string url = Memory::Instance().connectURL(Pages::ajax_Harvest_v3), body = Wire::RequestBody(form, key);
    auto framesUntil = [](const bool& done) {
        while (!done) {
            engine::theHttp.Wait(100);
            theClock.BeginFrame();
            theStage.Frame();
        }
    };
    Pair times = QuickestOf(
        500,
        [&] {
            bool done = false;
            requester.RequestForStructured<HarvestResult_v2>(Pages::ajax_Harvest_v3, form,
                                                             [&](HarvestResult_v2&) { done = true; });
            framesUntil(done);
        },
        [&] {
            bool done = false;
            engine::HttpTransfer transfer = engine::theHttp.Send(
                {.url = url, .body = body, .contentType = Wire::contentType}, [&](engine::HttpReply&) { done = true; });
            framesUntil(done);
        });
    server.stop();
    serving.join();
    return times.first / times.second;
}
const BenchEntry request("a request and its record / its bare bytes", 1.2, RequestRatio);

// Two hundred players who each ask for a page every second: how much of the second their answers take.
double CrowdRatio() {
    constexpr int players = 200, pages = 20;
    PublicManager::configData.Load(SOURCE_DIR "/content/config/GameConfigData.json");
    const std::string& key = PublicManager::configData.Keys.encripy_string;
    const auto folder = std::filesystem::temp_directory_path() / ("plumwick-bench-" + std::to_string(getpid()));
    double seconds = 0;
    {
        GameServer server(SERVER_PROGRAM, CONTENT_OUT, folder.string());
        std::atomic<int> ready = 0;
        std::atomic<bool> go = false;
        std::vector<std::thread> threads;
        for (int i = 0; i < players; ++i)
            threads.emplace_back([&] {
                httplib::Client http(server.Address());
                http.set_keep_alive(true);
                http.set_tcp_nodelay(true);
                auto ask = [&](const char* page, const Form& form) {
                    auto reply =
                        http.Post(std::string("/game/") + page, Wire::RequestBody(form, key), Wire::contentType);
                    if (!reply || reply->status != 200) throw std::runtime_error("the server gives up");
                    return engine::ParseXml(Wire::XOR_ShakeWithSringKey(reply->body, key));
                };
                Form me;
                auto made = ask(Pages::ajax_CreateAccount, me("type", 0));
                me = Form();
                me("uuid", engine::FindElement(*made, "uuid").text().get());
                me("user_key", engine::FindElement(*made, "key").text().get());
                ++ready;
                while (!go) std::this_thread::sleep_for(std::chrono::milliseconds(1));
                // Every fourth page stores something.
                for (int page = 0; page < pages; ++page)
                    if (page % 4 == 0)
                        ask(Pages::ajax_GetUserProperties_v3, Form(me)("cnt_Gnarlet", page));
                    else
                        ask(Pages::ajax_GetFlowerList, me);
            });
        while (ready < players) std::this_thread::sleep_for(std::chrono::milliseconds(1));
        auto start = std::chrono::steady_clock::now();
        go = true;
        for (std::thread& thread : threads) thread.join();
        seconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
    }
    std::filesystem::remove_all(folder);
    std::cout << static_cast<int>(players * pages / seconds) << " pages a second with " << players << " players\n";
    return seconds / pages;
}
const BenchEntry crowd("200 players: time taken / time there is", 0.5, CrowdRatio);

} // namespace
