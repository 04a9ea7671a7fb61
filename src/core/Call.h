#pragma once
#include <functional>
#include <string>
#include <tuple>
#include <type_traits>
#include <utility>

// Something that is asked for here and done further up: core asks the garden to redraw its numbers, any screen asks for
// any other. The caller needs this name only; the source of whoever does it fills it in:
//
//     static const Fills release(MainScene::ReleaseMenuBar, [] { Bar().Release(); });
//
// Arguments left out at the end of a call are empty, 0 or false. A call that nobody has filled in is an error in the
// log; it answers the first callback it was given, so that no caller waits for ever.
template <class Signature>
class Call;

void ReportEmptyCall(const char* name);

template <class Result, class... Args>
class Call<Result(Args...)> {
public:
    using Does = std::function<Result(Args...)>;

    explicit constexpr Call(const char* name) : name(name) {}

    template <class... Given>
    Result operator()(Given&&... given) {
        static_assert(sizeof...(Given) <= sizeof...(Args), "too many arguments");
        std::tuple<Args...> all{};
        Assign<0>(all, std::forward<Given>(given)...);
        if (does) return std::apply([this](Args&... each) { return (*does.held)(std::move(each)...); }, all);
        ReportEmptyCall(name);
        bool answered = false;
        std::apply([&](Args&... each) { (Answer(each, answered), ...); }, all);
        return Result();
    }

    // Takes any function. There from the program's first moment to its last, whichever source fills it in first.
    struct Filled {
        constexpr Filled() = default;
        Filled(const Filled&) = delete;
        void operator=(Does function) {
            if (!held) held = new Does;
            *held = std::move(function);
        }
        explicit operator bool() const { return held && *held; }
        Does* held = nullptr;
    } does;

private:
    template <size_t at, class All>
    static void Assign(All&) {}
    template <size_t at, class All, class First, class... Rest>
    static void Assign(All& all, First&& first, Rest&&... rest) {
        std::get<at>(all) = std::forward<First>(first);
        Assign<at + 1>(all, std::forward<Rest>(rest)...);
    }
    template <class T>
    static void Answer(T&, bool&) {}
    template <class... Answered>
    static void Answer(std::function<void(Answered...)>& callback, bool& answered) {
        if (answered || !callback) return;
        answered = true;
        std::tuple<std::decay_t<Answered>...> nothing{};
        std::apply(callback, nothing);
    }

    const char* name;
};

struct Fills {
    template <class Signature>
    Fills(Call<Signature>& call, typename Call<Signature>::Does does) {
        call.does = std::move(does);
    }
};
