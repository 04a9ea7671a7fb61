/*
 * Reads XML text into pugixml trees, searches them and writes them back as UTF-8. The searches
 * share one walk: Following steps through the tree without recursion, starting at the given node,
 * so a null node gives an empty result at once. Nodes and views handed out point into the
 * document, which has to outlive them.
 */
#include "engine/store/Xml.h"

namespace engine {

namespace {
// The node that follows in document order and still lies within.
pugi::xml_node Following(pugi::xml_node node, pugi::xml_node within) {
    if (node.first_child()) return node.first_child();
    // With b and c inside a, the step from b is c; from c it climbs to a and, if that is `within`,
    // ends before a's own siblings are looked at.
    while (node && node != within) {
        if (node.next_sibling()) return node.next_sibling();
        node = node.parent();
    }
    return {};
}
} // namespace

XmlDocument ParseXml(std::string_view text, std::string* error) {
    auto document = std::make_shared<pugi::xml_document>();
    // load_buffer works on a copy, so `text` may go afterwards. Blanks alone are kept where they
    // are an element's sole child and dropped between elements.
    pugi::xml_parse_result result =
        document->load_buffer(text.data(), text.size(), pugi::parse_default | pugi::parse_ws_pcdata_single);
    if (result) return document;
    if (error) *error = std::string(result.description()) + " at byte " + std::to_string(result.offset);
    return nullptr;
}

pugi::xml_node FindElement(pugi::xml_node within, std::string_view name) {
    for (pugi::xml_node node = within; node; node = Following(node, within))
        if (node.type() == pugi::node_element && node.name() == name) return node;
    return {};
}

std::vector<pugi::xml_node> FindElements(pugi::xml_node within, std::string_view name) {
    std::vector<pugi::xml_node> found;
    for (pugi::xml_node node = within; node; node = Following(node, within))
        if (node.type() == pugi::node_element && node.name() == name) found.push_back(node);
    return found;
}

std::string InnerText(pugi::xml_node within) {
    std::string text;
    for (pugi::xml_node node = within; node; node = Following(node, within))
        if (node.type() == pugi::node_pcdata || node.type() == pugi::node_cdata) text += node.value();
    return text;
}

std::optional<std::string_view> Attribute(pugi::xml_node node, std::string_view name) {
    // An attribute that is there but empty gives an empty view, a missing one no value.
    for (pugi::xml_attribute attribute : node.attributes())
        if (attribute.name() == name) return attribute.value();
    return {};
}

std::string WriteXml(const pugi::xml_document& document, const XmlLayout& layout) {
    struct Writer : pugi::xml_writer {
        std::string text;
        void write(const void* data, size_t size) override { text.append(static_cast<const char*>(data), size); }
    } writer;
    unsigned flags = layout.indent.empty() ? pugi::format_raw : pugi::format_indent;
    if (!layout.declaration) flags |= pugi::format_no_declaration;
    document.save(writer, layout.indent.c_str(), flags, pugi::encoding_utf8);
    return std::move(writer.text);
}

} // namespace engine
