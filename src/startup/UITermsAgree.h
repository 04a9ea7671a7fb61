#pragma once
#include "ui/UIBasePanel.h"

class UIToggleButton;

// The two promises that every player agrees to, and the two kinds of messages he may want. As long as something must be
// agreed to, only the confirm button leads on.
class UITermsAgree : public UIBasePanel {
public:
    // To the terms as they stand today.
    static bool IsAgreed();

    void Fields(FieldList& f) override;
    void Created() override;
    using UIBasePanel::Show;
    // Read only: the four documents, with nothing to tick.
    void Show(bool readOnly, Action onCompleteHandler);

private:
    struct Item {
        const char* document; // the setting with its address
        bool isRequired;
        int push; // the kind of messages that it allows; -1: none
    };
    static constexpr std::array<Item, 4> items = {{{"privacy_link1", true, -1},
                                                   {"privacy_link2", true, -1},
                                                   {"privacy_link3", false, 0},
                                                   {"privacy_link4", false, 1}}};

    void Check(size_t index, bool on);
    void OnClickCheckAll();
    void OnClickConfirm();

    std::array<UIToggleButton*, items.size()> checkBoxes{};
    std::array<Button*, items.size()> readButtons{};
    Button *checkAllButton = nullptr, *confirmButton = nullptr;
    std::array<bool, items.size()> setCheck{}; // kept from one opening to the next
    bool isReadOnly = false;
};
