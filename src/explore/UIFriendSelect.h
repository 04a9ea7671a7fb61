#pragma once
#include "core/ConfirmData.h"
#include "core/PlayerRecords.h"
#include "engine/store/Xml.h"
#include "ui/UIBasePanel.h"

class UIFriendSelectNavigation;
class UIFriendSlotSelect;

// Before an exploration starts: who comes along. Friends who are free, and one player whom the game recommends; he
// stays the same for some hours.
class UIFriendSelect : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // Who comes along, the minutes that tickets save, and the tickets. Called when the player confirms, and not
    // otherwise.
    using Chosen = std::function<void(std::vector<HelpingFriend> friends, int minutes, ConfirmUseItemData tickets)>;
    using UIBasePanel::Show;
    // Times are minutes, as they are and with what badges save.
    void Show(const std::string& sel_gnar_group, const std::string& sel_vezezu_id, const std::string& time_original,
              const std::string& time_skill, int select_count, Chosen chosen);

private:
    void GetFriendList();
    void OnCompleteGetFriendList(const engine::XmlDocument& reply);
    void GetRecommendFriendList();
    void ShowList();
    bool IsFriend(const std::string& key) const;

    void AddFriend(const UIFriendSlotSelect& slot);
    void RemoveFriend(const std::string& key);
    void OnClickSelectConfirm();

    Button *confirmButton = nullptr, *closeButton = nullptr;
    Label* Friend_Count_Max = nullptr;
    Node* obj_NoList = nullptr;
    UIFriendSlotSelect* my_Info_Slot = nullptr;
    ScrollGrid* mLoopGridView = nullptr;
    UIFriendSelectNavigation* theNavigationUI = nullptr;

    Chosen resultHandler;
    std::string select_group;
    int select_count_max = 0, vezezu_time_reduce = 0;
    int my_time = 0; // minutes that the player's own explorer saves
    DateTime get_server_time;
    std::optional<SettingFriendData> recommended;
    std::vector<SettingFriendData> friends; // those who are free
    engine::XmlDocument friendXmlData;
    std::vector<HelpingFriend> SendList; // who comes along
};
