/*
 * Works out the odds that the player is shown; it draws nothing itself. Each list is built in two
 * passes, because a share can only be told once the weights of all entries are summed. Rare
 * creatures come from CreateRareGnarletList, which both the list and the text of rare odds use, so
 * the two agree. Combinations and random seeds read their weights from the data tables and return
 * each row together with its finished text.
 */
#include "core/ProbInfomationSystem.h"

#include "core/ConditionCheckSystem.h"
#include "core/MainSystem.h"
#include "core/QorDataAssetManager.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/rules/Growth.h"

namespace {

// In single precision, as all odds are shown; 0 where nothing can be drawn.
float Percent(float weight, int total) { return total > 0 ? weight / static_cast<float>(total) * 100 : 0; }

// A full or an empty share is written without decimals, "100%" or "0%", whatever format the caller
// gave.
std::string PercentText(float weight, int total, const char* format) {
    const float percent = Percent(weight, total);
    return Format(percent >= 100 || total <= 0 ? "{0:F0}%" : format, {percent});
}

} // namespace

// Lists the rare children of every normal creature the seed can grow. A child whose conditions are
// not met yet stays in the list with weight 0, so that the player sees it exists while it takes
// nothing from the others' odds.
std::vector<ProbInfomationSystem::Candidate> ProbInfomationSystem::CreateRareGnarletList(const DataRow& seed) {
    std::vector<Candidate> candidates;
    for (const auto [normal, weight] : Growth::MembersOf(seed)) {
        // The normal creature's weight only decides whether its children are listed; their own
        // "prob" sets the odds.
        if (normal == 0 || weight <= 0) continue;
        const bool mastered = MainSystem::GetGnarMasterCheck(normal);
        for (const DataRow& rare : Tables().RareChildren(normal)) {
            // MayAppear filters only the children of a mastered creature. Before that they are all
            // listed, without a chance.
            if (mastered && !MainSystem::MayAppear(rare)) continue;
            // A "check_rare_id" other than "0" names a rare creature that the player must own
            // first.
            const bool open = mastered && (rare["check_rare_id"] == "0" ||
                                           MainSystem::GetGnarCount(GnarType::Rare, rare["check_rare_id"]) > 0);
            candidates.push_back({Format("[{0}] {1}", {MainSystem::GnarletTypeString(rare), rare["character_name"]}),
                                  open ? rare.Int("prob") : 0});
        }
    }
    return candidates;
}

int ProbInfomationSystem::Total(const std::vector<Candidate>& candidates) {
    int total = 0;
    for (const Candidate& each : candidates) total += each.weight;
    return total;
}

std::vector<ProbInfomationSystem::ProbInfo> ProbInfomationSystem::GnarletProbInfomation_For_ReplaseRare(
    const DataRow& seed) const {
    const std::vector<Candidate> candidates = CreateRareGnarletList(seed);
    const int total = Total(candidates);
    std::vector<ProbInfo> odds;
    // Weights 30, 10 and 0 become 75, 25 and 0 percent.
    for (const Candidate& each : candidates)
        odds.push_back({each.name, Percent(static_cast<float>(each.weight), total)});
    return odds;
}

std::string ProbInfomationSystem::GnarletProbInfomationString_For_ReplaseRare(const DataRow& seed,
                                                                              int newLineCount) const {
    const std::vector<Candidate> candidates = CreateRareGnarletList(seed);
    const int total = Total(candidates), count = static_cast<int>(candidates.size());
    std::string text;
    for (int i = 1; i <= count; ++i) {
        const auto& [name, weight] = candidates[static_cast<size_t>(i - 1)];
        // A weight of 0 gets words in place of a number, as the child may still open up later.
        text += name + " : " +
                (weight > 0 ? PercentText(static_cast<float>(weight), total, "{0:0.###}%") : Text(Words::NoChanceYet));
        // Counts from 1, so that a break follows each full line: with 2 to a line, five entries
        // read "a / b", "c / d", "e". The test for 0 comes first because it means no breaks and
        // must not reach the remainder.
        if (newLineCount != 0 && i % newLineCount == 0)
            text += '\n';
        else if (i < count)
            text += " / ";
    }
    return text;
}

std::vector<DrawChance> ProbInfomationSystem::GetMaterialCombineList(std::string_view resultKey,
                                                                     std::string_view mainItemID,
                                                                     float mainShare) const {
    const DataRows results = QorDataAssetManager::Instance().FindList(DBNames::MATERIAL_RESULT, "key", resultKey);
    int total = 0;
    for (const DataRow& result : results) total += result.Int("prob");
    std::vector<DrawChance> chances;
    for (const DataRow& result : results) {
        // mainShare is a fraction of 1. The main item takes that part of the total, whatever its
        // own "prob"; the others keep the rest of theirs. With share 0.25, a main item of "prob" 0
        // beside 60 and 40 gives 25.00%, 45.00% and 30.00%.
        const float weight = result["item_id"] == mainItemID ? static_cast<float>(total) * mainShare
                                                             : (1 - mainShare) * static_cast<float>(result.Int("prob"));
        chances.push_back({result, PercentText(weight, total, "{0:F2}%")});
    }
    return chances;
}

std::vector<DrawChance> ProbInfomationSystem::GetSeedlistForRandom(std::string_view seedID) const {
    const LocalDB& tables = Tables();
    const DataRow random = tables.GetSeedById(seedID);
    std::vector<DrawChance> seeds;
    int total = 0;
    // Both ends count: "get_min" 2 and "get_max" 4 read the sets 2, 3 and 4. An unknown seed gives
    // an empty row, which ends the loop before it starts.
    for (int set = random.Int("get_min"); random && set <= random.Int("get_max"); ++set)
        for (const DataRow& seed : Select(tables.SeedList, "random_set", std::to_string(set))) {
            // The text stays empty for now, as the total is not known before the last set has been
            // read.
            seeds.push_back({seed, {}});
            total += seed.Int("random_prob");
        }
    // Shares are taken across all the sets together, not within each: weights 1 and 3 from two
    // sets give 25.000% and 75.000%.
    for (auto& [seed, chance] : seeds)
        chance = PercentText(static_cast<float>(seed.Int("random_prob")), total, "{0:F3}%");
    return seeds;
}
