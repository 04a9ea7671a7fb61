#pragma once
#include "engine/scene/Component.h"

namespace engine {

// Base of what places its node's children: layout groups, recycling grids. Runs once a frame at the most, when a child
// or its own size changed, before anything is drawn.
class Arranger : public Component {
public:
    void Created() override { MarkDirty(); }
    void Enabled() override { MarkDirty(); }
    void Resized() override { MarkDirty(); }
    void ChildrenChanged() override {
        if (!arranging) MarkDirty();
    }

    void MarkDirty();
    // For code that reads sizes right after a change.
    void RebuildNow() {
        dirty = true;
        ArrangeIfNeeded();
    }

protected:
    virtual void Arrange() = 0;

private:
    friend class Stage;
    void ArrangeIfNeeded();
    bool dirty = false, arranging = false;
};

} // namespace engine
