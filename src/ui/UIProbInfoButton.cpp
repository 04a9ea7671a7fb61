#include "ui/UIProbInfoButton.h"

#include "core/Above.h"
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
constexpr std::array<std::string_view, 8> names = {
    "probinfo_seed_random0", "probinfo_seed_random1",    "probinfo_gnarlet_seed",  "probinfo_gnarlet_organic",
    "probinfo_badge",        "probinfo_treasure_island", "probinfo_gacha_machine", "probinfo_replace_rare"};

bool HasPage(UIProbInfoButton::ProbType type) {
    return type >= UIProbInfoButton::ProbType::probinfo_gnarlet_seed &&
           type <= UIProbInfoButton::ProbType::probinfo_gacha_machine;
}

} // namespace

void UIProbInfoButton::Fields(FieldList& f) {
    f("button", button)("initStart", initStart);
    f.Choice("probType", probType, {names[0], names[1], names[2], names[3], names[4], names[5], names[6], names[7]});
}

void UIProbInfoButton::Created() {
    button->OnClick([this] { OnClickProbInfo(); });
    if (initStart) Init();
}

void UIProbInfoButton::Init() {
    const size_t type = static_cast<size_t>(probType);
    if (type >= names.size()) return;
    GetNode().SetActive(probType == ProbType::probinfo_replace_rare ? false
                        : HasPage(probType)                         ? Setting(names[type]) != "-"
                                                                    : Tables().SettingLoad_BoolType(names[type]));
}

void UIProbInfoButton::OnClickProbInfo() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (probType == ProbType::probinfo_replace_rare) return;
    if (HasPage(probType)) return WebViewManager::OpenUrl(Setting(names[static_cast<size_t>(probType)]));
    UIControl::Open_ProbInfoSeedList(
        GameSystem::Instance().probInfo->GetSeedlistForRandom(std::to_string(Number(probType))));
}
