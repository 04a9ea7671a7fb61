#pragma once
#include "core/ConfirmData.h"
#include "core/GnarletInfo.h"
#include "core/PlayerRecords.h"
#include "ui/UIBasePanel.h"

class GardenPot;
class GardenPotRare;
class UIGaugeBar;
class UIGnarletIconCondition;

// Tells about a pot: its seed, the creatures that can grow from it, how long the soil stays fresh. From here another
// seed is chosen, and a rare creature called once the common ones are known.
class UIGardenPotinfo : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;

    using UIBasePanel::Show;
    void Show(Ref<GardenPot> pot);
    void Close() override;
    void CloseWithoutSound(Action onCompleteClose) override;

private:
    void ShowSeed();
    void ShowGnarlets();
    void ShowFreshness();
    void UpdateTime();
    void ShowRareButtons();
    void OnClickGetRareGnarlet();
    void GetRareGnarlet(const ConfirmMoneyData& price);
    void OnClickSetRareOrHigherOnFlower();
    void AskRepotting();
    void OnConfirmRepotting(const std::vector<ConfirmUseItemData>& costs);
    void ChangeFlower(int flowerIndex, const std::vector<ConfirmUseItemData>& costs);
    void OnClickOpenSeedList();

    Node* stand = nullptr; // see PointAt
    Button* closeButton = nullptr;
    Button* potChangeSkinButton = nullptr;
    Label* Object_titleTxt = nullptr;
    Label* Object_Sinsundo_no = nullptr; // in place of the countdown where nothing wilts
    Node* Object_Sinsundo_ok = nullptr;
    Label* timeText = nullptr;
    Label* timeStateText = nullptr;
    UIGaugeBar* timeBar = nullptr;
    std::vector<UIGnarletIconCondition*> gnarIcons;
    Image* Object_SeedIcon = nullptr;
    Image* Object_SeedGrade = nullptr;
    std::vector<Node*> Object_Button_Group; // with and without a way to rare creatures
    Label* Object_Disable_Text = nullptr;
    Button* getRareGnarButton = nullptr;
    Button* rareOrHigherButton = nullptr;
    std::vector<Button*> openSeedListButton;
    GardenPotRare* gardenPotRare = nullptr;

    Ref<GardenPot> thePot;
    Cooltime potData;
    DataRow SeedDB;
    std::vector<GnarletInfo> getAllGnarList;
    bool isUpdateTime = false;
};
