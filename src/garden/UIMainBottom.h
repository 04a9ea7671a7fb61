#pragma once
#include "core/Game.h"

struct GetRunningExploreResult_v2;

// The bar below all main screens, which leads from one to the other. A button's name is the name of its screen: "home"
// (the garden), "lab", "vezezu" (explorations), "town", "friends" and "menu". Two more names have no button: "title"
// begins the game anew, "exit" ends it.
//
// From a choice until its screen is up the bar is locked; every full screen releases it when it shows.
class UIMainBottom : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;
    void Destroyed() override;

    // A request for the screen that is on show is heard only when it is `direct`; none is while another opens.
    void ShowMainMenu(const std::string& menu, bool direct);
    void SetLock(bool on) { isLocked = on; }
    void SetMenu(const std::string& menu); // marks it, and opens nothing

    // The same without a look at the lock.
    void ChangeScreen(const std::string& menu);
    // Leaves what is open and has the caller open what he likes.
    void ChangeScreen(const std::string& menu, const Action& callback);
    // To the list of an area of the exploration map, with one of its explorations chosen unless that is "".
    void ChangeScreenToVezezuMapWithArea(const std::string& area_id, const std::string& vezezu_id);

private:
    struct Screen {
        const char* menu;
        void (UIMainBottom::*enter)();
    };
    static const Screen screens[];
    static const Screen* Find(const std::string& menu);

    void LeaveScreen();
    void ShowSelected();

    void EnterHome();
    void EnterLab();
    void EnterVezezu();
    void EnterTown();
    void EnterFriends();
    void EnterMenu();
    void EnterTitle();
    void Exit();
    void OnCompleteGetRunningExploreState(const GetRunningExploreResult_v2& result);

    std::vector<Button*> buttons;
    bool isLocked = false;
};
