#pragma once
#include "rewards/UIDailyRewardSlot.h"

// A newcomer's day, to be touched. On some the player chooses among several presents.
class UIDailyRewardNewbieSlot : public UIDailyRewardSlot {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // In place of a reward, on a day with a choice: an icon of the game's own, a name, and what it is about.
    void SetChoice(const std::string& icon, const std::string& name, std::string info);
    std::string Name() const { return itemName->Text(); }

    std::function<void()> onClick;
    std::string InfoText;

private:
    Button* slotButton = nullptr;
};
