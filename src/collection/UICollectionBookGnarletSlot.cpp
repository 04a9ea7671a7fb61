#include "collection/UICollectionBookGnarletSlot.h"

#include "core/MainSystem.h"
#include "core/QorExtensions.h"

static const Kind<UICollectionBookGnarletSlot> kind("UICollectionBookGnarletSlot");

void UICollectionBookGnarletSlot::ShowIcon(UIGnarletIconShare& icon, const GnarletInfo& gnarlet) {
    constexpr std::array frames = {"slot", "slot_rare", "slot_mix"}; // by GnarType
    const Color shadow{0, 0, 0, 0.3f};
    const bool owned = MainSystem::GetGnarCount(gnarlet.gnarType, gnarlet.gnarID) > 0;
    // The rarest ones stand before a wreath of light, which has no shape to guess from.
    const bool hidden = !owned && QorExtensions::ToBoolean(gnarlet.gnarData["IsRarePlus"]);

    icon.SetData(gnarlet.gnarID, gnarlet.gnarType);
    icon.SetTouchEnable(owned);
    icon.SetShareIcon(owned && !MainSystem::CheckSNSResult(gnarlet.gnarType, gnarlet.gnarID));
    icon.GetNode().Get<Image>()->SetSprite(owned ? frames.at(static_cast<size_t>(gnarlet.gnarType)) : "slot_off");
    icon.SetColor(owned || hidden ? Color() : shadow);
    icon.SetIcon(SpritePtr());
    icon.SetIcon(WebResourceType::GnarletIcon, hidden ? MainSystem::EmtryIcon(gnarlet.gnarType, false)
                                                      : std::string(gnarlet.gnarData[Memory::IconAssetField]));
}
