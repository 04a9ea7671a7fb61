#pragma once
#include <sys/types.h>

#include <cstdio>
#include <string>
#include <vector>

class Driver;

// The real game server, run beside a played script or a test on a free port. It ends with its owner, however that ends.
class GameServer {
public:
    // `data` keeps the players. Throws std::runtime_error when the server does not start.
    GameServer(const std::string& program, const std::string& content, const std::string& data,
               const std::vector<std::string>& moreArguments = {});
    ~GameServer();
    GameServer(const GameServer&) = delete;

    // "http://127.0.0.1:40123"
    const std::string& Address() const { return address; }
    // One of the commands that Server::Control lists. Throws when it is refused.
    std::string Do(const std::string& command);
    // Gives a script commands, and has the server live by the script's clock.
    void Join(Driver& driver);
    // The commands alone; without a server they can only be listed.
    static void AddCommands(Driver& driver, GameServer* server);
    // As a power cut would: nothing is tidied up.
    void Kill();

private:
    std::string ReadLine();
    void Wait();

    pid_t process = -1;
    FILE *commands = nullptr, *answers = nullptr;
    std::string address, sent;
};
