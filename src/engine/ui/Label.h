#pragma once
#include "engine/text/TextLayout.h"
#include "engine/ui/Graphic.h"

namespace engine {

// A text in the node's rectangle. With `fit` the node becomes as large as its text.
class Label : public Graphic {
public:
    Label();
    void Fields(FieldList& f) override;

    const std::string& Text() const { return text; }
    void SetText(std::string newText);
    // The size the text would like, on one line or as wide as `maxWidth`.
    Vec2 PreferredSize(float maxWidth = 0) const;

    // After changing it call Changed().
    TextStyle style;
    bool fit = false;

    // The letters that labels use unless told otherwise; set once at start.
    static std::shared_ptr<Font> defaultFont;

protected:
    void Build(std::vector<Quad>& quads, std::vector<QuadRun>& runs) override;

private:
    void Fit();
    std::string text;
    TextLayout layout;
};

} // namespace engine
