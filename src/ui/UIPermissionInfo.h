#pragma once
#include "ui/UIPictureNotice.h"

// Explains, at the first start, what the game asks the device for. Without its picture there is nothing to say, and the
// start goes on.
class UIPermissionInfo : public UIPictureNotice {
public:
    using UIBasePanel::Show;
    void Show(Action result);

protected:
    void PictureFailed() override { Close(); }
};
