#include "rewards/UIShopStoreSlot.h"

#include "assets/WebImageDownLoader.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "rewards/Words.h"
#include "ui/AtlasImage.h"

template class engine::Kind<UIShopStoreSlot>;

namespace {

void ShowPrice(AtlasImage& icon, Label& value, int currency, int price) {
    icon.SetSprite(Memory::Instance().IconAtlas, MainSystem::GetIconFromPriceType(currency, false));
    value.SetText(Format("{0:#,###}", {price}));
}

bool IsPass(const ShopList_v5::PackageInfo& line) { return line.item_type == Number(RewardItemType::SubScribe); }

} // namespace

void UIShopStoreSlot::Fields(FieldList& f) {
    f("button", button)("normalItemPanel", normalItemPanel)("packageItemPanel", packageItemPanel);
    f("icon", icon)("getCount", getCount)("itemText", itemText)("priceIcon", priceIcon)("priceValue", priceValue);
    f("hotIcon", hotIcon)("iconPackageImage", iconPackageImage)("packageText", packageText);
    f("packagePriceIcon", packagePriceIcon)("packagePriceValue", packagePriceValue);
    f("subscribeBadgeOn", subscribeBadgeOn)("subscribeBadgeOff", subscribeBadgeOff);
    f("subscribeBadgeTextDay", subscribeBadgeTextDay);
}

void UIShopStoreSlot::Created() {
    cardSize = GetNode().Size();
    button->OnClick([this] { OnClickItem(); });
}

void UIShopStoreSlot::Init(const StoreItem& row, std::vector<ShopList_v5::PackageInfo> contents, int position) {
    isStoreItemType = true;
    index = position;
    shopInfo = row;
    rewardItem = std::move(contents);
    isBannerType = rewardItem.size() != 1 || IsPass(rewardItem[0]);
    GetNode().name = std::to_string(row.id);
    if (isBannerType) return ShowBanner();
    // The server's mark for nothing special is 0.
    ShowCard(row.icon, std::to_string(rewardItem[0].item_amount), row.description, row.price_id, row.price_value,
             row.show_new ? std::to_string(row.show_new) : "-");
}

void UIShopStoreSlot::Init(const DataRow& row, int position) {
    isStoreItemType = isBannerType = false;
    index = position;
    GetNode().name = std::to_string(position);
    ShowCard(row["icon"], row["item_count"], row["description"], Number(QorExtensions::ToCurrency(row["price_type"])),
             row.Int("price_value"), row["sale"]);
}

void UIShopStoreSlot::ShowCard(const std::string& picture, const std::string& count, std::string_view text,
                               int currency, int price, std::string_view mark) {
    normalItemPanel->SetActive(true);
    packageItemPanel->SetActive(false);
    GetNode().SetSize(cardSize);
    icon->SetSprite(Memory::Instance().IconAtlas, picture);
    getCount->SetText(count);
    itemText->SetText(QorExtensions::ToReplaceNewline(text));
    ShowPrice(*priceIcon, *priceValue, currency, price);
    MainSystem::SaleIcon(*hotIcon, mark);
}

// --- Packages

void UIShopStoreSlot::ShowBanner() {
    normalItemPanel->SetActive(false);
    packageItemPanel->SetActive(true);
    packageText->SetText(QorExtensions::ToReplaceNewline(shopInfo.description));
    ShowPrice(*packagePriceIcon, *packagePriceValue, shopInfo.price_id, shopInfo.price_value);
    UpdateSubscribeText();
    iconPackageImage->GetNode().SetScale(0);

    const Memory& memory = Memory::Instance();
    const std::string banner = shopInfo.icon;
    if (auto known = memory.StorePackageBanners.find(banner); known != memory.StorePackageBanners.end())
        return ReloadBannerTexture(banner, known->second);
    const std::string type = Setting("resource_type_store_banner", "png");
    PublicManager::Instance().m_WebImageLoader->Load(
        Format("{0}res/store/{1}.{2}", {memory.serverUrl_Resource, banner, type}),
        Bound(this, [this, banner](const SpritePtr& picture) { ReloadBannerTexture(banner, picture); }));
}

void UIShopStoreSlot::ReloadBannerTexture(const std::string& banner, const SpritePtr& picture) {
    if (!picture) return;
    Memory::Instance().StorePackageBanners.emplace(banner, picture);
    // The slot may show something else by now.
    if (!isBannerType || shopInfo.icon != banner) return;
    iconPackageImage->SetSprite(picture);
    iconPackageImage->GetNode().SetScale(1);
    GetNode().SetSize(picture->size);
}

void UIShopStoreSlot::UpdateSubscribeText() {
    subscribeBadgeOn->SetActive(false);
    subscribeBadgeOff->SetActive(false);
    if (!isBannerType) return;
    const Memory& memory = Memory::Instance();
    for (const ShopList_v5::PackageInfo& line : rewardItem) {
        if (!IsPass(line)) continue;
        const bool runs = memory.VIP_Data.IsEnableVIP(line.item_id);
        subscribeBadgeOn->SetActive(runs);
        subscribeBadgeOff->SetActive(!runs);
        if (!runs) continue;
        constexpr double day = 86400; // today doesn't count
        const VipState::VIP& pass = *memory.VIP_Data.GetVIP(line.item_id);
        // The clock may lag a little behind the purchase.
        const double left = pass.expireDate.SecondsSince(std::max(ServerClock::Now(), pass.startDate)) / day;
        subscribeBadgeTextDay->SetText(Format(Text(Words::DaysShort, "{0}D"), {static_cast<int>(std::ceil(left)) - 1}));
        return;
    }
}

void UIShopStoreSlot::OnClickItem() {
    if (isStoreItemType && onClickEventStoreItem) onClickEventStoreItem(index, shopInfo);
    if (!isStoreItemType && onClickEventInventoryItem) onClickEventInventoryItem(index);
}
