#include "engine/net/Http.h"

#include <curl/curl.h>

#include <algorithm>
#include <chrono>
#include <deque>

#include "engine/base/Clock.h"
#include "engine/base/Guard.h"
#include "engine/net/Url.h"
#include "engine/text/Utf.h"

namespace engine {

Http theHttp;

struct HttpTransfer::State : std::enable_shared_from_this<HttpTransfer::State> {
    Http::Pool* pool;
    HttpRequest request;
    HttpReply reply;
    Http::Done done; // empty once answered or aborted
    CURL* easy = nullptr;
    curl_slist* headers = nullptr;
    char fault[CURL_ERROR_SIZE] = "";
    float reported = -1;
    double arrives = 0, heard = 0; // by the game's clock, where the line is slow
    std::chrono::steady_clock::time_point sent = std::chrono::steady_clock::now();
};

struct Http::Pool {
    using State = HttpTransfer::State;

    CURLM* multi = nullptr;
    std::vector<CURL*> idle;                     // kept, for a new one costs more than a small request
    std::vector<std::shared_ptr<State>> running; // these hold the handles' states
    std::deque<std::shared_ptr<State>> ended;    // to be called back

    struct Delay {
        std::string part;
        double up, down;
    };
    std::vector<Delay> delays;                 // each for one request to come
    std::vector<std::shared_ptr<State>> onWay; // not at the server yet

    Pool() {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        multi = curl_multi_init();
        // As a browser does: the rest waits its turn, and a small server isn't overrun.
        curl_multi_setopt(multi, CURLMOPT_MAX_HOST_CONNECTIONS, 6L);
    }

    ~Pool() {
        while (!running.empty()) Drop(*running.back());
        for (const auto& state : ended) state->pool = nullptr;
        for (const auto& state : onWay) state->pool = nullptr;
        for (CURL* easy : idle) curl_easy_cleanup(easy);
        curl_multi_cleanup(multi);
        curl_global_cleanup();
    }

    void Start(State& state);
    // Takes the handle back from a transfer that ended or is to end.
    void Release(State& state);
    void Drop(State& state);
    void TakeEnded();
    void ReportProgress();
    bool IsDelayed(State& state);
    void Arrive();
};

namespace {
size_t TakeBytes(char* data, size_t, size_t size, void* user) {
    auto* state = static_cast<HttpTransfer::State*>(user);
    std::string& body = state->reply.body;
    constexpr size_t most = 64 << 20;
    if (size > most - body.size()) return 0; // an error
    if (body.empty()) {
        curl_off_t length = 0;
        curl_easy_getinfo(state->easy, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
        if (length > 0) body.reserve(static_cast<size_t>(std::min(length, curl_off_t{most})));
    }
    body.append(data, size);
    return size;
}

bool IsOwnMachine(std::string_view url) {
    size_t scheme = url.find("://");
    if (scheme == url.npos) return false;
    std::string_view host = url.substr(scheme + 3);
    return host.starts_with("localhost") || host.starts_with("127.") || host.starts_with("[::1]");
}

std::string CharsetOf(const char* contentType) {
    std::string type = ToLower(contentType ? contentType : "");
    size_t at = type.find("charset=");
    if (at == type.npos) return {};
    std::string charset = type.substr(at + 8);
    std::erase(charset, '"');
    return std::string(Trim(std::string_view(charset).substr(0, charset.find(';'))));
}
} // namespace

void Http::Pool::Start(State& state) {
    HttpRequest& request = state.request;
    if (idle.empty()) idle.push_back(curl_easy_init());
    CURL* easy = state.easy = idle.back();
    idle.pop_back();

    if (!request.form.empty()) {
        request.body.clear();
        for (const auto& [name, value] : request.form) {
            if (!request.body.empty()) request.body += '&';
            request.body += EscapeUrl(name) + "=" + EscapeUrl(value);
        }
        request.contentType = "application/x-www-form-urlencoded";
    }
    bool sends = !request.body.empty() || request.method == "POST" || request.method == "PUT";
    if (sends) {
        curl_easy_setopt(easy, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.body.size()));
        curl_easy_setopt(easy, CURLOPT_POSTFIELDS, request.body.c_str());
        std::string type = "Content-Type: " + request.contentType;
        state.headers = curl_slist_append(state.headers, type.c_str());
        state.headers = curl_slist_append(state.headers, "Expect:"); // no waiting for leave to send
    }
    for (const auto& [name, value] : request.headers)
        state.headers = curl_slist_append(state.headers, (name + ": " + value).c_str());
    if (state.headers) curl_easy_setopt(easy, CURLOPT_HTTPHEADER, state.headers);
    if (request.method == "HEAD")
        curl_easy_setopt(easy, CURLOPT_NOBODY, 1L);
    else if (!request.method.empty())
        curl_easy_setopt(easy, CURLOPT_CUSTOMREQUEST, request.method.c_str());

    curl_easy_setopt(easy, CURLOPT_URL, request.url.c_str());
    curl_easy_setopt(easy, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(easy, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(easy, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(easy, CURLOPT_MAXREDIRS, 5L);
    if (IsOwnMachine(request.url)) curl_easy_setopt(easy, CURLOPT_PROXY, "");
    const float connectSeconds = request.connectSeconds > 0 ? request.connectSeconds : request.silentSeconds;
    curl_easy_setopt(easy, CURLOPT_CONNECTTIMEOUT_MS, static_cast<long>(connectSeconds * 1000));
    curl_easy_setopt(easy, CURLOPT_LOW_SPEED_LIMIT, 1L); // bytes a second
    curl_easy_setopt(easy, CURLOPT_LOW_SPEED_TIME, static_cast<long>(request.silentSeconds));
    curl_easy_setopt(easy, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(easy, CURLOPT_ERRORBUFFER, state.fault);
    curl_easy_setopt(easy, CURLOPT_WRITEFUNCTION, TakeBytes);
    curl_easy_setopt(easy, CURLOPT_WRITEDATA, &state);
    curl_easy_setopt(easy, CURLOPT_PRIVATE, &state);

    running.push_back(state.shared_from_this());
    curl_multi_add_handle(multi, easy);
    int count = 0;
    curl_multi_perform(multi, &count); // sent now, not a frame later; answers wait for the next poll
}

void Http::Pool::Release(State& state) {
    if (!state.easy) return;
    curl_multi_remove_handle(multi, state.easy);
    curl_easy_reset(state.easy);
    idle.push_back(std::exchange(state.easy, nullptr));
    curl_slist_free_all(std::exchange(state.headers, nullptr));
}

void Http::Pool::Drop(State& state) {
    Release(state);
    auto at = std::find_if(running.begin(), running.end(), [&](const auto& other) { return other.get() == &state; });
    if (at == running.end()) return;
    std::shared_ptr<State> last = std::move(*at); // its callback may hold anything: destroyed when all is tidy
    running.erase(at);
    last->pool = nullptr;
}

void Http::Pool::TakeEnded() {
    int left = 0;
    while (CURLMsg* message = curl_multi_info_read(multi, &left)) {
        if (message->msg != CURLMSG_DONE) continue;
        State* state = nullptr;
        curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &state);
        HttpReply& reply = state->reply;
        CURLcode code = message->data.result;
        long status = 0;
        char* contentType = nullptr;
        curl_easy_getinfo(state->easy, CURLINFO_RESPONSE_CODE, &status);
        curl_easy_getinfo(state->easy, CURLINFO_CONTENT_TYPE, &contentType);
        reply.status = static_cast<int>(status);
        reply.charset = CharsetOf(contentType);
        reply.ok = code == CURLE_OK && status >= 200 && status < 300;
        if (code != CURLE_OK)
            reply.error = state->fault[0] ? state->fault : curl_easy_strerror(code);
        else if (!reply.ok)
            reply.error = "the server answered " + std::to_string(status);

        Release(*state);
        auto at = std::find_if(running.begin(), running.end(), [&](const auto& r) { return r.get() == state; });
        ended.push_back(std::move(*at));
        running.erase(at);
    }
}

void Http::Pool::ReportProgress() {
    std::vector<std::shared_ptr<State>> asked; // a report may start and abort others
    for (const std::shared_ptr<State>& state : running)
        if (state->request.onProgress) asked.push_back(state);
    for (const std::shared_ptr<State>& state : asked) {
        if (!state->easy) continue;
        curl_off_t length = 0, got = 0;
        curl_easy_getinfo(state->easy, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
        curl_easy_getinfo(state->easy, CURLINFO_SIZE_DOWNLOAD_T, &got);
        float progress = length > 0 ? static_cast<float>(got) / static_cast<float>(length) : -1;
        if (progress <= state->reported) continue;
        state->reported = progress;
        Guard(nullptr, "progress of a transfer", [&] { state->request.onProgress(progress); });
    }
}

bool Http::Pool::IsDelayed(State& state) {
    auto delay = std::ranges::find_if(
        delays, [&](const Delay& each) { return state.request.url.find(each.part) != std::string::npos; });
    if (delay == delays.end()) return false;
    state.arrives = theClock.Seconds() + delay->up;
    state.heard = state.arrives + delay->down;
    delays.erase(delay);
    onWay.push_back(state.shared_from_this());
    return true;
}

// Those that are due, in their order: each is answered before the next one comes, so that runs are alike.
void Http::Pool::Arrive() {
    std::ranges::stable_sort(onWay, {}, &State::arrives);
    while (!onWay.empty() && onWay.front()->arrives <= theClock.Seconds()) {
        const std::shared_ptr<State> state = std::move(onWay.front());
        onWay.erase(onWay.begin());
        Start(*state);
        while (state->easy) {
            int count = 0;
            curl_multi_poll(multi, nullptr, 0, 5, &count);
            curl_multi_perform(multi, &count);
            TakeEnded();
        }
    }
}

void HttpTransfer::Abort() {
    std::shared_ptr<State> dropped = std::move(state);
    if (!dropped) return;
    Http::Done unheard = std::exchange(dropped->done, nullptr);
    if (dropped->pool) dropped->pool->Drop(*dropped);
}

bool HttpTransfer::Running() const { return state && state->done; }

float HttpTransfer::Progress() const {
    if (!state || !state->easy) return state && state->reply.ok ? 1.f : 0.f;
    curl_off_t length = 0, got = 0;
    curl_easy_getinfo(state->easy, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
    curl_easy_getinfo(state->easy, CURLINFO_SIZE_DOWNLOAD_T, &got);
    return length > 0 ? static_cast<float>(got) / static_cast<float>(length) : 0;
}

Http::Http() : pool(std::make_unique<Pool>()) {}
Http::~Http() = default;

HttpTransfer Http::Send(HttpRequest request, Done done) {
    auto state = std::make_shared<HttpTransfer::State>();
    state->pool = pool.get();
    state->request = std::move(request);
    state->done = std::move(done);
    if (!state->done) state->done = [](HttpReply&) {};
    if (!pool->IsDelayed(*state)) pool->Start(*state);
    return HttpTransfer(std::move(state));
}

void Http::Poll() {
    int count = 0;
    curl_multi_perform(pool->multi, &count);
    pool->TakeEnded();
    pool->Arrive();
    pool->ReportProgress();
    // Only those that wait now: a callback may send the next request, and that one fail at once.
    for (size_t left = pool->ended.size(); left > 0 && !pool->ended.empty(); --left) {
        std::shared_ptr<HttpTransfer::State> state = std::move(pool->ended.front());
        pool->ended.pop_front();
        if (state->heard > theClock.Seconds()) {
            pool->ended.push_back(std::move(state));
            continue;
        }
        state->pool = nullptr;
        if (Done done = std::exchange(state->done, nullptr))
            Guard(nullptr, ("reply of " + state->request.url).c_str(), [&] { done(state->reply); });
    }
}

void Http::Wait(int milliseconds) {
    int count = 0;
    pool->TakeEnded(); // some end while they are sent, and would wake nobody
    if (pool->ended.empty()) curl_multi_poll(pool->multi, nullptr, 0, milliseconds, &count);
    Poll();
}

void Http::Delay(std::string part, double up, double down) { pool->delays.push_back({std::move(part), up, down}); }

void Http::Settle(float seconds) {
    using Time = std::chrono::steady_clock;
    auto patience = std::chrono::duration_cast<Time::duration>(std::chrono::duration<float>(seconds));
    auto young = [&](const auto& state) { return Time::now() - state->sent < patience; };
    while (std::any_of(pool->running.begin(), pool->running.end(), young)) {
        int count = 0;
        curl_multi_poll(pool->multi, nullptr, 0, 5, &count);
        curl_multi_perform(pool->multi, &count);
        pool->TakeEnded();
    }
}

} // namespace engine
