/*
 * Lays out the children of a node in a single line (Stack, as Row or Column), in equal cells
 * (Tiles) or in wrapped lines (Flow). Each Arrange gathers the children that take part, sets the
 * node's own size where it follows the content, and only then reads the node's rectangle and hands
 * every child a corner and a size through PutChild. ItemSize beside a child overrides its size in
 * Stack and Flow, while Tiles heeds only its `ignored`. Corners are measured from the lower left
 * with y upwards, so lines that run downwards are counted from the rectangle's height.
 */
#include "engine/ui/Stack.h"

#include "engine/scene/Node.h"
#include "engine/ui/FieldList.h"

namespace engine {

template class Kind<ItemSize>;
template class Kind<Row>;
template class Kind<Column>;
template class Kind<Tiles>;
template class Kind<Flow>;

void ItemSize::Fields(FieldList& f) { f("preferred", preferred)("flexible", flexible)("ignored", ignored); }

namespace {
// The direction of a stack as "along" and the other as "across", so that rows and columns share their arithmetic.
float Along(Vec2 v, bool vertical) { return vertical ? v.y : v.x; }
float Across(Vec2 v, bool vertical) { return vertical ? v.x : v.y; }
// Undoes Along and Across: a vector taken apart by them comes back the same in either direction.
Vec2 Make(float along, float across, bool vertical) { return vertical ? Vec2{across, along} : Vec2{along, across}; }

Vec2 WantedSize(const Node& node) {
    Vec2 size = node.Size();
    if (const auto* item = node.Get<ItemSize>()) {
        // Only a negative wish falls back to the node's own size, for each direction by itself; 0
        // is a real wish.
        if (item->preferred.x >= 0) size.x = item->preferred.x;
        if (item->preferred.y >= 0) size.y = item->preferred.y;
    }
    return size;
}

// Puts a child's rectangle with its lower left corner at `corner` of the parent's, whatever its anchors.
void PutChild(Node& child, const Rect& parentRect, Vec2 corner, Vec2 size) {
    child.SetSize(size);
    // The position is that of the pivot, hence the last term. A child of 100 x 40 with its pivot
    // at 0.5, 0.5 and its corner at 10, 20 lands 60, 40 from the parent's corner.
    child.SetLocalPosition(Vec2{parentRect.x, parentRect.y} + corner + size * child.Pivot());
}

std::vector<Node*> ActiveItems(const Node& parent) {
    std::vector<Node*> items;
    for (auto& child : parent.Children()) {
        // Children already doomed are left out, so that they hold no place open.
        if (!child->Active() || child->Doomed()) continue;
        const auto* item = child->Get<ItemSize>();
        if (!item || !item->ignored) items.push_back(child.get());
    }
    return items;
}
} // namespace

void Stack::Fields(FieldList& f) {
    f("padding", padding)("spacing", spacing)("align", align)("stretch", stretch)("hug", hug)("hugAcross", hugAcross)(
        "spread", spread);
}

std::vector<Node*> Stack::Items() const { return ActiveItems(GetNode()); }

// Flexible shares do not count here, and without items only the padding remains.
Vec2 Stack::PreferredSize() const {
    float along = 0, across = 0;
    std::vector<Node*> items = Items();
    for (Node* item : items) {
        Vec2 size = WantedSize(*item);
        along += Along(size, vertical);
        across = std::max(across, Across(size, vertical));
    }
    if (!items.empty()) along += spacing * static_cast<float>(items.size() - 1);
    return Make(along, across, vertical) + Vec2{padding.left + padding.right, padding.top + padding.bottom};
}

void Stack::Arrange() {
    Node& node = GetNode();
    std::vector<Node*> items = Items();
    if (hug || hugAcross) {
        Vec2 wanted = PreferredSize(), size = node.Size();
        node.SetSize(Make(Along(hug ? wanted : size, vertical), Across(hugAcross ? wanted : size, vertical), vertical));
    }
    // Read after hugging, because the room below must be that of the new size.
    Rect rect = node.LocalRect();
    Vec2 room{rect.w - padding.left - padding.right, rect.h - padding.top - padding.bottom};
    float left = Along(room, vertical), flexible = 0;
    for (Node* item : items) {
        // A row 300 wide without padding, with children of 50 and 100 and a spacing of 10, has 300
        // - 150 - 10 = 140 left. It falls below 0 when the children do not fit.
        left -= Along(WantedSize(*item), vertical);
        if (const auto* size = item->Get<ItemSize>()) flexible += Along(size->flexible, vertical);
    }
    float gap = spacing;
    if (!items.empty()) left -= spacing * static_cast<float>(items.size() - 1);
    // Spreading comes before flexible shares and uses up the room, so flexible children do not
    // grow then. With 140 left between two children the gap becomes 10 + 140 = 150.
    if (spread && items.size() > 1 && left > 0) {
        gap += left / static_cast<float>(items.size() - 1);
        left = 0;
    }
    // With 140 left and flexible values of 1 and 3 a share is 35, so children of 50 and 100 become
    // 85 and 205, which fill 300 with the gap. When nothing is left the children keep their wanted
    // sizes: they never shrink.
    float share = flexible > 0 && left > 0 ? left / flexible : 0;
    if (share > 0) left = 0;
    // From the left, or from the top: a column runs against y.
    float at = vertical ? rect.h - padding.top - left * (1 - align.y) : padding.left + left * align.x;
    for (Node* item : items) {
        Vec2 size = WantedSize(*item);
        float along = Along(size, vertical), across = stretch ? Across(room, vertical) : Across(size, vertical);
        if (const auto* wish = item->Get<ItemSize>()) along += Along(wish->flexible, vertical) * share;
        float free = Across(room, vertical) - across;
        if (vertical) {
            // `at` is the upper edge of the child here, so its corner lies `along` below it.
            PutChild(*item, rect, {padding.left + free * align.x, at - along}, {across, along});
            at -= along + gap;
        } else {
            PutChild(*item, rect, {at, padding.bottom + free * align.y}, {along, across});
            at += along + gap;
        }
    }
}

void Tiles::Fields(FieldList& f) {
    f("padding", padding)("spacing", spacing)("cell", cell)("columns", columns)("align", align)("hug", hug);
}

void Tiles::Arrange() {
    Node& node = GetNode();
    std::vector<Node*> items = ActiveItems(node);
    float room = node.Size().x - padding.left - padding.right;
    // The last cell needs no spacing behind it, so one spacing is added to the room: 320 with
    // cells of 100 and a spacing of 10 gives 330 / 110 = 3. At least one column remains, however
    // narrow the node.
    int across = columns > 0 ? columns : std::max(1, static_cast<int>((room + spacing.x) / (cell.x + spacing.x)));
    // Rounds up: 7 items in 3 columns give 9 / 3 = 3 lines, and no items give 0.
    int count = static_cast<int>(items.size()), lines = (count + across - 1) / across;
    if (hug) {
        float high = static_cast<float>(lines) * (cell.y + spacing.y) - (lines ? spacing.y : 0);
        node.SetHeight(high + padding.top + padding.bottom);
    }
    Rect rect = node.LocalRect();
    for (int i = 0; i < count; ++i) {
        // The last line may be shorter and is aligned by its own width: of 7 items in 3 columns it
        // holds 7 - 6 = 1.
        int line = i / across, inLine = std::min(across, count - line * across);
        float wide = static_cast<float>(inLine) * (cell.x + spacing.x) - spacing.x;
        Vec2 corner{padding.left + (room - wide) * align + static_cast<float>(i % across) * (cell.x + spacing.x),
                    rect.h - padding.top - static_cast<float>(line) * (cell.y + spacing.y) - cell.y};
        PutChild(*items[static_cast<size_t>(i)], rect, corner, cell);
    }
}

void Flow::Fields(FieldList& f) { f("padding", padding)("spacing", spacing)("align", align); }

void Flow::Arrange() {
    struct Line {
        std::vector<std::pair<Node*, Vec2>> items;
        Vec2 size;
    };
    Node& node = GetNode();
    const float room = node.Size().x - padding.left - padding.right;
    std::vector<Line> lines;
    for (Node* item : ActiveItems(node)) {
        const Vec2 size = WantedSize(*item);
        // An item wider than the room gets a line of its own. With a room of 200 and a spacing of
        // 10, widths of 90 and 100 share a line, and a following 50 opens the next.
        if (lines.empty() || lines.back().size.x + spacing.x + size.x > room) lines.emplace_back();
        Line& line = lines.back();
        line.size = {line.size.x + (line.items.empty() ? 0 : spacing.x) + size.x, std::max(line.size.y, size.y)};
        line.items.emplace_back(item, size);
    }
    float high = padding.top + padding.bottom;
    // The first line has no spacing above it.
    for (const Line& line : lines) high += line.size.y + (&line == lines.data() ? 0 : spacing.y);
    node.SetHeight(high);
    const Rect rect = node.LocalRect();
    float top = rect.h - padding.top;
    for (const Line& line : lines) {
        float at = padding.left + (room - line.size.x) * align;
        for (const auto& [item, size] : line.items) {
            // Items hang from the top of their line; lower ones leave their free room below.
            PutChild(*item, rect, {at, top - size.y}, size);
            at += size.x + spacing.x;
        }
        top -= line.size.y + spacing.y;
    }
}

} // namespace engine
