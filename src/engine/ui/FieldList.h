#pragma once
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/TypeName.h"
#include "engine/scene/Node.h"
#include "engine/tween/Ease.h"

namespace engine {

struct LayoutElement;
class LayoutScope;

// Makes a component known to layout files by the name of its class: `template class engine::Kind<UIMailInfo>;`
class KindBase {
public:
    using Make = Component& (*)(Node&);
    static Make Find(const std::string& name);

protected:
    static bool Add(std::string_view name, Make make);
};
template <class T>
class Kind : KindBase {
    static inline const bool known =
        Add(TypeName<T>(), [](Node& node) -> Component& { return node.AddUncreated<T>(); });
};

// What a layout file gives a component. In Component::Fields name each field once: pointers are found by the id of
// their node (those below the component before others), plain values come from the attributes of the component's
// element and keep their default without one.
//     f("titleText", titleText)("closeButton", closeButton).Maybe("badge", badge)("moveTime", moveTime);
class FieldList {
public:
    FieldList(Component& component, const LayoutElement& element, LayoutScope& scope);

    template <class T>
        requires std::is_base_of_v<Component, T> || std::is_same_v<Node, T>
    FieldList& operator()(const char* id, T*& field) {
        field = Take<T>(id, true);
        return *this;
    }
    // May be missing.
    template <class T>
    FieldList& Maybe(const char* id, T*& field) {
        if (T* found = Take<T>(id, false)) field = found;
        return *this;
    }
    // Every node with this id, in the file's order; at least one.
    template <class T>
    FieldList& operator()(const char* id, std::vector<T*>& fields) {
        fields.clear();
        for (Node* node : NodesOf(id)) fields.push_back(As<T>(id, node));
        if (fields.empty()) Missing(id);
        return *this;
    }
    // Any number of them, none included.
    template <class T>
    FieldList& Maybe(const char* id, std::vector<T*>& fields) {
        fields.clear();
        for (Node* node : NodesOf(id)) fields.push_back(As<T>(id, node));
        return *this;
    }
    template <class T, size_t N>
    FieldList& operator()(const char* id, std::array<T*, N>& fields) {
        std::vector<T*> found;
        (*this)(id, found);
        if (found.size() != N) Wrong(id, "needs " + std::to_string(N) + " nodes, not " + std::to_string(found.size()));
        for (size_t i = 0; i < N; ++i) fields[i] = i < found.size() ? found[i] : As<T>(id, nullptr);
        return *this;
    }

    FieldList& operator()(const char* name, bool& value);
    FieldList& operator()(const char* name, int& value);
    FieldList& operator()(const char* name, float& value);
    FieldList& operator()(const char* name, Vec2& value);
    FieldList& operator()(const char* name, Edges& value);
    FieldList& operator()(const char* name, Color& value); // #RRGGBB or #RRGGBBAA
    FieldList& operator()(const char* name, std::string& value);
    FieldList& operator()(const char* name, Ease& value); // by its name: OutBack
    // A text for the player: "#123" is the game's text of that id.
    FieldList& Text(const char* name, std::string& value);
    // Several, parted by "|".
    FieldList& Text(const char* name, std::vector<std::string>& values);
    // The name of something that lies elsewhere, or several parted by blanks, each perhaps behind a "word=". `thing`
    // says how it is looked up while layouts are checked: "ui/{}" is a picture of the interface, "layout/{}" another
    // file.
    FieldList& Name(const char* name, std::string& value, std::string_view thing);
    // One word of a list, in the enumeration's order.
    template <class Enum>
    FieldList& Choice(const char* name, Enum& value, std::initializer_list<std::string_view> words) {
        int index = static_cast<int>(value);
        ChooseWord(name, index, words);
        value = static_cast<Enum>(index);
        return *this;
    }

private:
    template <class T>
    T* Take(const char* id, bool needed) {
        std::vector<Node*> nodes = NodesOf(id);
        if (!nodes.empty()) return As<T>(id, nodes[0]);
        if (!needed) return nullptr;
        Missing(id);
        return As<T>(id, nullptr);
    }
    // A field is never left empty: behind an error stands a widget that nobody sees, so that the screen still runs.
    template <class T>
    T* As(const char* id, Node* node) {
        if constexpr (std::is_same_v<T, Node>) {
            return node ? node : &Spare();
        } else {
            if (node) {
                if (T* found = node->Get<T>()) return found;
                Wrong(id, "is of another kind");
            }
            if constexpr (std::is_abstract_v<T> || !std::is_default_constructible_v<T>)
                return nullptr;
            else
                return &Spare().AddUncreated<T>();
        }
    }
    std::vector<Node*> NodesOf(const char* id);
    Node& Spare();
    void Missing(const char* id);
    void Wrong(const char* id, const std::string& why);
    const std::string* Attribute(const char* name);
    std::string TextOf(const char* name, const std::string& text);
    void ChooseWord(const char* name, int& index, std::initializer_list<std::string_view> words);
    bool Numbers(const char* name, float* values, int count);

    Component& component;
    const LayoutElement& element;
    LayoutScope& scope;
};

} // namespace engine
