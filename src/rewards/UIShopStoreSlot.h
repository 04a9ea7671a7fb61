#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"
#include "wire/records/ItemRecords.h"

class AtlasImage;

// One of the store's goods: a card with its price, or a package's banner, whose picture comes from the server.
class UIShopStoreSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using StoreItem = ShopList_v5::ShopInfo;
    // Of the server's catalogue, with what it holds.
    void Init(const StoreItem& row, std::vector<ShopList_v5::PackageInfo> contents, int position);
    // Of the game's own table.
    void Init(const DataRow& row, int position);
    void SetAction(std::function<void(int index, const StoreItem&)> onClick) { onClickEventStoreItem = onClick; }
    void SetAction(std::function<void(int index)> onClick) { onClickEventInventoryItem = onClick; }

    // How long the pass in a package still runs.
    void UpdateSubscribeText();

private:
    void OnClickItem();
    void ShowCard(const std::string& picture, const std::string& count, std::string_view text, int currency, int price,
                  std::string_view mark);
    void ShowBanner();
    void ReloadBannerTexture(const std::string& banner, const SpritePtr& picture);

    Button* button = nullptr;
    Node *normalItemPanel = nullptr, *packageItemPanel = nullptr;
    AtlasImage *icon = nullptr, *priceIcon = nullptr, *packagePriceIcon = nullptr;
    Label *getCount = nullptr, *itemText = nullptr, *priceValue = nullptr;
    Label *packageText = nullptr, *packagePriceValue = nullptr;
    Image *hotIcon = nullptr, *iconPackageImage = nullptr;
    Node *subscribeBadgeOn = nullptr, *subscribeBadgeOff = nullptr;
    Label* subscribeBadgeTextDay = nullptr;

    Vec2 cardSize; // as the layout has it
    bool isStoreItemType = false, isBannerType = false;
    int index = 0;
    StoreItem shopInfo;
    std::vector<ShopList_v5::PackageInfo> rewardItem;
    std::function<void(int, const StoreItem&)> onClickEventStoreItem;
    std::function<void(int)> onClickEventInventoryItem;
};
