/*
 * Keeps the node's size in step with the text. Setters that alter its measure go through
 * RefreshMesh, which sets wrapping and ellipsis and resizes the node as the overflow asks; those
 * for colours only report the change.
 */
#include "ui/RPGTextMesh.h"

#include "engine/text/Utf.h"

template class engine::Kind<RPGTextMesh>;

void RPGTextMesh::Fields(FieldList& f) {
    style.markup = true;
    Label::Fields(f);
    f.Choice("overFlow", overFlow, {"ResizeFreely", "ClampContent", "ResizeHeight"});
    // Comes after overFlow has been read, and sends the layout's text through this class's
    // SetText, so that its breaks are turned and the node is sized.
    SetText(Text());
}

void RPGTextMesh::RefreshMesh() {
    style.wrap = overFlow != ResizeFreely;
    style.ellipsis = overFlow == ClampContent;
    if (overFlow == ResizeFreely) GetNode().SetSize(PreferredSize());
    // The width stays; only the height follows the text.
    if (overFlow == ResizeHeight) GetNode().SetHeight(PreferredSize(GetNode().Size().x).y);
    Changed();
}

void RPGTextMesh::SetText(std::string_view text) {
    Label::SetText(engine::Replace(text, "\\n", "\n"));
    RefreshMesh();
}

void RPGTextMesh::SetSize(float lineHeight) {
    style.size = lineHeight;
    RefreshMesh();
}

void RPGTextMesh::SetOverflow(TEXT_OVERFLOW overflow) {
    overFlow = overflow;
    RefreshMesh();
}

void RPGTextMesh::SetColor(Color top, Color bottom) {
    color = top;
    style.footColor = bottom;
    Changed();
}

void RPGTextMesh::SetShadowColor(Color shadow) {
    style.shadowColor = shadow;
    Changed();
}

void RPGTextMesh::SetOutlineColor(Color outline) {
    style.outlineColor = outline;
    Changed();
}
