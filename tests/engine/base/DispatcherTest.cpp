/*
 * Queues actions on a Dispatcher and drains it by hand, watching through a string or a counter
 * what ran, in what order and when.
 */
#include <gtest/gtest.h>

#include <stdexcept>
#include <thread>

#include "engine/base/Clock.h"
#include "engine/base/Dispatcher.h"
#include "engine/base/Log.h"

using namespace engine;

TEST(Dispatcher, RunsInOrderAndWhatActionsAdd) {
    Dispatcher queue;
    std::string seen;
    // Joining before the first look shows that Enqueue on another thread runs nothing itself.
    std::thread([&] {
        queue.Enqueue([&] {
            seen += 'a';
            // Queued while Drain is running, c still runs in that same Drain, behind b.
            queue.Enqueue([&] { seen += 'c'; });
        });
        queue.Enqueue([&] { seen += 'b'; });
    }).join();
    EXPECT_EQ(seen, "");
    queue.Drain();
    EXPECT_EQ(seen, "abc");
}

TEST(Dispatcher, AFailureEndsOneDrainOnly) {
    Dispatcher queue;
    int ran = 0, errors = theLog.errors;
    queue.Enqueue([] { throw std::runtime_error("expected by the test"); });
    queue.Enqueue([&] { ++ran; });
    queue.Drain();
    EXPECT_EQ(ran, 0);
    EXPECT_EQ(theLog.errors, errors + 1);
    // The action that threw has left the queue, so this drain resumes with the one behind it.
    queue.Drain();
    EXPECT_EQ(ran, 1);
}

TEST(Dispatcher, WaitsForTheClock) {
    Dispatcher queue;
    std::string seen;
    queue.EnqueueAfter(2, [&] { seen += 'b'; });
    queue.EnqueueAfter(1, [&] { seen += 'a'; });
    // Due at the same time as b, c keeps its place behind it.
    queue.EnqueueAfter(2, [&] { seen += 'c'; });
    queue.Drain();
    EXPECT_EQ(seen, "");
    theClock.Skip(2);
    queue.Drain();
    EXPECT_EQ(seen, "abc");
}
