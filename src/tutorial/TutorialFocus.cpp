#include "tutorial/TutorialFocus.h"

#include "core/SoundSystem.h"

static const Kind<TutorialFocus> kind("TutorialFocus");

static constexpr float shownScale = 1.5f, margin = 36;

void TutorialFocus::Fields(FieldList& f) { f("focusButton", focusButton)("focusTR", focusTR)("touchedFx", touchedFx); }

void TutorialFocus::Created() {
    focusTR->SetScale(0);
    touchedFx->SetActive(false);
    focusButton->OnClick([this] { OnClickFocus(); });
}

void TutorialFocus::Follow(Node& widget) {
    over = &widget;
    const Vec2 size = widget.Size() + Vec2{margin, margin};
    focusTR->SetSize(size / shownScale);
    focusButton->GetNode().SetSize(size);
}

void TutorialFocus::LateUpdate() {
    if (over) GetNode().SetWorldPosition(over->WorldRect().Center());
}

void TutorialFocus::ShowFocus(std::function<void(std::string)> onTouch, std::string send_tuto_id) {
    isTouched = false;
    engine::theTweens.Kill(*focusTR);
    TweenScale(*focusTR, {shownScale, shownScale}, 0.3f).Ease(Ease::OutBack);
    touchedFx->SetActive(false);
    get_send_tuto_id = std::move(send_tuto_id);
    touchCallback = std::move(onTouch);
}

void TutorialFocus::OnClickFocus() {
    if (std::exchange(isTouched, true)) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Bubble_Pop);
    engine::theTweens.Kill(*focusTR);
    TweenScale(*focusTR, {0, 0}, 0.3f);
    touchedFx->SetActive(true);
    Start(Vanish());
}

Task TutorialFocus::Vanish() {
    co_await Seconds(0.5f);
    focusTR->SetScale(0);
    auto tell = std::exchange(touchCallback, nullptr);
    GetNode().SetActive(false); // ends this task at its next wait
    if (tell) tell(get_send_tuto_id);
}
