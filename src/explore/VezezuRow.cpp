/*
 * Draws what exploration rows have in common: the leader, the state and the price. ShowState works
 * out one State and takes colours, frame and icon from it, while ShowPrice shows the cost and,
 * where it differs, the original one. With isTutorial set the state rests on the row alone;
 * otherwise the player's record and the running trip decide.
 */
#include "explore/VezezuRow.h"

#include "core/ConditionCheckSystem.h"
#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/Vezezu.h"
#include "core/data/QorExtensions.h"
#include "explore/VezezuArea.h"
#include "explore/Words.h"
#include "ui/UIGnarletIcon.h"

namespace {

constexpr const char* unknownCreature = "gnarlet_lock";

struct Look {
    bool done, framed;
    Color background, frame;
};
const Color pink = Color::Bytes(255, 214, 221), deepPink = Color::Bytes(231, 144, 156);
const Color grey = Color::Bytes(201, 201, 201), deepGrey = Color::Bytes(144, 144, 144);
// Indexed by State, so the entries must keep the order of that enum, and a new state needs an
// entry here.
const Look looks[] = {
    {false, true, pink, deepPink}, // Running
    {true, false, pink, deepPink}, // Done
    {false, true, pink, deepPink}, // Available
    {false, true, grey, deepGrey}, // Locked
};

DataRow LeaderOf(const DataRow& exploration) {
    const GnarType type = QorExtensions::ToGnartype(exploration["go_gnar_type"]);
    return type == GnarType::Avata
               ? MainSystem::GetGnarDatafromAvata(Memory::Instance().UserData.avataVezezuID).gnarData
               : Tables().GetGnarletData(type, exploration["go_gnar_id"]);
}

} // namespace

void VezezuRow::Fields(FieldList& f) {
    f("gnar_icon", gnar_icon)("Sprite_BG", Sprite_BG)("Condition_Frame", Condition_Frame)("completeIcon", completeIcon);
    f("price_icon", price_icon)("price_text", price_text)("price_sale", price_sale);
    f("price_original_text", price_original_text)("isTutorial", isTutorial);
}

std::string VezezuRow::LeaderText(const DataRow& exploration) {
    // The player's nickname is held escaped and has to be decoded for display; a creature's name
    // comes from its data instead.
    const bool isAvata = QorExtensions::ToGnartype(exploration["go_gnar_type"]) == GnarType::Avata;
    return Format(Text(Words::LedBy), {isAvata ? MainSystem::UnEscapeURL(Memory::Instance().UserData.nickname)
                                               : MainSystem::GnarletName(LeaderOf(exploration))});
}

bool VezezuRow::MayStart(const DataRow& exploration) const {
    return isTutorial ? exploration["isEnable"] == "true" : VezezuArea::MayStart(exploration);
}

VezezuRow::State VezezuRow::ShowState(const DataRow& exploration) {
    const Vezezu& trip = Trip();
    const std::string id = exploration["id"];
    // Later tests override earlier ones: an exploration that is done and under way again ends as
    // Running. In a lesson only Available and Locked can come out.
    State state = MayStart(exploration) ? State::Available : State::Locked;
    if (!isTutorial) {
        if (ConditionCheckSystem::Instance().IsDone(exploration)) state = State::Done;
        if (trip.IsExploring && std::to_string(trip.ExploreState().explore_id) == id) state = State::Running;
    }
    const Look& look = looks[static_cast<size_t>(state)];
    completeIcon->SetActive(look.done);
    Condition_Frame->GetNode().SetActive(look.framed);
    Condition_Frame->color = look.frame;
    Sprite_BG->color = look.background;
    // A lesson's row carries its own sprite, so no leader is looked up for it.
    const std::string leader = (isTutorial ? exploration : LeaderOf(exploration))["sprite"];
    // A locked exploration does not give its leader away.
    gnar_icon->SetIcon(WebResourceType::GnarletIcon, state == State::Locked ? unknownCreature : leader);
    return state;
}

void VezezuRow::ShowPrice(const DataRow& exploration, const Discount& discount) {
    const std::string type = exploration["start_price_type"], original = exploration["original_price"];
    price_icon->SetSprite(Icon(MainSystem::GetIconFromPriceType(Number(QorExtensions::ToCurrency(type)), false)));
    const EquipBadgeSkill& badges = *GameSystem::Instance().badgeSkill;
    // The percentage goes into the calculation, whereas bySkill only affects the colour below.
    price_text->SetText(std::to_string(badges.GetVezezuPrice(type, exploration.Int("start_price"), discount.vipValue)));
    price_text->color = discount.vipValue > 0 || discount.bySkill ? reducedColor : plainColor;
    // An original price of 100 shows beside a start price of 80, but not beside 100; "-" means
    // there is none to show.
    price_sale->SetActive(!isTutorial && original != "-" && original != exploration["start_price"]);
    price_original_text->SetText(original);
}
