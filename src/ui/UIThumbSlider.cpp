/*
 * Wraps a slider as a chooser of whole numbers and reports them through two callbacks. Moves by
 * the player arrive in OnChangeSlider and go out as onSliderValueChanged; letting go, SetPage and
 * SetPageCount end in OnDragFinish and go out as onDragFinish. Setting a page goes through the
 * virtual SetPageWithoutNofify, so a derived class can add its own work there.
 */
#include "ui/UIThumbSlider.h"

template class engine::Kind<UIThumbSlider>;

void UIThumbSlider::Fields(FieldList& f) {
    f("slider", slider)("pageTextSlot", pageTextSlot)("pageText", pageText);
    f.Maybe("thumbText", thumbText).Maybe("prevButton", prevButton).Maybe("nextButton", nextButton);
}

void UIThumbSlider::Created() {
    slider->whole = true;
    slider->onChanged = [this](float value) { OnChangeSlider(value); };
    slider->onDragBegin = [this] { OnDragBegin(); };
    slider->onDragEnd = [this] { OnDragFinish(); };
    if (prevButton) prevButton->OnClick([this] { OnClickPagePrev(); });
    if (nextButton) nextButton->OnClick([this] { OnClickPageNext(); });
    pageTextSlot->SetActive(false);
}

void UIThumbSlider::SetPageCount(int maxCount, int currentCount, bool enableZero) {
    SetPageCountWithoutNotify(maxCount, currentCount, enableZero);
    OnDragFinish();
}

void UIThumbSlider::SetPageCountWithoutNotify(int maxCount, int currentCount, bool enableZero) {
    int min = enableZero ? 0 : 1;
    // The upper end never falls below the lower: a maxCount of 0 gives 1 to 1, or 0 to 0 with
    // enableZero.
    slider->SetRange(static_cast<float>(min), static_cast<float>(std::max(maxCount, min)));
    SetPageWithoutNofify(currentCount);
}

void UIThumbSlider::SetPage(int count) {
    SetPageWithoutNofify(count);
    OnDragFinish();
}

void UIThumbSlider::SetPageWithoutNofify(int count) {
    slider->SetSilently(static_cast<float>(count));
    // The silent set doesn't come back through OnChangeSlider, so the thumb's number is written
    // here.
    if (thumbText) thumbText->SetText(std::to_string(PageValue()));
}

void UIThumbSlider::OnChangeSlider(float) {
    if (onSliderValueChanged) onSliderValueChanged(PageValue());
    pageText->SetText(PageText());
    if (thumbText) thumbText->SetText(std::to_string(PageValue()));
}

void UIThumbSlider::OnDragBegin() {
    pageText->SetText(PageText());
    pageTextSlot->SetActive(true);
}

void UIThumbSlider::OnDragFinish() {
    pageTextSlot->SetActive(false);
    if (onDragFinish) onDragFinish(PageValue());
}

void UIThumbSlider::OnClickPagePrev() {
    if (PageValue() >= 1) SetPage(PageValue() - 1);
}

void UIThumbSlider::OnClickPageNext() {
    // On the last page a press sets nothing and reports nothing.
    if (PageValue() < MaxPage()) SetPage(PageValue() + 1);
}
