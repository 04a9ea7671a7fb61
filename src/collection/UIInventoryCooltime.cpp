/*
 * Keeps a button's label and its pressable state in step with a shared cooldown. Show starts a
 * coroutine that works out the remaining time anew each second and, once none is left, gives the
 * button its usual word back.
 */
#include "collection/UIInventoryCooltime.h"

#include "collection/Words.h"
#include "core/MainSystem.h"
#include "core/Tables.h"

template class engine::Kind<UIInventoryCooltime>;

void UIInventoryCooltime::Created() { button = GetNode().Get<Button>(); }

bool UIInventoryCooltime::IsOpened(const DataRow& item) { return item.Int("combine_cnt") == 1; }

int UIInventoryCooltime::SecondsLeft(const DataRow& item) {
    if (!item.Bool("combine_cooltime")) return 0;
    const auto wait = MainSystem::GetCoolTime(CooltimeType::Change_InventoryItem1);
    // Rounded up, so 0.2 seconds left still count as 1 and the button stays shut until the end
    // time is reached.
    return wait ? static_cast<int>(std::ceil(wait->endTime.SecondsSince(DateTime::UtcNow()))) : 0;
}

std::string UIInventoryCooltime::TimeText(int seconds) {
    const MainSystem::TimeParts left = MainSystem::SplitSeconds(seconds);
    return Format("{0:D2}:{1:D2}:{2:D2}", {left.hours, left.minutes, left.seconds});
}

void UIInventoryCooltime::Show(const DataRow& item) {
    // Without this, the countdown of an earlier item would go on writing to the same button.
    timer.Stop();
    timer = Start(CountDown(item));
}

Task UIInventoryCooltime::CountDown(DataRow item) {
    for (int left; (left = SecondsLeft(item)) > 0;) {
        button->SetInteractable(false);
        button->label->SetText(TimeText(left));
        co_await RealSeconds(1);
    }
    button->SetInteractable(true);
    button->label->SetText(Text(IsOpened(item) ? Words::OpenIt : Words::MixMaterials));
}
