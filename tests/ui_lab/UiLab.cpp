// A scene with a button for every dialog and cover of the interface, filled as the game fills them. What the player
// answered is written above.
#include "assets/VersionChecker.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/ProbInfomationSystem.h"
#include "core/PublicManager.h"
#include "core/QorDataAssetManager.h"
#include "core/Tables.h"
#include "engine/asset/Bundle.h"
#include "engine/scene/Scenes.h"
#include "engine/store/Files.h"
#include "engine/ui/Layouts.h"
#include "rewards/Openers.h"

namespace {

// The game's data and a player who owns a little.
std::shared_ptr<engine::Bundle> Prepare() {
    const std::filesystem::path bundles = CONTENT_OUT "/resource/bundles";
    engine::theDataFolder.Write("plumwick.pwdb", engine::ReadFile(bundles / "plumwick.pwdb").value_or(""));
    QorDataAssetManager::Instance().UpdateDBs("plumwick.pwdb", PublicManager::configData.Keys.DataFileKey);
    Memory& memory = Memory::Instance();
    TablesToFill().InitDB(memory.GetLandPath());
    memory.UserData.userCoin = 1200;
    memory.UserData.userStar = 30;
    MainSystem::SetItemCount(6, 3);
    auto icons = engine::Bundle::Open(bundles / "icons.vbdl");
    if (icons) memory.IconAtlas = icons->Atlas("sprite_default_atlas");
    return icons;
}

class UiLab : public Component {
public:
    void Fields(FieldList& f) override { f("list", list)("answer", answer); }
    void Created() override;

private:
    void Add(const std::string& name, Action open) {
        auto& button = engine::theLayouts.Build<Button>("UiLabButton", *list);
        button.GetNode().name = name;
        button.label->SetText(name);
        button.OnClick(std::move(open));
    }
    Task WaitAWhile() {
        UIControl::ShowLoading();
        co_await Seconds(2);
        UIControl::CloseLoading();
    }
    void Answer(const std::string& what) { answer->SetText(what); }

    Node* list = nullptr;
    Label* answer = nullptr;
    std::shared_ptr<engine::Bundle> icons = Prepare();
};

void UiLab::Created() {
    using Item = ConfirmUseItemData;
    const Item boots{Text(3), RewardItemType::InventoryItem, 3, 1}, map{Text(3), RewardItemType::InventoryItem, 6, 2};
    const Item coins{Text(30), RewardItemType::Currency, 1, 800}, stars{Text(30), RewardItemType::Currency, 2, 50};
    auto yes = [this](bool confirmed) { Answer(confirmed ? "yes" : "no"); };
    auto choice = [this](ConfirmList which) { Answer("choice " + std::to_string(Number(which) + 1)); };
    auto price = [this](bool confirmed, ConfirmList which, ConfirmMoneyData money) {
        Answer(confirmed ? Format("pays {0} with {1}", {money.currencyValue, Number(which) + 1}) : "no");
    };
    auto count = [this](bool confirmed, Item, int number) {
        Answer(confirmed ? Format("{0} of them", {number}) : "no");
    };
    auto words = [this](bool confirmed, std::string text) { Answer(confirmed ? "wrote " + text : "no"); };

    Add("Message", [=, this] { Say(9302, SoundIndex::Window_Open, [this] { Answer("read"); }); });
    Add("Failure", [=] { Say(645); });
    Add("Success", [=] { Say(55, SoundIndex::Success); });
    Add("Confirm", [=] { UIControl::Confirm(Text(28), Text(3), yes); });
    Add("GoodConfirm", [=] { UIControl::ConfirmWithCompleteSound(Text(55), Text(3), yes); });
    Add("TwoButtons", [=] { UIControl::ConfirmTypeTwoBtn(Text(28), Text(10), Text(157), choice); });
    Add("GoToShop", [=, this] {
        UIControl::ConfirmToGoShop(
            Text(31), Text(3), StoreCategory::Coin, [this] { Answer("opens the store"); }, [this] { Answer("back"); });
    });
    Add("Price", [=] { UIControl::ConfirmCurrency(Text(78), Text(30), CurrnecyType::Coin, 500, price); });
    Add("Prices", [=] {
        UIControl::ConfirmCurrency(Text(78), std::vector{Text(30), Text(30)},
                                   std::vector<ConfirmMoneyData>{{CurrnecyType::Coin, 1200}, {CurrnecyType::Star, 31}},
                                   price);
    });
    Add("Items", [=, this] {
        UIControl::ConfirmItem(Text(78), std::vector{boots, map, stars},
                               [this](bool confirmed, ConfirmList which, Item) {
                                   Answer(confirmed ? Format("item {0}", {Number(which) + 1}) : "no");
                               });
    });
    auto costs = [this](bool confirmed, ConfirmList which, std::vector<Item> paid) {
        Answer(confirmed ? Format("{0} costs, button {1}", {paid.size(), Number(which) + 1}) : "no");
    };
    Add("Costs", [=] { UIControl::ConfirmMultiUseItems(Text(28), Text(3), "", std::vector{boots, coins}, costs); });
    Add("AllCosts", [=] {
        UIControl::ConfirmMultiUseItems(Text(28), Text(3), Text(10), std::vector{boots, coins, map, stars}, costs,
                                        Text(9302));
    });
    Add("Slider", [=] { UIControl::ConfirmSlider(Text(450), Text(30) + " {0}", coins, count, 5); });
    Add("TimeSlider", [=] {
        UIControl::ConfirmSliderForChangeValue(
            "-{0} → {1}", Text(30) + " {0}", stars, count,
            UIControl::SliderRange{.maxCount = 12, .valuablePerCount = 1, .startCount = 600, .isCountDown = true});
    });
    Add("Input", [=] { UIControl::InputWin(Text(55), Text(9302), Text(9304), Text(3), words); });
    Add("PricedInput", [=] {
        UIControl::InputWinWithCurrency(Text(55), Text(9302), Text(9304), Text(30),
                                        ConfirmMoneyData{CurrnecyType::Star, 10}, words, 10);
    });
    Add("Permission", [=, this] { UIControl::PermissionInfo([this] { Answer("went on"); }); });
    Add("ServerState", [=] {
        auto info = std::make_shared<ServerMaintenanceInfo>();
        info->serverMaintenanceTitle = Text(9301);
        info->serverMaintenanceContent = Text(9302);
        info->durationInfo = "12:00 - 14:00";
        info->noticeLintText = Text(9303);
        info->noticeLinkURL = "https://garden.plumwick.example/";
        UIControl::ShowServerState(info);
    });
    Add("Conditions", [=] {
        using Type = ConditionType;
        UIControl::Open_ConditionlistOf(
            Text(9302),
            std::vector<ConditionData::Condition>{
                {Type::GnarCollectCount, 0, 10}, {Type::SprinklerLevel, 0, 5}, {Type::GnarCollectCount, 0, 0}});
    });
    Add("Hours", [this] {
        UIControl::Open_TimeSetter([this](bool changed) { Answer(changed ? "other hours" : "same hours"); });
    });
    Add("SeedOdds",
        [] { UIControl::Open_ProbInfoSeedList(GameSystem::Instance().probInfo->GetSeedlistForRandom("0")); });
    Add("Notify", [=, this] { UIControl::Notify(Text(55), [this] { Answer("toast gone"); }); });
    Add("Lesson", [=, this, times = std::make_shared<int>(0)] {
        UIControl::Open_Tutorial(1, [=, this](int id) { Answer(Format("lesson {0} ended {1}", {id, ++*times})); });
    });
    // Finds and rewards. A second close, or one more tap, must not answer again.
    auto closed = [this, times = std::make_shared<int>(0)] { Answer(Format("closed {0}", {++*times})); };
    Add("NewCreature",
        [=] { UIControl::Open_NewFindGnarlet(NewGnarletType::NewGnarlet, GnarType::Rare, 3, false, closed); });
    Add("Master",
        [=] { UIControl::Open_NewFindGnarlet(NewGnarletType::MasterGnarlet, GnarType::Normal, 1, false, closed); });
    Add("CreatureReward", [=] { UIControl::Open_NewFindReward(RewardItemType::GnarletMix, "2", 1, true, closed); });
    Add("Coins", [=, this] {
        UIControl::Open_NewFindReward(RewardItemType::Currency, "1", 1500, true, closed, [this] { Answer("skipped"); });
    });
    Add("Things", [=] {
        UIControl::Open_NewFindReward(RewardItemType::InventoryItem, "3", 2, false, [=] {
            UIControl::Open_NewFindReward(RewardItemType::MaterialItem, "1", 3, false, [=] {
                UIControl::Open_NewFindReward(RewardItemType::Seed, "1", 1, false, closed);
            });
        });
    });
    Add("Badge", [=] { MainSystem::RewardItemMessageBox(RewardItemType::Badge, 102, 1, "", closed); });
    Add("Turns", [=] {
        UIControl::Open_GachaMachineResult(Text(55), Text(3), {{RewardItemType::MaterialItem, 1, 17}}, closed);
    });
    Add("Loading", [this] { Start(WaitAWhile()); });
    Add("Focus", [this] { UIControl::ShowEventFocus(GetNode(), list->WorldPosition()); });
    UIControl::SetEnableSystem(true);
}
const engine::SceneEntry scene("ui_lab", [](Node& root) {
    engine::theLayouts.AddFolder(SOURCE_DIR "/tests/ui_lab/ui");
    engine::theLayouts.Build("UiLab", root);
});

} // namespace

template class engine::Kind<UiLab>;
