#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"
#include "engine/asset/Bundle.h"
#include "tutorial/PracticeGarden.h"

class GardenBackground;
class GardenFlower;
class GardenPot;
class TutorialFocus;
class UIMainBottom;
class UIMainTop;
class UIVezezuDetailSlot;
class UIVezezuSlot;

// The first steps: somebody of the garden leads a new player through a garden to practise in, where the windows are
// the game's own, and through an exploration that only looks like one. What happens is a table of steps: a lesson ends,
// a mark shows what to touch, the touch sets something going, and the next lesson follows. Only at the end does the
// server hear of it, when it gives the player his first three pots.
class TutorialScene : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;

private:
    // The script
    struct Step;
    static const Step steps[];
    void ShowTutorialDialogue(int tutorial_id);
    void GetTutorialEnd(int finish_tuto_id);
    void Gen_Focus(Node& widget, std::function<void(std::string)> touchCallback, std::string Tuto_id);
    void FocusTouch(const std::string& t_tuto_id);

    // What a touch sets going; each goes on to `then` when it is done.
    void Open_Flower_Info(Action then);
    void WaterFlower(Action then);
    void HarvestFlower(Action then);
    void ViewVezezuMap(Action then);
    void ViewVezezuList(Action then);
    void ViewVezezuDetail(Action then);
    void ViewFriendSelect(Action then);
    void ChangeFriendSelect(Action then);
    void StartExplore(Action then);
    void AskToFinish(Action then);
    void FinishExplore(Action then);
    void ReturnToGarden(Action then);
    void Open_Shop_PotList(Action then);
    void PlantSeed(Action then);
    void Open_Garden_PotInfo(Action then);
    void ClosePotInfo(Action then);

    // The garden
    void ShowGarden();
    void Grow(int secondsLeft);
    void Plant(int seed, int secondsFresh);
    void Get(RewardItemType type, int id, int count); // or lose, below 0
    void Opened(Action then);
    void CloseWindow();
    const Node& Screen() const;

    // The exploration
    void ShowTickets();
    void ShowWalkers();
    void ShowExplorations();
    void PopIn(Node& panel, Node& body, Action then);

    void WaitTime(float duration, Action complete);
    Task Waiting(float duration, Action complete);

    // Voices at the start, pots at the end
    Task LoadVoices();
    Task CheckCoolTime();
    void GameStart();

    int tutorialStep = 1;
    std::optional<PracticeGarden> practice;
    std::array<std::shared_ptr<engine::Bundle>, 3> assetBundle_TutoVoice;

    TutorialFocus* obj_TouchFocus = nullptr;
    UIMainTop* topBar = nullptr;
    UIMainBottom* bottomBar = nullptr;

    Node* panel_Garden = nullptr;
    GardenBackground* gardenBackground = nullptr;
    Node* shelves = nullptr;
    GardenPot* pot = nullptr;       // the first, where everything happens,
    GardenFlower* flower = nullptr; // and what grows there
    Ref<Node> window;               // of the game, that is open over the garden

    Node* panel_vezezu_map = nullptr;
    Image* panel_vezezu_worldmap = nullptr;
    Node* vezezu_area_icon = nullptr;
    Node* panel_vezezu_list = nullptr;
    Node* panel_vezezu_list_main = nullptr;
    std::vector<UIVezezuSlot*> grid_vezezu_list;
    Node* panel_vezezu_Detail = nullptr;
    Node* panel_vezezu_Detail_main = nullptr;
    std::vector<UIVezezuDetailSlot*> grid_vezezu_Detail;

    Node* panel_friend_select = nullptr;
    Node* panel_friend_select_mainPanel = nullptr;
    Label* my_nickname = nullptr;
    Label* friend_nickname = nullptr;
    std::vector<Image*> my_avataIcon, friend_avataIcon; // wherever they are seen
    Label* my_gnarname = nullptr;
    Label* friend_gnarname = nullptr;
    Label* nav_friendCount = nullptr;
    Label* nav_totalTime = nullptr;
    Label* nav_ticketInfo = nullptr;
    Node* check_friend = nullptr;

    Node* panel_vezezu_Explore = nullptr;
    Image* exploreView = nullptr;
    std::vector<Node*> underway; // what is shown until they are back
    Node* wayDone = nullptr;
    Node* panel_vezezu_complete_confirm = nullptr;
    Node* panel_vezezu_complete_confirm_main = nullptr;

    std::vector<Image*> vezezuTicket, currencyCoin, currencyStar;
};
