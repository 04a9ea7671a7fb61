#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class UICategoryToggle;
class UISkinEditorSlot;
class UIThumbPageSlider;

// A window that offers skins in pages, a tab for each kind. Its first tab shows what is worn now.
class UISkinEditor : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;

protected:
    explicit UISkinEditor(std::vector<SkinType> tabs) : categoryTypeList(std::move(tabs)) {}

    virtual void UpdateMyInfo() = 0;
    // By item id.
    virtual std::string Worn(SkinType type, bool isDay) const = 0;
    virtual void OnClickItem(const DataRow& skin) = 0;

    void UpdateList();

private:
    void SetPanels(int index);
    void OnChangePageNumber(int page);

    Button* cancelButton = nullptr;
    std::vector<UICategoryToggle*> categoryToggles;
    Node *myInfoPanel = nullptr, *listPanel = nullptr;
    UIThumbPageSlider* pageSlider = nullptr;
    std::vector<UISkinEditorSlot*> slots; // as many as a page has

    const std::vector<SkinType> categoryTypeList; // by tab; None for what is worn
    SkinType setSkinType = SkinType::None;
    DataRows setDB; // of the open tab
    size_t startIndex = 0;
};
