/*
 * Collects the icon names of the rewarded creatures, drops duplicates and loads the rest, each
 * answer starting the next load; apart from that, makes a waiting reward's icon pulse.
 */
#include "ui/RewardIcons.h"

#include "assets/ResAssetManager.h"
#include "core/Memory.h"
#include "core/Tables.h"

namespace {

// One after the other; a picture that can't be had is passed over.
void LoadNext(std::vector<std::string> names, Action done) {
    // With no creature among the rewards, done runs at once, within the call.
    if (names.empty()) return done();
    const std::string name = std::move(names.back());
    names.pop_back();
    ResAssetManager::Instance().LoadGnarletIcon(
        name, [names = std::move(names), done = std::move(done)](const SpritePtr&, const std::string&) {
            LoadNext(names, done);
        });
}

} // namespace

void LoadRewardIcons(const std::vector<RewardItemInfo>& rewards, Action done) {
    std::vector<std::string> names;
    for (const RewardItemInfo& reward : rewards) {
        // Relies on the creature types standing in one run of the enum, from GnarletNormal to
        // GnarletMix.
        if (reward.type < RewardItemType::GnarletNormal || reward.type > RewardItemType::GnarletMix) continue;
        const DataRow gnarlet = Tables().GetGnarletData(reward.type, reward.id);
        if (gnarlet) names.emplace_back(gnarlet[Memory::IconAssetField]);
    }
    // unique drops only equal neighbours, hence the sort: b, a, b becomes a, b, b and then a, b.
    std::ranges::sort(names);
    names.erase(std::unique(names.begin(), names.end()), names.end());
    LoadNext(std::move(names), std::move(done));
}

void Beckon(Node& icon, Vec2 atRest, bool waits) {
    // Killed first, or the pulse of an earlier call would go on over the scale set here.
    engine::theTweens.Kill(icon);
    icon.SetScale(atRest);
    if (waits) TweenScale(icon, atRest * 1.2f, 1).Loops(-1);
}
