#pragma once
#include "core/Game.h"
#include "core/PlayerRecords.h"

// Keeps between runs how much players love each seed, and knows the hearts that show it.
class SeedHeart : public Component {
public:
    static constexpr int ActivationScore = 100, MiddleScore = 1000, HighScore = 10000;

    // False when nothing was stored.
    bool LoadSeedHeartData();
    void SaveSeedHeartData();

    static bool IsActivate(int heartScore) { return heartScore >= ActivationScore; }
    // Names of interface pictures. The large one goes by the rating, 0 to 5.
    static std::string GetHeartIconSpriteSmall(int heartScore);
    static std::string GetHeartIconSpriteLarge(int rating);
    static Color GetHeartIconColor(int heartScore);
};
