/*
 * Fills the window that tells who belongs to a block, opened with the block's id. Show reads the
 * block's row, takes the residents from UITownMixHouseBlock::Residents, and sets one icon for each
 * place while it counts. The base panel is shown last, when the texts and icons are set.
 */
#include "town/UITownMixHouseInfo.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "town/Openers.h"
#include "town/UITownMixHouseBlock.h"
#include "ui/UIGnarletIcon.h"

template class engine::Kind<UITownMixHouseInfo>;

void UIControl::Open_TownHouseInfoMix(std::string blockId, Action onClose) {
    UIBasePanel::Create<UITownMixHouseInfo>().Show(blockId, onClose);
}

void UITownMixHouseInfo::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("titleText", titleText)("countText", countText)("gnarIcons", gnarIcons);
}

void UITownMixHouseInfo::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
}

void UITownMixHouseInfo::Show(const std::string& id, Action onClose) {
    onClosed = std::move(onClose);
    const DataRow block = Tables().HouseBlockData.WithID[id];
    titleText->SetText(block["name"]);
    const std::array<DataRow, 4> residents = UITownMixHouseBlock::Residents(block);
    int shown = 0, owned = 0;
    for (size_t i = 0; i < residents.size(); ++i) {
        UIGnarletIcon& icon = *gnarIcons[i];
        icon.GetNode().SetActive(static_cast<bool>(residents[i]));
        // A place that nobody has hides its icon and counts neither as shown nor as owned.
        if (!residents[i]) continue;
        const int gnarletID = residents[i].Int("id");
        const bool isOwned = MainSystem::GetGnarCount(GnarType::Mix, gnarletID) > 0;
        // The id is captured by value, since the residents are gone by the time somebody clicks.
        icon.Init([gnarletID](int) { UIControl::Open_GnarletDetail(GnarType::Mix, gnarletID); }, static_cast<int>(i),
                  isOwned);
        icon.SetIcon(WebResourceType::GnarletIcon, isOwned ? std::string(residents[i][Memory::IconAssetField])
                                                           : MainSystem::EmtryIcon(GnarType::Normal, false));
        ++shown;
        owned += isOwned;
    }
    // With three residents, one of them owned, the numbers are 1 and 3.
    countText->SetText(Format(Text(Words::FoundOfAll), {owned, shown}));
    UIBasePanel::Show();
}
