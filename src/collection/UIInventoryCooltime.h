#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// On a button that combines or opens something: things that take their time share one timer, and while it runs the
// button counts it down and can't be pressed.
class UIInventoryCooltime : public Component {
public:
    void Created() override;
    void Show(const DataRow& item);

    static bool IsOpened(const DataRow& item);   // as a box is: one alone can't be mixed
    static int SecondsLeft(const DataRow& item); // 0 or less: ready
    static std::string TimeText(int seconds);    // hours, minutes and seconds; whole days aren't shown

private:
    Task CountDown(DataRow item);

    Button* button = nullptr;
    TaskHandle timer;
};
