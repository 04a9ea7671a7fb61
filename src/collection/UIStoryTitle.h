#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"
#include "engine/asset/Bundle.h"

class LoadingStatusBar;

// The playbill before a story: its name, and whether to hear it with voices. Those of most stories are a download that
// the player may take, renew or throw away here.
class UIStoryTitle : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // Under that title. `onChecked` when the playbill stands; then `onReady` once the player has begun and the voices
    // are there, or `onFailed`.
    void Show(const DataRow& story, const std::string& title, Action onChecked, Action onReady, Action onFailed);
    // Lets go of the voices; answers of downloads still on their way count no more.
    void Unload();

    int opening = 0; // counts them, and the closings: see WhileOpen

    static bool HasBuiltInVoices(const DataRow& story) { return story["id"] == "1"; }

private:
    void CheckVoiceFile();
    void VoiceAssetFileResult(bool found);
    void OnCompleteCheckVoiceFile();
    void HideStartButton();
    void OnClickNotDownAsset();
    void OnClickAleadyDownAsset();
    void OnClickReDownloadAsset();
    void OnClickDeleteAsset();
    void LoadBuiltInVoices();
    void AskForDownload(std::function<void(bool)> answered);
    // With `mayFail` what is on the device serves as it is.
    void DownloadAsset(bool mayFail, Action onDone);
    void UpdateStart_VoiceFiles(bool wanted);
    void LoadVoiceAsset();
    void LoadVoiceAssetComplete(const std::shared_ptr<engine::Bundle>& bundle);
    std::string VoiceFile(const char* extension) const;

    Label *titleText = nullptr, *sizeText = nullptr;
    Button *startButton = nullptr, *downButton = nullptr, *notDownButton = nullptr;
    Button *reDownButton = nullptr, *deleteButton = nullptr;
    Node* voicePanel = nullptr;
    LoadingStatusBar* progressBar = nullptr;

    DataRow story;
    bool isVoiceFileInLocal = false;
    std::shared_ptr<engine::Bundle> storyVoiceAssetbundle;
    Action checked, ready, failed;
};
