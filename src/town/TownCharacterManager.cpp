/*
 * Picks up to four seed families for a visit and puts their creatures on the street.
 * SetCharacterDot comes first: it chooses the families, remembers them in setGroupList and has the
 * street load their clips and speakers. SetDot then turns the remembered families into walkers,
 * spaces them along the street and hands those on show to the presents. The street must know its
 * width by then, so the houses have to be laid out before SetDot.
 */
#include "town/TownCharacterManager.h"

#include "assets/GnarletMoves.h"
#include "core/LocalStore.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "town/TownCharacterPresent.h"
#include "town/TownSeeds.h"

template class engine::Kind<TownCharacterManager>;

namespace {

bool OwnsFinest(const DataRow& organicSeed) {
    return MainSystem::GetGnarCount(QorExtensions::ToGnartype(organicSeed["max_gnar_type"]),
                                    organicSeed["max_gnar_id"]) > 0;
}

} // namespace

void TownCharacterManager::Fields(FieldList& f) { f("street", street)("theGnarPresent", theGnarPresent); }

// --- Which families

int TownCharacterManager::GroupLimit() {
    const int chosen = Load::LoadInt(SaveKeyName::SET_HOUSE_GROUP);
    // A number outside 1 to 4, such as 0 or 7, counts as 4.
    return chosen >= 1 && chosen <= 4 ? chosen : 4;
}

std::vector<std::string> TownCharacterManager::EligibleGroups(const std::vector<std::string>& candidates) {
    std::vector<std::string> groups;
    for (const std::string& id : candidates) {
        const DataRow seed = TownSeeds::Find(id);
        // Drops "0" and seeds that aren't found, and those already taken.
        if (!seed || std::ranges::count(groups, id)) continue;
        const bool hasHouse = Tables().TownData.IsValid(id);
        // A seed that isn't organic passes whatever the player owns; WalkersOf looks at that
        // later. An organic one needs one of its creatures when the town's table has its house,
        // and otherwise its finest, the only one that would stroll.
        if (!TownSeeds::IsOrganic(id) || (hasHouse ? MainSystem::CheckHaveGnarlet_From_Seed(seed) : OwnsFinest(seed)))
            groups.push_back(id);
    }
    return groups;
}

std::string TownCharacterManager::AvatarGroup() {
    const Memory& memory = Memory::Instance();
    const GnarletInfo avatar = MainSystem::GetGnarDatafromAvata(memory.UserData.avataID);
    // A mixed avatar has no single family to bring along, so it counts as none.
    if (!memory.Town_ShowMyAvata || !avatar.gnarData || avatar.gnarType == GnarType::Mix) return "";
    const std::string group = avatar.gnarData["group"];
    if (!TownSeeds::IsOrganic(group) || Tables().TownData.IsValid(group)) return group;
    const DataRow seed = TownSeeds::Find(group);
    const int finest = GnarIDToAvataID(QorExtensions::ToGnartype(seed["max_gnar_type"]), seed.Int("max_gnar_id"));
    // An organic family that isn't in the town's table sends out only its finest creature. With
    // another member as avatar, nobody would be seen as him.
    return finest == memory.UserData.avataID ? group : "";
}

void TownCharacterManager::SetCharacterDot(const DataRows& houseList, const std::vector<std::string>& towerList,
                                           Action onCompleteSetting) {
    std::vector<std::string> candidates = towerList;
    if (candidates.empty())
        for (const DataRow& seed : houseList) candidates.push_back(seed["item_id"]);
    std::vector<std::string> eligible = EligibleGroups(candidates);
    const size_t limit = static_cast<size_t>(GroupLimit());
    // At exactly the limit the order matters too: the avatar's family may take one of the places,
    // and then one of the others has to stay at home. Below it there is room for all of them.
    if (eligible.size() >= limit) theRandom.Shuffle(eligible);

    setGroupList.clear();
    // Goes in first, so the limit can't shut it out, and it needs no house among the candidates.
    if (const std::string own = AvatarGroup(); !own.empty()) setGroupList.push_back(own);
    for (const std::string& group : eligible)
        if (setGroupList.size() < limit && !std::ranges::count(setGroupList, group)) setGroupList.push_back(group);

    std::vector<std::string> moves;
    DataRows speakers;
    for (const std::string& group : setGroupList) {
        moves.push_back(GnarletMoves::BundleOf(group));
        // The speakers include creatures the player doesn't own; only those whose "get" is "0" are
        // left out.
        for (const GnarType type : {GnarType::Normal, GnarType::Rare})
            for (const DataRow& gnarlet : Tables().GetGnarletDataWithFilter(type, "group", group))
                if (gnarlet["get"] != "0") speakers.push_back(gnarlet);
    }
    street->Load(std::move(moves), speakers, std::move(onCompleteSetting));
}

// --- And who of them

std::vector<TownStreet::Walker> TownCharacterManager::WalkersOf(const std::string& group) {
    std::vector<TownStreet::Walker> walkers;
    // Residents who don't stroll, or of whom the player has none, stay away, so a chosen family
    // may send nobody.
    for (const TownSeeds::Resident& resident : TownSeeds::Residents(group))
        if (resident.strolls && MainSystem::GetGnarCount(resident.type, resident.id) > 0)
            walkers.push_back(
                {resident.type, Tables().GetGnarletData(resident.type, resident.id), GnarletMoves::BundleOf(group)});
    return walkers;
}

void TownCharacterManager::SetDot() {
    std::vector<TownStreet::Walker> walkers;
    for (const std::string& group : setGroupList)
        for (TownStreet::Walker& walker : WalkersOf(group)) {
            // Creatures of different grades have the same numbers.
            const bool isThere = std::ranges::any_of(walkers, [&](const TownStreet::Walker& each) {
                return each.type == walker.type && each.gnarlet["id"] == walker.gnarlet["id"];
            });
            if (!isThere) walkers.push_back(std::move(walker));
        }
    const int mapSize = static_cast<int>(street->MapSize());
    // The street is shared out evenly in whole units: 1000 for three walkers gives a step of 333.
    // With nobody out, the division is left out.
    const int step = walkers.empty() ? 0 : mapSize / static_cast<int>(walkers.size());
    street->SetDot(walkers, 0, static_cast<float>(step), static_cast<float>(mapSize),
                   [this](TownCharacter& character) { theGnarPresent->GetGnarletPresent(character); });
    theGnarPresent->InitGnarPresent(street->EnableCharaSlots());
}
