#pragma once
#include "ui/UIBasePanel.h"

class UIPager;
class UIFriendSlotRequest;

// Who would like to be the player's friend; closes by itself with the last answer.
class UIFriendRequest : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // Told at the end whether the list of friends may have changed.
    void Show(std::function<void(bool changed)> onClose);

private:
    void GetRequestList(int page);
    void Answer(const std::string& userKey, bool accept);
    void OnAccepted(std::string_view word);

    Button* closeButton = nullptr;
    Label *Label_Request_Count = nullptr, *Label_Friend_Count = nullptr;
    std::vector<UIFriendSlotRequest*> slots;
    UIPager* PagePanel = nullptr;
    int currentpage = 1;
    bool isRefreshList = false;
};
