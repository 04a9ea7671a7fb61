#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"
#include "wire/records/CooltimeRecords.h"

class UICombineMaterialSlot;
class UIGnarletIcon;
class UISystemConfirmCurrencyButton;

// One recipe of the combine lab: the creature it starts from, materials and price, and the button that mixes.
class UICombineInfo : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // `onComplete` runs once the new creature is there.
    void Show(CombineState state, const std::string& recipeId, Action onComplete);

private:
    void ShowCosts(CombineState state);
    void OnClickCombine();
    void OnCombined(const CompositeGnarletResult& reply);

    Action OnCompleteResultHandler;
    DataRow getDB; // the recipe
    bool isProcessing = false;

    Button* cancelButton = nullptr;
    UISystemConfirmCurrencyButton* priceButton = nullptr;
    std::array<UICombineMaterialSlot*, 3> materialSlots{};
    Label *resultTitle = nullptr, *resultName = nullptr, *description = nullptr;
    UIGnarletIcon *conditionIcon = nullptr, *resultIcon = nullptr; // from whom it starts, and who it makes
};
