/*
 * Queues the answer to a sign-in; the provider is looked at when the queued call runs, not in
 * Start.
 */
#include "engine/platform/SignIn.h"

#include "engine/base/Dispatcher.h"

namespace engine {

SignIn theSignIn;

void SignIn::Start(const std::string& provider, std::function<void(const Result&)> done) {
    theDispatcher.Enqueue([this, provider, done = std::move(done)] {
        done(Offers(provider) ? standIn.result : Result{"", "sign-in is not offered on this device"});
    });
}

} // namespace engine
