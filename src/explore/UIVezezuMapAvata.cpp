/*
 * Shows the player's chosen explorer on the map with its step count and the time it saves. Show
 * hides both panels and asks the server for the friend list; the reply leads to UpdateInfo, which
 * fills the labels and then opens the avata panel. A failure opens the retry panel instead, whose
 * button calls Show again.
 */
#include "explore/UIVezezuMapAvata.h"

#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "explore/TreasureHuntSystem.h"
#include "net/FriendServerBridge.h"
#include "net/ServerBridges.h"
#include "social/Openers.h"
#include "ui/UIGnarletIcon.h"

template class engine::Kind<UIVezezuMapAvata>;

void UIVezezuMapAvata::Fields(FieldList& f) {
    f("avataPanel", avataPanel)("retryPanel", retryPanel)("avataEditButton", avataEditButton);
    f("retryButton", retryButton)("avataGnarIcon", avataGnarIcon)("avataGnarName", avataGnarName);
    f("treasureHuntStepCount", treasureHuntStepCount)("vezezuReduceTime", vezezuReduceTime);
}

void UIVezezuMapAvata::Created() {
    retryButton->OnClick([this] { Show(); });
    avataEditButton->OnClick([this] { OnClickEditAvata(); });
}

void UIVezezuMapAvata::Show() {
    // Both are hidden before the request, so a retry leaves neither old figures nor the retry
    // button on screen while it runs.
    avataPanel->SetActive(false);
    retryPanel->SetActive(false);
    ServerBridges::friend_.GetFriendList(Bound(this, [this](const engine::XmlDocument&) { UpdateInfo(); }),
                                         Bound(this, [this] { retryPanel->SetActive(true); }));
}

void UIVezezuMapAvata::UpdateInfo() {
    const Memory& memory = Memory::Instance();
    const DataRow explorer = MainSystem::GetGnarDatafromAvata(memory.UserData.avataVezezuID).gnarData;
    avataGnarName->SetText(MainSystem::GnarletName(explorer));
    treasureHuntStepCount->SetText(std::to_string(TreasureSteps::Of(0).WithoutPass()));
    vezezuReduceTime->SetText(Format("-{0}", {explorer["vezezu_reduce"]}));
    avataGnarIcon->SetIcon(WebResourceType::GnarletIcon, explorer["sprite"]);
    avataPanel->SetActive(true);
}

void UIVezezuMapAvata::OnClickEditAvata() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Open_FriendUserEdit(Bound(this, [this](bool changed) {
        // The labels are filled again only after a change, and without asking for the friend list
        // a second time.
        if (changed) UpdateInfo();
    }));
}
