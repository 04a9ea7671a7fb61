/*
 * Fills the window about a planted pot and leads from it to two ways of getting a rare creature.
 * The pot's cooldown record gives the seed type and item ID, these give the seed's table row, and
 * nearly all that follows reads that row, so the seed has to be looked up before the rest is
 * drawn. One way asks for a price and calls a creature through the server. The other asks for
 * items, checks that they can be paid, lets the player pick a flower and has the server change it.
 * While a wilting soil is still fresh, the countdown is redrawn on each update.
 */
#include "garden/UIGardenPotinfo.h"

#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/ProbInfomationSystem.h"
#include "core/SeedSystem.h"
#include "core/Tables.h"
#include "core/WebViewManager.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/text/Utf.h"
#include "engine/ui/Stack.h"
#include "garden/GardenFlower.h"
#include "garden/GardenPot.h"
#include "garden/GardenPotRare.h"
#include "garden/Openers.h"
#include "garden/PointAt.h"
#include "garden/SeedBadge.h"
#include "garden/UIGardenRotationPotInfo.h"
#include "garden/Words.h"
#include "net/GardenFlowerServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/ShowRows.h"
#include "ui/UIGaugeBar.h"
#include "ui/UIGnarletIcon.h"

template class engine::Kind<UIGardenPotinfo>;

namespace {

// Changes the look together with the open flag. The click handlers examine the seed's state again,
// so a grey button's click has an answer that tells what is still lacking.
void Look(Button& button, bool open) { button.Wear(open ? "button_honey" : "button_grey", open); }

} // namespace

// A null pot opens nothing. The rotation pot has its own window and needs no cooldown, while
// another pot opens only if a cooldown exists for its timer type, because Show dereferences that
// record without a test of its own.
void UIControl::Open_GardenPotInfo(Ref<GardenPot> pot, bool isRotation) {
    if (!pot) return;
    if (isRotation) return UIBasePanel::Create<UIGardenRotationPotInfo>().Show(*pot);
    if (MainSystem::GetCoolTime(pot->TimerType())) UIBasePanel::Create<UIGardenPotinfo>().Show(std::move(pot));
}

void UIGardenPotinfo::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("potChangeSkinButton", potChangeSkinButton)("Object_titleTxt", Object_titleTxt);
    f("Object_Sinsundo_no", Object_Sinsundo_no)("Object_Sinsundo_ok", Object_Sinsundo_ok)("timeText", timeText);
    f("timeStateText", timeStateText)("timeBar", timeBar)("gnarIcons", gnarIcons)("Object_SeedIcon", Object_SeedIcon);
    f("Object_SeedGrade", Object_SeedGrade)("Object_Button_Group", Object_Button_Group);
    f("Object_Disable_Text", Object_Disable_Text)("getRareGnarButton", getRareGnarButton);
    f("rareOrHigherButton", rareOrHigherButton)("openSeedListButton", openSeedListButton)("stand", stand);
}

void UIGardenPotinfo::Created() {
    UIBasePanel::Created();
    // This helper sits on the window's own node and is added if absent, which is why it isn't
    // among the bound fields.
    gardenPotRare = &GetNode().GetOrAdd<GardenPotRare>();
    closeButton->OnClick([this] { Close(); });
    potChangeSkinButton->OnClick([this] {
        CloseWithoutSound({});
        UIControl::Open_InteriorSystem(InteriorType::Pot);
    });
    getRareGnarButton->OnClick([this] { OnClickGetRareGnarlet(); });
    rareOrHigherButton->OnClick([this] { OnClickSetRareOrHigherOnFlower(); });
    for (Button* button : openSeedListButton) button->OnClick([this] { OnClickOpenSeedList(); });
}

// The order matters here. ShowSeed sets SeedDB and getAllGnarList, Init passes the seed on to
// gardenPotRare, and only then may ShowRareButtons call SetRareSystemUse on it. ShowGnarlets needs
// the list from the first step.
void UIGardenPotinfo::Show(Ref<GardenPot> pot) {
    thePot = pot;
    // Relies on the caller having found a cooldown for this pot; dereferencing an empty optional
    // is undefined behaviour.
    potData = *MainSystem::GetCoolTime(pot->TimerType());
    ShowSeed();
    gardenPotRare->Init(*pot, SeedDB);
    ShowRareButtons();
    // Any value other than exactly "0" leaves the button visible, an empty one included.
    potChangeSkinButton->GetNode().SetActive(Setting("PotImageChange_System") != "0");
    ShowGnarlets();
    ShowFreshness();
    const Vec2 place = pot->focusTarget->WorldPosition();
    PointAt(place, place.y, *stand, *mainPanel);
    Show();
}

// Both ways of closing are overridden, so that the event focus is released whether or not the
// closing sound is wanted.
void UIGardenPotinfo::Close() {
    UIControl::CloseEventFocus();
    UIBasePanel::Close();
}

void UIGardenPotinfo::CloseWithoutSound(Action onCompleteClose) {
    UIControl::CloseEventFocus();
    UIBasePanel::CloseWithoutSound(std::move(onCompleteClose));
}

// --- The seed and what grows from it

void UIGardenPotinfo::ShowSeed() {
    // Organic seeds have tables of their own, for the row as well as for the creatures. Every
    // other type, event seeds included, is looked up in the ordinary ones.
    const bool organic = potData.seedType == SeedType::OrganicSeed;
    SeedDB = organic ? Tables().GetOrganicSeedByItemID(potData.itemID) : Tables().GetSeedByItemID(potData.itemID);
    getAllGnarList =
        (organic ? Tables().GetGnarletListInOrganicSeed(potData.itemID) : Tables().GetGnarletListInSeed(potData.itemID))
            .gnarList;
    ShowSeedBadge(*Object_SeedGrade, SeedDB, true);
    Object_titleTxt->SetText(Format(Text(Words::PotOf), {MainSystem::ReplaceSeedNameGLB(SeedDB["name"])}));
    Object_SeedIcon->SetSprite(Icon(SeedDB["sprite"]));
}

// At least one icon must be bound, since the shelf is reached through the parent of the first.
void UIGardenPotinfo::ShowGnarlets() {
    ShowRows(gnarIcons, getAllGnarList,
             [](auto& icon, const GnarletInfo& gnarlet, size_t) { icon.Show(gnarlet, false); });
    // Six stand as two rows of three, more as rows of five.
    auto& shelf = *gnarIcons.front()->GetNode().Parent()->Get<engine::Tiles>();
    // Six creatures give 3 columns and two full rows; seven give 5 columns, so a row of five and
    // one of two.
    shelf.columns = getAllGnarList.size() <= 6 ? 3 : 5;
    shelf.MarkDirty();
}

// --- How long the soil stays fresh

void UIGardenPotinfo::ShowFreshness() {
    // Only random and event seeds have a countdown. For the others isUpdateTime becomes false, and
    // Update then leaves the time alone.
    const bool wilts = potData.seedType == SeedType::RandomSeed || potData.seedType == SeedType::EventSeed;
    Object_Sinsundo_ok->SetActive(wilts);
    Object_Sinsundo_no->GetNode().SetActive(!wilts);
    Object_Sinsundo_no->SetText(
        Text(potData.seedType == SeedType::OrganicSeed ? Words::OrganicSoilStaysFresh : Words::NeverWilts));
    isUpdateTime = wilts;
    // Draws the time at once instead of waiting for the next Update, and clears isUpdateTime
    // straight away if the end has already passed.
    if (wilts) UpdateTime();
}

void UIGardenPotinfo::Update() {
    if (isUpdateTime) UpdateTime();
}

// Also decides whether it will be called again. The pass that finds no time left hides the bar and
// the countdown, changes the state text and clears isUpdateTime, so Update stops calling it.
void UIGardenPotinfo::UpdateTime() {
    const double left = potData.endTime.SecondsSince(DateTime::UtcNow());
    const double whole = potData.endTime.SecondsSince(potData.startTime);
    isUpdateTime = left > 0;
    timeBar->GetNode().SetActive(isUpdateTime);
    timeText->GetNode().SetActive(isUpdateTime);
    timeStateText->SetText(Text(isUpdateTime ? Words::SoilIsFresh : Words::SoilNeedsRest));
    if (!isUpdateTime) return;
    timeText->SetText(MainSystem::ConvertSecToDateType(static_cast<int>(left)));
    // The bar shows the share that remains: with 2700 of 3600 seconds left it stands at 0.75. The
    // test keeps a record whose start isn't before its end from being used as a divisor.
    timeBar->UpdateBar(whole > 0 ? static_cast<float>(left / whole) : 0);
}

// --- Rare creatures

void UIGardenPotinfo::ShowRareButtons() {
    using State = SeedSystem::State;
    using Rare = SeedSystem::RareState;
    const State state = SeedSystem::IsCheckState(SeedDB);
    // The group needs two entries: the first for seeds with a way to rare creatures, the second
    // for those in the Normal state.
    Object_Button_Group[0]->SetActive(state != State::Normal);
    Object_Button_Group[1]->SetActive(state == State::Normal);
    // The rare state is asked for only under Get_Rare. Otherwise CantAllNormalMaster fills in,
    // which makes the tests below for a finished or usable rare system fail.
    const Rare rare = state == State::Get_Rare ? SeedSystem::GetRareState(SeedDB) : Rare::CantAllNormalMaster;
    const bool all = rare == Rare::CompleteAllRare;
    // Under Get_Rare exactly one of the button and the text is visible: the text once all rare
    // ones are met, the button until then.
    getRareGnarButton->GetNode().SetActive(state == State::Get_Rare && !all);
    Object_Disable_Text->GetNode().SetActive(state == State::Get_Rare && all);
    Object_Disable_Text->SetText(Text(Words::MetAllRareOnes));
    rareOrHigherButton->GetNode().SetActive(state == State::Change_Flower);
    if (rare == Rare::UseGetRareSystem) gardenPotRare->SetRareSystemUse();
    Look(*getRareGnarButton, rare == Rare::UseGetRareSystem);
    if (state == State::Change_Flower)
        Look(*rareOrHigherButton, SeedSystem::GetRareOrHigherState(SeedDB) == SeedSystem::RareOrHigherState::Possible);
}

void UIGardenPotinfo::OnClickGetRareGnarlet() {
    using Rare = SeedSystem::RareState;
    // Read again at the click rather than kept from the time the window was drawn.
    const Rare state = SeedSystem::GetRareState(SeedDB);
    if (state == Rare::CantAllNormalMaster) return Say(Words::FirstKnowAllOfSeed, SoundIndex::Window_Open);
    if (state == Rare::NotEnoughNormalCount)
        return Say(
            Format(Text(Words::NeedMoreOfSeed), {SeedDB["rare_count"], SeedSystem::GetCheckGnarletCount(SeedDB)}),
            SoundIndex::Window_Open);
    // What remains besides UseGetRareSystem, such as CompleteAllRare, ends here without a message.
    if (state != Rare::UseGetRareSystem) return;
    // The price is captured by value, so the amount the player agreed to is the one sent.
    const ConfirmMoneyData price{QorExtensions::ToCurrency(SeedDB["rare_price_type"]), SeedDB.Int("rare_price")};
    UIControl::ConfirmPrice(Format(Text(Words::AskToWelcomeNow), {gardenPotRare->NextRareGnarletName}), Text(Words::OK),
                            price, Bound(this, [this, price] { GetRareGnarlet(price); }));
}

void UIGardenPotinfo::GetRareGnarlet(const ConfirmMoneyData& price) {
    ServerBridges::gardenFlower.GetRareGnarlet(
        price, gardenPotRare->NextRareGnarletID, Awaited(Bound(this, [this](IncGnarletCurrencyResult& reply) {
            // The creature put on the stack is the one named in the reply, not the ID that was
            // sent.
            UIControl::NewFindStack.push_back({GnarType::Rare, reply.gnarlet_id, NewGnarletType::NewGnarlet});
            Close();
        })));
}

void UIGardenPotinfo::OnClickSetRareOrHigherOnFlower() {
    using State = SeedSystem::RareOrHigherState;
    // Possible goes on to the question and NoMoreRare gets a plain message. Whatever is left is
    // treated as too few creatures, and the caption sets the required count beside the present
    // one.
    const State state = SeedSystem::GetRareOrHigherState(SeedDB);
    if (state == State::Possible) return AskRepotting();
    if (state == State::NoMoreRare) return Say(Words::NobodyRareYet, SoundIndex::Window_Open);
    const std::string caption = Format(Text(Words::RareNeedsMoreOfSeed, Text(Words::NeedMoreOfSeed)),
                                       {SeedDB["change_gnar"], SeedSystem::GetCheckGnarletCount(SeedDB)});
    UIControl::ConfirmTypeTwoBtn(
        caption, Text(Words::LearnMore), Text(Words::OK),
        [](ConfirmList answer) {
            if (answer == ConfirmList::Result1) WebViewManager::OpenUrl(Setting("HelpURL_RareAmple"));
        },
        ConfirmList::Result2);
}

void UIGardenPotinfo::AskRepotting() {
    // Builds the question from the costs that GetUseItems hands over. An empty step leaves out the
    // stage line, and a remaining count of -1 leaves out the line about how many are still to go;
    // 0 would be shown.
    auto ask = [this](const RePottingData::Costs& costs, const std::string& step, int remaining) {
        std::string message = Text(Words::AskToRepotForRare), odds;
        if (!step.empty()) message += "\n\n" + Format(Text(Words::Stage), {step});
        if (remaining != -1) message += "\n" + Format(Text(Words::MoreToGo), {remaining});
        // Unless this setting is on, odds stays empty and is passed on that way.
        if (Tables().SettingLoad_BoolType("probinfo_replace_rare"))
            odds = Format(Text(Words::WhoYouMayMeet),
                          {engine::Trim(GameSystem::Instance().probInfo->GnarletProbInfomationString_For_ReplaseRare(
                              SeedDB, 1))});
        UIControl::ConfirmMultiUseItems(
            message, Text(Words::LearnMore), Text(Words::OK), std::vector(costs.begin(), costs.end()),
            Bound(this,
                  [this](bool confirmed, ConfirmList button, const std::vector<ConfirmUseItemData>& paid) {
                      // Confirmed alone doesn't mean consent to pay: the first button, which opens
                      // the help page, is told apart only by the next test.
                      if (!confirmed) return;
                      if (button == ConfirmList::Result1) return WebViewManager::OpenUrl(Setting("HelpURL_RareAmple"));
                      OnConfirmRepotting(paid);
                  }),
            odds);
    };
    Tables().RepottingData.GetUseItems(SeedDB["seed_grade"], SeedDB["item_id"],
                                       SeedSystem::GetCheckGnarletCount(SeedDB), ask);
}

// Every cost has to pass CanPay before a flower can be chosen; the first that fails ends the
// sequence. The costs are copied into the callback because the reference may not outlive this
// call.
void UIGardenPotinfo::OnConfirmRepotting(const std::vector<ConfirmUseItemData>& costs) {
    for (const ConfirmUseItemData& cost : costs)
        if (!CanPay(cost)) return;
    UIControl::Open_GardenFlowerSelect(thePot, Text(Words::WhichFlowerToRepot),
                                       Bound(this, [this, costs](int index) { ChangeFlower(index, costs); }));
}

void UIGardenPotinfo::ChangeFlower(int flowerIndex, const std::vector<ConfirmUseItemData>& costs) {
    // The answer comes after a choice in another window, so pot and index are checked again. With
    // three flowers, 0 to 2 pass, while -1 and 3 are dropped.
    if (!thePot || flowerIndex < 0 || flowerIndex >= static_cast<int>(thePot->flowers.size())) return;
    RePottingData::Costs paid;
    // Copies as many costs as both containers can hold, so neither is overrun when their sizes
    // differ.
    std::copy_n(costs.begin(), std::min(costs.size(), paid.size()), paid.begin());
    // The server is told the flower's own ID, whereas the helper afterwards gets its place in the
    // pot. Mixing up the two would address another flower.
    ServerBridges::gardenFlower.ChangeFlowerToRareOrHigher(thePot->flowers[static_cast<size_t>(flowerIndex)]->flowerID,
                                                           SeedDB, paid, Awaited(Bound(this, [this, flowerIndex] {
                                                               Close();
                                                               gardenPotRare->OnChangeFlowerToRareOrHigher(flowerIndex);
                                                           })));
}

void UIGardenPotinfo::OnClickOpenSeedList() {
    CloseWithoutSound({});
    // The shop is opened for a particular pot; without one the window merely closes.
    if (thePot) UIControl::Open_ShopSeed(thePot->Pot_id, "0", false);
}
