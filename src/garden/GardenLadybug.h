#pragma once
#include "core/Game.h"

namespace engine {
class FigureView;
}

// A ladybug as one sees and catches it. Places are local.
class GardenLadybug : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Init(Action onClick, Action onKill);
    void SetBugSkin(const std::string& skin);
    void SetPos(Vec2 place) { GetNode().SetLocalPosition(place); }
    void SetPosWithShow(Vec2 place);
    void MoveTo(Vec2 place, Action onComplete); // in its own good time
    void Stop(Vec2 place);
    void HideBug() { GetNode().SetScale(0); }
    void KillBug(); // it was caught; gone a second later

private:
    void OnClickBug();
    Task Vanish();

    engine::FigureView* SkelBug = nullptr;
    Node* Fx_Show = nullptr;
    Node* Fx_Kill = nullptr;
    Button* button = nullptr;
    Action onClickBug, onKillBug;
    bool isTouched = false, bugActive = false;
};
