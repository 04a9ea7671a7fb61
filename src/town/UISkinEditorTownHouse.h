#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

// The wardrobe of one house in the town: the player chooses a look for it, buys one, or gives it back its own.
class UISkinEditorTownHouse : public UIBasePanel {
public:
    // Hears the name of the chosen picture, or an empty one for the house's own look, once this window closes.
    using Chosen = std::function<void(std::string picture)>;

    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(const std::string& seedId, const std::string& houseName, Chosen handler);

private:
    void UpdateContents();
    Node* OnGetItemByRowColumn(ScrollGrid& grid, int index);
    void OnClickItem(const DataRow& skin);
    void ShowOwned(const DataRow& skin);
    void OnCompleteSetSkin(const std::string& result);

    Button *cancelButton = nullptr, *resetButton = nullptr;
    ScrollGrid* itemGrid = nullptr;

    DataRows setDB;
    std::string wornSprite; // of the skin that the house wears
    Chosen changeSkinResultHandler;
};
