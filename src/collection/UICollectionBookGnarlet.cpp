/*
 * Lists the friends by chapter and handles a touch on one. Init sorts the seed and mix tables into
 * one DogamFamilies per chapter, once; who is owned is looked up later, in CreateList, so the
 * sorted data need not be rebuilt when the player finds somebody. The base page turns the lines
 * into sheets and asks FillSlot for cells, whose touches end in OnSelectGnarlet.
 */
#include "collection/UICollectionBookGnarlet.h"

#include "collection/UICollectionBook.h"
#include "collection/UICollectionBookGnarletSlot.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "ui/UIControl.h"

template class engine::Kind<UICollectionBookGnarlet>;

namespace {

// After those of the four seed grades.
enum GnarletChapter { SideGnarlets = 4, OrganicGnarlets = 5, MixGnarlets = 6, EventGnarlets = 7 };

} // namespace

UICollectionBookGnarlet::UICollectionBookGnarlet()
    : UICollectionBookPage({SaveKeyName::COLLECTION_BOOK_GNAR_SORT, SaveKeyName::COLLECTION_BOOK_GNAR_COLLECTED,
                            SaveKeyName::COLLECTION_BOOK_GNAR_CATEGORY, OrganicGnarlets}) {}

void UICollectionBookGnarlet::Init(UICollectionBook& owner) {
    UICollectionBookPage::Init(owner);
    // Has to come before InitData, since Add refuses a chapter beyond this size.
    initDogamData.resize(Categories());
    InitData();
}

void UICollectionBookGnarlet::InitData() {
    auto family = [](const DataRow& seed) { return Tables().GetGnarletListInSeed(seed["item_id"]).gnarList; };
    for (const DataRow& seed : Tables().NormalSeedList) Add(seed.Int("seed_grade") - 1, seed["item_id"], family(seed));
    for (const DataRow& seed : Tables().SideSeedList) Add(SideGnarlets, seed["item_id"], family(seed));
    for (const DataRow& seed : Tables().OrganicSeedList)
        Add(OrganicGnarlets, seed["item_id"], Tables().GetGnarletListInOrganicSeed(seed["item_id"]).gnarList);
    for (const DataRow& seed : Tables().EventSeedList) Add(EventGnarlets, seed["item_id"], family(seed));
    // These rows are single friends and not seeds, so each is added as a family of one. Rows that
    // share a group have the same title and sort key.
    for (const DataRow& gnarlet : Tables().GnarListM)
        Add(gnarlet["no"] == "event" ? EventGnarlets : MixGnarlets, gnarlet["group"],
            {{.gnarGroup = gnarlet.Int("group"),
              .gnarType = GnarType::Mix,
              .gnarID = gnarlet.Int("id"),
              .gnarData = gnarlet}});
}

void UICollectionBookGnarlet::Add(int category, std::string_view group, const std::vector<GnarletInfo>& gnarlets) {
    // A grade of 0 gives category -1, which turns into a huge number here, so the one comparison
    // catches values that are too low as well as too high.
    const auto chapter = static_cast<size_t>(category);
    if (chapter >= initDogamData.size()) return Warn(Format("seed {0} has no chapter in the book", {group}));
    const std::string title = TitleOf(group);
    if (title.empty()) return;
    for (const GnarletInfo& gnarlet : gnarlets) initDogamData[chapter].Add(title, QorExtensions::ToInt(group), gnarlet);
}

void UICollectionBookGnarlet::Show(std::function<void(std::string)> select) {
    onSelect = std::move(select);
    UpdateContent();
}

MainSystem::Progress UICollectionBookGnarlet::Collected() const {
    return {MainSystem::GetGnarletCollectedCount(true), MainSystem::GetAllGnarletCount()};
}

void UICollectionBookGnarlet::CreateList(int category) {
    // The first value tells whether the friend is listed, the second whether it is owned. With the
    // filter off, one not owned gives {true, false}, or {false, false} if its get_count is "0";
    // with the filter on it is {false, false} either way.
    auto show = [this](const GnarletInfo& gnarlet) -> DogamFamilies<GnarletInfo>::Shown {
        const bool owned = MainSystem::GetGnarCount(gnarlet.gnarType, gnarlet.gnarID) > 0;
        // Some are nobody's business until they are there.
        const bool secret = gnarlet.gnarData["get_count"] == "0";
        return {owned || (!isOnlyCollected && !secret), owned};
    };
    initDogamData[static_cast<size_t>(category)].Lines(
        &DogamLine::gnarlets, show,
        [this](int sortKey, std::vector<DogamLine> lines) { InsertList(sortKey, std::move(lines)); });
}

Node& UICollectionBookGnarlet::FillSlot(ScrollGrid& grid, const DogamLine& line) {
    auto& slot = grid.NewCell<UICollectionBookGnarletSlot>();
    slot.Set(line, line.gnarlets, [this](const GnarletInfo& info) { OnSelectGnarlet(info); });
    return slot.GetNode();
}

void UICollectionBookGnarlet::OnSelectGnarlet(const GnarletInfo& info) {
    // Friends not owned are listed too, so a touch on one has to be ignored here.
    if (MainSystem::GetGnarCount(info.gnarType, info.gnarID) <= 0) return;
    if (!onSelect)
        return UIControl::Open_GnarletDetail(info.gnarType, info.gnarID,
                                             Bound(this, &UICollectionBookGnarlet::RefreshSlots));
    // The callback is taken out before it runs, so one choice calls it once and a later touch
    // opens the details. It runs before the book closes and gets an avatar id, not the friend's
    // own id.
    std::exchange(onSelect, {})(std::to_string(GnarIDToAvataID(info.gnarType, info.gnarID)));
    book->Close();
}
