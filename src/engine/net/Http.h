#pragma once
#include <functional>
#include <memory>
#include <string>
#include <utility>
#include <vector>

namespace engine {

struct HttpRequest {
    std::string method;                                    // empty: POST when there is something to send, else GET
    std::string url;                                       // http or https
    std::vector<std::pair<std::string, std::string>> form; // sent in this order, escaped; replaces the body
    std::string body;
    std::string contentType; // of the body; a form has its own
    std::vector<std::pair<std::string, std::string>> headers;
    float silentSeconds = 20;              // not a byte for so long is an error
    float connectSeconds = 0;              // 0: the same
    std::function<void(float)> onProgress; // 0 to 1, at most once a frame; only while the size is known
};

struct HttpReply {
    bool ok = false;     // a status of 2xx and the whole body, of at most 64 MB
    int status = 0;      // 0 when no answer came
    std::string error;   // why it is not ok
    std::string body;    // bytes, also of an error page
    std::string charset; // as the server names it, in lower case; mostly empty
};

// A running transfer. Dropping the handle drops the request: its callback never comes.
class HttpTransfer {
public:
    struct State;

    HttpTransfer() = default;
    explicit HttpTransfer(std::shared_ptr<State> state) : state(std::move(state)) {}
    HttpTransfer(HttpTransfer&&) noexcept = default;
    HttpTransfer& operator=(HttpTransfer&& o) noexcept {
        if (this != &o) {
            Abort();
            state = std::move(o.state);
        }
        return *this;
    }
    ~HttpTransfer() { Abort(); }

    void Abort();
    // Lets it run to its end without the handle.
    void Detach() { state.reset(); }
    // Sent and neither answered nor aborted.
    bool Running() const;
    // 0 to 1; 0 while the size is unknown.
    float Progress() const;

private:
    std::shared_ptr<State> state;
};

// Requests that run beside the game, as many as wanted, over connections that are kept and used again. An answer may
// take any time as long as bytes come: whoever wants it sooner keeps a limit of his own, and drops the handle.
class Http {
public:
    using Done = std::function<void(HttpReply&)>;

    Http();
    ~Http();
    // `done` is called exactly once, from a later `Poll`, never inside this call; a request that can't even start is
    // answered so as well. The reply may be moved from.
    [[nodiscard]] HttpTransfer Send(HttpRequest request, Done done);

    // Moves all transfers on and calls back those that ended; once a frame, on the main thread.
    void Poll();
    // As `Poll`, but first sleeps until something arrives, at most so long: for tools and tests without frames.
    void Wait(int milliseconds);
    // For programs on a stepped clock: waits in real time until every transfer is answered or has run for `seconds`.
    // Calls nobody back; the next `Poll` does.
    void Settle(float seconds);
    // The next request whose address has `part` in it reaches its server `up` seconds later, and the answer comes
    // `down` seconds after that, by the game's clock. What was aborted meanwhile reaches the server all the same.
    void Delay(std::string part, double up, double down);

    struct Pool;

private:
    std::unique_ptr<Pool> pool;
};

extern Http theHttp;

} // namespace engine
