#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class UISearchVezezu;
class UIToggleButton;
class UIVipIcons;

// The explorations of an area: those that can be started, those that are still locked, those done for good. A touch
// leads to its own page.
class UIVezezuList : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(const std::string& areaID);
    // The page of one of them, which lies in that area; false when there is no such exploration.
    static bool ShowDetailVezezu(const std::string& areaID, const std::string& vezezuID);

private:
    void ShowPass();
    void SetVezezuSlots();
    void OnClickOption(const char* key, bool on);

    Button* closeButton = nullptr;
    Label *Label_AreaTitle = nullptr, *Label_AreaCount = nullptr;
    UIToggleButton *notCompleteButton = nullptr, *notLockedButton = nullptr; // on: these are left out
    UIVipIcons* theVIPIcon = nullptr;
    Node* skillEffect = nullptr; // a badge helps
    Node* emptyText = nullptr;
    UISearchVezezu* theSearch = nullptr;
    ScrollGrid* mLoopGridView = nullptr;

    std::string areaID;
    DataRows resultVezezuList; // what is shown
};
