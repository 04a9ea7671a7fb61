#pragma once
#include "core/Game.h"

class GardenBackEffect;
class GardenBackground;
class GardenFlower;
class GardenPot;
class GardenSprinkler;
class UIWobrinGarden;

// The garden: six pots with what grows in them, the mascot, the sprinkler and the view. Begins the player's day, and
// shows everything anew when he comes back or something has changed elsewhere.
class MainSceneControl : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;
    void LateUpdate() override;
    void Destroyed() override;

    void ShowGardenComponents(bool show); // off while a full screen lies over them
    // The player sees the garden again: from another screen, back in the app, or at another hour or day.
    void ComeHome();
    // Asks for the server's time, and shows the garden as it is at this hour.
    void UpdateServerTime(Action resultHandler = {});
    void UpdateGnarletCount(Action onComplete = {});
    void CheckEventContents(); // once a day; the top bar's banner tells of the events

    void CheckRewardStateAll(); // back in the garden: is it another day?

    void UpdatePotOpenState();
    void StartCheckUpdatePot(int potID);
    std::vector<GardenPot*> GetOpenPotList() const; // those that take a chosen seed
    GardenPot& GetPot(int potID) const;
    bool IsSprinklerAvailable() const; // something grows
    void LoadAllFlower();
    const std::vector<GardenFlower*>& GetAllFlower() const { return flowerList; }

    GardenBackground* gardenBackground = nullptr;
    GardenBackEffect* gardenBackEffect = nullptr;
    GardenSprinkler* gardenSprinkler = nullptr;
    UIWobrinGarden* gardenWobrin = nullptr;

private:
    void RefreshGarden();
    void OnCompleteEventManagerLoad();
    void CheckDailyLoginState();
    void OnCompleteCheckDailyLoginState();
    void CheckLoginRewardNewbie();
    // Nobody has asked for a calendar: it waits for the end of a lesson, and of whatever else the player has opened.
    Task OpenInGarden(EventTypeCode calendar, Action open);
    static void PinBelow(Node& panel, const Node& top, const Node& rest);

    Node* Base_uiMainTop = nullptr; // the top bar's lower edge
    Node* GardenWobrinRT = nullptr;
    Node* Base_GardenWobrinTop = nullptr;
    Node* GardenSprinklerRT = nullptr;
    Node* Base_GardenSprinklerTop = nullptr;
    Node* gardenPot = nullptr; // holds all pots
    Node* gardenLadyBug = nullptr;
    std::vector<GardenPot*> potList;
    std::vector<GardenFlower*> flowerList;
    int shownHour = 0;        // the device's, when the garden was last shown anew
    bool isOutOfDate = false; // another day has begun since, or the player was away
    DateTime advertisedOn;    // when the event banner came out last
    int advertisedSeed = 0;   // the seed event that ran then, by its key
};
