#pragma once
#include "core/Game.h"
#include "core/Memory.h"
#include "core/data/DataRow.h"

class AtlasImageAnimator;
class ColorAnimationSprite;

// A little stage on which a friend shows his three moves, and speaks when he is touched.
class DotCharacterViewer : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // Mixed creatures without moves open nothing.
    void ShowDotViewer(GnarType type, const DataRow& gnarlet);
    void CloseDotViewer(); // at once, also while it is still being loaded
    bool IsOpen() const { return nowPlayAnimationIndex >= 0; }
    void OnClickCloseDotViewer();

    int opening = 0; // counts them: see WhileOpen

private:
    static constexpr int clipCount = 3;

    void LoadVoice();
    void Open();
    void PlayClip(int index);
    void TurnTo(int index);
    void ShowDots();
    void OnClipCompleted();
    void OnClickCharacter();

    DataRow getDB;
    int nowPlayAnimationIndex = -1; // none while it is closed
    AudioClipPtr Asset_AudioClip;

    ColorAnimationSprite* backdrop = nullptr;
    Node* stage = nullptr;
    AtlasImageAnimator* character = nullptr;
    Button *characterButton = nullptr, *closeButton = nullptr, *prevButton = nullptr, *nextButton = nullptr;
    std::array<Node*, clipCount> dots{};
};
