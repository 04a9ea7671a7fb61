/*
 * Turns a form into the scrambled body of a request and back, and brings a reply's text to UTF-8.
 * Writing goes from form to XML, through the XOR with the key, then through two rounds of URL
 * escaping behind the field name. Reading undoes these steps in the opposite order, so a change to
 * one direction needs its twin in the other. A body that doesn't fit comes back as an empty
 * optional.
 */
#include "wire/Wire.h"

#include <iconv.h>

#include <cstring>

#include "engine/net/Url.h"
#include "engine/store/Crypto.h"
#include "engine/text/Utf.h"

using namespace engine;

namespace {

constexpr std::string_view fieldName = "Data=";

// Copies the runs between special characters whole: for "a<b" it adds "a", then "&lt;", and the
// loop's ++at steps over the "<". Quotes stay as they are, which suits element text but not
// attributes.
void AppendXmlText(std::string& xml, std::string_view text) {
    for (size_t at = 0; at < text.size(); ++at) {
        size_t special = std::min(text.find_first_of("&<>", at), text.size());
        xml += text.substr(at, special - at);
        at = special;
        if (at < text.size()) xml += text[at] == '&' ? "&amp;" : text[at] == '<' ? "&lt;" : "&gt;";
    }
}

void AppendElement(std::string& xml, std::string_view name, std::string_view text) {
    xml.append("\n    <").append(name);
    if (text.empty()) {
        xml += " />";
        return;
    }
    xml += '>';
    AppendXmlText(xml, text);
    xml.append("</").append(name).append(">");
}

} // namespace

std::string Wire::XOR_ShakeWithSringKey(std::string_view text, std::string_view key) {
    // An empty key must leave here: the loop below would never grow its string, and the modulo
    // would divide by zero.
    if (key.empty()) return std::string(text);
    std::string repeated; // so that a word can be read from each place of the key
    while (repeated.size() < key.size() + sizeof(uint64_t)) repeated += key;
    size_t unit = 0; // of the key; it goes by UTF-16 units
    auto next = [&] {
        auto mask = static_cast<unsigned char>(key[unit]);
        unit = (unit + 1) % key.size();
        return mask;
    };
    std::string shaken;
    shaken.reserve(text.size());
    for (size_t at = 0; at < text.size();) {
        // Nearly everything is ASCII, and stays so.
        for (uint64_t word, mask; at + sizeof word <= text.size(); at += sizeof word) {
            std::memcpy(&word, text.data() + at, sizeof word);
            // One byte of 0x80 or more sends the word to the slower path, which takes a single
            // code point before words are tried again. Both paths agree as long as the key is
            // ASCII.
            if (word & 0x8080808080808080) break;
            std::memcpy(&mask, repeated.data() + unit, sizeof mask);
            word ^= mask;
            shaken.append(reinterpret_cast<const char*>(&word), sizeof word);
            // With a key of 3 bytes, unit 2 becomes 10 and is brought back to 1.
            unit += sizeof word;
            while (unit >= key.size()) unit -= key.size();
        }
        if (at == text.size()) break;
        char32_t point = NextCodePoint(text, at);
        if (point < 0x10000) {
            AppendCodePoint(shaken, point ^ next());
        } else {
            // The key changes the low bits of both halves, so that they stay a pair.
            char32_t high = (point - 0x10000) >> 10 ^ next(), low = ((point - 0x10000) & 0x3FF) ^ next();
            // U+1F600 has the halves 0x3D and 0x200; key bytes 0x41 and 0x42 make them 0x7C and
            // 0x242, so U+2F242 is written.
            AppendCodePoint(shaken, 0x10000 + (high << 10 | low));
        }
    }
    return shaken;
}

std::string Wire::Serialize(const Form& form) {
    if (form.entries.empty()) return "<ArrayOfNode />";
    std::string xml = "<ArrayOfNode>";
    xml.reserve(form.entries.size() * 100);
    for (const auto& [key, value] : form.entries) {
        xml += "\n  <Node>";
        AppendElement(xml, "Key", key);
        AppendElement(xml, "Value", value);
        xml += "\n  </Node>";
    }
    return xml += "\n</ArrayOfNode>";
}

std::optional<Form> Wire::Deserialize(std::string_view xml) {
    XmlDocument document = ParseXml(xml);
    pugi::xml_node root = document ? document->document_element() : pugi::xml_node();
    // A failed parse leaves an empty node, whose name is "", so it is refused here too;
    // "<ArrayOfNode />" passes and gives an empty form.
    if (std::string_view(root.name()) != "ArrayOfNode") return {};
    Form form;
    for (pugi::xml_node node : root.children("Node"))
        form(InnerText(node.child("Key")), InnerText(node.child("Value")));
    return form;
}

std::string Wire::RequestBody(const Form& form, std::string_view key) {
    // Escaped once by the game and once more as every form field is.
    return std::string(fieldName) + EscapeUrl(EscapeUrl(XOR_ShakeWithSringKey(Serialize(form), key)));
}

std::optional<Form> Wire::ReadRequestBody(std::string_view body, std::string_view key) {
    if (!body.starts_with(fieldName)) return {};
    std::string shaken = UnescapeUrl(UnescapeUrl(body.substr(fieldName.size())));
    return Deserialize(XOR_ShakeWithSringKey(shaken, key));
}

std::string Wire::NewRequestId() {
    uint64_t id = 0;
    std::memcpy(&id, SecureRandomBytes(sizeof id).data(), sizeof id);
    return std::to_string(id);
}

std::string Wire::ToUtf8(const std::string& text, const std::string& charset) {
    if (charset.empty() || charset == "utf-8" || charset == "utf8") return text;
    iconv_t converter = iconv_open("UTF-8", charset.c_str());
    if (converter == iconv_t(-1)) return text; // nobody knows it
    std::string result(text.size() * 4, '\0');
    char *from = const_cast<char*>(text.data()), *to = result.data();
    size_t left = text.size(), room = result.size();
    iconv(converter, &from, &left, &to, &room);
    iconv_close(converter);
    // iconv lowers room by what it wrote: 10 bytes of text get 40, and if 25 are left, 15 are
    // kept. Where it stops at bytes it can't convert, the part before them is returned.
    result.resize(result.size() - room);
    return result;
}
