/*
 * Shows which seed a creature or picture comes from, or the seed itself, and sells that seed where
 * the caller allows it. SetSeedInfo puts the seed in LoadSeedData, which the price panel and every
 * step of the purchase read. Buying goes through a mailbox check, a confirmation, a check of the
 * player's means and the server call, and ends in OnCompleteBuySeed.
 */
#include "collection/UIInfo.h"

#include "collection/Openers.h"
#include "collection/Words.h"
#include "core/MainSystem.h"
#include "core/SeedOf.h"
#include "core/SoundSystem.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/asset/Atlas.h"
#include "garden/SeedBadge.h"
#include "net/MailServerBridge.h"
#include "net/SeedServerBridge.h"
#include "net/ServerBridges.h"

template class engine::Kind<UIInfo>;

void UIControl::Open_Info(InfoType type, DataRow row, std::string message, bool seedBuy,
                          std::function<void(bool)> onBought) {
    // An empty row opens nothing, and `onBought` is then not called.
    if (row) UIBasePanel::Create<UIInfo>().Show(type, row, message, seedBuy, std::move(onBought));
}

void UIInfo::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("buyButton", buyButton)("typeGroup", typeGroup)("pricePanel", pricePanel);
    f("typeIcon", typeIcon)("typeName", typeName)("groupName", groupName)("seedName", seedName);
    f("messageText", messageText)("priceText", priceText)("priceIcon", priceIcon);
    f("seedIcon", seedIcon)("seedGrade", seedGrade);
}

void UIInfo::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    buyButton->OnClick([this] { OnClickBuySeed(); });
}

void UIInfo::Show(InfoType type, const DataRow& row, const std::string& message, bool seedBuy,
                  std::function<void(bool)> onBought) {
    SeedBuyEnable = seedBuy;
    ResultHandler = std::move(onBought);
    typeGroup->SetActive(false);
    // Creature and picture rows name their seed in "group", while any other row is taken as the
    // seed itself, by "item_id". The garden group is tested before other pictures because it has
    // no seed to look up.
    if (type == InfoType::Gnarlet) {
        SetSeedInfo(row["group"]);
        ShowType(WebResourceType::GnarletIcon, row[Memory::IconAssetField],
                 Format("[{0}] {1} {2}",
                        {MainSystem::GnarletTypeString(row), row["character_title"], row["character_name"]}));
    } else if (type == InfoType::Illust && row["group"] == gardenGroup) {
        ShowGardenPicture(row);
    } else if (type == InfoType::Illust) {
        SetSeedInfo(row["group"]);
        ShowType(WebResourceType::IllustIcon, row["file_name"], row.Text("info1"));
    } else {
        SetSeedInfo(row["item_id"]);
    }
    messageText->SetText(message);
    messageText->GetNode().SetActive(!message.empty());
    UIBasePanel::Show();
}

void UIInfo::ShowType(WebResourceType kind, std::string_view picture, const std::string& name) {
    typeGroup->SetActive(true);
    typeName->SetText(name);
    // The old icon is cleared first, so that it does not stand beside the new name while the new
    // picture is on its way.
    typeIcon->SetIcon(SpritePtr());
    typeIcon->SetIcon(kind, std::string(picture));
}

void UIInfo::ShowGardenPicture(const DataRow& illust) {
    // There is no seed to show or sell here. SetSeedInfo is not called on this path, so the seed
    // of an earlier Show has to be emptied and the price panel hidden by hand.
    LoadSeedData = {};
    pricePanel->SetActive(false);
    groupName->SetText(Text(Words::FindPictureGardening));
    seedName->SetText(illust.Text("info1"));
    seedGrade->GetNode().SetActive(false);
    seedIcon->SetSprite(Icon(UI_Sprite::ICON_GardenSkin));
}

// LoadSeedData is set first, because the badge, the texts and the price panel are all filled from
// it.
void UIInfo::SetSeedInfo(const std::string& itemID) {
    LoadSeedData = SeedOf(itemID);
    ShowSeedBadge(*seedGrade, LoadSeedData, false);
    seedGrade->SetNativeSize();
    seedIcon->SetSprite(Icon(LoadSeedData[Memory::IconAssetField]));
    groupName->SetText(LoadSeedData.Text("discript_1"));
    seedName->SetText(LoadSeedData["name"]);
    BuySeedPricePanel();
}

// The price shows only if the caller allows buying, the seed is for sale and the inventory holds
// none of it. Run again after a purchase, this hides the price once the seed is there.
void UIInfo::BuySeedPricePanel() {
    const bool offered =
        SeedBuyEnable && MainSystem::isBuySeed(LoadSeedData) && !MainSystem::LoadSeedInven(LoadSeedData["item_id"]);
    pricePanel->SetActive(offered);
    if (!offered) return;
    priceIcon->SetSprite(
        Icon(MainSystem::GetIconFromPriceType(Number(QorExtensions::ToCurrency(LoadSeedData["buy_type"])), false)));
    priceText->SetText(LoadSeedData["buy_price"]);
}

// A seed that waits in the mailbox must not be paid for.
void UIInfo::OnClickBuySeed() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // The mailbox is asked before the confirmation, so a player whose seed is waiting there is
    // told so and not asked to buy.
    auto checked = [this](const response_CheckMail& reply) {
        if (reply.exist) return Say(Words::SeedWaitsInMailbox);
        UIControl::Confirm(Format(Text(Words::AskToBuy), {LoadSeedData["name"]}), Text(Words::Buy),
                           Bound(this, &UIInfo::OnConfirmBuySeed));
    };
    ServerBridges::mail.CheckMailItem(LoadSeedData["item_id"], Awaited(Bound(this, checked)),
                                      Bound(this, [this] { Close(); }));
}

// A refusal, or a price the player cannot pay, ends here before the coin sound and the server
// call.
void UIInfo::OnConfirmBuySeed(bool confirmed) {
    if (!confirmed) return;
    if (!CanPay({QorExtensions::ToCurrency(LoadSeedData["buy_type"]), LoadSeedData.Int("buy_price")})) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    ServerBridges::seed.BuySeed(LoadSeedData, Awaited(Bound(this, &UIInfo::OnCompleteBuySeed)), {}, {});
}

void UIInfo::OnCompleteBuySeed() {
    BuySeedPricePanel();
    // The handler hears only of completed purchases; a refusal or a failed check does not reach
    // it.
    if (ResultHandler) ResultHandler(true);
}
