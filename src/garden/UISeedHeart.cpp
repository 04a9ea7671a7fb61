/*
 * Shows the player's rating of a seed and lets him change it. A touch alters only myHeartPoint and
 * the display; ApplySeedheartPoint sends the value, and only if it differs from prevHeartPoint,
 * which was last read from the records or last handed over for sending. So several touches make
 * one message, and an owner must call it before showing another seed here.
 */
#include "garden/UISeedHeart.h"

#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/SeedHeart.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/text/Numbers.h"
#include "garden/EffectControl.h"
#include "garden/Words.h"
#include "net/SeedHeartServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/UIControl.h"

template class engine::Kind<UISeedHeart>;

static SeedHeartPoint& Hearts() { return Memory::Instance().SeedHearts; }

void UISeedHeart::Fields(FieldList& f) { f("heartButton", button)("heartIcon", myHeartIcon)("heartTotal", text_label); }

void UISeedHeart::Created() {
    button->OnClick([this] { OnClickSetHeart(); });
}

void UISeedHeart::Show(const DataRow& seed) {
    seedItemID = seed.Int("item_id");
    maxHeartPoint = engine::ParseInt(Setting("seed_heart_max", "5")).value_or(5);
    // Both values start from the record, so nothing counts as changed before a touch.
    SetMyHeartPoint(prevHeartPoint = Hearts().GetSeedPointMine(seedItemID));
    GetNode().SetActive(seed["use_heart"] == "TRUE" && Tables().SettingLoad_BoolType("seed_heart_use"));
}

void UISeedHeart::SetMyHeartPoint(int point) {
    myHeartPoint = point;
    myHeartIcon->SetSprite(Icon(SeedHeart::GetHeartIconSpriteLarge(point)));
    // The recorded total is corrected only by what differs from the recorded own hearts: with 2
    // recorded, 4 now and a total of 100, the label says 102.
    const int change = point - Hearts().GetSeedPointMine(seedItemID);
    text_label->SetText(std::to_string(Hearts().GetSeedPointTotal(seedItemID) + change));
}

void UISeedHeart::OnClickSetHeart() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Bubble_Pop);
    Node& heart = myHeartIcon->GetNode();
    // A touch may come while the heart is still swelling; without stopping and resetting it, the
    // new tween would start from a size in between.
    engine::theTweens.Kill(heart);
    heart.SetScale(Vec2{1, 1});
    engine::TweenScale(heart, {1.5f, 1.5f}, 0.15f).Loops(2);

    if (myHeartPoint < maxHeartPoint) {
        SetMyHeartPoint(myHeartPoint + 1);
        EffectControl::Instance().Fx_PointNumber(Format("+{0}", {myHeartPoint}), heart);
        return;
    }
    const std::string question = Text(Words::AskForHeartsBack), yes = Text(Words::OK);
    UIControl::Confirm(question, yes, Bound(this, [this](bool confirmed) {
                           if (!confirmed) return;
                           EffectControl::Instance().Fx_PointNumber(Format("-{0}", {maxHeartPoint}),
                                                                    myHeartIcon->GetNode());
                           SetMyHeartPoint(0);
                       }));
}

void UISeedHeart::ApplySeedheartPoint(const Action& callback) {
    // exchange notes the new value and returns the old: with 2 before and 4 now, 4 is sent, and a
    // second call finds 4 on both sides and sends nothing.
    if (myHeartPoint == std::exchange(prevHeartPoint, myHeartPoint)) {
        if (callback) callback();
        return;
    }
    ServerBridges::seedHeart.RegistSeedHeartScore(std::to_string(seedItemID), std::to_string(myHeartPoint), callback);
}
