#pragma once
#include "ui/UIPictureNotice.h"

// What the resource server says of the game server's state.
struct ServerMaintenanceInfo {
    ServerState state = ServerState::None;
    std::string serverMaintenanceTitle, serverMaintenanceContent, durationInfo;
    std::string noticeLintText, noticeLinkURL; // "-": no link
    std::string noticeResourceURL;             // its picture
};

// The server is being looked after. Closing it tries again; it also opens without its picture, which may lie on the
// same server.
class UIServerStateAlarm : public UIPictureNotice {
public:
    void Fields(FieldList& f) override;

    using UIBasePanel::Show;
    void Show(std::shared_ptr<ServerMaintenanceInfo> info);

protected:
    void PictureFailed() override;

private:
    Label* textTitle = nullptr;
    Label* textMessage = nullptr;
    Label* textDuration = nullptr;
    Button* buttonLink = nullptr;
};
