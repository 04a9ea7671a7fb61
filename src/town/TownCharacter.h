#pragma once
#include "core/Game.h"
#include "engine/render/Clip.h"
#include "engine/ui/ClipView.h"

// A creature on a town's street: it stands, strolls and answers a tap. Held for a second it can be carried to another
// place. It walks in a band in front of the houses; places are in its parent, from the lower left.
class TownCharacter : public Component {
public:
    using OnClick = std::function<void(TownCharacter&)>;
    struct Clips {
        engine::ClipPtr stop, move, touch;
    };

    void Fields(FieldList& f) override;
    void Created() override;

    // `onClick` comes when it has begun to answer a tap, `onMoveY` whenever it is nearer or farther than before.
    void Init(ScrollView& scrollView, OnClick onClick, Action onMoveY, float houseSize);
    void SetAnimation(const Clips& clips) { animation = clips; }
    void SetVoice(const std::string& voice) { gnarlet_voice = voice; }
    void PlayAction(float x); // sets it on its way from there

    float CharaPosY() const { return GetNode().LocalPosition().y; }
    void ShowPresent(bool on) { presentIcon->SetActive(on); }
    bool HasPresent() const { return presentIcon->Active(); }

    void Update() override;
    void Disabled() override;
    void PointerDown(const Pointer& pointer) override;
    void PointerUp(const Pointer&) override { OnRelease(); }
    void PointerClick(const Pointer&) override;
    // A swipe that begins on a creature moves the street, and a finger on one stops it.
    bool Caught() override { return townScrollView && townScrollView->Caught(); }
    void DragBegin(const Pointer& pointer) override;
    void Drag(const Pointer& pointer) override;
    void DragEnd(const Pointer& pointer) override;

    static constexpr float charaMinPosX = 10, charaMinPosY = 80, charaMaxPosY = 160;

private:
    enum Direction { Stand, Left, Right };

    void SetActionState() { strolling.Stop(), strolling = Start(Stroll()); }
    Task Stroll();
    void Act(int direction);
    void StopAction();
    void StopAll();
    void OnClickCharacter();
    void OnCompleteAnimation();
    void Hold(float seconds);
    void OnRelease();
    void Drag_Start();
    void Drag_Finish();
    void SetRadiusUI(bool enable, float percentage = 0);
    void Follow(Vec2 finger);
    void MoveTo(Vec2 place);
    Vec2 InBand(Vec2 place) const;

    engine::ClipView* dot = nullptr; // the creature itself
    Node *presentIcon = nullptr, *selectMark = nullptr, *talk = nullptr;
    Image* radialRing = nullptr;

    Ref<ScrollView> townScrollView;
    OnClick onClickResponseHandler;
    Action onMoveYHandler;
    Clips animation;
    std::string gnarlet_voice;
    float houseSize = 0; // the right end of its way

    TaskHandle strolling;
    int moveDirection = Stand; // what it does next
    bool firstWait = true;
    Vec2 translate; // units a second; none while it stands
    bool isTouched = false;
    bool onPress = false, isStopMoving = false, isDotDragAndDrop = false, isDropped = false;
    float draggingModeChangeDelay = 0; // seconds that it has been held
    Vec2 pressedAt;
};
