#include "ui/UITimeShow.h"

#include "core/Memory.h"

static const Kind<UITimeShow> kind("UITimeShow");

void UITimeShow::SetTime(TimeShow type) {
    nowType = type;
    auto* label = GetNode().Get<Label>();
    if (!label) return;
    bool minutes = type == TimeShow::M;
    label->SetText(Memory::Instance().localDB.TextLoad(minutes ? 759 : 760));
    label->color = minutes ? Color::Bytes(74, 127, 207) : Color::Bytes(180, 59, 110);
}
