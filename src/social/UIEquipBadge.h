#pragma once
#include "core/UserData.h"
#include "ui/UIBasePanel.h"

class UIEquipBadgeSlot;

// The player's badges: one for his friends to see, the others each for what they make easier, and below them all that
// they do for him. Behind them stands his avatar.
class UIEquipBadge : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(Action onCloseEvent);
    void UpdateInfo();
    static void Refresh(); // the one that is open, if any

protected:
    void OnClose() override;

private:
    // One line of the list.
    struct EffectType {
        bool isPossession; // of badges that are only owned
        std::string EffectText;
    };
    void ShowAvatar();
    void ShowSkillText();
    void OnClickEquipSlot(UserData::EquipSlotType slot, const std::string& tip);

    Button* closeButton = nullptr;
    Image* gnarletImage = nullptr;
    Node* emptyText = nullptr;
    std::vector<UIEquipBadgeSlot*> equipSlots;
    ScrollGrid* mLoopGridView = nullptr;
    Color wornColor, ownedColor;
    std::vector<EffectType> equipSkillEffect;
    Action onCloseEvent;
};
