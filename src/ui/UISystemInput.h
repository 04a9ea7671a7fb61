#pragma once
#include "core/ConfirmData.h"
#include "ui/UIBasePanel.h"

class UISystemConfirmCurrencyButton;

namespace engine {
class TextInput;
}

// Asks for a line of text, with a price on the button where it costs something.
class UISystemInput : public UIBasePanel {
public:
    using TextAnswer = std::function<void(bool confirmed, std::string text)>;

    void Fields(FieldList& f) override;
    void Created() override;
    void Disabled() override;

    using UIBasePanel::Show;
    void Show(std::string title, std::string caption, std::string placeHolder, std::string button, TextAnswer answer,
              int characterLimit);
    // What it asks for can't be undone: its yes is red.
    void WarnOfEnd();
    void ShowWithPrice(std::string title, std::string caption, std::string placeHolder, std::string button,
                       ConfirmMoneyData price, TextAnswer answer, int characterLimit);

private:
    void Ask(std::string title, std::string caption, std::string placeHolder, TextAnswer answer, int characterLimit);
    void OnClickConfirm();
    Task WarnOfEmptyText();

    Label* Label_Title = nullptr;
    Label* Label_Content = nullptr;
    engine::TextInput* inputPanel = nullptr;
    Node* inputWarning = nullptr;
    Button* cancelButton = nullptr;
    Button* confirmButton = nullptr;
    UISystemConfirmCurrencyButton* confirmCurrencyButton = nullptr;
    TextAnswer resultConfirm;
};
