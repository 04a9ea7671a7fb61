/*
 * Runs the URL helpers on fixed strings and sends real requests through theHttp to a server inside
 * the test process. One Pages server is made for the whole HttpTest suite and lives on its own
 * thread. Requests start with Send, but their callbacks come only while the test thread calls Poll
 * or Wait, so tests loop until an answer is in. The shared hold flag keeps "/slow" from answering,
 * and a test that sets it has to clear it again.
 */
#include <gtest/gtest.h>
#include <httplib.h>

#include <atomic>
#include <thread>

#include "engine/net/Http.h"
#include "engine/net/Url.h"

using namespace engine;

TEST(Url, EscapesTheReservedCharacters) {
    EXPECT_EQ(EscapeUrl("aZ9 -_.~*()"), "aZ9+-_.~*()");
    EXPECT_EQ(EscapeUrl("@&;:<>=?'/\\!#%+$,{}|^[]\"`"),
              "%40%26%3b%3a%3c%3e%3d%3f%27%2f%5c%21%23%25%2b%24%2c%7b%7d%7c%5e%5b%5d%22%60");
    EXPECT_EQ(EscapeUrl("가\n"), "%ea%b0%80%0a");
    // The byte 0x7F, a literal plus and a literal percent sign have to survive the round trip
    // along with the space.
    EXPECT_EQ(UnescapeUrl(EscapeUrl("가 +%\x7F")), "가 +%\x7F");
    // Broken escapes stay as they are: the % before + and the one at the end lack two hex digits,
    // and %4G has a wrong one. The + becomes a space and %4a becomes J.
    EXPECT_EQ(UnescapeUrl("100%+%4G%4a%"), "100% %4GJ%");
    EXPECT_TRUE(IsWebUrl("HTTPS://a"));
    for (const char* bad : {"", "http://", "file:///etc/passwd", "javascript:alert(1)", "http://a b", "--help"})
        EXPECT_FALSE(IsWebUrl(bad)) << bad;
}

namespace {
// A real server for all the tests here.
struct Pages {
    httplib::Server server;
    std::thread thread;
    std::string address;
    std::atomic<bool> hold = false; // "/slow" answers once it is false

    // The port is bound before the thread starts, so the address is complete by then. The
    // constructor returns only once the server runs, so that requests and the destructor's stop
    // find it listening.
    Pages() {
        server.Post("/echo", [](const httplib::Request& in, httplib::Response& out) {
            out.set_content(in.get_header_value("Content-Type") + "\n" + in.body, "text/plain; charset=\"UTF-8\"");
        });
        server.Get("/port", [](const httplib::Request& in, httplib::Response& out) {
            out.set_content(std::to_string(in.remote_port), "text/plain");
        });
        server.Get("/slow", [this](const httplib::Request&, httplib::Response& out) {
            while (hold) std::this_thread::sleep_for(std::chrono::milliseconds(1));
            out.set_content("late", "text/plain");
        });
        server.Get("/big", [](const httplib::Request&, httplib::Response& out) {
            out.set_content(std::string(3'000'000, '\0'), "application/octet-stream");
        });
        server.Get("/endless", [](const httplib::Request&, httplib::Response& out) {
            // The provider never reports an end, so the body grows until the client hangs up and
            // the write fails.
            out.set_chunked_content_provider("text/plain", [](size_t, httplib::DataSink& sink) {
                static const std::string more(1 << 20, '.');
                return sink.write(more.data(), more.size());
            });
        });
        // An idle kept connection occupies a server worker until this many seconds pass, which
        // also bounds how long the shutdown may take.
        server.set_keep_alive_timeout(1);
        address = "http://127.0.0.1:" + std::to_string(server.bind_to_any_port("127.0.0.1"));
        thread = std::thread([this] { server.listen_after_bind(); });
        while (!server.is_running()) std::this_thread::yield();
    }
    ~Pages() {
        // The thread returns from listening only after stop, so joining first would wait forever.
        server.stop();
        thread.join();
    }
};

struct HttpTest : testing::Test {
    static inline std::unique_ptr<Pages> pages;
    static void SetUpTestSuite() { pages = std::make_unique<Pages>(); }
    static void TearDownTestSuite() { pages.reset(); }
    // These references bind when a test's fixture is built, which comes after SetUpTestSuite has
    // made the server.
    const std::string& base = pages->address;
    std::atomic<bool>& hold = pages->hold;

    // The callback writes to a local of this method, so the loop must not be left before it has
    // run. The transfer handle is kept to the end because letting go of it would drop the request.
    HttpReply Fetch(HttpRequest request) {
        std::optional<HttpReply> reply;
        HttpTransfer transfer = theHttp.Send(std::move(request), [&](HttpReply& r) { reply = std::move(r); });
        EXPECT_FALSE(reply) << "answered inside the call";
        EXPECT_TRUE(transfer.Running());
        while (!reply) theHttp.Wait(100);
        EXPECT_FALSE(transfer.Running());
        return *reply;
    }
};
} // namespace

TEST_F(HttpTest, SendsFormsAndBodies) {
    HttpReply reply = Fetch({.url = base + "/echo", .form = {{"z", "a b&"}, {"a", "가"}}});
    EXPECT_TRUE(reply.ok);
    EXPECT_EQ(reply.status, 200);
    // The server sends the charset quoted and in capitals; the reply gives it bare and in lower
    // case.
    EXPECT_EQ(reply.charset, "utf-8");
    // Fields keep the order given, z before a, and are escaped like EscapeUrl does: "a b&" turns
    // into a+b%26.
    EXPECT_EQ(reply.body, "application/x-www-form-urlencoded\nz=a+b%26&a=%ea%b0%80");
    EXPECT_EQ(Fetch({.url = base + "/echo", .body = "<x/>", .contentType = "text/xml"}).body, "text/xml\n<x/>");
}

TEST_F(HttpTest, TellsWhatWentWrong) {
    HttpReply missing = Fetch({.url = base + "/none"});
    EXPECT_FALSE(missing.ok);
    EXPECT_EQ(missing.status, 404);
    EXPECT_NE(missing.error, "");
    // A refused connection, schemes that are not for the web and malformed addresses get no HTTP
    // answer, hence status 0 with an error text. Fetch also proves that even these are reported
    // later and not inside Send.
    for (const char* url : {"http://127.0.0.1:1/", "file:///etc/hostname", "ftp://127.0.0.1/", "", "no address"}) {
        HttpReply reply = Fetch({.url = url});
        EXPECT_FALSE(reply.ok) << url;
        EXPECT_EQ(reply.status, 0) << url;
        EXPECT_NE(reply.error, "") << url;
    }
}

TEST_F(HttpTest, ASilentServerIsGivenUp) {
    hold = true;
    const HttpReply reply = Fetch({.url = base + "/slow", .silentSeconds = 1});
    // Released before the checks, since a handler still looping on hold would keep the server from
    // shutting down.
    hold = false;
    EXPECT_FALSE(reply.ok);
    EXPECT_NE(reply.error, "");
}

TEST_F(HttpTest, AReplyWithoutAnEndIsGivenUp) {
    const HttpReply reply = Fetch({.url = base + "/endless"});
    EXPECT_FALSE(reply.ok);
    EXPECT_NE(reply.error, "");
    // 64u << 20 is 67,108,864 bytes, the most that may have been gathered before the endless reply
    // was given up.
    EXPECT_LE(reply.body.size(), 64u << 20);
}

TEST_F(HttpTest, ReadsNoLocalFiles) { EXPECT_FALSE(Fetch({.url = "file://" SOURCE_DIR "/CMakeLists.txt"}).ok); }

TEST_F(HttpTest, KeepsItsConnection) {
    // The server answers with the client's port, and a new connection would normally come from
    // another one. Equal ports thus mean that the connection was used again.
    std::string port = Fetch({.url = base + "/port"}).body;
    EXPECT_EQ(Fetch({.url = base + "/port"}).body, port);
}

TEST_F(HttpTest, ReportsProgress) {
    std::vector<float> seen;
    EXPECT_EQ(Fetch({.url = base + "/big", .onProgress = [&](float p) { seen.push_back(p); }}).body.size(), 3'000'000u);
    EXPECT_TRUE(std::is_sorted(seen.begin(), seen.end()));
    for (float p : seen) EXPECT_TRUE(p >= 0 && p <= 1);
}

// Five requests are sent but just two may answer: first, and the detached one. The others end by
// scope, by Abort and by an Abort from another request's callback.
TEST_F(HttpTest, DroppedRequestsNeverCallBack) {
    hold = true;
    int answers = 0;
    auto count = [&](HttpReply&) { ++answers; };
    {
        HttpTransfer dropped = theHttp.Send({.url = base + "/slow"}, count);
        // Gets the request going, so that the end of the scope drops one under way.
        theHttp.Poll();
    }
    HttpTransfer aborted = theHttp.Send({.url = base + "/slow"}, count);
    aborted.Abort();
    // A second Abort on the same transfer must do no harm.
    aborted.Abort();
    // Two that end in the same poll, the first of which drops the second.
    HttpTransfer second;
    // The callback refers to second, which is therefore declared earlier and assigned below,
    // before any polling can call it.
    HttpTransfer first = theHttp.Send({.url = "no address"}, [&](HttpReply&) {
        ++answers;
        second.Abort();
    });
    second = theHttp.Send({.url = "no address"}, count);
    // Without Detach, the end of this temporary handle would drop the request.
    theHttp.Send({.url = base + "/slow"}, count).Detach();
    hold = false;
    while (answers < 2) theHttp.Wait(100);
    // Waits a little longer after the second answer, to give a wrongly kept callback the chance to
    // show up in the count.
    theHttp.Wait(20);
    EXPECT_EQ(answers, 2);
}

TEST_F(HttpTest, AFailingCallbackHoldsUpNobody) {
    int answers = 0;
    // The exception stays inside the poll: second is still answered, and first counts as ended
    // although its callback threw.
    HttpTransfer first = theHttp.Send({.url = "no address"}, [](HttpReply&) { throw std::runtime_error("expected"); });
    HttpTransfer second = theHttp.Send({.url = "no address"}, [&](HttpReply&) { ++answers; });
    while (answers < 1) theHttp.Wait(100);
    EXPECT_FALSE(first.Running());
}
