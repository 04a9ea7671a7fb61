/*
 * Runs a capsule machine from the touch to the prizes. InitData sets what stays fixed, UpdateSlot
 * what changes: the tickets and the countdown to the free turn. A confirmed touch goes to Begin,
 * which remembers the way of paying; Turn then draws a prize and calls that payment, and OnTurned
 * either starts the next Turn or ends the run. Rumble, Reveal and ShowReward follow one another to
 * show rewardResultList, which is filled only with turns the server has accepted.
 */
#include "collection/UIGachaMachineSlot.h"

#include "collection/Words.h"
#include "core/AnalyticsKeys.h"
#include "core/MainSystem.h"
#include "core/PushNotificationManager.h"
#include "core/QorDataAssetManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "garden/EffectControl.h"
#include "net/GachaMachineServerBridge.h"
#include "net/QuestServerBridge.h"
#include "net/ServerBridges.h"
#include "rewards/Openers.h"
#include "ui/AtlasImage.h"

template class engine::Kind<UIGachaMachineSlot>;

namespace {

bool IsMaterial(const RewardItemInfo& reward) { return reward.type == RewardItemType::MaterialItem; }

// A filled fx_type wins; empty or "-" falls back on the machine's picture, where every sprite but
// the first two gives Special.
GachaFx FxOf(const DataRow& machine) {
    const std::string_view given = machine["fx_type"], look = machine["machine_sprite"];
    if (!given.empty() && given != "-") return static_cast<GachaFx>(machine.Int("fx_type"));
    return look == "Gacha_machine1" ? GachaFx::Normal : look == "Gacha_machine2" ? GachaFx::Rare : GachaFx::Special;
}

} // namespace

void UIGachaMachineSlot::Fields(FieldList& f) {
    f("machineButton", machineButton)("machineImage", machineImage)("machineIcon", machineIcon);
    f("machineIconFrame", machineIconFrame)("namePlate", namePlate)("nameText", nameText)("status", status);
    f("statusText", statusText)("priceIcon", priceIcon)("priceText", priceText)("saleBadge", saleBadge);
    f("ticketGroup", ticketGroup)("ticketButton", ticketButton)("ticketIcon", ticketIcon)("ticketCount", ticketCount);
}

void UIGachaMachineSlot::Created() {
    machineButton->OnClick([this] { OnClickGachaMachine(); });
    ticketButton->OnClick([this] { OnClickUseTicket(); });
}

// Has to come before UpdateSlot and before the first touch: both read machineData, and a touch
// calls onClickSlot without checking that it is set.
void UIGachaMachineSlot::InitData(DataRow machine, int index, std::function<void(int)> onClick) {
    machineData = std::move(machine);
    MachineIndex = index;
    onClickSlot = std::move(onClick);
    ticketUseCount = machineData.Int("ticket_count");
    isUseCooltime = QorExtensions::ToBoolean(machineData["use_cooltime"]);
    currencyType = machineData["price_type"];
    currencyValue = machineData.Int("price");
    fxIndex = FxOf(machineData);

    const Ref<const engine::SpriteAtlas>& icons = Memory::Instance().IconAtlas;
    const std::string icon(machineData["machine_icon"]);
    MainSystem::SaleIcon(*saleBadge, machineData["sale"]);
    machineImage->SetSprite(icons, std::string(machineData["machine_sprite"]));
    // "-" stands for no icon. The frame is then hidden and the sprite left as it was.
    machineIconFrame->SetActive(icon != "-");
    if (icon != "-") machineIcon->SetSprite(icons, icon);
    priceIcon->SetSprite(icons, MainSystem::GetIconFromPriceType(
                                    Number(QorExtensions::ToCurrency(std::string_view(currencyType))), false));
    priceText->SetText(std::to_string(currencyValue));
    nameText->SetText(std::string(machineData["name"]));
    namePlate->SetSprite(std::string(machineData["id"] == "2" ? "lab_plate_high" : "lab_plate"));
}

// --- What it has to offer now

void UIGachaMachineSlot::UpdateSlot() {
    // Both "-" and "0" mean that the machine takes no tickets; the count is then 0, which hides
    // the group below.
    const std::string ticket(machineData["ticket_id"]);
    const bool takesTickets = ticket != "-" && ticket != "0";
    ticketHaveCount = takesTickets ? MainSystem::GetItemHaveCount(QorExtensions::ToInt(ticket)) : 0;
    // One ticket is enough to show the group, even where a turn takes more. With 2 tickets and a
    // price of 3 the button is there, and OnClickUseTicket tells the player that he needs more.
    ticketGroup->SetActive(ticketHaveCount > 0);
    if (ticketHaveCount > 0) {
        const Memory& memory = Memory::Instance();
        ticketCount->SetText(std::to_string(ticketHaveCount));
        ticketIcon->SetSprite(memory.IconAtlas, std::string(Tables().InventoryItems[ticket]["icon"]));
    }
    // Stopped before the check, so that a countdown from an earlier call cannot go on writing to
    // the same labels, whether or not a new one starts.
    countdown.Stop();
    // A lab that is still locked has no free turns to promise.
    const bool hasFreeTurns = isUseCooltime && MainSystem::GetCoolTime(CooltimeType::GachaMachine_Free).has_value();
    status->GetNode().SetActive(hasFreeTurns);
    if (hasFreeTurns) countdown = Start(Countdown());
}

// Besides the labels this sets cooltimeUpdate, by which OnClickGachaMachine chooses between a free
// and a paid turn. Seconds are rounded up, so 0.4 left still counts as 1 and the turn is not
// offered early. 3725 seconds are shown as 1, 2 and 5.
void UIGachaMachineSlot::ShowFreeTurn() {
    const DateTime ready = MainSystem::GetCoolTimeForEndTime(CooltimeType::GachaMachine_Free);
    const int left = static_cast<int>(std::ceil(ready.SecondsSince(DateTime::UtcNow())));
    cooltimeUpdate = left > 0;
    statusText->SetText(cooltimeUpdate ? Format(Text(Words::FreeIn), {left / 3600, left / 60 % 60, left % 60})
                                       : Text(Words::OneFreeGo));
    status->SetSprite(std::string(cooltimeUpdate ? "bubble" : "chip_on"));
    priceText->SetText(std::to_string(cooltimeUpdate ? currencyValue : 0));
}

// Shows the state at once, then every second. The pass that finds no time left writes the free
// offer and ends the task; counting again takes a new UpdateSlot.
Task UIGachaMachineSlot::Countdown() {
    for (ShowFreeTurn(); cooltimeUpdate; ShowFreeTurn()) co_await Seconds(1);
}

// --- What the player wants

void UIGachaMachineSlot::OnClickGachaMachine() {
    // Comes first, so the owner hears of the touch even if no turn comes of it.
    onClickSlot(MachineIndex);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (!HasRoom()) return;
    // Money is asked for if the machine has no free turns or the next one is still being waited
    // for. Otherwise the button offers just the free turn, always a single one, without the
    // slider.
    if (!isUseCooltime || cooltimeUpdate)
        return AskCount({"", RewardItemType::Currency, QorExtensions::ToInt(currencyType), currencyValue},
                        &UIGachaMachineSlot::PayWithMoney);
    UIControl::ConfirmCurrency(Text(Words::AskForFreeTurn), Text(Words::OK), std::string_view(currencyType), "0",
                               Bound(this, [this](bool confirmed, ConfirmList, ConfirmMoneyData) {
                                   if (confirmed) Begin(1, &UIGachaMachineSlot::PayWithTime);
                               }));
}

void UIGachaMachineSlot::OnClickUseTicket() {
    onClickSlot(MachineIndex);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Too few tickets are reported before the room is looked at, so the player gets one message
    // and not two.
    if (ticketHaveCount < ticketUseCount) return Say(Words::NeedMoreTokens);
    if (HasRoom())
        AskCount({Text(Words::OK), RewardItemType::InventoryItem, machineData.Int("ticket_id"), ticketUseCount},
                 &UIGachaMachineSlot::PayWithTickets);
}

bool UIGachaMachineSlot::HasRoom() {
    const bool room = MainSystem::CheckMateInvenLimit(0, 0, "");
    if (!room) Say(Words::MaterialBoxFull);
    return room;
}

// Takes the price of one turn. If not even that can be paid, the slider does not open;
// max_sequence is passed to it for the number of turns.
void UIGachaMachineSlot::AskCount(ConfirmUseItemData price, Payment way) {
    if (!CanPay(price)) return;
    UIControl::ConfirmSlider(machineData.Text("confirm_text"), Text(Words::TurnTimes), std::move(price),
                             Bound(this,
                                   [this, way](bool confirmed, ConfirmUseItemData whole, int turns) {
                                       // Turns the price of one turn into that of all: 300 at 5
                                       // turns makes 1500. The product serves only this second
                                       // check, as each turn is sent to the server by itself.
                                       whole.itemCount *= turns;
                                       if (confirmed && CanPay(whole)) Begin(turns, way);
                                   }),
                             machineData.Int("max_sequence"));
}

// --- Turns

void UIGachaMachineSlot::Begin(int turns, Payment way) {
    payment = way;
    sequenceGachaMaxStep = turns;
    // OnTurned counts the turns by the length of this list, so prizes left from an earlier run
    // would end the new one too soon.
    rewardResultList.clear();
    Turn();
}

void UIGachaMachineSlot::Turn() {
    // Picks one of the reward rows of this machine by their "prob" column. The prize must be in
    // rewardItemData before the payment is called, since all three ways of paying send it along
    // and OnTurned files it.
    const DataRow prize = MainSystem::GetProbData(
        QorDataAssetManager::Instance().FindList(DBNames::GACHA_REWARD, "machine_id", machineData["id"]), "prob");
    rewardItemData = {QorExtensions::ToRewardType(prize["item_type"]), prize.Int("item_id"), prize.Int("item_count")};
    (this->*payment)();
}

void UIGachaMachineSlot::PayWithTime() {
    auto& machines = ServerBridges::gachaMachine;
    auto turned = Awaited(Bound(this, [this] {
        // Read inside the callback, after the server has accepted the turn, so that the reminder
        // is set by the end time that holds from then on.
        const DateTime ready = MainSystem::GetCoolTimeForEndTime(CooltimeType::GachaMachine_Free);
        PushNotificationManager::Instance().SetLocalPush(PushType::GACHA, Text(Words::FreeTurnReady),
                                                         Text(Words::MachineHasFreeGo),
                                                         static_cast<int>(ready.SecondsSince(DateTime::UtcNow())));
        Track(AnalyticsEventKey::GACHA_MACHIN_FREE);
        OnTurned();
    }));
    auto refused = Bound(this, &UIGachaMachineSlot::OnRefused);
    // Materials and other items are recorded by different calls. Whatever is not a MaterialItem
    // goes the way of the inventory, here and in the other two payments.
    if (IsMaterial(rewardItemData))
        machines.GainMaterialForCoolTime(rewardItemData, turned, refused);
    else
        machines.GainInventoryForCoolTime(rewardItemData, turned, refused);
}

void UIGachaMachineSlot::PayWithMoney() {
    auto& machines = ServerBridges::gachaMachine;
    auto turned = Awaited(Bound(this, [this] {
        // Any currency but coins is tracked as stars. The value is the price of one turn, so three
        // accepted turns at 300 send three events of 300.
        if (QorExtensions::ToCurrency(std::string_view(currencyType)) == CurrnecyType::Coin)
            Track(AnalyticsEventKey::GACHA_MACHIN_COIN, AnalyticsValueString::UseCoin, currencyValue);
        else
            Track(AnalyticsEventKey::GACHA_MACHIN_STAR, AnalyticsValueString::UseStar, currencyValue);
        OnTurned();
    }));
    auto refused = Bound(this, &UIGachaMachineSlot::OnRefused);
    if (IsMaterial(rewardItemData))
        machines.AcquireMaterialForCurrency(machineData, rewardItemData, turned, refused);
    else
        machines.BuyInventoryItem(machineData, rewardItemData, turned, refused);
}

void UIGachaMachineSlot::PayWithTickets() {
    auto& machines = ServerBridges::gachaMachine;
    auto turned = Awaited(Bound(this, [this] {
        Track(AnalyticsEventKey::GACHA_MACHIN_ITEM);
        OnTurned();
    }));
    auto refused = Bound(this, &UIGachaMachineSlot::OnRefused);
    if (IsMaterial(rewardItemData))
        machines.AcquireMaterialForItem(machineData, rewardItemData, turned, refused);
    else
        machines.ChangeInventoryItemToInventoryItem(machineData, rewardItemData, turned, refused);
}

// The event text is a pattern that takes the machine's id; free and ticket turns leave name and
// value at their defaults.
void UIGachaMachineSlot::Track(const char* event, const char* valueName, int value) const {
    TapjoyManager::Instance().Tapjoy_TrackEvent(Format(event, {machineData["id"]}), valueName, value);
}

void UIGachaMachineSlot::OnTurned() {
    // The prize is added only now that the turn is accepted. Of 3 turns, sizes 1 and 2 start
    // another and size 3 goes on to the show.
    rewardResultList.push_back(rewardItemData);
    if (static_cast<int>(rewardResultList.size()) < sequenceGachaMaxStep) return Turn();
    Rumble();
}

// The bridge has told the player; what was won before is still his.
void UIGachaMachineSlot::OnRefused() {
    // With nothing won there is nothing to show. A refused free turn always ends here, as it is
    // the only one of its run, so the text below deals with money and tickets alone.
    if (rewardResultList.empty()) return;
    const int turns = static_cast<int>(rewardResultList.size());
    const bool tickets = payment == &UIGachaMachineSlot::PayWithTickets;
    const std::string name =
        tickets ? MainSystem::GetRewardItemName(RewardItemType::InventoryItem, machineData.Int("ticket_id"))
                : MainSystem::GetCurrencyName(QorExtensions::ToInt(currencyType));
    // Only accepted turns count: refused at the fourth turn with a price of 300, the player reads
    // 3 turns and 900 spent. Rumble then shows those three prizes.
    const int spent = turns * (tickets ? ticketUseCount : currencyValue);
    Say(Format(Text(Words::MachineHadToStop), {turns, spent, name}), SoundIndex::Alert,
        Bound(this, &UIGachaMachineSlot::Rumble));
}

// --- What came out

void UIGachaMachineSlot::Rumble() {
    // Adds the turns that went through, which after a refusal are fewer than were asked for.
    ServerBridges::quest.IncreaseQuestValue(QuestType::GetMarerialFromGatchaMachine,
                                            static_cast<int>(rewardResultList.size()));
    constexpr float time = 0.3f; // over before the loading cover would darken it
    TweenShake(machineImage->GetNode(), 16, time, 18).Then(Awaited(Bound(this, &UIGachaMachineSlot::Reveal)));
}

void UIGachaMachineSlot::Reveal() {
    // The step is set back only when the waiting effect calls back, just before the first prize
    // opens.
    EffectControl::Fx_GachaWait(fxIndex, rewardResultList, Bound(this, [this](const auto&) {
                                    rewardInfoStep = 0;
                                    ShowReward();
                                }));
}

void UIGachaMachineSlot::ShowReward() {
    // Hands itself over as a callback, so each call shows one prize and the call after the last
    // does nothing. The step moves on before the window opens, so the callback already finds the
    // next prize. The other callback opens the list of all prizes instead.
    if (rewardInfoStep >= rewardResultList.size()) return;
    const RewardItemInfo& reward = rewardResultList[rewardInfoStep++];
    UIControl::Open_NewFindReward(
        reward.type, std::to_string(reward.id), reward.count, sequenceGachaMaxStep > 1,
        Bound(this, &UIGachaMachineSlot::ShowReward),
        Bound(this, [this] { UIControl::Open_ItemList(Text(Words::YourGifts), Text(Words::OK), rewardResultList); }));
}
