/*
 * Runs the sprinkler's window while it recharges: what it saves, how long it still needs, and the
 * offers to upgrade or refill it. UpdateContent loads the cooldown and the item row, on which
 * texts, buttons and time bar all depend. A chosen offer passes through a confirmation and a
 * payment check before the server is asked. Success ends in Complete, which informs the opener and
 * closes; running out of time closes the window as well, but without informing it.
 */
#include "garden/UIGardenSprinkler.h"

#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/PushNotificationManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/rules/Sprinkler.h"
#include "garden/Openers.h"
#include "garden/Words.h"
#include "net/ServerBridges.h"
#include "net/WaterSprinklerServerBridge.h"
#include "ui/UIGaugeBar.h"
#include "ui/UISystemConfirmCurrencyButton.h"

template class engine::Kind<UIGardenSprinkler>;
void UIControl::Open_GardenSprinkler(Action onChange) { UIBasePanel::Create<UIGardenSprinkler>().Show(onChange); }

void UIGardenSprinkler::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("infoTitle", infoTitle)("infoDescript", infoDescript);
    f("upgradeButton", upgradeButton)("chargingButton", chargingButton)("toSkinButton", toSkinButton);
    f("timeBar", timeBar)("charging_timer_text", charging_timer_text)("badgeSkillText", badgeSkillText);
}

void UIGardenSprinkler::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    toSkinButton->OnClick([] { UIControl::Open_InteriorSystem(InteriorType::Sprinkler); });
}

void UIGardenSprinkler::Show(Action changed) {
    // Kept until an upgrade or refill succeeds, then called by Complete.
    resultHandler = std::move(changed);
    UpdateContent();
    Show();
}

void UIGardenSprinkler::Update() {
    // ShowTimeValue may close the window, so it runs only while the panel counts as showing, not
    // again on every frame of the closing.
    if (panelState == UIPanelState::Showing) ShowTimeValue();
}

// Also handed to CanPay as a callback, so it has to be repeatable: it loads the records anew and
// redraws everything from them.
void UIGardenSprinkler::UpdateContent() {
    // Without a cooldown a default record is used, and its item ID then selects the row.
    loadRainTime = MainSystem::GetCoolTime(CooltimeType::Sprinker).value_or(Cooltime());
    getIniItemDB = Tables().GardenItemData.DataWithID[loadRainTime.itemID];
    const EquipBadgeSkill& badges = *GameSystem::Instance().badgeSkill;
    infoTitle->SetText(std::string(getIniItemDB["name"]));
    // Both times go through the badge skills first, so the text gives the values with the player's
    // bonuses, not the bare table numbers.
    infoDescript->SetText(
        Format(Text(Words::SprinklerSaves),
               {MainSystem::ConvertTimeToString(badges.GetSprinklerFlowerReduceTime(getIniItemDB.Int("reduce_time"))),
                MainSystem::ConvertTimeToString(badges.GetSprinklerCoolTime(getIniItemDB.Int("regen_time")))}));
    ShowBadges();
    ShowButtons();
    ShowTimeValue();
}

void UIGardenSprinkler::ShowBadges() {
    const EquipBadgeSkill& badges = *GameSystem::Instance().badgeSkill;
    badgeSkillText->GetNode().SetActive(badges.IsSprinklerSkill());
    const auto owned = badges.GetPossessionSkillList();
    std::string text;
    // Puts a line break only between lines, so the text neither starts nor ends with one.
    auto add = [&text](const std::string& line) { text += (text.empty() ? "" : "\n") + line; };
    const DataRow worn =
        Tables().EquipData.WithItemID[Memory::Instance().UserData.Equipped(UserData::EquipSlotType::Sprinkler)];
    if (worn && !worn["text"].empty()) add(worn.Text("text"));
    // The outer loop fixes the order: all sprinkler_pow lines come before the sprinkler_time ones,
    // whatever the order of the owned list. Each skill's template is found by its name, as in
    // "text_sprinkler_pow".
    for (const char* skill : {"sprinkler_pow", "sprinkler_time"})
        for (const EquipBadgeSkill::Owned& each : owned)
            if (each.skill == skill) add(Format(Setting("text_" + each.skill), {each.value}));
    badgeSkillText->SetText(text);
}

void UIGardenSprinkler::ShowButtons() {
    auto refill = [this](UISystemConfirmCurrencyButton& button, const RewardItemInfo& price, bool showHave) {
        button.Set({Text(Words::FillUp), price.type, price.id, price.count}, showHave,
                   [this](const ConfirmUseItemData& chosen) { OnClickChargeWater(chosen); });
    };
    // Two refill prices may exist. If the first is set, it takes over the upgrade button, which
    // otherwise offers the next level. The usual one has its own button, hidden when its type is
    // None.
    const RewardItemInfo ofBest = Sprinkler::RefillOfBest(getIniItemDB), usual = Sprinkler::Refill(getIniItemDB);
    if (ofBest.type != RewardItemType::None)
        refill(*upgradeButton, ofBest, false);
    else
        upgradeButton->Set({Text(Words::Upgrade), RewardItemType::Currency, getIniItemDB.Int("up_price_type"),
                            getIniItemDB.Int("up_price")},
                           false, [this](const ConfirmUseItemData& price) { OnClickUpgrade(price); });
    chargingButton->GetNode().SetActive(usual.type != RewardItemType::None);
    if (usual.type != RewardItemType::None) refill(*chargingButton, usual, true);
}

// The bar fills as the wait passes: with 600 seconds in all and 150 left, it stands at 450 / 600 =
// 0.75. At zero or below the window closes before anything is drawn.
void UIGardenSprinkler::ShowTimeValue() {
    const double left = SecondsLeft(), whole = loadRainTime.endTime.SecondsSince(loadRainTime.startTime);
    if (left <= 0) return Close();
    charging_timer_text->SetText(MainSystem::ConvertSecToDateType(static_cast<int>(left)));
    timeBar->UpdateBar(whole > 0 ? static_cast<float>((whole - left) / whole) : 0);
}

void UIGardenSprinkler::OnClickUpgrade(const ConfirmUseItemData& price) {
    // The row named by the upgrade column supplies the second description, so the player can
    // compare the present level with the next.
    const DataRow next = Tables().GardenItemData.DataWithID[getIniItemDB["upgrade"]];
    UIControl::ConfirmItem(
        Format(Text(Words::SprinklerNowAndNext), {getIniItemDB.Text("discript"), next.Text("discript")}),
        std::vector{price}, Bound(this, [this](bool confirmed, ConfirmList, const ConfirmUseItemData& paid) {
            // CanPay is reached only after a yes, and the upgrade only if it returns true.
            if (confirmed && CanPay(paid, Bound(this, &UIGardenSprinkler::UpdateContent))) Upgrade(paid);
        }));
}

void UIGardenSprinkler::OnClickChargeWater(const ConfirmUseItemData& price) {
    UIControl::ConfirmItem(
        Text(Words::AskToFillSprinkler), std::vector{price},
        Bound(this, [this](bool confirmed, ConfirmList, const ConfirmUseItemData& paid) {
            // It may have filled up while the player thought about it.
            if (confirmed && SecondsLeft() > 0 && CanPay(paid, Bound(this, &UIGardenSprinkler::UpdateContent)))
                Charge(paid);
        }));
}

void UIGardenSprinkler::Upgrade(const ConfirmUseItemData& price) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    ServerBridges::waterSprinkler.UpgradeSprinkler(
        getIniItemDB, price, Awaited(Bound(this, [this](ChangeCoolTimeInfoResult&) { Complete(); })));
}

void UIGardenSprinkler::Charge(const ConfirmUseItemData& price) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    ServerBridges::waterSprinkler.ChargeSprinkler(getIniItemDB, price,
                                                  Awaited(Bound(this, &UIGardenSprinkler::Complete)));
}

void UIGardenSprinkler::Complete() {
    // The pending notification was meant for the old recharge time, which no longer holds after an
    // upgrade or refill.
    PushNotificationManager::DelLocalPush(PushType::SPRINKLER);
    // The handler is taken out of the member before it is called, so it runs at most once, even if
    // it leads back here. An empty one is skipped.
    if (Action changed = std::exchange(resultHandler, nullptr)) changed();
    Close();
}
