/*
 * Shows the trip under way: the party walking, the time left and the ways to end it. Show reads
 * the running trip into vezezuDB and vezezuGnarletList, Load waits for pictures and sounds, and
 * ShowParty puts the scene up. From then on CorExplorerTimeShow renews time and buttons every
 * second. Coming home, in time or for stars, passes through OnClickExploreComplete and
 * OnCompleteExplore, giving up through CancelExplore, and both leave by BackToMap. Figures in
 * characterList and members in vezezuGnarletList share their index, which selected holds for the
 * one last clicked.
 */
#include "explore/UIVezezuExplore.h"

#include "assets/GnarVoiceAssetManager.h"
#include "assets/GnarletMoves.h"
#include "assets/ResAssetManager.h"
#include "collection/Openers.h"
#include "core/Answer.h"
#include "core/GameSystem.h"
#include "core/LocalSaveDataSystem.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Vezezu.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "core/rules/EarlyEnd.h"
#include "explore/Openers.h"
#include "explore/UIVezezuExploreWidget.h"
#include "explore/UIWobrinVezezu.h"
#include "explore/VezezuExploreCharacter.h"
#include "explore/VezezuTickets.h"
#include "explore/Words.h"
#include "garden/EffectControl.h"
#include "net/FriendServerBridge.h"
#include "net/ServerBridges.h"
#include "net/VezezuServerBridge.h"
#include "rewards/Openers.h"
#include "rewards/StarRatingSystem.h"
#include "ui/ShowRows.h"
#include "ui/UIGnarletIcon.h"
#include "ui/WindowMoves.h"

template class engine::Kind<UIVezezuExplore>;
void UIControl::Open_VezezuExplore() { UIBaseScene::Create<UIVezezuExplore>().Show(); }

namespace {

// Used for loading and for showing alike, so that the clips are looked for in the very bundle that
// was loaded.
GnarletMoves MovesOf(const VezezuParty::VezezuGnarlet& member) {
    return GnarletMoves::Of(member.user_gnar_data.gnarType, member.user_gnar_data.gnarData);
}

} // namespace

void UIVezezuExplore::Fields(FieldList& f) {
    UIBaseScene::Fields(f);
    f("vezezuBGImage", vezezuBGImage)("characterList", characterList)("showMapButton", showMapButton);
    f("completeExploreButton", completeExploreButton)("cancelExploreButton", cancelExploreButton);
    f("reduceByItemButton", reduceByItemButton)("immediateCompleteExploreButton", immediateCompleteExploreButton);
    f("Main_Label_TitleText", Main_Label_TitleText)("Main_Label_RewardText", Main_Label_RewardText);
    f("Main_Label_RestTime", Main_Label_RestTime)("Main_Label_DisableCanceling", Main_Label_DisableCanceling);
    f("text_ReduceTimeByItems", text_ReduceTimeByItems)("sprite_ReduceTimeByItems", sprite_ReduceTimeByItems);
    f("FriendInfo", FriendInfo)("FriendInfo_AvataIcon", FriendInfo_AvataIcon);
    f("FriendInfo_GnarCount", FriendInfo_GnarCount);
    f("FriendInfo_IllustCount", FriendInfo_IllustCount)("FriendInfo_UserName", FriendInfo_UserName);
    f("FriendInfo_UserComment", FriendInfo_UserComment)("FriendInfo_InfoText", FriendInfo_InfoText);
    f("friendRequestButton", friendRequestButton)("closeFriendInfoButton", closeFriendInfoButton);
    f("theWobrin", theWobrin)("restTime", restTime);
}

void UIVezezuExplore::Created() {
    UIBaseScene::Created();
    for (size_t i = 0; i < characterList.size(); ++i)
        characterList[i]->Init(static_cast<int>(i), [this](int number) { OnClickCharacter(number); });
    showMapButton->OnClick([this] { OnClickShowMap(); });
    // At the end of the time the trip is completed for 0 stars; the early end sends the same
    // request with its price.
    completeExploreButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        OnClickExploreComplete(0);
    });
    immediateCompleteExploreButton->OnClick([this] { OnClickExploreImmediateComplete(); });
    cancelExploreButton->OnClick([this] { OnClickCancelExplore(); });
    reduceByItemButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        VezezuTickets::Use(Bound(this, &UIVezezuExplore::ShowReduceTimeEffect));
    });
    friendRequestButton->OnClick([this] { OnClickRequestFriend(); });
    closeFriendInfoButton->OnClick([this] { OnClickCloseFriendInfo(); });
}

// --- What has to be there before it shows

void UIVezezuExplore::Show() {
    const Memory& memory = Memory::Instance();
    const GetRunningExploreResult_v2& trip = Trip().ExploreState();
    // The main music falls silent at once, while that of the exploration starts in Load, after the
    // landscape has come.
    SoundSystem::Instance().SetVolume(memory.MainBGM_Chanel, SoundSystem::silent, 0);
    // The order counts: the party is made from trip and row together, and ShowTitle reads both.
    // The row can turn out empty, which ShowTitle and Load provide for.
    vezezuDB = Tables().VezezuData.VezezuListWithID[std::to_string(trip.explore_id)];
    vezezuGnarletList = VezezuParty::Of(trip, vezezuDB);
    ClearFocus();
    FriendInfo->SetActive(false);
    ShowTitle();
    // Ends the load or the clock of an earlier Show; otherwise two clocks would go on side by
    // side.
    StopTasks();
    Start(Load());
}

Task UIVezezuExplore::Load() {
    const Cover cover;
    ResAssetManager& assets = ResAssetManager::Instance();
    Answer<SpritePtr> landscape;
    // Without a row the landscape is number 1, "story_bg_1", so there is a picture to ask for in
    // any case.
    assets.LoadStoryBGAsset(Format("story_bg_{0}", {vezezuDB ? vezezuDB.Int("vezezu_bg_no") : 1}), landscape);
    vezezuBGImage->SetSprite(co_await landscape);
    SoundSystem::Instance().PlayBGM_ID(SoundSystem::Explore);
    // Only members that have a figure need clips. The answers are awaited but not kept, because
    // ShowParty gets each bundle by name from ResAssetManager.
    for (size_t i = 0; i < std::min(vezezuGnarletList.size(), characterList.size()); ++i) {
        Answer<ResAssetManager::BundlePtr> moves;
        assets.LoadGnarletAniClipAsset(MovesOf(vezezuGnarletList[i]).bundle, moves);
        co_await moves;
    }
    // The creatures' small voices go where the sounds are played from.
    for (const auto& member : vezezuGnarletList) {
        const std::string pack = member.user_gnar_data.gnarData["voice_dot_asset"];
        // In these tables "-" stands for nothing, here for a creature without a pack of voices.
        if (pack == "-") continue;
        Answer<GnarVoiceAssetManager::BundlePtr> voices;
        GnarVoiceAssetManager::Instance().LoadGnarletVoiceDotAsset(pack + ".vbdl", voices);
        // try_emplace leaves a clip that is already there under its name, so neither a second
        // visit nor two members with the same pack replace anything. If a pack does not come, the
        // scene still shows, without those voices.
        if (const auto loaded = co_await voices)
            for (const auto& [name, clip] : loaded->Sounds()) Memory::Instance().VoiceDot.try_emplace(name, clip);
    }
    ShowParty();
    Start(CorExplorerTimeShow());
}

void UIVezezuExplore::ShowTitle() {
    if (!vezezuDB) { // gone from the tables since they left
        Main_Label_TitleText->SetText(Text(Words::OnTheWay));
        return Main_Label_RewardText->SetText("");
    }
    const Memory& memory = Memory::Instance();
    // go_gnar_type tells who leads. For Avata the text names the player by nickname, otherwise the
    // first of the party, which must then have at least one member.
    const bool isAvata = QorExtensions::ToGnartype(vezezuDB["go_gnar_type"]) == GnarType::Avata;
    const std::string walker = isAvata ? MainSystem::UnEscapeURL(memory.UserData.nickname)
                                       : MainSystem::GnarletName(vezezuGnarletList[0].user_gnar_data.gnarData);
    const DataRow area = Tables().VezezuData.VezezuMapData[vezezuDB["area_id"]];
    Main_Label_TitleText->SetText(vezezuDB["name"]);
    Main_Label_RewardText->SetText(Format(Text(Words::WalkingIn), {walker, area["area_name"]}));
}

void UIVezezuExplore::ShowParty() {
    // The base's Show, since the one of this class would begin loading again.
    UIBaseScene::Show();
    mainPanel->SetActive(true);
    // Side by side with a step between them, and every second one nearer, so that nobody is hidden behind the others.
    constexpr float step = 0.1f;
    // The first half of the party, rounded up, takes the even places and the rest the gaps
    // between. With five members farther is 3 and part is 0.2: members 0, 1 and 2 get places 0, 2
    // and 4, members 3 and 4 get places 1 and 3. Member 3 has the strip from 0.2 to 0.4 and walks
    // from 0.25 to 0.35, as half a step is left free at either end.
    const size_t count = vezezuGnarletList.size(), farther = (count + 1) / 2;
    const float part = 1 / static_cast<float>(count);
    ShowRows(characterList, vezezuGnarletList, [=](VezezuExploreCharacter& character, const auto& member, size_t at) {
        const auto& [bundle, clip] = MovesOf(member);
        const size_t place = at < farther ? 2 * at : 2 * (at - farther) + 1;
        const float from = static_cast<float>(place) * part;
        character.SetWay(from + step / 2, from + part - step / 2);
        character.SetSpriteAnimation(clip + "_2", clip + "_1", clip + "_3",
                                     ResAssetManager::Instance().GetCharaAniClip(bundle));
    });
    theWobrin->Show(Bound(this, &UIVezezuExplore::ShowReduceTimeEffect));
}

void UIVezezuExplore::OnClose() {
    SoundSystem::Instance().PlayBGM_ResumeMain();
    for (VezezuExploreCharacter* character : characterList) character->Stop();
    // The empty sprite takes the landscape out of the image, so that the closed scene no longer
    // shows or needs it.
    vezezuBGImage->SetSprite(SpritePtr());
    UIBaseScene::OnClose();
}

// --- The time, and what it allows

Task UIVezezuExplore::CorExplorerTimeShow() {
    // The loop has no end of its own and runs until the scene's tasks are stopped. The wait comes
    // last, so time and buttons are right from the first turn on.
    for (;;) {
        Main_Label_RestTime->SetText(Trip().GetLeftExploreTimeText());
        ShowButtons();
        co_await RealSeconds(1);
    }
}

// Works in three stretches. With 5 seconds or more left, the trip can be ended for stars, given up
// or hurried, as far as event and tickets allow. From 4 down to 1 only the time and the way to the
// map remain. Below 1 the button for completing takes their place. Trips of an event cannot be
// given up, and a label says so instead of the button.
void UIVezezuExplore::ShowButtons() {
    constexpr int almostThere = 5; // seconds
    const int left = Trip().GetLeftTotalExploreTime();
    const bool walking = left >= almostThere;
    const bool ofEvent = Trip().IsOfEvent();
    // Replaces the line about who is walking where, which ShowTitle has put there.
    if (left < 1) Main_Label_RewardText->SetText(Text(Words::WeAreBack));
    restTime->SetActive(left >= 1);
    completeExploreButton->GetNode().SetActive(left < 1);
    showMapButton->GetNode().SetActive(left >= 1);
    immediateCompleteExploreButton->GetNode().SetActive(walking);
    cancelExploreButton->GetNode().SetActive(walking && !ofEvent);
    reduceByItemButton->GetNode().SetActive(walking && VezezuTickets::MayHurry());
    Main_Label_DisableCanceling->SetActive(walking && ofEvent);
}

void UIVezezuExplore::ShowTickets() {
    sprite_ReduceTimeByItems->SetSprite(VezezuTickets::Icon());
    text_ReduceTimeByItems->SetText(std::to_string(MainSystem::GetItemHaveCount(VezezuTickets::ItemID())));
}

// Handler for the ticket button and for theWobrin alike; the effect appears where the time is
// written.
void UIVezezuExplore::ShowReduceTimeEffect() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Item_Use);
    EffectControl::Instance().Fx_ReduceTimeItem(Main_Label_RestTime->GetNode().WorldPosition());
}

// --- Home again

void UIVezezuExplore::OnClickExploreComplete(int stars) {
    // The stars are the price of an early end, 0 when the time is up. The reply goes on to
    // OnCompleteExplore, while the second handler leads to the map and looks there for a trip
    // still running.
    ServerBridges::vezezu.ExploreComplete(Trip().ExploreState(), vezezuDB, std::to_string(stars),
                                          Awaited(Bound(this, &UIVezezuExplore::OnCompleteExplore)),
                                          Bound(this, &UIVezezuExplore::ShowMap));
}

void UIVezezuExplore::OnClickExploreImmediateComplete() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // The price is worked out once, and the sum the player agrees to is the one that is sent,
    // however long the question stays open.
    const int price = EarlyEnd::TripPrice(Trip().GetLeftTotalExploreTime(), SettingInt("vezezu_complete_price"));
    // The time can run out between two turns of the clock, with this button still showing. There
    // is nothing left to pay for then, and the next turn brings the button that completes the trip
    // for nothing.
    if (Trip().GetLeftTotalExploreTime() <= 0) return;
    UIControl::ConfirmPrice(Text(Words::AskForShortcut), Text(Words::OK), {CurrnecyType::Star, price},
                            Bound(this, [this, price] { OnClickExploreComplete(price); }));
}

void UIVezezuExplore::OnCompleteExplore(const RequestCompleteExploreResult& reply) {
    const auto type = static_cast<RewardItemType>(reply.reward_item_type);
    const int id = reply.reward_item_id, count = reply.reward_item_count;
    // Every part brings its own line break in front, so the text fits into the message whether it
    // stays empty or grows to several lines. A kind of reward that none of the branches knows adds
    // nothing.
    std::string reward;
    if (type == RewardItemType::Currency) {
        // Only two currencies are told apart: whatever is not stars is called coins.
        const bool stars = id == Number(CurrnecyType::Star);
        reward = '\n' + Format(Text(stars ? Words::StarsFromTrip : Words::CoinsFromTrip), {count});
    } else if (type == RewardItemType::InventoryItem) {
        reward = '\n' + Format(Text(Words::ItemsFromTrip), {MainSystem::GetRewardItemName(type, id), count});
    } else if (type >= RewardItemType::GnarletNormal && type <= RewardItemType::GnarletMix) {
        // The test above takes every type from GnarletNormal to GnarletMix for a creature, so the
        // enum has to keep these together with nothing else in between. The creature also gets a
        // window of its own, besides its line in the message.
        const DataRow creature = Tables().GetGnarletData(type, id);
        UIControl::Open_NewFindReward(type, std::to_string(id), count);
        reward = '\n' + Format(Text(Words::CreatureFromTrip),
                               {std::string(creature["character_title"]), std::string(creature["character_name"])});
    }
    if (vezezuDB["reward_story"] != "-") reward += '\n' + Text(Words::StoryOpened);
    const bool first = reply.explored_count == 1; // later walks find the same picture
    if (first && vezezuDB["reward_illust"] != "-") reward += '\n' + Text(Words::PictureFound);
    UIControl::ConfirmWithCompleteSound(Format(Text(Words::HomeSafe), {reward}), Text(Words::OK),
                                        Bound(this, [this](bool) {
                                            // The answer itself does not matter, as the trip is
                                            // over either way. The map is opened first, and story
                                            // or picture come after it.
                                            BackToMap();
                                            ShowFinds();
                                        }));
}

// The story that the exploration tells, with the picture that belongs to it.
void UIVezezuExplore::ShowFinds() {
    const std::string illust = vezezuDB["reward_illust"];
    // Stays empty without a picture, so the check for a rating is tied to trips that have one, as
    // is the count raised below.
    Action seenAll;
    if (illust != "-") {
        LocalSaveDataSystem& seen = LocalSaveDataSystem::Instance();
        seen.SetIllustGetCountAfterInstall(seen.IllustGetCountAfterInstall() + 1);
        seenAll = [] { StarRatingSystem::Instance().CheckReviewRating(); };
    }
    // A story takes its picture along into the same window, and the flag says whether there is
    // one. A picture without a story opens by itself, and with "-" for both nothing opens.
    if (vezezuDB["reward_story"] != "-")
        UIControl::Open_Story(vezezuDB.Int("reward_story"), QorExtensions::ToInt(illust), illust != "-", seenAll);
    else if (illust != "-")
        UIControl::Open_IllustDetail(illust, true, seenAll);
}

void UIVezezuExplore::OnClickCancelExplore() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    const GetRunningExploreResult_v2& trip = Trip().ExploreState();
    const int percent = SettingInt("vezezu_return_rate");
    // Chooses between three questions. Nothing comes back if nothing was paid or the rate is 0, a
    // rate of 100 returns the whole fare, and any other is named, such as 50 percent. The coins
    // and stars to return are worked out at the same moment and from the same rate, so the request
    // fits what the question said.
    const bool nothing = (trip.use_money == 0 && trip.use_star == 0) || percent == 0;
    const std::string question = nothing          ? Text(Words::AskToGiveUpTrip)
                                 : percent == 100 ? Text(Words::AskToGiveUpForWholeFare)
                                                  : Format(Text(Words::AskToGiveUpForPartOfFare), {percent});
    // They may come home while he thinks it over, and keep what they have found.
    UIControl::Confirm(question, Text(Words::OK),
                       Bound(this, [this, coins = EarlyEnd::FareBack(trip.use_money, percent),
                                    stars = EarlyEnd::FareBack(trip.use_star, percent)](bool confirmed) {
                           if (confirmed && Trip().GetLeftTotalExploreTime() > 0) CancelExplore(coins, stars);
                       }));
}

// The sums are those fixed when the question was put; which trip it is gets read afresh from the
// state.
void UIVezezuExplore::CancelExplore(int coins, int stars) {
    const GetRunningExploreResult_v2& trip = Trip().ExploreState();
    ServerBridges::vezezu.CancelExplore(std::to_string(trip.explore_id), trip.explred_count, coins, stars,
                                        Awaited(Bound(this,
                                                      [this] {
                                                          BackToMap();
                                                          Say(Words::CameHome, SoundIndex::Success);
                                                      })),
                                        Bound(this, &UIVezezuExplore::ShowMap));
}

void UIVezezuExplore::BackToMap() {
    Close();
    UIControl::Open_VezezuMap();
}

void UIVezezuExplore::OnClickShowMap() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    ShowMap();
}

// Unlike BackToMap alone, this lets the widget look for a running trip once the map is open. It
// serves those who leave while the party walks on, and is the second handler for completing and
// giving up.
void UIVezezuExplore::ShowMap() {
    BackToMap();
    UIVezezuExploreWidget::CheckExploreRunning();
}

// --- One of the party

void UIVezezuExplore::OnClickCharacter(int number) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Kept because the answers to a friend request come later and find the member through it.
    selected = static_cast<size_t>(number);
    const auto& member = vezezuGnarletList[selected];
    const DataRow creature = member.user_gnar_data.gnarData;
    if (creature["voice_dot"] != "-") SoundSystem::Instance().PlaySE_VoiceDot(creature["voice_dot"]);
    FriendInfo_GnarCount->SetText(std::to_string(member.user_gnar_count));
    FriendInfo_IllustCount->SetText(std::to_string(member.user_illust_count));
    FriendInfo_UserName->SetText(MainSystem::UnEscapeURL(member.user_nick));
    FriendInfo_UserComment->SetText(MainSystem::GnarletName(creature));
    // The focus is taken from all figures before one gets it, so there are never two.
    ClearFocus();
    characterList[selected]->ShowFocus(true);
    ShowRequest(member);
    FriendInfo_AvataIcon->SetIcon(WebResourceType::GnarletIcon, creature["sprite"]);
    FriendInfo->SetActive(true);
    // Set to 0 before it grows, which also makes the panel open afresh when it was showing another
    // member already.
    FriendInfo->SetScale(0);
    WindowMoves::ShowWin_Scale(*FriendInfo);
}

// Being the player's own comes before the question of friendship, so the button appears only for
// members who are neither. OnPartyKnown calls this again when the flags may have changed.
void UIVezezuExplore::ShowRequest(const VezezuParty::VezezuGnarlet& member) {
    const bool stranger = !member.is_player && !member.user_is_friend;
    friendRequestButton->GetNode().SetActive(stranger);
    FriendInfo_InfoText->SetText(Text(member.is_player ? Words::YourOwnExplorer
                                      : stranger       ? Words::NotYourFriendYet
                                                       : Words::FriendCameAlong));
}

void UIVezezuExplore::OnClickRequestFriend() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // The reply to the request is not looked at here. The running trip is read again afterwards,
    // and whether they are friends now is taken from there.
    auto asked = [this] {
        ServerBridges::vezezu.GetRunningExploreState(Awaited(Bound(this, &UIVezezuExplore::OnPartyKnown)), {});
    };
    ServerBridges::friend_.RequestFriend(vezezuGnarletList[selected].user_key, Awaited(Bound(this, asked)));
}

// Some are friends as soon as they are asked. The party stays the one that walks there, whoever has left the game.
void UIVezezuExplore::OnPartyKnown(const GetRunningExploreResult_v2& trip) {
    if (trip.result != ErrorNumber::Success) return;
    // Members are matched by user_key and only the friend flag is taken over. Those missing from
    // the new reply keep their old flag and their place, so selected and the figures still fit the
    // list.
    for (const auto& now : VezezuParty::Of(trip, vezezuDB))
        for (auto& member : vezezuGnarletList)
            if (member.user_key == now.user_key) member.user_is_friend = now.user_is_friend;
    // Shows whoever is selected by now, which may be another than the one who was asked.
    ShowRequest(vezezuGnarletList[selected]);
}

void UIVezezuExplore::OnClickCloseFriendInfo() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Cancel);
    ClearFocus();
    WindowMoves::CloseWin_Scale(*FriendInfo);
}

void UIVezezuExplore::ClearFocus() {
    for (VezezuExploreCharacter* character : characterList) character->ShowFocus(false);
}
