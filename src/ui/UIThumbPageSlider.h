#pragma once
#include "ui/UIThumbSlider.h"

// Turns the pages of a list that scrolls sideways, and follows it when a finger moves the list itself. Without a list
// it only chooses the page. There is nothing to see of it as long as there is a single one.
class UIThumbPageSlider : public UIThumbSlider {
public:
    void Fields(FieldList& f) override;
    void Update() override { UpdateSlider(); }

    // Counts the pages and returns to the first; after the list has got other content.
    void InitContentWithSlider();
    void SetPageWithoutNofify(int count) override;

protected:
    void OnChangeSlider(float value) override;
    void OnClickPagePrev() override;
    std::string PageText() const override { return Format("{0} / {1}", {PageValue(), MaxPage()}); }

private:
    void UpdateSlider();
    void UpdateContent();
    float PageWidth() const;
    ScrollView* content = nullptr;
    float unitContentSizeX = 0; // of a page; 0: as wide as the list's window
};
