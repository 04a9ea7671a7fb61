#pragma once
#include "engine/ui/Arranger.h"

namespace engine {

// Beside a child of a layout: how large it would like to be, and whether it is passed over.
class ItemSize : public Component {
public:
    void Fields(FieldList& f) override;

    Vec2 preferred{-1, -1}; // -1: the node's own
    Vec2 flexible;          // its share of the room that is left
    bool ignored = false;
};

// Places the active children one after the other: <Row> from left to right, <Column> from top to bottom.
class Stack : public Arranger {
public:
    void Fields(FieldList& f) override;

    Edges padding;
    float spacing = 0;
    Vec2 align{0.5f, 0.5f}; // where the children stand in the room that is left: 0 left or bottom, 1 right or top
    bool stretch = false;   // children fill the other direction
    bool hug = false;       // the node becomes as large as its content along the direction
    bool hugAcross = false; // and across it
    bool spread = false;    // the room that is left goes between the children
    // The size that holds all children.
    Vec2 PreferredSize() const;
    // The active children that take part, in order.
    std::vector<Node*> Items() const;

protected:
    explicit Stack(bool vertical) : vertical(vertical) {}
    void Arrange() override;

private:
    bool vertical;
};

class Row : public Stack {
public:
    Row() : Stack(false) {}
};
class Column : public Stack {
public:
    Column() : Stack(true) {}
};

// Equal cells in lines, from the upper left.
class Tiles : public Arranger {
public:
    void Fields(FieldList& f) override;

    Edges padding;
    Vec2 spacing, cell{100, 100};
    int columns = 0;    // 0: as many as fit
    float align = 0.5f; // of each line
    bool hug = false;   // as high as its lines

protected:
    void Arrange() override;
};

// Children of any size in lines, as words in a text; as high as its lines.
class Flow : public Arranger {
public:
    void Fields(FieldList& f) override;

    Edges padding;
    Vec2 spacing;
    float align = 0.5f; // of each line

protected:
    void Arrange() override;
};

} // namespace engine
