#pragma once
#include "core/Belongings.h"
#include "core/ConfirmData.h"
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"
#include "wire/records/ItemRecords.h"

class AtlasImage;
class UICategoryToggle;
class UIShopStoreSlot;

// The store: packages, stars, coins and watering cans as the server lists them, and items from the game's own table.
// All is paid in coins and stars.
// Whoever comes for stars sees the packages first, where there are any. It shows once the server's list is there; one
// purchase runs at a time.
class UIShopStore : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;

    using UIBasePanel::Show;
    // Each of the two runs once: when there is something to see, and when the player has closed the store.
    void Show(StoreCategory category, Action onShown, Action onClosed);
    void ShowCategory(StoreCategory category);
    StoreCategory NowCategory() const { return nowCategory; }

private:
    using StoreItem = ShopList_v5::ShopInfo;
    void LoadCatalogue();
    void OnCatalogueLoaded(ShopList_v5&);
    void OnCatalogueFailed();

    void ShowItems();
    // The server's goods of a tab that may still be bought.
    std::vector<StoreItem> StoreItems(StoreCategory category) const;
    UIShopStoreSlot& Slot(size_t index);

    void OnClickStoreItem(int index, const StoreItem& row);
    void AskForPurchase(const StoreItem& row);
    void Purchase();
    void OnPurchased();
    // Reads what the server knows of the player's purse, and says that it differed.
    static void OnPurchaseRefused();
    void OnGoodsChanged();

    void OnClickInventoryItem(int index);
    void PurchaseInventoryItem();

    Button *closeButton = nullptr, *seedShopButton = nullptr, *ruvuveruvuButton = nullptr, *offerWallButton = nullptr;
    AtlasImage *icon_star = nullptr, *icon_waterCan = nullptr, *icon_Ample = nullptr;
    Label *haveStarText = nullptr, *haveWaterCanText = nullptr, *haveAmpleText = nullptr;
    std::vector<UICategoryToggle*> categoryToggles; // by StoreCategory
    ScrollView* itemList = nullptr;
    Node *ItemListGrid = nullptr, *emptyListText = nullptr;
    std::string itemSlotPrefab; // a layout file

    Belongings belongings;
    StoreCategory nowCategory = StoreCategory::Package;
    bool isOpening = false; // nothing has been listed yet
    Action onCompleteShow;
    DataRows storyInvenItemList;             // the tab of items
    std::vector<UIShopStoreSlot*> itemSlots; // only ever more of them
    StoreItem purchaseItem;                  // being bought, in that slot
    int touchItemSlotIndex = 0;
    int buyInventoryItemIndex = 0;
};
