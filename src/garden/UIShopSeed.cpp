/*
 * Opens the seed shop and switches between its normal and organic tabs. The SeedShop functions
 * find the open panel on the UI stack and do nothing if there is none. Show and UpdateContents
 * both store the chosen seed, refresh what comes from the server, and then let SetCategory show
 * one tab and close the other. Pot, seed and purchase mode are kept here, so that either tab can
 * be filled from them on a switch.
 */
#include "garden/UIShopSeed.h"

#include "assets/ContentVersionChecker.h"
#include "core/Memory.h"
#include "core/Tables.h"
#include "garden/Openers.h"
#include "garden/SeedShop.h"
#include "garden/UIShopNormalSeed.h"
#include "garden/UIShopOrganicSeed.h"
#include "net/EventList.h"
#include "net/SeedHeartServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/UICategoryToggle.h"

template class engine::Kind<UIShopSeed>;

void UIControl::Open_ShopSeed(int potIndex, std::string seedIndex, bool purchaseOnly, Action onClose) {
    UIBasePanel::Create<UIShopSeed>().Show(potIndex, seedIndex, purchaseOnly, onClose);
}

static UIShopSeed* OpenShop() { return Memory::Instance().UIStack.GetContains<UIShopSeed>(); }

void SeedShop::Close() {
    if (UIShopSeed* shop = OpenShop()) shop->Close();
}
void SeedShop::ShowNormalSeed(int pot, const std::string& seedIndex, bool purchaseOnly) {
    if (UIShopSeed* shop = OpenShop()) shop->ShowNormalSeed(pot, seedIndex, purchaseOnly);
}
void SeedShop::ShowSeed(const std::string& seedIndex, bool isOrganic, bool useDefaultCategory) {
    if (UIShopSeed* shop = OpenShop()) shop->UpdateContents(seedIndex, isOrganic, useDefaultCategory);
}

void UIShopSeed::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("tabs", tabs)("normalSeed", normalSeed)("organicSeed", organicSeed);
}

void UIShopSeed::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    for (size_t i = 0; i < tabs.size(); ++i)
        tabs[i]->Init(static_cast<int>(i), [this](int index) {
            // A tap on the tab that is already open is ignored, so its contents are not built
            // again.
            if (index != prevIndex) SetCategory(index, false);
        });
}

void UIShopSeed::Show(int pot, std::string index, bool onlyPurchase, Action onClose) {
    potID = pot;
    selectIndex = std::move(index);
    purchaseOnly = onlyPurchase;
    comeBack = std::move(onClose);
    Log(Format("Open purchaseMode: {0}", {purchaseOnly ? "True" : "False"}));
    UpdateState();
    // The caller names no tab here, so the one held in prevIndex is shown.
    SetCategory(prevIndex, false);
    Show();
}

// Moves an open shop to another seed; the pot and the purchase mode stay as Show set them.
void UIShopSeed::UpdateContents(const std::string& index, bool isOrganic, bool useDefaultNormalCategory) {
    selectIndex = index;
    UpdateState();
    SetCategory(isOrganic ? Organic : Normal, useDefaultNormalCategory);
}

void UIShopSeed::UpdateState() {
    // Practice skips the version check, the event list and the hearts alike.
    if (Memory::Instance().isPractice) return;
    ContentVersionChecker::CheckContentVersion();
    // Today's events may be missing still: the garden has asked once, and may have been refused.
    GetEventListFromServer(Bound(this, [this] {
        // The player may have changed tabs before the reply came, and only the normal tab shows
        // the event seeds that this could change.
        if (prevIndex == Normal) normalSeed->UpdateSeedList();
    }));
    if (Tables().SettingLoad_BoolType("seed_heart_use")) ServerBridges::seedHeart.GetSeedHeartList({}, false);
}

void UIShopSeed::SetCategory(int index, bool useDefaultNormalCategory) {
    // Set before anything else, so that the tab handler and a late event reply both see the new
    // tab.
    prevIndex = index;
    // Moves the toggle without calling its handler, as the switch is already under way here.
    tabs[static_cast<size_t>(index)]->SetWithoutNotify(true);
    if (index == Organic) {
        normalSeed->Close();
        organicSeed->Show(potID, selectIndex, purchaseOnly);
    } else {
        organicSeed->Close();
        normalSeed->Show(potID, selectIndex, purchaseOnly, useDefaultNormalCategory);
    }
}

// Passes straight to the normal tab. The shop's own pot, chosen seed and tab index are left as
// they were.
void UIShopSeed::ShowNormalSeed(int pot, const std::string& index, bool onlyPurchase) {
    normalSeed->Show(pot, index, onlyPurchase, false);
}

void UIShopSeed::Close() {
    normalSeed->ApplySeedheartPoint();
    CloseWithCallback(comeBack);
}

void UIShopSeed::OnClose() {
    // Repeated here for a closing that does not come through Close.
    normalSeed->ApplySeedheartPoint();
    UIBasePanel::OnClose();
}
