#pragma once
#include "core/RewardItemInfo.h"
#include "ui/UIControl.h"

// The windows of rewards, quests and shops (see UIControl).
namespace UIControl {
// The reward that belongs to the event; `value` is the pass of a VIP reward. Other events open nothing.
void Open_DailyReward(EventTypeCode event, int value, Action onClose);
void Open_DailyRewardCommonForceReceive(Action onClose);
void Open_SelectSeedReward(std::string title, std::string info, bool isReceive, std::vector<RewardItemInfo> rewards,
                           std::function<void(bool, RewardItemInfo)> answer);
void Open_ItemList(std::string title, std::string button, std::vector<RewardItemInfo> items, Action onClose = {});
void Open_ItemListTreasureHuntResult(std::vector<RewardItemInfo> boxResults, Action onClose);
void Open_GachaMachineResult(std::string title, std::string button, std::vector<RewardItemInfo> items, Action onClose);
// Shows what was received: a creature like a new find, without a way to skip it.
void Open_NewFindReward(RewardItemType type, std::string itemId, int count, bool useSkipButton = false,
                        Action onClose = {}, Action onSkip = {});
void OpenShareSNS(GnarType type, std::string gnarId, std::string gnarNo, std::string gnarTitle, std::string gnarName,
                  SpritePtr picture, bool isReceived, bool isForceReward, Action onClose);

void Open_Quest();
void Open_EventList();
void Open_SelectOfferwall();

void Open_ShopStore(StoreCategory tab, Action onShow = {}, Action onClose = {});
StoreCategory CloseShopStore(); // answers the tab it was on, or Star
// Turns the store to that tab; false when it is not open.
bool SwitchShopStore(StoreCategory tab);
// Tab 0 badges, 1 emoticons.
void Open_ShopRuvuVerUvu(int tab, std::function<void(Action)> comeBack = {});
void Open_ShopRuvuveruvuEmoticonSet(std::string setId, Vec2 position, bool isPreview,
                                    std::function<void(std::string)> onSelect);
} // namespace UIControl
