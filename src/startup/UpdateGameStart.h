#pragma once
#include "core/Game.h"

class UIUpdateGameStart;

// The scene "1_update": every start and every restart begins here. Asks for what has changed on the servers, fetches
// it, reads the game's data and loads what the title and the garden need at once.
//
// Each step begins the next. Where one can't go on, a box stays open whose button restarts the game or ends it.
class UpdateGameStart : public Component {
public:
    void Created() override;
    void Started() override { Start(Initialize()); }

    void ContactUs();
    // After a letter to support the game begins again; or without anything that this device remembers.
    void ContactUSWithError();
    void LocalDataResetAndNewStart();

private:
    Task Initialize();
    Task UpdateContent();
    Task LoadTables();
    void InstallTables();
    Task AskForGameService();
    Task Preload();
    static void OfferRestart(int text);

    UIUpdateGameStart* UI = nullptr;
};
