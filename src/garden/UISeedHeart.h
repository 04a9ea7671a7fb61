#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// How much the player loves a seed, from no heart to "seed_heart_max", and how many hearts it has from everybody. A
// touch gives one more, after the last it offers to take them back. What was changed is sent when the seed is left, by
// the heart that was touched: others may show the same seed.
class UISeedHeart : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // Hidden for seeds that nobody rates. A change that was not sent is dropped.
    void Show(const DataRow& seed);
    // The callback runs after the answer, or at once when there is nothing to send.
    void ApplySeedheartPoint(const Action& callback = {});

private:
    void OnClickSetHeart();
    void SetMyHeartPoint(int point);

    Button* button = nullptr;
    Image* myHeartIcon = nullptr;
    Label* text_label = nullptr;

    int seedItemID = 0;
    int maxHeartPoint = 5, myHeartPoint = 0; // the player's own: possible, and as shown
    int prevHeartPoint = 0;                  // before he touched it
};
