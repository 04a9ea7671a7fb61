#pragma once
#include "core/Game.h"

// How windows open and close. Each stops what still moves the node, whose callback then never comes.
struct WindowMoves {
    static constexpr float tweenTime = 0.3f;
    static void ShowWin_Scale(Node& window, Action then = {}) { ShowWin_Scale(window, {1, 1}, std::move(then)); }
    static void ShowWin_Scale(Node& window, Vec2 scale, Action then);
    static void ShowWin_ScaleHorizontal(Node& window, Action then = {});
    static void CloseWin_Scale(Node& window, Action then = {});
    static void CloseWin_Scalehorizontal(Node& window, Action then = {});
    static void CloseWin_ScaleVertical(Node& window, Action then = {});
    static void ScaleTo(Node& window, Vec2 scale);
    static void MoveTo(Node& window, Vec2 localPosition, Action then = {});
};
