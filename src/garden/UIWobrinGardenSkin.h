#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class UIWobrinGardenInfo;
struct GardenSkinInfo;

// The mascot's wardrobe, in the window about it. A touch on a look shows it in the preview, where it is put on for day
// or night, or bought.
class UIWobrinGardenSkin : public Component {
public:
    void Fields(FieldList& f) override;
    void Show(UIWobrinGardenInfo& window);
    static bool IsWorn(const DataRow& skin, bool byDay);

private:
    void ShowLock();
    void OnClickSlot(const DataRow& skin);
    void ShowOwned(const DataRow& skin);
    void Wear(const std::string& skinID, bool byNight);
    void OnCompleteSetSkin();

    UIWobrinGardenInfo* theWobrinInfo = nullptr;
    ScrollGrid* mLoopGridView = nullptr;
    Node* lockPanel = nullptr; // over the list until the wardrobe opens
    Label* lockText = nullptr;
    DataRows skins; // those that are listed
    std::shared_ptr<GardenSkinInfo> preview;
};
