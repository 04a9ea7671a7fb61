#include "net/GardenFlowerServerBridge.h"

#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "core/rules/Growth.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

namespace {

constexpr int rareChanceOf = 10000;

int64_t PotKey(int flowerID) {
    const FlowerData* flower = MainSystem::LoadFlowerData(flowerID);
    return flower ? flower->potKey : 0;
}

// The server's word on a flower; places that the garden does not have are left alone.
template <class Reply>
void RestartFlower(const Reply& reply, int nextId) {
    MainSystem::UpdateFlowerTime(reply.pod_id, reply.next_endTime_scalar, std::to_string(nextId),
                                 QorExtensions::ToGnartype(reply.next_rare), std::to_string(reply.next_seed_type),
                                 reply.next_endTime_scalar);
}

} // namespace

GardenFlowerServerBridge& ServerBridges::gardenFlower = bridge<GardenFlowerServerBridge>;

void GardenFlowerServerBridge::GetFlowerData(Action callback, Action onFailed) {
    Ask<FlowerDataList2>(
        Pages::ajax_GetFlowerList, OfPlayer(),
        [callback = std::move(callback)](FlowerDataList2& reply) {
            for (const auto& flower : reply.flowerDatas) MainSystem::InitFlowerData(flower);
            if (callback) callback();
        },
        std::move(onFailed));
}

void GardenFlowerServerBridge::SyncFlower(int flowerID, Action callback, Action onFailed) {
    Form form = OfPlayer();
    form("pod_key", PotKey(flowerID));
    Requester().RequestForStructured<GetFlowersResult>(Pages::ajax_GetFlowerValue, std::move(form),
                                                       [=, this](GetFlowersResult& reply) {
                                                           const bool known = reply.flower.podid == flowerID;
                                                           if (known)
                                                               MainSystem::InitFlowerData(reply.flower);
                                                           else
                                                               Fail_Connect(0, "error");
                                                           if (const Action& answer = known ? callback : onFailed)
                                                               answer();
                                                       });
}

// --- Harvest

int GardenFlowerServerBridge::DrawGrowTime(const DataRow& gnarlet) {
    const auto [shortest, longest] = Growth::Seconds(gnarlet, SettingInt("garden_flower_growtime_min"));
    return theRandom.Int(shortest, longest);
}

GardenFlowerServerBridge::Next GardenFlowerServerBridge::DrawNext(bool isRotationFlower, const Cooltime& pot) {
    const LocalDB& data = Tables();
    DataRow gnarlet;
    GnarType rare = GnarType::Normal;
    if (isRotationFlower) {
        NextHarvestGnarletInfo next = MainSystem::GetNextGnarletDataWithRotationSeed();
        gnarlet = next.gnarDB;
        rare = QorExtensions::ToGnartype(next.rareType);
    } else {
        const int normalID = MainSystem::Get_Gnarlet_NormalID_From_SeedID(pot.itemID, pot.seedType);
        gnarlet = data.GetGnarletData(GnarType::Normal, normalID);
        if (gnarlet && MainSystem::GetGnarMasterCheck(normalID) &&
            EquipBadgeSkill::GetRareChance(gnarlet.Float("rare_chance")) >= theRandom.Int(1, rareChanceOf)) {
            if (int rareID = MainSystem::Get_Gnarlet_RareID_From_NormalID(normalID, true); rareID > 0) {
                gnarlet = data.GetGnarletData(GnarType::Rare, rareID);
                rare = GnarType::Rare;
            }
        }
    }
    // Drawn seeds are good for a while only. Where no creature can be had at all, weeds grow too.
    const bool fades = pot.seedType == SeedType::RandomSeed || pot.seedType == SeedType::EventSeed;
    if (!gnarlet || (fades && pot.endTime <= DateTime::UtcNow()))
        return {FlowerData::weed, rare, theRandom.Int(Growth::weedSeconds.first, Growth::weedSeconds.second)};
    return {gnarlet["id"], rare, DrawGrowTime(gnarlet)};
}

void GardenFlowerServerBridge::HarvestFlower(int flowerID, bool isRotationFlower, const Cooltime& pot,
                                             std::function<void(HarvestResult_v2&)> callback, Action onFailed) {
    const FlowerData* grown = MainSystem::LoadFlowerData(flowerID);
    const FlowerData ripe = grown ? *grown : FlowerData();
    std::string tableKey = "0";
    int coins = 0;
    if (!ripe.IsWeed()) {
        const DataRow gnarlet = Tables().GetGnarletData(ripe.rareType, ripe.gnarletID);
        tableKey = MainSystem::GetGnarletTableKey(ripe.rareType, QorExtensions::ToInt(ripe.gnarletID));
        coins = GameSystem::Instance().badgeSkill->GetHarvestCoin(gnarlet.Int("coin"));
    }
    const Next next = DrawNext(isRotationFlower, pot);
    Form form = OfUuid();
    form("pod_key", ripe.potKey)("pod_id", flowerID);
    form("harvest_id", ripe.gnarletID)("harvest_rare", Number(ripe.rareType))("harvest_total_count", 1);
    form("gnarlet_table_type", Number(ripe.rareType))("gnarlet_table_key", tableKey)("inc_money", coins);
    form("inc_heart_exp", 0)("max_heart_exp", 100)("next_rare", Number(next.rare))("next_id", next.id);
    form("next_endTime_scalar", next.seconds)("next_seed_type", 0);
    Ask<HarvestResult_v2>(
        Pages::ajax_Harvest_v3, std::move(form),
        [callback = std::move(callback)](HarvestResult_v2& reply) {
            RestartFlower(reply, reply.next_id);
            if (!reply.WasWeed()) {
                MainSystem::ChangeCurrency(Number(CurrnecyType::Coin), reply.inc_money, true);
                MainSystem::AddGnarletCount(QorExtensions::ToGnartype(reply.harvest_rare), reply.harvest_id, 1);
                Memory::Instance().TapjoyVideoHarvestsCount += reply.inc_money;
                MainSystem::Instance().SaveHarvestCount();
            }
            if (callback) callback(reply);
        },
        std::move(onFailed));
}

// --- Creatures for a price

void GardenFlowerServerBridge::GetRareGnarlet(const ConfirmMoneyData& price, const std::string& nextRareGnarletID,
                                              std::function<void(IncGnarletCurrencyResult&)> callback) {
    const UserData& user = Memory::Instance().UserData;
    Form form = OfPlayer();
    form("gnarlet_type", Number(GnarType::Rare));
    form("gnarlet_table_key", MainSystem::GetGnarletTableKey(GnarType::Rare, QorExtensions::ToInt(nextRareGnarletID)));
    form("gnarlet_id", nextRareGnarletID);
    AddPrice(form, price, "use_money", "use_star");
    form("current_money", user.userCoin)("current_star", user.userStar);
    Ask<IncGnarletCurrencyResult>(Pages::ajax_IncGnarletForCurrency, std::move(form),
                                  [callback](IncGnarletCurrencyResult& reply) {
                                      MainSystem::AddGnarletCount(GnarType::Rare, reply.gnarlet_id, 1);
                                      TakePrice(reply.use_money, reply.use_star);
                                      if (callback) callback(reply);
                                  });
}

void GardenFlowerServerBridge::ChangeFlowerToRareOrHigher(int flowerID, const DataRow& seed,
                                                          const RePottingData::Costs& costs, Action callback) {
    const int gnarletID = MainSystem::Get_GnarletsID_for_Harvest(seed, HarvestExtractionType::OnlyRareOrHigher);
    const DataRow gnarlet = Tables().GetGnarletData(GnarType::Rare, gnarletID);
    if (!gnarlet) return Fail_Connect(0, "this seed has no rare creature");
    auto count = [&](int cost) { return std::max(0, costs[static_cast<size_t>(cost)].itemCount); };
    auto item = [&](int cost) { return std::max(0, costs[static_cast<size_t>(cost)].itemID); };
    Form form = OfPlayer();
    form("pod_id", flowerID)("gnarlet_id", gnarletID)("rare", Number(GnarType::Rare));
    form("next_endtime_scalar", DrawGrowTime(gnarlet))("seed_type", 0)("use_money", count(0))("use_star", count(1));
    form("use_inventory_item_id", item(2))("use_inventory_item_count", item(2) > 0 ? count(2) : 0);
    form("use_inventory_item_2_id", item(3))("use_inventory_item_2_count", item(3) > 0 ? count(3) : 0);
    Log(form.ForLog());
    Ask<response_ChangeFlower>(Pages::ajax_ChangeFlower, std::move(form), [callback](response_ChangeFlower& reply) {
        RestartFlower(reply, reply.next_gnar_id);
        TakeItem(reply.use_inventory_item_id, reply.use_inventory_item_count);
        TakeItem(reply.use_inventory_item_2_id, reply.use_inventory_item_2_count);
        TakePrice(reply.use_coin, reply.use_star);
        if (callback) callback();
    });
}
