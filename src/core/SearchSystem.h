#pragma once
#include <map>

#include "core/Game.h"
#include "core/data/ClientConsts.h"
#include "core/data/DataRow.h"

// Searching by word in the seed shop, the combine lab and the exploration lists. A word that names a creature, its
// voice or a picture also finds the seed it belongs to. The words are in Memory.
class SearchSystem : public Component {
public:
    // Forgets the words and what they found; at every start.
    void InitSearchList();

    // What the seed shop offers in a category. `purchaseOnly` leaves out what can only be planted.
    static DataRows SeedsInShop(SeedType category, bool purchaseOnly);
    // Those of any such list that the player's word and choice leave. A word leaves no bundles.
    static DataRows FindSeeds(DataRows seeds, SeedSearchType searchType);

    // What an input box hands over (`confirmed` false: it was closed); calls back when the result is another.
    void SearchSeeds(bool confirmed, std::string_view word, const Action& onChange);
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
    void SetTotalCombineList();
    void CreateLastSearchCombineList();
    void SearchVezezuGroupList();

    Recipes totalCombineList, lastSearchCombineList;
    bool combineListsBuilt = false;
    std::vector<std::string> vezezuIds, vezezuGroups, vezezuAreas;
};
