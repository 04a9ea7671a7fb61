#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Game.h"
#include "engine/base/TypeName.h"
#include "engine/store/Json.h"

// Turns a record into text and back, by the record's own Fields. Only this program reads it.
class StoredRecord {
public:
    template <class Record>
    static std::string Write(const Record& record) {
        StoredRecord walk(engine::TypeName<Record>());
        const_cast<Record&>(record).Fields(walk);
        return walk.Text();
    }
    // None for damaged text and for a record of another kind. Fields that the text lacks keep their default.
    template <class Record>
    static std::optional<Record> Read(std::string_view text) {
        StoredRecord walk(engine::TypeName<Record>(), text);
        Record record;
        if (walk.good) record.Fields(walk);
        return walk.good ? std::optional(std::move(record)) : std::nullopt;
    }

    template <class Value>
    StoredRecord& operator()(const char* name, Value& value) {
        if (!document) {
            writer.Name(name);
            Write(value);
        } else if (engine::JsonValue stored = document->Root()[name]) {
            Read(stored, value);
        }
        return *this;
    }

private:
    explicit StoredRecord(std::string_view kind);
    StoredRecord(std::string_view kind, std::string_view text);
    std::string Text();

    void Write(int value) { writer.Number(int64_t{value}); }
    void Write(const std::string& value) { writer.Text(value); }
    void Write(const DateTime& value) { writer.Text(value.ToXml()); }
    template <class Item>
    void Write(const std::vector<Item>& values) {
        writer.BeginArray();
        for (const Item& value : values) Write(value);
        writer.EndArray();
    }

    void Read(engine::JsonValue from, int& value);
    void Read(engine::JsonValue from, std::string& value);
    void Read(engine::JsonValue from, DateTime& value);
    void Read(engine::JsonValue from, std::vector<int>& values); // keeps the length it was made with
    void Read(engine::JsonValue from, std::vector<std::string>& values);

    engine::JsonWriter writer;
    std::shared_ptr<const engine::JsonDocument> document; // set while reading
    bool good = true;
};
