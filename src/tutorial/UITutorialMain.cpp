/*
 * Shows one lesson page by page: Show loads its rows and resets the state, ViewDetail draws the
 * page at nowPage, and the buttons move that index. The last page, the skip button and a lesson
 * without pages all end in OnClickStorySkip, which tells the callback once and then closes the
 * panel. The callback may start another lesson in this same panel, so `ended` tells a finished
 * lesson from a running one.
 */
#include "tutorial/UITutorialMain.h"

#include "core/QorDataAssetManager.h"
#include "core/SoundSystem.h"
#include "startup/LocalizationSystem.h"
#include "ui/CharacterEffects.h"
#include "ui/UIControl.h"
#include "ui/UIStoryLog.h"

template class engine::Kind<UITutorialMain>;

void UIControl::Open_Tutorial(int tutorialId, std::function<void(int)> onEnd) {
    UIBasePanel::Create<UITutorialMain>().Show(tutorialId, onEnd);
}

namespace {

const char* GetTutorialSprite(std::string_view name) { return name == "tuto_gnar_1" ? "tuto_gnar_1" : "tuto_gnar_2"; }

// The lesson's own row only gives a key; the pages are the localized rows of TUTORIAL_DETAIL under
// that key. An unknown id gives an empty list.
DataRows PagesOf(int tuto_id) {
    auto& tables = QorDataAssetManager::Instance();
    const DataRows lesson = tables.FindList(DBNames::TUTORIAL_LIST, "id", std::to_string(tuto_id));
    if (lesson.empty()) return {};
    return tables.LocalizationList(DBNames::TUTORIAL_DETAIL, LocalizationSystem::GetLandPath(), "key",
                                   lesson[0]["key"]);
}

} // namespace

void UITutorialMain::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("panel", panel)("label_text", label_text)("label_name", label_name);
    f("characterEffect", characterEffect)("prevButton", prevButton)("nextButton", nextButton);
    f("skipButton", skipButton)("logButton", logButton)("nextButtonWindow", nextButtonWindow)("theLog", theLog);
}

void UITutorialMain::Created() {
    UIBasePanel::Created();
    prevButton->OnClick([this] { OnClickStoryPrev(); });
    nextButton->OnClick([this] { OnClickStoryNext(); });
    nextButtonWindow->OnClick([this] { OnClickStoryNext(); });
    skipButton->OnClick([this] { OnClickStorySkip(); });
    logButton->OnClick([this] { OnClickShowLog(); });
}

void UITutorialMain::Show(int tuto_id, std::function<void(int)> onTutorialEnd) {
    callbackOnTutorialEnd = std::move(onTutorialEnd);
    theLog->ResetLog();
    characterEffect->Initialize();
    nowPage = 0;
    tutorialID = tuto_id;
    // Must come before the check for pages: OnClickStorySkip does nothing while `ended` is true,
    // so a lesson without pages would never reach its callback.
    ended = false;
    tutoDB = PagesOf(tuto_id);
    if (tutoDB.empty()) {
        Warn("no pages for tutorial " + std::to_string(tuto_id));
        return OnClickStorySkip();
    }
    ViewDetail();
    Show();
}

void UITutorialMain::ViewDetail() {
    const DataRow& page = tutoDB[static_cast<size_t>(nowPage)];
    ViewSpeaker(page);
    label_name->SetText(page["name"]);
    label_text->SetText(page.Text("text"));
    theLog->SetLogText(nowPage,
                       Format("<color=#BA5757>[{0}]</color>{1}{2}", {label_name->Text(), "\n", label_text->Text()}));
    set_tip_msg = page.Text("tip");
    if (page["voice"] != "-") SoundSystem::Instance().PlaySE_Tutorial(page["voice"]);
    prevButton->GetNode().SetActive(nowPage > 0);
}

void UITutorialMain::ViewSpeaker(const DataRow& page) {
    const Cell cutin = page["cutin_image"], fx = page["cutin_fx"];
    if (cutin == "-") return characterEffect->ResetCharacterEffects();
    characterEffect->characterImage->SetSprite(std::string(GetTutorialSprite(cutin)));
    if (fx == "-")
        characterEffect->Default();
    else
        characterEffect->SetFx(fx);
}

void UITutorialMain::OnClickStoryPrev() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // The buttons can still be touched while the panel closes, hence the test of `ended`.
    if (ended || nowPage == 0) return;
    --nowPage;
    ViewDetail();
}

void UITutorialMain::OnClickStoryNext() {
    if (ended) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // With three pages nowPage 2 is the last: 2 + 1 >= 3 ends the lesson instead of reading past
    // the rows.
    if (nowPage + 1 >= static_cast<int>(tutoDB.size())) return OnClickStorySkip();
    ++nowPage;
    ViewDetail();
}

void UITutorialMain::OnClickStorySkip() {
    if (std::exchange(ended, true)) return;
    // Without pages set_tip_msg may still hold the tip of an earlier lesson, so it is left unsaid.
    if (!tutoDB.empty() && set_tip_msg != "-") UIControl::Notify(set_tip_msg);
    // Taken out before the call, because the callback may call Show, which stores a new one here
    // that has to stay.
    if (auto tell = std::exchange(callbackOnTutorialEnd, nullptr)) tell(tutorialID);
    // Show sets `ended` back to false, and closing now would take the new lesson's panel away.
    if (!ended) return; // the next lesson has begun here
    CloseWithCallback([this] { Destroy<UITutorialMain>(GetNode()); });
}

void UITutorialMain::Close() {
    if (!theLog->CloseLog()) OnClickStorySkip();
}

void UITutorialMain::OnClickShowLog() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    panel->SetActive(false);
    theLog->ShowLog([this] { panel->SetActive(true); });
}
