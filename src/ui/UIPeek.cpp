/*
 * Runs the mascot's entrance as one task: the face rises, then the paws grow, and in the "open"
 * mood he goes on blinking.
 */
#include "ui/UIPeek.h"

template class engine::Kind<UIPeek>;

void UIPeek::Fields(FieldList& f) { f("head", head)("paws", paws).Name("mood", mood, "ui/peek_{}"); }

void UIPeek::Created() { place = head->GetNode().LocalPosition(); }

void UIPeek::Show(const std::string& newMood) {
    shown = newMood;
    // Without this an earlier "open" task would go on setting its blink pictures over the new
    // mood.
    rising.Stop();
    rising = Start(Rise());
}

Task UIPeek::Rise() {
    Node& face = head->GetNode();
    engine::theTweens.Kill(face);
    head->SetSprite("peek_" + shown);
    // Always measured from the place stored at creation, so an entrance broken off halfway doesn't
    // shift the next one.
    face.SetLocalPosition(place - Vec2{0, face.Size().y});
    for (Node* paw : paws) paw->SetScale(0);
    co_await Seconds(0.22f);
    engine::TweenMove(face, place, 0.32f).Ease(engine::Ease::OutBack);
    co_await Seconds(0.1f);
    for (Node* paw : paws) {
        engine::theTweens.Kill(*paw);
        engine::TweenScale(*paw, {1, 1}, 0.2f).Ease(engine::Ease::OutBack);
    }
    // Other moods end here; this loop lasts until the next Show stops the task.
    while (shown == "open") {
        co_await Seconds(3.4f);
        head->SetSprite("peek_blink");
        co_await Seconds(0.13f);
        head->SetSprite("peek_open");
    }
}
