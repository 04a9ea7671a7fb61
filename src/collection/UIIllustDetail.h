#pragma once
#include "core/Memory.h"
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class ColorAnimationSprite;

// One picture, as large as the screen. It is fetched from the resource server once, and again when there is a newer
// one. A touch hides everything but the picture.
class UIIllustDetail : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // With `fopen`, for a new find, its voice is heard as it appears. The handler runs when the viewer has closed.
    void Show(const std::string& illust_id, bool fopen, Action resultHandler);

protected:
    void OnClose() override;

private:
    std::string FileName() const;
    void ShowInfo();
    void LoadVoice();
    void ReloadTexture(bool force);
    void OnCompleteNewDownload(const SpritePtr& picture);
    void ShowIllust(const SpritePtr& picture);
    void HideIllust();
    void ShowUI(bool on);
    void UpdateZoom();
    void OnClickZoom();
    void OnClickVoicePlay();
    void OnClickReDownload();
    void OnClickSaveToGallery();
    void OnClickShareSNS();

    DataRow getDB;
    AudioClipPtr voice_clip;
    bool first_open = false, zoomIn = false, isUIToggle = false;

    Node *illustPanel = nullptr, *loadingPanel = nullptr, *overlay = nullptr, *voiceGroup = nullptr;
    ColorAnimationSprite* overlayFade = nullptr;
    Image *illustImage = nullptr, *zoomImage = nullptr;
    Label *infoText1 = nullptr, *infoText2 = nullptr, *voiceActorText = nullptr;
    std::vector<Button*> cancelButtons;
    Button *screenButton = nullptr, *galleryButton = nullptr, *shareButton = nullptr, *reDownloadButton = nullptr;
    Button *zoomButton = nullptr, *voiceButton = nullptr;
};
