#pragma once
#include "core/Game.h"
#include "engine/store/Xml.h"

// Asks the server which seeds' houses stand in the town, and what they wear, and keeps it in Memory: read at the title,
// changed in the town's editor. Each operation answers once, with false when the server refused; nothing is shown.
class TowerSkinManager : public Component {
public:
    using Result = std::function<void(bool done)>;

    void GetTowerList(Result result);
    // Stores the first twenty; {"-1"} for the town's own choice.
    void UpdateTowerList(const std::vector<std::string>& list, Result result);
    void GetTowerSkinsData(Result result);
    void UpdateTowerSkin(const std::string& seedID, const std::string& skinSprite, Result result);

private:
    std::function<void(const engine::XmlDocument&)> ReadsList(Result result);
};
