/*
 * Decides from the settings whether the button shows, and where it leads. An empty randomSeed
 * means the page of probType; any other value means the seed list. Init sets this choice and the
 * touch follows it.
 */
#include "ui/UIProbInfoButton.h"

#include "core/GameSystem.h"
#include "core/Memory.h"
#include "core/ProbInfomationSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/WebViewManager.h"
#include "ui/UIControl.h"

template class engine::Kind<UIProbInfoButton>;

namespace {

// By their type; each is also the name of its setting.
constexpr std::array<std::string_view, 5> names = {"probinfo_gnarlet_seed", "probinfo_gnarlet_organic",
                                                   "probinfo_badge", "probinfo_treasure_island",
                                                   "probinfo_gacha_machine"};

} // namespace

void UIProbInfoButton::Fields(FieldList& f) {
    // The names stand in the order of ProbType, whose value is also used as the index into them; a
    // change to one needs the same change to the other.
    f("button", button).Choice("probType", probType, {names[0], names[1], names[2], names[3], names[4]});
}

void UIProbInfoButton::Created() {
    button->OnClick([this] { OnClickProbInfo(); });
    // Begins with the page; an Init for a random seed has to come after this, or its id is
    // overwritten with an empty one.
    Init();
}

void UIProbInfoButton::Init(const std::string& randomSeedID) {
    randomSeed = randomSeedID;
    // A page setting of "-" hides the button. For a random seed the id is appended to the
    // setting's name: "7" asks for "probinfo_seed_random7".
    GetNode().SetActive(randomSeed.empty() ? Setting(names[size_t(probType)]) != "-"
                                           : Tables().SettingLoad_BoolType("probinfo_seed_random" + randomSeed));
}

void UIProbInfoButton::OnClickProbInfo() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (randomSeed.empty()) return WebViewManager::OpenUrl(Setting(names[size_t(probType)]));
    UIControl::Open_ProbInfoSeedList(GameSystem::Instance().probInfo->GetSeedlistForRandom(randomSeed));
}
