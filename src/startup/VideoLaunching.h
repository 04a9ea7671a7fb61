#pragma once
#include "core/Game.h"

class TitlePicture;

// The makers' little film: a seed falls, a plant grows, somebody sleeps in it. A touch tickles it.
class VideoLaunching : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void PointerDown(const Pointer&) override;

    void StartPublisherCI(Action onCompletePlayLogo = {});

private:
    Task Play();
    void ShowStage(int stage);

    TitlePicture* plant = nullptr;
    Node* seed = nullptr;
    Node* mound = nullptr;
    Node* petals = nullptr; // fly at each touch and when it is ripe
    int stage = -1;
    Action OnCompletePlay;
};
