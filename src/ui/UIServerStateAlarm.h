#pragma once
#include "ui/UIPictureNotice.h"

struct ServerMaintenanceInfo;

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
