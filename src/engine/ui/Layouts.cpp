#include "engine/ui/Layouts.h"

#include <fstream>
#include <pugixml.hpp>
#include <sstream>

#include "engine/base/Guard.h"
#include "engine/base/Log.h"
#include "engine/scene/Stage.h"
#include "engine/text/Markup.h"
#include "engine/text/Numbers.h"
#include "engine/ui/Image.h"

namespace engine {

Layouts theLayouts;

const std::string* LayoutElement::Find(std::string_view name) const {
    used.resize(attributes.size());
    for (size_t i = 0; i < attributes.size(); ++i)
        if (attributes[i].first == name) {
            used[i] = true;
            return &attributes[i].second;
        }
    return nullptr;
}

void LayoutElement::Set(const std::string& name, const std::string& value) {
    for (auto& [have, old] : attributes)
        if (have == name) {
            old = value;
            return;
        }
    attributes.emplace_back(name, value);
}

void Layouts::Report(const LayoutElement& where, const std::string& what) {
    ++errors;
    Error(where.file + ":" + std::to_string(where.line) + ": " + what);
}

// Reading: files to elements, with styles and shared pieces worked in once.

class LayoutParser {
public:
    LayoutParser(Layouts& layouts, const std::filesystem::path& path)
        : layouts(layouts), name(path.filename().string()) {
        std::ifstream stream(path, std::ios::binary);
        std::ostringstream all;
        all << stream.rdbuf();
        Parse(all.str(), bool(stream));
    }
    LayoutParser(Layouts& layouts, const std::string& file, std::string xml) : layouts(layouts), name(file + ".xml") {
        Parse(std::move(xml), true);
    }

    pugi::xml_node Root() const { return result ? document.document_element() : pugi::xml_node(); }

    LayoutElement Element(pugi::xml_node node) {
        LayoutElement element{.kind = node.name(), .file = name, .line = LineAt(node.offset_debug())};
        std::string style = node.attribute("style").value();
        if (element.kind == "Use") {
            std::string file = node.attribute("file").value();
            const LayoutElement* shared = layouts.Read(file);
            if (!shared) return element.kind = "Node", element;
            element = *shared;
            element.ownScope = true;
            element.line = LineAt(node.offset_debug());
            element.file = name;
        }
        if (!style.empty() && !layouts.ApplyStyle(element, style)) layouts.Report(element, "no style named " + style);
        for (pugi::xml_attribute attribute : node.attributes()) {
            std::string key = attribute.name();
            if (key == "style" || (key == "file" && std::string_view(node.name()) == "Use")) continue;
            element.Set(key, attribute.value());
        }
        for (pugi::xml_node child : node.children()) {
            if (child.type() != pugi::node_element) continue;
            LayoutElement inner = Element(child);
            if (inner.kind == "Also") {
                const std::string* kind = inner.Find("kind");
                inner.kind = kind ? *kind : "";
                element.parts.push_back(std::move(inner));
            } else {
                element.children.push_back(std::move(inner));
            }
        }
        return element;
    }

private:
    void Parse(std::string xml, bool found) {
        text = std::move(xml);
        result = document.load_buffer(text.data(), text.size());
        if (found && result) return;
        LayoutElement here{.kind = {}, .file = name, .line = LineAt(result.offset)};
        layouts.Report(here, found ? result.description() : "can't be read");
    }

    int LineAt(ptrdiff_t offset) const {
        size_t end = std::min(static_cast<size_t>(std::max<ptrdiff_t>(offset, 0)), text.size());
        return 1 + static_cast<int>(std::count(text.begin(), text.begin() + static_cast<ptrdiff_t>(end), '\n'));
    }

    Layouts& layouts;
    std::string name, text;
    pugi::xml_document document;
    pugi::xml_parse_result result;
};

void Layouts::Open(const std::filesystem::path& folder) {
    folders = {folder};
    files.clear();
    styles.clear();
    LayoutParser parser(*this, folder / "styles.xml");
    // A style is an element without a kind: attributes and children that others take over.
    for (pugi::xml_node node : parser.Root().children("Style")) {
        std::string name = node.attribute("name").value(), base = node.attribute("base").value();
        node.remove_attribute("name");
        node.remove_attribute("base");
        if (!base.empty()) node.append_attribute("style") = base.c_str();
        LayoutElement style = parser.Element(node);
        for (LayoutElement& child : style.children) child.fromStyle = true;
        styles[name] = std::move(style);
    }
}

bool Layouts::ApplyStyle(LayoutElement& element, const std::string& names) const {
    std::istringstream list(names);
    for (std::string name; list >> name;) {
        auto found = styles.find(name);
        if (found == styles.end()) return false;
        for (auto& [key, value] : found->second.attributes) element.Set(key, value);
        const LayoutElement& style = found->second;
        element.children.insert(element.children.begin(), style.children.begin(), style.children.end());
        element.parts.insert(element.parts.end(), style.parts.begin(), style.parts.end());
    }
    return true;
}

const LayoutElement* Layouts::Read(const std::string& file) {
    auto [at, isNew] = files.try_emplace(file);
    if (!isNew) {
        if (file == reading) Report({.kind = {}, .file = file + ".xml", .line = 1}, "uses itself");
        return at->second.get();
    }
    std::filesystem::path path = file + ".xml";
    for (auto& folder : folders)
        if (std::filesystem::exists(folder / (file + ".xml"))) path = folder / (file + ".xml");
    auto text = provided.find(file);
    LayoutParser parser = text == provided.end() ? LayoutParser(*this, path) : LayoutParser(*this, file, text->second);
    if (!parser.Root()) return nullptr;
    std::string outer = std::exchange(reading, file);
    auto element = std::make_unique<LayoutElement>(parser.Element(parser.Root()));
    reading = outer;
    return (files[file] = std::move(element)).get();
}

std::vector<std::string> Layouts::Files() const {
    std::vector<std::string> found;
    for (auto& folder : folders)
        for (auto& entry : std::filesystem::recursive_directory_iterator(folder))
            if (entry.path().extension() == ".xml" && entry.path().filename() != "styles.xml")
                found.push_back(std::filesystem::relative(entry.path(), folder).replace_extension().generic_string());
    std::sort(found.begin(), found.end());
    return found;
}

// Building: elements to nodes.

class LayoutScope {
public:
    explicit LayoutScope(LayoutScope* outer) : outer(outer) {}
    std::vector<std::pair<std::string, Node*>> ids;
    LayoutScope* outer;
    Node* spare = nullptr; // holds what stands in for missing fields
};

namespace {
std::vector<float> Floats(const std::string& text) {
    std::vector<float> numbers;
    std::istringstream words(text);
    for (std::string word; words >> word;) numbers.push_back(ParseFloat(word).value_or(NAN));
    return numbers;
}
} // namespace

class LayoutLoader {
public:
    Node& Build(const LayoutElement& element, Node& parent, LayoutScope& outer) {
        const std::string* id = element.Find("id");
        const std::string* name = element.Find("name");
        Node& node = parent.AddChild(name ? *name : id ? *id : element.kind);
        if (const std::string* active = element.Find("active")) node.active = *active != "false";
        if (!top) {
            // Off until it is whole, so that nothing starts half-made.
            top = &node;
            topActive = std::exchange(node.active, false);
        }
        node.RefreshActive();
        if (id) outer.ids.emplace_back(*id, &node);
        Place(element, node);

        LayoutScope& inner = *scopes.emplace_back(std::make_unique<LayoutScope>(&outer));
        std::vector<std::pair<Component*, const LayoutElement*>> made;
        bool hasImage = element.kind == "Image";
        if (element.kind != "Node" && element.kind != "Style") Make(element, element, node, made);
        for (const LayoutElement& part : element.parts) Make(part, part, node, made);
        if (!hasImage && element.Find("picture")) made.emplace_back(&node.AddUncreated<Image>(), &element);

        for (const LayoutElement& child : element.children)
            Build(child, node, element.ownScope || child.fromStyle ? inner : outer);
        for (auto& [component, source] : made) {
            FieldList fields(*component, *source, inner);
            Guard(component, "Fields", [&] { component->Fields(fields); });
        }
        CheckAttributes(element);
        for (const LayoutElement& part : element.parts) CheckAttributes(part);
        for (auto& [component, source] : made) created.push_back(component);
        return node;
    }

    void Finish() {
        for (Component* component : created) component->GetNode().Create(*component);
        top->SetActive(topActive);
    }

private:
    void Make(const LayoutElement& element, const LayoutElement& where, Node& node,
              std::vector<std::pair<Component*, const LayoutElement*>>& made) {
        if (auto make = KindBase::Find(element.kind))
            made.emplace_back(&make(node), &element);
        else
            theLayouts.Report(where, "no component named " + element.kind);
    }

    static void CheckAttributes(const LayoutElement& element) {
        element.used.resize(element.attributes.size());
        for (size_t i = 0; i < element.attributes.size(); ++i)
            if (!element.used[i]) theLayouts.Report(element, element.kind + " has no " + element.attributes[i].first);
    }

    static void Place(const LayoutElement& element, Node& node) {
        auto numbers = [&](const char* name, size_t count) -> std::vector<float> {
            const std::string* text = element.Find(name);
            if (!text) return {};
            std::vector<float> values = Floats(*text);
            if (values.size() == 1 && count > 1) values.resize(count, values[0]);
            bool good = values.size() == count &&
                        std::none_of(values.begin(), values.end(), [](float v) { return std::isnan(v); });
            if (good) return values;
            theLayouts.Report(element,
                              std::string(name) + "=\"" + *text + "\" is not " + std::to_string(count) + " numbers");
            return {};
        };
        auto flag = [&](const char* name, bool& value) {
            if (const std::string* text = element.Find(name)) value = *text == "true";
        };
        Vec2 size, middle, pivot{0.5f, 0.5f};
        if (auto v = numbers("size", 2); !v.empty()) size = {v[0], v[1]};
        if (auto v = numbers("center", 2); !v.empty()) middle = {v[0], v[1]};
        if (auto v = numbers("pivot", 2); !v.empty()) pivot = {v[0], v[1]};
        std::optional<float> left, top, right, bottom;
        if (const std::string* fill = element.Find("inset")) {
            std::vector<float> v = Floats(*fill);
            if (v.size() == 1) v.resize(4, v[0]);
            if (v.size() == 4)
                left = v[0], top = v[1], right = v[2], bottom = v[3];
            else
                theLayouts.Report(element, "inset wants 1 or 4 numbers");
        }
        if (auto v = numbers("left", 1); !v.empty()) left = v[0];
        if (auto v = numbers("top", 1); !v.empty()) top = v[0];
        if (auto v = numbers("right", 1); !v.empty()) right = v[0];
        if (auto v = numbers("bottom", 1); !v.empty()) bottom = v[0];

        struct Axis {
            float from, to, position, delta;
        };
        // One way of reading the distances serves both axes: `low` is left or bottom, `high` right or top.
        auto axis = [](std::optional<float> low, std::optional<float> high, float extent, float offset,
                       float share) -> Axis {
            if (low && high) return {0, 1, *low - (*low + *high) * share, -*low - *high};
            if (low) return {0, 0, *low + extent * share, extent};
            if (high) return {1, 1, -*high - extent * (1 - share), extent};
            return {0.5f, 0.5f, offset + extent * (share - 0.5f), extent};
        };
        Axis x = axis(left, right, size.x, middle.x, pivot.x), y = axis(bottom, top, size.y, middle.y, pivot.y);
        node.SetPivot(pivot);
        node.SetAnchors({x.from, y.from}, {x.to, y.to});
        node.SetSizeDelta({x.delta, y.delta});
        node.SetPosition({x.position, y.position});
        if (auto v = numbers("scale", 2); !v.empty()) node.SetScale({v[0], v[1]});
        if (auto v = numbers("rotation", 1); !v.empty()) node.SetRotation(v[0]);
        if (auto v = numbers("alpha", 1); !v.empty()) node.alpha = v[0];
        if (auto v = numbers("order", 1); !v.empty()) node.sortingOrder = static_cast<int>(v[0]);
        flag("clips", node.clips);
        flag("touchable", node.touchable);
    }

    std::vector<std::unique_ptr<LayoutScope>> scopes;
    std::vector<Component*> created;
    Node* top = nullptr;
    bool topActive = true;
};

Node& Layouts::Build(const std::string& file, Node& parent) {
    const LayoutElement* element = Read(file);
    if (!element) return parent.AddChild(file);
    LayoutLoader loader;
    LayoutScope outer(nullptr);
    Node& node = loader.Build(*element, parent, outer);
    loader.Finish();
    return node;
}

// Fields.

namespace {
std::unordered_map<std::string, KindBase::Make>& Kinds() {
    static std::unordered_map<std::string, KindBase::Make> kinds;
    return kinds;
}
} // namespace

bool KindBase::Add(std::string_view name, Make make) { return Kinds().emplace(name, make).second; }

KindBase::Make KindBase::Find(const std::string& name) {
    auto found = Kinds().find(name);
    return found == Kinds().end() ? nullptr : found->second;
}

FieldList::FieldList(Component& component, const LayoutElement& element, LayoutScope& scope)
    : component(component), element(element), scope(scope) {}

std::vector<Node*> FieldList::NodesOf(const char* field) {
    // An attribute of the field's name says which node is meant: <ScrollBar list="grid">.
    const std::string* named = Attribute(field);
    std::string_view id = named ? std::string_view(*named) : field;
    for (LayoutScope* at = &scope; at; at = at->outer) {
        std::vector<Node*> found;
        for (auto& [have, node] : at->ids)
            if (have == id) found.push_back(node);
        if (found.empty()) continue;
        // Two lists in one file each have a "content": what lies below the component is meant first.
        std::vector<Node*> own;
        std::ranges::copy_if(found, std::back_inserter(own), [&](Node* n) { return n->IsBelow(component.GetNode()); });
        return named || own.empty() ? found : own;
    }
    return {};
}

Node& FieldList::Spare() {
    if (!scope.spare) {
        scope.spare = &component.GetNode().AddChild("missing");
        scope.spare->SetActive(false);
    }
    return scope.spare->AddChild("field");
}

void FieldList::Missing(const char* id) { Wrong(id, "is missing"); }
void FieldList::Wrong(const char* id, const std::string& why) {
    theLayouts.Report(element, element.kind + ": " + id + " " + why);
}

const std::string* FieldList::Attribute(const char* name) { return element.Find(name); }

bool FieldList::Numbers(const char* name, float* values, int count) {
    const std::string* text = Attribute(name);
    if (!text) return false;
    std::vector<float> found = Floats(*text);
    if (found.size() == 1) found.resize(static_cast<size_t>(count), found[0]);
    bool good = static_cast<int>(found.size()) == count &&
                std::none_of(found.begin(), found.end(), [](float v) { return std::isnan(v); });
    if (good)
        std::copy(found.begin(), found.end(), values);
    else
        Wrong(name, "is \"" + *text + "\", not " + std::to_string(count) + (count > 1 ? " numbers" : " number"));
    return good;
}

FieldList& FieldList::operator()(const char* name, bool& value) {
    if (const std::string* text = Attribute(name)) {
        if (*text == "true" || *text == "false")
            value = *text == "true";
        else
            Wrong(name, "is \"" + *text + "\", not true or false");
    }
    return *this;
}
FieldList& FieldList::operator()(const char* name, int& value) {
    if (const std::string* text = Attribute(name)) {
        if (auto number = ParseInt(*text))
            value = *number;
        else
            Wrong(name, "is \"" + *text + "\", not a whole number");
    }
    return *this;
}
FieldList& FieldList::operator()(const char* name, float& value) { return Numbers(name, &value, 1), *this; }
FieldList& FieldList::operator()(const char* name, Vec2& value) {
    float v[2];
    if (Numbers(name, v, 2)) value = {v[0], v[1]};
    return *this;
}
FieldList& FieldList::operator()(const char* name, Edges& value) {
    float v[4];
    if (Numbers(name, v, 4)) value = {v[0], v[1], v[2], v[3]};
    return *this;
}
FieldList& FieldList::operator()(const char* name, Color& value) {
    const std::string* text = Attribute(name);
    if (!text) return *this;
    if (const std::optional<Color> color = ReadColor(*text))
        value = *color;
    else
        Wrong(name, "is \"" + *text + "\", not a colour like #4A3728");
    return *this;
}
FieldList& FieldList::operator()(const char* name, std::string& value) {
    if (const std::string* text = Attribute(name)) value = *text;
    return *this;
}
FieldList& FieldList::operator()(const char* name, Ease& value) {
    const std::string* text = Attribute(name);
    if (!text) return *this;
    value = EaseNamed(*text);
    if (EaseName(value) != *text) Wrong(name, "is \"" + *text + "\", not an easing like OutQuad");
    return *this;
}

FieldList& FieldList::Text(const char* name, std::string& value) {
    const std::string* text = Attribute(name);
    if (!text) return *this;
    value = *text;
    if (value.size() > 1 && value[0] == '#' && theLayouts.textById)
        if (auto id = ParseInt(std::string_view(value).substr(1))) value = theLayouts.textById(*id);
    return *this;
}

void FieldList::ChooseWord(const char* name, int& index, std::initializer_list<std::string_view> words) {
    const std::string* text = Attribute(name);
    if (!text) return;
    auto at = std::find(words.begin(), words.end(), *text);
    if (at == words.end()) return Wrong(name, "can't be \"" + *text + "\"");
    index = static_cast<int>(at - words.begin());
}

} // namespace engine
