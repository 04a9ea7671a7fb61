/*
 * Lists the mascot's skins in a grid and lets the player preview, wear or buy them. Show builds
 * the list; a touched slot leads to OnClickSlot, which chooses what the preview offers by
 * ownership and price. Wearing goes through the skin controller, buying through the server bridge,
 * and on success both come back to Show, so that ownership and worn marks are read afresh. Show
 * has to run first, because it stores the window and the skins that the other steps use.
 */
#include "explore/UIWobrinGardenSkin.h"

#include "core/Above.h"
#include "core/CollectionReward.h"
#include "core/ConditionCheckSystem.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/PublicManager.h"
#include "core/QorExtensions.h"
#include "core/Tables.h"
#include "explore/UIWobrinGardenInfo.h"
#include "explore/UIWobrinGardenSkinSlot.h"
#include "garden/GardenSkinController.h"
#include "garden/MainSceneControl.h"
#include "garden/UIWobrinGarden.h"
#include "net/ServerBridges.h"
#include "net/SkinServerBridge.h"
#include "ui/GardenSkinInfo.h"
#include "ui/SoundSystem.h"
#include "ui/UIControl.h"

static const Kind<UIWobrinGardenSkin> kind("UIWobrinGardenSkin");

namespace {

bool MeetsCondition(const DataRow& skin) {
    return ConditionCheckSystem::Instance().CheckCondition(static_cast<ConditionType>(skin.Int("con_cnv", -1)),
                                                           skin.Int("check_id_v2"), skin.Int("check_count_v2"));
}
// A con_cnv of "-" stands for no condition, and such a skin counts as owned at once. Any other is
// owned as soon as its condition holds.
bool IsOwned(const DataRow& skin) { return skin["con_cnv"] == "-" || MeetsCondition(skin); }

// "2" is a secret until its condition is met.
bool IsListed(const DataRow& skin) { return skin["get"] == "1" || (skin["get"] == "2" && MeetsCondition(skin)); }

} // namespace

void UIWobrinGardenSkin::Fields(FieldList& f) {
    f("mLoopGridView", mLoopGridView)("lockPanel", lockPanel)("lockText", lockText);
}

void UIWobrinGardenSkin::Show(UIWobrinGardenInfo& window) {
    theWobrinInfo = &window;
    skins = Memory::Instance().localDB.SkinData.GetSkinList(SkinType::WobrinSkin);
    // Decided before the filter below: if the table has skins but none may be listed, the node
    // stays active with an empty grid.
    GetNode().SetActive(!skins.empty());
    std::erase_if(skins, [](const DataRow& skin) { return !IsListed(skin); });
    ShowLock();
    // The grid is told the count once and its callback then reads skins by index, so the list must
    // be filtered before this call and not be changed afterwards without another Init.
    mLoopGridView->Init(static_cast<int>(skins.size()), [this](ScrollGrid& grid, int index, int, int) {
        auto& slot = grid.NewCell<UIWobrinGardenSkinSlot>();
        const DataRow& skin = skins[static_cast<size_t>(index)];
        slot.Init(skin, IsOwned(skin), [this](const DataRow& chosen) { OnClickSlot(chosen); });
        return &slot.GetNode();
    });
}

void UIWobrinGardenSkin::ShowLock() {
    const ConditionCheckSystem& judge = ConditionCheckSystem::Instance();
    const std::string key = Memory::Instance().localDB.SettingLoad("wobrin_skin_condition_key");
    // The panel shows as long as the conditions stored in this setting are not met; the text below
    // is set in either case.
    lockPanel->SetActive(!judge.CheckConditionsWithDB(key));
    std::string words;
    // Line breaks go only between conditions: two give one break, a single one gives none, and
    // without conditions the text is empty.
    for (const std::string& line : judge.StringConditions(key)) words += (words.empty() ? "" : "\n") + line;
    lockText->SetText(words);
}

void UIWobrinGardenSkin::OnClickSlot(const DataRow& skin) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    const Memory& memory = Memory::Instance();
    const std::string id = skin["item_id"];
    auto info = std::make_shared<GardenSkinInfo>();
    info->enableUI = true;
    info->skinType = SkinType::WobrinSkin;
    if (IsOwned(skin)) {
        info->useSetDay = info->useSetNight = info->showMessage = true;
        // Skin takes true for the day, while Wear takes true for the night, so the flags here and
        // in the two handlers below run opposite ways.
        info->applyDay = memory.Skin(Memory::SkinPlace::WOBRIN, true) == id;
        info->applyNight = memory.Skin(Memory::SkinPlace::WOBRIN, false) == id;
        info->tipMessage = Text(3052);
        // The id is captured by value, because the button is pressed after this method has
        // returned.
        info->completeSetDay = Bound(this, [this, id] { Wear(id, false); });
        info->completeSetNight = Bound(this, [this, id] { Wear(id, true); });
    } else if (skin["price_type"] != "0") {
        // Not owned but with a price: the preview gets one choice that shows the cost, and
        // confirming it starts the purchase with a copy of the row.
        const ConfirmMoneyData price{QorExtensions::ToCurrency(skin["price_type"]), skin.Int("price")};
        info->choices[0] = {.show = true, .usePrice = true, .price = price, .message = Text(30)};
        info->choices[0].confirmed =
            Bound(this, [this, skin](const ConfirmMoneyData& paid) { OnConfirmBuyItem(skin, paid); });
    } else {
        // Neither owned nor for sale, so the preview can only tell which condition has to be met.
        info->showMessage = true;
        info->helpMessage = Format(Text(1517), {ConditionCheckSystem::Instance().StringCondition(
                                                   skin["con_cnv"], skin["check_id_v2"], skin["check_count_v2"])});
    }
    UIControl::Open_SkinPreview(id, QorExtensions::ToReplaceNewline(skin["name"]), info);
}

// --- Put on

void UIWobrinGardenSkin::Wear(const std::string& skinID, bool byNight) {
    UIControl::ShowLoading();
    PublicManager::Instance().skinController->UpdateServerSkinData(byNight, SkinType::WobrinSkin, "", skinID,
                                                                   Bound(this, [this](bool done, const std::string&) {
                                                                       // Closed whether or not the change succeeded, or the
                                                                       // loading screen would stay up after a failure.
                                                                       UIControl::CloseLoading();
                                                                       if (done) OnCompleteSetSkin();
                                                                   }));
}

void UIWobrinGardenSkin::OnCompleteSetSkin() {
    UIControl::MessageBox(SoundIndex::Success, Text(487), Text(3));
    theWobrinInfo->UpdateWobrinImage();
    PublicControl::m_SceneControl->gardenWobrin->ShowWobrin();
    // Rebuilds the grid with the same window, so that the frame and the day and night marks follow
    // the new choice.
    Show(*theWobrinInfo);
}

// --- Bought

void UIWobrinGardenSkin::OnConfirmBuyItem(const DataRow& skin, const ConfirmMoneyData& price) {
    constexpr int booksDiffer = 105; // text
    // Of the three handlers the first carries on with the bought skin and the second just closes
    // the window. The third refreshes the user info and shows a message before it closes the
    // window.
    ServerBridges::gardenTownSkin.BuySkinItem(price, skin, Bound(this, [this, skin] { OnBought(skin); }),
                                              Bound(this, [this] { theWobrinInfo->Close(); }), Bound(this, [this] {
                                                  MainScene::ShowUserInfo();
                                                  UIControl::CloseLoading();
                                                  UIControl::MessageBox(SoundIndex::Alert, Text(booksDiffer), Text(3));
                                                  theWobrinInfo->Close();
                                              }));
}

void UIWobrinGardenSkin::OnBought(const DataRow& skin) {
    MainScene::ShowUserInfo();
    GameSystem::Instance().collectionReward->UpdateCollectionRewardState();
    UIControl::CloseLoading();
    UIControl::ConfirmTypeTwoBtn(Text(3081), Text(3083), Text(3082), Bound(this, [this, skin](ConfirmList answer) {
                                     // The grid is rebuilt whatever the answer. The row was
                                     // captured by value, so it outlives the list that Show
                                     // replaces, and Result2 can still open its preview, where
                                     // ownership is asked again.
                                     Show(*theWobrinInfo);
                                     if (answer == ConfirmList::Result2) OnClickSlot(skin);
                                 }));
}
