#pragma once
#include "ui/UIBasePanel.h"

class GardenPot;
class UIGardenFlowerSelectSlot;

// The player picks one of a pot's flowers. Only normal creatures with some time left can be picked.
class UIGardenFlowerSelect : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;

    using UIBasePanel::Show;
    // Without a choice the callback never runs.
    void Show(Ref<GardenPot> pot, const std::string& caption, std::function<void(int)> chosen);

private:
    void OnClickFlowerID(int index);

    Button* closeButton = nullptr;
    Label* label_ContentText = nullptr;
    Image* potImage = nullptr;
    std::vector<UIGardenFlowerSelectSlot*> flowerSlots;
    std::function<void(int)> resultEvent;
    Ref<GardenPot> thePot;
};
