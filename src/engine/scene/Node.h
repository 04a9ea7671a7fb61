#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Component.h"

namespace engine {

class Graphic;

// An object of the scene: a rectangle in a tree, with components that give it behaviour. Parents own their children,
// nodes their components. World units are canvas units, the origin is the canvas's centre, y runs up.
//
// A node's place: its anchors are two points of the parent's rectangle (0..1). `position` leads from the anchors (at
// the pivot's share between them) to the node's pivot; `sizeDelta` is added to the distance between the anchors.
// With both anchors the same, sizeDelta is simply the size.
class Node final : public Mortal {
public:
    explicit Node(std::string name);
    ~Node() override;

    std::string name;

    // The tree.
    Node* Parent() const { return parent; }
    const std::vector<std::unique_ptr<Node>>& Children() const { return children; }
    Node& AddChild(std::string name);
    void SetParent(Node& newParent, bool keepWorldPlace = true);
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    void SetAsFirstSibling() { SetSiblingIndex(0); }
    void SetAsLastSibling() { SetSiblingIndex(1 << 30); }
    // A node below this one by its name, at any depth; none when there is no such node.
    Node* Find(std::string_view childName) const;
    bool IsBelow(const Node& other) const;

    // An inactive node and all below it are not drawn, not touched, not updated, and their tasks end.
    bool Active() const { return active; }
    bool ActiveInTree() const { return activeInTree; }
    void SetActive(bool on);

    // Takes effect at the end of the frame, or that many seconds later.
    void Destroy();
    void DestroyAfter(float seconds);
    bool Doomed() const { return doomed; }

    // Components. Get finds the first that is a T or derived from it.
    template <class T, class... Args>
    T& Add(Args&&... args) {
        T& added = AddUncreated<T>(std::forward<Args>(args)...);
        Create(added);
        return added;
    }
    // For layout files: the component's creation step follows once the whole tree stands.
    template <class T, class... Args>
    T& AddUncreated(Args&&... args) {
        auto made = std::make_unique<T>(std::forward<Args>(args)...);
        T& added = *made;
        Attach(std::move(made), Component::HooksOf<T>());
        return added;
    }
    template <class T>
    T* Get() const {
        for (auto& component : components)
            if (T* found = dynamic_cast<T*>(component.get())) return found;
        return nullptr;
    }
    template <class T>
    T& GetOrAdd() {
        T* found = Get<T>();
        return found ? *found : Add<T>();
    }
    // This node or the nearest above that has one.
    template <class T>
    T* GetInParents() const {
        for (const Node* at = this; at; at = at->parent)
            if (T* found = at->Get<T>()) return found;
        return nullptr;
    }
    // This node and all below in order.
    template <class T>
    T* GetBelow(bool inactiveToo = true) const {
        std::vector<T*> found;
        Collect(found, inactiveToo, true);
        return found.empty() ? nullptr : found[0];
    }
    template <class T>
    std::vector<T*> AllBelow(bool inactiveToo = true) const {
        std::vector<T*> found;
        Collect(found, inactiveToo, false);
        return found;
    }
    const std::vector<std::unique_ptr<Component>>& Components() const { return components; }

    // All components here hear it; see Component::Told.
    void Tell(const std::string& message);

    // Place.
    Vec2 Position() const { return position; }
    void SetPosition(Vec2 fromAnchors);
    // From the parent's pivot to this one's.
    Vec2 LocalPosition() const;
    void SetLocalPosition(Vec2 local);
    Vec2 WorldPosition() const;
    void SetWorldPosition(Vec2 world);
    Vec2 Scale() const { return scale; }
    void SetScale(Vec2 newScale);
    void SetScale(float both) { SetScale({both, both}); }
    float Rotation() const { return rotation; } // degrees against the clock
    void SetRotation(float degrees);
    Vec2 AnchorMin() const { return anchorMin; }
    Vec2 AnchorMax() const { return anchorMax; }
    void SetAnchors(Vec2 min, Vec2 max);
    Vec2 Pivot() const { return pivot; }
    void SetPivot(Vec2 newPivot);
    Vec2 SizeDelta() const { return sizeDelta; }
    void SetSizeDelta(Vec2 delta);
    Vec2 Size() const;
    // Makes the rectangle this large whatever the anchors.
    void SetSize(Vec2 size);
    void SetWidth(float width) { SetSize({width, Size().y}); }
    void SetHeight(float height) { SetSize({Size().x, height}); }
    // In the node's own plane: the pivot is the origin.
    Rect LocalRect() const;
    // The upright box around it in the world.
    Rect WorldRect() const;
    const Affine& World() const;

    // Looks of the whole subtree.
    float alpha = 1;
    bool touchable = true; // false: touches pass through the subtree
    bool clips = false;    // children are cut to the rectangle
    int sortingOrder = 0;  // above 0: drawn over everything of a lower order, wherever it stands in the tree

    // Whether a component here answers touches, or drags.
    static bool TakesPointer(const Node& node) { return node.hooksHere & Component::hookPointer; }
    static bool TakesDrags(const Node& node) { return node.hooksHere & Component::hookDrag; }

    // For the engine and its widgets: calls that hook of the components here.
    void TellResized();
    void TellChildrenChanged();

private:
    friend class Component;
    friend class Stage;
    friend class LayoutLoader;
    friend class Graphic;

    template <class T>
    void Collect(std::vector<T*>& found, bool inactiveToo, bool one) const {
        for (auto& component : components)
            if (T* match = dynamic_cast<T*>(component.get())) {
                found.push_back(match);
                if (one) return;
            }
        for (auto& child : children)
            if (inactiveToo || child->active) {
                child->Collect(found, inactiveToo, one);
                if (one && !found.empty()) return;
            }
    }
    void Attach(std::unique_ptr<Component> component, unsigned hooks);
    void Create(Component& component);
    void EnableHere();
    void RefreshActive();
    void Moved() const; // this place and all below must be worked out anew
    void Resolve() const;
    void TearDown(); // hooks of the end, before memory goes

    Node* parent = nullptr;
    std::vector<std::unique_ptr<Node>> children;
    std::vector<std::unique_ptr<Component>> components;
    std::vector<Graphic*> graphics;
    bool active = true, activeInTree = false, doomed = false;

    Vec2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f};
    Vec2 position, sizeDelta, scale{1, 1};
    float rotation = 0;

    mutable bool stale = true; // whoever is stale has only stale nodes below
    mutable Vec2 size, localPosition;
    mutable Affine world;
    unsigned hooksHere = 0;
};

} // namespace engine
