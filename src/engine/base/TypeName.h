#pragma once
#include <source_location>
#include <string_view>

namespace engine {

// The name of a type as declared, without what encloses it: "FlowerData" for FlowerDataList2::FlowerData.
template <class T>
constexpr std::string_view TypeName() {
    // "constexpr std::string_view engine::TypeName() [with T = Outer::Name; std::string_view = ...]", or "[T =
    // Outer::Name]"
    std::string_view name = std::source_location::current().function_name();
    name.remove_prefix(name.find("T = ") + 4);
    name = name.substr(0, name.find_first_of(";]"));
    size_t enclosing = name.rfind("::");
    return enclosing == std::string_view::npos ? name : name.substr(enclosing + 2);
}

} // namespace engine
