#pragma once
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

namespace engine {

class Component;
struct TaskRun;

// What a task keeps beside its own variables.
struct TaskFrame {
    std::suspend_always initial_suspend() noexcept { return {}; }
    auto final_suspend() noexcept {
        struct Back {
            std::coroutine_handle<> caller;
            bool await_ready() noexcept { return false; }
            std::coroutine_handle<> await_suspend(std::coroutine_handle<>) noexcept {
                return caller ? caller : std::noop_coroutine();
            }
            void await_resume() noexcept {}
        };
        return Back{caller};
    }
    void unhandled_exception() { error = std::current_exception(); }

    TaskRun* run = nullptr;
    std::coroutine_handle<> caller;
    std::exception_ptr error;
};

template <class Result>
struct TaskResult : TaskFrame {
    void return_value(Result value) { result.emplace(std::move(value)); }
    Result Take() { return std::move(*result); }
    std::optional<Result> result;
};
template <>
struct TaskResult<void> : TaskFrame {
    void return_void() {}
    void Take() {}
};

// Work that spreads over frames: a coroutine started on a component (`Component::Start`), which owns it. Write it as a
// member function that takes its arguments by value, never as a capturing lambda.
//
// A task may co_await another, and gets what that returns: `TaskOf<bool> fetch = Fetch(file); if (!co_await fetch) ...`
template <class Result>
class [[nodiscard]] TaskOf {
public:
    struct promise_type : TaskResult<Result> {
        TaskOf get_return_object() { return TaskOf(std::coroutine_handle<promise_type>::from_promise(*this)); }
    };
    using Handle = std::coroutine_handle<promise_type>;

    explicit TaskOf(Handle made) : handle(made) {}
    TaskOf(TaskOf&& o) noexcept : handle(std::exchange(o.handle, nullptr)) {}
    TaskOf& operator=(TaskOf&& o) noexcept {
        std::swap(handle, o.handle);
        return *this;
    }
    ~TaskOf() {
        if (handle) handle.destroy();
    }

    auto operator co_await() const noexcept { return Into{handle}; }

private:
    friend class Tasks;
    struct Into {
        Handle inner;
        bool await_ready() noexcept { return false; }
        template <class Outer>
        std::coroutine_handle<> await_suspend(std::coroutine_handle<Outer> outer) noexcept {
            inner.promise().run = outer.promise().run;
            inner.promise().caller = outer;
            return inner;
        }
        Result await_resume() {
            if (inner.promise().error) std::rethrow_exception(inner.promise().error);
            return inner.promise().Take();
        }
    };
    Handle handle;
};
using Task = TaskOf<void>;

// The innermost of the tasks that wait for each other: where their run goes on.
struct TaskPlace {
    TaskPlace() = default;
    template <class Promise>
    TaskPlace(std::coroutine_handle<Promise> task) : handle(task), run(task.promise().run) {}
    void End() const; // of the whole run, from a condition that it waits for

    std::coroutine_handle<> handle;
    TaskRun* run = nullptr;
};

// What a task waits for.
struct TaskWait {
    enum Kind { Frame, GameSeconds, RealSeconds, Condition, FrameEnd } kind = Frame;
    double seconds = 0;
    std::function<bool()>* condition = nullptr; // lives in the awaiter

    bool await_ready() const noexcept { return false; }
    void await_suspend(TaskPlace waiting) const;
    void await_resume() const noexcept {}
};

inline TaskWait NextFrame() { return {}; }
// After layout and drawing of this frame.
inline TaskWait EndOfFrame() { return {.kind = TaskWait::FrameEnd}; }
// At least one frame, also for 0.
inline TaskWait Seconds(float gameTime) { return {.kind = TaskWait::GameSeconds, .seconds = gameTime}; }
// Counts on while the machine stalls or sleeps.
inline TaskWait RealSeconds(float time) { return {.kind = TaskWait::RealSeconds, .seconds = time}; }

// Until `condition` is true, looked at once a frame. Keep it in a local: `Until ready([this] {...}); co_await ready;`
class Until {
public:
    explicit Until(std::function<bool()> condition) : condition(std::move(condition)) {}
    bool await_ready() { return condition(); }
    void await_suspend(TaskPlace waiting) {
        TaskWait{.kind = TaskWait::Condition, .condition = &condition}.await_suspend(waiting);
    }
    void await_resume() const noexcept {}

private:
    std::function<bool()> condition;
};

// To stop one task before its component does.
class TaskHandle {
public:
    void Stop();
    bool Running() const;

private:
    friend class Tasks;
    std::weak_ptr<TaskRun> run;
};

// A word that the program sets for a while: tasks started meanwhile find it set whenever they go on.
inline bool taskMark = false;

// Steps every running task once a frame.
class Tasks {
public:
    TaskHandle Start(Component& owner, Task task);
    void StopAll(const Component& owner);
    void Step();
    void StepFrameEnd();
    size_t Count() const { return runs.size(); }

private:
    void Resume(const std::shared_ptr<TaskRun>& run);
    void StepThose(bool frameEnd);
    std::vector<std::shared_ptr<TaskRun>> runs;
    bool stepping = false;
};

extern Tasks theTasks;

} // namespace engine
