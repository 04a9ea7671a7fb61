/*
 * Plays a story in three stages. Show loads the rows and puts up the title card; Play then waits
 * for the pictures, opens the curtain and hands over to ShowStoryDetail, which draws the line at
 * Story_Page. The buttons turn pages through GoTo, and a page past the last line leads to
 * ShowFinish. Outside the reading stage story_end is true and GoTo does nothing. The panel can be
 * shown again for another story while it is open, so UnloadAsset runs before a story as well as
 * after it.
 */
#include "collection/UIStory.h"

#include <set>

#include "assets/ResAssetManager.h"
#include "collection/Openers.h"
#include "collection/UIStoryNext.h"
#include "collection/UIStoryTitle.h"
#include "collection/Words.h"
#include "core/Answer.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "engine/text/Utf.h"
#include "explore/UIVezezuExplore.h"
#include "ui/CharacterEffects.h"
#include "ui/UIStoryLog.h"
#include "ui/WindowMoves.h"

template class engine::Kind<UIStory>;

void UIControl::Open_Story(int storyId, int afterIllustId, bool illustFirst, Action onClose, bool isTutorial) {
    UIBasePanel::Create<UIStory>().Show(storyId, afterIllustId, illustFirst, onClose, isTutorial);
}

namespace {

// The card comes down from above and leaves below. The last number is the seconds it takes to
// leave, and the curtain moves for just as long.
constexpr float titleAbove = 1500, titleBelow = -1700, titleLeaves = 1;
constexpr std::string_view notYetSeen = "<color=#0000>"; // before the letters that are still to come

// Columns count from 1 and the characters from 0: character 0 reads cutin_image1.
std::string Column(const char* name, size_t character) { return name + std::to_string(character + 1); }

// An invisible word joiner after each < keeps the name from being read as a tag, though it looks
// the same. It is put into the name before the name goes into the text, so the story's own tags
// still work.
std::string WithNickname(std::string_view text) {
    const std::string name = MainSystem::UnEscapeURL(Memory::Instance().UserData.nickname);
    // Whatever players call themselves, it is a name and no markup.
    return engine::Replace(text, "[user]", engine::Replace(name, "<", "<\u2060"));
}

// Spaces go first, so "1, 3" gives "1" and "3", which ShowCharacter compares as text.
std::vector<std::string> TalkersOf(const DataRow& line) {
    std::string ids = line["talk_target"];
    std::erase(ids, ' ');
    std::vector<std::string> talkers;
    for (std::string_view id : engine::Split(ids, ',')) talkers.emplace_back(id);
    return talkers;
}

} // namespace

void UIStory::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("characterList", characterList)("characters", characters)("backgroundImage", backgroundImage);
    f("curtainLeft", curtainLeft)("curtainRight", curtainRight)("titleCard", titleCard)("storyPanel", storyPanel);
    f("storyTitle", storyTitle)("nameText", nameText)("talkText", talkText)("finishPanel", finishPanel);
    f("nextStories", nextStories)("theLog", theLog)("closeButton", closeButton);
    f("finishCloseButton", finishCloseButton)("nextButton", nextButton)("nextButtonWindow", nextButtonWindow);
    f("prevButton", prevButton)("skipButton", skipButton)("logButton", logButton);
}

void UIStory::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    finishCloseButton->OnClick([this] { Close(); });
    for (Button* next : {nextButton, nextButtonWindow}) next->OnClick([this] { OnClickNext(); });
    prevButton->OnClick([this] { GoTo(Story_Page - 1); });
    // One past the last line, which ShowStoryDetail takes as the end.
    skipButton->OnClick([this] { GoTo(static_cast<int>(getDetailDB.size())); });
    logButton->OnClick([this] { OnClickShowLog(); });
    nextStories->onChoose = [this](int id) { OnClickStartNextStory(id); };
}

// Works on a panel that is already playing: what is left of the former story is dropped first, and
// the new handler is in place before the old one runs.
void UIStory::Show(int item_id, int after_illust_id, bool illust_first, Action onDone, bool tutorial) {
    UnloadAsset();
    // The player went on to this one from another, and is done with that.
    if (Action done = std::exchange(resultHandler, std::move(onDone))) done();
    afterIllustId = after_illust_id;
    isIllustFirst = illust_first;
    isTutorial = tutorial;

    const StoryData& stories = Tables().StoryData;
    getDB = stories.GetStoryData(std::to_string(item_id));
    // The first steps tell only what came before it: the first real exploration brings the rest.
    getDetailDB = stories.GetStoryDetailList(getDB["db_set"], isTutorial ? "first_steps" : getDB["key"]);
    Story_Page = 0;
    story_end = true;
    storyTitle->SetText(isTutorial ? Text(Words::OddWind) : std::string(getDB["name"]));
    theLog->ResetLog();

    SoundSystem& sounds = SoundSystem::Instance();
    sounds.PlayBGM_Stop();
    sounds.SetVolume(Memory::Instance().MainBGM_Chanel, SoundSystem::silent, 0);
    sounds.PlaySE_ID(SoundIndex::Level_Up);
    ShowTitle();
}

// --- Before it begins

void UIStory::ShowTitle() {
    MoveCurtain(false, 0);
    storyPanel->SetActive(false);
    finishPanel->SetActive(false);
    closeButton->GetNode().SetActive(true);
    Node& card = titleCard->GetNode();
    // A tween left from an earlier showing would carry the card away from the place it is given
    // next.
    engine::theTweens.Kill(card);
    card.SetActive(true);
    card.SetLocalPosition({0, titleAbove});
    // The first handler shows the panel and slides the card in, so the card stays above until that
    // is called. The second begins the story, the third gives it up.
    titleCard->Show(
        getDB, storyTitle->Text(),
        [this, &card] {
            ShowWithoutSound({});
            WindowMoves::MoveTo(card, {0, 0});
        },
        WhileOpen(this, [this] { Start(Play()); }), WhileOpen(this, &UIStory::Close));
}

// Loads the pictures one after another and waits for each. They have to be there before the
// curtain opens, since ShowCharacter takes them from the asset manager without waiting.
Task UIStory::Play() {
    ResAssetManager& assets = ResAssetManager::Instance();
    Answer<SpritePtr> background;
    assets.LoadStoryBGAsset("story_bg_" + std::string(getDB["story_bg_no"]), WhileOpen(this, background));
    ShowBackground(co_await background);
    // "-" stands for no picture. Being in the set from the start, it is passed over by the same
    // check as a picture asked for before.
    std::set<std::string> asked = {"-"};
    for (const DataRow& line : getDetailDB)
        for (size_t i = 0; i < characters.size(); ++i) {
            const std::string name = line[Column("cutin_image", i)];
            if (!asked.insert(name).second) continue;
            Answer<SpritePtr> picture;
            assets.LoadGnarlet(name, WhileOpen(this, picture));
            co_await picture;
        }

    for (CharacterEffects* character : characters) {
        character->Initialize();
        character->ResetCharacterEffects();
    }
    SoundSystem::Instance().PlayBGM_ID(SoundSystem::Story);
    closeButton->GetNode().SetActive(false);
    story_end = false;
    MoveCurtain(true, titleLeaves);
    // The card and the curtain move for the same second, and the first line is not shown until the
    // card is gone.
    Answer<> begun;
    TweenMoveY(titleCard->GetNode(), titleBelow, titleLeaves).Ease(Ease::InOutQuad).Then(WhileOpen(this, begun));
    co_await begun;
    titleCard->GetNode().SetActive(false);
    storyPanel->SetActive(true);
    ShowStoryDetail();
}

void UIStory::ShowBackground(const SpritePtr& picture) {
    backgroundImage->SetSprite(picture);
    // Without a picture there is no size to reckon with, and the story goes on with no background.
    if (!picture) return;
    // As large as it is, or larger where the screen is.
    const Vec2 screen = theStage.Root().Size();
    // One factor for both sides keeps the shape and covers the screen: 1600 x 1000 on a screen of
    // 1920 x 1080 gives the largest of 1, 1.2 and 1.08, so the picture becomes 1920 x 1200.
    const float grow = std::max({1.f, screen.x / picture->size.x, screen.y / picture->size.y});
    backgroundImage->GetNode().SetSize(picture->size * grow);
}

// The exchange hands the callback to the first half and leaves nothing for the second, so it runs
// once though two tweens end. With 0 seconds there is no tween, and the callback isn't called.
void UIStory::MoveCurtain(bool open, float seconds, Action then) {
    for (Node* half : {curtainLeft, curtainRight}) {
        engine::theTweens.Kill(*half);
        // Gathered at the side, it stays in sight a little.
        const Vec2 gathered{open ? 0.1f : 1, 1};
        if (seconds <= 0)
            half->SetScale(gathered);
        else
            TweenScale(*half, gathered, seconds).Ease(Ease::InOutQuad).Then(std::exchange(then, {}));
    }
}

// --- Reading

// The first touch finishes a line that is still being written, so that who reads fast loses no words.
void UIStory::OnClickNext() {
    if (!typing.Running()) return GoTo(Story_Page + 1);
    typing.Stop();
    // Taking the mark out is enough, because TypeText puts the whole line into the label at each
    // step.
    talkText->SetText(engine::Replace(talkText->Text(), notYetSeen, ""));
}

void UIStory::GoTo(int page) {
    // The curtain opens with story_end already false, a second before the text panel appears, so
    // both are checked. A page beyond the last is let through, as that is how the end is reached.
    if (story_end || page < 0 || !storyPanel->Active()) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    Story_Page = page;
    ShowStoryDetail();
}

void UIStory::ShowStoryDetail() {
    // Two lines being typed at once would both write to the same label.
    typing.Stop();
    if (Story_Page >= static_cast<int>(getDetailDB.size())) return ShowFinish();
    const DataRow& line = getDetailDB[static_cast<size_t>(Story_Page)];
    const std::vector<std::string> talkerIds = TalkersOf(line);
    // Each line sets every place anew, so turning back needs nothing from the lines between.
    for (size_t i = 0; i < characters.size(); ++i) ShowCharacter(i, line, talkerIds);

    const std::string speaker = WithNickname(line["name"]);
    const std::string text = WithNickname(line.Text("text"));
    nameText->SetText(speaker);
    prevButton->GetNode().SetActive(Story_Page > 0);
    theLog->SetLogText(Story_Page, Format("<color=#BA5757>[{0}]</color>\n{1}", {speaker, text}));
    typing = Start(TypeText(text));
    PlayVoice(line);
}

void UIStory::ShowCharacter(size_t index, const DataRow& line, const std::vector<std::string>& talkerIds) {
    CharacterEffects& character = *characters[index];
    // Places are numbered from 1 in the data: index 0 is a talker if the list holds "1".
    const bool isTalker = std::ranges::find(talkerIds, std::to_string(index + 1)) != talkerIds.end();
    character.SetTalker(isTalker);
    if (isTalker) character.GetNode().SetAsLastSibling();

    const std::string picture = line[Column("cutin_image", index)], effect = line[Column("cutin_fx", index)];
    // Nobody stands here in this line, so the place is reset and gets neither effect nor picture.
    if (picture == "-") return character.ResetCharacterEffects();
    if (effect == "-")
        character.Default();
    else
        character.SetFx(effect);
    character.characterImage->SetSprite(ResAssetManager::Instance().GetGnarlet(picture));
}

void UIStory::PlayVoice(const DataRow& line) {
    // A story with built-in voices speaks whatever VoicePlayState says. Even so, both the story
    // and the line must name a sound.
    const bool hasVoices = UIStoryTitle::HasBuiltInVoices(getDB) || Memory::Instance().VoicePlayState;
    if (hasVoices && getDB["voice_asset"] != "-" && line["voice"] != "-")
        SoundSystem::Instance().PlaySE_Talk(line["voice"]);
}

// Letter by letter. What is still to come is there already, unseen, so that no word changes its line.
Task UIStory::TypeText(std::string text) {
    constexpr float lettersPerSecond = 60;
    const auto letters = static_cast<float>(engine::CodePointCount(text));
    // Goes by time and not by frames: at 30 frames a second each step adds 2 letters, at 60 just
    // one.
    for (float shown = 0; shown < letters; shown += lettersPerSecond * theClock.Delta()) {
        // Counted in code points, so a letter of several bytes is never cut apart. For "Hello"
        // with 2 shown, the label gets "He", the mark, then "llo".
        const size_t split = engine::FirstCodePoints(text, static_cast<size_t>(shown)).size();
        talkText->SetText(text.substr(0, split).append(notYetSeen).append(text, split));
        co_await NextFrame();
    }
    // The loop leaves the mark in the text, so the line is set once more without it. An empty line
    // comes straight here and clears the one before.
    talkText->SetText(text);
}

void UIStory::OnClickShowLog() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    characterList->SetActive(false);
    theLog->ShowLog([this] { characterList->SetActive(true); });
}

// --- The end

void UIStory::ShowFinish() {
    // From now on touches turn no page while the curtain closes.
    story_end = true;
    storyPanel->SetActive(false);
    SoundSystem::Instance().PlaySE_TalkStop();
    SoundSystem::Instance().PlayBGM_Stop();
    finishPanel->SetActive(true);
    engine::theTweens.Kill(*finishPanel);
    finishPanel->alpha = 0; // until the curtain hides who is on the stage
    // InCirc starts slowly: halfway through the second the panel is at about 0.13, and most of it
    // appears when the curtain is nearly shut.
    engine::TweenAlpha(*finishPanel, 1, titleLeaves).Ease(Ease::InCirc);
    // The button and the next stories come back in OnShowFinish, once the curtain is shut.
    finishCloseButton->GetNode().SetActive(false);
    nextStories->Hide();
    MoveCurtain(false, titleLeaves, Bound(this, &UIStory::OnShowFinish));
    // 0 means that no illustration follows. The exchange leaves 0 behind, so the same number can't
    // open it twice.
    if (const int illust = std::exchange(afterIllustId, 0))
        UIControl::Open_IllustDetail(std::to_string(illust), isIllustFirst);
}

void UIStory::OnShowFinish() {
    nextStories->Show(getDB, isTutorial);
    finishCloseButton->GetNode().SetActive(true);
}

void UIStory::OnClickStartNextStory(int id) {
    if (panelState != UIPanelState::Closing) UIControl::Open_Story(id, 0, false);
}

void UIStory::Close() {
    if (theLog->CloseLog()) return; // by the back key: the story goes on behind it
    story_end = true;
    if (panelState == UIPanelState::Closing) return;
    // Taken out of the field first, so that OnClose finds no handler left and it can't be handed
    // over a second time.
    UIBasePanel::CloseWithCallback(std::exchange(resultHandler, {}));
}

void UIStory::OnClose() {
    UnloadAsset();
    resultHandler = {};
    // Show stopped the music, so what plays next depends on where the player returns to: the
    // exploration, if that is among the open scenes, or else the main tune.
    if (Memory::Instance().UIScenes.GetContains<UIVezezuExplore>())
        SoundSystem::Instance().PlayBGM_ID(SoundSystem::Explore);
    else
        SoundSystem::Instance().PlayBGM_ResumeMain();
    UIBasePanel::OnClose();
}

// The order matters: tasks stop first, so that none goes on with pictures that are about to go,
// and the images let go of their sprites before the asset manager clears them.
void UIStory::UnloadAsset() {
    ++opening;
    StopTasks();
    SoundSystem::Instance().PlaySE_TalkStop();
    backgroundImage->SetSprite(SpritePtr());
    titleCard->Unload();
    ResAssetManager::Instance().ClearStoryBGAsset();
    ResAssetManager::Instance().ClearGnarletSprite();
}
