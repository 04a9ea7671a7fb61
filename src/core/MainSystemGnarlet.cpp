// Creatures and draws.
#include "core/Belongings.h"
#include "core/ConditionCheckSystem.h"
#include "core/EquipBadgeSkill.h"
#include "core/FlagList.h"
#include "core/MainSystem.h"
#include "core/ProbCalc2.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "core/rules/Growth.h"

namespace {

// Null for mixed creatures, whose counts are a plain vector in Memory; callers take null as the
// sign to look there or to give up.
DataSlotList* Counts(GnarType type) {
    Memory& memory = Memory::Instance();
    return type == GnarType::Normal ? &memory.LoadGnarInvenNormal
           : type == GnarType::Rare ? &memory.LoadGnarInvenRare
                                    : nullptr;
}

std::vector<bool>* Shares(GnarType type) {
    Memory& memory = Memory::Instance();
    return type == GnarType::Normal ? &memory.SNSResultNormal
           : type == GnarType::Rare ? &memory.SNSResultRare
           : type == GnarType::Mix  ? &memory.SNSResultMix
                                    : nullptr;
}

// Who may come of a draw, and how likely.
struct Pool {
    // Two lists in step: the weight at an index belongs to the id at the same index, which is why
    // both are filled through Add.
    std::vector<int> ids, weights;

    void Add(int id, int weight) {
        ids.push_back(id);
        weights.push_back(weight);
    }
    // The ids are moved out, so a pool is good for one draw.
    int Draw() { return ProbCalc2(std::move(ids), weights).GetInt(); }
};

// Takes it out of the rows; an empty row when there are none.
DataRow TakeAny(DataRows& rows) {
    if (rows.empty()) return {};
    const int index = theRandom.Int(0, static_cast<int>(rows.size()) - 1);
    // Copied before the erase, which would otherwise leave nothing to return. The caller's rows
    // shrink, so a second call on them cannot give the same row again.
    DataRow taken = rows[static_cast<size_t>(index)];
    rows.erase(rows.begin() + index);
    return taken;
}

} // namespace

int MainSystem::GetGnarCount(GnarType type, int id) {
    if (const DataSlotList* counts = Counts(type)) return counts->Get(id);
    const std::vector<int>& mixed = Memory::Instance().LoadGnarInvenMix;
    // Ids below 0 or past the end of the vector count as 0, since it reaches only as far as the
    // server's text or a later addition made it.
    const bool known = type == GnarType::Mix && id >= 0 && static_cast<size_t>(id) < mixed.size();
    return known ? mixed[static_cast<size_t>(id)] : 0;
}

int MainSystem::GetGnarCount(GnarType type, std::string_view id) {
    return GetGnarCount(type, QorExtensions::ToInt(id));
}

void MainSystem::AddGnarletCount(GnarType type, int id, int count) {
    if (DataSlotList* counts = Counts(type)) {
        // The list is grown for the id before its count is raised, as a new creature may lie
        // beyond what was loaded.
        counts->Grow(id);
        counts->Inc(id, count);
    } else if (type == GnarType::Mix && id >= 0 && id < FlagList::longest) {
        std::vector<int>& mixed = Memory::Instance().LoadGnarInvenMix;
        // New places between the old end and the id are filled with 0: with 3 entries and id 5 the
        // vector becomes 6 long, and ids 3 and 4 stay at none. The limit on ids above bounds this
        // growth.
        if (static_cast<size_t>(id) >= mixed.size()) mixed.resize(static_cast<size_t>(id) + 1);
        mixed[static_cast<size_t>(id)] += count;
    }
    Belongings::Changed();
}

void MainSystem::InitGnarletMixInven(std::string_view text) {
    std::vector<int>& mixed = Memory::Instance().LoadGnarInvenMix;
    mixed.clear();
    // The position in the text is the id, and only owned or not is kept, not the amount: "0_1_7"
    // becomes 0, 1, 1.
    for (std::string_view part : engine::Split(text, '_')) mixed.push_back(part != "0");
}

std::string MainSystem::GetGnarletTableKey(GnarType type, int id) {
    const DataSlotList* counts = Counts(type);
    // Mixed creatures have no such list and get an empty key.
    return counts ? std::to_string(counts->GetTableKey(id)) : "";
}

bool MainSystem::GetGnarMasterCheck(int id) {
    return Growth::IsMastered(Tables().GetGnarletData(GnarType::Normal, id), Me());
}

bool MainSystem::MayAppear(const DataRow& rare) { return Growth::MayAppear(rare, Me()); }

int MainSystem::Get_Gnarlet_NormalID_From_SeedID(std::string_view seedItemID, SeedType seedType) {
    const DataRow seed = seedType == SeedType::OrganicSeed ? Tables().GetOrganicSeedByItemID(seedItemID)
                                                           : Tables().GetSeedByItemID(seedItemID);
    Pool pool;
    // Members with id 0 are left out, because a result of 0 means that nothing was drawn.
    for (const auto [normal, weight] : Growth::MembersOf(seed))
        if (normal != 0) pool.Add(normal, weight);
    return pool.Draw();
}

int MainSystem::Get_Gnarlet_RareID_From_NormalID(int normalID, bool rarePlusAllowed) {
    Pool pool;
    // Only children whose conditions are met enter the pool, so their weights are shared out among
    // those alone. GetNextGnarletDataWithRotationSeed asks for mastery of the normal creature
    // before it comes here.
    for (const DataRow& rare : Tables().RareChildren(normalID))
        if (Growth::MayGrow(rare, rarePlusAllowed, Me())) pool.Add(rare.Int("id"), rare.Int("prob"));
    return pool.Draw();
}

int MainSystem::Get_GnarletsID_for_Harvest(const DataRow& seed, HarvestExtractionType kind) {
    using enum HarvestExtractionType;
    // The kind is broken into three grades that may enter the pool. OnlyRareOrHigher opens both
    // rare and rare-plus, while OnlyRarePlus shuts out the plain rare ones.
    const bool normals = kind == All || kind == OnlyNormal;
    const bool rares = kind == All || kind == OnlyRare || kind == OnlyRareOrHigher;
    const bool raresPlus = kind == All || kind == OnlyRarePlus || kind == OnlyRareOrHigher;
    Pool pool;
    for (const auto [normal, weight] : Growth::MembersOf(seed)) {
        // This skips the member's rare children too: a normal creature that cannot be drawn brings
        // none of them into the pool.
        if (normal == 0 || weight < 1) continue;
        if (normals) pool.Add(normal, weight);
        // Rare children need a mastered parent, even when normal creatures themselves are not
        // wanted.
        if (!GetGnarMasterCheck(normal)) continue;
        // MayGrow holds back rare-plus ones unless raresPlus is set; the second test drops plain
        // rare ones unless rares is. All grades share one pool with their own weights: a normal
        // one of 70 beside a rare one of 5 leaves the rare one 5 chances in 75.
        for (const DataRow& rare : Tables().RareChildren(normal))
            if (Growth::MayGrow(rare, raresPlus, Me()) && (Growth::IsRarePlus(rare) || rares))
                pool.Add(rare.Int("id"), rare.Int("prob"));
    }
    return pool.Draw();
}

int MainSystem::GetRotationSeedGnarletID() {
    Pool pool;
    // The members of all rotation seeds go into one pool, so a creature's chance depends on the
    // weights of every such seed, not just its own.
    for (const DataRow& seed : Tables().RotationSeeds)
        for (const auto [normal, weight] : Growth::MembersOf(seed)) pool.Add(normal, weight);
    const int drawn = pool.Draw();
    // Creature 1 stands in when nothing was drawn, so the caller has an id to look up.
    return drawn != 0 ? drawn : 1;
}

NextHarvestGnarletInfo MainSystem::GetNextGnarletDataWithRotationSeed() {
    const LocalDB& tables = Tables();
    NextHarvestGnarletInfo next;
    next.gnarID = GetRotationSeedGnarletID();
    next.gnarDB = tables.GetGnarletData(GnarType::Normal, next.gnarID);
    // The normal creature is filled in first and is the answer at each early return: rare ones
    // switched off, parent not mastered, or the roll below lost.
    if (Setting("rotation_harvest_rare") == "FALSE" || !GetGnarMasterCheck(next.gnarID)) return next;
    // The chance is counted in ten-thousandths, after the badges had their say: 250 wins on rolls
    // 1 to 250, or 2.5 percent.
    if (theRandom.Int(1, 10000) > EquipBadgeSkill::GetRareChance(next.gnarDB.Float("rare_chance"))) return next;
    const int rare =
        Get_Gnarlet_RareID_From_NormalID(next.gnarID, tables.SettingLoad_BoolType("rotation_harvest_rare_plus"));
    // The roll may be won while no rare child can grow; then the normal creature stays. Otherwise
    // the row and type change, but gnarID keeps the normal creature's id.
    if (rare > 0) {
        next.gnarDB = tables.GetGnarletData(GnarType::Rare, rare);
        next.rareType = std::to_string(Number(GnarType::Rare));
    }
    return next;
}

DataRow MainSystem::GetProbData(const DataRows& rows, std::string_view probKey) {
    std::vector<int> weights;
    for (const DataRow& row : rows) weights.push_back(row.Int(probKey));
    // No ids are given because only the position is wanted; it matches the row, as each row adds
    // exactly one weight. A negative index means that nothing was drawn.
    const int index = ProbCalc2(std::vector<int>(), weights).GetIndex();
    return index < 0 ? DataRow() : rows[static_cast<size_t>(index)];
}

int MainSystem::GetAllGnarletCount() {
    int count = 0;
    // The column is summed, not the rows, so a creature with 0 there does not add to the total.
    for (const DataRow& gnarlet : Tables().GnarListA) count += gnarlet.Int("get_count");
    return count;
}

int MainSystem::GetGnarletCollectedCount(bool addonMix) {
    const LocalDB& tables = Tables();
    return Me().Creatures(GnarType::Normal, tables.GnarListN) + Me().Creatures(GnarType::Rare, tables.GnarListR) +
           (addonMix ? GetGnarletMixCollectedCount() : 0);
}

int MainSystem::GetGnarletMixCollectedCount() { return Me().Creatures(GnarType::Mix, Tables().GnarListM); }

int MainSystem::GetMixGnarletTotalCount() {
    return static_cast<int>(Tables().GetGnarletDataWithFilter(GnarType::Mix, "get_count", "1").size());
}

int MainSystem::GetCollectedCount(const GnarletList& family) {
    return static_cast<int>(std::ranges::count_if(
        family.gnarList, [](const GnarletInfo& each) { return GetGnarCount(each.gnarType, each.gnarID) > 0; }));
}

bool MainSystem::IsComplete(const GnarletList& family) {
    return !family.gnarList.empty() && GetCollectedCount(family) == static_cast<int>(family.gnarList.size());
}

GnarletInfo MainSystem::GetGnarDatafromAvata(int avataID) {
    constexpr int oldIds = 9999;
    const LocalDB& tables = Tables();
    // Ids up to 9999 are of the old numbering and are converted before the search; higher ones are
    // looked up as they are.
    auto found = tables.AvataID.find(avataID <= oldIds ? tables.ConvertAvataID(avataID) : avataID);
    // An unknown avatar falls back to old id 1, and to an empty record if that is not in the table
    // either.
    if (found == tables.AvataID.end()) found = tables.AvataID.find(tables.ConvertAvataID(1));
    return found == tables.AvataID.end() ? GnarletInfo() : found->second;
}

int MainSystem::GetMyAvataTime() {
    const ::UserData& user = Memory::Instance().UserData;
    // The avatar chosen for explorations goes first; 0 there means none, and the general one is
    // used.
    return GetGnarDatafromAvata(user.avataVezezuID != 0 ? user.avataVezezuID : user.avataID)
        .gnarData.Int("vezezu_reduce");
}

DataRows MainSystem::GetRandomGnarletDataAll(int grade) {
    const LocalDB& tables = Tables();
    const std::string wanted = std::to_string(grade);
    const bool withoutRarePlus = Setting("treasure_system_entry_not_rareplus") == "0";
    DataRows pool;
    // Shared by both grades of rows below: the right grade, counted in the collection, obtainable,
    // and not of a class with "side_" in its name.
    auto walks = [&](const DataRow& gnarlet) {
        return gnarlet["grade"] == wanted && gnarlet["get_count"] == "1" && gnarlet["get"] == "1" &&
               gnarlet["gnar_class"].find("side_") == std::string_view::npos;
    };
    std::ranges::copy_if(tables.GnarListN, std::back_inserter(pool), walks);
    std::ranges::copy_if(tables.GnarListR, std::back_inserter(pool), [&](const DataRow& rare) {
        return walks(rare) && !(withoutRarePlus && Growth::IsRarePlus(rare));
    });
    return pool;
}

std::vector<std::shared_ptr<TreasureWalker>> MainSystem::TreasureGnarletList() {
    DataRows best = GetRandomGnarletDataAll(4), good = GetRandomGnarletDataAll(3);
    constexpr int second = 501; // times in 1,000 the plain one is of the second grade
    // Rolls 1 to 501 give the second grade and 502 to 1,000 the first, so 50.1 percent against
    // 49.9.
    DataRows plain = GetRandomGnarletDataAll(theRandom.Int(1, 1000) <= second ? 2 : 1);
    DataRows mixed = Tables().GetGnarletDataWithFilter(GnarType::Mix, "get_count", "1");
    // One by one: each draw takes its creature out of the rows.
    DataRows drawn = {GetGnarDatafromAvata(Memory::Instance().UserData.avataVezezuID).gnarData};
    // The player's own avatar is already in slot 1; these five fill slots 2 to 6. The best pool
    // stands twice and gives two different rows if it has them. An exhausted pool adds an empty
    // row, so there are still six walkers.
    for (DataRows* pool : {&best, &best, &good, &plain, &mixed}) drawn.push_back(TakeAny(*pool));
    std::vector<std::shared_ptr<TreasureWalker>> walkers;
    for (int slot = 1; const DataRow& gnarlet : drawn)
        walkers.push_back(std::make_shared<TreasureWalker>(TreasureWalker{gnarlet, slot++}));
    return walkers;
}

bool MainSystem::CheckSNSResult(GnarType type, int id) {
    const std::vector<bool>* shares = Shares(type);
    // Types without a list of shares read as not shared. Ids begin at 1 and flags at 0, as in
    // SaveSNSResult.
    return shares && FlagList::Get(*shares, id - 1);
}

void MainSystem::SaveSNSResult(GnarType type, int id) {
    if (std::vector<bool>* shares = Shares(type)) FlagList::Set(*shares, id - 1);
}
