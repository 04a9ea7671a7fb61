#pragma once
#include <exception>
#include <functional>

namespace engine {

class Component;
void ReportFailure(const Component* where, const char* what, const char* message);

// The one boundary between engine and game: a callback that throws ends there, is logged with its object's path, and
// the loop goes on.
template <class F>
void Guard(const Component* where, const char* what, F&& call) {
    try {
        call();
    } catch (const std::exception& e) {
        ReportFailure(where, what, e.what());
    } catch (...) {
        ReportFailure(where, what, "unknown exception");
    }
}

} // namespace engine
