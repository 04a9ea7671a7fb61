/*
 * Runs the opening scene as one chain of awaited tasks that begins in Boot. The settings go into
 * Memory first; then come the questions, the film, the fading logo and the next scene, each
 * waiting for the one before. The windows and the fade report back through Answer objects. Flags
 * in the local store remember which questions are done with.
 */
#include "startup/AppConfigration.h"

#include "core/Answer.h"
#include "core/LocalStore.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/data/QorExtensions.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Layouts.h"
#include "startup/TitlePicture.h"
#include "startup/UICameraFrame.h"
#include "startup/VideoLaunching.h"
#include "ui/ColorAnimationSprite.h"
#include "ui/SceneLoadManager.h"
#include "ui/UIControl.h"

template class engine::Kind<AppConfigration>;

static const engine::SceneEntry bootScene("0_boot",
                                          [](Node& root) { engine::theLayouts.Build("AppConfigration", root); });

namespace {
// In seconds, one after the other: the logo begins to fade when the film has had its 2, and the
// next scene is loaded after 2 more.
constexpr float filmTime = 2, fadeTime = 2;

// Of the next two scenes: the valley, who lives there, and the plants that grow while things load.
void PreparePictures() {
    for (const char* layer : {"title_sky", "title_hills", "title_meadow"}) TitlePicture::Prepare({layer}, true);
    std::vector<std::string> plants, friends{"title_wobrin"};
    // Five pictures for each of three plants, numbered 0 to 4, which makes 15 names such as
    // "start_rare_3".
    for (const char* plant : {"start_normal_", "start_rare_", "start_special_"})
        for (int grown = 0; grown < 5; ++grown) plants.push_back(plant + std::to_string(grown));
    for (int i = 1; i <= 6; ++i) friends.push_back("title_friend_" + std::to_string(i));
    TitlePicture::Prepare(plants);
    TitlePicture::Prepare(friends);
}
} // namespace

void AppConfigration::Fields(FieldList& f) {
    // The name is given twice because two components are wanted under it: the image and the
    // animation that fades it.
    f("developerLogo", developerLogo)("developerLogo", logoFade)("film", film);
}

Task AppConfigration::Boot() {
    const GameConfigData& config = PublicManager::configData;
    UIControl::SetEnableSystem(false);
    engine::theLog.shown = config.ShowLog;
    Memory& memory = Memory::Instance();
    memory.UseConfiguration(config);
    // A device on which no volume was saved yet starts with "1".
    memory.VolumeSE =
        QorExtensions::ToSingle(MainSystem::Instance().LoadLocal_String(SaveKeyName::SET_SE_VOLUME).value_or("1"));
    co_await EndOfFrame();

    Task questions = AskOnce();
    co_await questions;

    film->StartPublisherCI();
    // Comes after the start of the film and before the wait, so that this work falls into the time
    // of the film and not into the scenes that need the pictures.
    PreparePictures();
    co_await Seconds(filmTime);
    UICameraFrame::SetActiveDevelopmentSymbol(memory.GameMode == GameMode::T &&
                                              Load::LoadBool("DevelopmentPath", false));
    Answer<> faded;
    logoFade->StartAnimation(*developerLogo, developerLogo->color, Color(), fadeTime, faded);
    co_await faded;
    SceneLoadManager::Instance().LoadScene("1_update");
}

// Once on each device, before the valley that waits.
Task AppConfigration::AskOnce() {
    MainSystem& system = MainSystem::Instance();
    // Each question has its own flag: a game that was closed between the two windows asks only the
    // second one next time.
    const bool isTold = system.LoadLocal_String(SaveKeyName::SET_PERMISSION_INFO, "0") != "0";
    const bool isAsked = system.LoadLocal_String(SaveKeyName::SET_VOICE_INIT, "0") != "0";
    if (isTold && isAsked) co_return;
    Node& valley = engine::theLayouts.Build("widgets/TitleBackdrop", GetNode());
    if (!isTold) {
        Task permission = ShowPermissionInfo();
        co_await permission;
    }
    if (!isAsked) {
        Task voice = WarningVoicePlay();
        co_await voice;
    }
    // Nobody waits for this fade, so Boot goes on while it runs. The Ref notices when the valley
    // has gone in the meantime, for instance with its scene.
    TweenAlpha(valley, 0, 0.6f).Then([gone = Ref<Node>(&valley)] {
        if (gone) gone->Destroy();
    });
}

Task AppConfigration::ShowPermissionInfo() {
    Answer<> closed;
    UIControl::PermissionInfo(closed);
    co_await closed;
    // Written only after the window was closed: whoever quits while it is open sees it again.
    MainSystem::Instance().SaveLocal_String(SaveKeyName::SET_PERMISSION_INFO, "1");
}

Task AppConfigration::WarningVoicePlay() {
    const GameConfigData& config = PublicManager::configData;
    Answer<ConfirmList> choice;
    UIControl::ConfirmTypeTwoBtn(QorExtensions::ToReplaceNewline(config.warningVoicePlayText),
                                 config.warningVoicePlayOff, config.warningVoicePlayOn, choice, ConfirmList::Result2);
    const ConfirmList answer = co_await choice;
    float& volume = Memory::Instance().VolumeVOICE;
    // Result1 silences the voices and Result2 turns them on. After any other answer the volume
    // stays as it was, and that value is saved below.
    if (answer == ConfirmList::Result1) volume = 0;
    if (answer == ConfirmList::Result2) volume = 1;
    MainSystem& system = MainSystem::Instance();
    system.SaveLocal_String(SaveKeyName::SET_VOICE_VOLUME, volume);
    // The flag comes after the volume, so the question never counts as asked before its answer is
    // stored.
    system.SaveLocal_String(SaveKeyName::SET_VOICE_INIT, 1);
}
