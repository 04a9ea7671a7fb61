#pragma once
#include "core/Game.h"

// For scenes: a text that stands by itself, outside any window: it hangs from its node's pivot and takes the room that
// its overflow allows. Shaded letters, shadow, outline and markup are those of every label.
class RPGTextMesh : public Label {
public:
    enum TEXT_OVERFLOW {
        ResizeFreely = 0, // as large as the text; only its own line breaks count
        ClampContent = 1, // what does not fit the node is left out
        ResizeHeight = 2  // as wide as the node, and as high as it takes
    };
    void Fields(FieldList& f) override;

    void SetText(std::string_view text); // a backslash and an n break the line, here and in a layout
    void SetSize(float lineHeight);
    void SetOverflow(TEXT_OVERFLOW overflow);
    void SetColor(Color both) { SetColor(both, both); }
    void SetColor(Color top, Color bottom);
    void SetShadowColor(Color color);
    void SetOutlineColor(Color color);

private:
    void RefreshMesh();
    TEXT_OVERFLOW overFlow = ResizeFreely;
};
