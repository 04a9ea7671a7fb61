/*
 * Lays a frame and an arrow over a widget and waits for one touch. Follow measures the widget and
 * places the arrow, ShowFocus lets the frame grow and keeps the callback, and LateUpdate holds the
 * mark over the widget. A click, or the loss of the widget, leads through OnClickFocus to Vanish,
 * which hides the mark and then calls back.
 */
#include "tutorial/TutorialFocus.h"

#include "core/SoundSystem.h"

template class engine::Kind<TutorialFocus>;

static constexpr float shownScale = 1.5f, margin = 36;

void TutorialFocus::Fields(FieldList& f) {
    f("focusButton", focusButton)("focusTR", focusTR)("touchedFx", touchedFx)("arrow", arrow);
}

void TutorialFocus::Created() {
    focusTR->SetScale(0);
    touchedFx->SetActive(false);
    focusButton->OnClick([this] { OnClickFocus(); });
}

void TutorialFocus::Follow(Node& widget, const Node& screen) {
    over = &widget;
    const Vec2 size = widget.Size() + Vec2{margin, margin};
    // Divided, because ShowFocus scales the frame up again: a widget of 264 by 114 needs 300 by
    // 150, so the frame gets 200 by 100.
    focusTR->SetSize(size / shownScale);
    focusButton->GetNode().SetSize(size);
    PlaceArrow(widget, screen);
}

// On the first side where it lies over no words; above, if there is none.
void TutorialFocus::PlaceArrow(const Node& widget, const Node& screen) {
    struct Side {
        Vec2 way;
        float rotation;
    };
    // The order is the preference: above, below, right, left.
    static constexpr Side sides[] = {{{0, 1}, 0}, {{0, -1}, 180}, {{1, 0}, -90}, {{-1, 0}, 90}};
    constexpr Vec2 gap{16, 30};
    const std::vector<Label*> labels = screen.AllBelow<Label>(false);
    const Vec2 half = focusTR->Size() / 2, size = arrow->Size() * shownScale;
    auto place = [&](const Side& side) { return Vec2{side.way.x * (half.x + gap.x), side.way.y * (half.y + gap.y)}; };
    auto isFree = [&](const Side& side) {
        // The place is in the frame's unscaled units. A frame 100 high puts the arrow above at 50
        // + 30 = 80, which is 120 from the widget's middle once scaled.
        const Vec2 middle = widget.WorldRect().Center() + place(side) * shownScale;
        const Rect covered{middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
        return std::ranges::none_of(labels, [&](const Label* label) {
            // Empty labels hide nothing, and the widget's own words don't count.
            return !label->Text().empty() && !label->GetNode().IsBelow(widget) &&
                   label->GetNode().WorldRect().Overlaps(covered);
        });
    };
    const Side* side = std::ranges::find_if(sides, isFree);
    if (side == std::end(sides)) side = sides;
    arrow->SetLocalPosition(place(*side));
    arrow->SetRotation(side->rotation);
}

void TutorialFocus::LateUpdate() {
    // Without an active widget this comes here frame after frame; isTouched lets the first call
    // through alone.
    if (over && over->ActiveInTree())
        GetNode().SetWorldPosition(over->WorldRect().Center());
    else
        OnClickFocus();
}

void TutorialFocus::ShowFocus(std::function<void(std::string)> onTouch, std::string send_tuto_id) {
    isTouched = false;
    // A shrinking left from the last touch would work against the growing.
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
    // Longer than the 0.3 seconds in which the frame shrinks.
    co_await Seconds(0.5f);
    focusTR->SetScale(0);
    // Taken out before the call, since the callback may set the next mark and with it a new
    // touchCallback, which must not be cleared afterwards.
    auto tell = std::exchange(touchCallback, nullptr);
    GetNode().SetActive(false); // ends this task at its next wait
    if (tell) tell(get_send_tuto_id);
}
