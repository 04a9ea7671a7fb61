#pragma once
#include <pugixml.hpp>

#include "ui/UIBasePanel.h"

class UIPager;
class UIFriendSlotFind;

namespace engine {
class TextInput;
}

// Looks for new friends: first come some that the server thinks of, then whoever bears the name written here.
class UIFriendFind : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    // Appears with its first list.
    void Show() override { RefreshRecommendFriend(); }
    void Close() override;

private:
    void RefreshRecommendFriend();
    void OnClickFindWithNickName();
    void GetSearchFriendList(const std::string& nickname, int page);
    void ShowUsers(const std::vector<pugi::xml_node>& users, int total, bool isRecommendedFriends);
    void OnClickRequestFriend(const std::string& userKey);

    Button *closeButton = nullptr, *findWithNickNameButton = nullptr, *refreshRecommendButton = nullptr;
    engine::TextInput* nickNameInput = nullptr;
    Label* InfoLabel = nullptr;
    Node *ListGrid = nullptr, *emptyText = nullptr;
    std::vector<UIFriendSlotFind*> slots;
    UIPager* PagePanel = nullptr;
    std::string inputnickname; // of the list on show
    bool hasAsked = false;     // somebody, who may have agreed at once
};
