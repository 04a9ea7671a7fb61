/*
 * Adds a second answer button to the confirm panel, with a callback that gets the choice.
 */
#pragma once
#include "ui/UISystemConfirm.h"

// A question with two answers, and a way back.
class UISystemConfirmTwoButton : public UISystemConfirm {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UISystemConfirm::Show;
    virtual void Show(std::string caption, std::string button1, std::string button2,
                      std::function<void(ConfirmList)> answer);
    void StandOut(ConfirmList wanted);
    // Goes past UISystemConfirm straight to the base panel, so that the answer Show left in
    // onClosed is given.
    void Close() override { UIBasePanel::Close(); } // Result3

protected:
    Button* confirmButton_2 = nullptr;

private:
    std::function<void(ConfirmList)> resultConfirmList;
};
