/*
 * Turns XML layouts into trees of nodes. Read parses a file once into LayoutElements, with styles
 * and Use files already worked in, and keeps the result. Build walks that tree with a
 * LayoutLoader, which adds and places nodes, adds their components and lets these read their
 * attributes through a FieldList; the components are created only when the whole tree stands. Open
 * comes before Read, because it loads the styles and empties the cache. Mistakes are reported with
 * file and line, and building goes on.
 */
#include "engine/ui/Layouts.h"

#include <pugixml.hpp>
#include <sstream>

#include "engine/base/Guard.h"
#include "engine/base/Log.h"
#include "engine/scene/Stage.h"
#include "engine/store/Files.h"
#include "engine/text/Markup.h"
#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"
#include "engine/ui/Image.h"

namespace engine {

Layouts theLayouts;

// Asking has an effect: it marks the attribute as used, even on a const element, and
// CheckAttributes later reports those that stayed unmarked.
const std::string* LayoutElement::Find(std::string_view name) const {
    for (const LayoutAttribute& attribute : attributes)
        if (attribute.name == name) {
            attribute.used = true;
            return &attribute.value;
        }
    return nullptr;
}

// Replaces the whole attribute with its place, so the last one to set a name wins and Report
// points to where that value was written.
void LayoutElement::Set(const LayoutAttribute& attribute) {
    auto old = std::ranges::find(attributes, attribute.name, &LayoutAttribute::name);
    if (old != attributes.end())
        *old = attribute;
    else
        attributes.push_back(attribute);
}

// Points at the attribute's own place if the element has one of that name, else at the element. An
// attribute taken from a style keeps its place in the style, so the two can differ.
void Layouts::Report(const LayoutElement& where, std::string_view attribute, const std::string& what) {
    auto text = [](const LayoutPlace& place) { return *place.file + ":" + std::to_string(place.line); };
    auto known = std::ranges::find(where.attributes, attribute, &LayoutAttribute::name);
    const LayoutPlace& place = known == where.attributes.end() ? where.place : known->place;
    std::string line = text(place) + ": " + std::string(attribute) + ": " + what;
    // Checked before the user's place is added: a bad value in a style that fifty elements share
    // gives one message and one error, not fifty.
    if (!told.insert(line).second) return;
    // What a style says is wrong for somebody.
    if (place != where.place) line += ", in " + text(where.place);
    ++errors;
    Error(line);
}

// Reading: files to elements, with styles and shared pieces worked in once.

class LayoutParser {
public:
    // Keeps the text, since LineAt counts lines in it later. Moving the string out leaves the
    // optional itself filled, so the test of `xml` below still tells an unreadable file from
    // broken XML. After a failure Root gives an empty node, which Element turns into a bare Node.
    LayoutParser(Layouts& layouts, const std::string& file, std::optional<std::string> xml)
        : layouts(layouts), name(std::make_shared<std::string>(file)), text(std::move(xml).value_or("")) {
        result = document.load_buffer(text.data(), text.size());
        if (!result)
            layouts.Report({.kind = {}, .place = {name, LineAt(result.offset)}}, "XML",
                           xml ? result.description() : "can't be read");
    }

    pugi::xml_node Root() const { return result ? document.document_element() : pugi::xml_node(); }

    // Works from the weakest source to the strongest: the shared file of a Use, then the styles,
    // then the attributes written here. With size 10 in the shared file, 20 in the style and 30 on
    // the element, 30 holds.
    LayoutElement Element(pugi::xml_node node) {
        const LayoutPlace place{name, LineAt(node.offset_debug())};
        LayoutElement element{.kind = node ? node.name() : "Node", .place = place}; // none: a broken file
        std::string style = node.attribute("style").value();
        if (element.kind == "Use") {
            std::string file = node.attribute("file").value();
            // Null also while that file is still being read, which is the case when it uses
            // itself, directly or through others.
            const LayoutElement* shared = layouts.Read(file);
            if (!shared) {
                layouts.Report(element, "file", "there is no layout '" + file + "' that could be used here");
                return element.kind = "Node", element;
            }
            // A copy, because styles and attributes are worked into it below and the kept element
            // must stay as it was read for the next Use. The place becomes that of the Use, so
            // messages lead to the user.
            element = *shared;
            element.ownScope = true;
            element.place = place;
        }
        layouts.ApplyStyle(element, style);
        for (pugi::xml_attribute attribute : node.attributes()) {
            std::string key = attribute.name();
            // Both have done their work by now; left in, they would be reported as attributes that
            // no component reads. On other kinds `file` is an ordinary attribute.
            if (key == "style" || (key == "file" && std::string_view(node.name()) == "Use")) continue;
            element.Set({key, attribute.value(), place});
        }
        for (pugi::xml_node child : node.children()) {
            if (child.type() != pugi::node_element) continue;
            LayoutElement inner = Element(child);
            // An Also becomes one more component of the same node instead of a child. Find marks
            // `kind` as used, so that it isn't reported.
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
    int LineAt(ptrdiff_t offset) const {
        size_t end = std::min(static_cast<size_t>(std::max<ptrdiff_t>(offset, 0)), text.size());
        return 1 + static_cast<int>(std::count(text.begin(), text.begin() + static_cast<ptrdiff_t>(end), '\n'));
    }

    Layouts& layouts;
    std::shared_ptr<const std::string> name;
    std::string text;
    pugi::xml_document document;
    pugi::xml_parse_result result;
};

// Starts afresh with this one folder. Elements that Read returned earlier die with the cache, so
// no pointer to them may be kept across this call.
void Layouts::Open(const std::filesystem::path& folder) {
    folders = {folder};
    files.clear();
    styles.clear();
    told.clear();
    LayoutParser parser(*this, (folder.filename() / "styles.xml").generic_string(), ReadFile(folder / "styles.xml"));
    // A style is an element without a kind: attributes and children that others take over.
    for (pugi::xml_node node : parser.Root().children()) {
        if (node.type() != pugi::node_element) continue;
        if (node.name() != std::string_view("Style")) {
            Report(parser.Element(node), node.name(), "only a Style can stand here");
            continue;
        }
        std::string name = node.attribute("name").value(), base = node.attribute("base").value();
        // Name and base describe the style itself; left in, they would be handed on to each
        // element that takes it. The base goes on as a `style` attribute, so Element works it in
        // first and the style's own attributes win. ApplyStyle finds only styles read so far,
        // hence a base must stand above those that build on it.
        node.remove_attribute("name");
        node.remove_attribute("base");
        if (!base.empty()) node.append_attribute("style") = base.c_str();
        LayoutElement style = parser.Element(node);
        // Ids in these children will belong to the element that takes the style, so two elements
        // with the same style keep their nodes apart.
        for (LayoutElement& child : style.children) child.fromStyle = true;
        styles[name] = std::move(style);
    }
}

// Names are separated by blanks and applied in turn: with "a b" the attributes of b win over those
// of a. Children go in front each time, so those of b come first, then those of a, then the ones
// the element had. An unknown name is reported and skipped.
void Layouts::ApplyStyle(LayoutElement& element, const std::string& names) {
    std::istringstream list(names);
    for (std::string name; list >> name;) {
        auto found = styles.find(name);
        if (found == styles.end()) {
            Report(element, "style", "there is no style '" + name + "'");
            continue;
        }
        for (const LayoutAttribute& attribute : found->second.attributes) element.Set(attribute);
        const LayoutElement& style = found->second;
        element.children.insert(element.children.begin(), style.children.begin(), style.children.end());
        element.parts.insert(element.parts.end(), style.parts.begin(), style.parts.end());
    }
}

const LayoutElement* Layouts::Read(const std::string& file) {
    // The null entry marks the file as being read. If a Use inside leads back to it, the inner
    // call finds the mark and returns null, which ends the recursion.
    auto [at, isNew] = files.try_emplace(file);
    if (!isNew) return at->second.get();
    std::string name = file + ".xml";
    std::optional<std::string> text;
    if (auto given = provided.find(file); given != provided.end()) text = given->second;
    // Goes through to the end, so the last folder that has the file wins, and a file in a folder
    // wins over a provided text.
    for (auto& folder : folders)
        if (std::filesystem::exists(folder / (file + ".xml"))) {
            name = (folder.filename() / (file + ".xml")).generic_string();
            text = ReadFile(folder / (file + ".xml"));
        }
    if (!text) {
        // Takes the mark away again; otherwise a later call would take the missing file for one
        // still being read and not look for it.
        files.erase(file);
        return nullptr;
    }
    LayoutParser parser(*this, name, std::move(text));
    auto element = std::make_unique<LayoutElement>(parser.Element(parser.Root()));
    // Looked up anew, because files read in between may have added entries of their own. The map
    // owns the element through a pointer, so it stays in place as the map grows.
    return (files[file] = std::move(element)).get();
}

// Gives names in the form that Read takes: relative to the folder and without extension, as
// "menu/shop" for menu/shop.xml.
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
    // A list and not a map, since an id may occur more than once; NodesOf hands out all nodes that
    // match.
    std::vector<std::pair<std::string, Node*>> ids;
    LayoutScope* outer;
    Node* spare = nullptr; // holds what stands in for missing fields
};

namespace {
std::vector<float> Floats(const std::string& text) {
    std::vector<float> numbers;
    std::istringstream words(text);
    // A word that is no number becomes NAN and keeps its position, so "1 x" still counts as two
    // and callers can refuse it.
    for (std::string word; words >> word;) numbers.push_back(ParseFloat(word).value_or(NAN));
    return numbers;
}
} // namespace

class LayoutLoader {
public:
    // Children are built before the components read their fields, because NodesOf can find only
    // ids that are already registered. A component therefore sees what lies below it and what was
    // built earlier, but not a sibling that comes later in the file.
    Node& Build(const LayoutElement& element, Node& parent, LayoutScope& outer) {
        const std::string* id = element.Find("id");
        const std::string* name = element.Find("name");
        Node& node = parent.AddChild(name ? *name : id ? *id : element.kind);
        Flag(element, "active", node.active);
        if (!top) {
            // Off until it is whole, so that nothing starts half-made.
            top = &node;
            topActive = std::exchange(node.active, false);
        }
        node.RefreshActive();
        // The node's own id goes to the scope around it, where parents and siblings look. Only ids
        // of children from a Use or a style go to the inner one.
        if (id) outer.ids.emplace_back(*id, &node);
        Place(element, node);

        // Held by pointer: inner scopes refer to outer ones, and these must not move when the
        // vector grows.
        LayoutScope& inner = *scopes.emplace_back(std::make_unique<LayoutScope>(&outer));
        std::vector<std::pair<Component*, const LayoutElement*>> made;
        bool hasImage = element.kind == "Image";
        if (element.kind != "Node" && element.kind != "Style") Make(element, element, node, made);
        for (const LayoutElement& part : element.parts) Make(part, part, node, made);
        // A picture on another kind of element adds an Image to the same node. It reads the same
        // attributes, so a Label with a picture shares its `color` with it.
        if (!hasImage && element.Find("picture")) made.emplace_back(&node.AddUncreated<Image>(), &element);

        for (const LayoutElement& child : element.children)
            Build(child, node, element.ownScope || child.fromStyle ? inner : outer);
        for (auto& [component, source] : made) {
            FieldList fields(*component, *source, inner);
            Guard(component, "Fields", [&] { component->Fields(fields); });
        }
        // Must follow the Fields calls, as an attribute counts as used only after somebody has
        // asked for it.
        CheckAttributes(element);
        for (const LayoutElement& part : element.parts) CheckAttributes(part);
        // Added after the children's components, so that Finish creates from the leaves up to the
        // top.
        for (auto& [component, source] : made) created.push_back(component);
        return node;
    }

    // Needs a Build before it, which sets `top`. The node gets its own active state back last,
    // when all components are created.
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
            theLayouts.Report(where, element.kind, "there is no such component");
    }

    static void CheckAttributes(const LayoutElement& element) {
        for (const LayoutAttribute& attribute : element.attributes)
            if (!attribute.used) theLayouts.Report(element, attribute.name, element.kind + " has no such attribute");
    }

    static void Flag(const LayoutElement& element, const char* name, bool& value) {
        const std::string* text = element.Find(name);
        if (!text) return;
        if (*text != "true" && *text != "false")
            return theLayouts.Report(element, name, "'" + *text + "' is not true or false");
        value = *text == "true";
    }

    static void Place(const LayoutElement& element, Node& node) {
        auto numbers = [&](const char* name, size_t count) -> std::vector<float> {
            const std::string* text = element.Find(name);
            if (!text) return {};
            std::vector<float> values = Floats(*text);
            // One number serves for all: size "50" means 50 by 50.
            if (values.size() == 1 && count > 1) values.resize(count, values[0]);
            bool good = values.size() == count &&
                        std::none_of(values.begin(), values.end(), [](float v) { return std::isnan(v); });
            if (good) return values;
            theLayouts.Report(element, name, "'" + *text + "' is not " + std::to_string(count) + " numbers");
            return {};
        };
        Vec2 size, middle, pivot{0.5f, 0.5f};
        if (auto v = numbers("size", 2); !v.empty()) size = {v[0], v[1]};
        if (auto v = numbers("center", 2); !v.empty()) middle = {v[0], v[1]};
        if (auto v = numbers("pivot", 2); !v.empty()) pivot = {v[0], v[1]};
        std::optional<float> left, top, right, bottom;
        // Read before the single sides, so that these can override it: inset "10" with left "30"
        // gives 30 on the left and 10 elsewhere.
        if (const std::string* fill = element.Find("inset")) {
            std::vector<float> v = Floats(*fill);
            if (v.size() == 1) v.resize(4, v[0]);
            if (v.size() == 4)
                left = v[0], top = v[1], right = v[2], bottom = v[3];
            else
                theLayouts.Report(element, "inset", "'" + *fill + "' is not 1 or 4 numbers");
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
            // The position is that of the pivot, which lies `share` of the way along the node.
            // Stretched: low 10, high 30 and share 0.5 give position 10 - 40 * 0.5 = -10 and delta
            // -40. The size on this axis isn't used then.
            if (low && high) return {0, 1, *low - (*low + *high) * share, -*low - *high};
            // With one distance the anchors sit at that side and the size holds. For extent 100
            // and share 0.5, low 10 gives position 60, and high 10 gives -10 - 50 = -60 from the
            // other side.
            if (low) return {0, 0, *low + extent * share, extent};
            if (high) return {1, 1, -*high - extent * (1 - share), extent};
            // `center` means the middle of the node whatever its pivot is: offset 20, extent 100
            // and share 0 put the pivot at 20 - 50 = -30.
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
        Flag(element, "clips", node.clips);
        Flag(element, "touchable", node.touchable);
    }

    std::vector<std::unique_ptr<LayoutScope>> scopes;
    std::vector<Component*> created;
    Node* top = nullptr;
    bool topActive = true;
};

// Returns a node in any case: for a file that can't be found it is an empty one with the file's
// name, so callers needn't test for it.
Node& Layouts::Build(const std::string& file, Node& parent) {
    const LayoutElement* element = Read(file);
    if (!element) {
        const auto name = std::make_shared<std::string>(file + ".xml");
        Report({.kind = {}, .place = {name, 1}}, "XML", "can't be read");
        return parent.AddChild(file);
    }
    LayoutLoader loader;
    LayoutScope outer(nullptr);
    Node& node = loader.Build(*element, parent, outer);
    loader.Finish();
    return node;
}

std::set<std::string>& Layouts::Needed() {
    // Made at the first call, so other files can add names while their own statics are set up, in
    // whatever order that happens.
    static std::set<std::string> needed;
    return needed;
}

// Tries out all layouts: first that each needed file exists, then that each file found can be
// built. Needs Open before it, as `folders` must not be empty.
void Layouts::Check() {
    theStage.Reset();
    for (const std::string& file : Needed())
        if (!Read(file)) {
            const auto name = std::make_shared<std::string>((folders.front().filename() / (file + ".xml")).string());
            Report({.kind = {}, .place = {name, 1}}, file, "the game opens this file, and there is none");
        }
    for (const std::string& file : Files())
        if (const LayoutElement* element = Read(file)) {
            LayoutScope outer(nullptr);
            // Without Finish, so that no component is created and the top node stays inactive; the
            // messages about attributes and fields are all that is wanted here.
            LayoutLoader().Build(*element, theStage.SceneRoot(), outer);
        }
    theStage.Reset();
}

// Fields.

namespace {
std::unordered_map<std::string, KindBase::Make>& Kinds() {
    static std::unordered_map<std::string, KindBase::Make> kinds;
    return kinds;
}
} // namespace

// The first to take a name keeps it; a second one gets false and changes nothing.
bool KindBase::Add(std::string_view name, Make make) { return Kinds().emplace(name, make).second; }

KindBase::Make KindBase::Find(const std::string& name) {
    auto found = Kinds().find(name);
    return found == Kinds().end() ? nullptr : found->second;
}

FieldList::FieldList(Component& component, const LayoutElement& element, LayoutScope& scope)
    : component(component), element(element), scope(scope) {}

// Searches from the innermost scope outwards and stops at the first that has the id, so a near
// node hides a far one. A node named by an attribute may lie anywhere in that scope. Without one,
// the nodes below the component are preferred, and the others count only if there are none. Empty
// if no scope knows the id.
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

// Gives each missing field a node of its own to refer to, under one inactive parent per scope, so
// none of them shows.
Node& FieldList::Spare() {
    if (!scope.spare) {
        scope.spare = &component.GetNode().AddChild("missing");
        scope.spare->SetActive(false);
    }
    return scope.spare->AddChild("field");
}

void FieldList::Missing(const char* id) { Wrong(id, element.kind + " needs a node with this id"); }
void FieldList::Wrong(const char* id, const std::string& why) { theLayouts.Report(element, id, why); }

const std::string* FieldList::Attribute(const char* name) { return element.Find(name); }

// Writes to `values` only if all numbers are good, so a wrong or absent attribute leaves the
// default. Callers with a local array may read it only after true.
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
        Wrong(name, "'" + *text + "' is not " + std::to_string(count) + (count > 1 ? " numbers" : " number"));
    return good;
}

FieldList& FieldList::operator()(const char* name, bool& value) {
    if (const std::string* text = Attribute(name)) {
        if (*text == "true" || *text == "false")
            value = *text == "true";
        else
            Wrong(name, "'" + *text + "' is not true or false");
    }
    return *this;
}
FieldList& FieldList::operator()(const char* name, int& value) {
    if (const std::string* text = Attribute(name)) {
        if (auto number = ParseInt(*text))
            value = *number;
        else
            Wrong(name, "'" + *text + "' is no whole number");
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
        Wrong(name, "'" + *text + "' is no colour like #4A3728");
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
    // Turning the result back into its name shows whether the word was known, as EaseNamed itself
    // returns an easing for whatever it is given.
    if (EaseName(value) != *text) Wrong(name, "'" + *text + "' is no easing like OutQuad");
    return *this;
}

FieldList& FieldList::Text(const char* name, std::string& value) {
    const std::string* text = Attribute(name);
    if (!text) return *this;
    value = TextOf(name, *text);
    return *this;
}
FieldList& FieldList::Text(const char* name, std::vector<std::string>& values) {
    // Emptied even without the attribute, so defaults in the list don't survive. Each part between
    // bars is looked up by itself: "#12|Hello" gives text 12 and then the word.
    values.clear();
    if (const std::string* text = Attribute(name))
        for (std::string_view one : Split(*text, '|')) values.push_back(TextOf(name, std::string(one)));
    return *this;
}
// "#12" stands for the text with number 12; a lone "#" or a text without it is taken literally.
// Without `textById`, or with no valid number, the raw text is returned.
std::string FieldList::TextOf(const char* name, const std::string& text) {
    if (!text.starts_with('#') || text.size() == 1) return text;
    const std::string number = text.substr(1);
    const std::optional<int> id = ParseInt(number);
    if (!id || (theLayouts.isThere && !theLayouts.isThere("text/" + number))) Wrong(name, "there is no text " + text);
    return id && theLayouts.textById ? theLayouts.textById(*id) : text;
}

FieldList& FieldList::Name(const char* name, std::string& value, std::string_view thing) {
    const std::string* text = Attribute(name);
    if (!text) return *this;
    // Without `isThere` the name is simply stored. With it the words are only checked and `value`
    // stays as it was, so the caller loads nothing.
    if (!theLayouts.isThere) return value = *text, *this;
    std::istringstream words(*text);
    for (std::string word; words >> word;) {
        // Leaves what follows the first equals sign: "on=coin" becomes "coin". Without one, find
        // gives npos, which plus 1 is 0, and nothing is erased.
        word.erase(0, word.find('=') + 1);
        // `thing` must contain the braces, as replace throws without them. Image's "ui/{}" with
        // "coin" asks for "ui/coin".
        if (std::string wanted(thing); !theLayouts.isThere(wanted.replace(wanted.find("{}"), 2, word)))
            Wrong(name, "there is no '" + word + "'");
    }
    return *this;
}

// The result is the word's position, so the order of the list carries the meaning: in "left center
// right", "right" gives 2. An unknown word leaves `index` as it is, and the message names all
// choices.
void FieldList::ChooseWord(const char* name, int& index, std::initializer_list<std::string_view> words) {
    const std::string* text = Attribute(name);
    if (!text) return;
    auto at = std::find(words.begin(), words.end(), *text);
    if (at == words.end()) {
        std::string all;
        for (std::string_view word : words) all += " " + std::string(word);
        return Wrong(name, "'" + *text + "' is none of:" + all);
    }
    index = static_cast<int>(at - words.begin());
}

} // namespace engine
