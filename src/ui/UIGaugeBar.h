#pragma once
#include "core/Game.h"

// A gauge: growth, downloads, quests, counts.
class UIGaugeBar : public Gauge {
public:
    void UpdateBar(float barValue) { Set(barValue); } // shown within 0..1
    void UpdateBarZero() { Set(0); }
    void SetWidth(float value) { GetNode().SetWidth(value); }
};
