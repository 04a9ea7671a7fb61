#include "explore/UIVezezuExploreWidget.h"

#include "core/Above.h"
#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Vezezu.h"
#include "explore/VezezuTickets.h"
#include "net/ServerBridges.h"
#include "net/VezezuServerBridge.h"
#include "wire/GlobalConsts.h"

template class engine::Kind<UIVezezuExploreWidget>;

void UIVezezuExploreWidget::Fields(FieldList& f) {
    f("mainPanel", mainPanel)("onMap", onMap)("label_time", label_time)("showExploreButton", showExploreButton);
    f("reduceTimeButton", reduceTimeButton)("ticketIcon", ticketIcon);
}

void UIVezezuExploreWidget::Created() {
    mainPanel->SetActive(false);
    showExploreButton->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        MainScene::ShowMainMenu("vezezu");
    });
    reduceTimeButton->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        VezezuTickets::Use({});
    });
}

void UIVezezuExploreWidget::Started() { CheckExploreRunning(); }

void UIVezezuExploreWidget::CheckExploreRunning() {
    StopTasks();
    auto answer = [this, mine = ++question](bool running) {
        if (mine == question) SetEnable(running);
    };
    ServerBridges::vezezu.GetRunningExploreState(
        Bound(this, [=](GetRunningExploreResult_v2& reply) { answer(reply.result == ErrorNumber::Success); }),
        Bound(this, [=] { answer(false); }));
}

void UIVezezuExploreWidget::SetEnable(bool enable) {
    ++question;
    StopTasks();
    if (enable && !mainPanel->Active()) {
        mainPanel->SetScale(0.4f);
        TweenScale(*mainPanel, {1, 1}, 0.3f).Ease(Ease::OutBack);
    }
    mainPanel->SetPosition(Memory::Instance().SetMenu == "vezezu" ? onMap : Vec2());
    mainPanel->SetActive(enable);
    ticketIcon->SetSprite(VezezuTickets::Icon());
    if (enable) Start(CorExplorerTimeShow());
}

// Back from its way, the time blinks.
Task UIVezezuExploreWidget::CorExplorerTimeShow() {
    const Vezezu& trip = Trip();
    Node& label = label_time->GetNode();
    for (;;) {
        label_time->SetText(trip.GetLeftExploreTimeText());
        label.SetActive(!trip.IsComplete || !label.Active());
        reduceTimeButton->GetNode().SetActive(VezezuTickets::MayHurry());
        co_await RealSeconds(1);
    }
}
