#pragma once
#include "core/ConfirmData.h"
#include "core/PlayerRecords.h"
#include "garden/GardenPot.h"

// The seed that the seed shop tells about, and the pot it was opened for: buys and plants it in the way of its kind.
// Requests keep it alive, so the shop may turn to another one or close at any time.
class Seed : public std::enable_shared_from_this<Seed> {
public:
    // The kind that belongs to the row.
    static std::shared_ptr<Seed> Make(int potID, const std::string& seedIndex, bool isEvent, bool purchaseOnly);
    virtual ~Seed() = default;

    using OnShow = std::function<void(SeedType)>;
    using OnUpdateTime = std::function<void(double secondsLeft)>;
    // Tells its kind at once; random seeds then tell at each Update how long their pot still grows, 0 or less last.
    virtual void Set(OnShow onShow, OnUpdateTime onUpdateTime);
    void Update();

    virtual void BuySeed() {}
    virtual void PlantSeed() {}
    virtual void PlantSeedAll() {}

    double GetCTime(); // seconds that the pot still grows, read anew
    const DataRow& SeedDB() const { return seedDB; }

    // After any planting: the pot and the player's numbers; and, with a name, the good news, which may be a surprise.
    // The shop closes.
    static void Planted(int pot, const std::string& name, bool surprise = false);

protected:
    Seed(int potID, const std::string& seedIndex, bool purchaseOnly, SeedType kind);

    void Buy();
    virtual void OnCompleteBuySeed();
    virtual void OnComfirmSeedingNow(ConfirmList result);
    void PlantOnPot(int pot);
    ConfirmMoneyData Price() const;
    std::string Name() const { return seedDB["name"]; }
    template <class Kind>
    std::shared_ptr<Kind> Self() {
        return std::static_pointer_cast<Kind>(shared_from_this());
    }

    int potID = 0;
    std::optional<Cooltime> LoadPotCoolTimeData;
    bool UpdateTime = false; // the countdown runs
    bool m_PurchaseOnly = false;
    std::string selectSeedIndex; // the row's "id"
    SeedType kind;
    OnShow onShow;
    OnUpdateTime onUpdateTime;
    DataRow seedDB;
};

// Bought once, then planted as often as one likes.
class NormalSeed : public Seed {
public:
    NormalSeed(int potID, const std::string& seedIndex, bool purchaseOnly)
        : Seed(potID, seedIndex, purchaseOnly, SeedType::NormalSeed) {}
    void BuySeed() override;
    void PlantSeed() override { PlantOnPot(potID); }
    void PlantSeedAll() override; // in every open pot that does not grow it yet, one after the other

private:
    void PlantNext();
    std::vector<Ref<GardenPot>> nowOpenPotList;
    size_t allSeedingStep = 0;
};

// Never owned: each planting is paid, and chance says which seed it becomes.
class RandomSeed : public Seed {
public:
    RandomSeed(int potID, const std::string& seedIndex, bool purchaseOnly)
        : Seed(potID, seedIndex, purchaseOnly, SeedType::RandomSeed) {}
    void Set(OnShow onShow, OnUpdateTime onUpdateTime) override;
    void BuySeed() override;
    void PlantSeed() override;

private:
    void PlantRandomSeed();
};

// Given by an event of the server, once.
class EventSeed : public Seed {
public:
    EventSeed(int potID, const std::string& seedIndex, bool purchaseOnly)
        : Seed(potID, seedIndex, purchaseOnly, SeedType::EventSeed) {}
    void PlantSeed() override;
};

// Bought once, and planted in a pot that the player picks.
class SideSeed : public Seed {
public:
    SideSeed(int potID, const std::string& seedIndex, bool purchaseOnly)
        : Seed(potID, seedIndex, purchaseOnly, SeedType::SideSeed) {}
    void BuySeed() override;
    void PlantSeed() override { PlantOnPot(selectedPotID); }
    void OpenSideSeedPotSelect();

private:
    void OnCompleteBuySeed() override;
    void OnComfirmSeedingNow(ConfirmList result) override;
    int selectedPotID = -1;
};
