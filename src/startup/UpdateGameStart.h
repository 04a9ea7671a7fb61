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
    // For what only another try can mend: a box with the text of that number and one button.
    static void OfferRestart(int text);

private:
    Task Initialize();
    Task UpdateContent();
    Task LoadTables();
    void InstallTables();
    Task AskForGameService();
    Task Preload();

    UIUpdateGameStart* UI = nullptr;
};
