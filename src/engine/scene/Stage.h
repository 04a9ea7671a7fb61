#pragma once
#include "engine/render/DrawList.h"
#include "engine/scene/Node.h"

namespace engine {

class Arranger;

// The running tree and its frame. The root is as large as the screen in canvas units, its middle the world's origin.
class Stage {
public:
    // Throws everything away and starts with an empty root: the beginning of a run and of each test.
    void Reset();

    Node& Root() { return *root; }
    // What lives here survives scene loads, and is drawn over the scene.
    Node& Lasting() { return *lasting; }
    Node& SceneRoot() { return *scene; }
    void Persist(Node& node) { node.SetParent(*lasting); }
    // The first active T of all that is loaded.
    template <class T>
    T* Find() const {
        std::vector<T*> found = root->AllBelow<T>(false);
        return found.empty() ? nullptr : found[0];
    }

    // One frame: input, first-frame hooks, updates, tasks, tweens, late updates, layout, drawing, end-of-frame waits;
    // then whatever was destroyed in it goes.
    void Frame();
    const DrawList& Picture() const { return picture; }
    Color background{1, 0.965f, 0.898f};

    // The screen in pixels, and the canvas that the game is drawn for. A screen wider than the reference keeps the
    // canvas's height, a narrower one its width.
    void SetScreen(int pixelWidth, int pixelHeight);
    void SetReference(Vec2 canvas);
    Vec2 Reference() const { return reference; }
    float PixelsPerUnit() const { return pixelsPerUnit; }
    Vec2 ToWorld(Vec2 pixel) const; // from the screen's top left
    Vec2 ToPixel(Vec2 world) const;
    // What cameras and rounded corners leave free, in pixels from each edge.
    Edges safeArea;

    void Paused(bool on); // the app went to the background or came back
    void Focused(bool on);
    void Quit();

    // The top node under a point that takes touches, as last drawn; none over empty space.
    Node* HitTest(Vec2 world) const;

    // Replaces the scene's objects by what `build` makes. Between frames only; see Scenes.
    void ReplaceScene(const std::string& name, const std::function<void(Node&)>& build);

    // A layout component calls this to have Arrange run before the frame is drawn.
    void NeedsArranging(class Arranger& arranger);
    // Runs waiting layouts and tells changed sizes, now.
    void ArrangeNow();

private:
    friend class Node;
    friend class Component;

    struct Touchable {
        const Node* node;
        Rect clip;
        bool clipped;
    };
    struct Later { // a subtree with a sorting order of its own
        const Node* node;
        float alpha;
        bool touchable;
        int order;
    };

    void Watch(Component& component);
    void AwaitStart(Component& component);
    void DestroyAtFrameEnd(Node& node);
    void NoteResized(Node& node);
    void ForApps(const std::function<void(Component&)>& hook);

    void RunStarts();
    void Draw();
    void DrawNode(const Node& node, float alpha, bool touchable);
    void Bury();

    std::unique_ptr<Node> root;
    Node* lasting = nullptr;
    Node* scene = nullptr;
    std::vector<Ref<Component>> updates, lateUpdates, apps, starts;
    std::vector<Ref<Node>> resized, doomed;
    std::vector<Ref<Component>> arrangers;

    DrawList picture;
    std::vector<Touchable> touchables;
    std::vector<Later> laters;
    std::vector<Rect> touchClips;

    Vec2 reference{1080, 1920};
    int screenWidth = 1080, screenHeight = 1920;
    float pixelsPerUnit = 1;
};

extern Stage theStage;

} // namespace engine
