#pragma once
#include "ui/UIBasePanel.h"

class AdServerBridge;
class UIWobrinGardenSkin;
struct RewardItemInfo;

// At home with the mascot: two presents for a video watched together, each with a pause of its own, and what it wears.
class UIWobrinGardenInfo : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;
    void UpdateWobrinImage(); // it has changed its clothes

protected:
    void OnClose() override;

private:
    // A present, or the time until the next.
    struct Offer {
        Node *panel = nullptr, *cooltimeSlot = nullptr;
        Label *talk = nullptr, *timer = nullptr;
        Button* button = nullptr;

        void Show(const DateTime& next, bool anyLeft, const char* text, const char* wait) const;
    };
    using Reward = void (AdServerBridge::*)(std::function<void(RewardItemInfo)>, Action);

    Task CorUpdateWobrinInfo();
    void WatchVideo(Reward reward);

    Button* closeButton = nullptr;
    std::vector<Image*> WobrinImages;
    Offer vidReel, admob;
    UIWobrinGardenSkin* theSkins = nullptr;
};
