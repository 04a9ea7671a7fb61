/*
 * Draws one normal seed in a slot, either for the shelf with Show or as part of a bundle with
 * ShowMember. Both begin with ShowPicture, which stores the row id that a tap hands to
 * onClickEvent and sets the owned mark that Show reads afterwards.
 */
#include "garden/UIShopNormalSeedSlot.h"

#include "core/EventManager.h"
#include "core/MainSystem.h"
#include "core/SeedHeart.h"
#include "core/SeedSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "garden/SeedBadge.h"

template class engine::Kind<UIShopNormalSeedSlot>;

void UIShopNormalSeedSlot::Fields(FieldList& f) {
    f("button", button)("icon", icon)("grade", grade)("nameLabel", nameLabel)("owned", owned);
    // These may be absent from a layout and then stay null. Show and SetHeart use them without
    // asking, so a slot that lacks them may only be filled through ShowMember.
    f.Maybe("sale", sale).Maybe("heart", heart).Maybe("heartIcon", heartIcon).Maybe("heartValue", heartValue);
    f.Maybe("gift", gift).Maybe("price", price).Maybe("priceIcon", priceIcon).Maybe("priceLabel", priceLabel);
    f.Maybe("selected", selected).Maybe("complete", complete).Maybe("growing", growing).Maybe("inPot", inPot);
}

void UIShopNormalSeedSlot::Created() {
    button->OnClick([this] {
        // Without a listener a tap does nothing.
        if (onClickEvent) onClickEvent(seed_db_index);
    });
}

void UIShopNormalSeedSlot::ShowPicture(const DataRow& seed) {
    seed_db_index = seed["id"];
    GetNode().name = "seed " + seed_db_index;
    icon->SetSprite(Icon(seed["sprite"]));
    ShowSeedBadge(*grade, seed, false);
    owned->SetActive(seed["item_id"] != "0" && MainSystem::LoadSeedInven(seed["item_id"]));
}

void UIShopNormalSeedSlot::ShowMember(const DataRow& seed, int percent) {
    ShowPicture(seed);
    nameLabel->SetText(std::to_string(percent) + "%");
}

// The result is a whole percentage: 1 of 8 is 12.5 and becomes 12, while 3 of 8 is 37.5 and
// becomes 38. A total of zero gives 0 instead of a division by zero.
int UIShopNormalSeedSlot::Percent(float weight, float allWeights) {
    return allWeights > 0 ? static_cast<int>(std::nearbyint(weight / allWeights * 100)) : 0;
}

void UIShopNormalSeedSlot::Show(const DataRow& seed, bool growsHere, bool isSelected) {
    ShowPicture(seed);
    nameLabel->SetText(MainSystem::ChangeSeedName(seed["name"], false));
    const std::string item = seed["item_id"];
    const bool drawn = item == "0"; // it becomes another one when it is planted
    const bool isEvent = EventManager::Instance().IsItEventSeed(seed.Int("item_id"));
    complete->SetActive(!drawn && MainSystem::IsComplete(Tables().GetGnarletListInSeed(item)));
    growing->SetActive(growsHere);
    // Tells of growth in some other pot. The growing mark already covers this one, so the two are
    // never on together.
    inPot->SetActive(!drawn && !growsHere && SeedSystem::IsGrowing(item));
    // An event seed always wears the event badge, whatever its row has under "hot".
    MainSystem::SaleIcon(*sale, isEvent ? "event" : std::string_view(seed["hot"]));
    // Rows that do not use hearts go in with a score of 0, so a slot filled before does not keep
    // an old score.
    SetHeart(seed["use_heart"] == "TRUE" ? Memory::Instance().SeedHearts.GetSeedPointTotal(seed.Int("item_id")) : 0);
    // Owned seeds show neither tag; of the others, event seeds show the gift and the rest the
    // price. This reads the owned mark, so ShowPicture must have run for the same row.
    gift->SetActive(isEvent && !owned->Active());
    price->SetActive(!isEvent && !owned->Active());
    priceIcon->SetSprite(
        Icon(MainSystem::GetIconFromPriceType(Number(QorExtensions::ToCurrency(seed["buy_type"])), false)));
    priceLabel->SetText(seed["buy_price"]);
    selected->SetActive(isSelected);
}

void UIShopNormalSeedSlot::SetHeart(int heartScore) {
    heart->SetActive(SeedHeart::IsActivate(heartScore));
    heartValue->SetText(QorExtensions::ToLetterK(heartScore));
    heartIcon->SetSprite(Icon(SeedHeart::GetHeartIconSpriteSmall(heartScore)));
    heartIcon->color = SeedHeart::GetHeartIconColor(heartScore);
}
