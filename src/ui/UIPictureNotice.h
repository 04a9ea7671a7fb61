#pragma once
#include "ui/UIBasePanel.h"

// Base of notices around a picture from the server, which they wait for before they open. Whoever asked for one is
// answered once, as soon as it begins to close; where nobody did, the game begins again.
class UIPictureNotice : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Close() override;

protected:
    void ShowPicture(const std::string& url, bool canQuit, Action result);
    virtual void PictureFailed() = 0;

    Image* image = nullptr;

private:
    Button* closeButton = nullptr;
    Button* gameQuitButton = nullptr;
    Action resultHandler;
};
