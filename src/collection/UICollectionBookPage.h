#pragma once
#include "collection/DogamLine.h"
#include "core/Belongings.h"
#include "core/Game.h"
#include "core/MainSystem.h"

class UICategoryToggle;
class UICollectionBook;
class UIThumbPageSlider;
class UIToggleButton;
class UIToggleButtonGroup;

// What the pages of the collection book have in common: chapters to choose from, groups under their titles, five to a
// sheet, in either order, all of them or only what the player has found. The choices are kept on the device.
class UICollectionBookPage : public Component {
public:
    void Fields(FieldList& f) override;
    // Once, before anything else.
    virtual void Init(UICollectionBook& owner);
    void Update() override;

    // Counts, builds the chapter anew and opens its first sheet.
    virtual void UpdateContent();
    // What is in sight, as it is now.
    void RefreshSlots();

protected:
    // Where the choices are kept, and the chapter that only shows while there are organic seeds.
    struct Options {
        const char *sort, *onlyCollected, *category;
        size_t organicCategory;
    };
    explicit UICollectionBookPage(const Options& options) : options(options) {}

    virtual MainSystem::Progress Collected() const = 0;
    // Hands over the chapter's groups.
    virtual void CreateList(int category) = 0;
    void InsertList(int sortKey, std::vector<DogamLine> lines);
    // A cell of the list, filled with that line.
    virtual Node& FillSlot(ScrollGrid& grid, const DogamLine& line) = 0;

    size_t Categories() const { return categories.size(); }
    // Of what belongs to that seed; empty, and logged, where there is no such seed.
    static std::string TitleOf(std::string_view group);

    UICollectionBook* book = nullptr;
    bool isOnlyCollected = false;

private:
    static constexpr int groupsOfSheet = 5;

    void UpdateList(int page = 1);
    void ViewList();
    void TurnSheet(bool forward);
    void OnChangePageNumber(int page);
    void OnClickOptionSorting();
    void OnClickOptionOnlyCollecting();
    void OnClickSubCategory(int index);

    const Options options;
    bool isSortDESC = false;
    int categoryIndex = 0, nowPageNumber = -1;
    std::map<int, std::vector<DogamLine>> dogamList; // the chapter's groups by their sort key
    std::vector<DogamLine> contents;                 // of the sheet on show
    Belongings belongings;

    Node* sheet = nullptr; // as long as the book where there is no other to turn to
    float sheetHeight = 0; // above the buttons that turn it
    ScrollGrid* grid = nullptr;
    Node* meadow = nullptr; // drawn where the lines leave room for it
    UIToggleButtonGroup* categoryGroup = nullptr;
    std::vector<UICategoryToggle*> categories;
    UIToggleButton *sortToggle = nullptr, *collectedToggle = nullptr;
    UIThumbPageSlider* pageSlider = nullptr;
};
