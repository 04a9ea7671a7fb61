/*
 * Shows one illustration over the whole screen, with its texts, voice and buttons above it. Show
 * starts a chain: texts, voice clip if there is one, picture from the cache or the server, opening
 * animation and, after a wait, the overlay. Callbacks of loads go through WhileOpen, since they
 * use the panel. Saving to the album and sharing read the picture's file from the data folder, not
 * the sprite on the screen.
 */
#include "collection/UIIllustDetail.h"

#include "assets/ResAssetManager.h"
#include "assets/WebImageDownLoader.h"
#include "collection/Openers.h"
#include "collection/Words.h"
#include "core/LocalStore.h"
#include "core/PublicManager.h"
#include "core/SaveKeyName.h"
#include "core/ScreenShotManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/store/Files.h"
#include "ui/ColorAnimationSprite.h"
#include "ui/WindowMoves.h"

template class engine::Kind<UIIllustDetail>;

// An id that the tables do not know opens no window, and `then` runs at once, so a caller that
// waits for the end goes on either way.
void UIControl::Open_IllustDetail(std::string id, bool fopen, Action then) {
    if (Tables().GetIllustData(id))
        UIBasePanel::Create<UIIllustDetail>().Show(id, fopen, std::move(then));
    else if (then)
        then();
}

namespace {

constexpr Vec2 collapsed{0, 1};
constexpr float firstLook = 1.6f;

WebImageDownLoader& Loader() { return *PublicManager::Instance().m_WebImageLoader; }

std::string KindText(const DataRow& illust) {
    const auto type = static_cast<IllustType>(illust.Int("type"));
    return Text(type == IllustType::Event  ? Words::SpecialDayPicture
                : type == IllustType::Rare ? Words::RarePicture
                                           : Words::StoryPicture);
}

std::string VersionKey(const DataRow& illust) { return Format(SaveKeyName::SET_ILLUST_VER, {illust["id"]}); }

} // namespace

void UIIllustDetail::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    // illustPanel and overlay are each bound twice, as the node that is scaled or made touchable
    // and as the component on it that takes touches or fades.
    f("illustPanel", illustPanel)("illustImage", illustImage)("illustPanel", screenButton);
    f("loadingPanel", loadingPanel)("overlay", overlay)("overlay", overlayFade)("cancelButtons", cancelButtons);
    f("galleryButton", galleryButton)("shareButton", shareButton)("reDownloadButton", reDownloadButton);
    f("zoomButton", zoomButton)("zoomImage", zoomImage)("infoText1", infoText1)("infoText2", infoText2);
    f("voiceGroup", voiceGroup)("voiceButton", voiceButton)("voiceActorText", voiceActorText);
}

void UIIllustDetail::Created() {
    UIBasePanel::Created();
    overlay->alpha = 0;
    for (Button* button : cancelButtons) button->OnClick([this] { Close(); });
    screenButton->OnClick([this] {
        // The tween on the image ends by calling ShowUI(true). Left running, it would bring the
        // overlay back after a touch had just hidden it.
        engine::theTweens.Kill(illustImage->GetNode());
        ShowUI(!isUIToggle);
    });
    galleryButton->OnClick([this] { OnClickSaveToGallery(); });
    shareButton->OnClick([this] { OnClickShareSNS(); });
    reDownloadButton->OnClick([this] { OnClickReDownload(); });
    voiceButton->OnClick([this] { OnClickVoicePlay(); });
    zoomButton->OnClick([this] { OnClickZoom(); });
}

// getDB has to be set before ShowInfo and LoadVoice, which read it, as FileName does later. The
// old picture and its tweens go before anything new is loaded, so nothing of the last illustration
// shows under the new texts.
void UIIllustDetail::Show(const std::string& illust_id, bool fopen, Action handler) {
    onClosed = std::move(handler);
    first_open = fopen;
    zoomIn = false;
    UpdateZoom();
    getDB = Tables().GetIllustData(illust_id);
    HideIllust();
    ShowUI(false);
    loadingPanel->SetScale(Vec2{1, 1});
    ShowInfo();
    LoadVoice();
    UIBasePanel::Show();
}

void UIIllustDetail::ShowInfo() {
    infoText1->SetText(getDB.Text("info1"));
    infoText2->SetText(KindText(getDB) + "\n" + Format(Text(Words::PictureBy), {getDB["artist"]}));
}

// The picture waits for the voice, so that both can begin together.
void UIIllustDetail::LoadVoice() {
    voice_clip = nullptr;
    // A dash in the table means that there is no voice; the picture is then loaded without
    // waiting.
    const bool speaks = getDB["voice_detail"] != "-";
    voiceGroup->SetActive(speaks);
    if (!speaks) return ReloadTexture(false);
    voiceActorText->SetText(getDB["voice_actor"]);
    auto loaded = [this](const AudioClipPtr& clip) {
        // The clip is not checked here. An empty one only leaves OnClickVoicePlay with nothing to
        // play, and the picture is loaded all the same.
        voice_clip = clip;
        ReloadTexture(false);
    };
    ResAssetManager::Instance().LoadVoiceDetail(getDB["voice_detail"], WhileOpen(this, loaded));
}

// --- The picture

std::string UIIllustDetail::FileName() const { return std::string(getDB["file_name"]) + ".png"; }

// Downloads when the stored version differs from the table's, say "2" against "3", or when `force`
// is set; otherwise the cache is asked. The random RKey makes the address differ from one request
// to the next, so a cache on the way that goes by the full address is unlikely to answer with an
// older file.
void UIIllustDetail::ReloadTexture(bool force) {
    illustPanel->SetScale(collapsed);
    const std::string url =
        Format("{0}{1}?RKey={2}", {Memory::Instance().serverUrl_Illust, FileName(), theRandom.Int(0, 99'999)});
    const bool isOld = Load::LoadString(VersionKey(getDB)) != getDB["ver"];
    if (isOld || force)
        Loader().LoadToSave(FileName(), url, WhileOpen(this, &UIIllustDetail::OnCompleteNewDownload),
                            [row = getDB] { Save::SaveString(VersionKey(row), row["ver"]); });
    else
        Loader().LoadCache(FileName(), url, WhileOpen(this, &UIIllustDetail::ShowIllust));
}

// Without a connection the copy that is there still serves.
void UIIllustDetail::OnCompleteNewDownload(const SpritePtr& picture) {
    // Should the cache bring no picture either, ShowIllust gets an empty one and closes the viewer
    // with a message.
    if (!picture && engine::theDataFolder.Has(FileName()))
        return Loader().LoadCache(FileName(), "", WhileOpen(this, &UIIllustDetail::ShowIllust));
    ShowIllust(picture);
}

// Every way of loading ends here. The voice of a new find starts when the opening animation is
// done, and the overlay follows when the 1.6 second tween ends.
void UIIllustDetail::ShowIllust(const SpritePtr& picture) {
    if (!picture) {
        Say(Words::DidNotWork);
        return Close();
    }
    illustImage->SetSprite(picture);
    loadingPanel->SetScale(Vec2{0, 0});
    WindowMoves::ShowWin_Scale(*illustPanel, [this] {
        if (first_open) OnClickVoicePlay();
    });
    // The words wait, for they lie over whoever stands in front; a touch brings them sooner.
    TweenAlpha(illustImage->GetNode(), 1, firstLook).Then(Bound(this, [this] { ShowUI(true); }));
}

void UIIllustDetail::HideIllust() {
    // Both tweens end in callbacks that play the voice or show the overlay, so they are stopped
    // before the picture is taken away.
    engine::theTweens.Kill(*illustPanel);
    engine::theTweens.Kill(illustImage->GetNode());
    illustImage->SetSprite(SpritePtr());
    illustPanel->SetScale(collapsed);
}

void UIIllustDetail::OnClickReDownload() {
    // A refusal leaves the present picture as it is. Consent brings the loading panel back and
    // forces a download even if the version is current.
    auto answer = [this](bool confirmed) {
        if (!confirmed) return;
        loadingPanel->SetScale(Vec2{1, 1});
        ReloadTexture(true);
    };
    UIControl::Confirm(Text(Words::AskToDownloadPicture), Text(Words::OK), WhileOpen(this, answer));
}

// --- What lies over it

void UIIllustDetail::ShowUI(bool on) {
    isUIToggle = on;
    // A hidden overlay takes no touches, even while it is still fading out. The fade starts from
    // the present alpha, so turning it round halfway makes no jump.
    overlay->touchable = on;
    overlayFade->StartAnimation(*overlay, overlay->alpha, on ? 1.f : 0.f, WindowMoves::tweenTime);
}

void UIIllustDetail::OnClickZoom() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Bubble_Pop);
    zoomIn = !zoomIn;
    UpdateZoom();
}

void UIIllustDetail::UpdateZoom() {
    illustImage->GetNode().SetScale(zoomIn ? Vec2{2, 2} : Vec2{1, 1});
    // The glyph shows what the next touch will do, not the present state.
    zoomImage->SetSprite(zoomIn ? "glyph_zoom_out" : "glyph_zoom_in");
}

void UIIllustDetail::OnClickVoicePlay() {
    if (voice_clip) SoundSystem::Instance().PlaySE_VoiceClip(voice_clip);
}

void UIIllustDetail::OnClickSaveToGallery() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Camera_Shutter);
    auto tell = [](bool ok) {
        Say(ok ? Words::SavedToAlbum : Words::PictureNotSaved, ok ? SoundIndex::Success : SoundIndex::Alert);
    };
    const std::optional<std::string> png = engine::theDataFolder.Read(FileName());
    // Without the file the player gets the same message as when the album refuses it.
    if (!png) return tell(false);
    PublicManager::Instance().m_ScreenShot->SaveScreenShot(*png, tell);
}

void UIIllustDetail::OnClickShareSNS() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Camera_Shutter);
    const std::optional<std::string> png = engine::theDataFolder.Read(FileName());
    if (!png) return;
    const std::string link = Setting("UpdateLink_ANDROID");
    PublicManager::Instance().m_ScreenShot->ShareScreenShot(*png, Format(Text(Words::SharePicture), {link}),
                                                            Awaited(Action()));
}

// --- The end

void UIIllustDetail::OnClose() {
    HideIllust();
    // The panel lets go of its clip before the manager's list of voices is cleared, so it does not
    // keep the clip alive.
    voice_clip = nullptr;
    ResAssetManager::Instance().ClearVoiceDetailList();
    UIBasePanel::OnClose();
}
