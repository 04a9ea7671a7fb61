#include "engine/scene/Component.h"

#include "engine/base/Guard.h"
#include "engine/base/Log.h"
#include "engine/scene/Node.h"

namespace engine {

TaskHandle Component::Start(Task task) { return theTasks.Start(*this, std::move(task)); }
void Component::StopTasks() { theTasks.StopAll(*this); }
bool Component::ActiveInTree() const { return node && node->ActiveInTree(); }

std::string Component::Path() const {
    std::string path;
    for (const Node* at = node; at && at->Parent(); at = at->Parent()) path = "/" + at->name + path;
    return path;
}

void ReportFailure(const Component* where, const char* what, const char* message) {
    Error((where ? where->Path() + ": " : std::string()) + what + ": " + message);
}

} // namespace engine
