#pragma once
#include "core/Game.h"
#include "engine/store/Xml.h"

// How houses look that do not wear the picture of their level.
struct TownSkinData {
    std::map<std::string, std::string> tower; // picture by the seed's item id; the same by day and by night

    // The picture's name may say "day_" or "night_"; an empty one takes the skin off.
    void SetSkin(const std::string& seedID, const std::string& spriteName);
};

// Which seeds' houses stand in the town, and what they wear: read at the title, kept for the whole run, changed in the
// town's editor. Each operation answers once, with false when the server refused; nothing is shown.
class TowerSkinManager : public Component {
public:
    using Result = std::function<void(bool done)>;

    void GetTowerList(Result result);
    // Stores the first twenty; {"-1"} for the town's own choice.
    void UpdateTowerList(const std::vector<std::string>& list, Result result);
    void GetTowerSkinsData(Result result);
    void UpdateTowerSkin(const std::string& seedID, const std::string& skinSprite, Result result);

    // Seeds by item id, in the order of their places; "0" is a plot kept empty. Empty while it is asked for, and when
    // the player has chosen none: the town then builds the houses of all his seeds.
    std::vector<std::string> TowerList;
    TownSkinData TownSkin;

private:
    std::function<void(const engine::XmlDocument&)> ReadsList(Result result);
};
