#include "GameWidgets.h"

#include "assets/ResAssetManager.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/QorDataAssetManager.h"
#include "core/Tables.h"
#include "engine/store/Files.h"
#include "engine/ui/FigureView.h"
#include "engine/ui/Layouts.h"
#include "ui/AtlasAssetManager.h"
#include "ui/AtlasImageAnimator.h"
#include "ui/CharacterEffects.h"
#include "ui/FxItemAnimation.h"
#include "ui/UICategoryToggle.h"
#include "ui/UIGnarletIconBarCountCheck.h"
#include "ui/UILoopScrollTextCategoryToggle.h"
#include "ui/UIStoryIcon.h"
#include "ui/UIThumbPageSlider.h"
#include "ui/UITimeSet.h"
#include "ui/UIToggleButtonGroup.h"
#include "ui/UIVipIcons.h"

static Ref<const engine::ClipLibrary> walkers;
static Ref<const engine::FigureData> ladybug;

void OpenGameContent(const std::filesystem::path& packed) {
    PublicManager::configData.Load(SOURCE_DIR "/content/config/GameConfigData.json");
    engine::theDataFolder = engine::Folder(packed / "resource/bundles");
    QorDataAssetManager::Instance().UpdateDBs("plumwick.pwdb", PublicManager::configData.Keys.DataFileKey);
    Memory& memory = Memory::Instance();
    Tables().InitDB(memory.GetLandPath());
    engine::theLayouts.textById = [&](int id) { return Text(id); };

    auto open = [&](const char* name) {
        auto bundle = engine::Bundle::Open(packed / "resource/bundles" / name);
        memory.preLoadAssetbundleList.push_back(bundle);
        return bundle;
    };
    memory.IconAtlas = open("icons.vbdl")->Atlas("sprite_default_atlas");
    auto badges = open("icon_badge.vbdl");
    AtlasAssetManager::RegistCollections(AtlasAssetManager::BadgeAndEmoticons, badges->Atlas("atlas_equip"));
    memory.AssetBundle_EquipItem_clip = badges->Clips("clip");
    walkers = open("ani_group_1.vbdl")->Clips("clip");
    ladybug = open("ladybug_v2.vbdl")->Figure("ladybug_SkeletonData");

    ResAssetManager::fetchPicture = [packed](WebResourceType, const std::string& name, auto answer) {
        auto file = engine::ReadFile(packed / "resource/res/micons" / (name + ".png"));
        answer(file ? engine::Texture::Decode(std::as_bytes(std::span(*file)), name) : nullptr);
    };
}

namespace {

constexpr const char* creatures[] = {"alpaca", "barrelcactus", "bee",      "bear",       "bell",  "blueberry",
                                     "bat",    "baguette",     "blackcat", "bathradish", "bunny", "carrot"};

class GameWidgets : public Component {
public:
    void Fields(FieldList& f) override {
        f("tabGroup", tabGroup)("tabs", tabs)("opened", opened)("strip", strip)("count", count)("result", result);
        f("list", list)("pages", pages)("plain", plain)("checks", checks)("stories", stories)("vip", vip);
    }
    void Created() override {
        for (size_t i = 0; i < tabs.size(); ++i)
            tabs[i]->Init(static_cast<int>(i), [this](int tab) { opened->SetText(tabs[size_t(tab)]->Label->Text()); });
        int place = 0;
        for (const char* word : {"전체", "정원 배경", "테이블", "화분", "물뿌리개", "마스코트", "새로 나온 것"}) {
            auto& tab = engine::theLayouts.Build<UILoopScrollTextCategoryToggle>("widgets/ScrollTab", *strip);
            tab.SetData(place++);
            tab.SetText(word);
        }
        count->onSliderValueChanged =
            count->onDragFinish = [this](int now) { result->SetText(Format("{0}개", {now})); };
        list->Init(std::size(creatures), [](ScrollGrid& grid, int index, int, int) {
            auto& icon = grid.NewCell<UIGnarletIcon>();
            icon.SetIcon(WebResourceType::GnarletIcon, creatures[index]);
            return &icon.GetNode();
        });
    }
    void Started() override {
        tabGroup->CheckDefaultToggle();
        strip->GetBelow<UILoopScrollTextCategoryToggle>()->ToggleOn(true);
        count->SetPageCount(12, 4, false);
        pages->InitContentWithSlider();
        for (size_t i = 0; i < plain.size(); ++i) plain[i]->SetIcon(WebResourceType::GnarletIcon, creatures[i]);
        for (size_t i = 0; i < checks.size(); ++i) {
            checks[i]->SetIcon(WebResourceType::GnarletIcon, creatures[i + 4]);
            checks[i]->UpdateBarFraction(static_cast<int>(i) * 2 + 1, 5);
            checks[i]->SetChecker(i == 2);
        }
        stories->SetIcon(WebResourceType::GnarletIcon, "bear");
        stories->SetCountText("숲속 빵집");
        stories->SetSelected(true);
        vip->UpdateVIPIcon(1);
        vip->UpdateVIPText("20%");
    }

private:
    UIToggleButtonGroup* tabGroup = nullptr;
    std::vector<UICategoryToggle*> tabs;
    Label *opened = nullptr, *result = nullptr;
    Node* strip = nullptr;
    UIThumbSlider* count = nullptr;
    ScrollGrid* list = nullptr;
    UIThumbPageSlider* pages = nullptr;
    std::vector<UIGnarletIcon*> plain;
    std::vector<UIGnarletIconBarCountCheck*> checks;
    UIStoryIcon* stories = nullptr;
    UIVipIcons* vip = nullptr;
};

// Clips, figures, particles and the small movements of the game's screens.
class MovingWidgets : public Component {
public:
    void Fields(FieldList& f) override {
        f("walkers", walking)("emoticons", emoticons)("bug", bug)("speaker", speaker)("words", words)("reward", reward);
        f("time", time);
    }
    void Created() override {
        for (size_t i = 0; i < words.size(); ++i)
            words[i]->OnClick([this, i] { speaker->SetFx(words[i]->label->Text()); });
        reward->OnClick([this] {
            auto& item = engine::theLayouts.Build<FxItemAnimation>("widgets/fx_ItemGet", GetNode());
            item.GetNode().SetWorldPosition(reward->GetNode().WorldPosition() + Vec2{0, 160});
            item.StartFx(RewardItemType::Currency, Number(CurrnecyType::Coin), 12, FxDestinationType::Item);
        });
    }
    void Started() override {
        for (size_t i = 0; i < walking.size(); ++i) {
            walking[i]->library = walkers;
            walking[i]->Play("clover_" + std::to_string(i + 1));
            walking[i]->AnimationCompleted = [](AtlasImageAnimator& done) { done.PlayFrom("clover_3", 0); };
        }
        const char* names[] = {"Emoti_10", "Emoti_26", "Emoti_32", "badge_05", "0_add_button"};
        for (size_t i = 0; i < emoticons.size(); ++i) emoticons[i]->Play(names[i]);
        bug->figure.Show(ladybug);
        bug->figure.SetSkin("big_red");
        bug->figure.Play("walk", true);
        ResAssetManager::Instance().LoadGnarletIcon(
            "bear", [this](SpritePtr sprite, const std::string&) { speaker->characterImage->SetSprite(sprite); });
        speaker->Initialize();
        speaker->SetFx("fade_in");
        time->Init();
    }

private:
    std::vector<AtlasImageAnimator*> walking, emoticons;
    engine::FigureView* bug = nullptr;
    CharacterEffects* speaker = nullptr;
    std::vector<Button*> words;
    Button* reward = nullptr;
    UITimeSet* time = nullptr;
};

} // namespace

template class engine::Kind<GameWidgets>;
template class engine::Kind<MovingWidgets>;
