#pragma once
#include <functional>
#include <memory>
#include <string>
#include <unordered_map>

namespace engine {

class Node;

// A scene on its way in. It waits at a progress of exactly 0.9 until it may take the stage.
struct SceneLoad {
    float progress = 0;
    bool allowActivation = true;
    bool done = false;
    bool failed = false; // no scene of that name
    std::string name;
    std::function<void()> onLeave; // right before the old scene goes; may be empty
    void Cancel() { cancelled = true; }

private:
    friend class Scenes;
    bool cancelled = false;
};

// Scenes by name. Loading one replaces the scene's objects; those that last stay.
class Scenes {
public:
    void Register(const std::string& name, std::function<void(Node& root)> build) { builders[name] = std::move(build); }
    // A new load takes the place of one still held.
    std::shared_ptr<SceneLoad> Load(const std::string& name);
    const std::string& Current() const { return current; }
    void Step();

private:
    std::unordered_map<std::string, std::function<void(Node&)>> builders;
    std::shared_ptr<SceneLoad> loading;
    std::string current;
};

extern Scenes& theScenes;

// Registers a scene when the program starts: `static const SceneEntry entry("4_main", BuildMain);`
struct SceneEntry {
    SceneEntry(const std::string& name, std::function<void(Node& root)> build);
};

} // namespace engine
