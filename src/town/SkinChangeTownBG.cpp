/*
 * Takes a picked sky or floor skin to the shop when it isn't owned yet, and otherwise to a preview
 * where it is put up for day or for night. OnClickItem keeps the row and the change handler in
 * members, because the later steps run as callbacks and read them from there. A purchase joins the
 * same path: once the player agrees to use it, ShowOwned opens the preview.
 */
#include "town/SkinChangeTownBG.h"

#include "core/Dialogs.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "garden/GardenSkinController.h"
#include "town/Words.h"
#include "ui/GardenSkinInfo.h"
#include "ui/SkinShop.h"

namespace {

std::string Name(const DataRow& skin) { return skin.Text("name"); }

} // namespace

std::string SkinChangeTownBG::Worn(SkinType type, bool isDay) {
    using Place = Memory::SkinPlace;
    return Memory::Instance().Skin(type == SkinType::TownBG ? Place::TOWN_BG : Place::TOWN_FLOOR, isDay);
}

void SkinChangeTownBG::OnClickItem(const DataRow& itemData, Action onChange, Action closeWindow) {
    ItemData = itemData;
    onChangeHandler = std::move(onChange);
    if (SkinShop::IsOwned(ItemData)) return ShowOwned();
    auto onBought = [this] {
        onChangeHandler();
        SkinShop::AskToUse(Bound(this, &SkinChangeTownBG::ShowOwned));
    };
    SkinShop::Open(ItemData, Bound(this, onBought), std::move(closeWindow));
}

void SkinChangeTownBG::ShowOwned() {
    const SkinType type = static_cast<SkinType>(ItemData.Int("type"));
    preview = std::make_shared<GardenSkinInfo>();
    preview->useSetDay = preview->useSetNight = preview->showMessage = true;
    preview->tipMessage = Text(Words::TapSunOrMoon);
    // Day and night are compared apart, so the same skin may be marked for both, for one or for
    // neither.
    preview->applyDay = Worn(type, true) == ItemData["item_id"];
    preview->applyNight = Worn(type, false) == ItemData["item_id"];
    preview->completeSetDay = Bound(this, [this] { OnCompleteSet(true); });
    preview->completeSetNight = Bound(this, [this] { OnCompleteSet(false); });
    SkinShop::OpenPreview(ItemData, preview);
}

void SkinChangeTownBG::OnCompleteSet(bool isDay) {
    const SkinType type = static_cast<SkinType>(ItemData.Int("type"));
    // The name of what is worn now is taken before the request goes out, since the message
    // afterwards names the old and the new.
    const std::string before = Name(Tables().SkinData.FindSkin(type, Worn(type, isDay)));
    auto answered = [this, isDay, before](bool done, const std::string&) {
        // A refusal leaves the marks as they were and says nothing here.
        if (!done) return;
        (isDay ? preview->applyDay : preview->applyNight) = true;
        Say(Format(Text(Words::OneInsteadOfOther), {before, Name(ItemData)}), SoundIndex::Success);
        onChangeHandler();
    };
    // The flag is the opposite of isDay: putting a skin up for the day sends false.
    PublicManager::Instance().skinController->UpdateServerSkinData(!isDay, type, "", ItemData["item_id"],
                                                                   Awaited(Bound(this, answered)));
}
