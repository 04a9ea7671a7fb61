/*
 * Builds the game's rule components when the singleton is created: each one is added to the node
 * that GameSystem itself sits on, and the reference that Add returns is kept as a plain pointer.
 * Until Created has run, those pointers are null.
 */
#include "core/GameSystem.h"

#include "core/CollectionReward.h"
#include "core/EquipBadgeSkill.h"
#include "core/ProbInfomationSystem.h"
#include "core/QuestSystem.h"
#include "core/Ruvuveruvu.h"
#include "core/SearchSystem.h"
#include "core/SeedHeart.h"
#include "core/ShopStore.h"
#include "core/UISpriteSystem.h"
#include "core/Vezezu.h"

void GameSystem::Created() {
    MonoSingleton::Created();
    Node& node = GetNode();
    uiSpriteSystem = &node.Add<UISpriteSystem>();
    collectionReward = &node.Add<CollectionReward>();
    ruvuveruvu = &node.Add<Ruvuveruvu>();
    seedHeart = &node.Add<SeedHeart>();
    search = &node.Add<SearchSystem>();
    store = &node.Add<ShopStore>();
    vezezu = &node.Add<Vezezu>();
    badgeSkill = &node.Add<EquipBadgeSkill>();
    probInfo = &node.Add<ProbInfomationSystem>();
    quest = &node.Add<QuestSystem>();
}
