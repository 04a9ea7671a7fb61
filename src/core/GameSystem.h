#pragma once
#include "core/MonoSingleton.h"

class UISpriteSystem;
class CollectionReward;
class Ruvuveruvu;
class SeedHeart;
class SearchSystem;
class ShopStore;
class Vezezu;
class EquipBadgeSkill;
class ProbInfomationSystem;
class QuestSystem;

// Rules with a state of their own: the trip, the search, the store...
class GameSystem : public MonoSingleton<GameSystem> {
public:
    void Created() override;

    UISpriteSystem* uiSpriteSystem = nullptr;
    CollectionReward* collectionReward = nullptr;
    Ruvuveruvu* ruvuveruvu = nullptr; // the badge shop
    SeedHeart* seedHeart = nullptr;
    SearchSystem* search = nullptr;
    ShopStore* store = nullptr;
    Vezezu* vezezu = nullptr; // the exploration under way
    EquipBadgeSkill* badgeSkill = nullptr;
    ProbInfomationSystem* probInfo = nullptr;
    QuestSystem* quest = nullptr;
};
