#pragma once
#include "core/PlayerRecords.h"
#include "ui/UIBasePanel.h"

class GardenFlower;
class UIGaugeBar;

// What the windows about a growing flower share: what it is, and how long it still takes. They close when it is ripe.
class UIGrowingFlower : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;
    void Close() override;

protected:
    void Fill(Ref<GardenFlower> shown, int flowerId);
    void Open(); // counts down from when it stands
    void ShowTime();
    virtual void Counted() {} // after each step of the countdown
    // The seed's full name, or the weed's.
    std::string WhatGrows() const;

    Label* titleText = nullptr;
    Node* stand = nullptr; // see PointAt
    Ref<GardenFlower> flower;
    int flowerID = 0;
    double rTime = 0; // seconds left

private:
    Button* closeButton = nullptr;
    UIGaugeBar* timeBar = nullptr;
    Label* text_OriginalTime = nullptr;
    Label* text_TimeRemaining = nullptr;
    Node* normal_flower = nullptr;
    Node* jabcho_flower = nullptr;
    FlowerData flowerData;
    bool showWin = false;
};
