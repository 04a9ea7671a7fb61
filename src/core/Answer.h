#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <tuple>

#include "engine/task/Task.h"

// Lets a task wait for whatever answers by a callback, so that a long road reads from top to bottom:
//
//     Answer<bool, int64_t> size;
//     downloads.GetDownloadSize(size);
//     auto [ok, bytes] = co_await size;
//
// It may be answered inside the call, late, or after the task has gone; the first answer counts. Where whoever was to
// answer has let go of every copy without a word, the task ends.
template <class... Values>
class Answer {
public:
    void operator()(Values... values) const {
        if (!*given) given->emplace(std::move(values)...);
    }

    // A callback that answers so, whatever it is told itself.
    auto With(Values... values) const {
        return [=, *this](const auto&...) { (*this)(values...); };
    }

    bool await_ready() const { return given->has_value(); }
    void await_suspend(engine::TaskPlace waiting) {
        isGiven = [this, waiting] {
            if (given.use_count() == 1 && !*given) waiting.End();
            return given->has_value();
        };
        engine::TaskWait{.kind = engine::TaskWait::Condition, .condition = &isGiven}.await_suspend(waiting);
    }
    auto await_resume() const {
        if constexpr (sizeof...(Values) == 1)
            return std::get<0>(**given);
        else if constexpr (sizeof...(Values) > 1)
            return **given;
    }

private:
    using Given = std::optional<std::tuple<Values...>>;
    std::shared_ptr<Given> given = std::make_shared<Given>();
    std::function<bool()> isGiven;
};
