/*
 * Opens the window that celebrates a reward, on one of two paths: a creature waits for its picture
 * to load, anything else is filled and shown at once. Both start with Renew, which lets go of the
 * earlier content and hands back the close callback it still owed, to be run once the new content
 * is in place. Both then play a pop and a sound and go on to StartFx, which runs the sparkle and
 * the delayed voice. Closing passes through CloseAnd, so that at most one of the close and skip
 * callbacks runs, while OnClose and Renew share Release for the clean-up.
 */
#include "rewards/UINewFind.h"

#include "assets/ResAssetManager.h"
#include "core/Above.h"
#include "core/GameServiceManager.h"
#include "core/InPlaceOf.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "rewards/Openers.h"
#include "rewards/Words.h"
#include "ui/AtlasImage.h"
#include "ui/GnarletNumber.h"
#include "ui/ScaleAnimationObject.h"

template class engine::Kind<UINewFind>;

void UIControl::Open_NewFindGnarlet(NewGnarletType form, GnarType type, int gnarletId, bool useSprinkler,
                                    Action onClose) {
    // When another function is set in place of this one, it takes the whole call and no window is
    // made here.
    if (const auto& other = InPlaceOf<Open_NewFindGnarlet>) return other(form, type, gnarletId, useSprinkler, onClose);
    UIBasePanel::Create<UINewFind>().Show(form, type, gnarletId, useSprinkler, onClose);
}

void UIControl::Open_NewFindReward(RewardItemType type, std::string itemId, int count, bool useSkipButton,
                                   Action onClose, Action onSkip) {
    // Creature rewards are recognised by their distance from GnarletNormal, so these reward types
    // must stay in one run, in the order of GnarType up to Mix. GnarletNormal itself gives 0; a
    // type before it gives a negative number and goes on to the ordinary reward window. On the
    // creature path the id text becomes a number, and count, the skip button and onSkip play no
    // part.
    const int grade = Number(type) - Number(RewardItemType::GnarletNormal);
    if (grade >= 0 && grade <= Number(GnarType::Mix))
        return Open_NewFindGnarlet(NewGnarletType::RewardInfo, static_cast<GnarType>(grade),
                                   QorExtensions::ToInt(itemId), false, onClose);
    UIBasePanel::Create<UINewFind>().ShowWithReward(type, itemId, count, useSkipButton, onClose, onSkip);
}

void MainScene::ShowReward(RewardItemType type, int id, int count, Action then) {
    if (const auto& other = InPlaceOf<ShowReward>) return other(type, id, count, then);
    UIControl::Open_NewFindReward(type, std::to_string(id), count, false, std::move(then));
}

namespace {

constexpr float voiceDelay = 0.5f; // seconds after the window stands

} // namespace

void UINewFind::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("loadingPanel", loadingPanel)("closeButton", closeButton)("Object_type_title", Object_type_title);
    f("typeIcon", typeIcon)("typeText", typeText)("Object_background2", Object_background2);
    f("gnarletImage", gnarletImage)("rewardImage", rewardImage)("gnarletPop", gnarletPop)("rewardPop", rewardPop);
    f("Object_Fx", Object_Fx)("Object_info_no", Object_info_no)("Object_info_title", Object_info_title);
    f("Object_info_name", Object_info_name)("shareSNSButton", shareSNSButton)("shareRewardIcon", shareRewardIcon);
    f("skipButton", skipButton);
}

// The small and the large look are read from the layout once, before ArrangeCard overwrites the
// labels. ArrangeCard can therefore give either look to either label again and again without
// losing the original sizes and colours.
void UINewFind::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    shareSNSButton->OnClick([this] { OnClickShareTwitter(); });
    skipButton->OnClick([this] { OnClickSkip(); });
    auto lookOf = [](const Label& label) { return Look{label.style.size, label.GetNode().Size().y, label.color}; };
    smallLook = lookOf(*Object_info_no);
    largeLook = lookOf(*Object_info_name);
}

// Release has to come first, because it needs the earlier creature's flag and row to give back its
// resources. The old skip callback is replaced without being run; the old close callback is
// returned, so that the caller can run it when the new content is set.
Action UINewFind::Renew(Action onClose, Action onSkip) {
    Release();
    skipEventHandler = std::move(onSkip);
    // The whole set goes dark here, and each path turns on just what it needs. Without this a
    // creature's wreath or share button would stay on behind the next reward.
    for (Node* node : {&closeButton->GetNode(), &skipButton->GetNode(), &shareSNSButton->GetNode(), Object_type_title,
                       Object_background2, &gnarletPop->GetNode(), &rewardPop->GetNode(), &Object_Fx->GetNode()})
        node->SetActive(false);
    gnarletImage->SetSprite(SpritePtr());
    rewardImage->SetSprite(SpritePtr());
    SetTexts("", "", "");
    return std::exchange(resultEventHandler, std::move(onClose));
}

// A line with empty text is hidden, so a caller drops a line by passing "". The usual arrangement
// is applied at the end; a caller who wants another must call ArrangeCard afterwards.
void UINewFind::SetTexts(std::string no, std::string title, std::string name) {
    Object_info_no->SetText(std::move(no));
    Object_info_title->SetText(std::move(title));
    Object_info_name->SetText(std::move(name));
    for (Label* line : {Object_info_no, Object_info_title, Object_info_name})
        line->GetNode().SetActive(!line->Text().empty());
    ArrangeCard(*Object_info_no, *Object_info_name);
}

// The order on the card comes from the order of the sibling nodes: `happened` goes first, one line
// goes last, and the third is left between them. For a creature that reads number, title, name;
// for other rewards it reads what happened, name, amount. It depends on isGnarletType, which must
// be right before any text is set.
void UINewFind::ArrangeCard(Label& happened, Label& name) {
    auto show = [](Label& label, const Look& look) {
        label.style.size = look.fontSize;
        label.color = look.color;
        label.GetNode().SetHeight(look.height);
        label.Changed();
    };
    show(happened, smallLook);
    show(name, largeLook);
    happened.GetNode().SetAsFirstSibling();
    // A creature's title leads to its name; a number comes last.
    (isGnarletType ? name : *Object_info_title).GetNode().SetAsLastSibling();
}

// --- A creature

void UINewFind::Show(NewGnarletType form, GnarType type, int gnarletId, bool useSprinkler, Action onClose) {
    // Renew comes before the fields below are set, since its Release acts on the old values: a new
    // isRunSprinkler set earlier would be used up at once, and a new getDB would make it clear the
    // wrong picture.
    Action owed = Renew(std::move(onClose), {});
    isRunSprinkler = useSprinkler;
    isGnarletType = true;
    gnarlet_type = type;
    gnarlet_id = gnarletId;
    getDB = Tables().GetGnarletData(type, gnarletId);

    const bool isNew = form == NewGnarletType::NewGnarlet;
    Object_type_title->SetActive(form != NewGnarletType::RewardInfo);
    typeIcon->SetSprite(std::string(isNew ? "ui_title_new" : "ui_title_master"));
    typeText->SetText(Text(isNew ? Words::NewFriendFound : Words::BestFriendsNow));
    // A grown creature tells how often it was grown, from master_count; the other forms show its
    // number.
    SetTexts(form == NewGnarletType::MasterGnarlet ? Format(Text(Words::GrownTimes), {getDB["master_count"]})
                                                   : GnarletNumberLine(getDB),
             std::string(getDB["character_title"]), std::string(getDB["character_name"]));
    shareSNSButton->GetNode().SetActive(isNew && Setting("twitter_post_system_open") == "1");
    // The reward icon stands for a share that has not been made yet, so it goes once
    // CheckSNSResult is true for this creature.
    shareRewardIcon->SetActive(!MainSystem::CheckSNSResult(type, gnarletId));

    // What lies behind the window is covered already while the picture is on its way.
    loadingPanel->SetActive(true);
    GetNode().alpha = 1;
    GetNode().touchable = true;
    // The rest of the opening happens in SetGnarletResource, when the picture arrives. Until then
    // the loading panel is up and the close button stays hidden.
    ResAssetManager::Instance().LoadGnarlet(std::string(getDB["sprite"]),
                                            WhileOpen(this, &UINewFind::SetGnarletResource));
    GameServiceManager::Instance().ReportLeaderBoardScore(GameServiceManager::LeaderboardId::Gnarlet,
                                                          MainSystem::GetGnarletCollectedCount(true));
    GameServiceManager::Instance().UnlockAchievement();
    // Runs last, because the earlier caller's callback may open a window itself and must find this
    // one fully set.
    if (owed) owed();
}

void UINewFind::SetGnarletResource(const SpritePtr& sprite) {
    const std::string voice(getDB["voice_detail"]);
    // An empty voice or "-" means the creature has none: nothing is loaded, voice_clip stays empty
    // as Release left it, and CorSetVoiceAsset plays nothing.
    if (!voice.empty() && voice != "-")
        ResAssetManager::Instance().LoadVoiceDetail(
            voice, WhileOpen(this, [this](const ResAssetManager::VoicePtr& clip) { voice_clip = clip; }));
    gnarletImage->SetSprite(sprite);
    loadingPanel->SetActive(false);
    Object_background2->SetActive(true);
    closeButton->GetNode().SetActive(true);
    closeButton->GetNode().SetScale(Vec2{1, 1});
    gnarletPop->GetNode().SetActive(true);
    gnarletPop->Play();
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Level_Up);
    ShowWithCallback([this] { StartFx(); });
}

// --- Anything else

void UINewFind::ShowWithReward(RewardItemType type, std::string itemId, int count, bool useSkipButton, Action onClose,
                               Action onSkip) {
    // The close button is still hidden when this returns; it appears with CorSetVoiceAsset, half a
    // second after StartFx. The skip button, where wanted, is there from the start.
    Action owed = Renew(std::move(onClose), std::move(onSkip));
    isGnarletType = false;
    skipButton->GetNode().SetActive(useSkipButton);
    SetRewardContent(type, itemId, count);
    loadingPanel->SetActive(false);
    rewardPop->GetNode().SetActive(true);
    rewardPop->Play();
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Level_Up);
    ShowWithoutSound([this] { StartFx(); });
    if (owed) owed();
}

void UINewFind::SetRewardContent(RewardItemType type, const std::string& itemId, int count) {
    const std::string pieces = Format(Text(Words::TimesCount), {count});
    // Prefers the large picture, whose name is the icon's with "prize_" before it: "icon_star_05"
    // looks for "prize_icon_star_05". If the atlas is not there or lacks that name, the plain icon
    // name is used.
    auto show = [this](std::string_view icon, std::string no, std::string title, std::string_view name) {
        const auto& icons = Memory::Instance().IconAtlas;
        const std::string small(icon), large = "prize_" + small;
        rewardImage->SetSprite(icons, icons && icons->Find(large) ? large : small);
        SetTexts(std::move(no), std::move(title), std::string(name));
    };
    // Currency "1" is coins and "2" is stars. Any other currency shows its amount without a name
    // or picture; the image is still empty from Renew.
    if (type == RewardItemType::Currency) {
        if (itemId == "1")
            return show(UI_Sprite::Reward_Store_Coin, Text(Words::YouGotIt), std::to_string(count), Text(Words::Coins));
        if (itemId == "2")
            return show("icon_star_05", Text(Words::YouGotIt), std::to_string(count), Text(Words::Stars));
        return SetTexts(Text(Words::YouGotIt), std::to_string(count), "");
    }
    // An item without a row in its table does not return here but falls through to the present at
    // the end. The same holds for materials and seeds.
    if (type == RewardItemType::InventoryItem)
        if (DataRow item = Tables().InventoryItems[itemId])
            return show(item["icon"], Text(Words::YouGotIt), pieces, item["name"]);
    if (type == RewardItemType::MaterialItem)
        if (DataRow item = Tables().Materials[itemId]) {
            // A material has its texts the other way round: its name is in Object_info_no and the
            // "got it" line in Object_info_name. SetTexts has already arranged the card the usual
            // way, so the call after it swaps the two looks and puts the "got it" line first
            // again.
            show(item["icon"], std::string(item["name"]), pieces, Text(Words::YouGotIt));
            return ArrangeCard(*Object_info_name, *Object_info_no);
        }
    if (type == RewardItemType::Seed)
        if (DataRow seed = Tables().GetSeedByItemID(itemId))
            return show(seed["sprite"], Text(Words::YouGotIt), "", seed["name"]);
    // For whatever found no match above. Only the title has text, so SetTexts hides the other two
    // lines.
    show(UI_Sprite::ICON_Present, "", Text(Words::YouGotIt), "");
}

// --- Once it stands

void UINewFind::StartFx() {
    // The sparkle hides itself when it has played. The voice task is kept in voiceTask so that
    // closing or new content can stop it before it touches the window again.
    Object_Fx->GetNode().SetActive(true);
    Object_Fx->PlayWithCallback([this] { Object_Fx->GetNode().SetActive(false); });
    voiceTask = Start(CorSetVoiceAsset());
}

// The clip is looked at only after the wait, which gives its loading that much more time; one that
// arrives later is not played. For rewards other than creatures this is also the step that brings
// the close button.
Task UINewFind::CorSetVoiceAsset() {
    co_await Seconds(voiceDelay);
    closeButton->GetNode().SetScale(Vec2{1, 1});
    closeButton->GetNode().SetActive(true);
    if (voice_clip) SoundSystem::Instance().PlaySE_VoiceClip(voice_clip);
}

// The texts and picture to share are taken from the window as it stands. A hidden reward icon is
// passed on as true, and once the sharing calls back, CheckSNSResult is asked again to refresh the
// icon.
void UINewFind::OnClickShareTwitter() {
    auto shared =
        WhileOpen(this, [this] { shareRewardIcon->SetActive(!MainSystem::CheckSNSResult(gnarlet_type, gnarlet_id)); });
    UIControl::OpenShareSNS(gnarlet_type, std::to_string(gnarlet_id), Object_info_no->Text(), Object_info_title->Text(),
                            Object_info_name->Text(), gnarletImage->GetSprite(), !shareRewardIcon->Active(), true,
                            shared);
}

// --- The end

void UINewFind::Close() { CloseAnd(std::exchange(resultEventHandler, nullptr)); }

// Skipping drops the close callback, so what would have followed does not run.
void UINewFind::OnClickSkip() {
    resultEventHandler = nullptr;
    CloseAnd(std::exchange(skipEventHandler, nullptr));
}

// `then` is held by this call, so clearing both members does not lose it. It must run last: it may
// open this window again, and clearing the handlers after that would wipe the new ones. Stopping
// the voice task keeps a pending one from bringing back the close button.
void UINewFind::CloseAnd(Action then) {
    resultEventHandler = skipEventHandler = nullptr;
    voiceTask.Stop();
    Object_Fx->GetNode().SetActive(false);
    UIBasePanel::Close();
    if (then) then();
}

// Neither callback runs. The sprinkler flag is cleared before the base call, so that a Release
// that follows has nothing to report to the garden.
void UINewFind::ForceClose() {
    resultEventHandler = skipEventHandler = nullptr;
    isRunSprinkler = false; // its garden is being left
    UIBasePanel::ForceClose();
}

void UINewFind::OnClose() {
    closeButton->GetNode().SetActive(false);
    skipButton->GetNode().SetActive(false);
    UIBasePanel::OnClose();
    Release();
}

// Can be called twice in a row, as on closing and then in the next Renew: each flag is cleared
// while it is tested, so the second call does neither part again. The sprinkler flag is already
// false when PublicControl is called, so a find opened from there is not mixed up with this one.
void UINewFind::Release() {
    voiceTask.Stop();
    voice_clip.reset();
    if (std::exchange(isGnarletType, false)) {
        ResAssetManager::Instance().ClearGnarletSprite(std::string(getDB["sprite"]));
        ResAssetManager::Instance().ClearVoiceDetailList();
    }
    if (std::exchange(isRunSprinkler, false)) PublicControl::UseSprinkerFindNew();
}
