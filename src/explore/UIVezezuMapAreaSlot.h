#pragma once
#include "core/Game.h"

// An area on the map: its name, and how many explorations can be started there.
class UIVezezuMapAreaSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Init(std::string id, int openCount, const std::string& areaName, std::function<void(std::string)> onClickArea);

private:
    std::string areaID;
    std::function<void(std::string)> onClick;
    Label *count = nullptr, *area_name = nullptr;
    Image* countSlot = nullptr;
    Button* areaButton = nullptr;
    std::string openSprite, emptySprite; // behind the count
};
