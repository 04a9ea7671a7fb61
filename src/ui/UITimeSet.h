#pragma once
#include "core/Game.h"

// Where the player says when day and night begin in the garden and the town: a sun before noon and a moon after it, on
// one line from midnight to midnight. What is moved counts at once.
class UITimeSet : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Init(); // each time it is shown
    // Since Init.
    bool IsChangeValue() const;

private:
    void UpdateSlider();
    void SetResultText();
    void OnChangeTimeSliderDay(float value);
    void OnChangeTimeSliderNight(float value);
    void OnClickResetTime();
    void Store();

    Slider* timeDaySlider = nullptr;   // hours before noon
    Slider* timeNightSlider = nullptr; // hours after it
    Button* resetButton = nullptr;
    Label* resultText = nullptr;
    int prevDayStartHour = 0, prevNightStartHour = 0;
};
