/*
 * Runs the frame over one tree of nodes. Components are entered in lists of weak references when
 * created or enabled, and each entry is checked before use because its target may be gone. Drawing
 * walks the tree and also records what takes touches, so HitTest answers for the last picture.
 * Destroyed nodes wait in a queue until Bury runs at the frame's end or during a scene change.
 */
#include "engine/scene/Stage.h"

#include "engine/base/Clock.h"
#include "engine/base/Guard.h"
#include "engine/base/Log.h"
#include "engine/input/Input.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Font.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Arranger.h"
#include "engine/ui/Graphic.h"

namespace engine {

Stage theStage;

void Stage::Reset() {
    if (root) {
        // Runs while root is still set, because hooks may ask for the stage's root.
        root->TearDown();
        root.reset();
    }
    updates.clear();
    lateUpdates.clear();
    apps.clear();
    starts.clear();
    resized.clear();
    doomed.clear();
    arrangers.clear();
    touchables.clear();
    picture.Clear();

    root = std::make_unique<Node>("root");
    // Set by hand, as there is no parent to take it from, and before the children are added, since
    // AddChild copies it.
    root->activeInTree = true;
    auto fillScreen = [](Node& node) { node.SetAnchors({0, 0}, {1, 1}); };
    scene = &root->AddChild("scene");
    fillScreen(*scene);
    lasting = &root->AddChild("lasting");
    fillScreen(*lasting);
    SetScreen(screenWidth, screenHeight);
}

void Stage::Frame() {
    theInput.Deliver();
    theScenes.Step();
    // After the scene step and before the updates, so components of a new scene get Started and
    // their first Update in the same frame.
    RunStarts();
    // What is added during a frame joins in the next; the lists only grow meanwhile.
    for (size_t i = 0, count = updates.size(); i < count; ++i)
        if (Component* component = updates[i].Get(); component && component->started && component->node->activeInTree)
            Guard(component, "Update", [&] { component->Update(); });
    theTasks.Step();
    theTweens.Step(theClock.Delta());
    for (size_t i = 0, count = lateUpdates.size(); i < count; ++i)
        if (Component* component = lateUpdates[i].Get();
            component && component->started && component->node->activeInTree)
            Guard(component, "LateUpdate", [&] { component->LateUpdate(); });
    ArrangeNow();
    Draw();
    theTasks.StepFrameEnd();
    Bury();
}

void Stage::RunStarts() {
    // The size is read anew each time, so components enabled by a Started hook start in this pass
    // too.
    for (size_t i = 0; i < starts.size(); ++i) {
        Component* component = starts[i].Get();
        // Inactive ones are dropped here; EnableHere enters them again when their node comes back.
        // Switching on and off can also leave duplicates, which the started flag filters out.
        if (!component || component->started || !component->node->activeInTree) continue;
        component->started = true;
        Guard(component, "Started", [&] { component->Started(); });
    }
    starts.clear();
}

void Stage::Watch(Component& component) {
    if (component.hooks & Component::hookUpdate) updates.push_back(&component);
    if (component.hooks & Component::hookLateUpdate) lateUpdates.push_back(&component);
    if (component.hooks & Component::hookApp) apps.push_back(&component);
}

void Stage::AwaitStart(Component& component) { starts.push_back(&component); }
void Stage::DestroyAtFrameEnd(Node& node) { doomed.push_back(&node); }
void Stage::NoteResized(Node& node) { resized.push_back(&node); }

void Stage::NeedsArranging(Arranger& arranger) { arrangers.push_back(static_cast<Component*>(&arranger)); }

void Stage::ArrangeNow() {
    // Arranging changes sizes and sizes ask for arranging; a layout that never settles must not hang the frame.
    for (int round = 0; round < 16; ++round) {
        if (arrangers.empty() && resized.empty()) return;
        // Sizes come first, as their hooks may ask for arranging in this same round. Both lists
        // are taken out before use, so what the hooks add waits for the next round, or for the
        // next call after the sixteenth.
        auto changed = std::exchange(resized, {});
        for (auto& node : changed)
            if (node) node->TellResized();
        auto waiting = std::exchange(arrangers, {});
        // The deepest first: a parent needs its children's final sizes.
        std::vector<std::pair<int, Arranger*>> order;
        for (auto& component : waiting) {
            if (!component) continue;
            int depth = 0;
            for (Node* at = &component->GetNode(); at; at = at->Parent()) ++depth;
            order.emplace_back(depth, static_cast<Arranger*>(component.Get()));
        }
        // Stable, so layouts of equal depth keep the order in which they asked.
        std::stable_sort(order.begin(), order.end(), [](auto& a, auto& b) { return a.first > b.first; });
        for (auto& [depth, arranger] : order) arranger->ArrangeIfNeeded();
    }
}

void Stage::Draw() {
    picture.Clear();
    touchables.clear();
    touchClips.clear();
    laters.clear();
    DrawNode(*root, 1, true);
    // Subtrees with a higher order, found on the way; they may hold higher ones still.
    while (!laters.empty()) {
        // With orders 5 and 2 waiting, 2 is drawn first; a 3 found inside it still comes before
        // the 5. Equal orders keep the order in which they were found.
        auto next = std::min_element(laters.begin(), laters.end(), [](auto& a, auto& b) { return a.order < b.order; });
        // Copied, because DrawNode may add to laters and move its memory. The clip stack is empty
        // by now, so clipping ancestors do not cut these subtrees.
        Later later = *next;
        laters.erase(next);
        DrawNode(*later.node, later.alpha, later.touchable);
    }
}

void Stage::DrawNode(const Node& node, float alpha, bool touchable) {
    // Testing the node's own flag is enough, since the walk never gets below an inactive node.
    if (!node.active || node.scale.x == 0 || node.scale.y == 0) return;
    touchable = touchable && node.touchable;
    // Opacity multiplies downwards: 0.5 inside 0.5 shows at 0.25. At 0 the walk goes on, so
    // invisible nodes can still take touches.
    float shown = alpha * node.alpha;
    bool takes = node.hooksHere & (Component::hookPointer | Component::hookDrag);
    for (Graphic* graphic : node.graphics) {
        takes = takes || graphic->takesTouches;
        if (shown > 0 && graphic->color.a > 0) graphic->Show(picture, shown);
    }
    // Entered before the children and before the node's own clip is pushed: children lie above it,
    // and its clip limits them but not the node itself.
    if (takes && touchable)
        touchables.push_back({&node, touchClips.empty() ? Rect{} : touchClips.back(), !touchClips.empty()});
    if (node.children.empty()) return;
    if (node.clips) {
        Rect window = node.WorldRect();
        picture.PushClip(window);
        // Nested windows are intersected. A rotated node cuts to its upright box, not to its
        // turned outline.
        touchClips.push_back(touchClips.empty() ? window : Intersect(window, touchClips.back()));
    }
    for (auto& child : node.children) {
        if (child->sortingOrder > 0 && child->active)
            laters.push_back({child.get(), shown, touchable, child->sortingOrder});
        else
            DrawNode(*child, shown, touchable);
    }
    if (node.clips) {
        picture.PopClip();
        touchClips.pop_back();
    }
}

Node* Stage::HitTest(Vec2 world) const {
    // Backwards through the drawing order, so the topmost node answers first.
    for (size_t i = touchables.size(); i-- > 0;) {
        const Touchable& at = touchables[i];
        if (at.clipped && !at.clip.Contains(world)) continue;
        if (!at.node->activeInTree) continue;
        const Affine& place = at.node->World();
        // A zero determinant means the transform is flattened and has no inverse.
        if (place.a * place.d == place.b * place.c) continue;
        if (at.node->LocalRect().Contains(place.Inverse(world))) return const_cast<Node*>(at.node);
    }
    return nullptr;
}

void Stage::Bury() {
    // Nodes destroyed by the hooks below land in the fresh list and wait for the next Bury.
    auto gone = std::exchange(doomed, {});
    for (auto& ref : gone) {
        Node* node = ref.Get();
        // The reference is empty if the node already went with an ancestor. The root has no parent
        // and is never buried.
        if (!node || !node->parent) continue;
        // Touchables hold plain pointers, so they must go before the memory does, while the parent
        // links that IsBelow follows still stand.
        std::erase_if(touchables, [&](auto& at) { return at.node->IsBelow(*node); });
        // Gives active components their Disabled before Destroyed.
        node->SetActive(false);
        node->TearDown();
        Node& parent = *node->parent;
        std::erase_if(parent.children, [&](auto& child) { return child.get() == node; });
        parent.TellChildrenChanged();
    }
    auto dead = [](auto& ref) { return !ref; };
    if (gone.empty()) return;
    std::erase_if(updates, dead);
    std::erase_if(lateUpdates, dead);
    std::erase_if(apps, dead);
}

void Stage::ReplaceScene(const std::string& name, const std::function<void(Node&)>& build) {
    for (auto& child : scene->children) child->Destroy();
    // Clears the old objects at once, so the build does not run beside them. The scene node itself
    // stays and is filled again.
    Bury();
    Guard(nullptr, name.c_str(), [&] { build(*scene); });
    ForApps([&](Component& component) { component.SceneLoaded(name); });
}

void Stage::ForApps(const std::function<void(Component&)>& hook) {
    // The count is fixed, so components added by a hook do not hear this event.
    for (size_t i = 0, count = apps.size(); i < count; ++i)
        if (Component* component = apps[i].Get(); component && component->node->activeInTree)
            Guard(component, "app event", [&] { hook(*component); });
}

void Stage::Paused(bool on) {
    ForApps([on](Component& component) { component.AppPaused(on); });
}
void Stage::Focused(bool on) {
    ForApps([on](Component& component) { component.AppFocused(on); });
}
void Stage::Quit() {
    ForApps([](Component& component) { component.AppQuit(); });
}

void Stage::SetReference(Vec2 canvas) {
    reference = canvas;
    SetScreen(screenWidth, screenHeight);
}

void Stage::SetScreen(int pixelWidth, int pixelHeight) {
    // At least one pixel keeps the scale above zero for the divisions below.
    screenWidth = std::max(pixelWidth, 1);
    screenHeight = std::max(pixelHeight, 1);
    float wide = static_cast<float>(screenWidth), high = static_cast<float>(screenHeight);
    // The smaller ratio fits the whole reference in. With 1080 x 1920, a screen of 540 x 1200
    // gives min(0.5, 0.625) = 0.5 and a canvas of 1080 x 2400.
    float scale = std::min(wide / reference.x, high / reference.y);
    bool rescaled = scale != std::exchange(pixelsPerUnit, scale);
    Font::SetScreenScale(pixelsPerUnit);
    if (!root) return;
    root->SetSizeDelta({wide / pixelsPerUnit, high / pixelsPerUnit});
    // Letters are drawn for one scale only.
    if (rescaled)
        for (Graphic* graphic : root->AllBelow<Graphic>()) graphic->Changed();
}

// Pixels run down from the top left, world units up from the centre. On that 540 x 1200 screen,
// pixel (0, 0) becomes (-270, 600) / 0.5 = (-540, 1200); ToPixel reverses this.
Vec2 Stage::ToWorld(Vec2 pixel) const {
    return Vec2{pixel.x - static_cast<float>(screenWidth) / 2, static_cast<float>(screenHeight) / 2 - pixel.y} /
           pixelsPerUnit;
}

Vec2 Stage::ToPixel(Vec2 world) const {
    return {world.x * pixelsPerUnit + static_cast<float>(screenWidth) / 2,
            static_cast<float>(screenHeight) / 2 - world.y * pixelsPerUnit};
}

} // namespace engine
