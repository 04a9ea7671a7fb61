#pragma once
#include <memory>
#include <optional>
#include <pugixml.hpp>
#include <string>
#include <string_view>
#include <vector>

// What is wanted of XML beyond pugixml itself.
namespace engine {

// Shared, because replies are handed to whoever shows them. Nodes are valid as long as it.
using XmlDocument = std::shared_ptr<const pugi::xml_document>;

// Null when the text is not well-formed; `error` then says why and where. Document types are skipped: no entity but
// XML's own five is ever replaced, and nothing is loaded. Text stays as it is, blanks included.
XmlDocument ParseXml(std::string_view text, std::string* error = nullptr);

// Anywhere at or below a node (a document or an element), in document order; the node itself counts.
pugi::xml_node FindElement(pugi::xml_node within, std::string_view name);
std::vector<pugi::xml_node> FindElements(pugi::xml_node within, std::string_view name);

// All text inside a node, that of its elements included; "" for no node.
std::string InnerText(pugi::xml_node node);
std::optional<std::string_view> Attribute(pugi::xml_node node, std::string_view name);

struct XmlLayout {
    std::string indent = "  "; // one step; empty writes everything on one line
    bool declaration = true;
};
std::string WriteXml(const pugi::xml_document& document, const XmlLayout& layout = {});

} // namespace engine
