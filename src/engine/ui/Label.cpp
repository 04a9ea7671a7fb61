/*
 * Lays a text out into quads and, with `fit`, sizes the node to it. Text and style are measured at
 * once for Fit, but laid out only when Graphic::Show finds the label stale, recoloured or built
 * for another screen scale.
 */
#include "engine/ui/Label.h"

#include "engine/scene/Node.h"
#include "engine/ui/FieldList.h"

namespace engine {

template class Kind<Label>;

std::shared_ptr<Font> Label::defaultFont;

Label::Label() {
    letters = true;
    // Taken at construction: a label made before `defaultFont` is set has no font and shows
    // nothing until it is given one.
    style.font = defaultFont;
    style.alignX = AlignX::Center;
    style.alignY = AlignY::Middle;
    color = Color::Bytes(0x4A, 0x37, 0x28);
}

void Label::Fields(FieldList& f) {
    Graphic::Fields(f);
    bool bold = style.style & fontBold;
    f("fontSize", style.size)("bold", bold)("markup", style.markup)("wrap", style.wrap)("shrinkTo", style.shrinkTo)(
        "ellipsis", style.ellipsis)("lineSpacing", style.lineSpacing)("letterSpacing", style.letterSpacing)(
        "outline", style.outlineWidth)("outlineColor", style.outlineColor)("shadow", style.shadowOffset)(
        "shadowColor", style.shadowColor)("fit", fit);
    // An absent attribute leaves `foot` equal to `color`, so no foot colour is stored and the
    // label stays in one colour when `color` changes later. Graphic::Fields must have read `color`
    // before this.
    Color foot = style.footColor.value_or(color);
    f("footColor", foot);
    if (foot != color) style.footColor = foot;
    f.Choice("align", style.alignX, {"left", "center", "right"})
        .Choice("valign", style.alignY, {"top", "middle", "bottom"});
    style.style = bold ? fontBold : fontRegular;
    f.Text("text", text);
    Changed();
    if (fit) Fit();
}

void Label::SetText(std::string newText) {
    if (text == newText) return;
    text = std::move(newText);
    Changed();
    if (fit) Fit();
}

Vec2 Label::PreferredSize(float maxWidth) const { return MeasureText(text, style, maxWidth); }

void Label::Fit() {
    Node& node = GetNode();
    // Anchors that differ mean the parent decides the width. Then only the height follows the
    // text, measured as wrapped to that width; otherwise both sides do.
    bool wide = node.AnchorMin().x != node.AnchorMax().x;
    Vec2 size = PreferredSize(wide ? node.Size().x : 0);
    node.SetSize({wide ? node.Size().x : size.x, size.y});
}

void Label::Build(std::vector<Quad>& quads, std::vector<QuadRun>& runs) {
    if (!style.font || text.empty()) return;
    style.color = color;
    layout = LayOutText(text, style, GetNode().LocalRect());
    quads = layout.quads;
    runs = layout.runs;
}

} // namespace engine
