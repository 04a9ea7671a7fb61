#include "garden/UIMainSub.h"

#include "assets/ContentVersionChecker.h"
#include "collection/Openers.h"
#include "core/Above.h"
#include "core/CollectionReward.h"
#include "core/GameSystem.h"
#include "core/InPlaceOf.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/QuestSystem.h"
#include "core/ServerClock.h"
#include "core/SoundSystem.h"
#include "core/data/QorExtensions.h"
#include "rewards/Openers.h"
#include "social/Openers.h"
#include "startup/NoticeLoader.h"

template class engine::Kind<UIMainSub>;

void MainScene::ShowQuestMark() {
    MenuMarks::CheckQuest();
    if (PublicControl::menu_Sub) PublicControl::menu_Sub->Update_QuestAlertIcon();
}

void MainScene::ShowCollectionRewardMark(bool on) {
    if (const auto& other = InPlaceOf<ShowCollectionRewardMark>) return other(on);
    MenuMarks::ShowCollectionReward(on);
    if (PublicControl::menu_Sub) PublicControl::menu_Sub->Set_CollectionRewardWarning(on);
}

namespace {

constexpr double eventListMinutes = 10;

} // namespace

void UIMainSub::Fields(FieldList& f) {
    f("menuPanel", menuPanel)("store", store.button)("collectionBook", collectionBook.button);
    f("collectionReward", collectionReward.button)("collectionRewardMark", collectionReward.mark);
    f("inventory", inventory.button)("mail", mail.button)("mailMark", mail.mark);
    f("eventList", eventList.button)("eventMark", eventList.mark)("quest", quest.button)("questMark", quest.mark);
}

void UIMainSub::Created() {
    PublicControl::menu_Sub = this;
    auto opens = [](Shortcut& shortcut, void (*open)()) {
        shortcut.button->OnClick([open] {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            open();
        });
    };
    opens(store, [] { UIControl::Open_ShopStore(StoreCategory::Star); });
    opens(collectionBook,
          [] { ContentVersionChecker::CheckContentVersion([](CheckResult) { UIControl::Open_CollectionBook(); }); });
    opens(collectionReward, [] { UIControl::Open_CollectionReward(); });
    opens(inventory, [] { UIControl::Open_Inventory(); });
    opens(mail, [] { UIControl::Open_Mail(); });
    opens(eventList, [] { UIControl::Open_EventList(); });
    opens(quest, [] { UIControl::Open_Quest(); });
}

void UIMainSub::Started() {
    eventList.Show(false);
    quest.Show(false);
    for (const Shortcut* each : {&eventList, &quest, &collectionReward, &mail}) each->mark->SetActive(false);
    Update_EventListData();
    Update_QuestAlertIcon();
    Set_SubMenuConfig();
}

void UIMainSub::Update() {
    if (belongings.HaveChanged()) GameSystem::Instance().collectionReward->UpdateCollectionRewardState();
}

void UIMainSub::Destroyed() {
    if (PublicControl::menu_Sub == this) PublicControl::menu_Sub = nullptr;
}

void UIMainSub::Set_SubButtonEnable(bool enable) { menuPanel->SetScale(enable ? 1 : 0); }

std::optional<Vec2> UIMainSub::GetInventoryPos() const {
    if (menuPanel->Scale().x == 0 || !inventory.button->GetNode().Active()) return {};
    return inventory.button->GetNode().WorldPosition();
}

void UIMainSub::Set_SubMenuConfig() {
    const std::pair<const char*, Shortcut&> chosen[] = {{SAVE_KEYS::Savekey_Store, store},
                                                        {SAVE_KEYS::Savekey_Collections, collectionBook},
                                                        {SAVE_KEYS::Savekey_CollectionReward, collectionReward},
                                                        {SAVE_KEYS::Savekey_Inventory, inventory},
                                                        {SAVE_KEYS::Savekey_Mail, mail}};
    for (const auto& [key, shortcut] : chosen)
        shortcut.Show(QorExtensions::ToBoolean(MainSystem::Instance().LoadLocal_String(key, "True")));
}

// --- Marks

void UIMainSub::Update_MailWarningIcon(int count) { mail.mark->SetActive(count > 0); }

void UIMainSub::Update_QuestAlertIcon() {
    quest.Show(Memory::Instance().QUEST_System_Enable);
    quest.mark->SetActive(GameSystem::Instance().quest->UpdateAlertIcon());
}

void UIMainSub::Update_EventListData() {
    Log("이벤트 리스트 데이터 받아오기");
    const DateTime now = ServerClock::Now(), tomorrow = now.Date().AddDays(1);
    if (refreshEventDataTime > now) return OnLoadCompleteEventList();
    const DateTime until = std::min(now.AddMinutes(eventListMinutes), tomorrow);
    NoticeLoader::Instance().GetEventListData(Bound(this, [=, this](bool ok, const std::vector<EventListData>& events) {
        if (ok) {
            Log(Format("이벤트 리스트 데이터 : {0}", {static_cast<int>(events.size())}));
            NoticeLoader::Instance().EventListData_ = events;
            refreshEventDataTime = until;
        }
        OnLoadCompleteEventList();
    }));
}

void UIMainSub::OnLoadCompleteEventList() {
    eventList.Show(!NoticeLoader::Instance().EventListData_.empty());
    eventList.mark->SetActive(CheckEventListWarningIcon());
}

bool UIMainSub::CheckEventListWarningIcon() {
    return std::ranges::any_of(NoticeLoader::Instance().EventListData_, &EventListData::HasReward);
}
