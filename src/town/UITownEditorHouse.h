#pragma once
#include "core/data/DataRow.h"
#include "town/TownSeeds.h"
#include "ui/UIBasePanel.h"

class AtlasImage;
class UIGnarletIcon;
class UISearchSeed;
class UIToggleButton;
class UITownEditorHouseSlot;

// Where the player arranges his town: which houses stand in the row, in which order, where plots stay empty, and what a
// house wears. The row is his own copy until he is done; clothes are changed at once.
class UITownEditorHouse : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;

private:
    // The seeds to choose from; the first is the empty plot.
    void UpdateSeedList();
    Node* SeedCell(ScrollGrid& grid, int index);
    void OnClickSeedItem(const std::string& seedID);
    void SeedDetailWindow();
    void ShowResidents(const std::string& seedID);

    // The row of houses.
    void UpdateSetHouseList();
    void Refresh(); // row and seeds
    void BringIntoView(int index);
    void OnClickHouseSlot(bool isOn, int index);
    void SelectHouse(int index);
    void ShowButtons();
    void OnClickHouseIn();
    void OnClickHouseOut();
    void MoveHouse(int step);
    int EmptyPlots() const { return static_cast<int>(std::ranges::count(load_house_list, "0")); }

    void OnClickEditComplete();
    void Store(const std::vector<std::string>& list);
    void OnClickChangeTowerSkin();
    void OnCompleteChangeTowerSkin(const std::string& skin);
    void OnClickOptionMyAvata();

    Button *cancelButton = nullptr, *doneButton = nullptr, *changeSkinButton = nullptr;
    Button *houseInButton = nullptr, *houseOutButton = nullptr, *houseUpButton = nullptr, *houseDownButton = nullptr;
    UIToggleButton* myAvataToggle = nullptr;
    UISearchSeed* searchBar = nullptr;
    ScrollGrid* seedGrid = nullptr;
    Label *countText = nullptr, *detailName = nullptr, *detailText = nullptr;
    Node *emptyText = nullptr, *detailWindow = nullptr, *skinMark = nullptr;
    Image* houseImage = nullptr;
    AtlasImage* seedIcon = nullptr;
    std::vector<UIGnarletIcon*> gnarIcons;
    ScrollView* houseRow = nullptr;
    std::vector<UITownEditorHouseSlot*> houseSlots;

    std::vector<std::string> load_house_list; // seeds by item id, "0" for an empty plot
    int spaceLimitCount = 0;                  // of empty plots
    DataRows searchList;
    std::string select_seed_id = "0"; // shown in detail: chosen from the seeds,
    int select_house_index = -1;      // or from this place in the row; -1 for none
};
