#include "rewards/UIShopStore.h"

#include "assets/ContentVersionChecker.h"
#include "core/GameSystem.h"
#include "core/InPlaceOf.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/Ruvuveruvu.h"
#include "core/ShopStore.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/WebViewManager.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/ScrollView.h"
#include "garden/UIMainTop.h"
#include "net/AccountServerBridge.h"
#include "net/ServerBridges.h"
#include "net/ShopStoreServerBridge.h"
#include "rewards/Openers.h"
#include "rewards/UIShopStoreSlot.h"
#include "rewards/Words.h"
#include "ui/AtlasImage.h"
#include "ui/SceneLoadManager.h"
#include "ui/UICategoryToggle.h"

template class engine::Kind<UIShopStore>;

static UIShopStore* OpenStore() { return Memory::Instance().UIStack.GetContains<UIShopStore>(); }

void UIControl::Open_ShopStore(StoreCategory tab, Action onShow, Action onClose) {
    if (const auto& other = InPlaceOf<Open_ShopStore>) return other(tab, onShow, onClose);
    UIBasePanel::Create<UIShopStore>().Show(tab, onShow, onClose);
}

StoreCategory UIControl::CloseShopStore() {
    UIShopStore* store = OpenStore();
    if (!store) return StoreCategory::Star;
    store->Close();
    return store->NowCategory();
}

bool UIControl::SwitchShopStore(StoreCategory tab) {
    UIShopStore* store = OpenStore();
    if (store) store->ShowCategory(tab);
    return store != nullptr;
}

void Dialogs::ConfirmToGoShop(std::string caption, std::string button, StoreCategory tab, Action onOpenStore,
                              Action onCloseStore) {
    if (const auto& other = InPlaceOf<ConfirmToGoShop>) return other(caption, button, tab, onOpenStore, onCloseStore);
    Confirm(std::move(caption), std::move(button), [=](bool confirmed) {
        if (!confirmed) return;
        if (onOpenStore) onOpenStore();
        if (!UIControl::SwitchShopStore(tab)) UIControl::Open_ShopStore(tab, nullptr, onCloseStore);
    });
}

namespace {

constexpr const char* ampoule = "5";
constexpr int watercan = 140;

ShopStore& Store() { return *GameSystem::Instance().store; }

// What the server's goods of a tab hold.
int ItemOf(StoreCategory category) {
    return category == StoreCategory::Star   ? Number(CurrnecyType::Star)
           : category == StoreCategory::Coin ? Number(CurrnecyType::Coin)
                                             : watercan;
}

// What it is, what it is for, and what it costs.
std::string Question(const std::string& name, RewardItemType type, int id, int currency, int price) {
    const DataRow goods = type == RewardItemType::InventoryItem  ? Tables().InventoryItems[id]
                          : type == RewardItemType::MaterialItem ? Tables().Materials[id]
                                                                 : DataRow();
    return Format(Text(Words::AskToBuyThis),
                  {name, goods ? "\n" + goods.Text("comment") : "", price, MainSystem::GetCurrencyName(currency)});
}

} // namespace

void UIShopStore::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("icon_star", icon_star)("icon_waterCan", icon_waterCan)("icon_Ample", icon_Ample);
    f("haveStarText", haveStarText)("haveWaterCanText", haveWaterCanText)("haveAmpleText", haveAmpleText);
    f("seedShopButton", seedShopButton)("ruvuveruvuButton", ruvuveruvuButton)("offerWallButton", offerWallButton);
    f("categoryToggles", categoryToggles)("itemList", itemList)("ItemListGrid", ItemListGrid);
    f.Name("itemSlotPrefab", itemSlotPrefab, "layout/{}")("emptyListText", emptyListText);
}

void UIShopStore::Created() {
    UIBasePanel::Created();
    auto leads = [](Button* button, void (*to)()) {
        button->OnClick([to] {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            to();
        });
    };
    closeButton->OnClick([this] { Close(); });
    leads(seedShopButton, [] { PublicControl::menu_Top->OpenSeedList(); });
    leads(ruvuveruvuButton, [] { PublicControl::menu_Top->OpenRuvuveruvuInStore(); });
    leads(offerWallButton, [] { UIControl::Open_SelectOfferwall(); });
    for (size_t i = 0; i < categoryToggles.size(); ++i)
        categoryToggles[i]->Init(static_cast<int>(i),
                                 [this](int index) { ShowCategory(static_cast<StoreCategory>(index)); });
}

// --- Opening

void UIShopStore::Show(StoreCategory category, Action onShown, Action onClose) {
    const Memory& memory = Memory::Instance();
    auto itemIcon = [&](AtlasImage& image, std::string_view item) {
        image.SetSprite(memory.IconAtlas, Tables().InventoryItems[item]["icon"]);
    };
    icon_star->SetSprite(memory.IconAtlas, MainSystem::GetIconFromPriceType(Number(CurrnecyType::Star), false));
    itemIcon(*icon_waterCan, std::to_string(Tables().TicketItem.Watercan.itemID));
    itemIcon(*icon_Ample, ampoule);

    onCompleteShow = std::move(onShown);
    onClosed = std::move(onClose);
    nowCategory = category;
    isOpening = true;

    storyInvenItemList = ShopStore::Items();
    categoryToggles[static_cast<size_t>(StoreCategory::Items)]->GetNode().SetActive(!storyInvenItemList.empty());

    auto checked = [this](CheckResult result) {
        if (result != CheckResult::VersionMiss) LoadCatalogue(); // else a box asks to restart
    };
    ContentVersionChecker::CheckContentVersion(Awaited(Bound(this, checked)));
}

void UIShopStore::LoadCatalogue() {
    ServerBridges::shopStore.GetStoreData(Awaited(Bound(this, &UIShopStore::OnCatalogueLoaded)),
                                          Bound(this, &UIShopStore::OnCatalogueFailed));
}

void UIShopStore::OnCatalogueLoaded(ShopList_v5&) {
    if (std::exchange(isOpening, false) && nowCategory == StoreCategory::Star &&
        !StoreItems(StoreCategory::Package).empty())
        nowCategory = StoreCategory::Package;
    ShowItems();
}

void UIShopStore::OnCatalogueFailed() {
    // A question, so that nobody is caught here by a server that goes on refusing.
    UIControl::Confirm(Text(Words::DidNotWork), Text(Words::TryAgain),
                       Bound(this, [this](bool again) { again ? LoadCatalogue() : Close(); }));
}

// --- The list

void UIShopStore::ShowCategory(StoreCategory category) {
    if (category == nowCategory) return;
    nowCategory = category;
    ShowItems();
}

std::vector<UIShopStore::StoreItem> UIShopStore::StoreItems(StoreCategory category) const {
    const ShopStore& store = Store();
    const std::vector<int>& bought = Memory::Instance().RepurchasableUserList;
    const bool packages = category == StoreCategory::Package;
    std::vector<StoreItem> rows = packages ? store.PackageShopDB : store.NormalShopDB;
    std::erase_if(rows, [&](const StoreItem& row) {
        const bool sold = !row.repurchasable && std::ranges::count(bought, row.id);
        return sold || (!packages && store.GetShopItem(row.id)[0].item_id != ItemOf(category));
    });
    return rows;
}

void UIShopStore::ShowItems() {
    categoryToggles[static_cast<size_t>(nowCategory)]->SetWithoutNotify(true);
    size_t count = 0;
    if (nowCategory == StoreCategory::Items)
        for (const DataRow& row : storyInvenItemList) Slot(count).Init(row, static_cast<int>(count)), ++count;
    else
        for (const StoreItem& row : StoreItems(nowCategory))
            Slot(count).Init(row, Store().GetShopItem(row.id), static_cast<int>(count)), ++count;
    for (size_t i = 0; i < itemSlots.size(); ++i) itemSlots[i]->GetNode().SetActive(i < count);
    emptyListText->SetActive(count == 0);
    itemList->SetOffset({});
    if (Action then = std::exchange(onCompleteShow, {}))
        ShowWithCallback(std::move(then));
    else
        Show();
}

UIShopStoreSlot& UIShopStore::Slot(size_t index) {
    if (index == itemSlots.size()) {
        auto& slot = engine::theLayouts.Build<UIShopStoreSlot>(itemSlotPrefab, *ItemListGrid);
        slot.SetAction([this](int position, const StoreItem& row) { OnClickStoreItem(position, row); });
        slot.SetAction([this](int position) { OnClickInventoryItem(position); });
        itemSlots.push_back(&slot);
    }
    return *itemSlots[index];
}

void UIShopStore::Update() {
    if (!belongings.HaveChanged()) return;
    const Memory& memory = Memory::Instance();
    auto owned = [](int item) { return std::to_string(MainSystem::GetItemHaveCount(item)); };
    haveStarText->SetText(std::to_string(memory.UserData.userStar));
    haveWaterCanText->SetText(owned(Tables().TicketItem.Watercan.itemID));
    haveAmpleText->SetText(owned(Tables().InventoryItems[ampoule].Int("id")));
}

// --- Buying, whatever it is

void UIShopStore::OnPurchaseRefused() {
    Say(Words::PurseDidNotAddUp);
    ServerBridges::shopStore.GetCurrencyData(
        Awaited([] { ServerBridges::shopStore.GetInventoryData(Awaited([] { Say(Words::BooksSetRight); })); }));
}

// --- The server's goods

void UIShopStore::OnClickStoreItem(int index, const StoreItem& row) {
    touchItemSlotIndex = index;
    purchaseItem = row;
    AskForPurchase(row);
}

void UIShopStore::AskForPurchase(const StoreItem& row) {
    const std::function<void(bool)> answered = Bound(this, [this](bool yes) {
        if (yes) Purchase();
    });
    const std::string words =
        Format(QorExtensions::ToReplaceNewline(Setting(Format("iap_item_text_{0}", {row.id}))), {row.price_value});
    const std::string link = Setting(Format("iap_link_name_{0}", {row.id}));
    if (words == "-") {
        const ShopList_v5::PackageInfo first = Store().GetShopItem(row.id)[0];
        return UIControl::Confirm(
            Question(QorExtensions::ToReplaceNewline(row.description), static_cast<RewardItemType>(first.item_type),
                     first.item_id, row.price_id, row.price_value),
            Text(Words::Buy), answered);
    }
    if (link == "-") return UIControl::Confirm(words, Text(Words::Buy), answered);
    UIControl::ConfirmTypeTwoBtn(
        words, link, Text(Words::Buy),
        [id = row.id, answered](ConfirmList answer) {
            if (answer == ConfirmList::Result1)
                WebViewManager::OpenUrl(Format(Setting(Format("iap_link_url_{0}", {id})), {Memory::Instance().svkey}));
            answered(answer == ConfirmList::Result2);
        },
        ConfirmList::Result2);
}

void UIShopStore::Purchase() {
    if (!CanPay({static_cast<CurrnecyType>(purchaseItem.price_id), purchaseItem.price_value})) return;
    ServerBridges::shopStore.PurchaseOnServer(purchaseItem.idx, purchaseItem.iap_id,
                                              Awaited(Bound(this, &UIShopStore::OnPurchased)), OnPurchaseRefused,
                                              Bound(this, [this](int) { OnGoodsChanged(); }));
}

void UIShopStore::OnPurchased() {
    UIShopStoreSlot& slot = *itemSlots[static_cast<size_t>(touchItemSlotIndex)];
    if (!purchaseItem.repurchasable) {
        Memory::Instance().RepurchasableUserList.push_back(purchaseItem.id);
        slot.GetNode().SetActive(false);
    }
    slot.UpdateSubscribeText();
    ServerBridges::account.CheckBlockUser(Awaited([](int result) {
        constexpr int blocked = 201;
        if (result == blocked) SceneLoadManager::Instance().RestartGame();
    }));
}

void UIShopStore::OnGoodsChanged() {
    UIControl::MessageBox(SoundIndex::Alert, Text(Words::BooksSetRight), Text(Words::TryAgain),
                          Bound(this, &UIShopStore::LoadCatalogue));
}

// --- Items of the game's own table

void UIShopStore::OnClickInventoryItem(int index) {
    buyInventoryItemIndex = index;
    const DataRow& row = storyInvenItemList[static_cast<size_t>(index)];
    const bool isTicket = QorExtensions::ToRewardType(row["item_type"]) == RewardItemType::InventoryItem &&
                          row.Int("item_id") == Tables().TicketItem.Badge.itemID;
    if (isTicket && Ruvuveruvu::LeftToDraw().empty()) return Say(Words::YouHaveEveryBadge);
    UIControl::Confirm(Question(row.Text("description"), QorExtensions::ToRewardType(row["item_type"]),
                                row.Int("item_id"), row.Int("price_type"), row.Int("price_value")),
                       Text(Words::OK), Bound(this, [this](bool yes) {
                           if (yes) PurchaseInventoryItem();
                       }));
}

void UIShopStore::PurchaseInventoryItem() {
    const DataRow& row = storyInvenItemList[static_cast<size_t>(buyInventoryItemIndex)];
    if (!CanPay({static_cast<CurrnecyType>(row.Int("price_type")), row.Int("price_value")})) return;
    ServerBridges::shopStore.BuyInventoryItem(storyInvenItemList, buyInventoryItemIndex, Awaited([] {}),
                                              OnPurchaseRefused);
}
