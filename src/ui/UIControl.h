#pragma once
#include "core/ConditionData.h"
#include "core/Dialogs.h"

class UIBasePanel;
struct DrawChance;
struct GardenSkinInfo;
struct ServerMaintenanceInfo;

// Every window, screen and dialog of the game is opened here, wherever it stands: these by all floors of screens, the
// others as their folder's Openers.h declares them. Callbacks come when the window has closed.
namespace UIControl {
using namespace Dialogs; // those that lower layers may open too

// --- Further dialogs. Texts are shown as they are given.

void ConfirmWithCompleteSound(std::string caption, std::string button, std::function<void(bool confirmed)> answer);
// A question with its price, or a choice of prices; the answer names the one chosen (empty when not confirmed). Says in
// red what the player can't pay; to refuse it is the caller's part.
using PriceAnswer = std::function<void(bool confirmed, ConfirmList, ConfirmMoneyData)>;
void ConfirmCurrency(std::string text, std::vector<std::string> buttons, std::vector<ConfirmMoneyData> prices,
                     PriceAnswer answer);
void ConfirmCurrency(std::string text, std::string button, CurrnecyType currency, int value, PriceAnswer answer);
// As tables name it: "coin" or "star", and "-" for nothing.
void ConfirmCurrency(std::string text, std::string button, std::string_view currency, std::string_view value,
                     PriceAnswer answer);
// Asks for a price; goes on only for who can pay (see CanPay).
void ConfirmPrice(std::string text, std::string button, ConfirmMoneyData price, Action then);
void ConfirmItem(std::string text, std::vector<ConfirmUseItemData> prices,
                 std::function<void(bool confirmed, ConfirmList, ConfirmUseItemData)> answer);
// All costs are paid together; an empty button text hides that button.
void ConfirmMultiUseItems(std::string text, std::string button1, std::string button2,
                          std::vector<ConfirmUseItemData> costs,
                          std::function<void(bool confirmed, ConfirmList, std::vector<ConfirmUseItemData>)> answer,
                          std::string addonText = {});
// How many, up to a number.
using CountAnswer = std::function<void(bool confirmed, ConfirmUseItemData, int count)>;
void ConfirmSlider(std::string text, std::string button, ConfirmUseItemData item, CountAnswer answer, int maxCount);
struct SliderRange {
    int maxCount = 0;
    bool isDefaultMaxCount = false; // begins at the end
    int valuablePerCount = 0, startCount = 0;
    bool isCountDown = false;
    int prevSetCount = 0;
    bool enableZero = false;
};
void ConfirmSliderForChangeValue(std::string textFormat, std::string button, ConfirmUseItemData item,
                                 CountAnswer answer, SliderRange range);
// A line of text from the player; 0 allows 45 characters. Where nobody waits for an answer there is only the caption to
// read: unlike that of a message box it stays out of the log.
using TextAnswer = std::function<void(bool confirmed, std::string text)>;
void InputWin(std::string title, std::string caption, std::string placeHolder, std::string button,
              TextAnswer answer = {}, int characterLimit = 0);
// For what can't be undone.
void InputWinForGood(std::string title, std::string caption, std::string placeHolder, std::string button,
                     TextAnswer answer = {}, int characterLimit = 0);
void InputWinWithCurrency(std::string title, std::string caption, std::string placeHolder, std::string button,
                          ConfirmMoneyData price, TextAnswer answer, int characterLimit = 0);
void PermissionInfo(Action then);
void ShowServerState(std::shared_ptr<ServerMaintenanceInfo> info);
// What must be met, and what is: a list of the table, or these.
void Open_Conditionlist(std::string message, std::string conditionID);
void Open_ConditionlistOf(std::string message, std::vector<ConditionData::Condition> conditions);
// Seeds with their odds, as ProbInfomationSystem gives them.
void Open_ProbInfoSeedList(std::vector<DrawChance> seeds);
void Open_TimeSetter(std::function<void(bool changed)> onChange = {});

// --- The mark over what was touched in the garden
Node& ShowEventFocus(Node& parent, Vec2 worldPosition);
void CloseEventFocus();

// --- What is open
void CloseUIAll(); // panels at once and without an answer, then screens
void CloseUIPanelAll();
// The panels of a group (see UIBasePanel) but one, as if the player had closed them.
void ClosePanels(std::string_view group, const UIBasePanel* except = nullptr);
inline constexpr const char* gardenGroup = "garden"; // what tells of a pot or flower
inline void CloseInfoWindows() { ClosePanels(gardenGroup); }
// Whether the back key may offer to leave the game; off also closes everything.
void SetEnableSystem(bool on);

// --- Finds that wait to be shown: in their order, one by one, as soon as the garden is on show.
struct NewFind {
    GnarType gnar_type = GnarType::Normal;
    int gnar_id = 0;
    NewGnarletType info_type = NewGnarletType::NewGnarlet;
};
inline std::vector<NewFind> NewFindStack;

// --- Of the screens' windows, those that are opened from here too
void Open_GnarletDetail(GnarType type, int gnarletId, Action onChange = {});
void Open_NewFindGnarlet(NewGnarletType form, GnarType type, int gnarletId, bool useSprinkler = false,
                         Action onClose = {});
void Open_SkinPreview(std::string itemId, std::string itemName, std::shared_ptr<GardenSkinInfo> info);
void Open_Tutorial(int tutorialId, std::function<void(int)> onEnd);
} // namespace UIControl
