#include <charconv>
#include <set>

#include "pack/Art.h"
#include "pack/Rules.h"
#include "pack/Tables.h"

namespace {

std::vector<std::string_view> Words(std::string_view text, char between = ' ') {
    std::vector<std::string_view> words;
    while (!text.empty()) {
        size_t end = std::min(text.find(between), text.size());
        if (end > 0) words.push_back(text.substr(0, end));
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return words;
}

bool Among(std::string_view word, std::string_view words, char between = ' ') {
    for (std::string_view one : Words(words, between))
        if (one == word) return true;
    return false;
}

bool IsInteger(std::string_view text) {
    int value = 0;
    auto [end, fault] = std::from_chars(text.data(), text.data() + text.size(), value);
    return fault == std::errc() && end == text.data() + text.size();
}

bool IsNumber(std::string_view text) {
    double value = 0;
    auto [end, fault] = std::from_chars(text.data(), text.data() + text.size(), value);
    return fault == std::errc() && end == text.data() + text.size();
}

// "column=a|b"; an empty condition always holds.
bool Holds(const Table& table, const Table::Row& row, std::string_view when) {
    if (when.empty()) return true;
    size_t sign = when.find('=');
    return Among(table.Cell(row, when.substr(0, sign)), when.substr(sign + 1), '|');
}

class Check {
public:
    Check(const TableSet& tables, Faults& faults) : tables(tables), faults(faults) {}

    void Run() {
        for (std::string_view name : neededTables)
            if (auto found = tables.find(name); found == tables.end() || found->second.rows.empty())
                faults.push_back(std::string(name) + ".tsv:1: the table is missing or has no rows");
        for (const Rule& rule : rules)
            if (auto table = tables.find(rule.table); table != tables.end())
                for (std::string_view column : Words(rule.columns)) Apply(rule, table->second, column);
        for (const NeededRow& row : neededRows)
            if (tables.contains(row.table) && !Values(row.table, row.column).contains(row.value))
                faults.push_back(std::string(row.table) + ".tsv:1: " + std::string(row.column) +
                                 ": the game needs a row with " + std::string(row.value));
        Settings();
        for (const Draw& draw : draws) Weights(draw);
        Seeds();
        Newcomers();
        Trips();
        Stories();
        Translations();
    }

private:
    using ValueSet = std::set<std::string, std::less<>>;

    const ValueSet& Values(std::string_view table, std::string_view column) {
        std::string key = std::string(table) + "." + std::string(column);
        auto [known, fresh] = values.try_emplace(key);
        if (auto found = tables.find(table); fresh && found != tables.end())
            for (const Table::Row& row : found->second.rows) known->second.insert(found->second.Cell(row, column));
        return known->second;
    }

    void Apply(const Rule& rule, const Table& table, std::string_view column) {
        bool optional = column.starts_with('?');
        if (optional) column.remove_prefix(1);
        if (table.Column(column) < 0) {
            std::string fault = table.files.front() + ":1: the column '" + std::string(column) + "' is missing";
            if (!optional && missing.insert(fault).second) faults.push_back(fault);
            return;
        }
        std::set<std::string_view> keys;
        for (const Table::Row& row : table.rows) {
            const std::string& cell = table.Cell(row, column);
            if (cell.empty() || !Holds(table, row, rule.when)) continue;
            if (rule.must == Must::BeKey) {
                if (!keys.insert(cell).second) Fault(table, row, column, "'" + cell + "' comes twice");
                continue;
            }
            if (rule.must == Must::BeCounted) {
                const std::string next = std::to_string(&row - table.rows.data() + 1);
                if (cell != next) Fault(table, row, column, "'" + cell + "' where " + next + " follows");
                continue;
            }
            if (rule.must != Must::BeNumber && Among(cell, rule.none)) continue;
            if (std::string reason = Reason(rule, table, row, cell); !reason.empty()) Fault(table, row, column, reason);
        }
    }

    // What is wrong with a cell; empty: nothing.
    std::string Reason(const Rule& rule, const Table& table, const Table::Row& row, const std::string& cell) {
        auto missingIn = [&](std::string_view of) -> std::string {
            size_t dot = of.find('.');
            std::string_view target = of.substr(0, dot), column = of.substr(dot + 1);
            if (!tables.contains(target) || Values(target, column).contains(cell)) return "";
            return std::string(target) + " has no " + std::string(column) + " '" + cell + "'";
        };
        switch (rule.must) {
        case Must::Exist:
        case Must::BeKey:
        case Must::BeCounted:
            return "";
        case Must::BeInteger:
            return IsInteger(cell) ? "" : "'" + cell + "' is no whole number";
        case Must::BeNumber:
            return IsNumber(cell) ? "" : "'" + cell + "' is no number";
        case Must::BeOneOf:
            return Among(cell, rule.of) ? "" : "'" + cell + "' is none of: " + std::string(rule.of);
        case Must::BeIn:
            return missingIn(rule.of);
        case Must::BeList:
            for (std::string_view one : Words(cell, ',')) {
                bool known = false;
                for (std::string_view of : Words(rule.of)) {
                    size_t dot = of.find('.');
                    known |= Values(of.substr(0, dot), of.substr(dot + 1)).contains(one);
                }
                if (!known) return "'" + std::string(one) + "' is in none of: " + std::string(rule.of);
            }
            return "";
        case Must::BeReward: {
            static const std::map<std::string_view, std::string_view> targets = {
                {"1", ""},
                {"2", "db_inventory_item_list.id"},
                {"3", "db_gnar_list_normal.id"},
                {"4", "db_gnar_list_rare.id"},
                {"5", "db_gnar_list_mix.id"},
                {"6", "db_combine_mate_list_v2.id"},
                {"7", "db_vezezu_list.id"},
                {"8", "db_equip_item.item_id"},
                {"9", "db_seed_list_v2.item_id"},
                {"10000", "db_vip.id"},
            };
            const std::string& kind = table.Cell(row, rule.of);
            auto target = targets.find(kind);
            if (target == targets.end()) return "its " + std::string(rule.of) + " '" + kind + "' is no kind of reward";
            if (kind == "1") return cell == "1" || cell == "2" ? "" : "'" + cell + "' is no currency: 1 coins, 2 stars";
            return missingIn(target->second);
        }
        case Must::BeMet: {
            static const std::map<std::string_view, std::string_view> targets = {
                {"-", ""},
                {"-1", ""},
                {"0", "db_gnar_list_normal.id"},
                {"1", "db_gnar_list_rare.id"},
                {"2", "db_gnar_list_mix.id"},
                {"4", "db_seed_list_v2.item_id"},
                {"5", "db_item_skins.check_id_v2"},
                {"6", "db_vezezu_list.id"},
                {"7", ""},
                {"8", "db_equip_item.item_id"},
                {"9", ""},
                {"10", "db_equip_item.item_id"},
                {"11", ""},
                {"12", ""},
                {"13", ""},
                {"14", "db_collection_reward.save_slot"},
                {"15", ""},
                {"16", ""},
                {"17", "db_inventory_item_list.id"},
                {"18", "db_combine_mate_list_v2.id"},
                {"19", ""},
            };
            const std::string& kind = table.Cell(row, rule.of);
            auto target = targets.find(kind);
            if (target == targets.end()) return "its " + std::string(rule.of) + " '" + kind + "' is no condition";
            return target->second.empty() ? "" : missingIn(target->second);
        }
        case Must::BeCreature: {
            const std::string& kind = table.Cell(row, rule.of);
            if (kind == "99") return ""; // the player's own picture
            int type = kind == "rare" || kind == "1" ? 1 : kind == "mix" || kind == "2" ? 2 : 0;
            if (type == 0 && kind != "normal" && kind != "0")
                return "its " + std::string(rule.of) + " '" + kind + "' is no kind of creature";
            return missingIn(std::string(creatures[type]) + ".id");
        }
        }
        return "";
    }

    void Settings() {
        auto found = tables.find("db_setting");
        if (found == tables.end()) return;
        std::map<std::string_view, const Table::Row*> rows;
        for (const Table::Row& row : found->second.rows) rows[found->second.Cell(row, "name")] = &row;
        for (const NeededSetting& setting : neededSettings) {
            auto row = rows.find(setting.name);
            if (row == rows.end()) {
                faults.push_back("db_setting.tsv:1: the setting " + std::string(setting.name) + " is missing");
                continue;
            }
            const std::string& value = found->second.Cell(*row->second, "value");
            if (setting.value == Value::Integer && !IsInteger(value))
                Fault(found->second, *row->second, "value", "'" + value + "' is no whole number");
            if (setting.value == Value::Flag && !Among(value, "True False"))
                Fault(found->second, *row->second, "value", "'" + value + "' is neither True nor False");
        }
    }

    void Weights(const Draw& draw) {
        auto found = tables.find(draw.table);
        if (found == tables.end()) return;
        const Table& table = found->second;
        std::map<std::string_view, std::pair<int, const Table::Row*>> sums;
        for (const Table::Row& row : table.rows) {
            const std::string& group = table.Cell(row, draw.group);
            if (group == "-" || group == "0") continue;
            auto& [sum, first] = sums[group];
            if (!first) first = &row;
            if (Holds(table, row, draw.when)) sum += std::atoi(table.Cell(row, draw.weight).c_str());
        }
        for (const auto& [group, sum] : sums)
            if (sum.first <= 0)
                Fault(table, *sum.second, draw.weight,
                      "nothing can be drawn for " + std::string(draw.group) + " " + std::string(group) +
                          (draw.when.empty() ? "" : " where " + std::string(draw.when)));
    }

    void Seeds() {
        auto found = tables.find("db_seed_list_v2");
        if (found == tables.end()) return;
        const Table& table = found->second;
        for (const Table::Row& row : table.rows) {
            int item = std::atoi(table.Cell(row, "item_id").c_str());
            // Pots remember a seed by its id, with 1000 added for random, 2000 for event and 3000 for organic ones.
            if (item < 0 || item > 999) Fault(table, row, "item_id", "must lie between 0 and 999");
            int weights = 0;
            for (const char* column : {"mid_prob_1", "mid_prob_2", "mid_prob_3"})
                weights += std::atoi(table.Cell(row, column).c_str());
            if (weights <= 0 && Among(table.Cell(row, "seed_type"), "seed side_seed event_seed group"))
                Fault(table, row, "mid_prob_1", "no creature of the seed can be drawn");
        }
    }

    // Where newcomers choose a seed, there is one other present for who has them all.
    void Newcomers() {
        auto found = tables.find("db_event_daily_reward");
        if (found == tables.end()) return;
        const Table& table = found->second;
        std::map<std::string_view, std::vector<const Table::Row*>> days, inPlace;
        for (const Table::Row& row : table.rows) {
            const std::string &version = table.Cell(row, "version"), &day = table.Cell(row, "day");
            if (version == "newbie") days[day].push_back(&row);
            if (version != "newbie_replace") continue;
            inPlace[day].push_back(&row);
            if (table.Cell(row, "reward_type") == "9") Fault(table, row, "reward_type", "a seed in place of seeds");
        }
        for (const auto& [day, rows] : days)
            if (rows.size() > 1 && inPlace[day].size() != 1)
                Fault(table, *rows.front(), "day", "a choice needs one row of newbie_replace");
    }

    // A trip that can be repeated takes time, whoever comes along: else its reward would be there for the tapping.
    void Trips() {
        auto highest = [this](std::string_view table, std::string_view column) {
            int most = 0;
            for (const std::string& value : Values(table, column)) most = std::max(most, std::atoi(value.c_str()));
            return most;
        };
        const int bonus = std::max(1, std::atoi(SettingOf(tables, "vezezu_friend_bonus").c_str()));
        int fastest = 0;
        for (std::string_view grade : creatures) fastest = std::max(fastest, highest(grade, "vezezu_reduce"));
        auto found = tables.find("db_vezezu_list");
        if (found == tables.end()) return;
        const Table& table = found->second;
        for (const Table::Row& row : table.rows) {
            const int saved = fastest * (1 + bonus * std::atoi(table.Cell(row, "friend").c_str()));
            if (table.Cell(row, "limit") == "1" && std::atoi(table.Cell(row, "time").c_str()) <= saved)
                Fault(table, row, "time", "explorers can save " + std::to_string(saved) + " minutes, all of it");
        }
    }

    // The lines of a story stand in a table of their own, under the story's key.
    void Stories() {
        for (std::string_view list : {"db_story_list", "db_sub_story_list"}) {
            auto found = tables.find(list);
            if (found == tables.end()) continue;
            const Table& table = found->second;
            for (const Table::Row& row : table.rows) {
                const std::string& lines = table.Cell(row, "db_set");
                if (!tables.contains(lines))
                    Fault(table, row, "db_set", "there is no table '" + lines + "'");
                else if (!Values(lines, "key").contains(table.Cell(row, "key")))
                    Fault(table, row, "key", lines + " has no lines for '" + table.Cell(row, "key") + "'");
            }
        }
    }

    // A text in Korean has its English beside it, with the same places to fill in.
    void Translations() {
        for (const auto& [name, table] : tables)
            for (const std::string& column : table.columns) {
                if (!column.ends_with("_eng")) continue;
                std::string plain = column.substr(0, column.size() - 4);
                if (table.Column(plain) < 0) continue;
                for (const Table::Row& row : table.rows) {
                    const std::string &korean = table.Cell(row, plain), &english = table.Cell(row, column);
                    if ((korean == "-") != (english == "-"))
                        Fault(table, row, english == "-" ? column : plain, "the translation is missing");
                    else if (Places(korean) != Places(english))
                        Fault(table, row, column, "fills in other places than the Korean text");
                }
            }
    }

    // A Korean particle goes with its word: other languages have none.
    static std::set<std::string> Places(const std::string& text) {
        std::set<std::string> places;
        for (size_t at = 0; (at = text.find('{', at)) != std::string::npos; ++at)
            if (size_t end = text.find('}', at); end != std::string::npos) {
                std::string place = text.substr(at, end - at);
                for (std::string_view particle : {":을", ":이", ":은", ":과"})
                    if (place.ends_with(particle)) place.erase(place.rfind(':'));
                places.insert(place);
            }
        return places;
    }

    void Fault(const Table& table, const Table::Row& row, std::string_view column, std::string_view reason) {
        faults.push_back(table.Fault(row, column, reason));
    }

    const TableSet& tables;
    Faults& faults;
    std::map<std::string, ValueSet> values;
    std::set<std::string> missing;
};

} // namespace

void CheckTables(const TableSet& tables, Faults& faults) { Check(tables, faults).Run(); }

void CheckPictures(const TableSet& tables, const Drawings& drawings, Faults& faults) {
    std::map<std::string, std::set<std::string>, std::less<>> drawn;
    for (const auto& [group, files] : drawings)
        for (const auto& file : files) drawn[group].insert(file.stem().string());
    for (const NeededPictures& needed : neededPictures)
        for (std::string_view name : Words(needed.names))
            if (!drawn[std::string(needed.group)].contains(std::string(name)))
                faults.push_back("content/art: nothing draws " + std::string(needed.group) + "/" + std::string(name) +
                                 ", which the game needs");
    for (const NamedPicture& named : namedPictures) {
        auto found = tables.find(named.table);
        if (found == tables.end()) continue;
        const Table& table = found->second;
        for (std::string_view column : Words(named.columns))
            for (const Table::Row& row : table.rows) {
                const std::string& cell = table.Cell(row, column);
                if (cell == "-" || !Holds(table, row, named.when)) continue;
                std::string picture(named.pattern);
                picture.replace(picture.find("{}"), 2, cell);
                if (std::ranges::none_of(Words(named.group), [&](std::string_view group) {
                        return drawn[std::string(group)].contains(picture);
                    }))
                    faults.push_back(
                        table.Fault(row, column, "nothing draws " + std::string(named.group) + "/" + picture));
            }
    }
}
