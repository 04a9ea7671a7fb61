/*
 * Takes a seed from the shop through buying and planting, after Make has chosen the class for its
 * table row. A purchase asks for the price, sends the request and, on the reply, goes through
 * OnCompleteBuySeed and OnComfirmSeedingNow to the planting or back to the shop. Planting replies
 * lead to Planted, except that NormalSeed works through many pots in a chain of its own. Callbacks
 * hold a shared pointer to the seed or copies of what they need, so a seed must be owned by a
 * shared_ptr before it buys or plants.
 */
#include "garden/Seed.h"

#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/SeedSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "core/rules/Growth.h"
#include "garden/AssetbundleControl.h"
#include "garden/EffectControl.h"
#include "garden/MainSceneControl.h"
#include "garden/Openers.h"
#include "garden/SeedShop.h"
#include "garden/Words.h"
#include "net/SeedServerBridge.h"
#include "net/ServerBridges.h"

namespace {

// Somebody new will grow: their pictures and voices.
void NewGrowth() {
    EffectControl::Instance().Fx_GnarletOff();
    if (PublicControl::m_SceneAssetControl) PublicControl::m_SceneAssetControl->SetAssetBundleFxAndHarvestVoice();
}

} // namespace

// The order of the tests matters: an event seed wins over whatever its row says, and a row with
// item_id "0" is random even if its seed_type says otherwise. Whatever is left becomes a normal
// seed, so a new kind needs its test above the last line.
std::shared_ptr<Seed> Seed::Make(int potID, const std::string& seedIndex, bool isEvent, bool purchaseOnly) {
    const DataRow row = Tables().GetSeedById(seedIndex);
    if (isEvent) return std::make_shared<EventSeed>(potID, seedIndex, purchaseOnly);
    if (row["item_id"] == "0") return std::make_shared<RandomSeed>(potID, seedIndex, purchaseOnly);
    if (MainSystem::GetSeedTypeFromDB(row["seed_type"]) == SeedType::SideSeed)
        return std::make_shared<SideSeed>(potID, seedIndex, purchaseOnly);
    return std::make_shared<NormalSeed>(potID, seedIndex, purchaseOnly);
}

Seed::Seed(int potID, const std::string& seedIndex, bool purchaseOnly, SeedType kind)
    : potID(potID),
      m_PurchaseOnly(purchaseOnly),
      selectSeedIndex(seedIndex),
      kind(kind),
      seedDB(Tables().GetSeedById(seedIndex)) {
    // Called for its side effect: it fills LoadPotCoolTimeData, from which Update counts.
    GetCTime();
}

void Seed::Set(OnShow show, OnUpdateTime update) {
    onShow = std::move(show);
    onUpdateTime = std::move(update);
    if (onShow) onShow(kind);
}

// Stores the end time, so that Update can count down without reading the records again. An end 30
// seconds ahead gives 30, one 30 seconds ago gives -30, and a pot without a timer gives 0; callers
// therefore test for more than 0. potID is an index here even when it is 0, so it must lie within
// pot_id.
double Seed::GetCTime() {
    LoadPotCoolTimeData = MainSystem::GetCoolTime(Memory::pot_id[static_cast<size_t>(potID)]);
    return LoadPotCoolTimeData ? LoadPotCoolTimeData->endTime.SecondsSince(DateTime::UtcNow()) : 0;
}

void Seed::Update() {
    if (!UpdateTime) return;
    const double left = LoadPotCoolTimeData ? LoadPotCoolTimeData->endTime.SecondsSince(DateTime::UtcNow()) : 0;
    // The flag falls before the last call goes out: after 0.4 the listener may hear -0.1 once, and
    // then nothing more.
    if (left <= 0) UpdateTime = false;
    if (onUpdateTime) onUpdateTime(left);
}

// --- Buying

ConfirmMoneyData Seed::Price() const {
    return {QorExtensions::ToCurrency(seedDB["buy_type"]), seedDB.Int("buy_price")};
}

void Seed::Buy() {
    UIControl::ConfirmPrice(
        Format(Text(Words::AskToBuy), {Name()}), Text(Words::Buy), Price(), [self = shared_from_this()] {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
            // OnCompleteBuySeed is virtual, so a side seed goes on to its choice of a pot from
            // here.
            ServerBridges::seed.BuySeed(self->seedDB, Awaited([self] { self->OnCompleteBuySeed(); }), {}, {});
        });
}

void Seed::OnCompleteBuySeed() {
    auto self = shared_from_this();
    // With no planting to offer, Result2 is passed on as if the player had chosen to wait, which
    // leads back to the shop with this seed selected.
    if (m_PurchaseOnly)
        return Say(Format(Text(Words::SafeInPouch), {Name()}), SoundIndex::Success,
                   [self] { self->OnComfirmSeedingNow(ConfirmList::Result2); });
    UIControl::ConfirmTypeTwoBtn(Format(Text(Words::AskToPlantNow), {Name()}), Text(Words::PlantNow),
                                 Text(Words::Later), [self](ConfirmList result) { self->OnComfirmSeedingNow(result); });
}

void Seed::OnComfirmSeedingNow(ConfirmList result) {
    // PlantSeed is virtual: the kind decides which pot is used and whether more questions follow.
    // Any other answer returns to the shop.
    if (result == ConfirmList::Result1) return PlantSeed();
    SeedShop::ShowNormalSeed(potID, selectSeedIndex, m_PurchaseOnly);
}

// --- Planting

void Seed::Planted(int pot, const std::string& name, bool surprise) {
    // Callers pass an empty name when the server refused. The pot is still checked and the shop
    // still closes, but no news is told.
    if (PublicControl::m_SceneControl) PublicControl::m_SceneControl->StartCheckUpdatePot(pot);
    if (!name.empty()) {
        const std::string news = Format(Text(Words::PlantedForNextHarvest), {name});
        // The finished sentence about the planting is itself put into the sentence of the
        // surprise.
        Say(surprise ? Format(Text(Words::ItTurnedOutToBe), {news}) : news, SoundIndex::Success);
        NewGrowth();
    }
    SeedShop::Close();
}

void Seed::PlantOnPot(int pot) {
    // The pot is captured by value, because a side seed's selectedPotID may change before the
    // reply comes.
    ServerBridges::seed.PlantSeedOnPot(pot, seedDB,
                                       Awaited([self = shared_from_this(), pot](const ChangeCoolTimeInfoResult& reply) {
                                           Planted(pot, reply.is_success ? self->Name() : "");
                                       }));
}

void NormalSeed::BuySeed() { Buy(); }

void NormalSeed::PlantSeedAll() {
    UIControl::Confirm(Format(Text(Words::AskToPlantInAllPots), {Name()}), Text(Words::PlantAll),
                       [self = Self<NormalSeed>()](bool confirmed) {
                           if (!confirmed || !PublicControl::m_SceneControl) return;
                           const auto open = PublicControl::m_SceneControl->GetOpenPotList();
                           // The pots are listed when the player agrees, not when the question
                           // opens. They are kept as Refs because some may be gone before their
                           // turn comes.
                           self->nowOpenPotList.assign(open.begin(), open.end());
                           self->allSeedingStep = 0;
                           self->PlantNext();
                       });
}

// Sends one request at a time: the loop skips pots until one needs the seed, and the reply to that
// request moves the step on and calls this again. If the first of three pots grows the seed
// already, step 0 is skipped, steps 1 and 2 each send a request, and at step 3 the news is told
// once for all.
void NormalSeed::PlantNext() {
    for (; allSeedingStep < nowOpenPotList.size(); ++allSeedingStep) {
        GardenPot* pot = nowOpenPotList[allSeedingStep].Get();
        if (!pot) continue;
        // The type must match as well as the item id. A pot without data counts as not growing the
        // seed.
        const bool growsIt =
            pot->potData && pot->potData->seedType == SeedType::NormalSeed && pot->potData->itemID == seedDB["item_id"];
        if (growsIt) continue;
        return ServerBridges::seed.PlantSeedOnPot(
            pot->Pot_id, seedDB,
            Awaited([self = Self<NormalSeed>(), id = pot->Pot_id](const ChangeCoolTimeInfoResult& reply) {
                // One refusal ends the chain: later pots are not tried, and the shop closes
                // without news.
                if (!reply.is_success) return Planted(id, "");
                if (PublicControl::m_SceneControl) PublicControl::m_SceneControl->StartCheckUpdatePot(id);
                ++self->allSeedingStep;
                self->PlantNext();
            }));
    }
    // Planted is not used at the end, since each planted pot has had its check on its own reply.
    SeedShop::Close();
    Say(Format(Text(Words::PlantedForNextHarvest), {Name()}), SoundIndex::Success);
    NewGrowth();
}

// --- Random seeds

void RandomSeed::Set(OnShow show, OnUpdateTime update) {
    // A "group" seed counts down only while its pot grows. The others get at least one call from
    // Update, which tells 0 or less when the pot is free.
    UpdateTime = GetCTime() > 0 || seedDB["seed_type"] != "group";
    Seed::Set(std::move(show), std::move(update));
}

void RandomSeed::BuySeed() {
    // A free seed needs no question here, and PlantSeed asks for no price either.
    if (seedDB["buy_price"] == "0") return PlantSeed();
    std::string text;
    // A group names its three possible seeds. Otherwise the size of the bundle is told: 5 and 5
    // give one number, 3 and 5 give both.
    if (seedDB["seed_type"] == "group") {
        auto name = [](auto member) { return Tables().GetSeedByItemID(std::to_string(member.id))["name"]; };
        const auto [first, second, third] = Growth::MembersOf(seedDB);
        text = Format(Text(Words::OneOfThree), {name(first), name(second), name(third)});
    } else if (seedDB["get_min"] == seedDB["get_max"]) {
        text = Format(Text(Words::AskToPlantRandomOfBundle), {Name(), seedDB["get_max"]});
    } else {
        text = Format(Text(Words::AskToPlantRandomOfBundles), {Name(), seedDB["get_min"], seedDB["get_max"]});
    }
    // This question carries no price, because PlantSeed asks for that afterwards.
    UIControl::Confirm(text, Text(Words::Buy), [self = shared_from_this()](bool confirmed) {
        if (confirmed) self->PlantSeed();
    });
}

void RandomSeed::PlantSeed() {
    if (potID == 0) return;
    // The time is read anew, since the pot may have changed after the shop was opened.
    if (GetCTime() > 0) return Say(Words::StillGrowing);
    if (seedDB["buy_price"] == "0") return PlantRandomSeed();
    UIControl::ConfirmPrice(Format(Text(Words::AskToPlantInThisPot), {Name()}), Text(Words::Plant), Price(),
                            [self = Self<RandomSeed>()] { self->PlantRandomSeed(); });
}

void RandomSeed::PlantRandomSeed() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    ServerBridges::seed.PlantRandomSeed(
        potID, seedDB, Awaited([pot = potID](const ChangeCoolTimeInfoResult& reply) {
            // The reply's item id has RANDOM_SEED_PREFIX added to it; without taking that off, the
            // drawn seed's row would not be found. The name is used only if the planting
            // succeeded.
            const DataRow drawn = Tables().GetSeedByItemID(std::to_string(reply.item_id - RANDOM_SEED_PREFIX));
            Planted(pot, reply.is_success ? std::string(drawn["name"]) : "", true);
        }));
}

// --- Event seeds

void EventSeed::PlantSeed() {
    // Two rows go to the server: the seed to be planted, which is drawn between get_min and
    // get_max when random_set is "-", and the event's own row. The news names the event's seed,
    // not the drawn one.
    DataRow planted = seedDB;
    if (seedDB["random_set"] == "-")
        planted = SeedSystem::GetRandomSeedID(seedDB.Int("get_min"), seedDB.Int("get_max"));
    // A draw that yields no row stops here, before any request.
    if (!planted) return Say(Words::DidNotWork);
    ServerBridges::seed.PlantEventSeed(potID, planted.Int("item_id"), seedDB,
                                       Awaited([pot = potID, name = Name()](const ChangeCoolTimeForEventResult& reply) {
                                           // This reply tells success by a result of 0, unlike the
                                           // others with their is_success.
                                           Planted(pot, reply.result == 0 ? name : "");
                                       }));
}

// --- Side seeds

void SideSeed::BuySeed() { Buy(); }

// After a purchase the pot is still unknown, so it is chosen first. A seed that was only to be
// bought takes the common way.
void SideSeed::OnCompleteBuySeed() { m_PurchaseOnly ? Seed::OnCompleteBuySeed() : OpenSideSeedPotSelect(); }

void SideSeed::OpenSideSeedPotSelect() {
    UIControl::Open_SideSeedPlant(seedDB, Format(Text(Words::AskToPlantNow), {Name()}), Text(Words::PlantNow),
                                  Text(Words::Later), [self = Self<SideSeed>()](ConfirmList result, int pot) {
                                      // The pot must be stored first, because PlantSeed reads it.
                                      // The call names Seed's version on purpose: the override
                                      // would answer Result1 by opening the choice of pots again.
                                      self->selectedPotID = pot;
                                      self->Seed::OnComfirmSeedingNow(result);
                                  });
}

void SideSeed::OnComfirmSeedingNow(ConfirmList result) {
    if (result == ConfirmList::Result1) return OpenSideSeedPotSelect();
    Seed::OnComfirmSeedingNow(result);
}
