/*
 * Lists the mascot's looks and lets the player wear them by day or by night. A touched look goes
 * to the preview if it is owned and to the shop if not; after a purchase the list is rebuilt and
 * the player is asked whether to use it. The preview's two callbacks lead to Wear, which sends the
 * choice to the server, and on success the window, the garden and the list are brought up to date.
 */
#include "garden/UIWobrinGardenSkin.h"

#include "core/ConditionCheckSystem.h"
#include "core/Dialogs.h"
#include "core/PublicControl.h"
#include "core/PublicManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "garden/GardenSkinController.h"
#include "garden/MainSceneControl.h"
#include "garden/UIWobrinGarden.h"
#include "garden/UIWobrinGardenInfo.h"
#include "garden/UIWobrinGardenSkinSlot.h"
#include "garden/Words.h"
#include "ui/GardenSkinInfo.h"
#include "ui/SkinShop.h"

template class engine::Kind<UIWobrinGardenSkin>;

void UIWobrinGardenSkin::Fields(FieldList& f) {
    f("mLoopGridView", mLoopGridView)("lockPanel", lockPanel)("lockText", lockText);
}

void UIWobrinGardenSkin::Show(UIWobrinGardenInfo& window) {
    theWobrinInfo = &window;
    skins = SkinShop::Listed(SkinType::WobrinSkin);
    GetNode().SetActive(!skins.empty());
    ShowLock();
    // The cells read `skins` by index, so the list has to be filled before the grid gets its size.
    mLoopGridView->Init(static_cast<int>(skins.size()), [this](ScrollGrid& grid, int index, int, int) {
        auto& slot = grid.NewCell<UIWobrinGardenSkinSlot>();
        const DataRow& skin = skins[static_cast<size_t>(index)];
        slot.Init(skin, SkinShop::IsOwned(skin), [this](const DataRow& chosen) { OnClickSlot(chosen); });
        return &slot.GetNode();
    });
}

void UIWobrinGardenSkin::ShowLock() {
    const ConditionCheckSystem& judge = ConditionCheckSystem::Instance();
    const std::string key = Setting("wobrin_skin_condition_key");
    lockPanel->SetActive(!judge.CheckConditionsWithDB(key));
    std::string words;
    // The line break goes between conditions, not before the first: "A" and "B" give two lines,
    // and no condition gives an empty text.
    for (const std::string& line : judge.StringConditions(key)) words += (words.empty() ? "" : "\n") + line;
    lockText->SetText(words);
}

void UIWobrinGardenSkin::OnClickSlot(const DataRow& skin) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (SkinShop::IsOwned(skin)) return ShowOwned(skin);
    // Holds its own copy of the row, since it runs after the click and its call of Show replaces
    // `skins`.
    auto onBought = [this, skin] {
        Show(*theWobrinInfo);
        SkinShop::AskToUse(Bound(this, [this, skin] { ShowOwned(skin); }));
    };
    SkinShop::Open(skin, Bound(this, onBought), Bound(this, [this] { theWobrinInfo->Close(); }));
}

void UIWobrinGardenSkin::ShowOwned(const DataRow& skin) {
    const std::string id = skin["item_id"];
    // Shared with the preview, so that Wear can mark the look as worn there when the server has
    // answered.
    preview = std::make_shared<GardenSkinInfo>();
    preview->useSetDay = preview->useSetNight = preview->showMessage = true;
    preview->applyDay = IsWorn(skin, true);
    preview->applyNight = IsWorn(skin, false);
    preview->tipMessage = Text(Words::TapSunOrMoon);
    // Wear takes byNight, the reverse of IsWorn's byDay, so false means day here.
    preview->completeSetDay = Bound(this, [this, id] { Wear(id, false); });
    preview->completeSetNight = Bound(this, [this, id] { Wear(id, true); });
    SkinShop::OpenPreview(skin, preview);
}

// --- Put on

// Who has never dressed him sees his first look.
bool UIWobrinGardenSkin::IsWorn(const DataRow& skin, bool byDay) {
    const std::string worn = Memory::Instance().Skin(Memory::SkinPlace::WOBRIN, byDay);
    // The stored value is compared with item ids, except for "0": then the look is found by the
    // sprite that the table names.
    return worn == "0" ? skin["sprite"] == Tables().GetVidReelDB("Wobrin_v2_Sprite") : skin["item_id"] == worn;
}

void UIWobrinGardenSkin::Wear(const std::string& skinID, bool byNight) {
    PublicManager::Instance().skinController->UpdateServerSkinData(
        byNight, SkinType::WobrinSkin, "", skinID, Awaited(Bound(this, [this, byNight](bool done, const std::string&) {
            // Without success the marks and pictures stay as they were.
            if (!done) return;
            (byNight ? preview->applyNight : preview->applyDay) = true;
            OnCompleteSetSkin();
        })));
}

void UIWobrinGardenSkin::OnCompleteSetSkin() {
    Say(Words::WobrinLovesOutfit, SoundIndex::Success);
    theWobrinInfo->UpdateWobrinImage();
    PublicControl::m_SceneControl->gardenWobrin->ShowWobrin();
    Show(*theWobrinInfo);
}
