#pragma once
#include "core/ConfirmData.h"
#include "core/Game.h"

// What the preview of a skin offers besides its picture. Whoever opens it owns the handlers; the window itself changes
// nothing.
struct GardenSkinInfo {
    // A button, with a price to confirm first unless `usePrice` is off.
    struct Choice {
        bool show = false, usePrice = false;
        ConfirmMoneyData price;
        std::string message;
        std::function<void(ConfirmMoneyData)> confirmed;
        std::function<void(std::string sprite)> toggleConfirmed; // with toggles: gets the page shown
    };

    bool enableUI = false;
    SkinType skinType = SkinType::Sprinkler;
    // Switches to wear it by day and by night. Lit is what is worn: whoever put it on says so here.
    bool useSetDay = false, applyDay = false, useSetNight = false, applyNight = false;
    Action completeSetDay, completeSetNight;
    std::array<Choice, 3> choices;
    bool showMessage = false;
    std::string helpMessage, tipMessage;
    bool useToggle = false; // a toggle for each page
    std::vector<std::string> toggleLabels;
};
