#include "collection/UICollectionBookGnarletSlot.h"

#include "core/MainSystem.h"

template class engine::Kind<UICollectionBookGnarletSlot>;

void UICollectionBookGnarletSlot::ShowIcon(UIGnarletIconShare& icon, const GnarletInfo& gnarlet) {
    // The order has to follow GnarType. A type beyond the third makes at() throw, but only for an
    // owned friend, as the others never look here.
    constexpr std::array frames = {"slot", "slot_rare", "slot_mix"}; // by GnarType
    const bool owned = MainSystem::GetGnarCount(gnarlet.gnarType, gnarlet.gnarID) > 0;
    icon.SetData(gnarlet.gnarID, gnarlet.gnarType);
    icon.SetTouchEnable(owned);
    icon.SetShareIcon(owned && !MainSystem::CheckSNSResult(gnarlet.gnarType, gnarlet.gnarID));
    icon.GetNode().Get<Image>()->SetSprite(owned ? frames.at(static_cast<size_t>(gnarlet.gnarType)) : "slot_off");
    // Emptied first, so that a picture from an earlier filling of this cell does not stay in the
    // icon.
    icon.SetIcon(SpritePtr());
    icon.SetIcon(WebResourceType::GnarletIcon, owned ? std::string(gnarlet.gnarData[Memory::IconAssetField])
                                                     : MainSystem::EmtryIcon(gnarlet.gnarType, false));
}
