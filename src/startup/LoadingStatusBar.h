#pragma once
#include "core/Game.h"
#include "engine/ui/Slider.h"

class TitlePicture;

// Shows how far a long piece of work has come: a gauge, what is being done, a percentage, and a mark at the end.
//
// In a layout `steps` names what each step is called, parted by "|": texts of the game by their id ("#83|#84"). A
// picture "plant" grows with it: `plantKind` and a number from 0 to 4.
class LoadingStatusBar : public Component {
public:
    void Fields(FieldList& f) override;

    void Init();             // nothing yet
    void Ready(int maximum); // steps to come
    void UpdateProgressStep(int step);
    void Complete();
    // Without steps: a share of 0 to 1, and words of the caller's own unless they are empty.
    void Show(float share, const std::string& status);
    // What is shown from now on is only this stretch of the whole: several pieces of work share the bar.
    void SetStretch(float from, float to);

private:
    std::string StepText(int step) const;
    void Fill(float share);

    std::vector<std::string> StateTexts;
    Label* TextStepStatus = nullptr;
    Label* TextPercent = nullptr;
    engine::Gauge* gauge = nullptr;
    Node* CheckIcon = nullptr;
    TitlePicture* plant = nullptr;
    std::string plantKind = "start_normal";
    int growth = -1;
    float MaxValue = 1;
    float stretchFrom = 0, stretchTo = 1;
};
