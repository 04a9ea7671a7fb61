#pragma once
#include <functional>
#include <set>
#include <string>

namespace engine {

// Messages from the game's makers to many devices at once. There is no such service for a desktop: its token is empty.
class Push {
public:
    // The address of this device; "" without the service.
    void RequestToken(std::function<void(std::string token)> done);
    void Subscribe(const std::string& topic) { standIn.topics.insert(topic); }
    void Unsubscribe(const std::string& topic) { standIn.topics.erase(topic); }

    // The device has another address.
    std::function<void(std::string token)> onToken;
    // Called with the sender whenever a message arrives while the game runs.
    std::function<void(std::string sender)> onMessage;

    struct {
        std::string token;
        std::set<std::string> topics;
    } standIn;
};

extern Push thePush;

} // namespace engine
