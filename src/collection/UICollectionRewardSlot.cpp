/*
 * Draws one quest row and answers its touches. Set copies the quest in and redraws: the conditions
 * are checked first and gathered into isAllConditionOk, and the gift is drawn from that result.
 * The same flag and isAleadyGetReward later decide what a touch on the gift does. After a granted
 * gift or a bought seed the row does not redraw itself but calls OnRefreshCount, so that its owner
 * can rebuild the list.
 */
#include "collection/UICollectionRewardSlot.h"

#include "collection/Openers.h"
#include "collection/Words.h"
#include "core/ConditionCheckSystem.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "net/CollectionRewardServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/UIGnarletIconBarCountCheck.h"

template class engine::Kind<UICollectionRewardSlot>;

namespace {

// How many of an item or material there are of how many.
std::string Owned(const DataRow& thing, int owned, int needed) {
    return Format(Text(Words::HaveOfNeeded), {thing["name"], owned, needed});
}

// What a condition asks for, in words; empty where there is nothing to tell.
std::string Wanted(const CollectionSlot& slot) {
    const int id = slot.checkID;
    // Creatures and seeds do not get this far, because ShowConditionInfo opens an information
    // panel for them.
    switch (slot.checkType) {
    case ConditionType::SkinItem:
        return Format(Text(Words::NeedDecoration), {Tables().GetSkinItemData(std::to_string(id)).Text("name")});
    case ConditionType::Vezezu:
        return Format(Text(Words::FindItOnTrip), {Tables().VezezuData.VezezuListWithID[id]["name"]});
    case ConditionType::BadgeCount:
        return Format(Text(Words::CollectBadges),
                      {MainSystem::Instance().GetEquipItemHaveCount(BadgeCheckType::Badge), slot.checkCount});
    case ConditionType::BadgeID:
        return Format(Text(Words::NeedBadge), {Tables().EquipData.WithItemID[id]["item_name"]});
    case ConditionType::InventoryItemCount:
        return Owned(Tables().InventoryItems[id], MainSystem::GetItemHaveCount(id), slot.checkCount);
    case ConditionType::MaterialItemCount:
        return Owned(Tables().Materials[id], MainSystem::GetMaterialCount(id), slot.checkCount);
    // The empty text keeps ShowConditionInfo from saying anything, so a new condition type stays
    // silent until it has a case here.
    default:
        return "";
    }
}

} // namespace

void UICollectionRewardSlot::Fields(FieldList& f) {
    f("iconColorComplete", iconColorComplete)("iconColorYet", iconColorYet);
    f("rewardColorComplete", rewardColorComplete)("rewardColorYet", rewardColorYet);
    f("frame", frame)("titleText", titleText)("conditions", conditions)("stamp", stamp);
    f("subStoryButton", subStoryButton)("subStoryImage", subStoryImage);
    f("rewardButton", rewardButton)("rewardIcon", rewardIcon)("rewardName", rewardName)("rewardCount", rewardCount);
}

void UICollectionRewardSlot::Created() {
    subStoryButton->OnClick([this] { OnClickPlaySubStory(); });
    rewardButton->OnClick([this] { OnClickGetReward(); });
    // The icon keeps only its index and looks the condition up when touched, so it follows
    // whichever quest Set put in last.
    for (size_t i = 0; i < conditions.size(); ++i)
        conditions[i]->Init([this, i](int) { ShowConditionInfo(collectionRewardData.checkSlot[i]); },
                            static_cast<int>(i), true);
}

void UICollectionRewardSlot::Set(const CollectionRewardData& data, bool isComplete) {
    // A copy, because the owner clears and refills its vector on each rebuild while touches and
    // replies still read the quest here.
    collectionRewardData = data;
    isCompleteCategory = isComplete;
    UpdateContent();
}

void UICollectionRewardSlot::UpdateContent() {
    const CollectionRewardData& quest = collectionRewardData;
    isAleadyGetReward = MainSystem::LoadCollectionReward(quest.id);
    frame->color = quest.frameColor;
    titleText->SetText(quest.title);
    subStoryButton->GetNode().SetActive(quest.isSubStory);
    // The story can be played only after the gift was taken, and until then the button wears a
    // lock.
    subStoryImage->SetSprite(isAleadyGetReward ? "glyph_voice" : "glyph_lock");
    // This has to be reset before the loop, and the loop has to end before ShowReward reads it. A
    // quest without any used condition keeps the true and counts as complete.
    isAllConditionOk = true;
    for (size_t i = 0; i < conditions.size(); ++i) ShowCondition(*conditions[i], quest.checkSlot[i]);
    ShowReward();
}

void UICollectionRewardSlot::ShowReward() {
    const RewardItemInfo& reward = collectionRewardData.rewardItem;
    // A taken gift no longer waits even if its conditions hold, so it gets the pale colour and the
    // cream button together with the stamp.
    const bool waits = isAllConditionOk && !isAleadyGetReward;
    MainSystem::RewardItemInfo(*rewardIcon, rewardName, nullptr, reward.type, reward.id, true);
    rewardCount->SetText(std::to_string(reward.count));
    rewardIcon->color = waits ? rewardColorComplete : rewardColorYet;
    rewardButton->GetNode().Get<Image>()->SetSprite(waits ? "button_honey" : "button_cream");
    stamp->SetActive(isAleadyGetReward);
}

void UICollectionRewardSlot::ShowCondition(UIGnarletIconBarCountCheck& icon, const CollectionSlot& slot) {
    const bool used = slot.checkType != ConditionType::None;
    icon.GetNode().SetActive(used);
    // A hidden condition leaves isAllConditionOk alone, so a quest may ask for fewer than three
    // things.
    if (!used) return;
    ShowPicture(icon, slot);
    // On the tab of taken gifts the present state is not asked for. The bar is full at 1 of 1, so
    // a stock that has shrunk since cannot make a finished quest look open.
    const CollectionCondition state = isCompleteCategory ? CollectionCondition{true, 1, 1}
                                                         : ConditionCheckSystem::Instance().CheckConditionState(slot);
    // One unmet condition settles it, and a later one cannot undo that: true, false, true ends as
    // false.
    isAllConditionOk &= state.isConditionCheck;
    icon.SetColor(state.isConditionCheck ? iconColorComplete : iconColorYet);
    icon.SetChecker(state.isConditionCheck);
    icon.UpdateBarPercent(state.value, state.max);
}

void UICollectionRewardSlot::ShowPicture(UIGnarletIconBarCountCheck& icon, const CollectionSlot& slot) {
    const bool isItem = slot.checkType == ConditionType::InventoryItemCount;
    // Items and materials name their icon in their own table row. The other types use the picture
    // named in the condition.
    if (isItem || slot.checkType == ConditionType::MaterialItemCount) {
        const DataRow thing = isItem ? Tables().InventoryItems[slot.checkID] : Tables().Materials[slot.checkID];
        return icon.SetIcon(Icon(thing["icon"]));
    }
    // This relies on the order of the enum: whatever stands up to GnarletMix is treated as a
    // creature, here and in ShowConditionInfo. A new type that is not a creature has to come after
    // it.
    const bool isGnarlet = slot.checkType <= ConditionType::GnarletMix;
    // Takes away the picture of an earlier condition, which would otherwise stay until the new one
    // is there.
    icon.SetIcon(SpritePtr());
    icon.SetIcon(isGnarlet ? WebResourceType::GnarletIcon : WebResourceType::CollectionIcon, slot.conditionIconName);
}

void UICollectionRewardSlot::ShowConditionInfo(const CollectionSlot& slot) {
    const int id = slot.checkID;
    // The cast needs ConditionType and GnarType to give the same number to the same kind of
    // creature.
    if (slot.checkType <= ConditionType::GnarletMix)
        return UIControl::Open_Info(
            InfoType::Gnarlet, Tables().GetGnarletData(static_cast<GnarType>(slot.checkType), id),
            ConditionCheckSystem::Instance().StringCondition(slot.checkType, id, slot.checkCount), true);
    if (slot.checkType == ConditionType::Seed) {
        const DataRow seed = Tables().GetSeedByItemID(std::to_string(id));
        return UIControl::Open_Info(InfoType::Seed, seed, Format(Text(Words::NeedSeed), {seed["name"]}), true,
                                    Bound(this, &UICollectionRewardSlot::OnCompleteSeedBuy));
    }
    if (const std::string wanted = Wanted(slot); !wanted.empty()) Say(wanted, SoundIndex::Window_Open);
}

void UICollectionRewardSlot::OnCompleteSeedBuy(bool bought) {
    // Closing the seed panel without buying changes no count, so the list is left as it is.
    if (bought) OnRefreshCount();
}

void UICollectionRewardSlot::OnClickGetReward() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Tested before the conditions, so that a gift already taken is reported as such even when
    // something is lacking now.
    if (isAleadyGetReward) return Say(Words::GiftTakenAlready);
    if (!isAllConditionOk) return Say(Words::FewMoreToFind);
    // Nothing is marked as taken here; that waits for the reply. The last callback only has the
    // list rebuilt from what is stored.
    ServerBridges::collectionReward.GetCollectionReward(
        collectionRewardData, Awaited(Bound(this, &UICollectionRewardSlot::OnCompleteGetCollectionReward)),
        Bound(this, [this] { OnRefreshCount(); }));
}

void UICollectionRewardSlot::OnCompleteGetCollectionReward(const RequestCompleteCollectQuestResponse& reply) {
    // Must come before OnRefreshCount, because the rebuild reads this mark to decide on which tab
    // the quest belongs. The id is taken from the reply and not from the row, which may have been
    // given another quest in the meantime.
    MainSystem::SaveCollectionReward(reply.collectQuestID, true);
    MainSystem::RewardItemMessageBox(static_cast<RewardItemType>(reply.rewardItemType), reply.rewardItemID,
                                     reply.rewardItemCount, "", nullptr);
    OnRefreshCount();
}

void UICollectionRewardSlot::OnClickPlaySubStory() {
    // The button can be visible while its story is still locked, so the touch has to be checked as
    // well.
    if (!collectionRewardData.isSubStory || !isAleadyGetReward) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Open_SubStory(collectionRewardData.subStoryID);
}
