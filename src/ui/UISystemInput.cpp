/*
 * Asks for a line of text and hands it to the caller on a yes. Show and ShowWithPrice choose which
 * of two confirm buttons is active, then both go through Ask, which sets up the field and the
 * answers and opens the panel. Both buttons and the field's submit lead to OnClickConfirm, which
 * accepts the text or, if it is empty, warns and stays open. Closing without a yes answers false
 * with an empty text.
 */
#include "ui/UISystemInput.h"

#include "core/SoundSystem.h"
#include "engine/ui/TextInput.h"
#include "ui/UIControl.h"
#include "ui/UISystemConfirmCurrencyButton.h"

template class engine::Kind<UISystemInput>;

void UIControl::InputWin(std::string title, std::string caption, std::string placeHolder, std::string button,
                         TextAnswer answer, int characterLimit) {
    UIBasePanel::Create<UISystemInput>().Show(title, caption, placeHolder, button, answer, characterLimit);
}
void UIControl::InputWinForGood(std::string title, std::string caption, std::string placeHolder, std::string button,
                                TextAnswer answer, int characterLimit) {
    auto& panel = UIBasePanel::Create<UISystemInput>();
    panel.Show(title, caption, placeHolder, button, answer, characterLimit);
    // Has to follow Show, which paints the button green.
    panel.WarnOfEnd();
}
void UIControl::InputWinWithCurrency(std::string title, std::string caption, std::string placeHolder,
                                     std::string button, ConfirmMoneyData price, TextAnswer answer,
                                     int characterLimit) {
    UIBasePanel::Create<UISystemInput>().ShowWithPrice(title, caption, placeHolder, button, price, answer,
                                                       characterLimit);
}

void UISystemInput::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("Label_Title", Label_Title)("Label_Content", Label_Content)("inputPanel", inputPanel)(
        "inputWarning", inputWarning)("cancelButton", cancelButton)("confirmButton", confirmButton)(
        "confirmCurrencyButton", confirmCurrencyButton);
}

void UISystemInput::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    confirmButton->OnClick([this] { OnClickConfirm(); });
    inputPanel->onSubmit = [this](const std::string&) {
        if (confirmButton->GetNode().Active()) OnClickConfirm(); // a price is confirmed by its button only
    };
}

// A warning left active would keep OnClickConfirm from starting the next one.
void UISystemInput::Disabled() { inputWarning->SetActive(false); }

void UISystemInput::Ask(std::string title, std::string caption, std::string placeHolder, TextAnswer answer,
                        int characterLimit) {
    // Without an answer to give the text to, the field is hidden and the panel just shows its
    // message; OnClickConfirm then asks for no text. This has to be read before the answer is
    // moved away below.
    inputPanel->GetNode().SetActive(static_cast<bool>(answer));
    onClosed = Tell(answer, false, "");
    resultConfirm = std::move(answer);
    Label_Title->SetText(std::move(title));
    Label_Content->SetText(std::move(caption));
    inputPanel->SetTextSilently("");
    inputPanel->placeholder->SetText(std::move(placeHolder));
    // Zero or less means the usual 45.
    inputPanel->SetLimit(characterLimit > 0 ? characterLimit : 45);
    inputWarning->SetActive(false);
    Show();
}

void UISystemInput::Show(std::string title, std::string caption, std::string placeHolder, std::string button,
                         TextAnswer answer, int characterLimit) {
    confirmButton->label->SetText(std::move(button));
    confirmButton->GetNode().SetActive(true);
    confirmButton->GetNode().Get<Image>()->SetSprite("button_green");
    confirmCurrencyButton->GetNode().SetActive(false);
    Ask(std::move(title), std::move(caption), std::move(placeHolder), std::move(answer), characterLimit);
}

void UISystemInput::WarnOfEnd() { confirmButton->GetNode().Get<Image>()->SetSprite("button_red"); }

void UISystemInput::ShowWithPrice(std::string title, std::string caption, std::string placeHolder, std::string button,
                                  ConfirmMoneyData price, TextAnswer answer, int characterLimit) {
    // The button passes its place among its siblings, which doesn't matter here.
    confirmCurrencyButton->Set(price, false, std::move(button), [this](int) { OnClickConfirm(); });
    confirmButton->GetNode().SetActive(false);
    confirmCurrencyButton->GetNode().SetActive(true);
    Ask(std::move(title), std::move(caption), std::move(placeHolder), std::move(answer), characterLimit);
}

void UISystemInput::OnClickConfirm() {
    const bool asked = inputPanel->GetNode().Active();
    // With the field hidden there is nothing to fill in, so an empty text passes.
    if (!asked || !inputPanel->Text().empty()) return CloseWith(Tell(resultConfirm, true, inputPanel->Text()), true);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // While the warning is up, another press just makes the sound. A second run would overlap the
    // first and lose its warning early, when the first one hides it.
    if (!inputWarning->Active()) Start(WarnOfEmptyText());
}

Task UISystemInput::WarnOfEmptyText() {
    inputWarning->SetActive(true);
    engine::TweenShake(*inputWarning, 12, 0.3f).Delay(0.05f); // from its place in the column
    co_await Seconds(2);
    inputWarning->SetActive(false);
}
