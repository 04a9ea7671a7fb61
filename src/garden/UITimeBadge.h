#pragma once
#include "core/Game.h"

class UITimeShow;

// How long something still grows, on a badge that tells its seed.
class UITimeBadge : public Component {
public:
    void Fields(FieldList& f) override;

    // `seed` as the picture of the badge names it.
    void ShowSeed(const std::string& seed);
    void ShowTime(double secondsLeft);
    void ShowLike(const UITimeBadge& other); // hidden when that one is

    // What it says: full hours, or minutes with the one that has begun.
    static std::pair<int, TimeShow> TimeLeft(double secondsLeft);

private:
    Image* _time_bg = nullptr;
    UITimeShow* _time_show = nullptr;
    Label* _time_value = nullptr;
    std::pair<int, TimeShow> shown{-1, TimeShow::M};
};
