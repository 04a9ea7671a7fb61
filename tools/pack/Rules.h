#pragma once
#include <optional>

#include "pack/Tables.h"

// What content/tables/rules.txt says. Its first lines explain its language.
struct Rule {
    // One of the things that a cell may be.
    struct Option {
        enum Kind { Text, Number, Word, Name, ByKind } kind = Word;
        std::string text;           // the word, the pattern of a name, or which rule by kinds
        std::string from;           // where names stand, "db_x.id"; for ByKind the column of kinds
        double least = 0, most = 0; // of a number
        bool whole = true;
        std::string road; // the named rule that it comes from
    };
    struct Part {
        std::string written;
        std::vector<Option> options;
    };

    std::vector<Part> parts;         // each must hold
    std::optional<std::string> none; // the word for nothing
    // The column that decides for which rows the rule counts, and what it must have there, or must not. Empty: for all.
    std::string when;
    std::vector<std::string> values;
    bool unless = false;
    std::vector<std::string> kept;            // on purpose
    std::map<std::string, std::string> marks; // "counted:a" and the like
};

// The columns of some tables.
struct Block {
    struct Column {
        std::string name; // or a pattern
        bool must = false;
        std::vector<Rule> rules;
    };
    std::vector<std::string> tables;
    std::string name, value; // where rows are read by their names: the columns of names and of values
    std::vector<Column> columns;
    std::vector<std::vector<std::string>> together;
};

struct Rules {
    std::vector<Block> blocks;
    std::map<std::string, std::map<std::string, Rule::Part>> kinds;
};
Rules ReadRules(std::string_view text, Faults& faults);

// Whether a name fits a pattern with * and [12].
bool Fits(const std::string& pattern, const std::string& name);
inline bool IsPattern(std::string_view name) { return name.find_first_of("*[") != name.npos; }
