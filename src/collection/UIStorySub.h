/*
 * Declares the chat panel, whose state is a list of rows, the place reached in it and the nodes
 * already built from it.
 */
#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

// A short scene told as a chat: each new line pushes the earlier ones up.
class UIStorySub : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(const std::string& a_sub_story_id);

protected:
    void OnClose() override;

private:
    void ShowStoryTitle();
    void OnClickStartStory();
    void ShowButtons(bool skip, bool next, bool finish);
    // Runs `onAdded` after the fade; that callback must clear isUpdatingContent, or the next line
    // never comes.
    void AddToColumn(Node& line, Action onAdded);
    void UpdateContent();
    void OnCompleteUpdateContent();
    void UpdateContentEnd();
    Task CorNextLineDelay();
    void OnClickNextLine();
    void OnClickSkip();

    Node *titleObject = nullptr, *buttonBar = nullptr, *theContent = nullptr, *lineList = nullptr;
    ScrollView* contentView = nullptr;
    Label* titleText = nullptr;
    Button *startButton = nullptr, *skipButton = nullptr, *nextButton = nullptr, *finishButton = nullptr;
    std::string linePrefab, endPrefab;

    // Index of the row added last; equals SubStoryDB.size() once the end piece is up.
    size_t NowLine = 0;
    DataRows SubStoryDB;
    std::vector<Node*> contentObjectList; // oldest first
    bool isUpdatingContent = false;
    // The pending step after an "auto" row.
    TaskHandle nextLine;
};
