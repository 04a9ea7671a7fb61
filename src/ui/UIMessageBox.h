#pragma once
#include "ui/UIBasePanel.h"

class UIPeek;

// Tells the player something; one button.
class UIMessageBox : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(SoundIndex sound, std::string caption, std::string button, Action resultEvent, AlertType type,
              std::string link);
    // What the button is there for: only a Default box closes.
    void Close() override;

private:
    Label* labelText = nullptr;
    Button* confirmButton = nullptr;
    Button* closeButton = nullptr;
    UIPeek* peek = nullptr;

    AlertType set_type = AlertType::Default;
    std::string set_url;
    Action resultEvent;
};
