#pragma once
#include <concepts>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// What a request says: keys and values in the order in which they were added. Each key once: a new value takes
// the place of the old one.
//     Form form = OfPlayer();
//     form("pod_id", flowerId)("money", 0);
class Form {
public:
    Form& operator()(std::string key, std::string value);
    Form& operator()(std::string key, std::string_view value) { return (*this)(std::move(key), std::string(value)); }
    Form& operator()(std::string key, const char* value) { return (*this)(std::move(key), std::string(value)); }
    Form& operator()(std::string key, std::integral auto value) {
        return (*this)(std::move(key), std::to_string(value));
    }

    bool Has(std::string_view key) const;
    // "" without the entry.
    const std::string& operator[](std::string_view key) const;
    bool operator==(const Form&) const = default;

    // For logs: keys and values, what proves an identity left out.
    std::string ForLog() const;

    std::vector<std::pair<std::string, std::string>> entries;
};
