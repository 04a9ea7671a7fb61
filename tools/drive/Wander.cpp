#include "Wander.h"

#include <algorithm>
#include <iostream>
#include <sstream>
#include <stdexcept>

#include "Driver.h"
#include "collection/Openers.h"
#include "core/Memory.h"
#include "engine/net/Http.h"
#include "engine/platform/GameServices.h"
#include "ui/UIGameExit.h"
#include "ui/UILoadingCover.h"
#include "wire/Pages.h"

namespace {

constexpr int patience = 240;     // seconds: longer than any request tries on its own
constexpr int persistence = 100;  // touches
constexpr int settledSeconds = 6; // what comes by itself in the garden has come by then

std::runtime_error Failure(const std::string& what) { return std::runtime_error(what); }

// To other accounts, to the developers' tools, to the first steps, out of the garden: the walk would end there, or
// hardly begin.
bool LeadsAway(const Node& node) {
    static const std::set<std::string> names = {"accountButton",  "loginButton",    "openButton",
                                                "tutorialButton", "gameQuitButton", "reDownAssetButton"};
    return names.contains(node.name) || (node.name != "cancelButton" && node.GetInParents<UIGameExit>());
}

// What closes a window, or leads from outside into the garden; none when there is no such thing.
Node* WayHome(const std::vector<Node*>& choices) {
    for (const char* name : {"cancelButton", "closeButton", "skipButton", "gameStartButton", "home", "confirmButton"})
        if (auto found = std::ranges::find(choices, name, &Node::name); found != choices.end()) return *found;
    return nullptr;
}

void CheckLog() {
    if (engine::theLog.warnings + engine::theLog.errors > 0) throw Failure("there are warnings");
}

} // namespace

Wander::Wander(Driver& driver, uint64_t seed) : driver(driver) {
    luck.Seed(seed);
    theRandom.Seed(seed);
    // A device that has all services: the lack of one is logged.
    engine::theGameServices.standIn.available = true;
    engine::theGameServices.standIn.account = {.playerId = "wanderer"};
}

void Wander::Run(int touches) {
    for (int i = 0; i < touches; ++i) {
        Hinder();
        Touch();
        CheckLog();
    }
    Do("server up");
    GoHome();
    const std::set<std::string> before = Belongings();
    Do("restart");
    GoHome();
    const std::set<std::string> after = Belongings();
    std::string changes;
    for (const std::string& each : before)
        if (!after.contains(each)) changes += "\n  before: " + each;
    for (const std::string& each : after)
        if (!before.contains(each)) changes += "\n  after:  " + each;
    if (!changes.empty()) throw Failure("a restart changes what the player has:" + changes);
    CheckLog();
}

void Wander::Do(const std::string& command) {
    std::cout << command << std::endl;
    driver.Do(command);
}

void Wander::Tap(Node& node) {
    std::cout << "tap " << node.name << std::endl;
    driver.Tap(node);
}

// One of the next answers is lost, or a refusal. Each page knows only one of these troubles: what was carried out
// before its answer was lost is never refused when it is asked for again.
void Wander::Hinder() {
    engine::theHttp.Settle(5); // what was asked in the last frame has arrived, or not, by luck
    std::istringstream sent(driver.Do("sent"));
    std::set<std::string> asked; // what is sent at the same time arrives in any order
    for (std::string line; std::getline(sent, line);) asked.insert(line.substr(0, line.find(' ')));
    for (const std::string& page : asked) {
        if (pages.contains(page)) continue;
        // Whose account can't be checked is asked to leave.
        const bool refused = page != Pages::ajax_GetAccountInfo_v2 && luck.Int(0, 3) == 0;
        pages[page] = refused ? "server refuse " + page + " 1" : "server drop " + page;
    }
    if (pages.empty() || luck.Int(0, 2) > 0) return;
    Do(std::next(pages.begin(), luck.Int(0, static_cast<int>(pages.size()) - 1))->second);
}

void Wander::Touch() {
    const std::vector<Node*> choices = Choices();
    std::string names;
    for (const Node* node : choices) names += node->name + ' ';
    inVain = names == choicesBefore ? inVain + 1 : 0;
    choicesBefore = names;
    if (inVain == persistence) throw Failure("no touch leads anywhere");

    if (luck.Int(0, 5) == 0) {
        Do("back");
    } else {
        // Of two the one that he knows less; on the title there is little to learn.
        Node *one = Any(choices), *other = Any(choices);
        if (touched[one->name] > touched[other->name]) one = other;
        if (Node* way = driver.Find("titleScene") ? WayHome(choices) : nullptr) one = way;
        ++touched[one->name];
        Tap(*one);
    }
    if (luck.Int(0, 39) == 0) Do("skip " + std::to_string(luck.Int(60, 7200)));
    driver.Step(luck.Int(0, 3) > 0 ? luck.Int(1, 15) : luck.Int(20, 120));
}

Node* Wander::Any(const std::vector<Node*>& choices) {
    return choices[static_cast<size_t>(luck.Int(0, static_cast<int>(choices.size()) - 1))];
}

// What can be touched, as soon as there is something.
std::vector<Node*> Wander::Choices() {
    for (int waited = 0; waited < patience; ++waited) {
        std::vector<Node*> choices = driver.Touchable();
        std::erase_if(choices, [](const Node* node) { return LeadsAway(*node); });
        if (!choices.empty()) return choices;
        driver.StepSeconds(waited < 5 ? 0.1 : 1); // most answers are quick, and so is he
        if (waited > 30) Do("back");
    }
    throw Failure(theStage.Find<UILoadingCover>() ? "the loading cover stays" : "nothing in sight takes a touch");
}

// Closes what is open, and comes in again where he is outside.
void Wander::GoHome() {
    const Memory& memory = Memory::Instance();
    for (int waited = 0, settled = 0; settled < settledSeconds; ++waited) {
        if (waited == patience) throw Failure("there is no way back to the garden");
        driver.StepSeconds(1);
        const std::vector<Node*> choices = Choices();
        const bool isHome = driver.Find("gardenScene") && memory.SetMenu == "home" && memory.UIStack.Count() == 0 &&
                            !driver.Find("UILineQuestion");
        settled = isHome ? settled + 1 : 0;
        if (isHome) continue;
        // Some windows ask before they close.
        Node* way = waited % 5 == 4 ? Any(choices) : WayHome(choices);
        if (way && waited % 3 > 0)
            Tap(*way);
        else
            Do("back");
    }
}

// What the game believes and what it shows, without all that goes on by the clock.
std::set<std::string> Wander::Belongings() {
    std::set<std::string> found;
    const Memory& memory = Memory::Instance();
    auto count = [&](const char* kind, const DataSlotList& counts) {
        for (const DataSlotList::Row& row : counts.list)
            for (size_t i = 0; i < row.slot_list.size(); ++i)
                if (row.slot_list[i])
                    found.insert(Format("{0} {1}: {2}", {kind, (row.slot_group_idx - 1) * 10 + static_cast<int>(i) + 1,
                                                         row.slot_list[i]}));
    };
    count("creature", memory.LoadGnarInvenNormal);
    count("rare creature", memory.LoadGnarInvenRare);
    count("item", memory.LoadInventoryItem);
    count("material", memory.LoadMaterialItem);
    for (const auto& [place, flower] : memory.FlowerDatas)
        found.insert(
            Format("place {0}: {1} of grade {2}", {place, flower.gnarletID, static_cast<int>(flower.rareType)}));
    for (const CooltimeType pot : Memory::pot_id)
        if (auto seed = memory.CoolTimeDatas.find(pot); seed != memory.CoolTimeDatas.end())
            found.insert(Format("pot {0}: seed {1}", {static_cast<int>(pot), seed->second.realItemID}));

    auto read = [&](const char* name) {
        const Node* from = driver.Find(name);
        if (!from) throw Failure(std::string("there is no ") + name);
        for (const Label* label : from->AllBelow<Label>(false))
            if (label->Text().find(':') == std::string::npos)
                found.insert(label->GetNode().name + ": " + label->Text());
    };
    for (const char* counter : {"coinValue", "starValue", "gnarletCount", "illustCount"}) read(counter);
    UIControl::Open_Inventory(); // its button may have been hidden by the player
    driver.StepSeconds(2);
    read("UIInventory");
    return found;
}
