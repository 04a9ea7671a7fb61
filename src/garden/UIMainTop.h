#pragma once
#include "core/Belongings.h"
#include "core/Game.h"

class AtlasImageAnimator;
class UIEventBanner;
class UIVezezuExploreWidget;

// The bar above all main screens: what the player has, and the badge that he wears. A number runs up to its value; it
// may lag a little while a reward is still flying here.
class UIMainTop : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;
    void Update() override;
    void Destroyed() override;

    // Shows what the player has; after every change by itself, in the next frame. By hand it waits for no flight.
    void ShowUserInfo();
    // For a reward that has just set out: the number takes it in when it lands.
    void ShowUserInfoTypeGnarletCount(int change) { gnarlets.Add(change); }
    void ShowUserInfoTypeIllustCount(int change) { illusts.Add(change); }
    void ShowUserInfoTypeCoinValue(int change) { coins.Add(change); }
    void ShowUserInfoTypeStarValue(int change) { stars.Add(change); }
    // For one that is in the numbers already and only now flies here: counts it once more.
    void CountAgain(CurrnecyType currency, int change);
    // Where such rewards fly to, in the world.
    Vec2 GetStarIconPos() const { return stars.FlightTarget(); }
    Vec2 GetCoinIconPos() const { return coins.FlightTarget(); }
    Vec2 GetGnarletIconPos() const { return gnarlets.FlightTarget(); }

    void ShowUserInfoBadgeItem();
    // Asks the server; the answer sets the side menu's mark.
    void CheckMailCount();

    // From the store to where seeds or badges are sold, and back to the store's tab when that closes.
    void OpenSeedList();
    void OpenRuvuveruvuInStore();

    UIEventBanner* eventAlertBanner = nullptr;
    UIVezezuExploreWidget* GardenVezezuTime = nullptr; // the exploration under way

private:
    struct Counter {
        Button* button = nullptr;
        Label* label = nullptr;
        int value = 0;      // where the number is going
        double shown = 0;   // where it is
        double landsAt = 0; // it waits for what flies, by the game's clock
        bool running = false;

        void Set(int newValue);
        void Follow(int newValue); // as Set, but what already flies here still takes its time
        void Add(int change);
        void Again(int change);
        void Run();
        void Write(double number);
        Vec2 FlightTarget() const;
    };
    void OnClickEquipBadge();

    void Show(void (Counter::*how)(int));

    Counter gnarlets, illusts, coins, stars;
    Belongings belongings;
    Button* badgeButton = nullptr;
    AtlasImageAnimator* badgeImage = nullptr;
    Vec2 badgeIconPos;             // as the layout has it; its height goes with the picture
    bool isOpenEquipPanel = false; // the badge window, opened from here
    bool Tutorial_Check = false;   // in the first steps there is no mail, and the numbers are theirs
};
