/*
 * Shows one recipe with its result, its cost and the creature it starts from, and sends the mix to
 * the server. Show reads the recipe row into getDB, and both ShowCosts and the click work from
 * that row. A click sets isProcessing so that one request runs at a time. After a successful mix
 * the flag stays set, since the panel closes, and the next Show clears it.
 */
#include "collection/UICombineInfo.h"

#include "collection/Openers.h"
#include "collection/UICombineLab.h"
#include "collection/UICombineMaterialSlot.h"
#include "collection/Words.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "core/data/QorExtensions.h"
#include "core/rules/Recipes.h"
#include "net/CombineLabServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/UIGnarletIcon.h"
#include "ui/UISystemConfirmCurrencyButton.h"

template class engine::Kind<UICombineInfo>;

void UIControl::Open_CombineInfo(CombineState state, std::string recipeId, Action then) {
    UIBasePanel::Create<UICombineInfo>().Show(state, recipeId, then);
}

static void ShowIcon(UIGnarletIcon& icon, const DataRow& gnarlet) {
    icon.SetIcon(SpritePtr()); // that of another recipe
    icon.SetIcon(WebResourceType::GnarletIcon, std::string(gnarlet["sprite"]));
}

void UICombineInfo::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("priceButton", priceButton)("materialSlots", materialSlots);
    f("resultTitle", resultTitle)("resultName", resultName)("description", description);
    f("conditionIcon", conditionIcon)("resultIcon", resultIcon);
}

void UICombineInfo::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
}

void UICombineInfo::Show(CombineState state, const std::string& recipeId, Action onComplete) {
    isProcessing = false;
    OnCompleteResultHandler = std::move(onComplete);
    getDB = Tables().CombineGnar.GnarListWithID[recipeId];

    // The recipe knows its result only by id; category, name and picture come from the creature's
    // own row.
    const DataRow result = Tables().GetGnarletData(GnarType::Mix, getDB["result_id"]);
    resultTitle->SetText(std::string(result["category_name"]));
    resultName->SetText(MainSystem::GnarletName(result));
    description->SetText(getDB.Text("dis"));
    // The result is always a Mix, but the creature to start from can be of another kind, so the
    // recipe names the kind along with the id.
    ShowIcon(*conditionIcon, Tables().GetGnarletData(QorExtensions::ToGnartype(getDB["gnar_type"]), getDB["gnar_id"]));
    ShowIcon(*resultIcon, result);
    ShowCosts(state);
    Show();
}

void UICombineInfo::ShowCosts(CombineState state) {
    const ConfirmMoneyData price{QorExtensions::ToCurrency(getDB["price_type"]), getDB.Int("price_value")};
    priceButton->Set(price, false, Text(Words::Mix), [this](int) { OnClickCombine(); });
    // The price can be read in each state, but only DoCombine lets the button be pressed.
    priceButton->GetNode().GetBelow<Button>()->SetInteractable(state == CombineState::DoCombine);
    const auto materials = MaterialsOf(getDB);
    for (size_t i = 0; i < materialSlots.size(); ++i) {
        // An unused place has id 0 and hides its slot: ids 4, 7, 0 show two slots. MaterialsOf
        // must still give an entry for each slot, because at() throws past the end.
        const RewardItemInfo& wanted = materials.at(i);
        materialSlots[i]->GetNode().SetActive(wanted.id > 0);
        if (wanted.id > 0)
            materialSlots[i]->Set(Tables().Materials[wanted.id], MainSystem::GetMaterialCount(wanted.id), wanted.count);
    }
}

void UICombineInfo::OnClickCombine() {
    if (!IsRead(toPay)) return;
    if (!UICombineLab::IsUnlocked()) return Say(Words::OpenLabFirst); // recipes are also in the collection book
    // Sets the flag and tests its old value in one step, so a second touch during a request is
    // dropped. It stands after the other checks because their early returns would leave the flag
    // set and the button dead.
    if (std::exchange(isProcessing, true)) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    ServerBridges::combineLab.CombineGnarlet(
        getDB, Awaited(Bound(this, [this](CompositeGnarletResult& reply) { OnCombined(reply); })), Bound(this, [this] {
            // Frees the button again and works out the state anew, as the stock may differ from
            // what it was when the panel opened.
            isProcessing = false;
            ShowCosts(MainSystem::CheckComineListState(getDB));
        }));
}

void UICombineInfo::OnCombined(const CompositeGnarletResult& reply) {
    TapjoyManager::Instance().Tapjoy_SetUserLevel(MainSystem::GetGnarletCollectedCount(true));
    UIControl::Open_NewFindGnarlet(NewGnarletType::NewGnarlet, GnarType::Mix, reply.gnarlet_composite_id);
    // The handler is emptied before it runs, so it cannot run twice for one Show.
    if (Action completed = std::exchange(OnCompleteResultHandler, {})) completed();
    Close();
}
