#pragma once
#include "core/ConditionData.h"
#include "core/ConfirmData.h"
#include "core/Dialogs.h"
#include "core/InvenItemData.h"
#include "core/MonoSingleton.h"
#include "core/RewardItemInfo.h"
#include "core/UserData.h"
#include "core/data/ClientConsts.h"
#include "ui/Opens.h"
#include "wire/records/SocialRecords.h"

class GardenFlower;
class GardenPot;
class System_MiniAlert;
class TownSkinController;
class UIBasePanel;
class UILineQuestion;
class UIMail;
struct DrawChance;
struct GardenLook;
struct GardenSkinInfo;
struct HelpingFriend;
struct ServerMaintenanceInfo;
struct TreasureHunt;

// Every window, screen and dialog of the game is opened here, wherever it stands. Openers are calls (see Call): the
// source of a panel fills in its own with one line (see Opens). Callbacks come when the window has closed. Arguments
// left out at the end are empty, 0 or false.
//
// The component itself holds what is open, and looks after the back key.
class UIControl : public MonoSingleton<UIControl>, public Dialogs {
public:
    // --- Dialogs, besides those that lower layers may open too. Texts are shown as they are given.

    static inline Call<void(std::string caption, std::string button, std::function<void(bool confirmed)>)>
        ConfirmWithCompleteSound{"ConfirmWithCompleteSound"};
    // A question with its price, or a choice of prices; the answer names the one chosen (empty when not confirmed).
    // Says in red what the player can't pay; to refuse it is the caller's part.
    using PriceAnswer = std::function<void(bool confirmed, ConfirmList, ConfirmMoneyData)>;
    static void ConfirmCurrency(std::string text, std::vector<std::string> buttons,
                                std::vector<ConfirmMoneyData> prices, PriceAnswer answer);
    static void ConfirmCurrency(std::string text, std::string button, CurrnecyType currency, int value,
                                PriceAnswer answer);
    // As tables name it: "coin" or "star", and "-" for nothing.
    static void ConfirmCurrency(std::string text, std::string button, std::string_view currency, std::string_view value,
                                PriceAnswer answer);
    // Asks for a price; goes on only for who can pay (see CanPay).
    static void ConfirmPrice(std::string text, std::string button, ConfirmMoneyData price, Action then);
    static inline Call<void(std::string text, std::vector<ConfirmUseItemData> prices,
                            std::function<void(bool confirmed, ConfirmList, ConfirmUseItemData)>)>
        ConfirmItem{"ConfirmItem"};
    // All costs are paid together; an empty button text hides that button.
    static inline Call<void(
        std::string text, std::string button1, std::string button2, std::vector<ConfirmUseItemData> costs,
        std::function<void(bool confirmed, ConfirmList, std::vector<ConfirmUseItemData>)>, std::string addonText)>
        ConfirmMultiUseItems{"ConfirmMultiUseItems"};
    // How many, up to a number.
    static inline Call<void(std::string text, std::string button, ConfirmUseItemData item,
                            std::function<void(bool confirmed, ConfirmUseItemData, int count)>, int maxCount)>
        ConfirmSlider{"ConfirmSlider"};
    struct SliderRange {
        int maxCount = 0;
        bool isDefaultMaxCount = false; // begins at the end
        int valuablePerCount = 0, startCount = 0;
        bool isCountDown = false;
        int prevSetCount = 0;
        bool enableZero = false;
    };
    static inline Call<void(std::string textFormat, std::string button, ConfirmUseItemData item,
                            std::function<void(bool confirmed, ConfirmUseItemData, int count)>, SliderRange)>
        ConfirmSliderForChangeValue{"ConfirmSliderForChangeValue"};
    // A line of text from the player; 0 allows 45 characters.
    static inline Call<void(std::string title, std::string caption, std::string placeHolder, std::string button,
                            std::function<void(bool confirmed, std::string text)>, int characterLimit)>
        InputWin{"InputWin"};
    static inline Call<void(std::string title, std::string caption, std::string placeHolder, std::string button,
                            ConfirmMoneyData price, std::function<void(bool confirmed, std::string text)>,
                            int characterLimit)>
        InputWinWithCurrency{"InputWinWithCurrency"};
    static inline Call<void(Action)> PermissionInfo{"PermissionInfo"};
    static inline Call<void(std::shared_ptr<ServerMaintenanceInfo>)> ShowServerState{"ShowServerState"};
    // What must be met, and what is: a list of the table, or these.
    static inline Call<void(std::string message, std::string conditionID)> Open_Conditionlist{"Open_Conditionlist"};
    static inline Call<void(std::string message, std::vector<ConditionData::Condition>)> Open_ConditionlistOf{
        "Open_ConditionlistOf"};
    static void DestroyNotify();

    // --- The mark over what was touched in the garden
    static Node& ShowEventFocus(Node& parent, Vec2 worldPosition);
    static void CloseEventFocus();

    // --- What is open
    static void CloseUIAll(); // panels at once and without an answer, then screens
    static void CloseUIPanelAll();
    // The panels of a group (see UIBasePanel) but one, as if the player had closed them.
    static void ClosePanels(std::string_view group, const UIBasePanel* except = nullptr);
    static constexpr const char* gardenGroup = "garden"; // what tells of a pot or flower
    static void CloseInfoWindows() { ClosePanels(gardenGroup); }
    static inline Call<StoreCategory()> CloseShopStore{"CloseShopStore"}; // answers the tab it was on, or Star
    // Turns the store to that tab; false when it is not open.
    static inline Call<bool(StoreCategory)> SwitchShopStore{"SwitchShopStore"};
    // Of the town that is open; null when there is none.
    static inline Call<TownSkinController*()> GetTownSkinController{"GetTownSkinController"};
    // Whether the back key may offer to leave the game; off also closes everything.
    static void SetEnableSystem(bool on);

    // --- Finds that wait to be shown: in their order, one by one, as soon as the garden is on show.
    struct NewFind {
        GnarType gnar_type = GnarType::Normal;
        int gnar_id = 0;
        NewGnarletType info_type = NewGnarletType::NewGnarlet;
    };
    static inline std::vector<NewFind> NewFindStack;

    // --- The trees of what is open. Drawn over the scene: screens, then the bars of the main scene, then panels.
    Node& PanelRoot() const { return *uiPanelTR; }
    Node& SceneRoot() const { return *uiSceneTR; }
    static constexpr int barOrder = 10, panelOrder = 20, toastOrder = 30, questionOrder = 40;

    void Created() override;
    void Update() override;
    void AppPaused(bool paused) override;

    // --- Start-up, account and texts
    static inline Call<void(Scenes from, Action onRegist)> Open_AccountMain{"Open_AccountMain"};
    static inline Call<void(bool isNewStart, std::function<void(std::map<std::string, std::string>)> onCreate)>
        Open_AccountCreate{"Open_AccountCreate"};
    static inline Call<void()> Open_AccountChangeInfo{"Open_AccountChangeInfo"};
    static inline Call<void()> Open_AccountCreateTitle{"Open_AccountCreateTitle"};
    static inline Call<void()> Open_AccountResetPass{"Open_AccountResetPass"};
    static inline Call<void()> Open_AccountSetting{"Open_AccountSetting"};
    static inline Call<void(int tutorialId, std::function<void(int)>)> Open_Tutorial{"Open_Tutorial"};
    static inline Call<void(bool readOnly, Action)> Open_TermsAgree{"Open_TermsAgree"};
    static inline Call<void(bool forceShow, Action)> Open_Notice{"Open_Notice"};
    static inline Call<void()> Open_Staff{"Open_Staff"};

    // --- Garden
    static inline Call<void(Ref<GardenFlower>, int flowerId, bool isRotation)> Open_GardenFlowerInfo{
        "Open_GardenFlowerInfo"};
    static inline Call<void(Ref<GardenPot>, std::string text, std::function<void(int)>)> Open_GardenFlowerSelect{
        "Open_GardenFlowerSelect"};
    static inline Call<void(Ref<GardenPot>, bool isRotation)> Open_GardenPotInfo{"Open_GardenPotInfo"};
    static inline Call<void(Action)> Open_GardenSprinkler{"Open_GardenSprinkler"};
    static inline Call<void(int potIndex, std::string seedIndex, bool purchaseOnly, Action)> Open_ShopSeed{
        "Open_ShopSeed"};
    static inline Call<void(std::string seedItemId)> Open_SeedDetail{"Open_SeedDetail"};
    static inline Call<void(DataRow seed, std::string caption, std::string button1, std::string button2,
                            std::function<void(ConfirmList, int potIndex)>)>
        Open_SideSeedPlant{"Open_SideSeedPlant"};
    static inline Call<void(std::vector<DrawChance> seeds)> Open_ProbInfoSeedList{"Open_ProbInfoSeedList"};
    // An empty row opens nothing.
    static inline Call<void(InfoType, DataRow, std::string message, bool seedBuy, std::function<void(bool)>)> Open_Info{
        "Open_Info"};
    static inline Call<void()> Open_WobrinGardenInfo{"Open_WobrinGardenInfo"};

    // --- Collection, combining, inventory and stories
    static inline Call<void()> Open_CollectionBook{"Open_CollectionBook"};
    // On one of its pages. With `onSelect` a touch chooses and closes the book; `onCancel` runs when it closes either
    // way.
    static void Open_CollectionBookGnarlet(std::function<void(std::string avataId)> onSelect = {},
                                           Action onCancel = {});
    static void Open_CollectionBookIllust(std::function<void(std::string illustId)> onSelect = {});
    static void Open_CollectionBookStory();
    static inline Call<void(CollectionCategory, std::function<void(std::string id)> onSelect, Action onCancel,
                            bool showPickHint)>
        Open_CollectionBookAt{"Open_CollectionBookAt"};
    static inline Call<void()> Open_CollectionReward{"Open_CollectionReward"};
    static inline Call<void(GnarType, int gnarletId, Action)> Open_GnarletDetail{"Open_GnarletDetail"};
    static inline Call<void(std::vector<std::string> recipes, std::function<void(GnarType, int)>)>
        Open_GnarletDetailCombine{"Open_GnarletDetailCombine"};
    static inline Call<void(std::string illustId, bool illustFirst, Action)> Open_IllustDetail{"Open_IllustDetail"};
    static inline Call<void(int storyId, int afterIllustId, bool illustFirst, Action, bool isTutorial)> Open_Story{
        "Open_Story"};
    static inline Call<void(std::string subStoryId)> Open_SubStory{"Open_SubStory"};
    static inline Call<void()> Open_CombineLab{"Open_CombineLab"};
    static inline Call<void(CombineState, std::string recipeId, Action)> Open_CombineInfo{"Open_CombineInfo"};
    static inline Call<void(std::string title, std::string button, std::vector<RewardItemInfo>, Action)>
        Open_GachaMachineResult{"Open_GachaMachineResult"};
    static inline Call<void()> Open_Inventory{"Open_Inventory"};
    static inline Call<void(InvenItemData)> Open_InventoryCombine{"Open_InventoryCombine"};
    static inline Call<void(InvenItemData)> Open_InventorySell{"Open_InventorySell"};

    // --- Town, skins and decoration
    static inline Call<void()> Open_TownMain{"Open_TownMain"};
    static inline Call<void()> Open_TownMix{"Open_TownMix"};
    static inline Call<void(std::string seedItemId, Action onClose)> Open_TownHouseInfo{"Open_TownHouseInfo"};
    static inline Call<void(std::string blockId, Action onClose)> Open_TownHouseInfoMix{"Open_TownHouseInfoMix"};
    static inline Call<void()> Open_TownEditorHouse{"Open_TownEditorHouse"};
    static inline Call<void()> Open_SkinEditorTown{"Open_SkinEditorTown"};
    static inline Call<void(std::string seedID, std::string houseName, std::function<void(std::string)>)>
        Open_SkinEditorTownHouse{"Open_SkinEditorTownHouse"};
    static inline Call<void(std::string itemId, std::string itemName, std::shared_ptr<GardenSkinInfo>)>
        Open_SkinPreview{"Open_SkinPreview"};
    static inline Call<void(InteriorType)> Open_InteriorSystem{"Open_InteriorSystem"};
    // How the garden is to look by day and by night. Of the last two one runs: closed without applying, or applied.
    static inline Call<void(std::array<GardenLook, 2>, Action onClose, Action onChange)> Open_InteriorSystemConfirm{
        "Open_InteriorSystemConfirm"};
    static inline Call<void(DataRow set, Action onClose)> Open_InteriorSystemSet{"Open_InteriorSystemSet"};

    // --- Exploring and the treasure hunt
    // With `areasOnly` the map that is already open shows its areas anew.
    static inline Call<void(bool areasOnly, bool silent)> Open_VezezuMap{"Open_VezezuMap"};
    static inline Call<void()> Open_VezezuExplore{"Open_VezezuExplore"};
    static inline Call<void(std::string areaId, std::string vezezuId)> Open_VezezuList{"Open_VezezuList"};
    static inline Call<void(std::string areaID, DataRows area, DataRow exploration, bool timeReduced, bool priceReduced,
                            std::string title)>
        Open_VezezuDetail{"Open_VezezuDetail"};
    static inline Call<void(std::string gnarGroup, std::string vezezuId, std::string originalTime,
                            std::string skillTime, int selectCount,
                            std::function<void(std::vector<HelpingFriend>, int, ConfirmUseItemData)>)>
        Open_FriendSelect{"Open_FriendSelect"};
    static inline Call<void()> Open_TreasureHunt{"Open_TreasureHunt"};
    static inline Call<void(TreasureHunt, int selectId)> Open_TreasureHuntContent{"Open_TreasureHuntContent"};

    // --- Friends, mail, badges and menu
    static inline Call<void()> Open_Friend{"Open_Friend"};
    static inline Call<void()> Open_FriendFind{"Open_FriendFind"};
    static inline Call<void()> Open_FriendInvite{"Open_FriendInvite"};
    static inline Call<void(std::function<void(bool)>)> Open_FriendRequest{"Open_FriendRequest"};
    static inline Call<void(std::function<void(bool changed)>)> Open_FriendUserEdit{"Open_FriendUserEdit"};
    static inline Call<void()> Open_FriendChangeBadge{"Open_FriendChangeBadge"};
    static inline Call<void()> Open_FriendChangeEmoticon{"Open_FriendChangeEmoticon"};
    static inline Call<void()> Open_Mail{"Open_Mail"};
    static inline Call<void(Ref<UIMail>, MailList_v3::Mail_v3, int leftTimeSeconds, Action onReceive)> Open_MailInfo{
        "Open_MailInfo"};
    static inline Call<void(Action onClose)> Open_EquipBadge{"Open_EquipBadge"};
    // The badges that fit the slot.
    static void Open_EquipBadgeSelect(UserData::EquipSlotType slot, std::string tip,
                                      std::function<void(std::string badgeId)> onSelect);
    // By their column "type_number"; 0 shows all.
    static inline Call<void(int category, std::string tip, std::function<void(std::string badgeId)>)>
        Open_EquipBadgeCategory{"Open_EquipBadgeCategory"};
    static inline Call<void()> Open_MenuPanel{"Open_MenuPanel"};
    static inline Call<void()> Open_MenuConfig{"Open_MenuConfig"};
    static inline Call<void(std::function<void(bool changed)>)> Open_TimeSetter{"Open_TimeSetter"};
    static inline Call<void()> Open_GameService{"Open_GameService"};

    // --- Rewards, quests and shops
    // The reward that belongs to the event; `value` is the pass of a VIP reward. Other events open nothing.
    static void Open_DailyReward(EventTypeCode event, int value, Action onClose);
    static inline Call<void(Action onClose)> Open_DailyRewardCommon{"Open_DailyRewardCommon"};
    static inline Call<void(Action onClose)> Open_DailyRewardEvent{"Open_DailyRewardEvent"};
    static inline Call<void(Action onClose)> Open_DailyRewardNewbie{"Open_DailyRewardNewbie"};
    static inline Call<void(int vipID, Action onClose)> Open_DailyRewardVIP{"Open_DailyRewardVIP"};
    static inline Call<void(Action onClose)> Open_DailyRewardCommonForceReceive{"Open_DailyRewardCommonForceReceive"};
    static inline Call<void(std::string title, std::string info, bool isReceive, std::vector<RewardItemInfo>,
                            std::function<void(bool, RewardItemInfo)>)>
        Open_SelectSeedReward{"Open_SelectSeedReward"};
    static inline Call<void(std::string title, std::string button, std::vector<RewardItemInfo>, Action)> Open_ItemList{
        "Open_ItemList"};
    static inline Call<void(std::vector<RewardItemInfo> boxResults, Action)> Open_ItemListTreasureHuntResult{
        "Open_ItemListTreasureHuntResult"};
    static inline Call<void(NewGnarletType, GnarType, int gnarletId, bool useSprinkler, Action)> Open_NewFindGnarlet{
        "Open_NewFindGnarlet"};
    // Shows what was received: a creature like a new find, without a way to skip it.
    static void Open_NewFindReward(RewardItemType type, std::string itemId, int count, bool useSkipButton = false,
                                   Action onClose = {}, Action onSkip = {});
    static inline Call<void(RewardItemType, std::string itemId, int count, bool useSkipButton, Action onClose,
                            Action onSkip)>
        Open_NewFindItem{"Open_NewFindItem"};
    static inline Call<void()> Open_Quest{"Open_Quest"};
    static inline Call<void()> Open_EventList{"Open_EventList"};
    static inline Call<void()> Open_SelectOfferwall{"Open_SelectOfferwall"};
    static inline Call<void(StoreCategory, Action onShow, Action onClose)> Open_ShopStore{"Open_ShopStore"};
    // Tab 0 badges, 1 emoticons.
    static inline Call<void(int tab, std::function<void(Action)>)> Open_ShopRuvuVerUvu{"Open_ShopRuvuVerUvu"};
    static inline Call<void(std::string setId, Vec2 position, bool isPreview, std::function<void(std::string)>)>
        Open_ShopRuvuveruvuEmoticonSet{"Open_ShopRuvuveruvuEmoticonSet"};
    static inline Call<void(GnarType, std::string gnarId, std::string gnarNo, std::string gnarTitle,
                            std::string gnarName, SpritePtr, bool isReceived, bool isForceReward, Action)>
        OpenShareSNS{"OpenShareSNS"};

private:
    static void ShowNotification(std::string caption, Action then);
    void TendCover();
    bool IsAskedAboutLine() const;
    static const Fills notify, cover, aboutLine;
    void ShowNextFind();
    void CloseUIBackButton();
    static void OnConfirmApplicationExit(ConfirmList answer);

    Node* uiPanelTR = nullptr;
    Node* uiSceneTR = nullptr;
    Node* toastRoot = nullptr;
    Node* questionRoot = nullptr;
    Ref<Node> theLoading, theEventFocus, findOnShow;
    Ref<UILineQuestion> lineQuestion;
    Ref<System_MiniAlert> NotificationWin;
    bool ExitWindowEnable = false;
    float ESC_Delay = 0;
};
