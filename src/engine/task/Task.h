#pragma once
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

namespace engine {

class Component;
struct TaskRun;

// Work that spreads over frames: a coroutine started on a component (`Component::Start`), which owns it. Write it as a
// member function that takes its arguments by value, never as a capturing lambda. A task may co_await another.
class [[nodiscard]] Task {
public:
    struct promise_type {
        Task get_return_object() { return Task(std::coroutine_handle<promise_type>::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        auto final_suspend() noexcept {
            struct Back {
                bool await_ready() noexcept { return false; }
                std::coroutine_handle<> await_suspend(std::coroutine_handle<promise_type> ended) noexcept {
                    return ended.promise().caller ? ended.promise().caller : std::noop_coroutine();
                }
                void await_resume() noexcept {}
            };
            return Back{};
        }
        void return_void() {}
        void unhandled_exception() { error = std::current_exception(); }

        TaskRun* run = nullptr;
        std::coroutine_handle<> caller;
        std::exception_ptr error;
    };
    using Handle = std::coroutine_handle<promise_type>;

    explicit Task(Handle made) : handle(made) {}
    Task(Task&& o) noexcept : handle(std::exchange(o.handle, nullptr)) {}
    Task& operator=(Task&& o) noexcept {
        std::swap(handle, o.handle);
        return *this;
    }
    ~Task() {
        if (handle) handle.destroy();
    }

    auto operator co_await() const noexcept {
        struct Into {
            Handle inner;
            bool await_ready() noexcept { return false; }
            std::coroutine_handle<> await_suspend(Handle outer) noexcept {
                inner.promise().run = outer.promise().run;
                inner.promise().caller = outer;
                return inner;
            }
            void await_resume() {
                if (inner.promise().error) std::rethrow_exception(inner.promise().error);
            }
        };
        return Into{handle};
    }

private:
    friend class Tasks;
    Handle handle;
};

// What a task waits for.
struct TaskWait {
    enum Kind { Frame, GameSeconds, RealSeconds, Condition, FrameEnd } kind = Frame;
    double seconds = 0;
    std::function<bool()>* condition = nullptr; // lives in the awaiter

    bool await_ready() const noexcept { return false; }
    void await_suspend(Task::Handle waiting) const;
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
    void await_suspend(Task::Handle waiting) {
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
