#pragma once
#include <filesystem>
#include <functional>
#include <memory>
#include <set>
#include <unordered_map>

#include "engine/ui/FieldList.h"

namespace engine {

// Where something of a layout is written. Files are named as "ui/UIMail.xml".
struct LayoutPlace {
    std::shared_ptr<const std::string> file;
    int line = 0;
    bool operator==(const LayoutPlace&) const = default;
};

struct LayoutAttribute {
    std::string name, value;
    LayoutPlace place;
    mutable bool used = false; // somebody asked for it
};

// One element of a layout file with its styles and shared pieces already worked in.
struct LayoutElement {
    std::string kind; // a component's name, or Node
    LayoutPlace place;
    std::vector<LayoutAttribute> attributes;
    std::vector<LayoutElement> parts; // further components of the same node: <Also kind="..."/>
    std::vector<LayoutElement> children;
    bool ownScope = false;  // a file of its own: ids inside are seen by this element's components only
    bool fromStyle = false; // came with the parent's style: likewise

    const std::string* Find(std::string_view name) const;
    void Set(const LayoutAttribute& attribute);
};

// Screens as data: `content/ui/UIMailInfo.xml` gives the tree, the places, the pictures and the texts; the class of
// the same name gives the behaviour.
//
//     <UIMailInfo anim="scale">
//       <Node id="mainPanel" size="940 1240" style="window">
//         <Label  id="titleText"   top="48" size="760 80" style="heading" text="#83"/>
//         <Button id="closeButton" top="24" right="24" style="close"/>
//         <Use    id="rewardIcon"  file="widgets/RewardSlot" center="0 80"/>
//       </Node>
//     </UIMailInfo>
//
// An element makes a node with the component it is named after (none for Node); `picture` on any element adds an
// Image, <Also kind="..."/> a further component. Place: `size`, then `left` `right` `top` `bottom` as distances from
// the parent's edges (both sides: it stretches), `inset` for all four at once, `center` as an offset from the middle;
// `pivot`, `scale`, `rotation`. Look: `style`, `alpha`, `order`, `clips`, `active`, `touchable`. `id` names it for the
// class; the same id several times makes a list. Everything else goes to the components; where a field wants another
// node, its attribute may name that node's id.
class Layouts {
public:
    // The folder that holds styles.xml and the layout files; reads the styles.
    void Open(const std::filesystem::path& folder);
    // Layout files that are not found there are looked for here.
    void AddFolder(const std::filesystem::path& more) { folders.push_back(more); }

    // A layout that doesn't lie in a folder, such as the template of a downloaded effect.
    void Provide(const std::string& file, std::string xml) {
        files.erase(file);
        provided[file] = std::move(xml);
    }

    // Builds the file's tree below `parent`. Every mistake is one error that names file, line and field, and the rest
    // still stands. A file that can't be read gives an empty node.
    Node& Build(const std::string& file, Node& parent);
    // The same, as the component the file's root is named after.
    template <class T>
    T& Build(const std::string& file, Node& parent) {
        return Build(file, parent).GetOrAdd<T>();
    }
    // The file that is named after a class. If the program asks for it anywhere, Check tells when it is missing.
    template <class T>
    static const std::string& FileOf() {
        return fileOf<T>;
    }
    std::vector<std::string> Files() const;
    // Reads every file as Build does, for its mistakes alone: nothing is started.
    void Check();

    // Set by the game: a text by its id.
    std::function<std::string(int)> textById;
    // Set while layouts are checked: whether there is such a thing, as "text/12" or "ui/button_green". Then names are
    // looked up only, and fields keep their defaults.
    std::function<bool(const std::string& thing)> isThere;
    int errors = 0; // so far, for tests
    // Each mistake is told once. `attribute`: the one that is wrong, or the kind of thing that is missing.
    void Report(const LayoutElement& where, std::string_view attribute, const std::string& what);

private:
    static std::set<std::string>& Needed();
    template <class T>
    static inline const std::string& fileOf = *Needed().emplace(TypeName<T>()).first;

    // None when there is no such file, or when it is being read: it uses itself.
    const LayoutElement* Read(const std::string& file);
    void ApplyStyle(LayoutElement& element, const std::string& names);

    std::vector<std::filesystem::path> folders;
    std::unordered_map<std::string, std::unique_ptr<LayoutElement>> files;
    std::unordered_map<std::string, std::string> provided; // as text
    std::unordered_map<std::string, LayoutElement> styles;
    std::set<std::string> told;
    friend class LayoutParser;
};

extern Layouts theLayouts;

} // namespace engine
