/*
 * Fills a seed's portrait from its table row. Picture, badge and texts are set for every row,
 * hearts where the layout has them; the friends and the mark for having met them all need an item
 * id other than "0".
 */
#include "garden/UISeedCard.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "garden/SeedBadge.h"
#include "garden/UISeedGnarlets.h"
#include "garden/UISeedHeart.h"

template class engine::Kind<UISeedCard>;

void UISeedCard::Fields(FieldList& f) {
    f("icon", icon)("grade", grade)("nameLabel", nameLabel)("descript1", descript1).Maybe("descript2", descript2);
    f("complete", complete)("gnarlets", gnarlets).Maybe("heart", heart);
}

void UISeedCard::Show(const DataRow& seed) {
    icon->SetSprite(Icon(seed["sprite"]));
    ShowSeedBadge(*grade, seed, true);
    nameLabel->SetText(MainSystem::ReplaceSeedNameGLB(seed["name"]));
    descript1->SetText(seed.Text("discript_1"));
    SetGrowingText(seed.Text("discript_2"));
    if (heart) heart->Show(seed);

    const std::string item = seed["item_id"];
    const bool isDrawn = item == "0", isOrganic = seed["seed_type"] == "organic";
    gnarlets->GetNode().SetActive(!isDrawn);
    // Put out first, since the card is used again and may still bear the mark of the seed before.
    complete->SetActive(false);
    if (isDrawn) return;
    // Organic seeds have their own lookup, so the row's kind must be known before its friends are
    // asked for.
    const GnarletList& friends =
        isOrganic ? Tables().GetGnarletListInOrganicSeed(item) : Tables().GetGnarletListInSeed(item);
    gnarlets->Show(friends, isOrganic);
    complete->SetActive(MainSystem::IsComplete(friends));
}

void UISeedCard::SetGrowingText(const std::string& text) {
    if (descript2) descript2->SetText(text);
}
