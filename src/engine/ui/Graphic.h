#pragma once
#include "engine/render/DrawList.h"
#include "engine/scene/Component.h"

namespace engine {

// A component that shows something in its node's rectangle. Its quads are built when it changes and kept until then.
class Graphic : public Component {
public:
    Color color;
    // True: a touch on it goes no further down, also where nothing here answers it.
    bool takesTouches = false;

    void Fields(FieldList& f) override;
    // What is shown no longer holds: build it anew with the next picture.
    void Changed() { stale = true; }

protected:
    // Appends quads in the node's own plane, and a run for each stretch with the same texture.
    virtual void Build(std::vector<Quad>& quads, std::vector<QuadRun>& runs) = 0;
    // Figures and particles draw themselves instead.
    virtual void Show(DrawList& list, float alpha);
    // What it shows is text, which stays sharp only on whole pixels.
    bool letters = false;

private:
    friend class Stage;
    std::vector<Quad> quads;
    std::vector<QuadRun> runs;
    Color builtColor;
    float builtScale = 0;
    bool stale = true;
};

} // namespace engine
