#pragma once
#include "ui/UIBasePanel.h"

class UIPeek;

// Tells the player something; one button. A message that opens over another one takes its place; whoever waits for the
// other one's answer gets it all the same, for that message comes back afterwards. Nothing takes the place of one that
// leaves the game no other way on.
class UIMessageBox : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(SoundIndex sound, std::string caption, std::string button, Action onResult, AlertType type,
              std::string link);
    // What the button is there for: only a Default box closes.
    void Close() override;
    void ForceClose() override;

private:
    struct Message {
        SoundIndex sound;
        std::string caption, button;
        Action onResult;
        AlertType type;
        std::string link;
        bool read = false;
    };
    void ShowNewest();
    Action Answered(); // the newest is done; what waited for it

    Label* labelText = nullptr;
    Button* confirmButton = nullptr;
    Button* closeButton = nullptr;
    UIPeek* peek = nullptr;

    std::vector<Message> messages; // the newest last
};
