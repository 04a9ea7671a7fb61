#pragma once
#include "core/MonoSingleton.h"
#include "core/RewardItemInfo.h"

// The short effects over garden and screens: what is harvested pops up, rewards fly to where they are counted, water
// rains. What comes in bursts is made once and used in turn; the rest is made when it is wanted and removes itself.
// Places are in the world.
class EffectControl : public MonoSingleton<EffectControl> {
public:
    void Created() override;

    // A creature jumps out of its pot, in a puff of dust. `picture` as the table names it.
    void Fx_GetGnarlet(Vec2 root, const std::string& picture);
    void Fx_GnarletOff(); // hides those that are still in the air
    void Fx_ScreenOff();  // the player leaves the screen: only rewards fly on, to the bar that stays
    void Fx_WeedPull(Vec2 root);
    // A number rises from the parent's middle.
    void Fx_PointNumber(const std::string& number, Node& parent);
    void Fx_GetItem(RewardItemType type, int itemID, int count, Vec2 start, FxDestinationType destination);
    // All at once, from the middle of the screen; the top bar counts the money among them.
    void Fx_GetRewards(const std::vector<RewardItemInfo>& rewards);
    void Fx_Rain();
    void Fx_WaterCanUse(const Node& over);
    void Fx_ReduceTimeItem(Vec2 place);
    void Fx_ChangedFlower(const Node& flower);
    void Fx_OpenNewPot(Vec2 place);
    // A dial turns over whatever is open. The player waits until it has come to its end and hands the rewards on.
    using Rewards = std::vector<RewardItemInfo>;
    static void Fx_GachaWait(GachaFx look, Rewards rewards, std::function<void(Rewards)> done);

private:
    Node& Make(const char* layout, Vec2 place);

    struct Harvested {
        Node* dust = nullptr;
        Node* flight = nullptr; // carries the creature
        Image* creature = nullptr;
        std::string picture;
    };
    static void Leap(const Harvested& harvested, Vec2 root);

    std::array<Harvested, 16> effectPool;
    size_t counter = 0;
    // Numbers rise below their parent, and go with it when that is destroyed.
    std::array<Ref<Label>, 20> fx_NumbersList;
    size_t fx_NumberIndex = 0;
};
