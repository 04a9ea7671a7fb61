/*
 * Fetches the tips of one type, shows the first and then moves through them, either when their
 * time is up or at a touch. Both ways lead through Next, which moves tip_count and hands over to
 * ShowTip; Rotate only does the waiting.
 */
#include "startup/TipScript.h"

#include "core/Memory.h"
#include "core/QorDataAssetManager.h"
#include "core/SoundSystem.h"
#include "core/data/QorExtensions.h"
#include "startup/UITitleGameStart.h"

template class engine::Kind<TipScript>;

void TipScript::Fields(FieldList& f) {
    f.Name("Tip_Type", Tip_Type, "tip/{}")("DefaultStringIndex", DefaultStringIndex)("LoopStartIndex", LoopStartIndex);
    f("shuffled", shuffled)("turnsAlone", turnsAlone)("textTip", textTip).Maybe("showTipButton", showTipButton);
}

void TipScript::Created() {
    if (showTipButton) showTipButton->OnClick([this] { OnClickShowTip(); });
}

void TipScript::Started() {
    getTip = QorDataAssetManager::Instance().LocalizationList(DBNames::TIP, Memory::Instance().GetLandPath(), "type",
                                                              Tip_Type);
    if (shuffled) theRandom.Shuffle(getTip);
    tip_count = DefaultStringIndex;
    ShowTip();
    if (turnsAlone) Start(Rotate());
}

void TipScript::OnClickShowTip() {
    // Without this the old Rotate would run on beside the new one, and both would move tip_count.
    StopTasks();
    if (getTip.empty()) return;
    Next();
    Start(Rotate());
}

Task TipScript::Rotate() {
    while (!getTip.empty()) {
        co_await Seconds(QorExtensions::ToSingle(getTip[size_t(tip_count)]["time"]));
        Next();
    }
}

void TipScript::Next() {
    SoundSystem& sounds = SoundSystem::Instance();
    // The greeting at the start is heard alone, and behind a window a tip would only disturb.
    const bool starts = UITitleGameStart::Current && UITitleGameStart::Current->IsUnderWay();
    // Must come before tip_count moves, because Voice looks up the tip it points to.
    if (!starts) sounds.StopSE_VoiceClip(Voice());
    // With 5 tips and LoopStartIndex 2 the order is 0, 1, 2, 3, 4, 2, 3, 4: the first two are not
    // repeated.
    if (++tip_count >= static_cast<int>(getTip.size())) tip_count = LoopStartIndex;
    if (!starts && !Memory::Instance().UIStack.Peek()) sounds.PlaySE_VoiceClip(Voice());
    ShowTip();
}

AudioClipPtr TipScript::Voice() const {
    const AudioClips& clips = Memory::Instance().Asset_TitleSound;
    const auto clip = clips.find(std::string(getTip[size_t(tip_count)]["voice"]));
    return clip == clips.end() ? nullptr : clip->second;
}

void TipScript::ShowTip() {
    if (tip_count >= static_cast<int>(getTip.size())) return;
    textTip->SetText(getTip[size_t(tip_count)].Text("tip"));
    // It turns up like a thought.
    Node& words = textTip->GetNode();
    // Quick touches would otherwise leave two fades working on the same alpha.
    engine::theTweens.Kill(words);
    words.alpha = 0;
    engine::TweenAlpha(words, 1, 0.3f);
}
