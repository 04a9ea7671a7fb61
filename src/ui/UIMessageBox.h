#pragma once
#include "ui/UIBasePanel.h"

class UIPeek;

// Tells the player something; one button. A new word takes the place of the last, whose handler then runs at once; what
// leaves the game no other way on stays as it is.
class UIMessageBox : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(SoundIndex sound, std::string caption, std::string button, Action resultEvent, AlertType type,
              std::string link);
    // What the button is there for: only a Default box closes.
    void Close() override;
    void ForceClose() override;

private:
    Label* labelText = nullptr;
    Button* confirmButton = nullptr;
    Button* closeButton = nullptr;
    UIPeek* peek = nullptr;

    AlertType set_type = AlertType::Default;
    std::string set_url;
    Action resultEvent;
};
