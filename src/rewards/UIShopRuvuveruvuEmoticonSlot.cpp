#include "rewards/UIShopRuvuveruvuEmoticonSlot.h"

#include "core/MainSystem.h"
#include "core/data/QorExtensions.h"
#include "rewards/UIShopRuvuveruvu.h"
#include "ui/AtlasImage.h"
#include "ui/AtlasImageAnimator.h"

template class engine::Kind<UIShopRuvuveruvuEmoticonSlot>;

static constexpr float clipTime = 1; // seconds

void UIShopRuvuveruvuEmoticonSlot::Fields(FieldList& f) {
    f("obj_item", obj_item)("state_icon", state_icon)("haveCheck", haveCheck)("iconButton", iconButton);
    f("buyButton", buyButton)("PriceIcon", PriceIcon)("PriceValue", PriceValue)("applyButton", applyButton);
    f("UseIcon", UseIcon)("setItem", setItem)("setItemCount", setItemCount);
}

void UIShopRuvuveruvuEmoticonSlot::Created() {
    buyButton->OnClick([this] { ruvuveruvu->OnClickBuyEmotionItem(itemID); });
    for (Button* button : {applyButton, iconButton}) button->OnClick([this] { OnClickApplyEmoticon(); });
}

void UIShopRuvuveruvuEmoticonSlot::Set(UIShopRuvuveruvu& shop, const DataRow& emoticon) {
    ruvuveruvu = &shop;
    itemID = emoticon["item_id"];
    GetNode().name = itemID;
    obj_item->Play(emoticon["clip_name"]);
    MainSystem::SaleIcon(*state_icon, emoticon["state"]);
    const int members = MainSystem::CheckEquipItemSetItemCount(itemID);
    clips = members ? MainSystem::GetEquipItemSetItems(itemID, emoticon["clip_name"]) : std::vector<std::string>();
    nextClip = 0;
    timer = clipTime;
    setItem->SetActive(members > 0);
    setItemCount->SetText(Format("+{0}", {members}));
    ShowState(emoticon);
}

void UIShopRuvuveruvuEmoticonSlot::ShowState(const DataRow& emoticon) {
    const Memory& memory = Memory::Instance();
    isHaved = MainSystem::CheckEquipItemState(emoticon);
    haveCheck->SetActive(isHaved);
    applyButton->GetNode().SetActive(isHaved);
    UseIcon->SetActive(isHaved && memory.UserData.Equipped(UserData::EquipSlotType::MainEmoticon) == itemID);
    const std::string_view currency = emoticon["price_type"];
    buyButton->GetNode().SetActive(!isHaved && currency != "-");
    if (isHaved || currency == "-") return;
    PriceIcon->SetSprite(memory.IconAtlas,
                         MainSystem::GetIconFromPriceType(Number(QorExtensions::ToCurrency(currency)), false));
    PriceValue->SetText(emoticon["price"]);
}

void UIShopRuvuveruvuEmoticonSlot::Update() {
    if (clips.empty()) return;
    timer += theClock.Delta();
    if (timer < clipTime) return;
    timer = 0;
    obj_item->Play(clips[nextClip]);
    nextClip = (nextClip + 1) % clips.size();
}

void UIShopRuvuveruvuEmoticonSlot::OnClickApplyEmoticon() {
    const Vec2 place = GetNode().WorldPosition() + Vec2{64, -50};
    ruvuveruvu->ApplyEmoticonItem(itemID, {std::nearbyint(place.x), std::nearbyint(place.y)}, isHaved);
}
