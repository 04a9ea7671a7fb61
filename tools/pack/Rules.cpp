/*
 * Turns the text of the rules into blocks of columns and parts by kind, which ReadRules hands to
 * its caller. One Reader goes through the lines in order: a line at the left edge names a part or
 * opens a block, an indented one adds to the newest block. Names are replaced by their options as
 * soon as they are met, so a name must stand above the lines that use it. A line that can't be
 * read becomes a fault and the reading goes on.
 */
#include "pack/Rules.h"

#include <fnmatch.h>

#include <algorithm>

#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"

using engine::Split;

namespace {

// Empty pieces are dropped, so several blanks in a row part words like one.
std::vector<std::string> Words(std::string_view text, char between = ' ') {
    std::vector<std::string> words;
    for (std::string_view word : Split(text, between))
        if (!word.empty()) words.emplace_back(word);
    return words;
}

// What stands before and behind the first of these signs; without it all is before.
std::pair<std::string, std::string> Halves(const std::string& text, std::string_view sign) {
    // "a = b" with the sign " = " gives "a" and "b". A sign at the very end gives the same empty
    // second half as no sign at all, and the callers only ask whether it is empty.
    const size_t at = text.find(sign);
    return {text.substr(0, at), at == text.npos ? "" : text.substr(at + sign.size())};
}

class Reader {
public:
    void Read(std::string_view text, Faults& faults) {
        int line = 0;
        for (std::string_view content : Split(text, '\n')) {
            ++line;
            if (content.empty() || content.front() == '#') continue;
            // A # in a line stands for each digit in turn.
            const bool isEach = content.find('#') != content.npos;
            // A line without # runs once, with nothing to replace; one with it is read nine times,
            // from 1 to 9. Columns from such a line are not demanded of the table, as ReadColumns
            // gets must = false.
            for (char digit = '1'; digit <= (isEach ? '9' : '1'); ++digit) try {
                    std::string one(content);
                    std::ranges::replace(one, '#', digit);
                    if (one.front() == ' ')
                        ReadColumns(std::string(engine::Trim(one)), !isEach);
                    else
                        ReadStart(one);
                } catch (const std::out_of_range&) {
                    // The exception comes from the at() calls and from ReadColumns. Leaving the
                    // digits here tells the fault once and not nine times.
                    faults.push_back("tables/rules.txt:" + std::to_string(line) + ": this is no rule");
                    break;
                }
        }
    }

    Rules rules;

private:
    void ReadStart(const std::string& content) {
        const auto [name, meaning] = Halves(content, " = ");
        if (meaning.empty()) {
            // Four words with "by" second, as in "db_a by b c", mean one table whose rows are read
            // by name: b becomes the column of names, c that of values. Otherwise all words are
            // tables.
            Block& block = rules.blocks.emplace_back();
            block.tables = Words(content);
            if (block.tables.size() != 4 || block.tables[1] != "by") return;
            block.name = block.tables[2], block.value = block.tables[3];
            block.tables.resize(1);
            return;
        }
        // "n = a|b" names a part. "n = x,y:1..5 z:text" gives one part for the kinds x and y and
        // another for z, which ReadOption finds through rules.kinds.
        for (const std::string& word : Words(meaning))
            if (const auto [kinds, options] = Halves(word, ":"); options.empty())
                named[name] = ReadPart(word, name);
            else
                for (const std::string& kind : Words(kinds, ',')) rules.kinds[name][kind] = ReadPart(options, name);
    }

    void ReadColumns(const std::string& content, bool must) {
        // With no block yet, size() - 1 wraps round to the largest number and at() throws, which
        // Read tells as a fault.
        Block& block = rules.blocks.at(rules.blocks.size() - 1);
        const auto [columns, text] = Halves(content, ": ");
        if (text.empty()) {
            // "together a b,c d" gives the two groups {a, b} and {c, d}.
            const auto [word, groups] = Halves(content, " ");
            if (word != "together") throw std::out_of_range(word);
            for (const std::string& group : Words(groups, ',')) block.together.push_back(Words(group));
            return;
        }
        const Rule rule = ReadRule(Words(text));
        for (const std::string& name : Words(columns)) {
            // A column named again gathers further rules in its first entry, and that entry's
            // `must` stays. A pattern is never a must.
            auto column = std::ranges::find(block.columns, name, &Block::Column::name);
            if (column == block.columns.end())
                column = block.columns.insert(column, {name, must && !IsPattern(name), {}});
            column->rules.push_back(rule);
        }
    }

    Rule ReadRule(const std::vector<std::string>& words) const {
        static const std::vector<std::string> marks = {"list", "key", "ends", "counted", "drawn", "used"};
        Rule rule;
        for (size_t i = 0; i < words.size(); ++i) {
            const auto [mark, of] = Halves(words[i], ":");
            if (words[i] == "or") {
                rule.none = words.at(++i);
            } else if (words[i] == "if") {
                // "if a!=x|y" splits at the = into "a!" and "x|y": `when` is a, `unless` is true
                // and the values are x and y. A missing word after "if" or "or" makes at() throw.
                const auto [column, values] = Halves(words.at(++i), "=");
                rule.unless = column.ends_with('!');
                rule.when = column.substr(0, column.size() - (rule.unless ? 1 : 0));
                rule.values = Words(values, '|');
            } else if (mark == "kept") {
                rule.kept = Words(of, ',');
            } else if (std::ranges::count(marks, mark)) {
                rule.marks[mark] = of;
            } else {
                rule.parts.push_back(ReadPart(words[i], ""));
            }
        }
        return rule;
    }

    // With "n = a|b" read before, "n|c" gives the options a, b and c. Copied options keep the road
    // of their own name unless this part has a road, which then replaces it.
    Rule::Part ReadPart(const std::string& text, const std::string& road) const {
        Rule::Part part{text, {}};
        for (const std::string& word : Words(text, '|')) {
            const auto known = named.find(word);
            if (known != named.end())
                std::ranges::copy(known->second.options, std::back_inserter(part.options));
            else
                part.options.push_back(ReadOption(word));
        }
        if (!road.empty())
            for (Rule::Option& option : part.options) option.road = road;
        return part;
    }

    Rule::Option ReadOption(const std::string& word) const {
        using enum Rule::Option::Kind;
        // The order of these tests matters: a range has dots as well, so it must be found before
        // the test for a column such as "db_x.id".
        if (word == "text") return {.kind = Text, .text = word};
        if (const size_t dots = word.rfind(".."); dots != word.npos) {
            const std::string least = word.substr(0, dots), most = word.substr(dots + 2);
            // "1..5" runs from 1 to 5 in whole numbers; "0.5..2" has a point in one side, so
            // fractions count too. A side that doesn't parse becomes 0 or INT_MAX.
            return {.kind = Number,
                    .least = engine::ParseDouble(least).value_or(0),
                    .most = engine::ParseDouble(most).value_or(INT_MAX),
                    .whole = (least + most).find('.') == word.npos};
        }
        if (const auto [name, column] = Halves(word, "("); rules.kinds.contains(name))
            return {.kind = ByKind, .text = name, .from = Halves(column, ")").first};
        // "g/{}_b" looks in "g.name", since a group of pictures or sounds is a table with that one
        // column; "db_x.id/{}_b" already says its column.
        const auto [from, pattern] = Halves(word, "/");
        if (pattern.find('{') != pattern.npos)
            return {.kind = Name, .text = pattern, .from = from + (from.starts_with("db_") ? "" : ".name")};
        if (word.find('.') != word.npos && (word.starts_with("db_") || word.starts_with("{")))
            return {.kind = Name, .text = "{}", .from = word};
        return {.text = word};
    }

    std::map<std::string, Rule::Part> named;
};

} // namespace

Rules ReadRules(std::string_view text, Faults& faults) {
    Reader reader;
    reader.Read(text, faults);
    // A member is not moved by itself on return, hence the std::move.
    return std::move(reader.rules);
}

bool Fits(const std::string& pattern, const std::string& name) {
    return fnmatch(pattern.c_str(), name.c_str(), 0) == 0;
}
