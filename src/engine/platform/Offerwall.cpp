/*
 * Plays the offer page from standIn, with its answers sent through the dispatcher.
 */
#include "engine/platform/Offerwall.h"

#include "engine/base/Dispatcher.h"

namespace engine {

Offerwall theOfferwall, theSecondOfferwall;

void Offerwall::Connect(const std::string&, std::function<void(bool ok)> done) {
    theDispatcher.Enqueue([this, done = std::move(done)] {
        if (done) done(standIn.connects);
    });
}

void Offerwall::Open(const std::string&, std::function<void(bool ok)> opened, std::function<void()> closed) {
    theDispatcher.Enqueue([this, opened = std::move(opened), closed = std::move(closed)] {
        // Closing is queued with a delay, so opened is called first. If the page doesn't open,
        // closed is dropped and never called.
        if (standIn.opens && closed) theDispatcher.EnqueueAfter(standIn.seconds, closed);
        if (opened) opened(standIn.opens);
    });
}

} // namespace engine
