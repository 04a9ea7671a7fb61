#pragma once
#include "core/Game.h"

class UIGnarletIcon;

// One of those who can walk on the treasure hunt.
class UITreasureHuntGnarletSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using OnClick = std::function<void(int slotID)>;
    void Init(int slotID, OnClick onClickSelect, OnClick onClickReselect, OnClick onClickGnarletInfo);

    enum class State { Ready, ReadyAgain, Used, NotOwned };
    void SetState(State state);
    void SetTexts(const std::string& name, const std::string& steps);
    void SetIcon(const std::string& sprite);

private:
    OnClick onClickSelect, onClickReselect;
    int slotID = 0;
    Image* bgSlot = nullptr;
    std::string mySlot, gnarSlot; // pictures behind the player's own walker, and behind others
    UIGnarletIcon* gnarletIcon = nullptr;
    Button *selectButton = nullptr, *reselectButton = nullptr;
    Node *text_Used = nullptr, *text_DontHaveIt = nullptr;
    Label *gnarletName = nullptr, *stepCount = nullptr;
};
