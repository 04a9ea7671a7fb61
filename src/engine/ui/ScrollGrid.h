#pragma once
#include <functional>
#include <map>
#include <string>

#include "engine/scene/Node.h"
#include "engine/ui/ScrollView.h"

namespace engine {

// A list or grid of any length that only has the cells in sight: they are used again as others leave.
//
//     list->Init(friends.size(), [this](ScrollGrid& grid, int index, int row, int column) {
//         auto& slot = grid.NewCell<UIFriendSlot>();
//         slot.Show(friends[index]);
//         return &slot.GetNode();
//     });
//
// The cell templates are layout files, named in the grid's own: cells="ItemPrefab=widgets/FriendSlot".
class ScrollGrid : public ScrollView {
public:
    // Fills a cell for that index, or returns none for an empty place.
    using Provider = std::function<Node*(ScrollGrid& grid, int index, int row, int column)>;

    void Fields(FieldList& f) override;
    void Created() override;
    void Resized() override;

    void Init(int count, Provider provider);
    // Stays where it was, as far as there is something, or returns to the start.
    void SetCount(int count, bool keepPosition = true);
    int Count() const { return count; }
    // Asks again for every cell in sight; each index keeps the cell it has.
    void RefreshVisible();
    void ScrollTo(int index, bool animated = false);
    // Glides on to a whole line, so many further; counted from where it is going already.
    void ScrollLines(int lines);

    // For the provider: a cell of that template (the only one when no name is given), used again where possible.
    Node& NewCell(const std::string& cellTemplate = {});
    template <class T>
    T& NewCell(const std::string& cellTemplate = {}) {
        return NewCell(cellTemplate).GetOrAdd<T>();
    }
    // The cell that shows an index now; none when it is out of sight.
    Node* CellAt(int index) const;

    int Columns() const; // slots of a line
    Vec2 ItemSize() const { return itemSize; }

protected:
    void Moved() override { Fill(); }

private:
    struct Cell {
        Node* node;
        std::string cellTemplate;
    };
    int Lines() const { return (count + Columns() - 1) / Columns(); }
    void Measure();
    void Fill();
    void Leave(int index);

    std::vector<std::pair<std::string, std::string>> templates; // name, layout file
    Provider provider;
    int count = 0, columns = 0;
    float Pitch() const; // from one line to the next
    Vec2 itemSize{100, 100}, spacing;
    float spread = 0; // by how much cells may grow along the list while there is room for all
    Edges padding;
    std::map<int, Cell> shown;
    std::vector<Cell> spare;
    int filling = -1; // the index being asked for
    bool inFill = false;
};

} // namespace engine
