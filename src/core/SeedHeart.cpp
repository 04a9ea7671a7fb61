/*
 * Moves the heart points between Memory and local storage under one key, and turns scores and
 * ratings into pictures and colours.
 */
#include "core/SeedHeart.h"

#include "core/MainSystem.h"

bool SeedHeart::LoadSeedHeartData() {
    MainSystem& rules = MainSystem::Instance();
    const bool stored = !rules.LoadLocal_String(SaveKeyName::SEED_HEART_POINT, "").empty();
    // Replaces the points in Memory. Stored text that can't be read gives fresh points, yet the
    // result is still true.
    Memory::Instance().SeedHearts =
        rules.LoadFileFromLocal<SeedHeartPoint>(SaveKeyName::SEED_HEART_POINT).value_or(SeedHeartPoint());
    return stored;
}

void SeedHeart::SaveSeedHeartData() {
    MainSystem::Instance().SaveFileToLocal(Memory::Instance().SeedHearts, SaveKeyName::SEED_HEART_POINT);
}

std::string SeedHeart::GetHeartIconSpriteSmall(int heartScore) {
    return heartScore >= MiddleScore ? "heart_small_1" : "heart_small_0";
}

std::string SeedHeart::GetHeartIconSpriteLarge(int rating) {
    // Out of range goes to the nearest end: 7 gives "heart_5", -1 "heart_0".
    return "heart_" + std::to_string(std::clamp(rating, 0, 5));
}

Color SeedHeart::GetHeartIconColor(int heartScore) {
    return heartScore >= HighScore ? Color::Bytes(198, 59, 79) : Color::Bytes(245, 184, 192);
}
