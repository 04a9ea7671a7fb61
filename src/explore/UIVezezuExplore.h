#pragma once
#include "core/Belongings.h"
#include "explore/VezezuParty.h"
#include "ui/UIBaseScene.h"

class UIGnarletIcon;
class UIWobrinVezezu;
class VezezuExploreCharacter;

// The exploration under way: who walks there, how long it still takes, and what can be done about it. It shows once the
// landscape, the party and its voices are there.
class UIVezezuExplore : public UIBaseScene {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override {
        if (belongings.HaveChanged()) ShowTickets();
    }
    void Show() override;
    // To the map; the trip goes on in the top bar.
    void ShowMap();

protected:
    void OnClose() override;

private:
    void ShowTitle();
    Task Load();
    void ShowParty();

    Task CorExplorerTimeShow();
    void ShowButtons();
    void ShowTickets();
    void ShowReduceTimeEffect();

    void OnClickExploreComplete(int stars);
    void OnClickExploreImmediateComplete();
    void OnCompleteExplore(const RequestCompleteExploreResult& reply);
    void ShowFinds();
    void OnClickCancelExplore();
    void CancelExplore(int coins, int stars);
    void BackToMap();
    void OnClickShowMap();

    void OnClickCharacter(int number);
    void ShowRequest(const VezezuParty::VezezuGnarlet& member);
    void OnClickRequestFriend();
    void OnPartyKnown(const GetRunningExploreResult_v2& trip);
    void OnClickCloseFriendInfo();
    void ClearFocus();

    Image* vezezuBGImage = nullptr;
    std::vector<VezezuExploreCharacter*> characterList;
    Button *showMapButton = nullptr, *completeExploreButton = nullptr, *cancelExploreButton = nullptr;
    Button *reduceByItemButton = nullptr, *immediateCompleteExploreButton = nullptr;
    Label *Main_Label_TitleText = nullptr, *Main_Label_RewardText = nullptr, *Main_Label_RestTime = nullptr;
    Node *restTime = nullptr, *Main_Label_DisableCanceling = nullptr;
    Label* text_ReduceTimeByItems = nullptr; // tickets owned
    Image* sprite_ReduceTimeByItems = nullptr;

    UIWobrinVezezu* theWobrin = nullptr;

    // The window about one of the party.
    Node* FriendInfo = nullptr;
    UIGnarletIcon* FriendInfo_AvataIcon = nullptr;
    Label *FriendInfo_GnarCount = nullptr, *FriendInfo_IllustCount = nullptr, *FriendInfo_UserName = nullptr;
    Label *FriendInfo_UserComment = nullptr, *FriendInfo_InfoText = nullptr;
    Button *friendRequestButton = nullptr, *closeFriendInfoButton = nullptr;

    DataRow vezezuDB; // the exploration's row
    std::vector<VezezuParty::VezezuGnarlet> vezezuGnarletList;
    size_t selected = 0; // of them, in the window
    Belongings belongings;
};
