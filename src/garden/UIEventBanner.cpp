/*
 * Gathers the seeds worth advertising, draws one at random and slides a panel out with its name
 * and picture. StartEventBanner builds the list from the seed table and the running events, then
 * ShowEventBanner starts the CloseLater task. That task or the close button slides the panel back,
 * and isShowed keeps a second banner from starting in between.
 */
#include "garden/UIEventBanner.h"

#include "core/EventManager.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "garden/Openers.h"
#include "garden/Words.h"
#include "ui/WindowMoves.h"

template class engine::Kind<UIEventBanner>;

namespace {

constexpr float showSeconds = 4;

} // namespace

void UIEventBanner::Fields(FieldList& f) {
    f("bannerText", bannerText)("bannerImage", bannerImage)("bannerButton", bannerButton)("closeButton", closeButton);
    f("panel", panel)("hiddenPosition", hiddenPosition)("shownPosition", shownPosition);
}

void UIEventBanner::Created() {
    bannerButton->OnClick([this] { OnClickBanner(); });
    closeButton->OnClick([this] { OnClickClose(); });
    // Starts from the hidden place, so that the first move out has the right beginning.
    panel->SetLocalPosition(hiddenPosition->LocalPosition());
    panel->SetActive(false);
}

// --- What there is to advertise

void UIEventBanner::StartEventBanner() {
    // The list is built afresh each time, so seeds bought or events ended since then drop out.
    SeedEventList.clear();
    for (const DataRow& seed : Tables().SeedList) {
        // Seeds the player already has are left out here; those added by AddEventSeed are not
        // tested for it.
        if (seed["show"] != "1" || MainSystem::LoadSeedInven(seed["item_id"])) continue;
        if (seed["hot"] == "event") AddSeed(seed, Words::SeedForShortTime);
        if (seed["hot"] == "sale") AddSeed(seed, Words::SeedOnSale);
    }
    AddEventSeed();
    ShowEventBanner();
}

void UIEventBanner::AddSeed(const DataRow& seed, int text) {
    SeedEventList.push_back({std::string(seed["sprite"]), std::string(seed["name"]), text});
}

void UIEventBanner::AddEventSeed() {
    // An event's seed may already be in the list through its "hot" mark. It then stands there
    // twice and is twice as likely to be drawn as a seed listed once.
    for (const EventState& event : EventManager::Instance().Events(EventType::Seed)) {
        const std::string itemId = std::to_string(event.excute_id);
        if (const DataRow seed = Tables().GetSeedByItemID(itemId))
            AddSeed(seed, Words::SeedForShortTime);
        else
            Log("event of an unknown seed " + itemId);
    }
}

// --- Out and back

void UIEventBanner::ShowEventBanner() {
    if (isShowed || SeedEventList.empty()) return;
    // Both bounds can be drawn, hence the 1 taken off: three seeds give an index from 0 to 2. The
    // list must not be empty, which the test above ensures.
    const EventSeed& seed = SeedEventList[theRandom.Int(0, static_cast<int>(SeedEventList.size()) - 1)];
    bannerText->SetText(Format(Text(seed.text), {seed.name}));
    bannerImage->SetSprite(Icon(seed.sprite));
    panel->SetActive(true);
    WindowMoves::MoveTo(*panel, shownPosition->LocalPosition());
    Start(CloseLater());
    isShowed = true;
    isTouched = false;
}

Task UIEventBanner::CloseLater() {
    // It belongs to the garden, and only what is seen counts: the day's gifts may lie over it.
    const Memory& memory = Memory::Instance();
    // Counts seen time, not elapsed time: after 3 seconds in view, a window open for 10 seconds
    // adds nothing, and one more second in view closes the banner. With a UI scene open the panel
    // is hidden as well.
    for (float seen = 0; seen < showSeconds;) {
        co_await NextFrame();
        const bool inGarden = memory.UIScenes.Count() == 0;
        panel->SetActive(inGarden);
        if (inGarden && !memory.UIStack.Peek()) seen += theClock.Delta();
    }
    Close();
}

void UIEventBanner::Close() {
    isShowed = false;
    WindowMoves::MoveTo(*panel, hiddenPosition->LocalPosition(), [this] { panel->SetActive(false); });
}

void UIEventBanner::OnClickBanner() {
    // Further taps on the same banner are ignored; the mark is cleared when the next one comes
    // out.
    if (isTouched) return;
    isTouched = true;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Open_ShopSeed(1, "0", false);
}

void UIEventBanner::OnClickClose() {
    // Ends the waiting CloseLater first, which would otherwise close the banner a second time,
    // perhaps a later one too early.
    StopTasks();
    Close();
}
