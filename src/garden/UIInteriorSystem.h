#pragma once
#include "garden/GardenLook.h"
#include "ui/UIBasePanel.h"

class UIInteriorSystemPotSelectUI;
class UIInteriorSystemSkinController;
class UIInteriorSystemSlotApplied;
class UIInteriorSystemTimeToggle;
class UILoopScrollTextCategoryToggle;

// Restyles the garden: skins are tried on in a small garden, by day and by night, and reach the real one when the
// player applies them. Those that the player has yet to buy can be tried on too.
class UIInteriorSystem : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(InteriorType category);
    void Close() override; // by the back key: what is open inside goes first
    void CloseWithOutApplyCheck() { UIBasePanel::Close(); }

    // Tries a skin on at the time of day that is being dressed. For a pot asks which, unless all are to get it.
    void ShowPreview(const DataRow& skin, bool forceAllPot);
    // Up close, with a way to buy it.
    void OpenSkin(const DataRow& skin);

private:
    enum TimeZone { Day = 0, Night = 1 };
    using Looks = std::array<GardenLook, 2>; // by TimeZone

    void GetOldSkins(TimeZone time);
    void UpdateSkins();
    void PutOn(const DataRow& skin, int pot);

    void UpdateItemList();
    DataRows CreateDB() const;
    Node* OnUpdateItemSlots(ScrollGrid& grid, int index);
    void OnClickCategory(int index);
    void OnClickPreviewItem(int index, const DataRow& skin);

    // Asks first when something was not applied.
    void Leave();
    void OnClickApply();
    void OnApplied();
    void ChangeTimeZone();
    void OnClickTimeSetter();
    void OnClickResetSkin();
    void OnClickCopySkin();
    void Zoom(bool in);
    // A touch that leads on from here; a question about pots is dropped.
    void Touched();

    std::vector<Button*> cancelButtons;
    Button *applyButton = nullptr, *timeSetterButton = nullptr, *resetButton = nullptr, *copyButton = nullptr;
    Button *zoomInButton = nullptr, *zoomOutButton = nullptr;
    UIInteriorSystemTimeToggle *timezoneToggle_Min = nullptr, *timezoneToggle_Max = nullptr;
    std::vector<UILoopScrollTextCategoryToggle*> categoryToggles; // by InteriorType
    ScrollGrid* itemGrid = nullptr;
    UIInteriorSystemPotSelectUI* potSelect = nullptr;
    UIInteriorSystemSkinController *theSkinController = nullptr, *theSkinControllerZoomIn = nullptr;
    std::vector<UIInteriorSystemSlotApplied*> previewItemSlot; // as gardenParts
    Node* zoomView = nullptr;

    TimeZone current_timezone = Day;
    Looks prevSkinData, skinData; // what is worn, and what is chosen
    DataRows setDB;               // of the open tab
    InteriorType selectCategoryIndex = InteriorType::Set;
    int selectSlotIndex = -1;
};
