#pragma once
#include "core/Game.h"

class AtlasImage;
class UIToggleButton;

// A place in the town's row of houses, to be chosen in the editor.
class UITownEditorHouseSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Set(const std::string& name, const std::string& spriteName);
    void Select(bool on); // without telling

    int index = 0;
    std::function<void(bool isOn, int index)> onClick;

private:
    UIToggleButton* toggle = nullptr;
    Label* nameText = nullptr;
    AtlasImage* icon = nullptr;
};
