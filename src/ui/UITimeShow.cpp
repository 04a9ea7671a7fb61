/*
 * Sets a label's unit text and its colour from one TimeShow value.
 */
#include "ui/UITimeShow.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "ui/Words.h"

template class engine::Kind<UITimeShow>;

void UITimeShow::SetTime(TimeShow type) {
    nowType = type;
    auto* label = GetNode().Get<Label>();
    // Without a label the new type is still kept, so GetType returns it.
    if (!label) return;
    bool minutes = type == TimeShow::M;
    label->SetText(Text(minutes ? Words::MinuteUnit : Words::HourUnit));
    label->color = minutes ? Color::Bytes(38, 84, 158) : Color::Bytes(160, 40, 90);
}
