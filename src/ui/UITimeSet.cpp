/*
 * Lets the player move the start of day and of night on two sliders. The hours live in Memory: a
 * moved slider writes its hour there, and Store saves both and refreshes the text. Init remembers
 * the hours it finds, so it has to run before IsChangeValue can compare with them.
 */
#include "ui/UITimeSet.h"

#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "ui/UIControl.h"
#include "ui/Words.h"

template class engine::Kind<UITimeSet>;

void UITimeSet::Fields(FieldList& f) {
    f("timeDaySlider", timeDaySlider)("timeNightSlider", timeNightSlider)("resetButton", resetButton)("resultText",
                                                                                                      resultText);
}

void UITimeSet::Created() {
    timeDaySlider->onChanged = [this](float value) { OnChangeTimeSliderDay(value); };
    timeNightSlider->onChanged = [this](float value) { OnChangeTimeSliderNight(value); };
    resetButton->OnClick([this] { OnClickResetTime(); });
}

void UITimeSet::Init() {
    prevDayStartHour = Memory::Instance().DayStartHour;
    prevNightStartHour = Memory::Instance().NightStartHour;
    UpdateSlider();
    SetResultText();
}

// Moving a slider and putting it back counts as no change.
bool UITimeSet::IsChangeValue() const {
    const Memory& memory = Memory::Instance();
    return memory.DayStartHour != prevDayStartHour || memory.NightStartHour != prevNightStartHour;
}

void UITimeSet::UpdateSlider() {
    // Both sliders count hours away from noon: a day from 6 stands at 12 - 6 = 6, a night from 20
    // at 20 - 12 = 8. They are set silently, so that showing the hours doesn't store them again.
    timeDaySlider->SetSilently(static_cast<float>(12 - Memory::Instance().DayStartHour));
    timeNightSlider->SetSilently(static_cast<float>(Memory::Instance().NightStartHour - 12));
}

void UITimeSet::SetResultText() {
    resultText->SetText(MainSystem::TimeSettingText());
    // Each draws its part of the day up to noon: whoever stands nearer to it lies on top.
    const Memory& memory = Memory::Instance();
    // With day from 6 and night from 17, 5 < 6 holds, so the moon's slider goes last and lies on
    // top. At equal distance the sun's does.
    const bool moonIsNearer = memory.NightStartHour - 12 < 12 - memory.DayStartHour;
    (moonIsNearer ? timeNightSlider : timeDaySlider)->GetNode().SetAsLastSibling();
}

void UITimeSet::OnChangeTimeSliderDay(float value) {
    // Turns the sum in UpdateSlider round, to the nearest whole hour: 5.8 becomes 6, so the day
    // starts at 12 - 6 = 6.
    Memory::Instance().DayStartHour = 12 - static_cast<int>(std::nearbyint(value));
    Store();
}

void UITimeSet::OnChangeTimeSliderNight(float value) {
    Memory::Instance().NightStartHour = 12 + static_cast<int>(std::nearbyint(value));
    Store();
}

void UITimeSet::Store() {
    const Memory& memory = Memory::Instance();
    MainSystem::Instance().SaveLocal_String(SaveKeyName::SET_TIMEZONE_DAY, memory.DayStartHour);
    MainSystem::Instance().SaveLocal_String(SaveKeyName::SET_TIMEZONE_NIGHT, memory.NightStartHour);
    SetResultText();
}

void UITimeSet::OnClickResetTime() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Confirm(Text(Words::AskForUsualHours), Text(Words::Reset), Bound(this, [this](bool confirmed) {
                           if (!confirmed) return;
                           Memory& memory = Memory::Instance();
                           // These are the hours from the settings, not those Init found, so
                           // IsChangeValue can be true after a reset.
                           memory.DayStartHour = SettingInt("day_start_time");
                           memory.NightStartHour = SettingInt("night_start_time");
                           Store();
                           // Store saves and rewrites the text but doesn't move the thumbs.
                           UpdateSlider();
                       }));
}
