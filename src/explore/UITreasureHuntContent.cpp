/*
 * Runs the window in which a treasure hunt is walked. Show hands the hunt to the
 * TreasureHuntContent object, and its ready call opens the window and sets the walker going. The
 * object then reports counts through onStep and the finds through onEnd, which leads to the list
 * of finds and from there to Close. Both handlers are set in Created, before a hunt can be handed
 * over.
 */
#include "explore/UITreasureHuntContent.h"

#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "explore/Openers.h"
#include "explore/UIVezezuMap.h"
#include "rewards/Openers.h"

template class engine::Kind<UITreasureHuntContent>;

void UIControl::Open_TreasureHuntContent(TreasureHunt hunt) {
    UIBasePanel::Create<UITreasureHuntContent>().Show(std::move(hunt));
}

void UITreasureHuntContent::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("treasureHunt", treasureHunt)("EventBannerImage", EventBannerImage)("UI_BoxIcon", UI_BoxIcon);
    f("GetCoinCount", GetCoinCount)("RestWalkCount", RestWalkCount)("GetBoxCount", GetBoxCount);
    f("showResultButton", showResultButton);
}

void UITreasureHuntContent::Created() {
    UIBasePanel::Created();
    showResultButton->OnClick([this] { OnClickShowResult(); });
    treasureHunt->onStep = [this](TreasureHuntContent::Counts counts) { UpdateContents(counts); };
    treasureHunt->onEnd = [this](std::vector<RewardItemInfo> boxResults) {
        HideSkip();
        Start(CorShowResult(std::move(boxResults)));
    };
}

void UITreasureHuntContent::Show(TreasureHunt hunt) {
    SoundSystem::Instance().SetVolume(Memory::Instance().MainBGM_Chanel, SoundSystem::silent, 0);
    SoundSystem::Instance().PlayBGM_ID(SoundSystem::Explore);
    EventBannerImage->SetSprite(Memory::Instance().TreasuerEventBanner);
    HideSkip();
    treasureHunt->Init(std::move(hunt), [this] { OnReady(); });
    // Asked for after Init only, which has given the object its hunt.
    UI_BoxIcon->SetSprite(treasureHunt->BoxIcon());
}

void UITreasureHuntContent::OnReady() {
    // The walk begins from the callback of the opening, not before. HideSkip has left the skip
    // button at scale 0, and half a second later it grows in.
    ShowWithCallback([this] {
        treasureHunt->StartCharacterMove();
        TweenScale(showResultButton->GetNode(), {1, 1}, 0.3f).Delay(0.5f).Ease(Ease::InOutQuad);
    });
}

void UITreasureHuntContent::UpdateContents(TreasureHuntContent::Counts counts) {
    GetCoinCount->SetText(std::to_string(counts.coins));
    RestWalkCount->SetText(Format("{0} / {1}", {counts.steps, counts.allSteps}));
    GetBoxCount->SetText(std::to_string(counts.boxes));
}

void UITreasureHuntContent::HideSkip() {
    // The tween that lets the button grow may still be waiting or running. If it were not ended
    // first, it would bring the button back.
    engine::theTweens.Kill(showResultButton->GetNode());
    showResultButton->GetNode().SetScale(0);
}

void UITreasureHuntContent::OnClickShowResult() {
    HideSkip();
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    treasureHunt->OnShowResult();
}

Task UITreasureHuntContent::CorShowResult(std::vector<RewardItemInfo> boxResults) {
    co_await Seconds(3);
    UIControl::Open_ItemListTreasureHuntResult(std::move(boxResults), Bound(this, [this] { Close(); }));
}

void UITreasureHuntContent::Close() {
    // The choice of walkers is opened again only where the map is there to return to; without it
    // the window just closes.
    CloseWithCallback([] {
        auto* map = Memory::Instance().UIScenes.GetContains<UIVezezuMap>();
        if (!map) return;
        map->SetTreasureHuntNewLabel();
        UIControl::Open_TreasureHunt();
    });
}

// Undoes what Show began: the hunt's assets are unloaded and the main music takes over from that
// of the exploration.
void UITreasureHuntContent::OnClose() {
    HideSkip();
    treasureHunt->UnLoadAsset();
    SoundSystem::Instance().PlayBGM_ResumeMain();
    UIBasePanel::OnClose();
}
