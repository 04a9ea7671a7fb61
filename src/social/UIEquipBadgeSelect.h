#pragma once
#include "social/UIEquipPicker.h"

// The badges that fit one place of the badge window. The answer is the one chosen, or "0" for none; whoever closes the
// window without a choice gives no answer.
class UIEquipBadgeSelect : public UIEquipPicker {
public:
    void Fields(FieldList& f) override;

    using UIEquipPicker::Show;
    void Show(int categoryType, const std::string& tipString, std::function<void(std::string)> resultHandler);

    // Category 0 has all badges.
    static DataRows OwnedBadges(int category);

protected:
    void OnClickSlot(const std::string& itemID) override { Answer(itemID); }
    void OnClickReset() override { Answer("0"); }

private:
    void Answer(const std::string& itemID);

    Label* lbl_InfoText = nullptr;
    std::function<void(std::string)> resultHandler;
};
