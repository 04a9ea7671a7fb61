/*
 * Answers a token request through the dispatcher, with the token standIn holds by then.
 */
#include "engine/platform/Push.h"

#include "engine/base/Dispatcher.h"

namespace engine {

Push thePush;

void Push::RequestToken(std::function<void(std::string token)> done) {
    theDispatcher.Enqueue([this, done = std::move(done)] { done(standIn.token); });
}

} // namespace engine
