/*
 * Puts up the street of the mixed creatures. LoadHouseAsset decides who strolls and loads their
 * moves; when that is done, SettingBuilding fills the blocks, fits the ground to them, spreads the
 * strollers and shows the screen. strollers carries the choice from one step to the other.
 */
#include "town/UITownMix.h"

#include "assets/GnarletMoves.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "town/Openers.h"
#include "town/TownSkinController.h"
#include "town/TownStreet.h"
#include "town/UITownMixHouseBlock.h"
#include "ui/ShowRows.h"

template class engine::Kind<UITownMix>;
void UIControl::Open_TownMix() { UIBaseScene::Create<UITownMix>().Show(); }

namespace {

constexpr float beyondBlocks = 300; // the street goes on behind the last one

// The bundle name serves as the key by which creatures are grouped, as several may share one.
std::string MovesOf(const DataRow& gnarlet) { return GnarletMoves::Of(GnarType::Mix, gnarlet).bundle; }

} // namespace

void UITownMix::Fields(FieldList& f) {
    UITownScreen::Fields(f);
    f("backButton", backButton)("countText", countText)("street", street)("blockRow", blockRow);
}

void UITownMix::Created() {
    UITownScreen::Created();
    backButton->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        UIControl::CloseUIAll();
        UIControl::Open_TownMain();
    });
    houseBlocks = blockRow->AllBelow<UITownMixHouseBlock>();
    for (UITownMixHouseBlock* block : houseBlocks)
        block->onClickOpenInfo = [this](UITownMixHouseBlock& touched) {
            OpenHouse(touched.GetNode(), touched.BlockID, UIControl::Open_TownHouseInfoMix);
        };
}

// Only so many families come out at a time, others at each visit.
void UITownMix::LoadHouseAsset() {
    street->InitDot();
    strollers.clear();
    std::vector<std::string> moves;
    for (const DataRow& gnarlet : Tables().GnarListM) {
        if (gnarlet["anime_asset"] == "-" || MainSystem::GetGnarCount(GnarType::Mix, gnarlet["id"]) < 1) continue;
        strollers.push_back(gnarlet);
        if (!std::ranges::count(moves, MovesOf(gnarlet))) moves.push_back(MovesOf(gnarlet));
    }
    // A negative setting becomes 0; cast to size_t it would turn into a huge limit.
    const int limit = std::max(0, SettingInt("town_mix_dot_count", 3));
    // The limit counts move bundles, not creatures. With five bundles and a limit of three, three
    // random ones stay, and everyone who uses them comes along, which may be more than three.
    if (moves.size() > static_cast<size_t>(limit)) {
        theRandom.Shuffle(moves);
        moves.resize(static_cast<size_t>(limit));
        std::erase_if(strollers, [&](const DataRow& each) { return !std::ranges::count(moves, MovesOf(each)); });
    }
    street->Load(moves, strollers, Awaited(Bound(this, &UITownMix::SettingBuilding)));
}

void UITownMix::SettingBuilding() {
    countText->SetText(
        Format("{0}/{1}", {MainSystem::GetGnarletMixCollectedCount(), MainSystem::GetMixGnarletTotalCount()}));
    skins->UpdateContentSize(SetBlocks() + beyondBlocks);

    std::vector<TownStreet::Walker> walkers;
    for (const DataRow& gnarlet : strollers) walkers.push_back({GnarType::Mix, gnarlet, MovesOf(gnarlet)});
    // Without walkers there is nothing to divide by. A map of 1200 with four walkers gives a step
    // of 300 and a start of 150, half a step in.
    const float step = walkers.empty() ? 0 : street->MapSize() / static_cast<float>(walkers.size());
    street->SetDot(walkers, step / 2, step, street->MapSize());

    ShowPanel();
}

float UITownMix::SetBlocks() {
    float last = 0;
    ShowRows(houseBlocks, Tables().HouseBlockData.Data, [&last](UITownMixHouseBlock& block, const DataRow& row) {
        block.Show(row);
        // The largest x counts, whatever the order of the rows. It is the block's position and not
        // its far edge, so the caller adds room behind it; without rows it stays 0.
        last = std::max(last, block.GetNode().LocalPosition().x);
    });
    return last;
}
