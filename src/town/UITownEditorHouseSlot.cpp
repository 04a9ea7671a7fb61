/*
 * Shows one place of the row and reports each switch of its toggle, with its index, through
 * onClick.
 */
#include "town/UITownEditorHouseSlot.h"

#include "core/Memory.h"
#include "ui/AtlasImage.h"
#include "ui/UIToggleButton.h"

template class engine::Kind<UITownEditorHouseSlot>;

void UITownEditorHouseSlot::Fields(FieldList& f) { f("toggle", toggle)("nameText", nameText)("icon", icon); }

void UITownEditorHouseSlot::Created() {
    toggle->onValueChanged = [this](bool isOn) {
        if (onClick) onClick(isOn, index);
    };
}

void UITownEditorHouseSlot::Set(const std::string& name, const std::string& spriteName) {
    nameText->SetText(name);
    icon->SetSprite(Memory::Instance().IconAtlas, spriteName);
}

// Silent, because onValueChanged would call onClick and send the editor back into choosing.
void UITownEditorHouseSlot::Select(bool on) { toggle->SetWithoutNotify(on); }
