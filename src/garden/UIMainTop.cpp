#include "garden/UIMainTop.h"

#include "core/Above.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "ui/SoundSystem.h"
#include "ui/UIControl.h"

static const Kind<UIMainTop> kind("UIMainTop");

namespace {

const Ref<UIMainTop>& Bar() { return PublicControl::menu_Top; }

const Fills showAll(MainScene::ShowUserInfo, [] {
    if (Bar()) Bar()->ShowUserInfo();
});
const Fills addCoins(MainScene::ShowUserInfoTypeCoinValue, [](int change) {
    if (Bar()) Bar()->ShowUserInfoTypeCoinValue(change);
});
const Fills addGnarlets(MainScene::ShowUserInfoTypeGnarletCount, [](int change) {
    if (Bar()) Bar()->ShowUserInfoTypeGnarletCount(change);
});
const Fills shownGnarlets(MainScene::ShownGnarletCount, [] { return Bar() ? Bar()->ShownGnarletCount() : 0; });
const Fills target(MainScene::FlightTarget, [](FxDestinationType type) -> std::optional<Vec2> {
    if (!Bar()) return {};
    if (type == FxDestinationType::Coin) return Bar()->GetCoinIconPos();
    if (type == FxDestinationType::Star) return Bar()->GetStarIconPos();
    return {};
});

constexpr float flight = 1; // seconds from a reward's appearance until it lands here

} // namespace

void UIMainTop::Fields(FieldList& f) {
    f("gnarletButton", gnarlets.button)("gnarletCount", gnarlets.label)("coinButton", coins.button);
    f("coinValue", coins.label)("starButton", stars.button)("starValue", stars.label);
}

void UIMainTop::Created() {
    PublicControl::menu_Top = this;
    auto open = [](Button& button, auto opener) {
        button.OnClick([opener] {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            opener();
        });
    };
    open(*gnarlets.button, [] { UIControl::Open_CollectionBookGnarlet(); });
    open(*coins.button, [] { UIControl::Open_ShopStore(StoreCategory::Coin); });
    open(*stars.button, [] { UIControl::Open_ShopStore(StoreCategory::Star); });
}

void UIMainTop::Destroyed() {
    if (PublicControl::menu_Top == this) PublicControl::menu_Top = nullptr;
}

void UIMainTop::ShowUserInfo() {
    const UserData& user = Memory::Instance().UserData;
    Set(gnarlets, MainSystem::GetGnarletCollectedCount(true));
    Set(coins, user.userCoin);
    Set(stars, user.userStar);
}

void UIMainTop::Write(Counter& counter) {
    counter.label->SetText(std::to_string(static_cast<int>(std::lround(counter.shown))));
}

void UIMainTop::Set(Counter& counter, int value) {
    engine::theTweens.Kill(counter.label->GetNode());
    counter.label->GetNode().SetScale(1);
    counter.value = value;
    counter.shown = static_cast<float>(value);
    Write(counter);
}

void UIMainTop::Add(Counter& counter, int change) {
    counter.value += change;
    Node& number = counter.label->GetNode();
    TweenValue<float>(
        number, [&counter] { return counter.shown; },
        [&counter](float now) {
            counter.shown = now;
            Write(counter);
        },
        static_cast<float>(counter.value), 0.3f)
        .Delay(flight);
    TweenScale(number, {1.25f, 1.25f}, 0.12f).Delay(flight).Loops(2);
}

Vec2 UIMainTop::GetStarIconPos() const { return stars.button->GetNode().WorldPosition() + Vec2{-60, 0}; }

Vec2 UIMainTop::GetCoinIconPos() const { return coins.button->GetNode().WorldPosition() + Vec2{-60, 0}; }
