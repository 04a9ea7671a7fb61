#pragma once
#include "core/Game.h"

// Fades a picture from one colour to another, or a whole part of the screen from one opacity to another.
class ColorAnimationSprite : public Component {
public:
    void Fields(FieldList& f) override;
    void Enabled() override;
    void Update() override;
    void Told(const std::string& message) override;

    // The fade set in the layout, after its delay.
    void Play();
    // Begins at once; with no time it is over at once. A new one takes the place of one under way, whose callback then
    // never comes.
    void StartAnimation(engine::Graphic& target, Color from, Color to, float time, Action done = {});
    void StartAnimation(Node& target, float from, float to, float time, Action done = {});
    // Without an end: no callback comes.
    void StopAnimation(Color color);
    void SetColor(Color color);
    void OnFinishAnimation(); // to the end, now
    bool Running() const { return isStart; }

    float startDelay = 0, duration = 0;
    Color fromColor, toColor;
    float fromAlpha = 0, toAlpha = 1;
    Action resultHandler; // at the end of each fade

private:
    Task PlaySequence();
    void Begin(float time);
    void Show(float share);

    engine::Graphic* targetImage = nullptr; // a picture...
    Node* targetCanvasGroup = nullptr;      // ...or all below a node; by its opacity
    bool isPlayOnStart = false, isDestoryFinish = false;
    Node* handlerTarget = nullptr; // is told `handlerName` at the end
    std::string handlerName;
    bool isStart = false;
    float t = 0;
};
