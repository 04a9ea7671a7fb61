#pragma once
#include <gtest/gtest.h>

#include "core/Memory.h"
#include "core/QorDataAssetManager.h"
#include "engine/input/Input.h"
#include "engine/ui/Layouts.h"
#include "ui/UIControl.h"

// An empty stage with the interface's service on it; time goes by frames.
struct UiFixture : testing::Test {
    void SetUp() override {
        theStage.Reset();
        theClock.Step(1 / 60.f, 0);
        engine::theLayouts.Open(SOURCE_DIR "/content/ui");
        engine::theLayouts.errors = 0;
        QorDataAssetManager::Instance().builtIn = CONTENT_OUT "/app";
        memory.UIStack.Clear();
        memory.backButtonDisable = false;
        UIControl::SetEnableSystem(true);
    }
    void TearDown() override {
        memory.Pool.DestroyAll();
        UIControl::SetEnableSystem(false);
        theStage.Reset();
    }
    static void Frames(int count) {
        for (int i = 0; i < count; ++i) {
            theClock.BeginFrame();
            theStage.Frame();
        }
    }
    static void PassSeconds(float seconds) { Frames(static_cast<int>(seconds * 60)); }
    static void PressBack() {
        engine::theInput.Strike(engine::Key::Back);
        Frames(1);
    }
    // Whether a tap in the middle of the screen would reach it.
    static bool Touched(const Node& node) {
        Node* hit = theStage.HitTest({0, 0});
        return hit && (hit == &node || hit->IsBelow(node));
    }

    Memory& memory = Memory::Instance();
};
