#pragma once
#include "core/Belongings.h"
#include "explore/VezezuRow.h"

class UITimeShow;

// An exploration with all that counts before it is started: what it brings, how long it takes, who may come along.
class UIVezezuDetailSlot : public VezezuRow {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override {
        if (belongings.HaveChanged()) ShowStart(ShowState(vezezuData));
    }
    // The handler starts the exploration; it is asked only when that may be started now.
    void InitData(const DataRow& row, std::function<void(DataRow)> onStart, bool IsVezezuTimeReduceSkill,
                  bool IsVezezuPriceSkill, int vipValue);
    // Tells what is missing otherwise.
    void OnClickVezezuStart();

private:
    bool IsExploring() const; // somebody is on the way
    void ShowStart(State state);
    void ShowTime(bool reduced);

    Label* Label_title = nullptr;
    Label* Label_reward = nullptr;
    Label* Label_text = nullptr;
    Button* startButton = nullptr;
    Node* onTheWay = nullptr; // in the button's place
    Label* time_text = nullptr;
    UITimeShow* time_icon = nullptr;
    Label* friend_count = nullptr;
    Belongings belongings;
};
