/*
 * Lets the player pick a count on a slider and redraws message, button and price as it moves. Both
 * ways of showing it end in Ask, which stores the item, the texts and the answer before it sets
 * the slider. Setting the slider calls back into OnChangeUseCount at once, and that fills in the
 * texts for the first time. A yes hands over the item and the count as they stand at the press; a
 * plain Close answers no with an empty item and 0.
 */
#include "ui/UISystemConfirmSlider.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "ui/UIControl.h"
#include "ui/UISystemConfirmCurrencyButton.h"
#include "ui/UIThumbSlider.h"
#include "ui/Words.h"

template class engine::Kind<UISystemConfirmSlider>;

void UIControl::ConfirmSlider(std::string text, std::string button, ConfirmUseItemData item, CountAnswer answer,
                              int maxCount) {
    UIBasePanel::Create<UISystemConfirmSlider>().Show(text, button, item, answer, maxCount);
}
void UIControl::ConfirmSliderForChangeValue(std::string textFormat, std::string button, ConfirmUseItemData item,
                                            CountAnswer answer, SliderRange range) {
    UIBasePanel::Create<UISystemConfirmSlider>().ShowForChangeValue(textFormat, button, item, answer, range);
}

void UISystemConfirmSlider::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("message_text", message_text)("cancelButton", cancelButton)("confirmButton", confirmButton)(
        "useItemIconImage", useItemIconImage)("useItemCount", useItemCount)("haveItemCount", haveItemCount)("theCount",
                                                                                                            theCount);
}

void UISystemConfirmSlider::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    confirmButton->OnClick([this] { CloseWith(Tell(resultConfirm, true, useItemData, useCount), true); });
    // Letting go reports the count of the last move again; OnChangeUseCount drops the repeat.
    theCount->onDragFinish = theCount->onSliderValueChanged = [this](int count) { OnChangeUseCount(count); };
}

void UISystemConfirmSlider::Show(std::string text, std::string button, ConfirmUseItemData item, CountAnswer answer,
                                 int maxCount) {
    // With a range left from ShowForChangeValue, OnChangeUseCount would write a value instead of
    // the count.
    changing.reset();
    Ask(std::move(text), std::move(button), std::move(item), std::move(answer), maxCount, 1, false);
}

void UISystemConfirmSlider::ShowForChangeValue(std::string text, std::string button, ConfirmUseItemData item,
                                               CountAnswer answer, UIControl::SliderRange range) {
    changing = range;
    const int before = range.prevSetCount;
    // An earlier choice counts if it lies in 1 to maxCount. With maxCount 10, a prevSetCount of 4
    // starts at 4, while 0 or 12 starts at 10 with isDefaultMaxCount and at 1 without. So an
    // earlier 0 isn't taken up even where enableZero allows zero.
    const int start = before >= 1 && before <= range.maxCount ? before : range.isDefaultMaxCount ? range.maxCount : 1;
    Ask(std::move(text), std::move(button), std::move(item), std::move(answer), range.maxCount, start,
        range.enableZero);
}

void UISystemConfirmSlider::Ask(std::string text, std::string button, ConfirmUseItemData item, CountAnswer answer,
                                int maxCount, int currentCount, bool enableZero) {
    messageTextData = std::move(text);
    buttonTextData = std::move(button);
    useItemData = std::move(item);
    // Made before the answer is moved away on the next line.
    onClosed = Tell(answer, false, ConfirmUseItemData(), 0);
    resultConfirm = std::move(answer);
    // No count is -1, so the first call of OnChangeUseCount isn't taken for a repeat.
    useCount = -1;

    haveCount = UISystemConfirmCurrencyButton::HaveOf(useItemData.itemType, useItemData.itemID);
    haveItemCount->GetNode().SetActive(useItemData.itemType != RewardItemType::Currency);
    haveItemCount->SetText(Format(Text(Words::YouHave), {haveCount}));
    MainSystem::RewardItemInfo(*useItemIconImage, nullptr, nullptr, useItemData.itemType, useItemData.itemID, false);

    // With nothing owned the slider is hidden and not set, so the texts are filled for 0 directly.
    theCount->GetNode().SetActive(haveCount != 0);
    if (haveCount != 0)
        theCount->SetPageCount(maxCount, currentCount, enableZero);
    else
        OnChangeUseCount(0);
    Show();
}

void UISystemConfirmSlider::OnChangeUseCount(int count) {
    if (count == useCount) return;
    useCount = count;
    const int total = count * useItemData.itemCount;
    if (changing) {
        // Say a count of 3 at 2 items each, valuablePerCount 5, startCount 100, counting down:
        // total 6, way 30, value 70. From 20 it would be -10, held at 0.
        const int way = total * changing->valuablePerCount;
        const int value = std::max(0, changing->startCount + (changing->isCountDown ? -way : way));
        message_text->SetText(Format(messageTextData, {changing->valuablePerCount, value}));
    } else {
        message_text->SetText(Format(messageTextData, {count}));
    }
    confirmButton->label->SetText(Format(buttonTextData, {count}));
    useItemCount->SetText(UISystemConfirmCurrencyButton::PriceText(haveCount, total));
}
