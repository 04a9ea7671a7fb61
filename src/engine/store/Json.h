#pragma once
#include <cstdint>
#include <cstring>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class JsonDocument;

// A value inside a document; a light handle, valid as long as the document. One that is not there (a missing member,
// a member of something that is no object) is of kind None and harmless.
class JsonValue {
public:
    enum class Kind : uint8_t { None, Null, Bool, Number, Text, Array, Object };

    JsonValue() = default;
    Kind GetKind() const;
    bool IsArray() const { return GetKind() == Kind::Array; }
    bool IsObject() const { return GetKind() == Kind::Object; }
    explicit operator bool() const { return at != nullptr; }

    // A scalar's text form, kept by the document: text as it is, numbers as digits, "true" or "false". Empty for null,
    // none, arrays and objects.
    std::string_view Text() const;

    // The first member of that name.
    JsonValue operator[](std::string_view name) const;

    struct Member;
    class Iterator;
    struct Range;
    // The elements of an array or the members of an object, in the document's order; nothing for other kinds.
    // An array's elements have no name.
    Range Members() const;

private:
    friend class JsonDocument;
    JsonValue(const JsonDocument* document, const uint64_t* at) : document(document), at(at) {}
    char Type() const { return at ? static_cast<char>(*at >> 56) : '\0'; }
    const uint64_t* Behind() const;

    const JsonDocument* document = nullptr;
    const uint64_t* at = nullptr;
};

struct JsonValue::Member {
    std::string_view name;
    JsonValue value;
};

class JsonValue::Iterator {
public:
    Member operator*() const {
        if (!named) return {{}, {document, at}};
        return {JsonValue(document, at).Text(), {document, at + 1}};
    }
    Iterator& operator++() {
        at = JsonValue(document, at + named).Behind();
        return *this;
    }
    bool operator==(const Iterator& o) const { return at == o.at; }

private:
    friend class JsonValue;
    const JsonDocument* document = nullptr;
    const uint64_t* at = nullptr;
    bool named = false;
};

struct JsonValue::Range {
    Iterator from, to;
    Iterator begin() const { return from; }
    Iterator end() const { return to; }
};

// A whole document, read at once. Texts are views into it: keep it as long as they are used.
class JsonDocument {
public:
    // Null when the text is not JSON; `error` then says where and why: "12: reason". Move the text in: no copy is made.
    static std::shared_ptr<const JsonDocument> Parse(std::string text, std::string* error = nullptr);
    ~JsonDocument();

    JsonValue Root() const { return {this, tape + 1}; }

private:
    friend class JsonValue;
    struct Content;
    JsonDocument();
    std::string_view NumberText(const uint64_t* at) const;

    // simdjson's documented tape: a word for each value, the kind's letter in its top byte.
    const uint64_t* tape = nullptr;
    const uint8_t* strings = nullptr;
    std::unique_ptr<Content> content;
};

// Here for speed: the game's data file has some hundred thousand cells.
inline std::string_view JsonValue::Text() const {
    if (Type() != '"') return document ? document->NumberText(at) : std::string_view();
    const uint8_t* text = document->strings + (*at & 0xFFFFFFFFFFFFFF);
    uint32_t length;
    std::memcpy(&length, text, sizeof length);
    return {reinterpret_cast<const char*>(text) + sizeof length, length};
}

inline const uint64_t* JsonValue::Behind() const {
    switch (Type()) {
    case '[':
    case '{':
        return document->tape + static_cast<uint32_t>(*at);
    case 'l':
    case 'u':
    case 'd':
        return at + 2;
    default:
        return at + 1;
    }
}

// Writes a document piece by piece; sets the commas itself.
class JsonWriter {
public:
    JsonWriter& BeginObject();
    JsonWriter& EndObject();
    JsonWriter& BeginArray();
    JsonWriter& EndArray();
    JsonWriter& Name(std::string_view name);
    JsonWriter& Text(std::string_view value);
    JsonWriter& Number(int64_t value);
    JsonWriter& Number(double value);
    JsonWriter& Bool(bool value);
    JsonWriter& Null();

    std::string Take() { return std::move(text); }

private:
    void Separate();
    void Quote(std::string_view value);

    std::string text;
    bool first = true;
};

} // namespace engine
