/*
 * Shows the creatures, pictures and stories of one seed in three grids. Show gathers the three
 * lists first and then gives each grid its count; the grids ask the cell methods for icons by
 * index into those lists. The lists must therefore stay unchanged while the grids are in use. What
 * the player has not unlocked gets a different icon.
 */
#include "town/UITownHouseInfo.h"

#include "collection/Openers.h"
#include "core/Tables.h"
#include "core/UISpriteSystem.h"
#include "core/data/QorExtensions.h"
#include "town/Openers.h"
#include "town/TownSeeds.h"
#include "ui/UIGnarletIcon.h"
#include "ui/UIIllustIcon.h"
#include "ui/UIStoryIcon.h"

template class engine::Kind<UITownHouseInfo>;

void UIControl::Open_TownHouseInfo(std::string seedItemId, Action onClose) {
    UIBasePanel::Create<UITownHouseInfo>().Show(seedItemId, onClose);
}

void UITownHouseInfo::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("titleText", titleText)("gnarletGrid", gnarletGrid)("illustGrid", illustGrid);
    f("storyGrid", storyGrid)("emptyIllust", emptyIllust)("emptyStory", emptyStory);
}

void UITownHouseInfo::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
}

void UITownHouseInfo::Show(const std::string& seedItemID, Action onClose) {
    onClosed = std::move(onClose);
    const LocalDB& data = Tables();
    // Organic seeds have a lookup of their own; from either result only the list of creatures is
    // kept.
    gnarList = (TownSeeds::IsOrganic(seedItemID) ? data.GetGnarletListInOrganicSeed(seedItemID)
                                                 : data.GetGnarletListInSeed(seedItemID))
                   .gnarList;
    illustDatas = data.GetIllustGroup(seedItemID);
    storyDatas = data.StoryData.GetStoryGroup(seedItemID);
    titleText->SetText(QorExtensions::ToSeedTitle(TownSeeds::Find(seedItemID).Text("discript_1")));

    using Fill = Node* (UITownHouseInfo::*)(ScrollGrid&, int);
    // Sets up all three grids alike, with fill naming the method that makes their cells. The inner
    // lambda copies fill, because the grid may ask for cells after Show has returned.
    auto show = [this](ScrollGrid& grid, size_t count, Fill fill) {
        grid.Init(static_cast<int>(count),
                  [this, fill](ScrollGrid& cells, int index, int, int) { return (this->*fill)(cells, index); });
        // Back to the start, wherever the grid was scrolled before.
        grid.SetOffset({});
    };
    show(*gnarletGrid, gnarList.size(), &UITownHouseInfo::GnarletIcon);
    show(*illustGrid, illustDatas.size(), &UITownHouseInfo::IllustIcon);
    show(*storyGrid, storyDatas.size(), &UITownHouseInfo::StoryIcon);
    emptyIllust->SetActive(illustDatas.empty());
    emptyStory->SetActive(storyDatas.empty());
    UIBasePanel::Show();
}

// --- Friends

Node* UITownHouseInfo::GnarletIcon(ScrollGrid& grid, int index) {
    const GnarletInfo& gnarlet = gnarList[static_cast<size_t>(index)];
    const bool owned = MainSystem::GetGnarCount(gnarlet.gnarType, gnarlet.gnarID) > 0;
    auto& icon = grid.NewCell<UIGnarletIcon>();
    // The cell hands back its index, which OnClickGnarIcon looks up in gnarList at the time of the
    // click.
    icon.Init([this](int chosen) { OnClickGnarIcon(chosen); }, index, owned);
    icon.SetIcon(WebResourceType::GnarletIcon,
                 owned ? std::string(gnarlet.gnarData["sprite"]) : MainSystem::EmtryIcon(gnarlet.gnarType, false));
    return &icon.GetNode();
}

void UITownHouseInfo::OnClickGnarIcon(int index) {
    const GnarletInfo gnarlet = gnarList[static_cast<size_t>(index)];
    UIControl::Open_GnarletDetail(gnarlet.gnarType, gnarlet.gnarID);
}

// --- Pictures and stories

Node* UITownHouseInfo::IllustIcon(ScrollGrid& grid, int index) {
    const DataRow illust = illustDatas[static_cast<size_t>(index)];
    // A picture is unlocked through the id in check_tamhurm, not through its own; a story is
    // looked up by its own id.
    const bool unlocked = MainSystem::LoadVezezuData(illust.Int("check_tamhurm"));
    auto& icon = grid.NewCell<UIIllustIcon>();
    // The row is captured by value, since the local one is gone by the time of a click.
    icon.Init([illust](int) { UIControl::Open_IllustDetail(illust["id"], false); }, index, unlocked);
    icon.SetIcon(WebResourceType::IllustIcon, unlocked
                                                  ? std::string(illust["file_name"])
                                                  : MainSystem::EmtryIcon(static_cast<IllustType>(illust.Int("type"))));
    return &icon.GetNode();
}

Node* UITownHouseInfo::StoryIcon(ScrollGrid& grid, int index) {
    const DataRow story = storyDatas[static_cast<size_t>(index)];
    const bool unlocked = MainSystem::LoadVezezuData(story.Int("id"));
    auto& icon = grid.NewCell<UIStoryIcon>();
    icon.Init([story](int) { UIControl::Open_Story(story.Int("id"), 0, false); }, index, unlocked);
    icon.SetIcon(UISpriteSystem::GetStoryIconSprite(story.Int("type"), unlocked, false));
    // The title stays hidden until the story is unlocked.
    icon.SetCountText(unlocked ? std::string(story["icon_title"]) : "");
    return &icon.GetNode();
}
