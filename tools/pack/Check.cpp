/*
 * Holds the game's tables against written rules and lists what breaks them. A run first tests the
 * cells and notes on the way which names they point at; then it looks for what is missing, and
 * after that for rows that nothing leads to, which needs those notes complete. Two checks of play
 * itself come last. Faults in columns that the tool filled in are kept apart and come out only
 * when there are no others, since a wrong cell elsewhere can be their cause.
 */
#include <algorithm>
#include <unordered_set>

#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"
#include "pack/Rules.h"

namespace {

using Row = Table::Row;
using WordSet = std::unordered_set<std::string>;

std::string Cited(std::string_view text) { return "'" + std::string(text) + "'"; }

// A view of one cell with its row at hand, because rules can depend on other columns. Table and
// row are references and must outlive it; the column is a copy, so that a name can be put together
// on the spot.
struct Cell {
    const Table& table;
    const Row& row;
    std::string column;

    const std::string& Text() const { return table.Cell(row, column); }
    // Whether the rule applies to this row. With `when` the cell of that column must be among
    // `values`, or with `unless` must not be: for the values 1 and 2, a row with 2 is under the
    // rule, and with `unless` it is not.
    bool Under(const Rule& rule) const {
        return rule.when.empty() || (std::ranges::count(rule.values, table.Cell(row, rule.when)) > 0) != rule.unless;
    }
    // What the row has in the columns that a mark names.
    std::string Group(const std::string& columns) const {
        // "type,day" gives "3 7" in a row with type 3 and day 7. No columns give an empty group,
        // which all rows share.
        std::string group;
        for (std::string_view each : engine::Split(columns, ','))
            if (!each.empty()) group += (group.empty() ? "" : " ") + table.Cell(row, each);
        return group;
    }
    // A pattern with the text, and other cells of the row, filled in.
    std::string Fill(std::string pattern, const std::string& text) const {
        // "{}" takes the tested text, "{type}" the cell of that column: where type is 3,
        // "icon_{type}_{}" and the text 7 become "icon_3_7".
        for (size_t at = 0; (at = pattern.find('{', at)) != pattern.npos;) {
            const size_t close = std::min(pattern.find('}', at), pattern.size() - 1);
            const std::string named = pattern.substr(at + 1, close - at - 1),
                              &word = named.empty() ? text : table.Cell(row, named);
            pattern.replace(at, close + 1 - at, word);
            // Steps over what was put in. Otherwise braces in a cell would be filled in again, and
            // a text "{}" would keep the loop going forever.
            at += word.size();
        }
        return pattern;
    }
};

// Only refers to tables and rules, so both must outlive it. The tables must not change while it is
// in use, because columns once read are kept in `values`.
class Check {
public:
    Check(const TableSet& tables, const Rules& rules, Faults& faults) : tables(tables), rules(rules), faults(faults) {}

    void Run() {
        for (const auto& [name, table] : tables) Columns(table);
        // A plain name must have a table with at least one row; a pattern that is itself no
        // table's name is passed over.
        for (const Block& block : rules.blocks)
            for (const std::string& name : block.tables)
                if (auto table = tables.find(name); table != tables.end() && !table->second.rows.empty())
                    Needed(block, table->second);
                else if (!IsPattern(name))
                    faults.push_back("tables/" + name + ".tsv:1: the table is missing or has no rows");
        // Only now is known what is pointed at.
        for (const auto& [name, table] : tables)
            for (const std::string& column : table.columns)
                for (const Rule* rule : RulesOf(table, column)) Unused(table, column, *rule);
        Newcomers();
        Trips();
    }

    // Takes only rules with the mark "key", but takes them whole, so their other marks are tested
    // too. Cells are not tested one by one, and so nothing is noted as pointed at.
    void Keys() {
        for (const auto& [name, table] : tables)
            for (const std::string& column : table.columns)
                for (const Rule* rule : RulesOf(table, column))
                    if (rule->marks.contains("key")) Rows(table, column, *rule);
    }

    Faults following; // in filled columns

private:
    using Found = std::vector<const Rule*>;

    // What is written out goes before patterns, a table's own rules before those of several.
    Found RulesOf(const Table& table, const std::string& column) const {
        Found found;
        // Plain names collect the rules of every column entry that matches. Among patterns the
        // first that fits ends the search, as `found` is then no longer empty.
        auto add = [&](const Block& block, bool patterns) {
            for (const Block::Column& each : block.columns)
                if (patterns ? found.empty() && IsPattern(each.name) && Fits(each.name, column) : each.name == column)
                    for (const Rule& rule : each.rules) found.push_back(&rule);
        };
        for (bool patterns : {false, true})
            for (const Block& block : rules.blocks)
                if ((!patterns || found.empty()) && std::ranges::count(block.tables, table.name)) add(block, patterns);
        // Here `column` is a name out of a row and not a column. Blocks that fit tables by pattern
        // are not asked about it.
        if (table.Column(column) < 0) return found; // a row that is read by its name
        // From the last block to the first, so a later one overrides an earlier one. The first
        // table name of a block decides whether it is of this sort.
        for (auto block = rules.blocks.rbegin(); found.empty() && block != rules.blocks.rend(); ++block)
            if (IsPattern(block->tables[0]) && Fits(block->tables[0], table.name)) {
                add(*block, false);
                if (found.empty()) add(*block, true);
            }
        return found;
    }

    void Columns(const Table& table) {
        // In a table with such a block each row is a setting: one cell holds its name, another its
        // value, and the rules go by the name.
        const auto byName = std::ranges::find_if(
            rules.blocks, [&](const Block& block) { return !block.name.empty() && block.tables[0] == table.name; });
        if (byName != rules.blocks.end()) {
            for (const Row& row : table.rows) {
                const std::string& name = table.Cell(row, byName->name);
                One({table, row, byName->value}, RulesOf(table, name), name);
            }
            // A rule made up on the spot, so that no setting can stand there twice.
            return Rows(table, byName->name, Rule{.marks = {{"key", ""}}});
        }
        for (const std::string& column : table.columns) {
            // One tests the translation together with its own column. An "x_eng" without an "x" is
            // treated like any other column.
            if (column.ends_with("_eng") && table.Column(column.substr(0, column.size() - 4)) >= 0) continue;
            const Found found = RulesOf(table, column);
            if (found.empty()) {
                faults.push_back(table.files[0] + ":1: " + column + ": rules.txt has no rule for it");
                continue;
            }
            for (const Row& row : table.rows) One({table, row, column}, found, column);
            for (const Rule* rule : found) Rows(table, column, *rule);
        }
    }

    // All parts of a rule must be met, while one option is enough for a part. `name` is for the
    // fault: the column, or the setting in a table read by name.
    void One(const Cell& cell, const Found& found, const std::string& name) {
        bool isRuled = false, isText = false;
        for (const Rule* rule : found) {
            if (!cell.Under(*rule)) continue;
            isRuled = true;
            for (const Rule::Part& part : rule->parts) {
                // Noted before the test for `none`: an empty text is still a text, and English has
                // to know that to find a translation on one side only.
                isText |= part.written == "text";
                if (cell.Text() == rule->none) continue;
                for (std::string_view text : engine::Split(cell.Text(), rule->marks.contains("list") ? ',' : '\n'))
                    if (const std::string one(engine::Trim(text)); !Is(part, cell, one))
                        Fault(cell, Cited(one) + " is not " + part.written);
            }
        }
        // Happens when the conditions of all its rules fail for this row.
        if (!isRuled) Fault(cell, "rules.txt has no rule for " + Cited(name));
        if (cell.table.Column(cell.column + "_eng") >= 0) English(cell, isText);
    }

    // Stops at the first option that fits, so a name that would fit two references is noted only
    // for the first.
    bool Is(const Rule::Part& part, const Cell& cell, const std::string& text) {
        return std::ranges::any_of(part.options, [&](const Rule::Option& option) { return Is(option, cell, text); });
    }
    bool Is(const Rule::Option& option, const Cell& cell, const std::string& text) {
        if (option.kind == Rule::Option::Text) return text != "-";
        if (option.kind == Rule::Option::Word) return Fits(cell.Fill(option.text, text), text);
        if (option.kind == Rule::Option::Number) {
            const auto number = engine::ParseDouble(text);
            return number && *number >= option.least && *number <= option.most &&
                   (!option.whole || engine::ParseInt(text));
        }
        // Another cell says what kind of thing the text must be, and the option for that kind is
        // tested in turn. A kind that is not listed fails.
        if (option.kind == Rule::Option::ByKind) {
            const auto& kinds = rules.kinds.at(option.text);
            const auto kind = kinds.find(cell.table.Cell(cell.row, option.from));
            return kind != kinds.end() && Is(kind->second, cell, text);
        }
        // A reference, whose table can depend on the row too: "db_{type}.id" looks in db_2.id
        // where type is 2.
        const std::string from = cell.Fill(option.from, text), name = cell.Fill(option.text, text);
        if (!Known(from).contains(name)) return false;
        // Noted under the column and under the rule's road, because the mark "used" can ask for
        // either.
        pointed[from].insert(name);
        pointed[option.road].insert(name);
        return true;
    }

    // All that stands in "db_x.id".
    const WordSet& Known(const std::string& from) {
        // Each column is read once. A table that does not exist leaves an empty set, so whatever
        // points there is a fault.
        auto [names, isNew] = values.try_emplace(from);
        const size_t dot = from.find('.');
        if (auto table = tables.find(from.substr(0, dot)); isNew && table != tables.end())
            for (const Row& row : table->second.rows)
                names->second.insert(table->second.Cell(row, from.substr(dot + 1)));
        return names->second;
    }

    // A text has its translation beside it, with the same places to fill in; all else is the same in both.
    void English(const Cell& cell, bool isText) {
        const Cell english{cell.table, cell.row, cell.column + "_eng"};
        const std::string &ours = cell.Text(), &theirs = english.Text();
        // Numbers must be equal even in a column of texts: beside "5" only "5" will do.
        if (!isText || engine::ParseDouble(ours) || engine::ParseDouble(theirs)) {
            if (ours != theirs) Fault(english, Cited(theirs) + " stands beside " + Cited(ours));
        } else if ((ours == "-") != (theirs == "-")) {
            Fault(theirs == "-" ? english : cell, "the translation is missing");
        } else if (Places(ours) != Places(theirs)) {
            Fault(english, "fills in other places than the Korean text");
        }
    }

    // A Korean particle goes with its word: other languages have none.
    static std::set<std::string> Places(const std::string& text) {
        // "{0:은}" and "{0}" both give "{0" and so match. Being a set, it allows places in another
        // order or repeated; a brace that is not closed is left out.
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

    // What a rule's marks ask of the column as a whole.
    void Rows(const Table& table, const std::string& column, const Rule& rule) {
        // One pass serves all marks. The value of a mark names the columns that divide the rows
        // into groups.
        if (rule.marks.empty()) return;
        WordSet keys;
        std::map<std::string, int> counts;
        std::map<std::string, std::pair<int, const Row*>> weights;
        for (const Row& row : table.rows) {
            const Cell cell{table, row, column};
            const std::string& text = cell.Text();
            const int number = engine::ParseInt(text).value_or(0);
            const bool counting = cell.Under(rule) && text != rule.none;
            for (const auto& [mark, of] : rule.marks) {
                const std::string group = cell.Group(of);
                // The group is entered even if this row does not count, so that one without any
                // weight is reported below, at its first row. Weights of 0 and 5 pass, 0 and 0 do
                // not.
                if (mark == "drawn" && group != "-") {
                    auto& [sum, first] = weights.try_emplace(group, 0, &row).first->second;
                    sum += counting ? number : 0;
                }
                if (!counting) continue;
                if (mark == "key" && !keys.insert(group + " " + text).second) Fault(cell, Cited(text) + " comes twice");
                if (mark == "ends" && Returns(cell))
                    Fault(cell, "leads round in a circle: nothing of it can be reached");
                if (mark != "counted") continue;
                // Numbers of a group start at 0 or 1 and then stay or rise by one. The number
                // found is kept even after a fault: 1, 1, 2, 4, 5 is reported at the 4 but not
                // again at the 5.
                const int before = std::exchange(counts[group], number);
                if (number != before && number != before + 1)
                    Fault(cell, Cited(text) + " where " + std::to_string(before + 1) + " follows");
            }
        }
        for (const auto& [group, weight] : weights)
            if (weight.first <= 0)
                Fault({table, *weight.second, column},
                      "nothing can be drawn for " + group +
                          (rule.when.empty() ? "" : " if " + rule.when + "=" + rule.values[0]));
    }

    // Whether the row that a cell names, the one that is named there, and so on, come back to the cell's.
    static bool Returns(const Cell& cell) {
        const std::vector<Row>& rows = cell.table.rows;
        auto at = std::ranges::find(rows, &cell.row, [](const Row& row) { return &row; });
        // The limit ends a walk that runs into a circle without its first row. If a leads to b, b
        // to c and c to b, then b and c are reported and a is not.
        for (size_t steps = 0; steps < rows.size() && at != rows.end(); ++steps) {
            at = std::ranges::find(rows, cell.table.Cell(*at, cell.column),
                                   [&](const Row& row) { return cell.table.Cell(row, "id"); });
            if (at != rows.end() && &*at == &cell.row) return true;
        }
        return false;
    }

    // What must be there, and what belongs together.
    void Needed(const Block& block, const Table& table) {
        auto missing = [&](const std::string& column, std::string_view what) {
            faults.push_back(table.files.front() + ":1: " + column + ": " + std::string(what) + " is missing");
        };
        for (const Block::Column& column : block.columns) {
            // In a table read by name it is a row with that name that must be there.
            const bool isThere = block.name.empty() ? table.Column(column.name) >= 0
                                                    : Known(table.name + "." + block.name).contains(column.name);
            if (!isThere && column.must) missing(column.name, "it");
            for (const Rule& rule : column.rules)
                for (const std::string& need : rule.kept)
                    if (isThere && std::ranges::none_of(table.rows, [&](const Row& row) {
                            const Cell cell{table, row, column.name};
                            return cell.Under(rule) && cell.Text() == need;
                        }))
                        missing(column.name, Cited(need));
        }
        for (const auto& group : block.together)
            for (const Row& row : table.rows) {
                // The first column tells whether the table has this group at all.
                if (table.Column(group[0]) < 0) break;
                std::string there, absent;
                for (const std::string& column : group) {
                    const Cell cell{table, row, column};
                    const bool isNone = std::ranges::any_of(RulesOf(table, column), [&](const Rule* rule) {
                        return cell.Under(*rule) && cell.Text() == rule->none;
                    });
                    (isNone ? absent : there) = column;
                }
                if (!there.empty() && !absent.empty())
                    Fault({table, row, absent}, "goes with " + there + ", which is there");
            }
    }

    void Unused(const Table& table, const std::string& column, const Rule& rule) {
        const auto used = rule.marks.find("used");
        if (used == rule.marks.end()) return;
        // A copy, because the loop below adds to it. A mark without a value asks for the column
        // itself, otherwise for the road that it names.
        WordSet wanted = pointed[used->second.empty() ? table.name + "." + column : used->second];
        wanted.insert(rule.kept.begin(), rule.kept.end());
        for (const Row& row : table.rows) {
            const Cell cell{table, row, column};
            // The number at the end goes, together with the character before it: "walk_12" becomes
            // "walk", so whoever points at "walk" uses all its frames.
            const std::string &text = cell.Text(),
                              first = text.substr(0, text.find_last_not_of("0123456789")); // of frames
            if (cell.Under(rule) && !wanted.contains(first) && wanted.insert(text).second)
                Fault(cell, "nothing leads to " + Cited(text) + " of " + table.name);
        }
    }

    // Where newcomers choose a seed, there is one other present for who has them all.
    void Newcomers() {
        // A day with several "newbie" rows needs exactly one row of another version that begins
        // with "newbie"; a day with a single one needs none.
        std::map<std::string, std::vector<Entry>> choices, inPlace;
        for (const Entry& row : Entries(tables, "db_event_daily_reward"))
            if (row["version"].starts_with("newbie"))
                (row["version"] == "newbie" ? choices : inPlace)[row["day"]].push_back(row);
        for (const auto& [day, rows] : choices)
            if (rows.size() > 1 && inPlace[day].size() != 1)
                Fault({rows[0].table, rows[0].row, "day"}, "a choice needs one row of newbie_replace");
    }

    // A trip that can be repeated takes time, whoever comes along: else its reward would be there for the tapping.
    void Trips() {
        int fastest = 0;
        for (const char* grade : {"db_gnar_list_normal", "db_gnar_list_rare", "db_gnar_list_mix"})
            for (const Entry& creature : Entries(tables, grade))
                fastest = std::max(fastest, creature.Int("vezezu_reduce"));
        const int bonus = std::max(1, std::atoi(SettingOf(tables, "vezezu_friend_bonus").c_str()));
        for (const Entry& trip : Entries(tables, "db_vezezu_list")) {
            // The most that can be saved: with 10 minutes, a bonus of 2 and friend 1 it is 10 * (1
            // + 2 * 1) = 30. A trip of 30 minutes is then a fault, one of 31 is not.
            const int saved = fastest * (1 + bonus * trip.Int("friend"));
            if (trip["limit"] == "1" && trip.Int("time") <= saved)
                Fault({trip.table, trip.row, "time"},
                      "explorers can save " + std::to_string(saved) + " minutes, all of it");
        }
    }

    void Fault(const Cell& cell, std::string_view reason) {
        (cell.table.filled.contains(cell.column) ? following : faults)
            .push_back(cell.table.Fault(cell.row, cell.column, reason));
    }

    const TableSet& tables;
    const Rules& rules;
    Faults& faults;
    // `values` has what stands in a column, by "table.column"; `pointed` has what was referred to,
    // by the same names and by roads.
    std::map<std::string, WordSet> values, pointed;
};

} // namespace

void CheckKeys(const TableSet& tables, std::string_view rules, Faults& faults) {
    const Rules read = ReadRules(rules, faults);
    Check(tables, read, faults).Keys();
}

void CheckTables(const TableSet& tables, std::string_view rules, Faults& faults, Faults following) {
    const Rules read = ReadRules(rules, faults);
    Check check(tables, read, faults);
    check.following = std::move(following);
    check.Run();
    // Faults that were in the list before the call hold back the rest as well.
    if (!faults.empty()) return;
    WordSet places;
    // Only the first fault of a place is passed on, the place being what stands before the first
    // space, as in "tables/x.tsv:12: ...".
    for (const std::string& fault : check.following)
        if (places.insert(fault.substr(0, fault.find(' '))).second) faults.push_back(fault);
}
