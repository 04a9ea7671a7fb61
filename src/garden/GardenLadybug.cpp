#include "garden/GardenLadybug.h"

#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "engine/ui/FigureView.h"

template class engine::Kind<GardenLadybug>;

void GardenLadybug::Fields(FieldList& f) {
    f("SkelBug", SkelBug)("Fx_Show", Fx_Show)("Fx_Kill", Fx_Kill)("button", button);
}

void GardenLadybug::Created() {
    button->OnClick([this] { OnClickBug(); });
}

void GardenLadybug::Init(Action onClick, Action onKill) {
    onClickBug = std::move(onClick);
    onKillBug = std::move(onKill);
    isTouched = bugActive = false;
    SkelBug->figure.Show(Memory::Instance().Asset_SekData_Ladybug);
}

void GardenLadybug::SetBugSkin(const std::string& skin) { SkelBug->figure.SetSkin(skin); }

void GardenLadybug::SetPosWithShow(Vec2 place) {
    SetPos(place);
    isTouched = false;
    bugActive = true;
    GetNode().SetScale(1);
    SkelBug->figure.Play("default", true);
    Fx_Kill->SetActive(false);
    Fx_Show->SetActive(false);
    Fx_Show->SetActive(Memory::Instance().UIScenes.Count() == 0);
}

void GardenLadybug::MoveTo(Vec2 place, Action onComplete) {
    engine::theTweens.Kill(GetNode());
    // It was drawn walking to the left.
    SkelBug->GetNode().SetScale(Vec2{place.x > GetNode().LocalPosition().x ? -1.f : 1.f, 1.f});
    TweenMove(GetNode(), place, static_cast<float>(theRandom.Int(15, 29)))
        .Delay(static_cast<float>(theRandom.Int(0, 1)))
        .Ease(Ease::InOutQuad)
        .Then(std::move(onComplete));
}

void GardenLadybug::Stop(Vec2 place) {
    engine::theTweens.Kill(GetNode());
    SetPos(place);
    SkelBug->figure.Play("default", true);
    HideBug();
    bugActive = false;
}

void GardenLadybug::OnClickBug() {
    if (!bugActive || isTouched) return;
    isTouched = true;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Kill_Spider);
    Fx_Kill->SetActive(true);
    engine::theTweens.Kill(GetNode());
    TweenShake(GetNode(), 6, 1).Loops(-1);
    if (onClickBug) onClickBug();
}

void GardenLadybug::KillBug() {
    Fx_Show->SetActive(false);
    bugActive = isTouched = false;
    engine::theTweens.Kill(GetNode());
    SkelBug->figure.Play("die", false);
    if (onKillBug) onKillBug();
    Start(Vanish());
}

Task GardenLadybug::Vanish() {
    co_await Seconds(1);
    HideBug();
}
