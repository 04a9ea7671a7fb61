/*
 * Declares one row of the quest list, a component with its own copy of a quest and the flags that
 * go with it. Init hands over the callback and Set the quest; Set redraws the whole row, so it can
 * be called again to show another quest.
 */
#pragma once
#include "core/CollectionRecords.h"
#include "core/Game.h"

class UIGnarletIconBarCountCheck;
struct RequestCompleteCollectQuestResponse;

// One collector's quest: what to find and how far it is, the gift, and the little story that comes with some.
class UICollectionRewardSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // Told when a quest has changed.
    void Init(Action onRefreshCount) { OnRefreshCount = std::move(onRefreshCount); }
    void Set(const CollectionRewardData& data, bool isCompleteCategory);

private:
    void UpdateContent();
    void ShowReward();
    void ShowCondition(UIGnarletIconBarCountCheck& icon, const CollectionSlot& slot);
    static void ShowPicture(UIGnarletIconBarCountCheck& icon, const CollectionSlot& slot);
    void ShowConditionInfo(const CollectionSlot& slot);
    void OnCompleteSeedBuy(bool bought);
    void OnClickGetReward();
    void OnCompleteGetCollectionReward(const RequestCompleteCollectQuestResponse& reply);
    void OnClickPlaySubStory();

    CollectionRewardData collectionRewardData;
    // UpdateContent works out the first two on each Set. The last comes from the owner and makes
    // the used conditions count as met.
    bool isAllConditionOk = false, isAleadyGetReward = false, isCompleteCategory = false;
    // Called without a test for empty, so Init has to come before the row can be touched.
    Action OnRefreshCount;
    Color iconColorComplete, iconColorYet{0.6f, 0.6f, 0.6f, 1}, rewardColorComplete, rewardColorYet{1, 1, 1, 0.34f};

    Image *frame = nullptr, *subStoryImage = nullptr, *rewardIcon = nullptr;
    Label *titleText = nullptr, *rewardName = nullptr, *rewardCount = nullptr;
    // The icon at index i belongs to checkSlot[i] of the quest.
    std::array<UIGnarletIconBarCountCheck*, 3> conditions{};
    Button *subStoryButton = nullptr, *rewardButton = nullptr;
    Node* stamp = nullptr;
};
