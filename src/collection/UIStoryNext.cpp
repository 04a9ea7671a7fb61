/*
 * Offers the stories of the same group when one has ended. Show gathers them with FindStories,
 * builds an icon for each and scrolls to the present one. A touch goes to onChoose if that story
 * was read before, and otherwise asks whether to go to the map. Show only adds icons, so Hide has
 * to run before it is called again.
 */
#include "collection/UIStoryNext.h"

#include "collection/Words.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/QorDataAssetManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/UISpriteSystem.h"
#include "engine/ui/Layouts.h"
#include "garden/UIMainBottom.h"
#include "startup/LocalizationSystem.h"
#include "ui/UIControl.h"
#include "ui/UIStoryIcon.h"

template class engine::Kind<UIStoryNext>;

void UIStoryNext::Fields(FieldList& f) {
    f("groupName", groupName)("scroll", scroll)("storyView", storyView)("storyList", storyList);
    f.Name("storyIconPrefab", storyIconPrefab, "layout/{}");
}

void UIStoryNext::Hide() {
    for (UIStoryIcon* icon : icons) icon->GetNode().Destroy();
    // These are plain pointers to what has just been destroyed, so the list must not outlive the
    // nodes.
    icons.clear();
    groupName->GetNode().SetActive(false);
    scroll->SetActive(false);
}

void UIStoryNext::Show(const DataRow& now, bool isTutorial) {
    nowStory = now;
    const DataRows groups = QorDataAssetManager::Instance().LocalizationList(
        DBNames::DOGAM_STORY, LocalizationSystem::GetLandPath(), "group", now["group"]);
    FindStories(groups);
    // The name and the list stay as Hide left them. This also guards groups[0] below, since
    // without a group no story is found.
    if (allStory.empty()) return;
    groupName->SetText(groups[0]["name"]);
    groupName->GetNode().SetActive(true);
    // In the tutorial the icons are built all the same, but only the group's name shows.
    scroll->SetActive(!isTutorial);

    size_t selected = 0;
    for (size_t i = 0; i < allStory.size(); ++i) {
        icons.push_back(&engine::theLayouts.Build<UIStoryIcon>(storyIconPrefab, *storyList));
        ShowIcon(*icons.back(), allStory[i]);
        if (allStory[i]["id"] == now["id"]) selected = i;
    }
    storyView->SetOffset({});
    // A single icon needs no scrolling, and ScrollToStory would divide by 0 for it.
    if (icons.size() > 1) Start(ScrollToStory(selected));
}

void UIStoryNext::FindStories(const DataRows& groups) {
    const LocalDB& tables = Tables();
    allStory.clear();
    for (const DataRow& group : groups)
        for (int column = 1; column <= 8; ++column) {
            const Cell id = group[std::to_string(column)];
            const DataRow trip = tables.VezezuData.VezezuListWithID[id];
            const DataRow story = tables.StoryData.GetStoryData(id);
            // Both tables must know the id, and the trip's get must be 1, before anything else
            // counts.
            if (!trip || !story || trip["get"] != "1") continue;
            // Stories already read and those of an event are listed whatever their conditions;
            // others have to meet them now.
            if (MainSystem::LoadVezezuData(trip.Int("id")) || trip["event"] == "1" ||
                MainSystem::CheckVezezuConditions(trip))
                allStory.push_back(story);
        }
}

void UIStoryNext::ShowIcon(UIStoryIcon& icon, const DataRow& story) {
    const bool isRead = MainSystem::LoadVezezuData(story.Int("id"));
    const bool isSelected = story["id"] == nowStory["id"];
    const bool isOpen = !isRead && MainSystem::CheckVezezuConditions(Tables().VezezuData.VezezuListWithID[story["id"]]);
    icon.SetIcon(UISpriteSystem::GetStoryIconSprite(story.Int("type"), isRead, isOpen));
    // An event's story may be listed though it is neither read nor open; its icon then goes
    // without a title.
    icon.SetCountText(isRead || isOpen ? std::string(story["icon_title"]) : "");
    icon.SetExtandIcon(isOpen);
    icon.SetSelected(isSelected);
    // The handler holds its own row and no reference into allStory, which the next FindStories
    // empties.
    icon.Init([this, story](int) { OnClickStartNextStory(story); }, 0, !isSelected);
}

Task UIStoryNext::ScrollToStory(size_t index) {
    co_await EndOfFrame();
    // The first icon is at 0 and the last at 1: index 2 of 5 icons gives 2 / 4 = 0.5.
    storyView->SetShare({static_cast<float>(index) / static_cast<float>(icons.size() - 1), 0});
}

void UIStoryNext::OnClickStartNextStory(const DataRow& story) {
    // The owner must have set onChoose by now, as UIStory does in Created.
    if (MainSystem::LoadVezezuData(story.Int("id"))) return onChoose(story.Int("id"));
    // The trip comes from the story's check_tamhurm column and not from its id, so the map may
    // open at another trip than the story's own.
    const DataRow trip = Tables().VezezuData.VezezuListWithID[story["check_tamhurm"]];
    UIControl::ConfirmTypeTwoBtn(Format(Text(Words::AskToGoToNextStory, "Next\n\n{0}"), {trip["name"]}),
                                 Text(Words::YesPlease), Text(Words::NotNow), [trip](ConfirmList answer) {
                                     // The menu is looked up when the answer comes, not when the
                                     // question is asked, as it may have changed in between.
                                     if (answer == ConfirmList::Result1 && PublicControl::menu_Bottom)
                                         PublicControl::menu_Bottom->ChangeScreenToVezezuMapWithArea(trip["area_id"],
                                                                                                     trip["id"]);
                                 });
}
