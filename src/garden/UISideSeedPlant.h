#pragma once
#include "core/data/DataRow.h"
#include "ui/UISystemConfirmTwoButton.h"

class UIPotPreviewSelect;

// In which pot shall the side seed grow? The player touches it in a picture of his garden. The same seed does not grow
// twice.
class UISideSeedPlant : public UISystemConfirmTwoButton {
public:
    using Result = std::function<void(ConfirmList, int potID)>;

    void Fields(FieldList& f) override;
    void Created() override;

    using UISystemConfirmTwoButton::Show;
    // Answers Result1 with the pot, or Result2 and -1 however else it is closed.
    void Show(DataRow seed, std::string caption, std::string button1, std::string button2, Result result);

private:
    void ShowGarden();
    void OnSelectPotID(int pot);
    void OnClickConfirm1();

    UIPotPreviewSelect* potPreviewSelect = nullptr;
    DataRow CurrentSeedDB;
    Result resultConfirmList_SideSeed;
    int potID = -1; // none yet
};
