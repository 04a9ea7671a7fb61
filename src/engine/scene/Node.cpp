/*
 * Keeps a tree of rectangles with their components. Setters store a node's layout inputs and mark
 * its subtree stale; getters go through Resolve, which works out the parent first and caches size
 * and world transform. Activity is cached the same way in activeInTree and pushed down by
 * RefreshActive, which calls the enabling and disabling hooks. Loops that run hooks go by index,
 * because a hook may add components or children. Destroy merely queues the node with the stage,
 * which later calls TearDown and frees it.
 */
#include "engine/scene/Node.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Guard.h"
#include "engine/scene/Stage.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Graphic.h"

namespace engine {

Node::Node(std::string name) : name(std::move(name)) {}

Node::~Node() {
    Die();
    // From the last child to the first, each before its components' memory goes.
    while (!children.empty()) children.pop_back();
    while (!components.empty()) components.pop_back();
}

Node& Node::AddChild(std::string childName) {
    // The reference outlives later growth of the vector, which moves the owning pointers and not
    // the nodes.
    Node& child = *children.emplace_back(std::make_unique<Node>(std::move(childName)));
    child.parent = this;
    child.activeInTree = activeInTree;
    TellChildrenChanged();
    return child;
}

void Node::SetParent(Node& newParent, bool keepWorldPlace) {
    // IsBelow counts the node itself, so neither the node nor anything under it can become its
    // parent, which would close a loop. The root has no owner to be taken from.
    if (&newParent == parent || newParent.IsBelow(*this) || !parent) return;
    Vec2 where = WorldPosition();
    Node& old = *parent;
    auto at = std::find_if(old.children.begin(), old.children.end(), [&](auto& child) { return child.get() == this; });
    // Holds the ownership while the emptied slot is erased; otherwise the erase would delete this
    // node.
    auto self = std::move(*at);
    old.children.erase(at);
    parent = &newParent;
    newParent.children.push_back(std::move(self));
    // The new parent may be stale, and nothing below a stale node may count as fresh.
    Moved();
    if (keepWorldPlace) SetWorldPosition(where);
    RefreshActive();
    old.TellChildrenChanged();
    newParent.TellChildrenChanged();
}

int Node::SiblingIndex() const {
    if (!parent) return 0;
    for (size_t i = 0; i < parent->children.size(); ++i)
        if (parent->children[i].get() == this) return static_cast<int>(i);
    return 0;
}

// Out-of-range indices are clamped, so 1 << 30 means last. With A B C D, moving 1 to 3 rotates B C
// D into C D B; moving 3 to 1 gives A D B C.
void Node::SetSiblingIndex(int index) {
    if (!parent) return;
    auto& all = parent->children;
    int from = SiblingIndex(), to = std::clamp(index, 0, static_cast<int>(all.size()) - 1);
    if (from == to) return;
    if (from < to)
        std::rotate(all.begin() + from, all.begin() + from + 1, all.begin() + to + 1);
    else
        std::rotate(all.begin() + to, all.begin() + from, all.begin() + from + 1);
    parent->TellChildrenChanged();
}

// Depth first: a match deep under the first child wins over a direct second child of that name.
// The node itself is not tested.
Node* Node::Find(std::string_view childName) const {
    for (auto& child : children) {
        if (child->name == childName) return child.get();
        if (Node* deeper = child->Find(childName)) return deeper;
    }
    return nullptr;
}

bool Node::IsBelow(const Node& other) const {
    for (const Node* at = this; at; at = at->parent)
        if (at == &other) return true;
    return false;
}

void Node::SetActive(bool on) {
    if (active == on) return;
    active = on;
    RefreshActive();
    if (parent) parent->TellChildrenChanged();
}

void Node::RefreshActive() {
    // Without a parent, only the stage's root can be active; a detached node stays inactive.
    bool now = active && (parent ? parent->activeInTree : this == &theStage.Root());
    // Nodes below depend on this value and their own flag, so with no change here there is nothing
    // to pass down.
    if (now == activeInTree) return;
    activeInTree = now;
    if (now) {
        Moved();
        EnableHere();
    } else {
        for (size_t i = 0; i < components.size(); ++i) {
            Component& component = *components[i];
            component.StopTasks();
            // The flag falls before the hook runs, so a nested switch does not call Disabled
            // twice.
            if (std::exchange(component.enabled, false)) Guard(&component, "Disabled", [&] { component.Disabled(); });
        }
    }
    // A hook may have switched this node again: the children then follow that.
    for (size_t i = 0; i < children.size(); ++i) children[i]->RefreshActive();
}

void Node::EnableHere() {
    // Stops as soon as an Enabled hook switches the node off.
    for (size_t i = 0; i < components.size() && activeInTree; ++i) {
        Component& component = *components[i];
        // Makes the call repeatable: Create runs it for the whole node whenever one component is
        // added.
        if (!component.created || component.enabled) continue;
        component.enabled = true;
        Guard(&component, "Enabled", [&] { component.Enabled(); });
        if (!component.started) theStage.AwaitStart(component);
    }
}

// hooksHere gathers the hook bits of all components here, so a tell or a draw can rule out the
// node with one test.
void Node::Attach(std::unique_ptr<Component> component, unsigned hooks) {
    component->node = this;
    component->hooks = hooks;
    hooksHere |= hooks;
    if (auto* graphic = dynamic_cast<Graphic*>(component.get())) graphics.push_back(graphic);
    components.push_back(std::move(component));
}

// Created runs even on an inactive node; Enabled then waits until RefreshActive finds the node
// active.
void Node::Create(Component& component) {
    if (std::exchange(component.created, true)) return;
    theStage.Watch(component);
    Guard(&component, "Created", [&] { component.Created(); });
    if (activeInTree) EnableHere();
}

void Node::Destroy() {
    if (std::exchange(doomed, true)) return;
    theStage.DestroyAtFrameEnd(*this);
}

// The tween changes nothing and serves as a timer whose end calls Destroy.
void Node::DestroyAfter(float seconds) {
    if (seconds <= 0)
        Destroy();
    else
        theTweens.Add(*this, seconds, [](float, bool) {}).Then([this] { Destroy(); });
}

// Children go first, so a parent's Destroyed hooks run after theirs, while the memory of the whole
// subtree still stands. Components that were never created get no Destroyed.
void Node::TearDown() {
    for (size_t i = 0; i < children.size(); ++i) children[i]->TearDown();
    for (size_t i = 0; i < components.size(); ++i) {
        Component& component = *components[i];
        component.StopTasks();
        if (std::exchange(component.created, false)) Guard(&component, "Destroyed", [&] { component.Destroyed(); });
        component.Die();
    }
    Die();
}

// Place.

void Node::Moved() const {
    // A stale node has only stale nodes below, so several setters in a row walk the subtree once.
    if (stale) return;
    stale = true;
    for (auto& child : children) child->Moved();
}

void Node::Resolve() const {
    if (!stale) return;
    Affine base;
    // Without a parent these two values are final, which is how the stage sizes the root through
    // sizeDelta.
    Vec2 newSize = sizeDelta;
    localPosition = position;
    if (parent) {
        parent->Resolve();
        base = parent->world;
        Vec2 around = parent->size, share = anchorMax - anchorMin;
        newSize = around * share + sizeDelta;
        // In a parent 1000 wide with pivot 0.5, anchors 0 to 1, pivot 0, sizeDelta -40 and
        // position 20 give a width of 960 and a pivot at 1000 * (0 + 0 - 0.5) + 20 = -480: a
        // margin of 20 on both sides.
        localPosition = around * (anchorMin + share * pivot - parent->pivot) + position;
    }
    bool resized = newSize != size;
    size = newSize;
    world = base * Affine::Placed(localPosition, rotation, scale);
    stale = false;
    // Just noted here, since getters end up in this method; the hooks run later from ArrangeNow.
    if (resized && (hooksHere & (Component::hookResized) || !graphics.empty()))
        theStage.NoteResized(const_cast<Node&>(*this));
}

void Node::SetPosition(Vec2 fromAnchors) {
    if (position == fromAnchors) return;
    position = fromAnchors;
    Moved();
}

Vec2 Node::LocalPosition() const {
    Resolve();
    return localPosition;
}

// The bracket is the share that the anchors contribute. If local is 320 and position 20, that is
// 300, so asking for 100 stores -200.
void Node::SetLocalPosition(Vec2 local) { SetPosition(local - (LocalPosition() - position)); }

Vec2 Node::WorldPosition() const {
    Resolve();
    return {world.tx, world.ty};
}

void Node::SetWorldPosition(Vec2 where) {
    if (!parent) return SetPosition(where);
    parent->Resolve();
    SetLocalPosition(parent->world.Inverse(where));
}

void Node::SetScale(Vec2 newScale) {
    if (scale == newScale) return;
    scale = newScale;
    Moved();
}

void Node::SetRotation(float degrees) {
    if (rotation == degrees) return;
    rotation = degrees;
    Moved();
}

void Node::SetAnchors(Vec2 min, Vec2 max) {
    if (anchorMin == min && anchorMax == max) return;
    anchorMin = min;
    anchorMax = max;
    Moved();
}

// The size stays the same, so no resize notice would reach the graphics although their rectangle
// shifts around the pivot.
void Node::SetPivot(Vec2 newPivot) {
    if (pivot == newPivot) return;
    pivot = newPivot;
    Moved();
    for (Graphic* graphic : graphics) graphic->Changed();
}

void Node::SetSizeDelta(Vec2 delta) {
    if (sizeDelta == delta) return;
    sizeDelta = delta;
    Moved();
    if (parent) parent->TellChildrenChanged();
}

Vec2 Node::Size() const {
    Resolve();
    return size;
}

// Takes off what the anchors already span: 960 wide with a sizeDelta of -40 spans 1000, so a
// wanted 300 stores -700.
void Node::SetSize(Vec2 wanted) { SetSizeDelta(wanted - (Size() - sizeDelta)); }

Rect Node::LocalRect() const {
    Resolve();
    return {-size.x * pivot.x, -size.y * pivot.y, size.x, size.y};
}

// Under rotation any corner can be the outermost, so all four are measured.
Rect Node::WorldRect() const {
    Rect own = LocalRect();
    Vec2 low{1e30f, 1e30f}, high{-1e30f, -1e30f};
    for (Vec2 corner :
         {Vec2{own.x, own.y}, Vec2{own.Right(), own.y}, Vec2{own.x, own.Top()}, Vec2{own.Right(), own.Top()}}) {
        Vec2 p = world(corner);
        low = {std::min(low.x, p.x), std::min(low.y, p.y)};
        high = {std::max(high.x, p.x), std::max(high.y, p.y)};
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

// Refers to the cached transform, which changes when the node is next resolved after a move; copy
// it to keep the old one.
const Affine& Node::World() const {
    Resolve();
    return world;
}

void Node::Tell(const std::string& message) {
    for (size_t i = 0; i < components.size(); ++i) {
        Component& component = *components[i];
        Guard(&component, "Told", [&] { component.Told(message); });
    }
}

void Node::TellResized() {
    for (Graphic* graphic : graphics) graphic->Changed();
    if (!(hooksHere & Component::hookResized)) return;
    for (size_t i = 0; i < components.size(); ++i) {
        Component& component = *components[i];
        if (component.created && component.hooks & Component::hookResized)
            Guard(&component, "Resized", [&] { component.Resized(); });
    }
}

void Node::TellChildrenChanged() {
    if (!(hooksHere & Component::hookChildren)) return;
    for (size_t i = 0; i < components.size(); ++i) {
        Component& component = *components[i];
        if (component.created && component.hooks & Component::hookChildren)
            Guard(&component, "ChildrenChanged", [&] { component.ChildrenChanged(); });
    }
}

} // namespace engine
