#pragma once
#include <cstdint>
#include <pugixml.hpp>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/base/DateTime.h"
#include "engine/base/TypeName.h"

// Replies are records: plain structs whose public fields are the XML elements of the same names. Each says once what it
// has, for the client that reads, the server that writes and the tests:
//
//     struct GetCurrencyResult {
//         int money = 0, star = 0, heart = 0;
//         template <class F> void Fields(F& f) { f("money", money)("star", star)("heart", heart); }
//     };
//
// The record's element is named after its type, a list's items after theirs (numbers: "int", "long"...).

// Text that is no value of its field.
class RecordError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// Plain values. Reading raises RecordError, and returns false for an element that holds elements in place of text.
bool ReadValue(pugi::xml_node element, int8_t& value) = delete;
bool ReadValue(pugi::xml_node element, uint8_t& value);
bool ReadValue(pugi::xml_node element, int16_t& value);
bool ReadValue(pugi::xml_node element, int32_t& value);
bool ReadValue(pugi::xml_node element, int64_t& value);
bool ReadValue(pugi::xml_node element, uint64_t& value);
bool ReadValue(pugi::xml_node element, bool& value);
bool ReadValue(pugi::xml_node element, std::string& value);
bool ReadValue(pugi::xml_node element, engine::DateTime& value);

std::string ValueText(uint8_t value);
std::string ValueText(int16_t value);
std::string ValueText(int32_t value);
std::string ValueText(int64_t value);
std::string ValueText(uint64_t value);
std::string ValueText(bool value);
std::string ValueText(const std::string& value);
std::string ValueText(const engine::DateTime& value);

template <class T>
concept IsRecord = std::is_class_v<T> && !std::is_same_v<T, std::string> && !std::is_same_v<T, engine::DateTime>;

// What an item of a list is called.
template <class T>
constexpr std::string_view ItemName() {
    if constexpr (IsRecord<T>) return engine::TypeName<T>();
    if constexpr (std::is_same_v<T, int32_t>) return "int";
    if constexpr (std::is_same_v<T, int64_t>) return "long";
    if constexpr (std::is_same_v<T, uint64_t>) return "unsignedLong";
    if constexpr (std::is_same_v<T, int16_t>) return "short";
    if constexpr (std::is_same_v<T, uint8_t>) return "unsignedByte";
    if constexpr (std::is_same_v<T, bool>) return "boolean";
    if constexpr (std::is_same_v<T, std::string>) return "string";
    return "dateTime";
}

// Fills a record from its element. The order of the children does not matter; fields without one keep their default,
// children without a field are ignored.
class RecordReader {
public:
    explicit RecordReader(pugi::xml_node element) : element(element), expected(element.first_child()) {}

    template <class T>
    RecordReader& operator()(const char* name, T& value) {
        // Mostly they come in the record's order.
        pugi::xml_node child = std::string_view(expected.name()) == name ? expected : element.child(name);
        if (!child) return *this;
        good = Read(child, value) && good;
        expected = child.next_sibling();
        return *this;
    }
    template <class T>
    static bool Read(pugi::xml_node from, T& value) {
        if constexpr (IsRecord<T>) {
            RecordReader reader(from);
            value.Fields(reader);
            return reader.good;
        } else {
            return ReadValue(from, value);
        }
    }
    template <class T>
    static bool Read(pugi::xml_node from, std::vector<T>& values) {
        const std::string item(ItemName<T>());
        values.clear();
        for (pugi::xml_node child : from.children(item.c_str()))
            if (!Read(child, values.emplace_back())) return false;
        return true;
    }
    // False: an element held something else than its field's kind of value.
    bool good = true;

private:
    pugi::xml_node element, expected;
};

// Writes a record's fields below its element.
class RecordWriter {
public:
    explicit RecordWriter(pugi::xml_node element) : element(element) {}

    template <class T>
    RecordWriter& operator()(const char* name, const T& value) {
        Write(element.append_child(name), value);
        return *this;
    }
    template <class T>
    static void Write(pugi::xml_node to, const T& value) {
        if constexpr (IsRecord<T>) {
            RecordWriter writer(to);
            const_cast<T&>(value).Fields(writer);
        } else {
            to.text().set(ValueText(value).c_str());
        }
    }
    template <class T>
    static void Write(pugi::xml_node to, const std::vector<T>& values) {
        const std::string item(ItemName<T>());
        for (const T& value : values) Write(to.append_child(item.c_str()), value);
    }

private:
    pugi::xml_node element;
};
