#pragma once
#include "core/Belongings.h"
#include "core/Game.h"

// The garden's shortcuts: store, collection book, collection rewards, inventory, mail, events and today's quests. Four
// of them carry a mark while something waits there. The player chooses in the options which of the first five he wants.
class UIMainSub : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;
    void Update() override;
    void Destroyed() override;

    void Set_SubButtonEnable(bool enable); // shown in the garden only
    void Set_SubMenuConfig();              // after a change in the options

    void Update_MailWarningIcon(int count); // of mails whose gift is not yet taken
    void Set_CollectionRewardWarning(bool enable) { collectionReward.mark->SetActive(enable); }
    void Update_QuestAlertIcon();
    // The list is fetched anew after ten minutes.
    void Update_EventListData();
    void OnLoadCompleteEventList(); // shows the list that is there

    std::optional<Vec2> GetInventoryPos() const; // items fly there while it shows

private:
    struct Shortcut {
        Button* button = nullptr;
        Node* mark = nullptr; // some have none
        void Show(bool on) { button->GetNode().SetActive(on); }
    };
    static bool CheckEventListWarningIcon();

    Node* menuPanel = nullptr;
    Shortcut store, collectionBook, collectionReward, inventory, mail, eventList, quest;
    Belongings belongings;
    DateTime refreshEventDataTime; // by the server's clock
};
