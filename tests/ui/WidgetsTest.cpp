#include <fstream>

#include "UiFixture.h"
#include "assets/ResAssetManager.h"
#include "core/PublicManager.h"
#include "engine/store/Files.h"
#include "ui/AtlasImageAnimator.h"
#include "ui/AtlasTiledImage.h"
#include "ui/CharacterEffects.h"
#include "ui/ColorAnimationSprite.h"
#include "ui/RPGTextMesh.h"
#include "ui/UICategoryToggle.h"
#include "ui/UIGnarletIconBarCountCheck.h"
#include "ui/UIThumbPageSlider.h"
#include "ui/UITimeSet.h"
#include "ui/UIToggleButtonGroup.h"

namespace {

class Widgets : public UiFixture {
protected:
    void SetUp() override {
        UiFixture::SetUp();
        std::filesystem::create_directories(folder);
        engine::theLayouts.AddFolder(folder);
    }
    void TearDown() override {
        UiFixture::TearDown();
        std::filesystem::remove_all(folder);
    }
    // As the first component of that kind in it.
    template <class T>
    T& Build(const std::string& xml) {
        std::string name = "piece" + std::to_string(++pieces);
        std::ofstream(folder / (name + ".xml")) << xml;
        Node& built = engine::theLayouts.Build(name, theStage.SceneRoot());
        EXPECT_EQ(engine::theLayouts.errors, 0);
        return *built.GetBelow<T>();
    }
    template <class T>
    T& Piece(const std::string& file) {
        return engine::theLayouts.Build<T>(file, theStage.SceneRoot());
    }
    std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / "widget_layouts";
    static inline int pieces = 0;
};

TEST_F(Widgets, TabsOfAGroup) {
    for (bool mayBeEmpty : {false, true}) {
        SCOPED_TRACE(mayBeEmpty);
        auto& group = Build<UIToggleButtonGroup>(
            std::string("<UIToggleButtonGroup allowSwitchOff=\"") + (mayBeEmpty ? "true" : "false") +
            "\"><UICategoryToggle/><UICategoryToggle/><UICategoryToggle/></UIToggleButtonGroup>");
        std::string told;
        auto tabs = group.GetNode().AllBelow<UICategoryToggle>();
        for (int i = 0; i < 3; ++i) {
            tabs[i]->Init(i, [&](int tab) { told += std::to_string(tab); });
            tabs[i]->onValueChanged = [&](bool on) { told += on ? '+' : '-'; };
        }
        group.CheckDefaultToggle();
        EXPECT_EQ(group.CheckedToggle(), tabs[0]);
        group.CheckToggle(3);
        group.CheckToggle(-1);
        EXPECT_EQ(group.CheckedToggle(), tabs[0]);
        EXPECT_EQ(told, "");

        tabs[1]->OnClickButton();
        EXPECT_FALSE(tabs[0]->Value());
        tabs[1]->OnClickButton();
        EXPECT_EQ(told, mayBeEmpty ? "+1-" : "+1+1");
        group.CheckToggle(2);
        group.UnCheckToggle(2);
        EXPECT_EQ(group.CheckedToggle(), mayBeEmpty ? nullptr : tabs[2]);
        group.CheckToggle(1);
        group.SwitchOffToggle();
        EXPECT_EQ(group.CheckedToggle(), mayBeEmpty ? nullptr : tabs[1]);
    }
}

TEST_F(Widgets, SliderCountsWholeThings) {
    auto& slider = Piece<UIThumbSlider>("widgets/ThumbSlider");
    std::vector<int> told;
    slider.onDragFinish = [&](int now) { told.push_back(now); };
    struct Case {
        int max, current;
        bool zero;
        int shown;
    };
    for (auto [max, current, zero, shown] : {Case{0, 1, false, 1}, Case{10, 15, false, 10}, Case{5, 0, true, 0},
                                             Case{5, 0, false, 1}, Case{0, 0, true, 0}}) {
        told.clear();
        slider.SetPageCount(max, current, zero);
        EXPECT_EQ(told, std::vector{shown}) << max << " " << current;
    }
    slider.SetPageCountWithoutNotify(3, 2, false);
    told.clear();
    auto buttons = slider.GetNode().AllBelow<Button>();
    for (int i = 0; i < 3; ++i) buttons[1]->Click();
    buttons[0]->Click();
    EXPECT_EQ(told, (std::vector{3, 2}));

    // A finger still holds the thumb when the window closes.
    told.clear();
    slider.GetNode().GetBelow<Slider>()->PointerDown({});
    slider.GetNode().SetActive(false);
    EXPECT_EQ(told.size(), 1);
}

TEST_F(Widgets, PagesFollowTheirList) {
    auto& list = Build<ScrollView>(
        "<Node><ScrollView id=\"list\" size=\"300 100\" horizontal=\"true\" vertical=\"false\">"
        "<Node id=\"content\" size=\"1000 100\"/></ScrollView>"
        "<Use file=\"widgets/PageSlider\" content=\"list\"/></Node>");
    auto& pages = *list.GetNode().Parent()->GetBelow<UIThumbPageSlider>();
    pages.InitContentWithSlider();
    EXPECT_EQ(pages.MaxPage(), 4);
    for (auto [page, offset] : {std::pair{2, 300.f}, {3, 600.f}, {4, 700.f}, {1, 0.f}}) {
        pages.SetPage(page);
        EXPECT_EQ(list.Offset().x, offset);
        Frames(1);
        EXPECT_EQ(pages.PageValue(), page);
    }
    for (auto [offset, page] : {std::pair{650.f, 3}, {700.f, 4}, {299.f, 1}}) {
        list.SetOffset({offset, 0});
        Frames(1);
        EXPECT_EQ(pages.PageValue(), page);
    }
}

TEST_F(Widgets, SwipedPagesComeToRest) {
    auto& pager = Build<engine::Pager>(
        "<Node><Pager content=\"pages\" size=\"300 100\"><Row id=\"pages\" size=\"900 100\" pivot=\"0 1\">"
        "<Node size=\"300 100\"/><Node size=\"300 100\"/><Node size=\"300 100\"/></Row></Pager></Node>");
    Frames(1);
    Vec2 finger = pager.GetNode().WorldRect().Center();
    engine::theInput.Press(0, finger);
    Frames(1);
    for (int i = 0; i < 6; ++i) {
        engine::theInput.Move(0, finger -= Vec2{20, 0});
        Frames(1);
    }
    engine::theInput.Release(0, finger);
    PassSeconds(2);
    EXPECT_EQ(pager.Offset().x, 300);
}

TEST_F(Widgets, IconsShowWhatWasAskedForLast) {
    auto& icon = Piece<UIGnarletIconBarCountCheck>("widgets/GnarletIconBarCountCheck");
    std::map<std::string, ResAssetManager::TextureDone> waiting;
    const auto before = ResAssetManager::fetchPicture;
    ResAssetManager::fetchPicture = [&](WebResourceType, const std::string& name, auto done) { waiting[name] = done; };
    int answered = 0;
    for (auto [type, name] : {std::pair{WebResourceType::Town, "none of its kind"},
                              {WebResourceType::GnarletIcon, "slow"},
                              {WebResourceType::GnarletIcon, "quick"}})
        icon.SetIcon(type, name, [&] { ++answered; });
    const auto quick = std::make_shared<engine::Texture>(1, 1);
    waiting["quick"](quick);
    waiting["slow"](std::make_shared<engine::Texture>(1, 1));
    EXPECT_EQ(answered, 3);
    EXPECT_EQ(icon.theIcon->GetSprite()->texture, quick);
    ResAssetManager::fetchPicture = before;

    auto texts = icon.GetNode().AllBelow<Label>();
    auto* gauge = icon.GetNode().GetBelow<UIGaugeBar>();
    struct Case {
        int value, max;
        const char *percent, *fraction;
        float share;
    };
    for (auto& [value, max, percent, fraction, share] :
         {Case{1, 3, "33%", "1/3", 1 / 3.f}, Case{2, 3, "66%", "2/3", 2 / 3.f}, Case{5, 3, "100%", "100%", 1},
          Case{0, 0, "100%", "100%", 1}}) {
        icon.UpdateBarPercent(value, max);
        EXPECT_EQ(texts[0]->Text(), percent);
        icon.UpdateBarFraction(value, max);
        EXPECT_EQ(texts[0]->Text(), fraction);
        EXPECT_FLOAT_EQ(gauge->Share(), share);
    }

    int touched = 0;
    icon.Init([&](int index) { touched = index; }, 7, false);
    icon.OnClickIcon();
    EXPECT_EQ(touched, 0);
    icon.SetTouchEnable(true);
    icon.OnClickIcon();
    EXPECT_EQ(touched, 7);
}

TEST_F(Widgets, HoursCountAtOnce) {
    ASSERT_TRUE(PublicManager::configData.Load(SOURCE_DIR "/content/config/GameConfigData.json"));
    engine::theDataFolder = engine::Folder(folder / "data");
    memory.DayStartHour = 6;
    memory.NightStartHour = 19;
    auto& time = Piece<UITimeSet>("widgets/TimeSet");
    time.Init();
    auto slider = [&](const char* name) { return time.GetNode().Find(name)->Get<Slider>(); };
    Slider &day = *slider("timeDaySlider"), &night = *slider("timeNightSlider");
    EXPECT_EQ(day.Value(), 6);
    EXPECT_EQ(night.Value(), 7);
    EXPECT_FALSE(time.IsChangeValue());
    day.Set(8);
    EXPECT_EQ(memory.DayStartHour, 4);
    EXPECT_TRUE(time.IsChangeValue());
    night.Set(0);
    EXPECT_GT(night.GetNode().SiblingIndex(), day.GetNode().SiblingIndex()) << "the day would hide the moon at noon";
    night.Set(7);
    day.Set(0);
    EXPECT_GT(day.GetNode().SiblingIndex(), night.GetNode().SiblingIndex());
    day.Set(6);
    EXPECT_FALSE(time.IsChangeValue());
}

TEST_F(Widgets, SpeakersFadeAndJump) {
    auto& speaker = Build<CharacterEffects>(
        "<CharacterEffects><Node id=\"characterTransform\" size=\"100 100\" center=\"0 20\">"
        "<Image id=\"characterImage\" inset=\"0\"/></Node>"
        "<Node id=\"FxFrontList\"><Node name=\"hearts\"/><Node name=\"rain\"/></Node></CharacterEffects>");
    Node& figure = *speaker.characterImage->GetNode().Parent();
    Node& hearts = *speaker.GetNode().Find("hearts");
    speaker.Initialize();
    EXPECT_EQ(speaker.characterImage->color.a, 0);
    speaker.SetFx("fade_in");
    PassSeconds(1);
    EXPECT_NEAR(speaker.characterImage->color.a, 0.5f, 0.03f);
    speaker.SetFx("fade_out"); // from where it is
    EXPECT_NEAR(speaker.characterImage->color.a, 0.5f, 0.03f);
    speaker.SetFx("jump");
    EXPECT_EQ(speaker.characterImage->color.a, 1);
    PassSeconds(0.15f);
    EXPECT_NEAR(figure.LocalPosition().y, 170, 5);
    speaker.SetFx("hearts"); // effects never add up
    EXPECT_EQ(figure.LocalPosition().y, 20);
    EXPECT_TRUE(hearts.Active());
    speaker.SetFx("no such thing");
    EXPECT_FALSE(hearts.Active());
}

TEST_F(Widgets, ATiledImageWaitsUntilItIsTold) {
    engine::SpriteAtlas atlas("patterns");
    for (const char* name : {"dots", "waves"}) atlas.Add({.name = name});
    auto& image = Build<AtlasTiledImage>("<AtlasTiledImage sprite=\"dots\"/>");
    image.collection = &atlas;
    int told = 0;
    image.SpriteChanged = [&](AtlasTiledImage&) { ++told; };
    Frames(1);
    EXPECT_FALSE(image.GetSprite());
    image.ForceBuild();
    EXPECT_EQ(image.GetSprite(), atlas.Find("dots"));
    image.SetSprite("waves");
    image.ForceBuild();
    EXPECT_EQ(image.GetSprite(), atlas.Find("waves"));
    EXPECT_EQ(told, 2);
}

TEST_F(Widgets, ClipsPauseAndTakeAFrame) {
    const auto library = engine::ClipLibrary::Read("clip walk fps=1\nframe a\nframe b\nframe c event\nframe d", "clips",
                                                   [](const std::string&) { return nullptr; });
    auto &one = Build<AtlasImageAnimator>("<AtlasImageAnimator/>"),
         &other = Build<AtlasImageAnimator>("<AtlasImageAnimator/>");
    one.library = other.library = library.get();
    int events = 0;
    one.player.onEvent = [&](int) { ++events; };
    auto aSecondLater = [&] {
        Frames(61);
        return std::pair(one.player.Frame(), other.player.Frame());
    };
    one.PlayFromFrame("walk", 3);
    other.Play("walk");
    one.Pause();
    EXPECT_EQ(aSecondLater(), std::pair(3, 1));
    one.Resume();
    AtlasImageAnimator::g_Paused = true;
    EXPECT_EQ(aSecondLater(), std::pair(3, 1));
    AtlasImageAnimator::g_Paused = false;
    EXPECT_EQ(aSecondLater(), std::pair(0, 2));
    one.Stop();
    one.SetFrame(6);
    other.StopAndResetFrame();
    EXPECT_EQ(aSecondLater(), std::pair(2, 0));
    EXPECT_EQ(events, 1);
    other.PlayFromFrame(2);
    EXPECT_EQ(aSecondLater(), std::pair(2, 3));
}

TEST_F(Widgets, ATextByItselfTakesTheRoomThatItNeeds) {
    using engine::Font;
    const auto before = std::exchange(
        Label::defaultFont,
        std::make_shared<Font>(Font::SystemFile("NanumSquareRoundR.ttf"), Font::SystemFile("NanumSquareRoundB.ttf")));
    auto& text = Build<RPGTextMesh>("<RPGTextMesh text=\"plum\\nplum\"/>");
    const Vec2 twoLines = text.GetNode().Size();
    text.SetText("plum");
    EXPECT_EQ(text.GetNode().Size().x, twoLines.x);
    EXPECT_LT(text.GetNode().Size().y, 0.6f * twoLines.y);
    text.SetOverflow(RPGTextMesh::ResizeHeight);
    text.SetText("plum plum");
    EXPECT_EQ(text.GetNode().Size(), twoLines);
    Label::defaultFont = before;
}

TEST_F(Widgets, ArrowsMoveAListByOneLine) {
    auto& list = Build<ScrollGrid>(
        "<Node><ScrollGrid id=\"list\" size=\"100 300\" itemSize=\"100 100\" cells=\"widgets/GnarletIcon\"/>"
        "<LoopScrollRectMovement gridView=\"list\">"
        "<Button id=\"scrollMovementButtonU\"/><Button id=\"scrollMovementButtonD\"/></LoopScrollRectMovement></Node>");
    list.Init(10, [](ScrollGrid& grid, int, int, int) { return &grid.NewCell(); });
    const auto arrows = list.GetNode().Parent()->Children().back()->AllBelow<Button>();
    for (auto [arrow, offset] : {std::pair{1, 100}, {1, 200}, {0, 100}}) {
        arrows[arrow]->Click();
        PassSeconds(1);
        EXPECT_NEAR(list.Offset().y, offset, 0.5f);
    }
}

TEST_F(Widgets, EffectsTakeThemselvesOffTheScreen) {
    struct Case {
        const char *xml, *told;
        bool forGood;
    };
    for (auto [xml, told, forGood] : {Case{"<Fx_ParticleManager/>", "", false},
                                      {"<Fx_ParticleManager isDestroy=\"true\"/>", "", true},
                                      {"<AnimationEventCaller/>", "HideSelf", false},
                                      {"<AnimationEventCaller/>", "DestorySelf", true}}) {
        SCOPED_TRACE(xml + std::string(told));
        const Ref<Node> effect(&Build<Component>(xml).GetNode());
        PassSeconds(0.9f);
        ASSERT_TRUE(effect && effect->Active());
        effect->Tell(told);
        PassSeconds(0.2f);
        EXPECT_EQ(!effect, forGood);
        EXPECT_FALSE(effect && effect->Active());
    }
}

TEST_F(Widgets, FadesEndOnce) {
    auto& fade = Build<ColorAnimationSprite>("<ColorAnimationSprite><Also kind=\"Image\"/></ColorAnimationSprite>");
    auto& image = *fade.GetNode().Get<Image>();
    int ends = 0;
    fade.StartAnimation(image, Color{1, 1, 1, 0}, Color{}, 0, [&] { ++ends; });
    EXPECT_EQ(ends, 1);
    fade.StartAnimation(image, Color{1, 1, 1, 0}, Color{}, 1, [&] { ++ends; });
    PassSeconds(0.5f);
    fade.StopAnimation(Color{});
    PassSeconds(1);
    EXPECT_EQ(ends, 1);
}

} // namespace
