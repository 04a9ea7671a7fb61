#include "menu/UIMenuPanel.h"

#include "collection/Openers.h"
#include "core/Above.h"
#include "core/CollectionReward.h"
#include "core/GameSystem.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/QuestSystem.h"
#include "core/Tables.h"
#include "core/WebViewManager.h"
#include "core/Words.h"
#include "menu/Openers.h"
#include "menu/Words.h"
#include "net/CouponServerBridge.h"
#include "net/HttpRequester.h"
#include "net/MailServerBridge.h"
#include "net/ServerBridges.h"
#include "rewards/Openers.h"
#include "social/Openers.h"
#include "startup/Openers.h"
#include "ui/SceneLoadManager.h"

template class engine::Kind<UIMenuPanel>;
void UIControl::Open_MenuPanel() { UIBaseScene::Create<UIMenuPanel>().Show(); }

namespace {

// A value that is neither True nor False is off, and leaves the other buttons alone.
bool IsOn(const char* setting) {
    try {
        return Tables().SettingLoad_BoolType(setting);
    } catch (const DataError& wrong) {
        Warn(Format("db_setting: {0}: {1}", {setting, wrong.what()}));
        return false;
    }
}

UIMenuPanel* Menu() {
    Node* made = Memory::Instance().Pool.Value(typeid(UIMenuPanel));
    return made ? made->Get<UIMenuPanel>() : nullptr;
}

} // namespace

void MenuMarks::ShowMailCount(int count) {
    if (Menu()) Menu()->ShowMailCount(count);
}
void MenuMarks::ShowCollectionReward(bool on) {
    if (Menu()) Menu()->SetCollectionRewardIcon(on);
}
void MenuMarks::CheckQuest() {
    if (Menu()) Menu()->CheckQuest();
}

void UIMenuPanel::Fields(FieldList& f) {
    UIBaseScene::Fields(f);
    f("noticeButton", noticeButton)("communityButton", communityButton)("inviteButton", inviteButton);
    f("mailButton", mailButton)("inventoryButton", inventoryButton)("shopButton", shopButton);
    f("offerWallButton", offerWallButton)("optionButton", optionButton)("accountButton", accountButton);
    f("questButton", questButton)("collectionRewardButton", collectionRewardButton);
    f("gameserviceButton", gameserviceButton)("couponButton", couponButton)("staffButton", staffButton);
    f("tutorialButton", tutorialButton)("helpButton", helpButton)("moregamesButton", moregamesButton);
    f("mailBadge", mailBadge)("label_mail_count", label_mail_count);
    f("collectRewardAlertImage", collectRewardAlertImage)("questAlertImage", questAlertImage);
}

void UIMenuPanel::Created() {
    UIBaseScene::Created();
    BindButtons();
    collectRewardAlertImage->SetActive(false);
    questAlertImage->SetActive(false);
    HideWhatIsOff();
}

void UIMenuPanel::BindButtons() {
    noticeButton->OnClick([] { UIControl::Open_Notice(); });
    communityButton->OnClick([] { WebViewManager::OpenUrl(Setting("notice_site_url")); });
    inviteButton->OnClick([] { UIControl::Open_FriendInvite(); });
    mailButton->OnClick([] { UIControl::Open_Mail(); });
    inventoryButton->OnClick([] { UIControl::Open_Inventory(); });
    shopButton->OnClick([] { UIControl::Open_ShopStore(StoreCategory::Package); });
    offerWallButton->OnClick([] { UIControl::Open_SelectOfferwall(); });
    optionButton->OnClick([] { UIControl::Open_MenuConfig(); });
    accountButton->OnClick([] { UIControl::Open_AccountSetting(); });
    questButton->OnClick([] { UIControl::Open_Quest(); });
    collectionRewardButton->OnClick([] { UIControl::Open_CollectionReward(); });
    gameserviceButton->OnClick([] { UIControl::Open_GameService(); });
    couponButton->OnClick(OnClickCoupon);
    staffButton->OnClick([] { UIControl::Open_Staff(); });
    tutorialButton->OnClick([this] { OnClickTutorial(); });
    helpButton->OnClick([] { WebViewManager::OpenUrl(Setting("HelpURL")); });
    moregamesButton->OnClick([] { WebViewManager::OpenUrl(Memory::Instance().URL_MoreGames); });
}

void UIMenuPanel::HideWhatIsOff() {
    const Memory& memory = Memory::Instance();
    const std::pair<Button*, bool> gates[] = {
        {couponButton, Setting("coupon_view_android") != "0"},
        {offerWallButton, Setting("offerwall_menu_android") != "0"},
        {gameserviceButton, IsOn("game_service_gpgs")},
        {moregamesButton, memory.URL_MoreGames != "-"},
        {communityButton, Setting("notice_site_open") != "0"},
        {inviteButton, IsOn("friend_invite_event")},
        {questButton, memory.QUEST_System_Enable},
    };
    for (const auto& [button, isOn] : gates) button->GetNode().SetActive(isOn);
}

void UIMenuPanel::Show() {
    mailBadge->SetActive(false);
    MainScene::CheckMailCount(); // the answer comes to ShowMailCount
    CheckCollectionReward();
    CheckQuest();
    UIBaseScene::Show();
    mainPanel->SetActive(true);
}

// --- Marks

void UIMenuPanel::ShowMailCount(int count) {
    mailBadge->SetActive(count > 0);
    label_mail_count->SetText(std::to_string(count));
}

void UIMenuPanel::CheckCollectionReward() {
    GameSystem::Instance().collectionReward->CheckCollectionReward([this] { SetCollectionRewardIcon(true); },
                                                                   [this] { SetCollectionRewardIcon(false); });
}

void UIMenuPanel::CheckQuest() { questAlertImage->SetActive(GameSystem::Instance().quest->UpdateAlertIcon()); }

// --- Coupons

void UIMenuPanel::OnClickCoupon() {
    constexpr int codeLength = 45;
    UIControl::InputWin(Text(Words::Coupon), Text(Words::TypeCoupon), Text(Words::Coupon), Text(Words::OK),
                        UseCouponNumber, codeLength);
}

void UIMenuPanel::UseCouponNumber(bool confirmed, const std::string& code) {
    if (confirmed) ServerBridges::coupon.UseCoupon(code, Awaited(OnCompleteUseCoupon));
}

void UIMenuPanel::OnCompleteUseCoupon(const AcquireCouponReward& reply) {
    struct Answer {
        int result, text;
    };
    constexpr std::array answers = {Answer{0, Words::CouponInMailbox},         Answer{601, Words::CouponUnknown},
                                    Answer{602, Words::CouponEmpty},           Answer{603, Words::CouponTooOld},
                                    Answer{604, Words::CouponOfThisEventUsed}, Answer{605, Words::CouponUsed}};
    if (reply.result == 0) MainScene::CheckMailCount();
    const auto* found = std::ranges::find(answers, reply.result, &Answer::result);
    const int text = found == answers.end() ? Words::DidNotWork : found->text;
    Say(text, reply.result == 0 ? SoundIndex::Success : SoundIndex::Alert);
}

// --- The first day once more

void UIMenuPanel::OnClickTutorial() {
    UIControl::Confirm(Text(Words::AskForFirstDaysGuide), Text(Words::OK), Bound(this, [this](bool confirmed) {
                           if (confirmed) Start(PlayFirstSteps());
                       }));
}

// They are played with another garden: what is still on its way belongs to this one.
Task UIMenuPanel::PlayFirstSteps() {
    const Cover cover;
    while (!PublicManager::Instance().m_HttpRequester->IsIdle()) co_await NextFrame();
    UIControl::CloseUIAll();
    SceneLoadManager::Instance().LoadScene("3_tutorial");
}
