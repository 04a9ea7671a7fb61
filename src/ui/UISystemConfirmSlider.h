#pragma once
#include "ui/UIBasePanel.h"
#include "ui/UIControl.h"

class UIThumbSlider;

// Asks how many units of something the player will spend, and shows what they cost.
class UISystemConfirmSlider : public UIBasePanel {
public:
    using CountAnswer = std::function<void(bool confirmed, ConfirmUseItemData, int count)>;

    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // "{0}" in both texts is the count.
    void Show(std::string text, std::string button, ConfirmUseItemData item, CountAnswer answer, int maxCount);
    // Each unit raises or lowers a value: "{0}" in the text is by how much, "{1}" what comes of it.
    void ShowForChangeValue(std::string text, std::string button, ConfirmUseItemData item, CountAnswer answer,
                            UIControl::SliderRange range);

private:
    void Ask(std::string text, std::string button, ConfirmUseItemData item, CountAnswer answer, int maxCount,
             int currentCount, bool enableZero);
    void OnChangeUseCount(int count);

    Label* message_text = nullptr;
    Button* cancelButton = nullptr;
    Button* confirmButton = nullptr;
    Image* useItemIconImage = nullptr;
    Label* useItemCount = nullptr;
    Label* haveItemCount = nullptr;
    UIThumbSlider* theCount = nullptr;

    int useCount = -1, haveCount = 0;
    CountAnswer resultConfirm;
    ConfirmUseItemData useItemData;
    std::string messageTextData, buttonTextData;
    std::optional<UIControl::SliderRange> changing; // of the value, where there is one
};
