#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class UIPager;
class UIShopRuvuveruvuEmoticonSetSlot;

// The emoticons of one set, beside the one that was touched: to look at, or to choose from when the player has them.
class UIShopRuvuveruvuEmoticonSet : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // `position` in the world.
    void Show(const std::string& setID, Vec2 position, bool preview, std::function<void(std::string)> onSelect);

private:
    void PlaceAt(Vec2 position);
    void ShowPage(int page);
    void OnClickSlot(const std::string& itemID);

    Label* lbl_Subtitle = nullptr;
    Button* closeButton = nullptr;
    UIPager* pager = nullptr;
    std::vector<UIShopRuvuveruvuEmoticonSetSlot*> slots; // of a page

    DataRows datas;
    bool isPreview = false;
    std::function<void(std::string itemID)> OnCompleteSelect;
};
