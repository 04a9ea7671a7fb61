/*
 * Writes the time that something still needs to grow on its badge, as a number with a sign for
 * hours or minutes. ShowTime can be called often, as it touches the badge when the rounded value
 * changes.
 */
#include "garden/UITimeBadge.h"

#include "core/Memory.h"
#include "ui/UITimeShow.h"

template class engine::Kind<UITimeBadge>;

void UITimeBadge::Fields(FieldList& f) {
    f("_time_bg", _time_bg)("_time_show", _time_show)("_time_value", _time_value);
}

// Hours are cut off, while minutes go one up: 7199 seconds give 1 H, 3599 give 60 M, and 0 still
// gives 1 M.
std::pair<int, TimeShow> UITimeBadge::TimeLeft(double secondsLeft) {
    constexpr int hour = 3600;
    if (secondsLeft >= hour) return {static_cast<int>(secondsLeft / hour), TimeShow::H};
    return {static_cast<int>(secondsLeft / 60) + 1, TimeShow::M};
}

void UITimeBadge::ShowSeed(const std::string& seed) { _time_bg->SetSprite(Icon("time_" + seed)); }

void UITimeBadge::ShowTime(double secondsLeft) {
    const auto left = TimeLeft(secondsLeft);
    if (left == shown) return;
    shown = left;
    _time_show->SetTime(left.second);
    _time_value->SetText(std::to_string(left.first));
}

void UITimeBadge::ShowLike(const UITimeBadge& other) {
    GetNode().SetActive(other.GetNode().Active());
    _time_bg->SetSprite(other._time_bg->GetSprite());
    _time_show->SetTime(other._time_show->GetType());
    _time_value->SetText(other._time_value->Text());
}
