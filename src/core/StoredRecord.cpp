#include "core/StoredRecord.h"

#include "engine/text/Numbers.h"

namespace {
constexpr const char* kindName = "record";
}

StoredRecord::StoredRecord(std::string_view kind) {
    writer.BeginObject();
    writer.Name(kindName).Text(kind);
}

StoredRecord::StoredRecord(std::string_view kind, std::string_view text)
    : document(engine::JsonDocument::Parse(std::string(text))) {
    good = document && document->Root()[kindName].Text() == kind;
}

std::string StoredRecord::Text() {
    writer.EndObject();
    return writer.Take();
}

void StoredRecord::Read(engine::JsonValue from, int& value) {
    std::optional<int> number = engine::ParseInt(from.Text());
    if (number)
        value = *number;
    else
        good = false;
}

void StoredRecord::Read(engine::JsonValue from, std::string& value) { value = from.Text(); }

void StoredRecord::Read(engine::JsonValue from, DateTime& value) {
    std::optional<DateTime> time = DateTime::FromXml(from.Text());
    if (time)
        value = *time;
    else
        good = false;
}

void StoredRecord::Read(engine::JsonValue from, std::vector<int>& values) {
    size_t at = 0;
    for (auto [name, item] : from.Members())
        if (at < values.size()) Read(item, values[at++]);
}

void StoredRecord::Read(engine::JsonValue from, std::vector<std::string>& values) {
    values.clear();
    for (auto [name, item] : from.Members()) Read(item, values.emplace_back());
}
