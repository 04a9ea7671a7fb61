#pragma once
#include "core/DataRow.h"
#include "ui/UIBasePanel.h"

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
    void UpdateList();
    void Turn(int pages);
    void OnClickSlot(const std::string& itemID);

    Label *lbl_Subtitle = nullptr, *lbl_Page = nullptr;
    Button *closeButton = nullptr, *prevPageButton = nullptr, *nextPageButton = nullptr;
    std::vector<UIShopRuvuveruvuEmoticonSetSlot*> slots; // of a page

    DataRows datas;
    int NowPage = 1, MaxPage = 1;
    bool isPreview = false;
    std::function<void(std::string itemID)> OnCompleteSelect;
};
