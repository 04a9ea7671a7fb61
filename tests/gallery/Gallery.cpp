// Every widget, text style, easing, figure and effect in one place: the first thing to look at when the engine changes.
#include <fstream>
#include <iostream>

#include "Driver.h"
#include "GameWidgets.h"
#include "engine/asset/Atlas.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/platform/App.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Stage.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/ScrollGrid.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextInput.h"
#include "engine/ui/Toggle.h"

using namespace engine;

class Gallery : public Component {
public:
    void Fields(FieldList& f) override {
        f("pages", pages)("tabs", tabs)("heading", heading)("plant", plant)("harvest", harvest)("slider", slider)(
            "sliderValue", sliderValue)("grid", grid)("texts", texts)("eases", eases)("gauge", gauge);
    }

    void Created() override {
        for (size_t i = 0; i < tabs.size(); ++i) tabs[i]->OnClick([this, i] { Open(i); });
        plant->OnClick([this] { heading->SetText("심었어요!"); });
        harvest->OnClick([this] { heading->SetText("수확했어요! +" + std::to_string(++harvests)); });
        slider->onChanged = [this](float value) {
            sliderValue->SetText(std::to_string(static_cast<int>(value)));
            gauge->Set(value / 10);
        };
        grid->Init(500, [](ScrollGrid& list, int index, int, int) {
            Node& cell = list.NewCell();
            cell.GetBelow<Label>()->SetText(std::to_string(index));
            return &cell;
        });
        for (auto [size, text] : {std::pair{28, "28 가장 작은 글씨, the smallest letters"},
                                  {34, "34 본문은 이렇게 보여요. Body text."},
                                  {48, "48 제목 Heading"},
                                  {64, "64 큰 제목"}}) {
            auto& label = texts->AddChild("text").Add<Label>();
            label.style.size = static_cast<float>(size);
            label.fit = true;
            label.SetText(text);
        }
        auto& rich = texts->AddChild("rich").Add<Label>();
        rich.GetNode().SetSize({940, 260});
        rich.style.size = 40;
        rich.style.markup = true;
        rich.style.alignX = AlignX::Left;
        rich.SetText(
            "씨앗을 심으면 <color=#E86A8A>그날리</color>가 자라요. <b>물</b>을 주면 <color=#7DBB6A>더 빨리</color> "
            "자란답니다. "
            "Plant a seed and a creature grows; water it and it grows <color=#7DBB6A>faster</color>.");
        for (int i = 0; i < easeCount; ++i) {
            Node& lane = eases->AddChild("lane");
            lane.SetAnchors({0, 1}, {1, 1});
            lane.SetPosition({0, -40 - 68.f * static_cast<float>(i)});
            lane.SetSizeDelta({0, 60});
            Node& name = lane.AddChild("name");
            name.SetAnchors({0, 0.5f}, {0, 0.5f});
            name.SetPosition({150, 0});
            name.SetSize({300, 50});
            auto& label = name.Add<Label>();
            label.style.size = 30;
            label.style.alignX = AlignX::Left;
            label.SetText(std::string(EaseName(static_cast<Ease>(i))));
            Node& ball = lane.AddChild("ball");
            ball.SetSize({48, 48});
            ball.Add<Image>().SetSprite(std::string("page_on"));
            ball.SetLocalPosition({-120, 0});
            TweenMoveX(ball, 360, 1.5f).Ease(static_cast<Ease>(i)).Loops(-1);
        }
    }

    void Open(size_t page) {
        for (size_t i = 0; i < pages->Children().size(); ++i) pages->Children()[i]->SetActive(i == page);
    }

private:
    Node *pages = nullptr, *texts = nullptr, *eases = nullptr;
    std::vector<Button*> tabs;
    Button *plant = nullptr, *harvest = nullptr;
    Label *heading = nullptr, *sliderValue = nullptr;
    Slider* slider = nullptr;
    Gauge* gauge = nullptr;
    ScrollGrid* grid = nullptr;
    int harvests = 0;
};
template class engine::Kind<Gallery>;
static const SceneEntry scene("gallery", [](Node& root) { theLayouts.Build("Gallery", root); });

// gallery PACKED [SCRIPT], with the folder that `pack` has written: plays the script, or shows itself in a window.
int main(int count, char** words) {
    if (count < 2) return std::cerr << "gallery PACKED [SCRIPT]\n", 2;
    const bool window = count == 2;
    std::ifstream script;
    if (!window) script.open(words[2]);
    if (!script) return std::cerr << "there is no script " << words[2] << '\n', 2;
    App::Options options{.title = "Gallery", .mode = window ? Renderer::Mode::Window : Renderer::Mode::Offscreen};
    if (!window) {
        options.width = 1080, options.height = 1920;
        theClock.Step(Driver::frameSeconds, 1'800'000'000'000);
        theRandom.Seed(1);
    }
    theStage.Reset();
    if (!theApp.Open(options)) return 1;
    Label::defaultFont =
        std::make_shared<Font>(Font::SystemFile("NanumSquareRoundR.ttf"), Font::SystemFile("NanumSquareRoundB.ttf"));
    std::filesystem::path packed = words[1];
    theSprites.Load(packed / "app/ui.vbdl");
    theSprites.Load(packed / "app/fx.vbdl");
    theLayouts.Open(SOURCE_DIR "/content/ui");
    theLayouts.AddFolder(SOURCE_DIR "/tests/gallery/ui");
    OpenGameContent(packed);
    theScenes.Load("gallery");
    int status = 0;
    if (window) {
        theApp.Run();
    } else {
        Driver driver;
        driver.Step(8);
        status = driver.Play(script, std::cout);
    }
    theApp.Close();
    return status || theLog.errors;
}
