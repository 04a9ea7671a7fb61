/*
 * Narrows table rows down to those that fit a word the player typed. For seeds only the word is
 * stored, and FindSeeds filters whatever list it is handed. For recipes and explorations the rows
 * found are kept in members, which have to follow their word in Memory. So a search goes in a
 * fixed order: Entered judges the input, the word is stored, kept results are rebuilt from it, and
 * onChange comes last. Recipes are searched within a full list that is built on first need and
 * kept until InitSearchList.
 */
#include "core/SearchSystem.h"

#include <set>

#include "core/Dialogs.h"
#include "core/EventManager.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/text/Utf.h"

namespace {

using Columns = std::initializer_list<const char*>;

// Only the text is lowered here, so a word with a capital letter in it would find nothing. An
// empty word is found in every text, which is why the searches below run only when there is a
// word.
bool Contains(std::string_view text, std::string_view word) { return engine::ToLower(text).find(word) != text.npos; }

// Words are kept in lower case.
bool Matches(const DataRow& row, Columns columns, std::string_view word) {
    return std::ranges::any_of(columns, [&](const char* column) { return Contains(row[column], word); });
}

// Every seed is a seed: that word alone finds none, a whole name does.
bool SeedMatches(const DataRow& seed, Columns columns, std::string_view word) {
    // The name is compared whole and untouched first; the columns are searched only as
    // ReplaceSeedName leaves them.
    return engine::ToLower(seed["name"]) == word || std::ranges::any_of(columns, [&](const char* column) {
               return Contains(MainSystem::ReplaceSeedName(seed[column]), word);
           });
}

void AddOnce(std::vector<std::string>& list, std::string_view entry) {
    // Keeps the order in which entries were first found, which a set would lose.
    if (std::ranges::find(list, entry) == list.end()) list.emplace_back(entry);
}

bool IsOwned(const DataRow& seed) { return MainSystem::LoadSeedInven(seed["item_id"]); }

// Some seeds show only to those who have them.
bool IsShown(const DataRow& seed) {
    // "1" shows the seed to everybody, "2" only to its owners, and any other value hides it. Item
    // id "0" stays hidden whatever "show" says.
    return seed["item_id"] != "0" && (seed["show"] == "1" || (seed["show"] == "2" && IsOwned(seed)));
}

void AddShown(DataRows& list, const DataRows& seeds) { std::ranges::copy_if(seeds, std::back_inserter(list), IsShown); }

void AddServerEvents(DataRows& list) {
    // IsShown is not asked here: a running event is enough to offer its seed. An event whose id
    // finds no row is passed over.
    for (const EventState& event : EventManager::Instance().Events(EventType::Seed))
        if (DataRow seed = Tables().GetSeedByItemID(std::to_string(event.excute_id))) list.push_back(seed);
}

} // namespace

void SearchSystem::InitSearchList() {
    totalCombineList.clear();
    lastSearchCombineList.clear();
    // Without this the next SetTotalCombineList would return at once and leave the cleared list
    // empty.
    combineListsBuilt = false;
    Memory& memory = Memory::Instance();
    memory.SetSearch_Seed_Word("");
    memory.SetSearch_Combine_Word("");
    memory.SetSearch_Vezezu_Word("");
}

DataRows SearchSystem::SeedsInShop(SeedType category, bool purchaseOnly) {
    // Total takes in every category, so several of the steps below can add to one list. Their
    // order is the order in the shop: random seeds, running events, normal, side and event seeds.
    // With `purchaseOnly` Total comes down to normal and side seeds, and EventSeed alone gives an
    // empty list.
    auto has = [category](SeedType each) { return category == each || category == SeedType::Total; };
    DataRows seeds;
    if (category == SeedType::Total && !purchaseOnly)
        for (const DataRow& seed : Tables().RandomSeeds)
            if (seed["show"] == "1") seeds.push_back(seed);
    if (has(SeedType::EventSeed) && !purchaseOnly) AddServerEvents(seeds);
    if (has(SeedType::NormalSeed)) AddShown(seeds, Tables().NormalSeedList);
    if (has(SeedType::SideSeed)) AddShown(seeds, Tables().SideSeedList);
    if (has(SeedType::EventSeed) && !purchaseOnly) AddShown(seeds, Tables().EventSeedList);
    return seeds;
}

// Works on its own copy of the list. The word and the choice both apply, one after the other, so a
// seed has to pass both; with no word and none of the three choices below the list comes back as
// it was.
DataRows SearchSystem::FindSeeds(DataRows seeds, SeedSearchType searchType) {
    auto keep = [&seeds](auto wanted) { std::erase_if(seeds, [&](const DataRow& seed) { return !wanted(seed); }); };
    if (const std::string& word = Memory::Instance().Search_Seed_Word(); !word.empty()) {
        // A group is the item id of the seed that its creatures and pictures belong to.
        std::set<std::string_view> groups;
        // Creatures and pictures are gone through once, before the seeds, so that each seed needs
        // just a look into the set. If a voice actor matches on a creature of group "12", the seed
        // with item id "12" stays although its own texts lack the word.
        for (const DataRow& gnarlet : Tables().GnarListA)
            if (Matches(gnarlet, {"category_name", "character_title", "character_name", "voice_actor"}, word))
                groups.insert(gnarlet["group"]);
        for (const DataRow& illust : Tables().IllustList)
            if (Matches(illust, {"artist", "info1"}, word)) groups.insert(illust["group"]);
        keep([&](const DataRow& seed) {
            return seed["seed_type"] != "random" &&
                   (groups.contains(seed["item_id"]) || SeedMatches(seed, {"name", "discript_1", "discript_2"}, word));
        });
    }
    if (searchType == SeedSearchType::OnlyHeart) {
        keep([](const DataRow& seed) {
            return Memory::Instance().SeedHearts.GetSeedPointMine(seed.Int("item_id")) > 0;
        });
    } else if (searchType == SeedSearchType::OnlyOwned) {
        // Item id "0" is neither owned nor missing, so both choices drop it.
        keep([](const DataRow& seed) { return seed["item_id"] != "0" && IsOwned(seed); });
    } else if (searchType == SeedSearchType::OnlyMissing) {
        keep([](const DataRow& seed) { return seed["item_id"] != "0" && !IsOwned(seed); });
    }
    return seeds;
}

std::optional<std::string> SearchSystem::Entered(bool confirmed, std::string_view word, std::string_view before) {
    std::string entered(engine::Trim(word));
    // Compared after trimming: with "rose" stored, " rose " changes nothing and the caller does
    // not call back. This also catches an empty box when there was no word before, so the message
    // below comes only when a stored word was wiped out. That word then stays; the Clear methods
    // are what removes it.
    if (!confirmed || entered == before) return {};
    if (!entered.empty()) return entered;
    Say(Words::WriteWhatToLookFor);
    return {};
}

void SearchSystem::SearchSeeds(bool confirmed, std::string_view word, const Action& onChange) {
    Memory& memory = Memory::Instance();
    std::optional<std::string> entered = Entered(confirmed, word, memory.Search_Seed_Word());
    if (!entered) return;
    // No result is kept for seeds. Whoever shows them calls FindSeeds again, which reads this
    // word.
    memory.SetSearch_Seed_Word(*entered);
    if (onChange) onChange();
}

void SearchSystem::SearchCombine(bool confirmed, std::string_view word, const Action& onChange) {
    Memory& memory = Memory::Instance();
    std::optional<std::string> entered = Entered(confirmed, word, memory.Search_Combine_Word());
    if (!entered) return;
    memory.SetSearch_Combine_Word(*entered);
    // Has to follow the line above, since the list is built from the word in Memory.
    CreateLastSearchCombineList();
    if (onChange) onChange();
}

void SearchSystem::SearchVezezu(bool confirmed, std::string_view word, const Action& onChange) {
    Memory& memory = Memory::Instance();
    std::optional<std::string> entered = Entered(confirmed, word, memory.Search_Vezezu_Word());
    if (!entered) return;
    memory.SetSearch_Vezezu_Word(*entered);
    SearchVezezuGroupList();
    if (onChange) onChange();
}

void SearchSystem::ClearLastSearchSeedList(const Action& onChange) {
    // With no word there is nothing to take back, and onChange is not called.
    if (Memory::Instance().Search_Seed_Word().empty()) return;
    Memory::Instance().SetSearch_Seed_Word("");
    if (onChange) onChange();
}

void SearchSystem::ClearLastSearchCombineList(const Action& onChange) {
    if (Memory::Instance().Search_Combine_Word().empty()) return;
    Memory::Instance().SetSearch_Combine_Word("");
    lastSearchCombineList.clear();
    if (onChange) onChange();
}

void SearchSystem::ClearLastSearchVezezuList(const Action& onChange) {
    if (Memory::Instance().Search_Vezezu_Word().empty()) return;
    Memory::Instance().SetSearch_Vezezu_Word("");
    // Without a word these three are empty, while the combine lab falls back to its full list.
    for (auto* found : {&vezezuIds, &vezezuGroups, &vezezuAreas}) found->clear();
    if (onChange) onChange();
}

void SearchSystem::SetTotalCombineList() {
    // The flag is set on the way in, so the tables are read once until InitSearchList resets it.
    if (std::exchange(combineListsBuilt, true)) return;
    for (const DataRow& recipe : Tables().CombineGnar.GnarList) {
        const Cell result = recipe["result_id"];
        if (recipe["list_get"] != "1") continue;
        // "1" lists a recipe for everybody, "0" only when the player has the creature it makes;
        // any other value leaves it out. What the player has is read now and not again while the
        // list is kept.
        if (recipe["get"] == "1" || (recipe["get"] == "0" && MainSystem::GetGnarCount(GnarType::Mix, result) > 0))
            totalCombineList[QorExtensions::ToMixGnartype(Tables().GetGnarletData(GnarType::Mix, result)["no"])]
                .push_back(recipe);
    }
}

// The reference points into a member: the next search or clearing changes what it shows. A kind
// without recipes gives an empty list.
const DataRows& SearchSystem::GetLastSearchCombineList(MixGnarletType kind) {
    SetTotalCombineList();
    if (Memory::Instance().Search_Combine_Word().empty()) return totalCombineList[kind];
    // This asks whether the map has any kinds, not whether rows were found. A search without a hit
    // still leaves three kinds with empty lists, so it is not repeated on every call.
    if (lastSearchCombineList.empty()) CreateLastSearchCombineList();
    return lastSearchCombineList[kind];
}

void SearchSystem::CreateLastSearchCombineList() {
    // A search may come before anybody has asked for the list, and would then look through
    // nothing.
    SetTotalCombineList();
    const std::string& word = Memory::Instance().Search_Combine_Word();
    std::set<std::string_view> groups;
    for (const DataRow& seed : Tables().SeedList)
        if (SeedMatches(seed, {"name", "discript_1"}, word)) groups.insert(seed["item_id"]);
    // By the creature that comes out, and by the seed of the one that goes in.
    auto matches = [&](const DataRow& recipe) {
        const DataRow made = Tables().GetGnarletData(GnarType::Mix, recipe["result_id"]);
        const DataRow used = Tables().GetGnarletData(static_cast<GnarType>(recipe.Int("gnar_type")), recipe["gnar_id"]);
        // The creature that goes in counts only through its seed. A word that stands in nothing
        // but that creature's own name does not find the recipe, while the name of the creature
        // that comes out does.
        return groups.contains(made["group"]) || groups.contains(used["group"]) ||
               Matches(made, {"character_title", "character_name"}, word) ||
               Matches(recipe, {"title_comment", "dis"}, word);
    };
    for (MixGnarletType kind : {MixGnarletType::MIX, MixGnarletType::EVENT, MixGnarletType::SPECIAL}) {
        DataRows& found = lastSearchCombineList[kind];
        // Rows of the previous word would otherwise stay in front of the new ones.
        found.clear();
        for (const DataRow& recipe : totalCombineList[kind])
            if (matches(recipe)) found.push_back(recipe);
    }
}

void SearchSystem::SearchVezezuGroupList() {
    const std::string& word = Memory::Instance().Search_Vezezu_Word();
    for (auto* found : {&vezezuIds, &vezezuGroups, &vezezuAreas}) found->clear();
    // Seeds found by name put their groups in first, even where no exploration belongs to them.
    for (const DataRow& seed : Tables().SeedList)
        if (seed["seed_type"] != "random" && seed["seed_type"] != "-" && SeedMatches(seed, {"name"}, word))
            AddOnce(vezezuGroups, seed["item_id"]);
    // A copy, because the loop below adds to vezezuGroups. If an exploration of group "7" is found
    // by its own name, "7" joins the list, but other explorations of that group are not drawn in
    // by it.
    const std::set<std::string> groups(vezezuGroups.begin(), vezezuGroups.end());
    for (const DataRow& exploration : Tables().VezezuData.VezezuList) {
        if (!groups.contains(exploration["group"]) && !Matches(exploration, {"name"}, word)) continue;
        AddOnce(vezezuIds, exploration["id"]);
        AddOnce(vezezuGroups, exploration["group"]);
        AddOnce(vezezuAreas, exploration["area_id"]);
    }
}
