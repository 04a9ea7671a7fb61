/*
 * Fills a seed shop that is only for looking at: ShowWindow gathers the rows marked for show, puts
 * them into the grid's ready-made slots and opens the detail view on the first. The rows are
 * copied to getDB, which ShowInfo reads by index, so the list has to be filled before it runs.
 */
#include "tutorial/UITutorialSeedList.h"

#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "engine/asset/Atlas.h"
#include "garden/SeedBadge.h"
#include "ui/WindowMoves.h"

static const Kind<UITutorialSeedList> kind("UITutorialSeedList");

namespace {

constexpr int aboutSeeds = 35; // text

} // namespace

void UITutorialSeedList::Fields(FieldList& f) {
    f("mainPanel", mainPanel)("Object_Detail_view", Object_Detail_view)("icon", icon)("nameText", nameText);
    f("discript1", discript1)("discript2", discript2)("Object_Grid", Object_Grid);
    f("random_seeding_price_icon", random_seeding_price_icon);
    f("random_seeding_price_value", random_seeding_price_value);
}

// Scaled to nothing, the panel and the detail view stay unseen until ShowWindow opens them.
void UITutorialSeedList::Created() {
    mainPanel->SetScale(0);
    Object_Detail_view->SetScale(Vec2{1, 0});
}

void UITutorialSeedList::ShowWindow() {
    // Emptied first, or opening the window again would list the seeds twice.
    getDB.clear();
    for (const DataRow& seed : Tables().SeedList)
        if (seed["show"] == "1") getDB.push_back(seed);
    const auto& slots = Object_Grid->Children();
    // The slots come from the layout and none are added: with 6 slots and 4 seeds the last 2 are
    // hidden, and with 8 seeds the last 2 seeds get no slot.
    for (size_t i = 0; i < slots.size(); ++i) {
        slots[i]->SetActive(i < getDB.size());
        if (i < getDB.size()) ShowSlot(*slots[i], getDB[i]);
    }
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Window_Open);
    WindowMoves::ShowWin_Scale(*mainPanel);
    // ShowInfo takes its index on trust, so an empty list must not reach it.
    if (!getDB.empty()) ShowInfo(0);
}

void UITutorialSeedList::ShowSlot(const Node& slot, const DataRow& seed) {
    ShowSeedBadge(*slot.Find("grade")->Get<Image>(), seed, false);
    slot.Find("seed_icon")->Get<Image>()->SetSprite(Icon(seed["sprite"]));
    slot.Find("seed_name")->Get<Label>()->SetText(MainSystem::ChangeSeedName(seed["name"], false));
}

// potid is a place in getDB, counted from 0, and not the id of a seed.
void UITutorialSeedList::ShowInfo(size_t potid) {
    const DataRow& seed = getDB[potid];
    nameText->SetText(MainSystem::ReplaceSeedNameGLB(seed["name"]));
    discript2->SetText(Text(aboutSeeds));
    discript1->SetText(seed.Text("discript_1"));
    // The row's buy_type is turned into a currency, and the number of that currency picks the
    // icon.
    random_seeding_price_icon->SetSprite(
        Icon(MainSystem::GetIconFromPriceType(Number(QorExtensions::ToCurrency(seed["buy_type"])), false)));
    random_seeding_price_value->SetText(seed["buy_price"]);
    icon->SetSprite(Icon(seed["sprite"]));
    WindowMoves::ShowWin_Scale(*Object_Detail_view);
}
