/*
 * Lets the player change what others see of him. The free parts share one path: a handler takes a
 * copy of the stored profile, changes one field and sends the whole through SetUserInfo, whose
 * reply goes into Memory before InitInfo draws the panel from there. The name takes a path of its
 * own, through a dialog with a price, local checks and a separate request. Success on either path
 * sets isChangeInfo, which is told to whoever opened the panel.
 */
#include "social/UIFriendUserEdit.h"

#include "assets/ResAssetManager.h"
#include "collection/Openers.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/text/Utf.h"
#include "engine/ui/TextInput.h"
#include "explore/TreasureHuntSystem.h"
#include "net/FriendServerBridge.h"
#include "net/ServerBridges.h"
#include "social/Openers.h"
#include "social/UIFriendIllust.h"
#include "social/Words.h"

template class engine::Kind<UIFriendUserEdit>;

void UIControl::Open_FriendUserEdit(std::function<void(bool changed)> onClose) {
    UIBasePanel::Create<UIFriendUserEdit>().Show(onClose);
}

namespace {

// Used by the dialog that names the price and again by the check before the request, so both go by
// the same setting.
ConfirmMoneyData NamePrice() { return {CurrnecyType::Star, SettingInt("friend_nick_change_price")}; }

} // namespace

void UIFriendUserEdit::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("changeNickNameButton", changeNickNameButton)("editAvataButton", editAvataButton);
    f("editAvataVezezuButton", editAvataVezezuButton)("editIllustButton", editIllustButton);
    f("resetIllustButton", resetIllustButton)("changeCommentButton", changeCommentButton);
    f("default_nickname", default_nickname)("avataGnarName", avataGnarName)("avataVezezuGnarName", avataVezezuGnarName);
    f("treasureHuntStepCount", treasureHuntStepCount)("vezezuReduceTime", vezezuReduceTime);
    f("avata_icon", avata_icon)("avataVezezu_icon", avataVezezu_icon)("illust_friend", illust_friend);
    f("commentInput", commentInput);
}

void UIFriendUserEdit::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    changeNickNameButton->OnClick([this] { OnClickChangeNickName(); });
    editAvataButton->OnClick([this] { PickAvatar(&Profile::avataID); });
    editAvataVezezuButton->OnClick([this] { PickAvatar(&Profile::avataVezezuID); });
    editIllustButton->OnClick([this] { OnClickEditIllust(); });
    resetIllustButton->OnClick([this] { OnClickResetIllust(); });
    changeCommentButton->OnClick([this] { OnClickApplyComment(); });
}

void UIFriendUserEdit::Show(std::function<void(bool)> onClose) {
    // The panel is captured, not the flag, so told gets the value isChangeInfo has when onClosed
    // runs, not the one it has now.
    onClosed = [this, told = std::move(onClose)] { told(isChangeInfo); };
    isChangeInfo = false;
    // InitInfo runs again after every saved change, so the input is filled here instead, once for
    // each opening.
    commentInput->SetTextSilently(Stored().comment);
    InitInfo();
    Show();
}

// Gives a fresh copy on each call. A handler may change it freely, and if the request comes to
// nothing, Memory still holds the old values. The comment is kept URL-escaped in UserData and is
// plain text in a Profile.
UIFriendUserEdit::Profile UIFriendUserEdit::Stored() {
    const UserData& user = Memory::Instance().UserData;
    return {MainSystem::UnEscapeURL(user.comment), user.avataID, user.avataVezezuID, user.illustID};
}

// The words that are being written stay as they are.
void UIFriendUserEdit::InitInfo() {
    const Memory& memory = Memory::Instance();
    const Profile profile = Stored();
    ShowIcon(*avata_icon, *avataGnarName, profile.avataID);
    ShowIcon(*avataVezezu_icon, *avataVezezuGnarName, profile.avataVezezuID);
    treasureHuntStepCount->SetText(std::to_string(TreasureSteps::Of(0).WithoutPass()));
    vezezuReduceTime->SetText(
        Format("-{0}", {MainSystem::GetGnarDatafromAvata(profile.avataVezezuID).gnarData["vezezu_reduce"]}));
    default_nickname->SetText(MainSystem::UnEscapeURL(memory.UserData.nickname));
    illust_friend->LoadTextureIllustFriend(std::to_string(profile.illustID));
}

void UIFriendUserEdit::ShowIcon(Image& icon, Label& name, int avataID) {
    const DataRow creature = MainSystem::GetGnarDatafromAvata(avataID).gnarData;
    name.SetText(MainSystem::GnarletName(creature));
    // The picture comes through a callback, and if there is none the icon keeps the sprite it had.
    // The capture refers to the Image itself, so it does not depend on this call still running.
    ResAssetManager::Instance().LoadGnarletIcon(creature[Memory::IconAssetField],
                                                Bound(this, [&icon](const SpritePtr& picture, const std::string&) {
                                                    if (picture) icon.SetSprite(picture);
                                                }));
}

// --- What costs nothing

void UIFriendUserEdit::SetUserInfo(const Profile& profile) {
    // Nothing changes locally until the reply is here. InitUserProperties has to come first,
    // because both the saved illustID and InitInfo read from Memory; in another order the old
    // values would be saved and shown.
    auto saved = Awaited(Bound(this, [this](const engine::XmlDocument& reply) {
        isChangeInfo = true;
        MainSystem::Instance().InitUserProperties(*reply);
        Save::SaveInt(SaveKeyName::SET_TITLE_ILLUST, Memory::Instance().UserData.illustID);
        InitInfo();
        Say(Words::SuitsYou, SoundIndex::Success);
    }));
    ServerBridges::friend_.GetUserPropertiesOnFriendEdit(profile.comment, std::to_string(profile.avataID),
                                                         std::to_string(profile.avataVezezuID),
                                                         std::to_string(profile.illustID), saved);
}

// The member pointer lets one function serve both creatures: &Profile::avataID replaces the one,
// &Profile::avataVezezuID the other. Stored() is read when the choice is made, not when the book
// opens, so the other fields are sent as they are by then.
void UIFriendUserEdit::PickAvatar(int Profile::* which) {
    UIControl::Open_CollectionBookGnarlet(Bound(this, [this, which](const std::string& avataID) {
        Profile profile = Stored();
        profile.*which = QorExtensions::ToInt(avataID);
        SetUserInfo(profile);
    }));
}

void UIFriendUserEdit::OnClickEditIllust() {
    // The comment that goes along is the stored one. Words in the input that were not applied are
    // neither sent nor lost.
    UIControl::Open_CollectionBookIllust(Bound(this, [this](const std::string& illustID) {
        Profile profile = Stored();
        profile.illustID = QorExtensions::ToInt(illustID);
        SetUserInfo(profile);
    }));
}

// The garden as it looks by day.
void UIFriendUserEdit::OnClickResetIllust() {
    const int skin = QorExtensions::ToInt(Memory::Instance().Skin(Memory::SkinPlace::GARDEN_BG, true));
    Profile profile = Stored();
    // A skin of 1 or more is moved up by UIFriendIllust::gardens to become an illustration number,
    // while 0 and below stay as they are. If gardens were 1000, skin 3 would be sent as 1003 and
    // skin 0 as 0.
    profile.illustID = skin < 1 ? skin : skin + UIFriendIllust::gardens;
    SetUserInfo(profile);
}

void UIFriendUserEdit::OnClickApplyComment() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    Profile profile = Stored();
    // Trimmed before the checks, so a comment of nothing but spaces counts as empty. Either
    // refusal returns before anything is sent and leaves the input for the player to correct.
    profile.comment = engine::Trim(commentInput->Text());
    if (profile.comment.empty()) return Say(Words::NothingWritten);
    if (!MainSystem::IsApprovedComment(profile.comment)) return Say(Words::LeaveWordOut);
    SetUserInfo(profile);
}

// --- Another name

void UIFriendUserEdit::OnClickChangeNickName() {
    constexpr int longest = 10;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::InputWinWithCurrency(Text(Words::ChangeName), Text(Words::WhatToCallYou), Text(Words::NewName),
                                    Text(Words::Change), NamePrice(),
                                    Bound(this,
                                          [this](bool confirmed, const std::string& value) {
                                              if (confirmed) OnConfirmChangeNickName(value);
                                          }),
                                    longest);
}

// The local checks run before the request, and no stars are taken here: that waits for
// OnNickNameChanged, since the server may still refuse the name.
void UIFriendUserEdit::OnConfirmChangeNickName(const std::string& value) {
    const std::string nickname(engine::Trim(value));
    if (nickname.empty()) return Say(Words::NothingWritten);
    if (!MainSystem::IsApprovedWord(nickname)) return Say(Words::WordNotForNames);
    if (!CanPay(NamePrice())) return;
    ServerBridges::friend_.ChangeNickName(nickname, Awaited(Bound(this, &UIFriendUserEdit::OnNickNameChanged)));
}

// Both refusals return before anything is touched, so name, stars and isChangeInfo stay as they
// were. Otherwise the name and the stars used are taken from the reply, not from what was typed or
// from NamePrice.
void UIFriendUserEdit::OnNickNameChanged(const ChangeNickResult& reply) {
    if (reply.result == ErrorNumber::Duplicated_Nick_Name) return Say(Words::NameBelongsToAnother);
    if (reply.result == ErrorNumber::SAME_NICK) return Say(Words::YourNameAlready);
    isChangeInfo = true;
    Memory::Instance().UserData.nickname = reply.nick;
    MainSystem::ChangeCurrency(Number(CurrnecyType::Star), reply.use_star, false);
    // Reads the nickname back from Memory and unescapes it, so it has to follow the assignment
    // above.
    InitInfo();
    Say(Words::SuitsYou, SoundIndex::Success);
}
