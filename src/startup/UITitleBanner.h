#pragma once
#include "core/Game.h"

// A banner on the title that leads to another game or an offer, where the settings name one. The small buttons make
// room for it.
class UITitleBanner : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;

private:
    void OnClickBannerLink();

    Node* TitleBanner = nullptr;
    Image* TitleBannerImage = nullptr;
    Button* bannerButton = nullptr;
    Node* Button_Grid = nullptr; // beside the banner
    Node* Button_Grid_NoBanner = nullptr;
};
