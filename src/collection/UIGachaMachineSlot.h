#pragma once
#include "core/ConfirmData.h"
#include "core/Game.h"
#include "core/RewardItemInfo.h"
#include "core/data/DataRow.h"

class AtlasImage;

// A capsule machine of the combine lab. It gives materials and items: one for free from time to time, others for coins,
// stars or tickets, several turns at a go. Each turn is drawn here and recorded by the server, one after the other;
// what was won is shown when all are through.
class UIGachaMachineSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // `onClick` gets the index at every touch.
    void InitData(DataRow machineData, int machineIndex, std::function<void(int)> onClick);
    void UpdateSlot(); // tickets and the free turn

private:
    using Payment = void (UIGachaMachineSlot::*)();

    void ShowFreeTurn();
    Task Countdown();

    void OnClickGachaMachine();
    void OnClickUseTicket();
    static bool HasRoom(); // tells the player when not
    void AskCount(ConfirmUseItemData price, Payment payment);

    // So many turns, each paid for like this.
    void Begin(int turns, Payment payment);
    void Turn();
    void PayWithTime();
    void PayWithMoney();
    void PayWithTickets();
    void Track(const char* event, const char* valueName = "", int value = 0) const;
    void OnTurned();
    void OnRefused();

    void Rumble();
    void Reveal();
    void ShowReward();

    DataRow machineData;
    int MachineIndex = 0;
    std::function<void(int)> onClickSlot;
    bool isUseCooltime = false;
    std::string currencyType;
    int currencyValue = 0, ticketUseCount = 0, ticketHaveCount = 0;
    GachaFx fxIndex = GachaFx::Normal;

    bool cooltimeUpdate = false; // the free turn is not ready yet
    TaskHandle countdown;

    Payment payment = nullptr;
    int sequenceGachaMaxStep = 0;                 // turns asked for
    RewardItemInfo rewardItemData;                // drawn for the turn under way
    std::vector<RewardItemInfo> rewardResultList; // of the turns that are through
    size_t rewardInfoStep = 0;                    // the one on show

    Button *machineButton = nullptr, *ticketButton = nullptr;
    AtlasImage *machineImage = nullptr, *machineIcon = nullptr, *priceIcon = nullptr, *ticketIcon = nullptr;
    Node* machineIconFrame = nullptr;
    Image *namePlate = nullptr, *saleBadge = nullptr, *status = nullptr;
    Label *nameText = nullptr, *statusText = nullptr, *priceText = nullptr, *ticketCount = nullptr;
    Node* ticketGroup = nullptr;
};
