/*
 * Shows a creature on a small stage where arrows step through its three clips and a touch plays
 * its voice. ShowDotViewer loads the moves, LoadVoice then the voice, and Open shows the stage
 * after both have been dealt with. nowPlayAnimationIndex is the shared state: -1 while closed,
 * else 0 to 2. Closing raises `opening`, which goes with the WhileOpen wrapper around the loading
 * callbacks.
 */
#include "collection/DotCharacterViewer.h"

#include "assets/GnarVoiceAssetManager.h"
#include "assets/GnarletMoves.h"
#include "assets/ResAssetManager.h"
#include "core/Cover.h"
#include "core/SoundSystem.h"
#include "ui/AtlasImageAnimator.h"
#include "ui/ColorAnimationSprite.h"
#include "ui/UIBasePanel.h"
#include "ui/WindowMoves.h"

template class engine::Kind<DotCharacterViewer>;

constexpr Vec2 dotScale{1.7f, 1.7f};

void DotCharacterViewer::Fields(FieldList& f) {
    f("backdrop", backdrop)("stage", stage)("character", character)("character", characterButton);
    f("closeButton", closeButton)("prevButton", prevButton)("nextButton", nextButton)("dots", dots);
}

void DotCharacterViewer::Created() {
    characterButton->OnClick([this] { OnClickCharacter(); });
    closeButton->OnClick([this] { OnClickCloseDotViewer(); });
    // Adding clipCount keeps the index from going below zero: from 0 it is (0 + 3 - 1) % 3 = 2,
    // the last clip.
    prevButton->OnClick([this] { TurnTo((nowPlayAnimationIndex + clipCount - 1) % clipCount); });
    nextButton->OnClick([this] { TurnTo((nowPlayAnimationIndex + 1) % clipCount); });
    GetNode().SetActive(false);
}

void DotCharacterViewer::ShowDotViewer(GnarType type, const DataRow& gnarlet) {
    if (type == GnarType::Mix && gnarlet["anime_asset"] == "-") return;
    // This has to come before the load below: it raises `opening`, and the new callback must
    // belong to the new count.
    CloseDotViewer();
    getDB = gnarlet;
    // Without this, a creature that has no voice, or whose voice fails to load, would speak with
    // the one shown before.
    Asset_AudioClip = nullptr;
    auto loaded = [this](const ResAssetManager::BundlePtr& moves) {
        if (!moves) return CloseDotViewer();
        character->library = ResAssetManager::Instance().GetCharaAniClip(moves->Name());
        LoadVoice();
    };
    ResAssetManager::Instance().LoadGnarletAniClipAsset(GnarletMoves::Of(type, getDB).bundle,
                                                        Awaited(WhileOpen(this, loaded)));
}

void DotCharacterViewer::LoadVoice() {
    if (getDB["voice_dot_asset"] == "-") return Open();
    auto loaded = [this](const GnarVoiceAssetManager::BundlePtr& voices) {
        // A voice that can't be had does not keep the stage shut; touching the creature is then
        // silent.
        if (voices) Asset_AudioClip = voices->Sound(getDB["voice_dot"]);
        Open();
    };
    GnarVoiceAssetManager::Instance().LoadGnarletVoiceDotAsset(Format("{0}.vbdl", {getDB["voice_dot_asset"]}),
                                                               Awaited(WhileOpen(this, loaded)));
}

void DotCharacterViewer::Open() {
    GetNode().SetActive(true);
    // The creature stays at scale zero until the stage has finished growing, and gets its size
    // just before its first clip starts.
    character->GetNode().SetScale(Vec2{0, 0});
    stage->SetScale(Vec2{0, 0});
    // From here on IsOpen is true, although no clip is playing yet.
    nowPlayAnimationIndex = 0;
    ShowDots();
    backdrop->Play();
    WindowMoves::ShowWin_Scale(*stage, [this] {
        character->GetNode().SetScale(dotScale);
        PlayClip(0);
    });
}

void DotCharacterViewer::PlayClip(int index) {
    nowPlayAnimationIndex = index;
    ShowDots();
    // Clip names count from 1: index 2 of "abc" plays "abc_3".
    character->PlayFrom(Format("{0}_{1}", {getDB["anime_clip"], index + 1}), 0);
}

void DotCharacterViewer::TurnTo(int index) {
    if (!IsOpen()) return; // its arrows can still be touched while it closes
    // Set here and not in Open, so the repeating begins once an arrow has been used.
    character->AnimationCompleted = [this](AtlasImageAnimator&) { OnClipCompleted(); };
    PlayClip(index);
}

// A clip that ends is shown once more; the last one goes on and on.
void DotCharacterViewer::OnClipCompleted() {
    // Dropping the handler before the replay limits clips 0 and 1 to one repeat. Index 2 keeps it
    // and comes back here at each end.
    if (nowPlayAnimationIndex != clipCount - 1) character->AnimationCompleted = {};
    PlayClip(nowPlayAnimationIndex);
}

void DotCharacterViewer::ShowDots() {
    for (int i = 0; i < clipCount; ++i) dots[static_cast<size_t>(i)]->SetActive(i == nowPlayAnimationIndex);
}

void DotCharacterViewer::OnClickCharacter() {
    if (Asset_AudioClip) SoundSystem::Instance().PlaySE_VoiceClip(Asset_AudioClip);
}

void DotCharacterViewer::OnClickCloseDotViewer() {
    // The index is -1 as soon as closing begins, so a second touch during the animation makes no
    // sound.
    if (!IsOpen()) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    CloseDotViewer();
}

void DotCharacterViewer::CloseDotViewer() {
    ++opening;
    nowPlayAnimationIndex = -1;
    character->AnimationCompleted = {};
    character->Stop();
    // While loading, the node is not active yet: the lines above have ended the attempt, and there
    // is no window to animate.
    if (!GetNode().Active()) return;
    backdrop->StopAnimation(backdrop->fromColor);
    character->GetNode().SetScale(Vec2{0, 0});
    WindowMoves::CloseWin_ScaleVertical(*stage, [this] { GetNode().SetActive(false); });
}
