#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Game.h"
#include "core/TypeName.h"

// Turns a record into one line of text and back, by the record's own Fields. Only this program reads it.
class StoredRecord {
public:
    template <class Record>
    static std::string Write(const Record& record) {
        StoredRecord walk(TypeName<Record>());
        const_cast<Record&>(record).Fields(walk);
        return walk.Text();
    }
    // None for damaged text and for a record of another kind. Fields that the text lacks keep their default.
    template <class Record>
    static std::optional<Record> Read(std::string_view text) {
        StoredRecord walk(TypeName<Record>(), text);
        Record record;
        if (walk.good) record.Fields(walk);
        return walk.good ? std::optional(std::move(record)) : std::nullopt;
    }

    StoredRecord& operator()(const char* name, int& value);
    StoredRecord& operator()(const char* name, std::string& value);
    StoredRecord& operator()(const char* name, DateTime& value);
    // Lists of numbers keep the length they are made with.
    StoredRecord& operator()(const char* name, std::vector<int>& values);
    StoredRecord& operator()(const char* name, std::vector<std::string>& values);

private:
    explicit StoredRecord(std::string_view kind);
    StoredRecord(std::string_view kind, std::string_view text);
    std::string Text() const;

    bool reading = false, good = true;
    std::vector<std::pair<std::string, std::string>> fields;
    std::string kind;
};
