#include "garden/UIShopSeed.h"

#include "core/Memory.h"
#include "garden/SeedShop.h"
#include "garden/UIShopNormalSeed.h"
#include "net/SeedHeartServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/UIControl.h"

static const Kind<UIShopSeed> kind("UIShopSeed");
static const Opens<UIShopSeed> opener(UIControl::Open_ShopSeed);

namespace {

UIShopSeed* OpenShop() { return Memory::Instance().UIStack.GetContains<UIShopSeed>(); }

const Fills closes(SeedShop::Close, [] {
    if (UIShopSeed* shop = OpenShop()) shop->Close();
});
const Fills shows(SeedShop::ShowNormalSeed, [](int pot, const std::string& seedIndex, bool purchaseOnly) {
    if (UIShopSeed* shop = OpenShop()) shop->UpdateContents(pot, seedIndex, purchaseOnly);
});

} // namespace

void UIShopSeed::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("normalSeed", normalSeed);
}

void UIShopSeed::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
}

void UIShopSeed::Show(int pot, std::string selectIndex, bool purchaseOnly, Action onClosed) {
    callBackHandler = std::move(onClosed);
    Log(Format("Open purchaseMode: {0}", {purchaseOnly ? "True" : "False"}));
    if (Memory::Instance().localDB.SettingLoad_BoolType("seed_heart_use"))
        ServerBridges::seedHeart.GetSeedHeartList({}, false);
    UpdateContents(pot, selectIndex, purchaseOnly);
    Show();
}

void UIShopSeed::UpdateContents(int pot, const std::string& selectIndex, bool purchaseOnly) {
    Memory::Instance().SetSeedIdListInPot();
    normalSeed->Show(pot, selectIndex, purchaseOnly);
}

void UIShopSeed::Close() {
    normalSeed->ApplySeedheartPoint();
    CloseWithCallback([this] {
        if (Action handler = std::exchange(callBackHandler, {})) handler();
    });
}
