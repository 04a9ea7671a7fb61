#include "garden/UIMainTop.h"

#include "assets/ContentVersionChecker.h"
#include "collection/Openers.h"
#include "core/Above.h"
#include "core/InPlaceOf.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "explore/UIVezezuExploreWidget.h"
#include "garden/Openers.h"
#include "garden/UIEventBanner.h"
#include "garden/UIMainSub.h"
#include "net/MailServerBridge.h"
#include "net/ServerBridges.h"
#include "rewards/Openers.h"
#include "social/Openers.h"
#include "ui/AtlasImageAnimator.h"

template class engine::Kind<UIMainTop>;

namespace {

const Ref<UIMainTop>& Bar() { return PublicControl::menu_Top; }

constexpr float flight = 1;   // seconds from a reward's appearance until it lands here
constexpr float runSpeed = 9; // share of the way that a number runs in a second
constexpr float badgeHeight = -37, noBadgeHeight = -32;

void OpenBook(void (*open)()) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    ContentVersionChecker::CheckContentVersion([open](CheckResult) { open(); });
}

void OpenStore(StoreCategory tab) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Open_ShopStore(tab);
}

} // namespace

void MainScene::CheckMailCount() {
    if (const auto& other = InPlaceOf<CheckMailCount>) return other();
    if (Bar()) Bar()->CheckMailCount();
}

std::optional<Vec2> MainScene::FlightTarget(FxDestinationType type) {
    if (type == FxDestinationType::Item && PublicControl::menu_Sub) return PublicControl::menu_Sub->GetInventoryPos();
    if (type == FxDestinationType::Coin && Bar()) return Bar()->GetCoinIconPos();
    if (type == FxDestinationType::Star && Bar()) return Bar()->GetStarIconPos();
    return {};
}

void UIMainTop::Fields(FieldList& f) {
    f("gnarletButton", gnarlets.button)("gnarletCount", gnarlets.label);
    f("illustButton", illusts.button)("illustCount", illusts.label);
    f("coinButton", coins.button)("coinValue", coins.label)("starButton", stars.button)("starValue", stars.label);
    f("badgeButton", badgeButton)("badgeImage", badgeImage)("Tutorial_Check", Tutorial_Check);
    f("eventAlertBanner", eventAlertBanner)("GardenVezezuTime", GardenVezezuTime);
}

void UIMainTop::Created() {
    PublicControl::menu_Top = this;
    gnarlets.button->OnClick([] { OpenBook([] { UIControl::Open_CollectionBookGnarlet(); }); });
    illusts.button->OnClick([] { OpenBook([] { UIControl::Open_CollectionBookIllust(); }); });
    coins.button->OnClick([] { OpenStore(StoreCategory::Coin); });
    stars.button->OnClick([] { OpenStore(StoreCategory::Star); });
    badgeButton->OnClick([this] { OnClickEquipBadge(); });
}

void UIMainTop::Started() {
    badgeIconPos = badgeImage->GetNode().LocalPosition();
    if (!Tutorial_Check) ShowUserInfo();
    for (Counter* counter : {&gnarlets, &illusts, &coins, &stars}) counter->Write(counter->value);
    ShowUserInfoBadgeItem();
    if (!Tutorial_Check) CheckMailCount();
}

void UIMainTop::Destroyed() {
    if (PublicControl::menu_Top == this) PublicControl::menu_Top = nullptr;
}

// --- Numbers

void UIMainTop::ShowUserInfo() { Show(&Counter::Set); }

void UIMainTop::Show(void (Counter::*how)(int)) {
    const UserData& user = Memory::Instance().UserData;
    (gnarlets.*how)(MainSystem::GetGnarletCollectedCount(true));
    (illusts.*how)(MainSystem::GetIllustHaveCount());
    (coins.*how)(user.userCoin);
    (stars.*how)(user.userStar);
}

void UIMainTop::CountAgain(CurrnecyType currency, int change) {
    (currency == CurrnecyType::Star ? stars : coins).Again(change);
}

void UIMainTop::Update() {
    if (!Tutorial_Check && belongings.HaveChanged()) Show(&Counter::Follow);
    for (Counter* counter : {&gnarlets, &illusts, &coins, &stars}) counter->Run();
}

void UIMainTop::Counter::Set(int newValue) {
    value = newValue;
    landsAt = 0;
}

void UIMainTop::Counter::Follow(int newValue) {
    if (newValue != value) Set(newValue);
}

void UIMainTop::Counter::Add(int change) {
    if (shown == value) landsAt = theClock.Seconds() + flight;
    value += change;
}

void UIMainTop::Counter::Again(int change) {
    Write(std::max(0, value - change));
    landsAt = theClock.Seconds() + flight;
}

void UIMainTop::Counter::Run() {
    if (shown == value) running = false;
    if (shown == value || theClock.Seconds() < landsAt) return;
    if (!std::exchange(running, true)) {
        Node& face = *label->GetNode().Parent();
        engine::theTweens.Kill(face);
        face.SetScale(1);
        TweenScale(face, {1.14f, 1.14f}, 0.12f).Loops(2);
    }
    const double next = shown + (value - shown) * std::min(1.f, runSpeed * theClock.Delta());
    Write(std::abs(value - next) < 0.5 ? value : next);
}

void UIMainTop::Counter::Write(double number) {
    shown = number;
    label->SetText(std::to_string(std::lround(number)));
}

Vec2 UIMainTop::Counter::FlightTarget() const { return button->GetNode().WorldPosition() + Vec2{-60, 0}; }

// --- Badge

void UIMainTop::ShowUserInfoBadgeItem() {
    const Memory& memory = Memory::Instance();
    const std::string& badge = memory.UserData.Equipped(UserData::EquipSlotType::MainBadge);
    const bool worn = badge != "0";
    badgeImage->Play(worn ? std::string(Tables().EquipData.WithItemID[badge]["clip_name"]) : "0_add_button");
    badgeImage->GetNode().SetLocalPosition({badgeIconPos.x, worn ? badgeHeight : noBadgeHeight});
}

void UIMainTop::OnClickEquipBadge() {
    if (isOpenEquipPanel || Setting("social_item_system_android") != "1") return;
    isOpenEquipPanel = true;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Open_EquipBadge(Bound(this, [this] { isOpenEquipPanel = false; }));
}

// --- Mail

void UIMainTop::CheckMailCount() {
    ServerBridges::mail.GetMailCount([](MailInfo& mail) {
        MenuMarks::ShowMailCount(mail.item_not_recv_count);
        if (PublicControl::menu_Sub) PublicControl::menu_Sub->Update_MailWarningIcon(mail.item_not_recv_count);
    });
}

// --- Out of the store for a while

void UIMainTop::OpenSeedList() {
    const StoreCategory tab = UIControl::CloseShopStore();
    UIControl::Open_ShopSeed(0, "0", true, [tab] { UIControl::Open_ShopStore(tab); });
}

void UIMainTop::OpenRuvuveruvuInStore() {
    const StoreCategory tab = UIControl::CloseShopStore();
    UIControl::Open_ShopRuvuVerUvu(0, [tab](Action then) { UIControl::Open_ShopStore(tab, std::move(then)); });
}
