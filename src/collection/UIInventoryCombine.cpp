/*
 * Shows what one combination costs and may yield, and carries it out. UpdateContent fills the
 * panel and leaves haveCount, mainChance, tryCount and isContainsMaterials for CombineItem and
 * DrawReward to use. The reward is drawn here, handed to the server bridge and shown when the call
 * is done, after which the panel closes. The count of misses is saved at that point and raises the
 * chance of the main prize next time.
 */
#include "collection/UIInventoryCombine.h"

#include "collection/Openers.h"
#include "collection/UIInventoryCombineResultSlot.h"
#include "collection/UIInventoryCooltime.h"
#include "collection/UIInventorySlot.h"
#include "collection/Words.h"
#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/ProbInfomationSystem.h"
#include "core/QorDataAssetManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "net/InventoryServerBridge.h"
#include "net/ServerBridges.h"
#include "rewards/Openers.h"
#include "ui/AtlasImage.h"
#include "ui/ShowRows.h"

template class engine::Kind<UIInventoryCombine>;
void UIControl::Open_InventoryCombine(InvenItemData item) { UIBasePanel::Create<UIInventoryCombine>().Show(item); }

namespace {

// Chances are whole numbers out of 100000, so 1000 is one percent and 2.5 percent is 2500.
constexpr int certain = 100000, percent = 1000;

bool HasMainPrize(const DataRow& row) { return row["main_result_type"] != "-" && row["main_result_item"] != "-"; }

} // namespace

void UIInventoryCombine::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("combineButton", combineButton)("icon", icon)("saleIcon", saleIcon);
    f("vessel", vessel)("nameText", nameText)("countText", countText)("infoText", infoText)("priceIcon", priceIcon);
    f("priceText", priceText)("chance", chance)("chanceText", chanceText);
    f("resultView", resultView)("resultContent", resultContent)("results", results);
}

void UIInventoryCombine::Created() {
    UIBasePanel::Created();
    cooltime = &combineButton->GetNode().GetOrAdd<UIInventoryCooltime>();
    // The label's own colour is kept before UpdateContent can turn it red; without it the text
    // could not change back once there is enough.
    enoughColor = countText->color;
    cancelButton->OnClick([this] { Close(); });
    combineButton->OnClick([this] { OnClickCombineItem(); });
}

void UIInventoryCombine::Show(InvenItemData item) {
    invenItemData = std::move(item);
    UpdateContent();
    UIBasePanel::Show();
}

// --- What it shows

void UIInventoryCombine::UpdateContent() {
    const DataRow& row = invenItemData.data;
    const auto& icons = Memory::Instance().IconAtlas;
    haveCount = UIInventorySlot::OwnedCount(invenItemData);
    const int needed = row.Int("combine_cnt");

    nameText->SetText(row["name"]);
    icon->SetSprite(icons, row["icon"]);
    vessel->SetSprite(std::string(UIInventoryCooltime::IsOpened(row) ? "open_cushion" : "mix_bowl"));
    MainSystem::SaleIcon(*saleIcon, row["sale_combine"]);
    infoText->SetText(Format(Text(Words::Needs), {needed}));
    countText->SetText(Format("{0}/{1}", {haveCount, needed}));
    countText->color = haveCount < needed ? Color::Bytes(255, 30, 35) : enoughColor;
    priceIcon->SetSprite(icons,
                         MainSystem::GetIconFromPriceType(Number(QorExtensions::ToCurrency(row["price_type"])), false));
    priceText->SetText(row["price_value"]);
    // The chance comes first: UpdateResults reads mainChance and whether the chance line is
    // active, and both are set there.
    UpdateChance();
    UpdateResults();
    cooltime->Show(row);
}

// Without a main prize, mainChance and tryCount stay 0. A result_text of "-" hides the line and
// also leaves mainChance at 0, so DrawReward then goes to the random results even if the row names
// a main prize.
void UIInventoryCombine::UpdateChance() {
    const DataRow& row = invenItemData.data;
    const std::string words = row.Text("result_text");
    const bool hasPrize = row["main_result_item"] != "-";
    mainChance = 0;
    tryCount = hasPrize ? MainSystem::Instance().LoadCombineTryCount(invenItemData.type, row.Int("id")) : 0;
    chance->SetActive(words != "-");
    if (words == "-") return;
    if (hasPrize) {
        const int step = SettingInt("combine_mate_prob_up");
        // A base of 5 percent, a step of 2 and three misses give 5000 + 3 * 2 * 1000 = 11000,
        // shown as 11. The badge adds its share in the same unit, and the sum stops at 100000.
        mainChance = static_cast<int>(row.Float("main_result_prob") * percent) + tryCount * step * percent +
                     GameSystem::Instance().badgeSkill->GetCombineMaterialID1Prob(row["id"]);
        mainChance = std::min(mainChance, certain);
    }
    chanceText->SetText(Format(words, {static_cast<float>(mainChance) / percent}));
}

void UIInventoryCombine::UpdateResults() {
    const DataRow& row = invenItemData.data;
    // The main prize is passed on only while its chance line shows; otherwise a dash takes its
    // place. The chance goes in as a fraction, so 11000 becomes 0.11.
    const auto rows = GameSystem::Instance().probInfo->GetMaterialCombineList(
        row["result_random_key"], chance->Active() ? row["main_result_item"] : Cell("-"),
        static_cast<float>(mainChance) / certain);
    const bool showChance = Tables().SettingLoad_BoolType("probinfo_material_combine");
    isContainsMaterials = false;
    ShowRows(results, rows, [&](UIInventoryCombineResultSlot& slot, const DrawChance& result) {
        slot.Show(result.row, showChance ? result.prob_info : "");
        // One possible material is enough to set this. CombineItem then asks for room in the
        // material box before the draw, when the actual result is not yet known.
        isContainsMaterials |= result.row.Int("item_type") == Number(RewardItemType::MaterialItem);
    });

    // In the middle as long as there is room.
    constexpr float edge = 14;
    // The padding is cleared first so that only the results are measured. In a view 300 wide,
    // results of 200 leave room 100, hence 50 on each side and no scrolling. Results of 280 leave
    // 20, less than two edges of 14, so each side gets 14 and the row scrolls.
    resultContent->padding = {};
    const float room = resultView->GetNode().Size().x - resultContent->PreferredSize().x;
    resultContent->padding.left = resultContent->padding.right = std::max(edge, room / 2);
    resultContent->RebuildNow();
    resultView->SetScrolling(room < 2 * edge);
    resultView->SetOffset({});
}

// --- Combining

void UIInventoryCombine::OnClickCombineItem() {
    // One at a time: the last one is still being asked for, or has closed the panel.
    if (IsRead(toPay) && !UIControl::IsShowLoadingUI() && panelState != UIPanelState::Closing) CombineItem();
}

// Each check that fails returns before anything is drawn or sent: first the amount owned, then
// room for materials, the price and the waiting time.
void UIInventoryCombine::CombineItem() {
    const DataRow& row = invenItemData.data;
    if (haveCount < row.Int("combine_cnt")) return Say(Words::NeedMoreMaterials);
    if (isContainsMaterials && !MainSystem::CheckMateInvenLimit(0, 0, row["id"])) return Say(Words::MaterialBoxFull);
    if (!CanPay({static_cast<CurrnecyType>(row.Int("price_type")), row.Int("price_value")})) return;
    if (const int left = UIInventoryCooltime::SecondsLeft(row); left > 0)
        return Say(Format(Text(Words::MixAgainIn), {UIInventoryCooltime::TimeText(left)}));

    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    const CombineRewardItem reward = DrawReward();
    const Action done = Awaited(Bound(this, [this, reward] { OnCompleteCombine(reward); }));
    // Both calls end in `done`, which holds its own copy of the drawn reward. The reward that the
    // second callback receives is ignored, so what is shown is what was drawn here.
    if (row.Bool("combine_cooltime"))
        ServerBridges::inventory.CombineInventoryItemWithCooltime(invenItemData, reward, done);
    else
        ServerBridges::inventory.CombineItem(invenItemData, reward, [done](const CombineRewardItem&) { done(); });
}

CombineRewardItem UIInventoryCombine::DrawReward() const {
    const DataRow& row = invenItemData.data;
    // With mainChance 11000, a roll up to 11000 wins the main prize and a higher one goes to the
    // random results. At 100000 no roll is higher, so the prize is certain; at 0 every roll is.
    if (!HasMainPrize(row) || theRandom.Int(1, certain - 1) > mainChance) return GetRewardMaterial();
    return {static_cast<RewardItemType>(row.Int("main_result_type")), row.Int("main_result_item"),
            row.Int("main_result_count")};
}

CombineRewardItem UIInventoryCombine::GetRewardMaterial() const {
    // The candidates are the MATERIAL_RESULT rows whose key is this row's result_random_key, and
    // their "prob" column is what the choice goes by.
    const DataRow drawn =
        MainSystem::GetProbData(QorDataAssetManager::Instance().FindList(DBNames::MATERIAL_RESULT, "key",
                                                                         invenItemData.data["result_random_key"]),
                                "prob");
    return {static_cast<RewardItemType>(drawn.Int("item_type")), drawn.Int("item_id"), drawn.Int("item_count")};
}

void UIInventoryCombine::OnCompleteCombine(const CombineRewardItem& reward) {
    // The count of misses changes only here, so a combination that does not complete leaves the
    // chance as it was.
    SaveFailCount(reward);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    UIControl::Open_NewFindReward(reward.type, std::to_string(reward.id), reward.count);
    Close();
}

void UIInventoryCombine::SaveFailCount(const CombineRewardItem& reward) {
    const DataRow& row = invenItemData.data;
    if (row["main_result_item"] == "-") return;
    // Type and id must both match, since an id alone does not tell a material from an item. The
    // random results can also yield the main prize; that counts as a hit too and sets the misses
    // back to 0. Otherwise three misses become four.
    const bool isMainPrize =
        Number(reward.type) == row.Int("main_result_type") && reward.id == row.Int("main_result_item");
    MainSystem::Instance().SaveCombineTryCount(invenItemData.type, row.Int("id"), isMainPrize ? 0 : tryCount + 1);
}
