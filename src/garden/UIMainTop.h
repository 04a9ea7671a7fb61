#pragma once
#include "core/Game.h"

// The bar above all main screens: what the player has. Numbers may run a little behind while a reward is still flying
// here; ShowUserInfo sets them right.
class UIMainTop : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override { ShowUserInfo(); }
    void Destroyed() override;

    void ShowUserInfo();
    void ShowUserInfoTypeGnarletCount(int change) { Add(gnarlets, change); }
    void ShowUserInfoTypeCoinValue(int change) { Add(coins, change); }
    void ShowUserInfoTypeStarValue(int change) { Add(stars, change); }
    Vec2 GetStarIconPos() const;
    Vec2 GetCoinIconPos() const;
    int ShownGnarletCount() const { return gnarlets.value; }

private:
    struct Counter {
        Button* button = nullptr;
        Label* label = nullptr;
        int value = 0;   // where the number is going
        float shown = 0; // where it is
    };
    void Set(Counter& counter, int value);
    void Add(Counter& counter, int change); // when what flies has landed
    static void Write(Counter& counter);

    Counter gnarlets, coins, stars;
};
