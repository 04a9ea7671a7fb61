#pragma once
#include "startup/NoticeLoader.h"
#include "ui/UIBasePanel.h"

class UINoticeSlot;

// The notice board: pictures that turn by themselves, and lines below them. At the title it stays away for the rest of
// the day when the player wants that, until there is news.
class UINotice : public UIBasePanel {
public:
    // The player has seen enough of these notices today.
    static bool IsDoneForToday(int noticeVersion);

    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;
    using UIBasePanel::Show;
    // There is something among the notices. Where the player has asked for the board (`isForceShow`), he can't ask for
    // rest from it.
    void Show(const NoticeLoader::Notices& notices, bool isForceShow, Action resultHandler = {});
    void Close() override;

private:
    void ShowPage(int page);
    void Turn(int by);
    void ScrollAlone(bool on);

    Action resultHandler;
    Button* cancelButton = nullptr;
    Pager* noticeScrollSnap = nullptr;
    std::vector<UINoticeSlot*> contentImages, contentLines;
    Node* noticeLines = nullptr;
    std::vector<Toggle*> noticeCountToggles; // a dot for each page
    Node* dontDisplayToday = nullptr;
    Toggle* dontDisplayTodayToggle = nullptr;
    Button *prevNoticeButton = nullptr, *nextNoticeButton = nullptr, *readMoreButton = nullptr;
    bool isForceShow = false;
    std::vector<NoticeLoader::NoticeData> noticeImages; // one for each page
    int loadNoticeVersion = 0;
    float scrollingTime = 0; // seconds for each page
    float waitTime = 0;      // since it turned; below 0 after the player has turned it
    bool autoScroll = false;
};
