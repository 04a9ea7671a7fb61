#pragma once
#include "collection/DogamLine.h"

// What stands in one chapter of the book: under each title the entries of one seed after the other, in the order in
// which they were added.
template <class Entry>
class DogamFamilies {
public:
    void Add(const std::string& title, int seedItemID, Entry entry) {
        auto [at, isNew] = places.try_emplace(title, families.size());
        if (isNew) families.push_back({title, {}});
        auto& seeds = families[at->second].seeds;
        auto seed = std::ranges::find(seeds, seedItemID, &std::pair<int, std::vector<Entry>>::first);
        if (seed == seeds.end()) seed = seeds.insert(seed, {seedItemID, {}});
        seed->second.push_back(std::move(entry));
    }
    void Clear() {
        families.clear();
        places.clear();
    }

    struct Shown {
        bool listed = false, collected = false;
    };
    // The lines of each title that has an entry to show: `show` tells of each whether it is listed and whether the
    // player has it, `add` gets the title's smallest seed and its lines. `entries` is where a line keeps this kind.
    template <class Show, class AddLines>
    void Lines(std::vector<Entry> DogamLine::* entries, const Show& show, const AddLines& add) const {
        for (const Family& family : families) {
            std::vector<DogamLine> lines{{.type = LineType::GroupTitle, .groupName = family.title}};
            int sortKey = std::numeric_limits<int>::max();
            for (const auto& [seedItemID, members] : family.seeds) {
                sortKey = std::min(sortKey, seedItemID);
                for (const Entry& entry : members) {
                    const Shown shown = show(entry);
                    if (!shown.listed) continue;
                    lines[0].isCollected |= shown.collected;
                    if (lines.size() == 1 || (lines.back().*entries).size() == entriesOfLine)
                        lines.push_back({.type = LineType::ContentsList, .groupName = family.title});
                    (lines.back().*entries).push_back(entry);
                }
            }
            if (lines.size() == 1) continue;
            for (DogamLine& line : lines) line.isCollected = lines[0].isCollected;
            add(sortKey, std::move(lines));
        }
    }

private:
    static constexpr size_t entriesOfLine = 6;
    struct Family {
        std::string title;
        std::vector<std::pair<int, std::vector<Entry>>> seeds;
    };
    std::vector<Family> families;
    std::unordered_map<std::string, size_t> places; // by title
};
