#include "garden/GardenLadybugController.h"

#include "garden/GardenLadybugLogic.h"

template class engine::Kind<GardenLadybugController>;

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
