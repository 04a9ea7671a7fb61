#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class UICombineLabListSlot_Addon;
class UIGnarletIcon;

// A recipe with the mixed creature that it makes: can it be made, and if not, why? A touch opens the recipe, or the
// creature once it is made. With an addon on the same node, the row also tells materials and price.
class UICombineLabListSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void UpdateSlot(DataRow recipe);
    void UpdateState(); // after anything that it depends on has changed

    // Of a list that lies over a creature's detail: shows that creature there.
    std::function<void(GnarType, int id)> OnClickEvent;

private:
    void ShowBadge();
    void FillAddon();
    void OnClickItem();
    void OnClickItemAddon();
    void OpenRecipe();
    void TellHint() const;

    DataRow combinDB;  // the recipe
    DataRow mixGnarDB; // what it makes
    int result_gnar_id = 0;
    CombineState condition_state = CombineState::NotEnoughMaterial;
    bool is_collected = false;
    bool is_unlocked = false; // the creature is known that it starts from

    UIGnarletIcon* icon = nullptr;
    Image* stateBadge = nullptr;
    Label* stateText = nullptr;
    UICombineLabListSlot_Addon* theAddon = nullptr;
};
