#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class UITownHouse;

// How a town looks: its sky and its floor by day and by night, the houses and what they wear, and how near they are.
// What is far moves less than the street does.
class TownSkinController : public Component {
public:
    using OpenHouse = std::function<void(UITownHouse&)>;

    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;
    void Resized() override { FitScreen(); }

    // Sky and floor as they are worn at this hour; those on show already are not fetched again.
    void LoadAssetBundle(Action completion);
    static bool IsTownDay();
    void Repaint(); // sky, floor and houses, after one of them or the hour has changed

    void InitBuildings(const OpenHouse& onClickOpenHouseInfo);
    // Rows of seeds; "0" for an item id keeps a plot empty.
    void UpdateBuildingSkin(const DataRows& houseList);
    void UpdateBuildingSkin(); // the same houses again
    // For a street that is not made of those houses.
    void UpdateContentSize(float mapSize);

    void ShowFromStart(); // at the street's left end, ready to be moved
    ScrollView& TownScrollView() const { return *townScrollView; }

private:
    struct Layer {
        SkinType type;
        Image* image = nullptr;
        std::string shown; // the picture's name
    };
    void LoadLayer(Layer& layer, const std::string& itemID, Action then);
    static void Cover(const Layer& layer, float width);
    void FitScreen();
    void UpdateZoom();
    void OnClickZoom();
    void OnChangeScollView();

    Layer sky{.type = SkinType::TownBG}, floor{.type = SkinType::TownFloor};
    Node *parallaxLayer = nullptr, *zoomContent = nullptr, *buildingRow = nullptr;
    ScrollView* townScrollView = nullptr;
    Button* zoomButton = nullptr;
    Image* zoomImage = nullptr;
    std::vector<UITownHouse*> buildSlots;
    DataRows tempHouseList;
    bool zoomIn = false, isDay = false; // as it is on show
    float mapSize = 0;                  // the street's own width; none yet
    float baseHeight = 1080;            // the height that a town looked at closely has
};
