/*
 * Shows the world map with its area signs and the entry to the treasure hunt. Show prepares the
 * scene and passes on to ShowToday, which also runs when the day changes. ShowMap is the part that
 * can be repeated alone: a new search, the arrival of the event list and Open_VezezuMap use it to
 * count the explorations anew.
 */
#include "explore/UIVezezuMap.h"

#include "core/Memory.h"
#include "core/ServerClock.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "explore/Openers.h"
#include "explore/UISearchVezezu.h"
#include "explore/UIVezezuMapAreaSlot.h"
#include "explore/UIVezezuMapAvata.h"
#include "explore/VezezuArea.h"
#include "explore/Words.h"
#include "net/EventList.h"

template class engine::Kind<UIVezezuMap>;

void UIControl::Open_VezezuMap(bool areasOnly, bool silent) {
    auto& map = UIBaseScene::Create<UIVezezuMap>();
    // With areasOnly the signs are counted anew and silent has no effect.
    areasOnly ? map.ShowMap() : map.Show(!silent);
}

namespace {

constexpr float mapScale = 2; // the table's places are for a map half as large

bool HasTreasureHunt() {
    const Memory& memory = Memory::Instance();
    return Setting("treasure_system_open") != "0" && !memory.ReviewMode;
}

int Found(const DataRows& explorations) {
    return static_cast<int>(std::ranges::count_if(explorations, UISearchVezezu::Finds));
}

} // namespace

void UIVezezuMap::Fields(FieldList& f) {
    UIBaseScene::Fields(f);
    f("worldmap", worldmap)("island", island)("areaSlots", areaSlots)("mapAvata", mapAvata)("theSearch", theSearch);
    f("treasureHuntButton", treasureHuntButton)("labelTreasureHuntNew", labelTreasureHuntNew);
}

void UIVezezuMap::Created() {
    UIBaseScene::Created();
    ServerClock::WatchDay(*this, [this] { ShowToday(); });
    theSearch->OnChangeSearchEvent = [this] {
        ShowMap();
        // Reads the active flags ShowMap has just set, so it must come after it.
        if (std::ranges::none_of(areaSlots, [](const auto* slot) { return slot->GetNode().Active(); }))
            UIControl::Notify(Text(Words::NoTrailOfThatName));
    };
    treasureHuntButton->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        UIControl::Open_TreasureHunt();
    });
}

void UIVezezuMap::Show(bool withSound) {
    worldmap->SetSprite(Icon(UI_Sprite::VEZEZU_WorldMap_Name));
    island->SetSprite(Icon(UI_Sprite::VEZEZU_Island_Name));
    treasureHuntButton->GetNode().SetActive(HasTreasureHunt());
    withSound ? UIBaseScene::Show() : ShowWithoutSound();
    mainPanel->SetActive(true);
    mapAvata->Show();
    ShowToday();
}

void UIVezezuMap::ShowToday() {
    SetTreasureHuntNewLabel();
    ShowMap();
    // The signs are drawn at once from what is known, then again when the event list has come, as
    // events can change what is on offer.
    GetEventListFromServer(Bound(this, &UIVezezuMap::ShowMap));
    // Ends a notice still waiting from an earlier call, so that the same news isn't told twice.
    StopTasks();
    if (Memory::Instance().ResetTreasureGnarlet && HasTreasureHunt()) Start(TellOfNewWalkers());
}

Task UIVezezuMap::TellOfNewWalkers() {
    Memory& memory = Memory::Instance();
    if (memory.IsRewardEventShownToday(EventTypeCode::Vezezu)) co_return;
    co_await Seconds(0.5f);
    Until seen([&memory] { return !memory.UIStack.Peek(); });
    co_await seen;
    if (!memory.ResetTreasureGnarlet) co_return; // he has met them meanwhile
    // Noted only now, after the waiting: a task stopped before this point leaves the news to be
    // told another time.
    memory.UpdateRewardEventShownToday(EventTypeCode::Vezezu);
    UIControl::Notify(Text(Words::NewWalkers));
}

void UIVezezuMap::SetTreasureHuntNewLabel() {
    for (Node* label : labelTreasureHuntNew) label->SetActive(Memory::Instance().ResetTreasureGnarlet);
}

void UIVezezuMap::ShowMap() {
    theSearch->SetLastSearch();
    const DataRows& areas = Tables().VezezuData.VezezuMapList;
    // Slots and rows are paired by index. The size check comes first and keeps areas[i] within
    // bounds: with 10 slots and 8 rows, slots 8 and 9 are switched off.
    for (size_t i = 0; i < areaSlots.size(); ++i)
        areaSlots[i]->GetNode().SetActive(i < areas.size() && ShowArea(*areaSlots[i], areas[i]));
}

// Available explorations are always an offer, locked and done ones only when they belong to an
// event. Take an area with nothing available and one done event row that passes the search: an
// ordinary area keeps its sign with a count of 0, while an event area counts as over and loses it.
bool UIVezezuMap::ShowArea(UIVezezuMapAreaSlot& slot, const DataRow& area) {
    const VezezuArea trips(area["id"]);
    DataRows offered = trips.available;
    for (const DataRows* others : {&trips.locked, &trips.done})
        std::ranges::copy_if(*others, std::back_inserter(offered),
                             [](const DataRow& row) { return row["event"] == "1"; });
    const int open = Found(trips.available);
    // A row with pos_x 120 and pos_y -50 puts the sign at 240, -100.
    slot.GetNode().SetLocalPosition(Vec2{area.Float("pos_x"), area.Float("pos_y")} * mapScale);
    slot.Init(area["id"], open, area["area_name"], OnClickArea);
    const bool isOver = area["event"] == "1" && open == 0;
    return !isOver && Found(offered) > 0 && UISearchVezezu::FindsArea(area["id"]);
}

void UIVezezuMap::OnClickArea(const std::string& areaID) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Open_VezezuList(areaID, "");
}
