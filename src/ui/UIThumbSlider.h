#pragma once
#include "core/Game.h"

// Chooses a whole number, by its thumb or one by one with the buttons beside it. While the thumb is held, a bubble
// shows the number.
class UIThumbSlider : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    std::function<void(int)> onSliderValueChanged; // while the player moves it
    std::function<void(int)> onDragFinish;         // once it is let go, and after each page set by code or button

    int PageValue() const { return static_cast<int>(slider->Value()); }
    int MaxPage() const { return static_cast<int>(slider->Max()); }
    // From 1, or from 0 with `enableZero`; there is always at least one page.
    void SetPageCount(int maxCount, int currentCount, bool enableZero);
    void SetPageCountWithoutNotify(int maxCount, int currentCount, bool enableZero);
    virtual void SetPage(int count);
    virtual void SetPageWithoutNofify(int count);

protected:
    virtual void OnChangeSlider(float value);
    virtual void OnDragBegin();
    virtual void OnDragFinish();
    virtual void OnClickPagePrev();
    virtual void OnClickPageNext();
    virtual std::string PageText() const { return std::to_string(PageValue()); }

    Slider* slider = nullptr;

private:
    Node* pageTextSlot = nullptr;
    Label* pageText = nullptr;
    Label* thumbText = nullptr; // the number on the thumb itself, where there is room for it
    Button* prevButton = nullptr;
    Button* nextButton = nullptr;
};
