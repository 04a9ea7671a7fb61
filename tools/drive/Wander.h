#pragma once
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/base/Random.h"
#include "engine/scene/Node.h"

class Driver;

// A player with quick fingers and no idea of the game, who loses some of the server's answers. Wherever that leads
// there must be a way on and nothing to complain of in the log; and what he has in the end, he still has after a
// restart. Begins and ends in the garden; the same seed walks the same way, and tells it on standard output.
class Wander {
public:
    Wander(Driver& driver, uint64_t seed);
    // Throws std::runtime_error with what is wrong.
    void Run(int touches);

private:
    void Do(const std::string& command); // told, as all that he does
    void Tap(engine::Node& node);
    void Hinder();
    void Touch();
    std::vector<engine::Node*> Choices();
    engine::Node* Any(const std::vector<engine::Node*>& choices);
    void GoHome();
    std::set<std::string> Belongings();

    Driver& driver;
    engine::Random luck;
    std::map<std::string, std::string> pages; // asked for so far, and how each is hindered
    std::map<std::string, int> touched;
    std::string choicesBefore;
    int inVain = 0; // touches in a row that left the choices as they were
};
