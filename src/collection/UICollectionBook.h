#pragma once
#include "core/MainSystem.h"
#include "ui/UIBasePanel.h"

class UICategoryToggle;
class UICollectionBookGnarlet;
class UICollectionBookIllust;
class UICollectionBookStory;
class UIToggleButtonGroup;

// The collection book: friends, pictures and stories, each on a page of its own. To leaf through, or to choose a friend
// or a picture for another screen.
class UICollectionBook : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Show() override;
    // With `onSelect` a touch chooses, and closes the book; `onCancelSelect` runs whenever it closes. Turning to
    // another page ends the choosing. `selectObject` leaves only the page to choose from, with a hint.
    void ShowWithType(CollectionCategory category, std::function<void(std::string id)> onSelect, Action onCancelSelect,
                      bool selectObject);
    void Close() override;

    // From its pages.
    void ShowCount(MainSystem::Progress count);
    void ShowEmpty(bool isEmpty);

protected:
    void OnClose() override;

private:
    void ShowGnarlet(std::function<void(std::string)> onSelect, bool selectAvatar);
    void ShowIllust(std::function<void(std::string)> onSelect, bool selectIllust);
    void ShowStory();
    void OnClickCategory(int index);
    void TurnTo(CollectionCategory category, int titleTextID, bool picks);

    Action onCancelSelect;

    Button* cancelButton = nullptr;
    Label *titleText = nullptr, *countText = nullptr;
    UICollectionBookGnarlet* gnarletPage = nullptr;
    UICollectionBookIllust* illustPage = nullptr;
    UICollectionBookStory* storyPage = nullptr;
    UIToggleButtonGroup* tabRow = nullptr;
    std::vector<UICategoryToggle*> tabs;
    Node *emptyText = nullptr, *avatarHint = nullptr, *illustHint = nullptr;
};
