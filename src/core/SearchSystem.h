#pragma once
#include <map>

#include "core/ClientConsts.h"
#include "core/DataRow.h"
#include "core/Game.h"

// Searching by word in the seed shop, the combine lab and the exploration lists. A word that names a creature, its
// voice or a picture also finds the seed it belongs to. The words are in Memory.
class SearchSystem : public Component {
public:
    // Forgets lists and words; at every start.
    void InitSearchList();

    // Seeds. Rows have a cell "event_seed". `purchaseOnly` leaves out what can only be planted.
    void SetSeedList_Total(bool purchaseOnly);
    void SetSeedList_Normal(bool purchaseOnly);
    void SetSeedList_Event(bool purchaseOnly);
    void SetSeedList_Side(bool purchaseOnly);
    void SetSeedList_Total(DataRows list); // the town editor's own
    DataRows GetLastSearchSeedList(SeedType seedType, SeedSearchType searchType);

    // What an input box hands over (`confirmed` false: it was closed); calls back when the result is another.
    void SearchSeeds(bool confirmed, std::string_view word, SeedType seedType, const Action& onChange);
    void SearchCombine(bool confirmed, std::string_view word, const Action& onChange);
    void SearchVezezu(bool confirmed, std::string_view word, const Action& onChange);
    void ClearLastSearchSeedList(const Action& onChange);
    void ClearLastSearchCombineList(const Action& onChange);
    void ClearLastSearchVezezuList(const Action& onChange);

    const DataRows& GetLastSearchCombineList(MixGnarletType kind);
    // Explorations found: their ids, groups and areas.
    const std::vector<std::string>& GetLastSearchVezezuIdList() const { return vezezuIds; }
    const std::vector<std::string>& GetLastSearchVezezuGroupList() const { return vezezuGroups; }
    const std::vector<std::string>& GetLastSearchVezezuAreaList() const { return vezezuAreas; }

private:
    using Recipes = std::map<MixGnarletType, DataRows>;
    // The new word, or none when there is nothing to search for.
    static std::optional<std::string> Entered(bool confirmed, std::string_view word, std::string_view before);
    const DataRows& SeedsOf(SeedType seedType) const;
    void SearchSeedList(SeedType seedType);
    void SetTotalCombineList();
    void CreateLastSearchCombineList();
    void SearchVezezuGroupList();

    DataRows totalSeedList, normalSeedList, eventSeedList, sideSeedList, lastSearchSeedList;
    SeedType lastSearchSeedType = SeedType::NormalSeed;
    Recipes totalCombineList, lastSearchCombineList;
    bool combineListsBuilt = false;
    std::vector<std::string> vezezuIds, vezezuGroups, vezezuAreas;
};
