/*
 * Opens the item list with types of its own for a machine's results, where a count reads "3" and
 * not "x 3".
 */
#include "rewards/UIGachaMachineResult.h"

#include "rewards/Openers.h"

template class engine::Kind<UIGachaMachineResult>;
template class engine::Kind<UIGachaMachineResultSlot>;

void UIControl::Open_GachaMachineResult(std::string title, std::string button, std::vector<RewardItemInfo> items,
                                        Action onClose) {
    UIBasePanel::Create<UIGachaMachineResult>().Show(title, button, items, onClose);
}
