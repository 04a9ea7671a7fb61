#include "engine/ui/ScrollGrid.h"

#include <sstream>

#include "engine/base/Guard.h"
#include "engine/scene/Node.h"
#include "engine/ui/FieldList.h"
#include "engine/ui/Layouts.h"

namespace engine {

template class Kind<ScrollGrid>;

void ScrollGrid::Fields(FieldList& f) {
    std::string cells;
    f("horizontal", horizontal)("vertical", vertical);
    f.Name("cells", cells, "layout/{}")("itemSize", itemSize)("spacing", spacing)("padding", padding)(
        "columns", columns)("spread", spread);
    std::istringstream words(cells);
    for (std::string word; words >> word;) {
        size_t equals = word.find('=');
        if (equals == std::string::npos)
            templates.emplace_back("", word);
        else
            templates.emplace_back(word.substr(0, equals), word.substr(equals + 1));
    }
}

void ScrollGrid::Created() {
    if (horizontal) vertical = false;
    content = &GetNode().AddChild("content");
    ScrollView::Created();
    Measure();
}

void ScrollGrid::Resized() {
    Measure();
    RefreshVisible();
}

int ScrollGrid::Columns() const {
    if (columns > 0) return columns;
    // Across the direction of scrolling as many as fit.
    Vec2 room = GetNode().Size();
    float width = horizontal ? room.y - padding.top - padding.bottom : room.x - padding.left - padding.right;
    float item = horizontal ? itemSize.y + spacing.y : itemSize.x + spacing.x;
    return std::max(1, static_cast<int>((width + (horizontal ? spacing.y : spacing.x)) / item));
}

float ScrollGrid::Pitch() const {
    const float least = horizontal ? itemSize.x + spacing.x : itemSize.y + spacing.y;
    if (spread <= 0 || count == 0) return least;
    const float room = horizontal ? GetNode().Size().x - padding.left - padding.right
                                  : GetNode().Size().y - padding.top - padding.bottom;
    return std::clamp(room / static_cast<float>(Lines()), least, least + spread);
}

void ScrollGrid::Measure() {
    if (!content) return;
    const float lines = static_cast<float>(Lines()), gap = lines > 0 ? (horizontal ? spacing.x : spacing.y) : 0;
    const float length = lines * Pitch() - gap;
    if (horizontal)
        content->SetWidth(length + padding.left + padding.right);
    else
        content->SetHeight(length + padding.top + padding.bottom);
}

void ScrollGrid::Init(int newCount, Provider newProvider) {
    provider = std::move(newProvider);
    SetCount(newCount, false);
}

void ScrollGrid::SetCount(int newCount, bool keepPosition) {
    count = std::max(0, newCount);
    Measure();
    SetOffset(keepPosition ? Offset() : Vec2{});
    RefreshVisible();
}

void ScrollGrid::RefreshVisible() {
    if (inFill) return;
    // Everything in sight is asked for anew; NewCell hands each index its old cell first.
    auto before = std::exchange(shown, {});
    for (auto& [index, cell] : before) spare.push_back(cell);
    std::reverse(spare.end() - static_cast<ptrdiff_t>(before.size()), spare.end());
    Fill();
}

void ScrollGrid::Leave(int index) {
    auto at = shown.find(index);
    if (at == shown.end()) return;
    spare.push_back(at->second);
    shown.erase(at);
}

void ScrollGrid::Fill() {
    if (!provider || inFill) return;
    inFill = true;
    Vec2 window = GetNode().Size();
    const float item = Pitch();
    float start = (horizontal ? Offset().x - padding.left : Offset().y - padding.top);
    float length = horizontal ? window.x : window.y;
    int across = Columns(), first = std::max(0, static_cast<int>(std::floor(start / item))) * across;
    int last = std::min(count, (static_cast<int>(std::floor((start + length) / item)) + 1) * across);

    std::vector<int> gone;
    for (auto& [index, cell] : shown)
        if (index < first || index >= last) gone.push_back(index);
    for (int index : gone) Leave(index);

    for (int index = first; index < last; ++index) {
        if (shown.contains(index)) continue;
        int line = index / across, place = index % across;
        filling = index;
        Node* node = nullptr;
        Guard(this, "cell",
              [&] { node = provider(*this, index, horizontal ? place : line, horizontal ? line : place); });
        if (!node) continue;
        float along = static_cast<float>(line), side = static_cast<float>(place);
        Vec2 corner = horizontal ? Vec2{padding.left + along * item, padding.top + side * (itemSize.y + spacing.y)}
                                 : Vec2{padding.left + side * (itemSize.x + spacing.x), padding.top + along * item};
        node->SetAnchors({0, 1}, {0, 1});
        if (spread > 0)
            node->SetSize(horizontal ? Vec2{item - spacing.x, itemSize.y} : Vec2{itemSize.x, item - spacing.y});
        const Vec2 size = spread > 0 ? node->Size() : itemSize;
        node->SetPosition({corner.x + size.x * node->Pivot().x, -corner.y - size.y * (1 - node->Pivot().y)});
        node->SetActive(true);
    }
    filling = -1;
    inFill = false;
    for (Cell& cell : spare) cell.node->SetActive(false);
}

Node& ScrollGrid::NewCell(const std::string& wanted) {
    const std::string& name = wanted.empty() && !templates.empty() ? templates[0].first : wanted;
    for (size_t i = spare.size(); i-- > 0;) {
        if (spare[i].cellTemplate != name) continue;
        Cell cell = spare[i];
        spare.erase(spare.begin() + static_cast<ptrdiff_t>(i));
        if (filling >= 0) shown[filling] = cell;
        return *cell.node;
    }
    std::string file = name;
    for (auto& [have, layout] : templates)
        if (have == name) file = layout;
    Node& node = theLayouts.Build(file, *content);
    if (filling >= 0) shown[filling] = {&node, name};
    return node;
}

Node* ScrollGrid::CellAt(int index) const {
    auto at = shown.find(index);
    return at == shown.end() ? nullptr : at->second.node;
}

void ScrollGrid::ScrollLines(int lines) {
    const float at = (horizontal ? Heading().x : Heading().y) / Pitch();
    ScrollTo(std::max(0, static_cast<int>(std::lround(at)) + lines) * Columns(), true);
}

void ScrollGrid::ScrollTo(int index, bool animated) {
    int line = std::clamp(index, 0, std::max(0, count - 1)) / Columns();
    const float way = static_cast<float>(line) * Pitch();
    Vec2 target = horizontal ? Vec2{way, 0} : Vec2{0, way};
    Vec2 end = Furthest();
    target = {std::min(target.x, end.x), std::min(target.y, end.y)};
    if (animated)
        GlideTo(target);
    else
        SetOffset(target);
}

} // namespace engine
