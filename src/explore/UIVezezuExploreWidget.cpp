/*
 * Keeps the exploration panel in the top bar in step with the state held by Trip(). Each Update
 * works out whether the panel belongs on screen and hands a change to SetEnable, which starts or
 * stops the loop that refreshes time and buttons. Nothing about the trip is stored here, so the
 * panel follows whatever Trip() says next.
 */
#include "explore/UIVezezuExploreWidget.h"

#include "core/Above.h"
#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Vezezu.h"
#include "explore/UIVezezuMap.h"
#include "explore/VezezuTickets.h"
#include "net/ServerBridges.h"
#include "net/VezezuServerBridge.h"

template class engine::Kind<UIVezezuExploreWidget>;

void UIVezezuExploreWidget::Fields(FieldList& f) {
    f("mainPanel", mainPanel)("onMap", onMap)("label_time", label_time)("showExploreButton", showExploreButton);
    f("welcomeButton", welcomeButton)("reduceTimeButton", reduceTimeButton)("ticketIcon", ticketIcon);
}

void UIVezezuExploreWidget::Created() {
    mainPanel->SetActive(false);
    for (Button* button : {showExploreButton, welcomeButton})
        button->OnClick([] {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            MainScene::ShowMainMenu("vezezu");
        });
    reduceTimeButton->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        VezezuTickets::Use({});
    });
}

void UIVezezuExploreWidget::Started() {
    Trip().CompleteOrCancelExplorer(); // it may have been another player's
    CheckExploreRunning();
}

void UIVezezuExploreWidget::CheckExploreRunning() { ServerBridges::vezezu.GetRunningExploreState({}, {}); }

void UIVezezuExploreWidget::Update() {
    const Memory& memory = Memory::Instance();
    const bool overMap = memory.UIScenes.GetContains<UIVezezuMap>();
    const bool enable = Trip().IsExploring && (overMap || memory.SetMenu == "home");
    // Only on a change, because SetEnable restarts the tween and the loop; called every time, it
    // would hold the panel at its starting scale.
    if (enable != mainPanel->Active()) SetEnable(enable);
    if (const Vec2 place = overMap ? onMap : Vec2(); enable && mainPanel->Position() != place)
        mainPanel->SetPosition(place);
}

void UIVezezuExploreWidget::SetEnable(bool enable) {
    mainPanel->SetActive(enable);
    // Before the early return, so that hiding ends the loop too, and showing again never leaves
    // two running.
    StopTasks();
    if (!enable) return;
    mainPanel->SetScale(0.4f);
    TweenScale(*mainPanel, {1, 1}, 0.3f).Ease(Ease::OutBack);
    ticketIcon->SetSprite(VezezuTickets::Icon());
    Start(CorExplorerTimeShow());
}

Task UIVezezuExploreWidget::CorExplorerTimeShow() {
    // Has no end of its own and runs until StopTasks. Texts and buttons are set before the first
    // wait, so a panel just shown has no stale time.
    for (;;) {
        label_time->SetText(Trip().GetLeftExploreTimeText());
        showExploreButton->GetNode().SetActive(!Trip().IsComplete);
        welcomeButton->GetNode().SetActive(Trip().IsComplete);
        reduceTimeButton->GetNode().SetActive(VezezuTickets::MayHurry());
        co_await RealSeconds(1);
    }
}
