#pragma once
#include "ui/UIBaseScene.h"

class TownSkinController;

// A street with houses to stroll along: the town, and the one beside it where the combined friends live. It is made
// ready one step after the other, behind the loading cover.
class UITownScreen : public UIBaseScene {
public:
    void Fields(FieldList& f) override;
    void Show() override;

    TownSkinController& Skins() const { return *skins; }

protected:
    // The town's pictures are there: fetches who strolls about, builds the houses, and calls ShowPanel.
    virtual void LoadHouseAsset() = 0;
    void ShowPanel();
    void OnClose() override;

    // The house whose window is open is marked until that closes.
    void OpenHouse(Node& house, const std::string& id, void (*open)(std::string id, Action onClose));

    TownSkinController* skins = nullptr;

private:
    void ResetHouseFocus();
    Node* houseFocus = nullptr;
    std::string openHouseID;
};
