#include "UiFixture.h"
#include "engine/asset/Atlas.h"

namespace {

TEST_F(UiFixture, EveryLayoutFileBinds) {
    for (const char* pictures : {"ui.vbdl", "fx.vbdl"})
        ASSERT_TRUE(engine::theSprites.Load(std::filesystem::path(CONTENT_OUT "/app") / pictures));
    for (const std::string& file : engine::theLayouts.Files()) {
        engine::theLayouts.errors = 0;
        Node& built = engine::theLayouts.Build(file, theStage.SceneRoot());
        EXPECT_EQ(engine::theLayouts.errors, 0) << file;
        built.Destroy();
        Frames(1);
    }
}

} // namespace
