/*
 * Drives the running game by commands. The constructor fills a map from command names to lambdas;
 * Play reads a script line by line, and Do splits a line into words, looks up the first and hands
 * the rest to its lambda. Commands that act on a widget find it among the visible nodes, feed
 * theInput and then step frames, so that the game takes the input up. Step runs those frames, with
 * the hook before each and the drawing rule; only frame-cost calls theApp.Frame by itself.
 * Failures travel as exceptions up to Play, which ends at the first.
 */
#include "Driver.h"

#include <malloc.h>

#include <iomanip>
#include <iostream>
#include <sstream>
#include <stdexcept>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/input/Input.h"
#include "engine/net/Http.h"
#include "engine/platform/App.h"
#include "engine/platform/Device.h"
#include "engine/render/Png.h"
#include "engine/scene/Stage.h"
#include "engine/store/Files.h"
#include "engine/text/Numbers.h"
#include "engine/text/TextLayout.h"
#include "engine/text/Utf.h"
#include "engine/ui/Button.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

using namespace engine;

#ifdef __SANITIZE_ADDRESS__
// AddressSanitizer puts its own allocator in place of the C library's, so mallinfo2 would not see
// what the program allocates.
extern "C" size_t __sanitizer_get_current_allocated_bytes();
#endif

namespace {
// What the game did not do. It is a runtime_error because "not" catches just that type; a Mistake
// is a logic_error and passes through it.
std::runtime_error Failure(const std::string& what) { return std::runtime_error(what); }
// Of the script, not of the game: "not" makes no success of it.
using Mistake = std::invalid_argument;

// What of a node's rectangle a player can see, in the world.
Rect VisiblePart(const Node& node) {
    Rect seen = Intersect(node.WorldRect(), theStage.Root().WorldRect());
    // Only ancestors that clip narrow the rectangle, but each one can hide the node by its alpha.
    // The alphas are tested one by one, not multiplied: two parents at 0.2 still leave the node
    // visible.
    for (const Node* at = node.Parent(); at; at = at->Parent()) {
        if (at->clips) seen = Intersect(seen, at->WorldRect());
        if (at->alpha < 0.05f) return {};
    }
    return node.alpha < 0.05f ? Rect{} : seen;
}

bool Visible(const Node& node) {
    // More than one unit must show both ways, so the last sliver of a row scrolled out of its list
    // does not count.
    Rect seen = VisiblePart(node);
    return node.ActiveInTree() && seen.w > 1 && seen.h > 1;
}

// Where a finger gets at it: in the middle, or beside what happens to sit there. Nothing when it is covered.
std::optional<Vec2> Reach(const Node& node) {
    const Rect seen = VisiblePart(node);
    // The offsets are parts of the visible size, tried in this order. For a part 100 wide that
    // begins at 0, the places across are 50, 80 and 20.
    for (const Vec2 beside : {Vec2{0, 0}, Vec2{0.3f, 0}, Vec2{-0.3f, 0}, Vec2{0, 0.3f}, Vec2{0, -0.3f}}) {
        const Vec2 at = seen.Center() + Vec2{seen.w * beside.x, seen.h * beside.y};
        const Node* hit = theStage.HitTest(at);
        // A hit above or below the node in the tree counts as well: a label is reached through its
        // button, and a button through its label.
        if (hit && (hit->IsBelow(node) || node.IsBelow(*hit))) return at;
    }
    return {};
}

std::string Shown(const Node& node) {
    auto* label = node.Get<Label>();
    return label ? label->Text() : std::string();
}

// Parents come before their children, which gives the order that "#N" counts in. An inactive node
// hides its whole branch. The depth is counted from the node where the walk began.
void Walk(const Node& node, const std::function<void(const Node&, int)>& visit, int depth = 0) {
    if (!node.Active()) return;
    visit(node, depth);
    for (auto& child : node.Children()) Walk(*child, visit, depth + 1);
}

// What the program has allocated and not given back, in bytes.
size_t MemoryInUse() {
#ifdef __SANITIZE_ADDRESS__
    return __sanitizer_get_current_allocated_bytes();
#else
    const struct mallinfo2 info = mallinfo2();
    // Large blocks are mapped apart from the heap and are counted only in hblkhd; without it they
    // would be missed.
    return info.uordblks + info.hblkhd;
#endif
}

// Of this thread, in seconds: what others do on the machine does not count.
double Worked() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

// The yardstick for frame-cost and longest-frame: it draws a finished list and runs nothing of the
// game.
void DrawBare(const DrawList& list) {
    theRenderer.Draw(list, theStage.PixelsPerUnit(), theStage.background);
    theRenderer.Present();
}
} // namespace

double Driver::Number(const std::vector<std::string>& words, size_t at, std::optional<double> byDefault) {
    if (at < words.size())
        if (auto number = ParseDouble(words[at])) return *number;
    // The default stands in for a missing word, not for an unreadable one: "wait-for Play soon"
    // throws instead of waiting 10 s.
    if (!byDefault || at < words.size()) throw Mistake("a number is wanted");
    return *byDefault;
}

// The lambdas keep this, so the Driver must stay where it was made: a copy's commands would still
// act on the first one.
Driver::Driver() {
    theApp.shown = false;
    theDevice.contained = true;
    Add("wait-for TEXT [SECONDS]",
        "steps frames until a widget that shows TEXT, or has that id, stands still in sight (10 s)",
        [this](std::vector<std::string> words) {
            if (words.empty()) throw Mistake("which widget?");
            double limit = Number(words, 1, 10);
            // No widget can be here or have this size, so the first sighting never counts as
            // settled; it takes two frames.
            Vec2 before{1e9f, 1e9f};
            float size = -1;
            // What is in sight when the time is up gets a moment more: it has appeared.
            constexpr double toSettle = 1;
            Node* node = nullptr;
            // The node is the one found in the last round. With a limit of 10, a widget in sight
            // at 10 s is followed until it settles, goes away or 11 s have passed; one that is not
            // in sight by then ends the loop.
            for (double passed = 0; passed <= limit || node; passed += frameSeconds) {
                if ((node = Find(words[0]))) {
                    // A Mistake and not a Failure: a widget that is there but moves must not
                    // satisfy "not wait-for".
                    if (passed > limit + toSettle) throw Mistake(words[0] + " is in sight, but doesn't stand still");
                    // Settled: it stood in the same place and size a frame ago.
                    Rect now = node->WorldRect();
                    if ((now.Center() - before).Length() < 0.5f && std::abs(now.w - size) < 0.5f)
                        return "there: " + words[0];
                    before = now.Center();
                    size = now.w;
                }
                Step();
            }
            throw Failure(words[0] + " did not appear in " + ToText(limit) + " s");
        });
    Add("wait-gone TEXT [SECONDS]", "steps frames until no such widget is in sight",
        [this](std::vector<std::string> words) {
            if (words.empty()) throw Mistake("which widget?");
            double limit = Number(words, 1, 10);
            for (double passed = 0; passed <= limit; passed += frameSeconds) {
                // Looked for before the first step, so a widget that is already gone costs no
                // frame.
                if (!Find(words[0])) return "gone: " + words[0];
                Step();
            }
            throw Failure(words[0] + " is still there");
        });
    Add("tap TEXT-OR-ID [#N]",
        "touches it as a finger would, the Nth of several; fails when it is covered or not there",
        [this](std::vector<std::string> words) {
            Node& node = Target(words);
            Tap(node);
            return std::string("tapped");
        });
    Add("drag TEXT-OR-ID [#N] DX DY", "drags from its middle, in canvas units", [this](std::vector<std::string> words) {
        // Target takes the name and "#N" off the words, so DX and DY are words 0 and 1 only after
        // this.
        Node& node = Target(words);
        Vec2 way{static_cast<float>(Number(words, 0)), static_cast<float>(Number(words, 1))};
        // Fixed before the press, since the widget may move along with the finger.
        Vec2 from = VisiblePart(node).Center();
        constexpr int steps = 12;
        theInput.Press(0, from);
        Step();
        for (int i = 1; i <= steps; ++i) {
            // Each place is reckoned from the start, so no rounding adds up: a DX of 120 gives 10,
            // 20 and so on up to 120.
            theInput.Move(0, from + way * (static_cast<float>(i) / steps));
            Step();
        }
        Step(6); // rests before letting go: a drag, not a flick
        theInput.Move(0, from + way);
        Step();
        theInput.Release(0, from + way);
        Step();
        return std::string("dragged");
    });
    Add("type TEXT", "into the field that is being written in", [this](std::vector<std::string> words) {
        if (!theInput.Focused()) throw Failure("no text field is being written in");
        std::string text;
        // The blanks between words were lost in splitting and come back as one each; quotes in the
        // script keep wider gaps.
        for (const std::string& word : words) text += (text.empty() ? "" : " ") + word;
        theInput.Type(text);
        Step();
        return std::string("typed");
    });
    Add("enter", "the key", [this](std::vector<std::string>) {
        theInput.Strike(Key::Enter);
        Step(2);
        return std::string("entered");
    });
    Add("back", "the key", [this](std::vector<std::string>) {
        theInput.Strike(Key::Back);
        Step(2);
        return std::string("back");
    });
    Add("pause", "the player leaves the game for another", [](std::vector<std::string>) {
        // Runs no frame itself, while "resume" runs one.
        theStage.Paused(true);
        return std::string("paused");
    });
    Add("resume", "the player comes back to the game", [this](std::vector<std::string>) {
        theStage.Paused(false);
        Step();
        return std::string("resumed");
    });
    Add("step [SECONDS]", "lets the game run, one frame without a number", [this](std::vector<std::string> words) {
        // The default is one frame's length, which StepSeconds rounds to exactly one frame.
        StepSeconds(Number(words, 0, frameSeconds));
        return std::string("stepped");
    });
    Add("skip SECONDS", "moves the device's and the server's clock on at once", [this](std::vector<std::string> words) {
        theClock.Skip(Number(words, 0));
        Step(2);
        return std::string("skipped");
    });
    Add("clock SECONDS", "sets the device's clock forward, or back, and leaves the server's alone",
        [this](std::vector<std::string> words) {
            theClock.SetWallClock(Number(words, 0));
            Step(2);
            return std::string("set");
        });
    Add("size WIDTH HEIGHT", "another screen, in pixels", [this](std::vector<std::string> words) {
        theRenderer.Resize(static_cast<int>(Number(words, 0)), static_cast<int>(Number(words, 1)));
        // The stage takes its size from the renderer, so the renderer must be resized first.
        theStage.SetScreen(theRenderer.Width(), theRenderer.Height());
        Step(2);
        return std::string("sized");
    });
    Add("shot FILE.png", "a picture of the screen", [](std::vector<std::string> words) {
        if (words.empty()) throw Mistake("which file?");
        auto picture = theApp.Picture();
        if (!picture || !WriteFile(words[0], EncodePng(*picture), {.synced = false}))
            throw Failure("can't write " + words[0]);
        return "shot " + words[0];
    });
    Add("live [EACH]", "draws frames as for a player, or one in so many, which is quicker",
        [this](std::vector<std::string> words) {
            drawEach = static_cast<int>(Number(words, 0, 1));
            // A whole round, so that one frame of it is drawn; its work is then left out of
            // "longest-frame". With 0 nothing is stepped, and drawing is off again.
            Step(drawEach);
            longestFrame = 0;
            return std::string("drawn from now on");
        });
    Add("frame-cost", "how long a frame takes, beside its bare drawing", [](std::vector<std::string>) {
        // The quickest of many frames, and of as many bare drawings of the same picture in between.
        theApp.shown = true;
        theApp.Frame();
        // A copy, because the frames below can change the stage's own picture while the bare
        // drawings must stay the same.
        const DrawList kept = theStage.Picture();
        double frame = 1e9, bare = 1e9;
        auto seconds = [](const auto& work) {
            const auto begin = std::chrono::steady_clock::now();
            work();
            return std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count();
        };
        for (int i = 0; i < 100; ++i) {
            // Disturbances only make a run longer, so the least time is the nearest to the true
            // cost. A frame of 6 ms beside a bare drawing of 4 ms is reported as 1.5 and 6 ms.
            // These frames don't go through Step, so neither beforeFrame nor longestFrame has part
            // in them.
            frame = std::min(frame, seconds([] { theApp.Frame(); }));
            bare = std::min(bare, seconds([&] { DrawBare(kept); }));
        }
        theApp.shown = false;
        return "frame: " + ToText(frame / bare) + " of its bare drawing, " + ToText(frame * 1000) + " ms";
    });
    Add("longest-frame", "since the last time, beside the screen's first drawing", [this](std::vector<std::string>) {
        // A first drawing is one whose pictures are not on the device yet.
        double first = 1e9;
        for (int i = 0; i < 3; ++i) {
            // In every round, or the second and third drawing would find the pictures already on
            // the device.
            theRenderer.DropCopies();
            const double before = Worked();
            DrawBare(theStage.Picture());
            first = std::min(first, Worked() - before);
        }
        // Step measures with Worked too, so the two can be divided: 0.03 s beside a first drawing
        // of 0.02 s gives 1.5. Taking the value starts the next count at 0.
        const double longest = std::exchange(longestFrame, 0);
        return "longest: " + ToText(longest / first) + " of the screen's first drawing, " + ToText(longest * 1000) +
               " ms";
    });
    Add("textures", "the most memory that pictures took since the last time", [](std::vector<std::string>) {
        auto megabytes = [](ByteCount& bytes) {
            // The peak falls back to what is held now, not to 0, since that much is still in use.
            // Rounding leaves one decimal: 12345678 bytes become 12.3 MB.
            return ToText(std::round(static_cast<double>(bytes.most.exchange(bytes.now)) / 1e5) / 10) + " MB";
        };
        return "on the device: " + megabytes(Texture::deviceMemory) +
               ", pixels kept: " + megabytes(Texture::pixelMemory);
    });
    Add("repeat TIMES COMMAND...", "the same again and again", [this](std::vector<std::string> words) {
        const double times = Number(words, 0);
        words.erase(words.begin());
        // Do takes its words by value, so each round gets a fresh copy. A failure in one round
        // ends them all.
        for (int i = 0; i < times; ++i) Do(words);
        return "repeated " + ToText(times) + " times";
    });
    Add("memory [MB]", "what the program holds; with a number fails when it has grown by more since the last time",
        [this](std::vector<std::string> words) {
            const auto now = static_cast<double>(MemoryInUse());
            // Only the bare command moves the mark. Checks with a number leave it, so slow growth
            // over several checks adds up; growth of exactly the number still passes.
            if (words.empty()) return "in use: " + ToText(std::round((memoryBefore = now) / 1e5) / 10) + " MB";
            const double grown = (now - memoryBefore) / 1e6;
            if (grown > Number(words, 0)) throw Failure("grown by " + ToText(grown) + " MB");
            return "grown by " + ToText(grown) + " MB";
        });
    Add("clean-log", "fails when there was a warning or an error", [](std::vector<std::string>) {
        if (theLog.warnings + theLog.errors > 0) throw Failure("there are warnings");
        return std::string("clean");
    });
    Add("try COMMAND...", "goes on when it fails", [this](std::vector<std::string> words) {
        try {
            return Do(std::move(words));
        } catch (const std::exception&) {
            // Mistakes are forgiven here too, unlike in "not".
            return std::string("not now");
        }
    });
    Add("not COMMAND...", "fails when it does not", [this](std::vector<std::string> words) {
        std::string answer;
        try {
            answer = Do(std::move(words));
        } catch (const std::runtime_error&) {
            return std::string("not so");
        }
        // Outside the try block, or the handler above would catch it and report success.
        throw Failure("but " + answer);
    });
    Add("dump [TEXT-OR-ID]", "the visible widgets as a tree, with their texts and places",
        [this](std::vector<std::string> words) {
            const Node* from = words.empty() ? &theStage.Root() : Find(words[0]);
            if (!from) throw Failure("no " + words[0]);
            std::ostringstream tree;
            Walk(*from, [&](const Node& node, int depth) {
                // Only this node is left out; the walk goes on to its children, which keep their
                // deeper indentation.
                if (!Visible(node)) return;
                Rect at = node.WorldRect();
                tree << std::string(static_cast<size_t>(depth) * 2, ' ') << node.name;
                if (std::string text = Shown(node); !text.empty()) tree << " \"" << text << '"';
                tree << " " << std::lround(at.x) << "," << std::lround(at.y) << " " << std::lround(at.w) << "x"
                     << std::lround(at.h) << "\n";
            });
            return tree.str();
        });
}

void Driver::Add(const std::string& usage, const std::string& help, Command does) {
    // The name ends at the first blank; a usage without one, such as "enter", is the name as a
    // whole. Adding a name again replaces the earlier command.
    commands[usage.substr(0, usage.find(' '))] = {usage, help, std::move(does)};
}

std::string Driver::Help() const {
    constexpr int column = 32;
    std::ostringstream lines;
    lines << std::left;
    for (const auto& [name, command] : commands)
        lines << "  " << std::setw(column) << command.usage
              << Replace(command.help, "\n", '\n' + std::string(column + 2, ' ')) << '\n';
    return lines.str();
}

Node* Driver::Find(const std::string& textOrId, int number) const {
    // What is exactly so counts before what only holds the words.
    for (bool exact : {true, false}) {
        std::vector<Node*> found;
        Walk(theStage.Root(), [&](const Node& node, int) {
            if (!Visible(node)) return;
            const std::string text = Shown(node);
            // An id must match as a whole; only a shown text may match in part, and that in the
            // second pass.
            if (exact ? node.name == textOrId || text == textOrId : text.find(textOrId) != std::string::npos)
                found.push_back(const_cast<Node*>(&node));
        });
        if (found.empty()) continue;
        // The number counts within the first pass that found something: with two exact matches
        // "#3" finds nothing, even if other texts hold the words.
        if (number > 0)
            return static_cast<size_t>(number) <= found.size() ? found[static_cast<size_t>(number) - 1] : nullptr;
        // When none can be reached, the first is returned all the same, so that Tap can say what
        // covers it.
        auto free = std::ranges::find_if(found, [](Node* node) { return Reach(*node).has_value(); });
        return free == found.end() ? found.front() : *free;
    }
    return nullptr;
}

std::vector<Node*> Driver::Touchable() const {
    std::vector<Node*> found;
    Walk(theStage.Root(), [&](const Node& node, int) {
        const auto* button = node.Get<Button>();
        if (!Node::TakesPointer(node) || (button && !button->Interactable()) || !Visible(node)) return;
        const std::optional<Vec2> at = Reach(node);
        // Stricter than Reach, which is also content with an ancestor: here the touch must land in
        // the node's own branch. The hit isn't null, as Reach has just found one at this place.
        if (at && theStage.HitTest(*at)->IsBelow(node)) found.push_back(const_cast<Node*>(&node));
    });
    return found;
}

// Takes what it reads off the words and leaves the command's own arguments: "Map #2 40 0" gives
// the second Map and leaves "40 0".
Node& Driver::Target(std::vector<std::string>& words) const {
    if (words.empty()) throw Mistake("which widget?");
    std::string what = words[0];
    words.erase(words.begin());
    int number = 0;
    if (!words.empty() && words[0].starts_with("#")) {
        // An unreadable number counts as 1, while "#0" is the same as no number.
        number = ParseInt(std::string_view(words[0]).substr(1)).value_or(1);
        words.erase(words.begin());
    }
    if (Node* node = Find(what, number)) return *node;
    throw Failure(what + " is not to be seen");
}

void Driver::Tap(Node& node) {
    const std::optional<Vec2> at = Reach(node);
    if (!at) {
        // Asked only for the message: what lies over the middle, if anything does.
        const Node* hit = theStage.HitTest(VisiblePart(node).Center());
        throw Failure(node.name + (hit ? " is covered by " + hit->name : " takes no touch"));
    }
    theInput.Press(0, *at);
    // The finger rests for three frames and is lifted where it came down, even if the widget has
    // moved meanwhile.
    Step(3);
    theInput.Release(0, *at);
    Step();
}

void Driver::Step(int frames) {
    // Asked before each frame, so a game that quits halfway gets no further ones.
    for (int i = 0; i < frames && !theApp.Quitting(); ++i) {
        theHttp.Settle(5);
        if (beforeFrame) beforeFrame();
        // The first test also keeps the remainder from a division by zero. With a drawEach of 3,
        // frames 0, 3 and 6 are drawn.
        theApp.shown = drawEach > 0 && theClock.Frame() % static_cast<uint64_t>(drawEach) == 0;
        const double before = Worked();
        theApp.Frame();
        // Only the frame is measured, not the wait for requests or the hook.
        longestFrame = std::max(longestFrame, Worked() - before);
    }
}

// To the nearest frame, and at least one: 0.1 s makes 6 frames, 0 s makes 1.
void Driver::StepSeconds(double seconds) { Step(std::max(1, static_cast<int>(std::lround(seconds / frameSeconds)))); }

std::string Driver::Do(const std::string& line) {
    // Words are separated by blanks; quotes keep them together.
    std::vector<std::string> words;
    std::istringstream stream(line);
    for (std::string word; stream >> std::quoted(word);) words.push_back(word);
    // Blank lines and "//" lines give an empty answer, for which Play prints nothing.
    return words.empty() || words[0].starts_with("//") ? "" : Do(std::move(words));
}

std::string Driver::Do(std::vector<std::string> words) {
    if (words.empty()) throw Mistake("no command");
    // Once the game quits every command fails, even one that needs no frame.
    if (theApp.Quitting()) throw Failure("the program has ended");
    auto command = commands.find(words[0]);
    if (command == commands.end()) throw Mistake("no command " + words[0]);
    words.erase(words.begin());
    // "repeat", "try" and "not" come back to this method with the words left to them, so they can
    // be nested.
    return command->second.does(std::move(words));
}

int Driver::Play(std::istream& script, std::ostream& answers) {
    for (std::string line; std::getline(script, line);) {
        try {
            std::string answer = Do(line);
            // Flushed line by line, so whoever reads along sees each answer before the next
            // command runs.
            if (!answer.empty()) answers << "ok " << answer << std::endl;
        } catch (const std::exception& e) {
            answers << "failed: " << line << ": " << e.what() << std::endl;
            if (auto picture = theApp.Picture()) WriteFile("failed.png", EncodePng(*picture));
            return 1;
        }
    }
    return 0;
}
