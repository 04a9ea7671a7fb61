#include "garden/GardenLadybugController.h"

#include "garden/GardenLadybugLogic.h"

static const Kind<GardenLadybugController> kind("GardenLadybugController");

void GardenLadybugController::Started() {
    for (GardenLadybugLogic* bug : bugs) bug->Init();
    PlayLadyBugs();
}

void GardenLadybugController::PlayLadyBugs() {
    for (GardenLadybugLogic* bug : bugs) bug->Play();
}

void GardenLadybugController::StopLadyBugs() {
    for (GardenLadybugLogic* bug : bugs) bug->Stop();
}
