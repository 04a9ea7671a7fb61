#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// What a draw may bring, and how likely that is.
struct DrawChance {
    DataRow row;
    std::string prob_info;
};

// The odds of everything drawn by chance, from the same data as the draws.
class ProbInfomationSystem : public Component {
public:
    struct ProbInfo {
        std::string name;
        float percent = 0;
    };

    // Which rare creatures may take the place of a flower of this seed. In the text a line breaks after each
    // `newLineCount` entries.
    std::vector<ProbInfo> GnarletProbInfomation_For_ReplaseRare(const DataRow& seed) const;
    std::string GnarletProbInfomationString_For_ReplaseRare(const DataRow& seed, int newLineCount) const;

    // The results of combining materials. The main result has the fixed share (0 to 1).
    std::vector<DrawChance> GetMaterialCombineList(std::string_view resultKey, std::string_view mainItemID,
                                                   float mainShare) const;
    // What a random seed may become.
    std::vector<DrawChance> GetSeedlistForRandom(std::string_view seedID) const;

private:
    struct Candidate {
        std::string name;
        int weight; // 0: not yet for this player
    };
    static std::vector<Candidate> CreateRareGnarletList(const DataRow& seed);
    static int Total(const std::vector<Candidate>& candidates);
};
