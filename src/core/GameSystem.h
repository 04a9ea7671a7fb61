#pragma once
#include "core/MonoSingleton.h"

class UISpriteSystem;
class CollectionReward;
class Inventory;
class Ruvuveruvu;
class SeedSystem;
class SeedHeart;
class SearchSystem;
class ShopStore;
class Vezezu;
class TreasureHuntSystem;
class EquipBadgeSkill;
class ProbInfomationSystem;
class QuestSystem;

// Rules with a state of their own: the trip, the search, the store... Each is a part (see PartOf).
class GameSystem : public MonoSingleton<GameSystem> {
public:
    void Created() override;

    UISpriteSystem* uiSpriteSystem = nullptr;
    CollectionReward* collectionReward = nullptr;
    Inventory* inventory = nullptr;
    Ruvuveruvu* ruvuveruvu = nullptr; // the badge shop
    SeedSystem* seedSystem = nullptr;
    SeedHeart* seedHeart = nullptr;
    SearchSystem* search = nullptr;
    ShopStore* store = nullptr;
    Vezezu* vezezu = nullptr; // the exploration under way
    TreasureHuntSystem* treasureHunt = nullptr;
    EquipBadgeSkill* badgeSkill = nullptr;
    ProbInfomationSystem* probInfo = nullptr;
    QuestSystem* quest = nullptr;
};
