/*
 * Shows one creature in a window that can change to another without being built anew. Show fills
 * in what the tables give at once, then loads the harvest voice, if there is one, and the picture
 * after it; only ShowPicture writes the texts and brings up the panel. The current row, getDB, is
 * shared by the button handlers and all the steps of filling. Callbacks of loads go through
 * WhileOpen, and OnClose lets go of the picture and the clip.
 */
#include "collection/UIGnarletDetail.h"

#include "assets/GnarVoiceAssetManager.h"
#include "assets/ResAssetManager.h"
#include "assets/WebImageDownLoader.h"
#include "collection/DotCharacterViewer.h"
#include "collection/Openers.h"
#include "collection/Words.h"
#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/SeedOf.h"
#include "core/ServerClock.h"
#include "core/SimpleAES.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/UISpriteSystem.h"
#include "core/WebViewManager.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "garden/GardenSkinController.h"
#include "rewards/Openers.h"
#include "ui/GnarletNumber.h"
#include "ui/ScaleAnimationObject.h"
#include "ui/UIGaugeBar.h"
#include "ui/WindowMoves.h"

template class engine::Kind<UIGnarletDetail>;

void UIControl::Open_GnarletDetail(GnarType type, int id, Action onChange) {
    // An unknown id ends in a warning before any panel is created, so the methods below can count
    // on a row.
    if (!Tables().GetGnarletData(type, id)) return Warn(Format("no creature has the id {0}", {id}));
    UIBasePanel::Create<UIGnarletDetail>().Show(type, id, onChange);
}

namespace {

// The tables write "nothing here" in three ways: an empty cell, "-" and "null".
bool IsThere(Cell cell) { return !cell.empty() && cell != "-" && cell != "null"; }

// A mark without a sprite is hidden, so callers pass null to switch it off.
void ShowMark(Image& mark, const SpritePtr& sprite) {
    mark.GetNode().SetActive(sprite != nullptr);
    mark.SetSprite(sprite);
}

// From an hour on, minutes are rounded up to full hours: 59 stays in minutes, 60 gives 1 hour and
// 61 gives (61 + 59) / 60 = 2.
std::string GrowingTime(int minutes) {
    return minutes < 60 ? Format(Text(Words::Minutes), {minutes}) : Format(Text(Words::Hours), {(minutes + 59) / 60});
}

} // namespace

void UIGnarletDetail::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("theDot", theDot)("background", background)("gnarletImage", gnarletImage)("gnarletPop", gnarletPop);
    f("starGroup", starGroup)("stars", stars)("organicMark", organicMark)("sideMark", sideMark)("typeMark", typeMark);
    f("numberText", numberText)("titleText", titleText)("nameText", nameText);
    f("description1", description1)("description2", description2);
    f("harvestGroup", harvestGroup)("normalGroup", normalGroup)("badgeGroup", badgeGroup);
    f("timeLabel", timeLabel)("timeText", timeText)("coinText", coinText)("harvestText", harvestText);
    f("masterText", masterText)("masterGauge", masterGauge);
    f("voiceActorGroup", voiceActorGroup)("voiceActorText", voiceActorText);
    f("cancelButton", cancelButton)("voiceButton", voiceButton)("voiceDetailButton", voiceDetailButton);
    f("animationButton", animationButton)("shareButton", shareButton)("shareMark", shareMark);
    f("combineButton", combineButton)("logoButton", logoButton)("logoImage", logoImage);
}

// The handlers read getDB and the other members when touched, so tying them once is enough for
// every creature shown later.
void UIGnarletDetail::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    voiceButton->OnClick([this] { SoundSystem::Instance().PlaySE_Gnarlet(getDB["voice"]); });
    voiceDetailButton->OnClick([this] {
        if (audioClipDot) SoundSystem::Instance().PlaySE_VoiceClip(audioClipDot);
    });
    animationButton->OnClick([this] { theDot->ShowDotViewer(get_gnarlet_type, getDB); });
    shareButton->OnClick([this] { OnClickShare(); });
    logoButton->OnClick([this] {
        if (IsThere(getDB["url"])) WebViewManager::OpenUrl(getDB["url"]);
    });
    combineButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        // A creature chosen among the recipes comes back through ReLoadDetailInfo and takes the
        // place of this one.
        UIControl::Open_GnarletDetailCombine(combineList, Bound(this, &UIGnarletDetail::ReLoadDetailInfo));
    });
}

void UIGnarletDetail::Show(GnarType type, int id, Action onChange) {
    ++opening; // another friend may take the place of the one on show
    OnChangeEventHandler = std::move(onChange);
    get_gnarlet_type = type;
    get_gnarlet_id = id;
    getDB = Tables().GetGnarletData(type, id);
    // The new clip comes later or not at all; until then the button must not play the voice of the
    // creature before.
    audioClipDot = nullptr;
    theDot->CloseDotViewer();
    ShowShareButton();
    ShowBackground();
    ShowMarks();
    // The button needs both a recipe list that is not empty and the setting that turns it on.
    combineList = Tables().CombineGnar.GetCombineList(std::to_string(Number(type)), getDB["id"], "1");
    combineButton->GetNode().SetActive(!combineList.empty() && Tables().SettingLoad_BoolType("gnarlet_detail_lab"));
    // Only mixed creatures are checked for an animation; the button stays on for the other types.
    animationButton->GetNode().SetActive(type != GnarType::Mix || IsThere(getDB["anime_asset"]));
    voiceButton->GetNode().SetActive(IsThere(getDB["voice"]));

    // The picture is loaded when the voice call reports back, or straight away if there is no
    // voice asset. Both ways have to reach LoadPicture, or the window would never appear.
    auto loadPicture = WhileOpen(this, &UIGnarletDetail::LoadPicture);
    if (IsThere(getDB["voice_asset"]))
        GnarVoiceAssetManager::Instance().LoadGnarletVoiceHarvestAsset(getDB["voice_asset"], loadPicture);
    else
        loadPicture();
}

void UIGnarletDetail::ReLoadDetailInfo(GnarType type, int id) {
    // Done before Show, which starts the loads for the next creature; afterwards it would clear
    // those as well.
    FreeAssets();
    // A friend looked up among the recipes was shown in this window too, and closed with it.
    if (panelState != UIPanelState::Showing) Create<UIGnarletDetail>();
    // The handler goes along by value, so that Show can move it back into the same member and
    // whoever opened the first creature still hears of a share.
    Show(type, id, OnChangeEventHandler);
}

// --- What is there at once

void UIGnarletDetail::ShowShareButton() {
    // Any value but "0" leaves sharing on.
    shareButton->GetNode().SetActive(Setting("twitter_post_system_open") != "0");
    // The mark is also read as state: OnClickShare passes on whether it is hidden, so it has to be
    // up to date before the button is touched.
    shareMark->SetActive(!MainSystem::CheckSNSResult(get_gnarlet_type, get_gnarlet_id));
}

void UIGnarletDetail::ShowBackground() {
    const Memory& memory = Memory::Instance();
    const bool isDay = MainSystem::IsDay();
    // Nightfall is heard in the garden only: town and trips have a music of their own.
    if (memory.SetMenu == "home") SoundSystem::Instance().PlayBGM_Garden();
    // Index 0 is the day and 1 the night. If this gives no picture, the skin controller is asked
    // for one, which its callback puts in later.
    background->SetSprite(GameSystem::Instance().uiSpriteSystem->GetGardenBackground(isDay ? 0 : 1));
    if (background->GetSprite()) return;
    PublicManager::Instance().skinController->UpdateSkin_GardenBackground(
        memory.Skin(Memory::SkinPlace::GARDEN_BG, isDay), isDay, false,
        WhileOpen(this, [this](const SpritePtr& sprite) { background->SetSprite(sprite); }));
}

void UIGnarletDetail::ShowMarks() {
    auto is = [this](const char* flag) { return QorExtensions::ToBoolean(getDB[flag]); };
    // Organic and side creatures pass grade 0, which hides the whole group of stars.
    ShowStars(is("IsOrganic") || is("IsSide") ? 0 : getDB.Int("grade"));
    ShowMark(*organicMark, is("IsOrganic") ? Icon(UI_Sprite::TYPE_ICON_ORGANIC) : nullptr);
    ShowMark(*sideMark, is("IsSide") ? Icon(UI_Sprite::TYPE_ICON_SIDE) : nullptr);
    // The first icon found wins: the creature's own by its number, then the rare one, then the
    // rare plus one. With none of them the mark is hidden.
    SpritePtr mark = Icon(Format("ui_type_icon_{0}", {getDB["no"]}));
    if (!mark && is("IsRare")) mark = Icon(UI_Sprite::TYPE_ICON_RARE);
    if (!mark && is("IsRarePlus")) mark = Icon(UI_Sprite::TYPE_ICON_RAREPLUS);
    ShowMark(*typeMark, mark);
}

// Grade 3 lights the stars 0, 1 and 2 and hides the rest. Every star is set each time, as the last
// creature may have had more of them.
void UIGnarletDetail::ShowStars(int grade) {
    starGroup->SetActive(grade > 0);
    for (size_t i = 0; i < stars.size(); ++i) {
        stars[i]->GetNode().SetActive(static_cast<int>(i) < grade);
        stars[i]->SetSprite(UISpriteSystem::GetGnarletGradeSprite(get_gnarlet_type));
    }
}

// --- What comes with the picture

void UIGnarletDetail::LoadPicture() {
    ResAssetManager::Instance().LoadGnarlet(getDB["sprite"], WhileOpen(this, &UIGnarletDetail::ShowPicture));
}

void UIGnarletDetail::ShowPicture(const SpritePtr& picture) {
    // Without a picture the player is told and the panel closed, before any text of this creature
    // is written.
    if (!picture) {
        Say(Words::DidNotWork);
        return Close();
    }
    const bool speaks = IsThere(getDB["voice_detail"]);
    // The button appears by the table alone, before its clip is loaded; a touch in the meantime
    // does nothing, because the handler checks audioClipDot.
    voiceDetailButton->GetNode().SetActive(speaks);
    if (speaks)
        ResAssetManager::Instance().LoadVoiceDetail(
            getDB["voice_detail"], WhileOpen(this, [this](const AudioClipPtr& clip) { audioClipDot = clip; }));
    gnarletImage->SetSprite(picture);
    gnarletImage->SetNativeSize();
    gnarletPop->Play();
    ShowTexts();
    UIBasePanel::Show();
}

void UIGnarletDetail::ShowTexts() {
    numberText->SetText(GnarletNumberLine(getDB) + "\n" +
                        QorExtensions::ToSeedTitle(SeedOf(getDB["group"]).Text("discript_1")));
    titleText->SetText(getDB["character_title"]);
    nameText->SetText(getDB["character_name"]);
    description1->SetText(getDB.Text("dis1"));
    description2->SetText(getDB.Text("dis2"));
    voiceActorGroup->SetActive(IsThere(getDB["voice_detail"]));
    voiceActorText->SetText(getDB["voice_actor"]);

    // Mixed creatures are made and not grown, so the harvest and badge groups are hidden and
    // ShowHarvest is not called for them.
    const bool grows = get_gnarlet_type != GnarType::Mix;
    harvestGroup->SetActive(grows);
    normalGroup->SetActive(get_gnarlet_type == GnarType::Normal);
    badgeGroup->SetActive(grows && GameSystem::Instance().badgeSkill->IsHarvestSkill());
    if (grows) ShowHarvest();
    ShowLogo();
}

void UIGnarletDetail::ShowHarvest() {
    const int owned = MainSystem::GetGnarCount(get_gnarlet_type, get_gnarlet_id), needed = getDB.Int("master_count");
    timeLabel->SetText(Text(Words::GrowsIn));
    timeText->SetText(GrowingTime(getDB.Int("time")));
    coinText->SetText(Format(Text(Words::CoinsAtHarvest), {getDB["coin"]}));
    harvestText->SetText(Format(Text(Words::Harvests), {owned}));
    // The count is capped here but not in the line above: with 14 harvests of 10 needed,
    // harvestText gets 14 and this one 10 of 10.
    masterText->SetText(Format(Text(Words::GrownOfNeeded), {std::min(owned, needed), needed}));
    // A master count of 0 gives a full bar instead of a division by zero.
    masterGauge->UpdateBar(needed > 0 ? static_cast<float>(owned) / static_cast<float>(needed) : 1);
}

void UIGnarletDetail::ShowLogo() {
    // Scaled to nothing first, which also hides the logo of the creature before. It grows to full
    // size only once its own picture is there, and stays hidden if there is none or the load
    // brings nothing.
    logoButton->GetNode().SetScale(Vec2{0, 0});
    if (!IsThere(getDB["ci_logo"])) return;
    auto show = [this](const SpritePtr& logo) {
        if (!logo) return;
        logoImage->SetSprite(logo);
        WindowMoves::ScaleTo(logoButton->GetNode(), {1, 1});
    };
    PublicManager::Instance().m_WebImageLoader->Load(
        Format("{0}{1}.png", {Memory::Instance().serverUrl_Logo, getDB["ci_logo"]}), WhileOpen(this, show));
}

// --- Sharing, and the end

void UIGnarletDetail::OnClickShare() {
    UIControl::OpenShareSNS(get_gnarlet_type, std::to_string(get_gnarlet_id), GnarletNumberLine(getDB),
                            getDB["character_title"], getDB["character_name"], gnarletImage->GetSprite(),
                            !shareMark->Active(), false, Bound(this, &UIGnarletDetail::OnCompleteShare));
}

// Runs when the share is through. The opener is told first, then the time is kept encrypted, in
// memory and in the save, and the button is refreshed last so that its mark follows the new
// result.
void UIGnarletDetail::OnCompleteShare() {
    if (OnChangeEventHandler) OnChangeEventHandler();
    std::string& lastShare = Memory::Instance().EncryptedLastTimeOfRewardingTwitterPost;
    lastShare = SimpleAES::Encrypt(std::to_string(ServerClock::Now().Ticks()));
    Save::SaveString(SaveKeyName::SHARE_LAST_TIME, lastShare);
    ShowShareButton();
}

// Clears the loader's creature sprites and detail voices as a whole, not just those of the
// creature on show.
void UIGnarletDetail::FreeAssets() {
    ResAssetManager::Instance().ClearGnarletSprite();
    ResAssetManager::Instance().ClearVoiceDetailList();
}

void UIGnarletDetail::Close() {
    // While the viewer is open this closes the viewer alone; it takes a second call to close the
    // window.
    if (theDot->IsOpen()) return theDot->OnClickCloseDotViewer(); // by the back key: the friend stays
    UIBasePanel::Close();
}

void UIGnarletDetail::OnClose() {
    theDot->CloseDotViewer();
    // The image and the clip are let go before FreeAssets clears the loader, so this window no
    // longer holds what is being freed.
    gnarletImage->SetSprite(SpritePtr());
    audioClipDot = nullptr;
    FreeAssets();
    UIBasePanel::OnClose();
}
