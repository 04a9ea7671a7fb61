/*
 * Sets up the title and leads through it in a fixed order. Created puts the pictures, click
 * handlers, version labels and voice toggle into their first state. Started begins the music and
 * the picture, then the chain of terms, notices and logo, in which each part calls the next when
 * it is finished or has nothing to show. UITitleGameStart sits on the same node: it writes to the
 * progress line here, and IsBusy asks it whether a start is under way.
 */
#include "startup/UITitleMain.h"

#include "assets/WebImageDownLoader.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/WebViewManager.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Layouts.h"
#include "garden/GardenSkinController.h"
#include "net/HttpRequester.h"
#include "startup/ClientVersion.h"
#include "startup/Openers.h"
#include "startup/TitlePicture.h"
#include "startup/UILogoSprite.h"
#include "startup/UINotice.h"
#include "startup/UITermsAgree.h"
#include "startup/UITitleGameStart.h"
#include "startup/Words.h"
#include "ui/WindowMoves.h"

template class engine::Kind<UITitleMain>;

// A static object, constructed as the program loads; it ties the scene's name to the layout built
// under its root.
static const engine::SceneEntry titleScene("2_title",
                                           [](Node& root) { engine::theLayouts.Build("UITitleMain", root); });

namespace {

const LocalDB& Data() { return Tables(); }

// A click that sounds, then opens the page that a setting names.
std::function<void()> PageOf(const char* setting) {
    // Captures the setting's name, not its value, so the address is read at the click. The pointer
    // has to outlive the button, as string literals do.
    return [setting] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        WebViewManager::OpenUrl(Setting(setting));
    };
}

} // namespace

void UITitleMain::Fields(FieldList& f) {
    f("loginButton", loginButton)("obj_bg", obj_bg)("friends", friends)("titleLogo", titleLogo);
    f("connectServer", connectServer)("connectServerText", connectServerText);
    f("connectServerGauge", connectServerGauge);
    f("ClientVersionObj", ClientVersionObj)("ContentVersionObj", ContentVersionObj);
    f("noticeButton", noticeButton)("communityButton", communityButton)("contactButton", contactButton);
    f("helpButton", helpButton)("startVoiceButton", startVoiceButton)("ToggleStartVoice", ToggleStartVoice);
    f("UserIllustPanel", UserIllustPanel)("UserIllustImage", UserIllustImage);
}

void UITitleMain::Created() {
    // Hidden by scale, so that both can grow into view once their picture is there.
    obj_bg->GetNode().SetScale(0);
    UserIllustPanel->SetScale(0);
    connectServer->SetActive(false);
    loginButton->OnClick([this] { OnClickLogin(); });
    startVoiceButton->OnClick([this] { OnClickStartVoiceOnOff(); });
    for (Button* button : communityButton) button->OnClick(PageOf("notice_site_url"));
    for (Button* button : helpButton) button->OnClick(PageOf("HelpURL"));
    for (Button* button : contactButton) button->OnClick([this] { OnClickContact(); });
    for (Button* button : noticeButton)
        button->OnClick([] {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            UIControl::Open_Notice();
        });

    UIControl::SetEnableSystem(true);
    theStage.background = Color(0, 0, 0);

    const Memory& memory = Memory::Instance();
    ClientVersionObj->SetText(Format(Text(Words::AppVersion), {ClientVersion()}));
    ContentVersionObj->SetText(Format(Text(Words::ContentVersion), {Setting("Version_contents")}));
    // The button stays for guests, and for players for whom OnClickLogin has stored
    // WANTS_OTHER_GARDEN. A missing key counts as false.
    if (memory.UserData.accountType != AccountType::GUEST && !Load::LoadBool(SaveKeyName::WANTS_OTHER_GARDEN, false))
        loginButton->GetNode().SetScale(0);

    // With "-" there are no voices to choose from: the button goes, and isStartVoice is false
    // whatever the device has saved.
    const bool speaks = Setting("title_start_voice") != "-";
    startVoiceButton->GetNode().SetActive(speaks);
    isStartVoice = speaks && MainSystem::Instance().LoadLocal_String(SaveKeyName::SET_START_VOICE).value_or("1") == "1";
    ToggleStartVoice->SetActive(isStartVoice);
}

void UITitleMain::Started() {
    TitlePicture::EndPreparing();
    const bool isDay = MainSystem::IsDay();
    PlayMusic();
    ShowPicture(isDay);

    for (Button* button : noticeButton) button->GetNode().SetActive(!Memory::Instance().ReviewMode);
    for (Button* button : communityButton) button->GetNode().SetActive(Setting("notice_site_open") != "0");

    if (!UITermsAgree::IsAgreed())
        UIControl::Open_TermsAgree(false, Bound(this, [this] { CheckNotice(); }));
    else
        CheckNotice();
}

void UITitleMain::PlayMusic() {
    const AudioClips& clips = Memory::Instance().Asset_TitleSound;
    const auto own = clips.find(Setting("title_bgm"));
    if (own != clips.end()) return SoundSystem::Instance().PlayBGM_Main(own->second);
    SoundSystem::Instance().PlayBGM_Garden();
}

void UITitleMain::ShowPicture(bool isDay) {
    constexpr int illustEnd = 1000;
    const int illust = Load::LoadInt(SaveKeyName::SET_TITLE_ILLUST);
    // 1 to 999 load an illustration and return. 0, negative numbers and 1000 or more fall through
    // to the garden's background.
    if (illust > 0 && illust < illustEnd) {
        const std::string file = std::string(Data().GetIllustData(std::to_string(illust))["file_name"]) + ".png";
        // The random number makes the address differ from one load to the next, the usual way past
        // caches on the network, while the file name given to LoadCache stays the same.
        const std::string url =
            Memory::Instance().serverUrl_Illust + file + "?RKey=" + std::to_string(theRandom.Int(0, 99'999));
        return PublicManager::Instance().m_WebImageLoader->LoadCache(
            file, url, Bound(this, [this](const SpritePtr& picture) { OnCompleteLoadTexture(picture); }));
    }
    // The garden that every player begins with is the valley that is painted here already.
    const std::string skin = MainSystem::Instance().LoadTitleBackground(isDay);
    // Nothing to load: obj_bg keeps its scale of 0, and the painted valley shows.
    if (skin == "0" || skin == PublicManager::skinDefaultData.GetSkinDefaultDataID(SkinType::GardenBG)) return;
    PublicManager::Instance().skinController->UpdateSkin_GardenBackground(
        skin, isDay, true, Bound(this, [this](const SpritePtr& picture) {
            if (!picture) return;
            obj_bg->SetSprite(picture);
            engine::TweenScale(obj_bg->GetNode(), {1, 1}, WindowMoves::tweenTime);
        }));
}

void UITitleMain::OnCompleteLoadTexture(const SpritePtr& picture) {
    // A failed load gives up the panel, and the friends stay on show. The garden's background
    // isn't tried in its place.
    if (!picture) return UserIllustPanel->Destroy();
    UserIllustImage->SetSprite(picture);
    friends->SetActive(false);
    // frame is what the panel measures beyond the image. The smaller ratio keeps the whole picture
    // inside the room: a room of 600 by 400 and a picture of 1200 by 1000 give min(0.5, 0.4) =
    // 0.4, so the panel becomes 480 by 400 plus frame.
    const Vec2 room = UserIllustImage->GetNode().Size(), frame = UserIllustPanel->Size() - room;
    const float fit = std::min(room.x / picture->size.x, room.y / picture->size.y);
    UserIllustPanel->SetSize(picture->size * fit + frame);
    WindowMoves::ShowWin_Scale(*UserIllustPanel);
}

// --- News, then the name of the game. Whatever fails on the way, the name appears.

void UITitleMain::CheckNotice() {
    if (Memory::Instance().ReviewMode) return StartTitleSequence();
    // The bool isn't looked at; the notices alone decide, and empty ones lead straight to the
    // logo.
    NoticeLoader::Instance().GetNoticeData(
        Bound(this, [this](bool, const NoticeLoader::Notices& notices) { OnNoticeDataLoadComplete(notices); }));
}

bool UITitleMain::IsBusy() const {
    return GetNode().Get<UITitleGameStart>()->IsUnderWay() || Memory::Instance().UIStack.Peek();
}

void UITitleMain::OnNoticeDataLoadComplete(const NoticeLoader::Notices& notices) {
    // IsBusy is asked here, after the notices have come, because the player may have clicked while
    // they were loading.
    if (notices.IsEmpty() || UINotice::IsDoneForToday(notices.noticeVersion) || IsBusy()) return StartTitleSequence();
    UIBasePanel::Create<UINotice>().Show(notices, false, Bound(this, [this] { StartTitleSequence(); }));
}

void UITitleMain::StartTitleSequence() {
    titleLogo->StartTitleLogo();
    // exchange reads the wish and clears it in one step, so one request for a login opens the
    // window once and not at each return to the title.
    if (std::exchange(HttpRequester::wantsLogin, false)) UIControl::Open_AccountMain(Scenes::Title);
}

// --- The line of the start

void UITitleMain::ShowDownloadData(int no, int max, int txt) {
    connectServer->SetActive(true);
    connectServerText->SetText(Format(Text(txt), {no, max}));
    // The casts keep the fraction, and max(1, max) keeps a maximum of 0 from dividing by zero.
    // Step 3 of 12 fills the gauge to 0.25.
    connectServerGauge->Set(static_cast<float>(no) / static_cast<float>(std::max(1, max)));
}

void UITitleMain::HideDownloadData() { connectServer->SetActive(false); }

// --- Buttons

// The keys on the device are the only way into a guest's garden, and another player's take their place.
void UITitleMain::OnClickLogin() {
    const bool wouldLose =
        MainSystem::Instance().CheckUUID() && Memory::Instance().UserData.accountType == AccountType::GUEST;
    if (!wouldLose) return UIControl::Open_AccountMain(Scenes::Title, nullptr);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Alert);
    UIControl::ConfirmTypeTwoBtn(Text(Words::GardenHasNoID), Text(Words::GiveItAnID), Text(Words::LogInAnyway),
                                 [](ConfirmList answer) {
                                     if (answer == ConfirmList::Result1) {
                                         // The button stays for him, whenever he goes on.
                                         Save::SaveBool(SaveKeyName::WANTS_OTHER_GARDEN, true);
                                         // Giving the garden an ID opens the window with
                                         // Scenes::Menu; logging in anyway opens it with
                                         // Scenes::Title, as for a player who wasn't asked. Other
                                         // answers do nothing.
                                         UIControl::Open_AccountMain(Scenes::Menu, nullptr);
                                     }
                                     if (answer == ConfirmList::Result2)
                                         UIControl::Open_AccountMain(Scenes::Title, nullptr);
                                 });
}

void UITitleMain::OnClickContact() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    MainSystem::ContactUS(Setting("question_send_url"), false);
}

void UITitleMain::OnClickStartVoiceOnOff() {
    isStartVoice = !isStartVoice;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    ToggleStartVoice->SetActive(isStartVoice);
    // Saved at once: PlayStartVoice reads the saved value, not isStartVoice, so the change counts
    // for the very next start.
    MainSystem::Instance().SaveLocal_String(SaveKeyName::SET_START_VOICE, isStartVoice ? "1" : "0");
}
