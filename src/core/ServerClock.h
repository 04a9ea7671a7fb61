#pragma once
#include "core/Game.h"

// The game server's time, by which days change, events run and passes expire. Until the server has been asked, and
// again while it is being asked, the device's clock moved to UTC+9 stands in.
class ServerClock : public Component {
public:
    static DateTime Now();
    // The hour of the device, by which the garden's day and night go.
    static int DeviceHour();
    void Set(DateTime time); // the server's, as it has just been received
    void Forget() { isUpdate = false; }
    // From "yyyy/MM/dd HH:mm:ss"; the minimum date for anything else.
    static DateTime ConvertStringToDatetime(std::string_view text);

private:
    DateTime serverTime;   // as it was received
    double receivedAt = 0; // seconds of the game's clock
    bool isUpdate = false; // serverTime holds
};
