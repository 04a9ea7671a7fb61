/*
 * Lets the player start a story with or without its voices, and fetches, loads, renews or deletes
 * the voice pack. Show first drops what the former story left, then CheckVoiceFile decides which
 * buttons stand and calls `checked`. Starting with voices runs through UpdateStart_VoiceFiles,
 * DownloadAsset and LoadVoiceAsset to `ready`; a story with built-in voices or none skips the
 * download. The clips go to Memory's VoiceStory, which Unload empties. Answers that come late pass
 * through WhileOpen, which goes by `opening`.
 */
#include "collection/UIStoryTitle.h"

#include "assets/AssetBundleLoader.h"
#include "collection/Words.h"
#include "core/MainSystem.h"
#include "core/QorDataAssetManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "startup/AssetbundleDownloadControl.h"
#include "startup/LoadingStatusBar.h"
#include "startup/LocalFileChecker.h"
#include "ui/UIBasePanel.h"
#include "ui/UIControl.h"

template class engine::Kind<UIStoryTitle>;

void UIStoryTitle::Fields(FieldList& f) {
    f("titleText", titleText)("sizeText", sizeText)("startButton", startButton)("downButton", downButton);
    f("notDownButton", notDownButton)("reDownButton", reDownButton)("deleteButton", deleteButton);
    f("voicePanel", voicePanel)("progressBar", progressBar);
}

void UIStoryTitle::Created() {
    startButton->OnClick([this] { OnClickAleadyDownAsset(); });
    // A refusal is passed on as well: UpdateStart_VoiceFiles then checks the file anew and puts
    // the choices back.
    downButton->OnClick([this] { AskForDownload([this](bool wanted) { UpdateStart_VoiceFiles(wanted); }); });
    notDownButton->OnClick([this] { OnClickNotDownAsset(); });
    reDownButton->OnClick([this] { OnClickReDownloadAsset(); });
    deleteButton->OnClick([this] { OnClickDeleteAsset(); });
}

void UIStoryTitle::Show(const DataRow& row, const std::string& title, Action onChecked, Action onReady,
                        Action onFailed) {
    // Comes before the new story and callbacks are stored, so that answers meant for the former
    // story can't reach them.
    Unload();
    story = row;
    checked = std::move(onChecked);
    ready = std::move(onReady);
    failed = std::move(onFailed);
    titleText->SetText(title);
    HideStartButton();
    CheckVoiceFile();
}

void UIStoryTitle::Unload() {
    ++opening;
    Memory& memory = Memory::Instance();
    memory.VoicePlayState = false;
    // The clips are let go before the bundle they came from is unloaded.
    memory.VoiceStory.clear();
    if (storyVoiceAssetbundle) storyVoiceAssetbundle->Unload();
    storyVoiceAssetbundle.reset();
}

std::string UIStoryTitle::VoiceFile(const char* extension) const {
    return std::string(story["voice_asset"]) + extension;
}

// --- What the player can choose

void UIStoryTitle::CheckVoiceFile() {
    // Only a story with a pack of its own needs the file check. For built-in voices, or "-" for
    // none, the start button alone is enough.
    if (!HasBuiltInVoices(story) && story["voice_asset"] != "-") {
        LocalFileChecker::CheckFile(VoiceFile(".vbdl"),
                                    WhileOpen(this, [this](bool found) { VoiceAssetFileResult(found); }));
        return;
    }
    HideStartButton();
    startButton->GetNode().SetActive(true);
    checked();
}

void UIStoryTitle::VoiceAssetFileResult(bool found) {
    isVoiceFileInLocal = found;
    if (found) {
        // The size shown is that of both files of the pack together.
        const auto size = MainSystem::GetFileSize(VoiceFile(".cfg")) + MainSystem::GetFileSize(VoiceFile(".vbdl"));
        sizeText->SetText(Format("File Size : {0}", {MainSystem::ConvertFileSize(static_cast<double>(size))}));
    }
    OnCompleteCheckVoiceFile();
}

void UIStoryTitle::OnCompleteCheckVoiceFile() {
    // Either the two download choices stand or the start button with the voice panel, never both
    // sets.
    for (const Button* button : {downButton, notDownButton}) button->GetNode().SetActive(!isVoiceFileInLocal);
    startButton->GetNode().SetActive(isVoiceFileInLocal);
    voicePanel->SetActive(isVoiceFileInLocal);
    progressBar->GetNode().SetActive(false);
    // Runs again after a refused question, a renewal or a deletion, so `checked` must bear more
    // than one call per Show.
    checked();
}

void UIStoryTitle::HideStartButton() {
    for (const Button* button : {startButton, downButton, notDownButton}) button->GetNode().SetActive(false);
    voicePanel->SetActive(false);
    progressBar->GetNode().SetActive(false);
}

// --- Starting

void UIStoryTitle::OnClickNotDownAsset() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    HideStartButton();
    // No voices are loaded on this way; VoiceStory is still empty from the Unload in Show.
    ready();
}

void UIStoryTitle::OnClickAleadyDownAsset() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    HideStartButton();
    // Built-in clips must be in Memory before `ready` runs, as the story may begin right there.
    if (HasBuiltInVoices(story)) LoadBuiltInVoices();
    if (HasBuiltInVoices(story) || story["voice_asset"] == "-") return ready();
    UpdateStart_VoiceFiles(true); // brought up to date first
}

void UIStoryTitle::LoadBuiltInVoices() {
    Memory& memory = Memory::Instance();
    // VoiceStory01 is a store that Unload leaves alone: opening this story again finds its clips
    // here and reads no file twice. Lines with "-" have no voice.
    AudioClips& voices = memory.VoiceStory01;
    const std::filesystem::path sounds = QorDataAssetManager::Instance().builtIn / "sound";
    for (const DataRow& line : Tables().StoryData.GetStoryDetailList(story["db_set"], story["key"]))
        if (const std::string voice = line["voice"]; voice != "-" && !voices.contains(voice))
            voices[voice] = engine::AudioClip::Load(sounds / (voice + ".ogg"));
    memory.VoiceStory = voices;
}

void UIStoryTitle::UpdateStart_VoiceFiles(bool wanted) {
    if (!wanted) return CheckVoiceFile();
    HideStartButton();
    Memory::Instance().VoicePlayState = true;
    // With a pack on the device a failed update is no hindrance and the old one is loaded; without
    // one the failure ends in `failed`.
    DownloadAsset(isVoiceFileInLocal, [this] { LoadVoiceAsset(); });
}

void UIStoryTitle::LoadVoiceAsset() {
    AssetBundleLoader::Instance().GetSingleAssetBundle(
        VoiceFile(".vbdl"), WhileOpen(this, [this](const auto& bundle) { LoadVoiceAssetComplete(bundle); }));
}

// A pack that can't be read leaves the story without voices.
void UIStoryTitle::LoadVoiceAssetComplete(const std::shared_ptr<engine::Bundle>& bundle) {
    // Kept as long as its clips are in use; Unload releases it.
    storyVoiceAssetbundle = bundle;
    if (bundle)
        for (const auto& [name, clip] : bundle->Sounds()) Memory::Instance().VoiceStory.try_emplace(name, clip);
    ready();
}

// --- Downloads

void UIStoryTitle::AskForDownload(std::function<void(bool)> answered) {
    UIControl::Confirm(Text(Words::AskToDownloadVoices), Text(Words::OK), Bound(this, std::move(answered)));
}

void UIStoryTitle::DownloadAsset(bool mayFail, Action onDone) {
    progressBar->GetNode().SetActive(true);
    progressBar->Ready(1);
    AssetbundleDownloadControl::Instance().AssetDownloadStart(
        AssetbundleDownloadControl::LoadingBarUIType::OnlyCurrent, progressBar, nullptr, VoiceFile(".cfg"),
        WhileOpen(this, [this, mayFail, onDone](bool ok) {
            // With ok false and mayFail true this is passed by and onDone runs as after a success.
            // Otherwise `failed` is handed to the message, and onDone never runs.
            if (!ok && !mayFail)
                return Say(AssetbundleDownloadControl::FailureText(), SoundIndex::Alert, WhileOpen(this, failed));
            progressBar->Complete();
            onDone();
        }));
}

void UIStoryTitle::OnClickReDownloadAsset() {
    AskForDownload([this](bool wanted) {
        if (!wanted) return;
        // Only the .cfg goes, the very file that DownloadAsset then asks for; the .vbdl stays
        // where it is.
        MainSystem::DeleteLocalFile(VoiceFile(".cfg"));
        DownloadAsset(false, [this] {
            Say(Words::VoicesAreHere, SoundIndex::Success);
            // Reads the sizes anew and brings the start button back; the story itself waits for
            // another tap.
            VoiceAssetFileResult(true);
        });
    });
}

void UIStoryTitle::OnClickDeleteAsset() {
    for (const char* extension : {".cfg", ".vbdl"}) MainSystem::DeleteLocalFile(VoiceFile(extension));
    // No new file check is needed: the result is known, and the download choices return.
    VoiceAssetFileResult(false);
}
