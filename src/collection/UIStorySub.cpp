/*
 * Plays a short scene as a chat, from the dropping title to the end piece at the foot of the
 * column. Show loads the rows and drops the title; the start button then leads to UpdateContent,
 * which adds the row at NowLine, or the end piece when none is left. AddToColumn places both kinds
 * and sets isUpdatingContent, which stays set until the new piece has faded in and keeps
 * OnClickNextLine from moving NowLine meanwhile. Taps and the delay of "auto" rows both go on
 * through OnClickNextLine. OnClose destroys the pieces that the column gathered.
 */
#include "collection/UIStorySub.h"

#include "collection/Openers.h"
#include "collection/UIStorySubContent.h"
#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "engine/ui/Layouts.h"

template class engine::Kind<UIStorySub>;
void UIControl::Open_SubStory(std::string subStoryId) { UIBasePanel::Create<UIStorySub>().Show(subStoryId); }

static constexpr float step = 230, moving = 0.3f; // of the column

void UIStorySub::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("titleObject", titleObject)("titleText", titleText)("startButton", startButton)("buttonBar", buttonBar);
    f("skipButton", skipButton)("nextButton", nextButton)("finishButton", finishButton);
    f("contentView", contentView)("theContent", theContent)("lineList", lineList);
    f.Name("linePrefab", linePrefab, "layout/{}").Name("endPrefab", endPrefab, "layout/{}");
}

void UIStorySub::Created() {
    UIBasePanel::Created();
    startButton->OnClick([this] { OnClickStartStory(); });
    nextButton->OnClick([this] { OnClickNextLine(); });
    skipButton->OnClick([this] { OnClickSkip(); });
    finishButton->OnClick([this] { OnClickSkip(); });
}

// Everything is put back to its beginning before the panel opens; the title starts to move only
// from the callback of ShowWithCallback.
void UIStorySub::Show(const std::string& a_sub_story_id) {
    const StoryData& stories = Tables().StoryData;
    const DataRow story = stories.SubStoryListData[a_sub_story_id];
    SubStoryDB = stories.GetSubStoryDetailList(story["db_set"], story["key"]);
    NowLine = 0;
    isUpdatingContent = false;
    buttonBar->SetActive(false);
    startButton->GetNode().SetActive(false);
    titleText->SetText(story["name"]);
    titleObject->SetActive(true);
    titleObject->SetLocalPosition({0, 1000});
    ShowWithCallback(Bound(this, &UIStorySub::ShowStoryTitle));
}

// --- The title

void UIStorySub::ShowStoryTitle() {
    // The start button comes when the bounce has ended, so the story can't be begun while the
    // title is still falling.
    TweenMoveY(*titleObject, 100, 1).Ease(Ease::OutBounce).Then(Bound(this, [this] {
        startButton->GetNode().SetActive(true);
    }));
}

void UIStorySub::OnClickStartStory() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Hidden before the title leaves, so that a second tap can't start the scene twice.
    startButton->GetNode().SetActive(false);
    TweenMoveY(*titleObject, 1300, moving).Ease(Ease::InCirc).Then(Bound(this, [this] {
        titleObject->SetActive(false);
        buttonBar->SetActive(true);
        ShowButtons(true, true, false);
        // NowLine is still 0 here, so this adds the first row, or at once the end piece if the
        // scene has no rows.
        UpdateContent();
    }));
}

void UIStorySub::ShowButtons(bool skip, bool next, bool finish) {
    skipButton->GetNode().SetActive(skip);
    nextButton->GetNode().SetActive(next);
    finishButton->GetNode().SetActive(finish);
}

// --- The column

void UIStorySub::AddToColumn(Node& line, Action onAdded) {
    isUpdatingContent = true;
    line.SetAsFirstSibling();
    contentObjectList.push_back(&line);
    // The newest stands at the foot of the column, the others each a step higher.
    for (size_t i = 0; i < contentObjectList.size(); ++i) {
        // With three pieces the places are 460, 230 and 0, oldest first. Each starts one step
        // lower, at 230, 0 and -230, so the whole column moves up together.
        const float place = step * static_cast<float>(contentObjectList.size() - 1 - i);
        Node& each = *contentObjectList[i];
        // An older move must not go on pulling at the piece. The fade below is started after this
        // loop, as a kill would take its onAdded along and leave isUpdatingContent set.
        engine::theTweens.Kill(each);
        each.SetLocalPosition({0, place - step});
        TweenMoveY(each, place, moving);
    }
    const float height = step * static_cast<float>(contentObjectList.size());
    // Three pieces need 690; in a view 800 high the content still gets 800. The offset is set
    // afterwards because the furthest point depends on this height.
    theContent->SetHeight(std::max(height, contentView->GetNode().Size().y));
    contentView->SetOffset(contentView->Furthest());
    TweenAlpha(line, 1, moving).Then(std::move(onAdded));
}

void UIStorySub::UpdateContent() {
    if (NowLine >= SubStoryDB.size()) return UpdateContentEnd();
    auto& line = engine::theLayouts.Build<UIStorySubContent>(linePrefab, *lineList);
    line.UpdateContent(SubStoryDB[NowLine]);
    AddToColumn(line.GetNode(), Bound(this, &UIStorySub::OnCompleteUpdateContent));
}

// NowLine still names the row that has just faded in, since OnClickNextLine refuses to move it
// while isUpdatingContent is set.
void UIStorySub::OnCompleteUpdateContent() {
    isUpdatingContent = false;
    if (SubStoryDB[NowLine]["step"] == "auto") nextLine = Start(CorNextLineDelay());
}

void UIStorySub::UpdateContentEnd() {
    // The end piece joins contentObjectList like a line, so OnClose destroys it too.
    AddToColumn(engine::theLayouts.Build(endPrefab, *lineList), Bound(this, [this] {
                    isUpdatingContent = false;
                    ShowButtons(false, false, true);
                }));
}

Task UIStorySub::CorNextLineDelay() {
    co_await Seconds(0.3f);
    OnClickNextLine();
}

void UIStorySub::OnClickNextLine() {
    // With three rows NowLine goes 0, 1, 2 and then 3, which brings the end piece; further calls
    // stop here.
    if (isUpdatingContent || NowLine >= SubStoryDB.size()) return;
    // A tap during the delay of an "auto" row cancels that delay, or the following row would be
    // passed over too soon.
    nextLine.Stop();
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Bubble_Pop);
    ++NowLine;
    UpdateContent();
}

void UIStorySub::OnClickSkip() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    Close();
}

void UIStorySub::OnClose() {
    engine::theTweens.Kill(*titleObject); // which would begin the story
    for (Node* line : contentObjectList) line->Destroy();
    // The pointers must go with their nodes, since AddToColumn moves whatever stands in this list.
    contentObjectList.clear();
    UIBasePanel::OnClose();
}
