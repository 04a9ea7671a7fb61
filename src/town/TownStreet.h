#pragma once
#include "core/data/DataRow.h"
#include "engine/asset/Bundle.h"
#include "town/TownCharacter.h"

// Who strolls in a town: fetches the moves and voices of those who are to come, sets them on their way, and keeps the
// nearer ones in front. There are as many as the layout has.
class TownStreet : public Component {
public:
    struct Walker {
        GnarType type = GnarType::Normal;
        DataRow gnarlet;
        std::string moves; // the bundle with its clips
    };

    void Fields(FieldList& f) override;
    void Created() override;

    // The street is empty, and the last visit's voices are let go of.
    void InitDot();
    // One file after the other; `done` comes once, also when some could not be had.
    void Load(std::vector<std::string> moveBundles, const DataRows& gnarlets, Action done);
    // The i-th begins at `first + i * step`. Those whose moves are missing stay at home.
    void SetDot(const std::vector<Walker>& walkers, float first, float step, float houseSize,
                TownCharacter::OnClick onClick = {});

    const std::vector<TownCharacter*>& EnableCharaSlots() const { return enableCharaSlots; }
    float MapSize() const { return GetNode().Size().x; }

private:
    void LoadNext(int visit);
    void KeepVoices(const std::string& asset, const engine::Bundle& bundle);
    void SortDotLayerWithY();

    ScrollView* townScrollView = nullptr;
    std::vector<TownCharacter*> characterSlots, enableCharaSlots;

    // What is still to be fetched, last first.
    std::vector<std::string> moveBundles, voiceAssets;
    std::multimap<std::string, std::string> voices; // by the asset that holds them
    Action onCompleteSetting;
    int visits = 0; // answers to an earlier one are not waited for
};
