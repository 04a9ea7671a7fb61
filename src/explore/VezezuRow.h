#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class UIGnarletIcon;

// What every row about an exploration shows: who leads the way, what the trip costs, and by colour and marks whether
// it can be started. Its state follows from the player's record, but in a lesson from the row alone.
class VezezuRow : public Component {
public:
    void Fields(FieldList& f) override;

protected:
    enum class State { Running, Done, Available, Locked };
    struct Discount {
        bool bySkill = false; // of a badge
        int vipValue = 0;     // percent
    };
    State ShowState(const DataRow& exploration);
    void ShowPrice(const DataRow& exploration, const Discount& discount);
    bool MayStart(const DataRow& exploration) const;
    static std::string LeaderText(const DataRow& exploration);

    static constexpr Color plainColor = Color::Bytes(255, 255, 255), reducedColor = Color::Bytes(255, 249, 143);
    bool isTutorial = false;
    DataRow vezezuData;
    std::function<void(DataRow)> onClickEvent;

private:
    UIGnarletIcon* gnar_icon = nullptr;
    Image* Sprite_BG = nullptr;
    Image* Condition_Frame = nullptr;
    Node* completeIcon = nullptr;
    Image* price_icon = nullptr;
    Label* price_text = nullptr;
    Node* price_sale = nullptr; // the usual price, struck out
    Label* price_original_text = nullptr;
};
