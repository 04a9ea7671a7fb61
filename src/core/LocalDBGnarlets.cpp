// Seeds and creatures.
#include "core/LocalDB.h"
#include "core/TableRows.h"
#include "core/data/QorExtensions.h"

// Sorts the seeds by seed_type. SeedList and SeedListByID take every row whatever its type; a type
// that no branch names can still reach the rotation and house lists, but not the index by item id.
void LocalDB::CreateSeedList() {
    SeedList = TableRows(DBNames::SEED_LIST);
    for (DataRows* list :
         {&NormalSeedList, &SideSeedList, &EventSeedList, &RandomSeeds, &RotationSeeds, &HouseSeedList})
        list->clear();
    SeedListByItemID.Clear();
    SideSeedListByItemID.Clear();
    IndexRows(SeedListByID, SeedList, "id");
    for (const DataRow& seed : SeedList) {
        Cell type = seed["seed_type"];
        if (type == "random" || type == "group") {
            RandomSeeds.push_back(seed); // what it becomes has the item id
        } else if (type == "side_seed") {
            SideSeedList.push_back(seed);
            SideSeedListByItemID.Add(seed, "item_id");
            SeedListByItemID.Add(seed, "item_id");
        } else if (type == "seed" || type == "event_seed" || type == "mix" || type == "event_mix" || type == "-") {
            // Mixed seeds and those of type "-" join neither of these two lists and are only
            // indexed by item id.
            if (type == "seed") NormalSeedList.push_back(seed);
            if (type == "event_seed") EventSeedList.push_back(seed);
            SeedListByItemID.Add(seed, "item_id");
        }
        // These two checks do not depend on the type, so a seed can stand here as well as in the
        // list of its type, random ones included.
        if (seed["rotation_seed"] == "TRUE") RotationSeeds.push_back(seed);
        if (seed["house"] != "-") HouseSeedList.push_back(seed);
    }
}

// Must follow CreateSeedList, which empties HouseSeedList; the other way round, the organic seeds
// with a house would be lost from it. While the setting is off, the list, both indexes and the
// creature lists made from it are empty.
void LocalDB::CreateOrganicSeedList() {
    OrganicSeedList.clear();
    // The last argument of Select turns the choice round: it takes the rows whose "show" is not
    // "0".
    if (SettingLoad_BoolType("organic_seed_use"))
        OrganicSeedList = Select(TableRows(DBNames::ORGARNIC_LIST), "show", "0", true);
    IndexRows(OrganicSeedListByItemID, OrganicSeedList, "item_id");
    IndexRows(OrganicSeedListByID, OrganicSeedList, "id");
    for (const DataRow& seed : OrganicSeedList)
        if (seed["house"] != "-") HouseSeedList.push_back(seed);
}

// The indexes by id and the groups by parent have to be complete before the first seed is handled,
// because MakeGnarletList looks up normal creatures in the one and their rare children in the
// other.
void LocalDB::CreateMakeGnarletList() {
    GnarListA.clear();
    AvataID.clear();
    GnarListN = TableRows(DBNames::GNARLET_N);
    GnarListR = TableRows(DBNames::GNARLET_R);
    GnarListM = TableRows(DBNames::GNARLET_M);
    CreateGnarletDB(GnarListN, GnarType::Normal, GnarListNByID);
    CreateGnarletDB(GnarListR, GnarType::Rare, GnarListRByID);
    CreateGnarletDB(GnarListM, GnarType::Mix, GnarListMByID);
    GnarListRByParent.Clear();
    for (const DataRow& gnarlet : GnarListR) GnarListRByParent.Add(gnarlet, "parent_id");

    GnarletListInSeed.clear();
    for (const DataRow& seed : SeedList) {
        Cell type = seed["seed_type"];
        // Seeds of other types, such as "mix", add no list here, and asking for an item id that
        // has none gives an empty list.
        if (type == "seed" || type == "event_seed" || type == "side_seed")
            GnarletListInSeed[seed["item_id"]] = MakeGnarletList(seed);
    }
    GnarletListInOrganicSeed.clear();
    for (const DataRow& seed : OrganicSeedList) GnarletListInOrganicSeed[seed["item_id"]] = MakeGnarletList(seed);
}

// Adds the marks to the rows themselves. Rows are shared, so what is written through Edit also
// shows in the list and the index that already hold them.
void LocalDB::CreateGnarletDB(DataRows& rows, GnarType type, RowIndex& byID) {
    IndexRows(byID, rows, "id");
    const bool isRare = type == GnarType::Rare;
    for (const DataRow& each : rows) {
        OwnRow row = Edit(each);
        const int id = row.Int("id"), group = row.Int("group");
        Cell side = row["gnar_class"];
        row.Mark("gnarType", type == GnarType::Normal ? "0" : isRare ? "1" : "2");
        row.Mark("IsOrganic", group >= ORGANIC_SEED_PREFIX ? "True" : "False");
        row.Mark("IsSide", side == "side_1" || side == "side_2" || side == "side_3" ? "True" : "False");
        row.Mark("IsRare", isRare ? "True" : "False");
        row.Mark("IsRarePlus", isRare && row["check_rare_id"] != "0" ? "True" : "False");
        GnarListA.push_back(row);
        const int parent = type == GnarType::Normal ? id : row.Int("parent_id");
        // The grade keeps equal ids apart: normal creature 7 becomes 10007 and rare creature 7
        // becomes 20007. This holds as long as ids stay below 10000.
        AvataID[GnarIDToAvataID(type, id)] = {group, type, id, parent, row};
    }
}

// Puts each normal creature directly before its rare children. With mid_1 = 5, whose children are
// 8 and 9, mid_2 = 0 and mid_3 = 6 without children, the order is 5, 8, 9, 6. A 0 leaves only that
// place out; an id that is no normal creature raises DataError.
GnarletList LocalDB::MakeGnarletList(const DataRow& seed) const {
    GnarletList list;
    list.groupName = QorExtensions::ToSeedTitle(seed.Text("discript_1"));
    const int seedItemID = seed.Int("item_id");
    for (const char* place : {"mid_1", "mid_2", "mid_3"}) {
        const int id = seed.Int(place);
        if (id == 0) continue;
        DataRow normal = GnarListNByID[id];
        if (!normal)
            throw DataError("seed " + std::string(seed["id"]) + ": " + place + " " + std::to_string(id) +
                            " is no normal creature");
        list.gnarList.push_back({seedItemID, GnarType::Normal, id, id, normal});
        // The group comes from the child's own row, not from the seed at hand, so it need not
        // equal seedItemID.
        for (const DataRow& rare : RareChildren(id))
            list.gnarList.push_back({rare.Int("group"), GnarType::Rare, rare.Int("id"), id, rare});
    }
    return list;
}

const GnarletList& LocalDB::Find(const GnarletLists& lists, std::string_view seedItemID) {
    // Static because a reference to it is returned: it has to outlive the call, and all unknown
    // seeds share it.
    static const GnarletList none;
    auto found = lists.find(std::string(seedItemID));
    return found == lists.end() ? none : found->second;
}

const GnarletList& LocalDB::GetGnarletListInSeed(std::string_view seedItemID) const {
    return Find(GnarletListInSeed, seedItemID);
}

const GnarletList& LocalDB::GetGnarletListInOrganicSeed(std::string_view seedItemID) const {
    return Find(GnarletListInOrganicSeed, seedItemID);
}

std::string LocalDB::GetOrganicSeedItemIdByIndex(int index) const {
    return index >= 0 && index < OrganicSeedListCount() ? OrganicSeedList[static_cast<size_t>(index)]["item_id"]
                                                        : Cell("0");
}

// Whatever is neither normal nor rare ends up with the mixed creatures, Avata included, whereas
// GetGnarletDataWithFilter answers Avata with an empty list.
const RowIndex& LocalDB::Gnarlets(GnarType type) const {
    return type == GnarType::Normal ? GnarListNByID : type == GnarType::Rare ? GnarListRByID : GnarListMByID;
}

GnarType LocalDB::Grade(RewardItemType type) {
    return type == RewardItemType::GnarletNormal ? GnarType::Normal
           : type == RewardItemType::GnarletRare ? GnarType::Rare
                                                 : GnarType::Mix;
}

DataRows LocalDB::GetGnarletDataWithFilter(GnarType type, std::string_view column, std::string_view value,
                                           bool except) const {
    if (type == GnarType::Avata) return {};
    return Select(type == GnarType::Normal ? GnarListN
                  : type == GnarType::Rare ? GnarListR
                                           : GnarListM,
                  column, value, except);
}
