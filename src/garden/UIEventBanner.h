#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// A strip below the top bar that comes out for some seconds to advertise a seed that is on sale or part of an event. A
// tap leads to the seed shop.
class UIEventBanner : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // With one of the seeds that there are just now; nothing happens without any, or while the banner is out.
    void StartEventBanner();
    void Close();

private:
    struct EventSeed {
        std::string sprite, name;
        int text = 0; // the banner's line, with a place for the name
    };
    void AddSeed(const DataRow& seed, int text);
    void AddEventSeed();
    void ShowEventBanner();
    Task CloseLater();
    void OnClickBanner();
    void OnClickClose();

    Label* bannerText = nullptr;
    Image* bannerImage = nullptr;
    Button* bannerButton = nullptr;
    Button* closeButton = nullptr;
    Node* panel = nullptr; // what moves, between these two places
    Node* hiddenPosition = nullptr;
    Node* shownPosition = nullptr;
    std::vector<EventSeed> SeedEventList;
    bool isShowed = false;
    bool isTouched = false; // since it came out
};
