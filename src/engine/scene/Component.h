#pragma once
#include <string>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/task/Task.h"

namespace engine {

class FieldList;
class Node;

// A finger or the mouse, in world (canvas) units.
struct Pointer {
    int id = 0;
    Vec2 position;
    Vec2 delta;   // since the last event of this pointer
    Vec2 pressed; // where it went down
    Vec2 speed;   // when it lifts: units a second over the last tenth; none after a rest
};

// What a node can do. Override the hooks you need; only those are ever called.
//
// Order of life: Fields, Created (children before parents, inactive ones too), Enabled, Started (before the first
// frame), then Update and LateUpdate each frame, Disabled, Destroyed.
class Component : public Mortal {
public:
    Node& GetNode() const { return *node; }
    // Filled from the layout file; see FieldList.
    virtual void Fields(FieldList&) {}

    virtual void Created() {}
    virtual void Enabled() {}
    virtual void Started() {}
    virtual void Update() {}
    virtual void LateUpdate() {}
    virtual void Disabled() {}
    virtual void Destroyed() {}

    virtual void Resized() {}         // the node's rectangle has another size
    virtual void ChildrenChanged() {} // a child came, went, moved in order, was switched or changed its size
    virtual void AppPaused(bool) {}
    virtual void AppFocused(bool) {}
    virtual void AppQuit() {}
    virtual void SceneLoaded(const std::string&) {}

    // A touch goes to the top graphic under it that takes touches, or to the nearest node above that with one of
    // these hooks. Order of a tap: down, up, click. A drag starts after a few units of way; then no click follows.
    virtual void PointerDown(const Pointer&) {}
    virtual void PointerUp(const Pointer&) {}
    virtual void PointerClick(const Pointer&) {}
    virtual void DragBegin(const Pointer&) {}
    virtual void Drag(const Pointer&) {}
    virtual void DragEnd(const Pointer&) {}
    // A finger comes down on what it could drag. True: that was on its way, and stands still now; the finger presses
    // nothing.
    virtual bool Caught() { return false; }
    // The wheel turned over it, by so many units to the right and down. False: that doesn't move it, and the nodes
    // above are asked.
    virtual bool Wheeled(Vec2) { return false; }

    // A word from a clip's event or from another component, by a name that the layout file gives; see Node::Tell.
    virtual void Told(const std::string&) {}

    // Runs a task of this component up to its first wait. It ends with the component or when that is switched off.
    TaskHandle Start(Task task);
    void StopTasks();

    bool ActiveInTree() const;
    // The node and its parents by name, for messages.
    std::string Path() const;

protected:
    Component() = default;

private:
    friend class Node;
    friend class Stage;
    friend class LayoutLoader;

    enum Hook : unsigned {
        hookUpdate = 1,
        hookLateUpdate = 2,
        hookResized = 4,
        hookChildren = 8,
        hookPointer = 16,
        hookDrag = 32,
        hookApp = 64
    };
    // Which hooks T overrides, found when it is added, so that the others cost nothing.
    template <class T>
    static constexpr unsigned HooksOf();

    Node* node = nullptr;
    unsigned hooks = 0;
    bool created = false, enabled = false, started = false;
};

template <class T>
constexpr unsigned Component::HooksOf() {
    unsigned found = 0;
    auto check = [&](auto own, auto base, unsigned hook) {
        if (!std::is_same_v<decltype(own), decltype(base)>) found |= hook;
    };
    check(&T::Update, &Component::Update, hookUpdate);
    check(&T::LateUpdate, &Component::LateUpdate, hookLateUpdate);
    check(&T::Resized, &Component::Resized, hookResized);
    check(&T::ChildrenChanged, &Component::ChildrenChanged, hookChildren);
    check(&T::PointerDown, &Component::PointerDown, hookPointer);
    check(&T::PointerUp, &Component::PointerUp, hookPointer);
    check(&T::PointerClick, &Component::PointerClick, hookPointer);
    check(&T::DragBegin, &Component::DragBegin, hookDrag);
    check(&T::Drag, &Component::Drag, hookDrag);
    check(&T::DragEnd, &Component::DragEnd, hookDrag);
    check(&T::AppPaused, &Component::AppPaused, hookApp);
    check(&T::AppFocused, &Component::AppFocused, hookApp);
    check(&T::AppQuit, &Component::AppQuit, hookApp);
    check(&T::SceneLoaded, &Component::SceneLoaded, hookApp);
    return found;
}

} // namespace engine
