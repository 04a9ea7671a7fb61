/*
 * Parses JSON with simdjson into a flat tape of 64-bit words and lets light handles walk it; a
 * writer builds JSON text the other way. A handle is only a pointer to a word, so kinds, members
 * and texts are worked out from the tape when asked for. Number texts are made on first use and
 * kept with the document. Text that doesn't parse is read a second time, more slowly, to find the
 * line for the error message.
 */
#include "engine/store/Json.h"

#include <simdjson.h>

#include <algorithm>
#include <cmath>
#include <unordered_map>

#include "engine/text/Format.h"
#include "engine/text/Numbers.h"

namespace engine {

struct JsonDocument::Content {
    simdjson::dom::document document;
    // Keyed by the number's place on the tape. The map never moves its strings when it grows, so
    // views handed out earlier stay valid.
    std::unordered_map<const uint64_t*, std::string> numbers; // text forms that were asked for
};

JsonDocument::JsonDocument() : content(std::make_unique<Content>()) {}
// Defined here because the unique_ptr can only delete Content where the type is complete.
JsonDocument::~JsonDocument() = default;

namespace {

// The on-demand parser checks a value only when it is read, so every value is fetched and dropped.
// The first bad one throws simdjson_error, which BrokenLine catches.
void Visit(simdjson::ondemand::value value) {
    switch (value.type()) {
    case simdjson::ondemand::json_type::array:
        for (auto element : value.get_array()) Visit(element.value());
        break;
    case simdjson::ondemand::json_type::object:
        for (auto member : value.get_object()) Visit(member.value());
        break;
    case simdjson::ondemand::json_type::string:
        value.get_string().value();
        break;
    case simdjson::ondemand::json_type::number:
        value.get_double().value();
        break;
    default:
        if (!value.is_null()) value.get_bool().value();
    }
}

// The quick way says only that something is wrong; this one stops there.
int BrokenLine(const std::string& text) {
    auto lineAt = [&](size_t end) { return 1 + std::count(text.begin(), text.begin() + std::ptrdiff_t(end), '\n'); };
    const simdjson::padded_string copy(text);
    simdjson::ondemand::parser parser;
    simdjson::ondemand::document document;
    if (parser.iterate(copy).get(document)) return 1;
    try {
        Visit(document.get_value());
    } catch (const simdjson::simdjson_error&) {
        const char* place = nullptr;
        if (!document.current_location().get(place))
            return int(lineAt(std::min(size_t(place - copy.data()), text.size())));
    }
    // Reached when the walk finds no fault or the parser can't name the place; the last line is
    // the answer then.
    return int(lineAt(text.size()));
}

} // namespace

std::shared_ptr<const JsonDocument> JsonDocument::Parse(std::string text, std::string* error) {
    std::shared_ptr<JsonDocument> result(new JsonDocument);
    simdjson::dom::parser parser;
    size_t length = text.size();
    // simdjson reads in blocks that may run over the end, so that memory must belong to the
    // string. This has to come before data() is taken, as reserve may move the text.
    text.reserve(length + simdjson::SIMDJSON_PADDING); // read past the end, never used
    constexpr bool copyFirst = false;
    auto root = parser.parse_into_document(result->content->document, text.data(), length, copyFirst);
    if (root.error()) {
        if (error) *error = std::to_string(BrokenLine(text)) + ": " + simdjson::error_message(root.error());
        return nullptr;
    }
    // These pointers exist only after parsing. The document owns both buffers, with texts already
    // unescaped in the second, so the source text may go when this returns.
    result->tape = result->content->document.tape.get();
    result->strings = result->content->document.string_buf.get();
    return result;
}

// Though const, this may add to the map, so two threads must not ask one document for number texts
// at the same time.
std::string_view JsonDocument::NumberText(const uint64_t* at) const {
    char type = at ? static_cast<char>(*at >> 56) : '\0';
    if (type == 't') return "true";
    if (type == 'f') return "false";
    if (type != 'l' && type != 'u' && type != 'd') return {};
    std::string& text = content->numbers[at];
    // No number has an empty text, so empty means the entry was just made.
    if (text.empty()) {
        double number;
        // The word at `at` holds only the kind; the number's 64 bits are in the next one. They are
        // copied as a double for each kind but used so only for 'd'; 'l' is signed and 'u'
        // unsigned.
        std::memcpy(&number, at + 1, sizeof number);
        text = type == 'd' ? ToText(number) : type == 'l' ? ToText(static_cast<int64_t>(at[1])) : std::to_string(at[1]);
    }
    return text;
}

JsonValue::Kind JsonValue::GetKind() const {
    switch (Type()) {
    case '\0':
        return Kind::None;
    case 'n':
        return Kind::Null;
    case 't':
    case 'f':
        return Kind::Bool;
    case '"':
        return Kind::Text;
    case '[':
        return Kind::Array;
    case '{':
        return Kind::Object;
    default:
        return Kind::Number;
    }
}

// Goes through the members one by one, so the time grows with their number. Anything but an object
// gives an empty handle, which lets chained lookups end quietly in None.
JsonValue JsonValue::operator[](std::string_view name) const {
    if (Type() == '{')
        for (Member member : Members())
            if (member.name == name) return member.value;
    return {};
}

JsonValue::Range JsonValue::Members() const {
    Range range;
    char type = Type();
    if (type != '[' && type != '{') return range;
    range.from.document = range.to.document = document;
    range.from.named = range.to.named = type == '{';
    range.from.at = at + 1;
    // For [1,2] as the root, '[' is word 1, the numbers fill words 2 to 5 and ']' is word 6. The
    // opening word stores 7, the index behind the end, so the range runs from 2 up to 6.
    range.to.at = Behind() - 1;
    return range;
}

// `first` is true where no comma may stand: at the start, behind an opening bracket and behind a
// name's colon. One flag does for any depth, because a closed container is itself a value in its
// parent and sets it to false.
void JsonWriter::Separate() {
    if (!first) text += ',';
    first = false;
}

// The cast to unsigned matters: bytes above 0x7F, as in UTF-8, could otherwise be negative and be
// taken for control characters. They pass unchanged.
void JsonWriter::Quote(std::string_view value) {
    text += '"';
    for (char c : value) {
        if (c == '"' || c == '\\')
            text.append({'\\', c});
        else if (static_cast<unsigned char>(c) >= 0x20)
            text += c;
        else if (c == '\n')
            text += "\\n";
        else
            text += Format("\\u{0:x4}", {c});
    }
    text += '"';
}

JsonWriter& JsonWriter::BeginObject() {
    Separate();
    text += '{';
    first = true;
    return *this;
}

// No comma is wanted before a closing bracket, so Separate is not called. Matching the brackets is
// up to the caller.
JsonWriter& JsonWriter::EndObject() {
    text += '}';
    first = false;
    return *this;
}

JsonWriter& JsonWriter::BeginArray() {
    Separate();
    text += '[';
    first = true;
    return *this;
}

JsonWriter& JsonWriter::EndArray() {
    text += ']';
    first = false;
    return *this;
}

JsonWriter& JsonWriter::Name(std::string_view name) {
    Separate();
    Quote(name);
    text += ':';
    // In {"a":1,"b":2} this keeps a comma from coming between "a": and 1. The 1 then clears the
    // flag, and the name "b" gets its comma.
    first = true;
    return *this;
}

JsonWriter& JsonWriter::Text(std::string_view value) {
    Separate();
    Quote(value);
    return *this;
}

JsonWriter& JsonWriter::Number(int64_t value) {
    Separate();
    text += ToText(value);
    return *this;
}

JsonWriter& JsonWriter::Number(double value) {
    // JSON has no form for NaN or infinity. This must return before Separate, since Null calls it
    // as well and a second comma would follow.
    if (!std::isfinite(value)) return Null();
    Separate();
    text += ToText(value);
    return *this;
}

JsonWriter& JsonWriter::Bool(bool value) {
    Separate();
    text += value ? "true" : "false";
    return *this;
}

JsonWriter& JsonWriter::Null() {
    Separate();
    text += "null";
    return *this;
}

} // namespace engine
