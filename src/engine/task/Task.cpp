/*
 * Runs coroutines as tasks across frames. Start runs a task up to its first wait; the wait's
 * await_suspend records in the shared TaskRun what must happen and which coroutine goes on, and
 * Step or StepFrameEnd later checks that and calls Resume. Ending is a flag first: the coroutine
 * is destroyed as soon as it isn't running, and its entry in `runs` goes when the outermost step
 * finishes.
 */
#include "engine/task/Task.h"

#include "engine/base/Clock.h"
#include "engine/base/Guard.h"
#include "engine/scene/Component.h"

namespace engine {

Tasks theTasks;

struct TaskRun {
    Ref<Component> owner;
    Component* ownerKey; // for comparing only
    Task task;
    std::coroutine_handle<> waiting; // the innermost task
    TaskWait wait;
    double until = 0; // remaining game time or the real moment
    uint64_t since = 0;
    bool running = false, ended = false;
    bool mark = taskMark;
};

void TaskPlace::End() const { run->ended = true; }

void TaskWait::await_suspend(TaskPlace waiting) const {
    TaskRun& run = *waiting.run;
    run.waiting = waiting.handle;
    run.wait = *this;
    run.since = theClock.Frame();
    run.until = kind == RealSeconds ? theClock.Seconds() + seconds : seconds;
}

TaskHandle Tasks::Start(Component& owner, Task task) {
    auto run = std::make_shared<TaskRun>(
        TaskRun{.owner = &owner, .ownerKey = &owner, .task = std::move(task), .waiting = {}, .wait = {}});
    run->waiting = run->task.handle;
    // Set before the first Resume, because waits and inner tasks take their run from the promise
    // of the task that awaits them.
    run->task.handle.promise().run = run.get();
    TaskHandle handle;
    handle.run = run;
    runs.push_back(run);
    Resume(run);
    return handle;
}

void Tasks::Resume(const std::shared_ptr<TaskRun>& run) {
    run->running = true;
    const bool markBefore = std::exchange(taskMark, run->mark);
    Guard(run->owner.Get(), "task", [&] {
        // Goes on in the innermost task. When that finishes, its final suspend passes straight to
        // its caller, so one call may climb through several tasks; the run ends when the outermost
        // is done.
        run->waiting.resume();
        if (!run->task.handle.done()) return;
        run->ended = true;
        if (auto error = run->task.handle.promise().error) std::rethrow_exception(error);
    });
    run->running = false;
    taskMark = markBefore;
    // The coroutine's locals go now, not at the next sweep: they may hold transfers.
    if (run->ended) run->task = Task(nullptr);
}

void Tasks::StepThose(bool frameEnd) {
    bool outermost = !std::exchange(stepping, true);
    // Tasks started during this pass lie beyond `count` and wait for the next one. The copied
    // pointer below stays good when `runs` grows meanwhile.
    for (size_t i = 0, count = runs.size(); i < count; ++i) {
        std::shared_ptr<TaskRun> run = runs[i];
        if (run->ended || run->running) continue;
        if (!run->owner) {
            run->ended = true;
            run->task = Task(nullptr);
            continue;
        }
        bool ready = false;
        switch (run->wait.kind) {
        case TaskWait::FrameEnd:
            // No look at `since`: a wait begun in this frame's Step ends in the same frame.
            ready = frameEnd;
            break;
        case TaskWait::Frame:
            ready = !frameEnd && run->since < theClock.Frame();
            break;
        case TaskWait::GameSeconds:
            if (frameEnd || run->since == theClock.Frame()) break;
            run->until -= theClock.Delta();
            // Ten deltas of 0.1 taken from 1 leave about 1e-16, not 0; the tolerance saves an
            // extra frame.
            ready = run->until <= 1e-6;
            break;
        case TaskWait::RealSeconds:
            ready = !frameEnd && run->since < theClock.Frame() && theClock.Seconds() >= run->until;
            break;
        case TaskWait::Condition: {
            if (frameEnd || run->since == theClock.Frame()) break;
            // One that throws ends its task, as if the task itself had thrown; one that stops it ends it too.
            run->running = true;
            bool failed = true;
            Guard(run->owner.Get(), "task condition", [&] {
                ready = (*run->wait.condition)();
                failed = false;
            });
            run->running = false;
            run->ended = run->ended || failed;
            if (run->ended) run->task = Task(nullptr);
            break;
        }
        }
        if (ready && !run->ended) Resume(run);
    }
    if (!outermost) return;
    stepping = false;
    std::erase_if(runs, [](auto& run) { return run->ended && !run->running; });
}

void Tasks::Step() { StepThose(false); }
void Tasks::StepFrameEnd() { StepThose(true); }

void Tasks::StopAll(const Component& owner) {
    for (size_t i = 0; i < runs.size(); ++i) {
        std::shared_ptr<TaskRun> run = runs[i];
        if (run->ownerKey != &owner || run->ended) continue;
        run->ended = true;
        // A coroutine can't be destroyed while it runs; Resume, or the condition's case in
        // StepThose, does it once control is back.
        if (!run->running) run->task = Task(nullptr);
    }
}

void TaskHandle::Stop() {
    auto alive = run.lock();
    if (!alive || alive->ended) return;
    alive->ended = true;
    if (!alive->running) alive->task = Task(nullptr);
}

bool TaskHandle::Running() const {
    auto alive = run.lock();
    return alive && !alive->ended;
}

} // namespace engine
