#pragma once
#include <functional>
#include <set>
#include <string>
#include <vector>

namespace engine {

// What the player must allow first. A desktop asks for nothing: its level is 0 and everything is granted.
class Permissions {
public:
    // The phone system's level, by which the game knows what needs asking.
    int SystemLevel() const { return standIn.level; }
    bool Granted(const std::string& name) const { return !standIn.denied.contains(name); }
    // One answer for each name, in their order.
    void Request(std::vector<std::string> names, std::function<void(std::vector<bool> granted)> done);
    // The system's page where the player can change his mind.
    void OpenSettings();

    struct {
        int level = 0;
        std::set<std::string> denied;
    } standIn;
};

extern Permissions thePermissions;

} // namespace engine
