#pragma once
#include "ui/UIBasePanel.h"

class UIPeek;

// A question with a yes and a way back. The answer comes when the dialog has closed.
class UISystemConfirm : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(std::string caption, std::string button, std::function<void(bool confirmed)> answer);
    // Where the way back is more than a "Cancel", its button says so.
    void ShowWithWayBack(std::string caption, std::string button, std::string back,
                         std::function<void(bool confirmed)> answer);
    // What it asks for can't be undone: its yes is red.
    void WarnOfEnd();
    // For good news: there is no way back, only on.
    void ShowWithCompleteSound(std::string caption, std::string button, std::function<void(bool confirmed)> answer);
    void Close() override { CloseWithoutSound({}); }

protected:
    Label* contentLabel = nullptr;
    Button* cancelButton = nullptr;
    Button* confirmButton = nullptr;
    UIPeek* peek = nullptr;

private:
    void SetConfirm(std::string caption, std::string button, std::function<void(bool confirmed)> answer);
    std::function<void(bool)> resultConfirm;
};
