#pragma once
#include "ui/UIBasePanel.h"
#include "wire/records/FriendRecords.h"

class UIFriendIllust;

namespace engine {
class TextInput;
}

// What other players see of the player: his name, for a price, and for nothing his words, his picture, the creature
// that stands for him and the one that goes exploring.
class UIFriendUserEdit : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(std::function<void(bool changed)> onClose);

private:
    // As it is sent: always all of it.
    struct Profile {
        std::string comment;
        int avataID = 0, avataVezezuID = 0, illustID = 0;
    };
    static Profile Stored();

    void InitInfo();
    void ShowIcon(Image& icon, Label& name, int avataID);
    void SetUserInfo(const Profile& profile);
    void PickAvatar(int Profile::* which);
    void OnClickEditIllust();
    void OnClickResetIllust();
    void OnClickApplyComment();

    void OnClickChangeNickName();
    void OnConfirmChangeNickName(const std::string& value);
    void OnNickNameChanged(const ChangeNickResult& reply);

    Button *cancelButton = nullptr, *changeNickNameButton = nullptr, *editAvataButton = nullptr,
           *editAvataVezezuButton = nullptr, *editIllustButton = nullptr, *resetIllustButton = nullptr,
           *changeCommentButton = nullptr;
    Label *default_nickname = nullptr, *avataGnarName = nullptr, *avataVezezuGnarName = nullptr,
          *treasureHuntStepCount = nullptr, *vezezuReduceTime = nullptr;
    Image *avata_icon = nullptr, *avataVezezu_icon = nullptr;
    UIFriendIllust* illust_friend = nullptr;
    engine::TextInput* commentInput = nullptr;

    bool isChangeInfo = false;
};
