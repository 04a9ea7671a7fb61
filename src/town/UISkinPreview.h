#pragma once
#include "ui/GardenSkinInfo.h"
#include "ui/UIBasePanel.h"

class UICategoryToggle;
class UISystemCurrencySlotButton;
class UIToggleButton;

// One skin up close, with what its caller offers to do with it. Gardens and skies can be seen by day and by night,
// houses at each of their sizes.
class UISkinPreview : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;

    using UIBasePanel::Show;
    // Shows itself once the pictures are there. Skies and lanes of the town go by their picture's name.
    void Show(const std::string& itemId, const std::string& itemName, std::shared_ptr<GardenSkinInfo> info);

protected:
    void OnClose() override;

private:
    struct Page {
        std::string name;
        SpritePtr picture;
    };
    void ShowOffers(const GardenSkinInfo& info);
    void ShowChoice(size_t index);

    void LoadPages(const std::string& itemId);
    void LoadTowerPages(const std::string& picture);
    std::function<void(const SpritePtr&)> Receive(size_t page);
    void ShowPages();
    void UpdatePage();
    void Turn(int step);

    void OnClickConfirm(size_t index);
    void Pay(const GardenSkinInfo::Choice& choice);

    Button *cancelButton = nullptr, *nextButton = nullptr, *prevButton = nullptr;
    Image* picture = nullptr;
    Label *nameLabel = nullptr, *helpLabel = nullptr, *tipLabel = nullptr;
    Node *controls = nullptr, *setButtons = nullptr, *pageToggles = nullptr, *choiceRow = nullptr;
    UIToggleButton *dayButton = nullptr, *nightButton = nullptr;
    std::vector<UICategoryToggle*> toggles;
    std::array<UISystemCurrencySlotButton*, 3> choices{};

    std::shared_ptr<GardenSkinInfo> previewInfo = std::make_shared<GardenSkinInfo>();
    std::vector<Page> pages;
    size_t pageIndex = 0, waiting = 0;
};
