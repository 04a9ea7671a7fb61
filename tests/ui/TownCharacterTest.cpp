#include "UiFixture.h"
#include "town/TownCharacter.h"

namespace {

engine::ClipPtr ClipOf(engine::Clip::Wrap wrap) {
    engine::Clip clip{.frames = {{}, {}, {}, {}, {}, {}}, .wrap = wrap}; // half a second
    return std::make_shared<const engine::Clip>(std::move(clip));
}

// A street twice as wide as the screen, with one creature on it.
struct Stroller : UiFixture {
    void SetUp() override {
        UiFixture::SetUp();
        engine::theLayouts.Provide("Street",
                                   R"(<ScrollView size="1080 600" horizontal="true" vertical="false">
                                        <Node id="content" size="2160 600">
                                            <Node left="0" bottom="100" size="0 0" pivot="0 0">
                                                <Use id="character" file="widgets/TownCharacter"/>
                                            </Node>
                                        </Node>
                                      </ScrollView>)");
        street = &engine::theLayouts.Build<ScrollView>("Street", theStage.SceneRoot());
        character = street->GetNode().GetBelow<TownCharacter>();
        character->Init(*street, [this](TownCharacter&) { ++taps; }, {}, 1000);
        const auto loop = ClipOf(engine::Clip::Wrap::Loop);
        character->SetAnimation({loop, loop, ClipOf(engine::Clip::Wrap::Once)});
        character->SetVoice("-");
        character->PlayAction(500);
        Frames(2);
    }
    Vec2 Place() const { return character->GetNode().LocalPosition(); }
    Vec2 Middle() const { return character->GetNode().WorldRect().Center(); }
    void Tap() {
        engine::theInput.Press(0, Middle());
        engine::theInput.Release(0, Middle());
        Frames(1);
    }

    ScrollView* street = nullptr;
    TownCharacter* character = nullptr;
    int taps = 0;
};

TEST_F(Stroller, StaysOnTheStreet) {
    bool walked = false;
    for (int second = 0; second < 600; ++second) {
        const Vec2 before = Place();
        PassSeconds(1);
        walked |= Place() != before;
        EXPECT_GE(Place().x, TownCharacter::charaMinPosX);
        EXPECT_LE(Place().x, 1000);
        EXPECT_GE(Place().y, TownCharacter::charaMinPosY);
        EXPECT_LE(Place().y, TownCharacter::charaMaxPosY);
    }
    EXPECT_TRUE(walked);
}

TEST_F(Stroller, AnswersOneTapAtATime) {
    Tap();
    Tap();
    EXPECT_EQ(taps, 1);
    PassSeconds(1);
    Tap();
    EXPECT_EQ(taps, 2);
}

TEST_F(Stroller, IsCarriedWhenHeldAndMovesTheStreetWhenSwiped) {
    const Vec2 finger = Middle();
    engine::theInput.Press(0, finger);
    PassSeconds(1.2f);
    const float from = Place().x;
    engine::theInput.Move(0, finger + Vec2{200, 0});
    Frames(1);
    EXPECT_NEAR(Place().x, from + 200, 30);
    EXPECT_EQ(street->Offset().x, 0);
    engine::theInput.Release(0, finger + Vec2{200, 0});
    Frames(1);
    EXPECT_EQ(taps, 0);

    const Vec2 again = Middle();
    engine::theInput.Press(0, again);
    Frames(1);
    engine::theInput.Move(0, again - Vec2{200, 0});
    Frames(1);
    EXPECT_GT(street->Offset().x, 100);
    engine::theInput.Release(0, again - Vec2{200, 0});
    Frames(1);
    EXPECT_EQ(taps, 0);
}

} // namespace
