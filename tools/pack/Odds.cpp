/*
 * Fills the page of odds with tables worked out from the game data. Seeds, Badges, Treasure and
 * Machines gather weighted names from the rows and hand them to Add, which merges them and appends
 * a table to the shared `page` document. Take turns that document into text and empties it, so
 * WriteOdds has to call each step right before it replaces the mark where those tables belong.
 */
#include "pack/Odds.h"

#include "engine/store/Xml.h"
#include "engine/text/Format.h"

namespace {

struct Name {
    std::string korean, english;
};
// The weight counts against the sum of its own table, so weights need not add up to 100.
struct Chance {
    Name name;
    int weight;
};

// Relies on columns that come in pairs: `item_name` is read together with `item_name_eng`.
Name Named(const Entry& entry, const std::string& column = "name") { return {entry[column], entry[column + "_eng"]}; }

class Odds {
public:
    explicit Odds(const TableSet& tables) : tables(tables) {}

    void Seeds(const char* list) {
        for (const Entry& seed : All(list)) {
            if (seed["show"] == "0" || seed["seed_type"] == "group")
                continue; // a group draws a seed, and says so itself
            std::vector<Chance> friends;
            // Place 1 pairs `mid_1` with `mid_prob_1`, and so on. An id of "0" is an empty place.
            for (const char* place : {"1", "2", "3"})
                if (const std::string& id = seed[std::string("mid_") + place]; id != "0")
                    friends.push_back({Named(Find("db_gnar_list_normal", id), "character_name"),
                                       seed.Int(std::string("mid_prob_") + place)});
            // The others come from the same list, by a range with both ends included: `get_min` 2
            // and `get_max` 4 take in sets 2, 3 and 4. Their weights share one total with the
            // friends above.
            if (seed["seed_type"] == "random") // it turns into another one
                for (const Entry& other : All(list))
                    if (other.Int("random_set") >= seed.Int("get_min") &&
                        other.Int("random_set") <= seed.Int("get_max"))
                        friends.push_back({Named(other), other.Int("random_prob")});
            Add(Named(seed), friends);
        }
    }

    void Badges() {
        std::vector<Chance> badges;
        for (const Entry& badge : All("db_equip_item"))
            if (badge["type"] == "1" && badge["get"] == "1")
                badges.push_back({Named(badge, "item_name"), badge.Int("random_prob")});
        Add({"배지", "Badge"}, badges);
    }

    // Each box lies on the board once.
    void Treasure() {
        const std::string& season = SettingOf(tables, "treasure_now_season_v2");
        std::vector<Chance> boxes;
        // Equal weights, for Add sums up boxes with the same prize: 3 such boxes among 12 make
        // 25%.
        for (const Entry& box : All("db_treasure_item"))
            if (box["season_v2"] == season) boxes.push_back({Prize(box, "type", "item_cnt"), 1});
        Add({"상자 속", "In the chest"}, boxes);
    }

    void Machines() {
        for (const Entry& machine : All("db_gacha_machine")) {
            std::vector<Chance> prizes;
            for (const Entry& prize : All("db_gacha_reward"))
                if (prize["machine_id"] == machine["id"])
                    prizes.push_back({Prize(prize, "item_type", "item_count"), prize.Int("prob")});
            if (machine["show"] == "1") Add(Named(machine), prizes);
        }
    }

    std::string Take() {
        std::string text = engine::WriteXml(page, {.indent = "", .declaration = false});
        // Without this the next mark would get the earlier tables once more.
        page.reset();
        return text;
    }

private:
    std::vector<Entry> All(std::string_view name) const { return Entries(tables, name); }
    Entry Find(std::string_view name, const std::string& id) const { return FindEntry(tables, name, id); }

    Name Prize(const Entry& entry, std::string_view typeColumn, std::string_view countColumn) const {
        // The caller names two of the columns, since treasure and machines call them differently;
        // `item_id` is common to both.
        const std::string &type = entry[typeColumn], &id = entry["item_id"], count = " × " + entry[countColumn];
        // The type decides where the id is looked up. For type 1 it needs no table: id 1 is coins,
        // any other is stars.
        const Name name = type == "1"
                              ? (id == "1" ? Name{"코인", "Coins"} : Name{"별", "Stars"})
                              : Named(Find(type == "2" ? "db_inventory_item_list" : "db_combine_mate_list_v2", id));
        return {name.korean + count, name.english + count};
    }

    // Equal ones are one line.
    void Add(const Name& title, const std::vector<Chance>& chances) {
        int total = 0;
        std::vector<Chance> lines;
        for (const Chance& each : chances) {
            // What has no weight cannot be drawn, so it gets no line and does not count in the
            // total.
            if (each.weight <= 0) continue;
            total += each.weight;
            // The Korean name alone decides what is equal, and the first one's English name stays.
            // Weights 30, 20 and 50, the first two under one name, become two lines of 50% each.
            const auto same =
                std::ranges::find(lines, each.name.korean, [](const Chance& line) { return line.name.korean; });
            if (same == lines.end())
                lines.push_back(each);
            else
                same->weight += each.weight;
        }
        // Without a line there is no table, not even its title. This also keeps a total of 0 out
        // of the division below.
        if (lines.empty()) return;
        pugi::xml_node table = page.append_child("table");
        auto line = [&table](const char* cell, const Name& name, const std::string& share) {
            pugi::xml_node row = table.append_child("tr"), first = row.append_child(cell);
            first.text() = name.korean.c_str();
            pugi::xml_node english = first.append_child("span");
            english.append_attribute("class") = "eng";
            english.text() = (" " + name.english).c_str();
            row.append_child(cell).text() = share.c_str();
        };
        line("th", title, "%");
        for (const Chance& each : lines)
            line("td", each.name, engine::Format("{0:F2}%", {100.0 * each.weight / total}));
    }

    // Held by reference: the tables must outlive this object.
    const TableSet& tables;
    pugi::xml_document page;
};

} // namespace

std::string WriteOdds(std::string page, const TableSet& tables) {
    Odds odds(tables);
    auto put = [&](const std::string& mark) {
        const size_t at = page.find(mark);
        // A mark that is gone from the page stops the work here, or its tables would be dropped
        // without a word. Pack turns the exception into a fault.
        if (at == page.npos) throw std::runtime_error("config/files/web/odds.html:1: " + mark + ": is missing");
        page.replace(at, mark.size(), odds.Take());
    };
    odds.Seeds("db_seed_list_v2");
    put("<!--seeds-->");
    odds.Seeds("db_organic_seed_list");
    put("<!--organic-->");
    odds.Badges();
    put("<!--badges-->");
    odds.Treasure();
    put("<!--treasure-->");
    odds.Machines();
    put("<!--machines-->");
    return page;
}
