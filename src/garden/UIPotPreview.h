#pragma once
#include "core/Game.h"

// A small picture of a garden, dressed as the caller says: view, shelves and the six pots. What the player has not
// bought yet stands there as a lock, where the layout has locks.
class UIPotPreview : public Component {
public:
    using Skins = std::map<SkinType, std::string>; // skin ids
    using PotSkins = std::map<PotID, std::string>;

    void Fields(FieldList& f) override;

    // Which pots are open is known at once; view and shelves may come later, and stay as they are without a picture.
    void UpdateSkins(bool isDay, const Skins& skins, const PotSkins& pots);

protected:
    static bool IsOpen(PotID pot);

private:
    void UpdateSkin_Pots(const PotSkins& pots);
    // Has the picture fetched unless it is the one on show or on its way; one that comes too late is dropped.
    void UpdatePicture(SkinType type, const std::string& id, bool isDay, const std::vector<Image*>& images);

    Image* background = nullptr;
    std::vector<Image*> tables;
    std::array<Image*, 6> pots{}; // by PotID
    Node *lock_4 = nullptr, *lock_5 = nullptr;
    std::map<SkinType, std::pair<std::string, bool>> wanted; // the skin, and whether by day
};
