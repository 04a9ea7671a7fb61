/*
 * Shows progress towards an amount as text and gauge together. Both Update methods hand over to
 * CompleteBar once the amount is reached; the mark is separate and changes only through
 * SetChecker.
 */
#include "ui/UIGnarletIconBarCountCheck.h"

template class engine::Kind<UIGnarletIconBarCountCheck>;

void UIGnarletIconBarCountCheck::Fields(FieldList& f) {
    UIGnarletIcon::Fields(f);
    f.Maybe("checker", checker)("count", count)("rateBar", rateBar);
}

void UIGnarletIconBarCountCheck::Created() {
    UIGnarletIcon::Created();
    SetChecker(false);
}

void UIGnarletIconBarCountCheck::SetChecker(bool enable) {
    if (checker) checker->SetActive(enable);
}

void UIGnarletIconBarCountCheck::SetCountString(const std::string& countString) {
    count->SetText(countString);
    count->GetNode().SetActive(true);
}

void UIGnarletIconBarCountCheck::CompleteBar() {
    SetCountString("100%");
    rateBar->UpdateBar(1);
}

void UIGnarletIconBarCountCheck::UpdateBarPercent(int value, int max) {
    // Comes before the division: 0 of 0 counts as complete and never divides by zero.
    if (value >= max) return CompleteBar();
    // Whole percents, cut off: 1 of 3 gives 33 and 199 of 200 gives 99, so "100%" is kept for what
    // is complete. The 64 bits keep value * 100 from overflowing.
    SetCountString(Format("{0}%", {int64_t{value} * 100 / max}));
    rateBar->UpdateBar(static_cast<float>(value) / static_cast<float>(max));
}

void UIGnarletIconBarCountCheck::UpdateBarFraction(int value, int max) {
    if (value >= max) return CompleteBar();
    SetCountString(Format("{0}/{1}", {value, max}));
    rateBar->UpdateBar(static_cast<float>(value) / static_cast<float>(max));
}
