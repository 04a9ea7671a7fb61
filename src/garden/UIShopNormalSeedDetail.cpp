#include "garden/UIShopNormalSeedDetail.h"

#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "core/SeedHeart.h"
#include "engine/text/Numbers.h"
#include "garden/Seed.h"
#include "garden/UIShopNormalSeedSlot.h"
#include "garden/UISpriteSystem.h"
#include "net/SeedHeartServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/SoundSystem.h"
#include "ui/UIControl.h"
#include "ui/UIGnarletIcon.h"
#include "ui/UIProbInfoButton.h"

static const Kind<UIShopNormalSeedDetail> kindOfPane("UIShopNormalSeedDetail");

namespace {

LocalDB& Tables() { return Memory::Instance().localDB; }
std::string Text(int id) { return Tables().TextLoad(id); }
SpritePtr Icon(const std::string& name) {
    const auto& atlas = Memory::Instance().IconAtlas;
    return atlas ? atlas->Find(name) : nullptr;
}

} // namespace

SeedActions SeedActions::For(SeedType kind, bool owned, bool growsHere, bool potWaits, int pot, bool purchaseOnly) {
    SeedActions can;
    const bool plants = owned && !growsHere && !purchaseOnly;
    switch (kind) {
    case SeedType::NormalSeed:
        can.buy = !owned, can.plant = plants;
        break;
    case SeedType::SideSeed:
        can.buy = !owned, can.side = plants;
        break;
    case SeedType::RandomSeed:
        can.random = pot != 0 && !potWaits;
        break;
    case SeedType::EventSeed:
        can.event = pot != 0;
        break;
    default:
        break;
    }
    return can;
}

void UIShopNormalSeedDetail::Fields(FieldList& f) {
    f("seedPanel", seedPanel)("noSeedPanel", noSeedPanel)("members", members)("gnarlets", gnarlets);
    f("complete", complete)("heart", heart)("actions", actions)("nameLabel", nameLabel)("descript1", descript1);
    f("descript2", descript2)("priceLabel", priceLabel)("buyLabel", buyLabel)("heartTotal", heartTotal)("icon", icon);
    f("grade", grade)("priceIcon", priceIcon)("heartIcon", heartIcon)("buyButton", buyButton);
    f("plantButton", plantButton)("plantAllButton", plantAllButton)("heartButton", heartButton);
    f("detailButton", detailButton)("gnarletScroll", gnarletScroll)("gnarletIcons", gnarletIcons);
    f("memberSlots", memberSlots)("probInfo", probInfo);
}

void UIShopNormalSeedDetail::Created() {
    auto touch = [] { SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch); };
    buyButton->OnClick([this, touch] {
        touch();
        if (kind == SeedType::RandomSeed)
            CurrentSeed->PlantSeed();
        else
            CurrentSeed->BuySeed();
    });
    plantButton->OnClick([this, touch] {
        touch();
        if (kind == SeedType::SideSeed)
            std::static_pointer_cast<SideSeed>(CurrentSeed)->OpenSideSeedPotSelect();
        else
            CurrentSeed->PlantSeed();
    });
    plantAllButton->OnClick([this] { CurrentSeed->PlantSeedAll(); });
    heartButton->OnClick([this] { OnClickSetHeart(); });
    detailButton->OnClick([this, touch] {
        touch();
        UIControl::Open_SeedDetail(CurrentSeedDB["item_id"]);
    });
}

void UIShopNormalSeedDetail::Update() {
    if (CurrentSeed) CurrentSeed->Update();
}

void UIShopNormalSeedDetail::Show(int pot, const std::string& seedIndex, bool purchaseOnly) {
    PotID = pot;
    PurchaseOnly = purchaseOnly;
    maxHeartPoint = engine::ParseInt(Tables().SettingLoad("seed_heart_max", "5")).value_or(5);
    prevHeartPoint = myHeartPoint = 0;
    seedPanel->SetActive(!seedIndex.empty());
    noSeedPanel->SetActive(seedIndex.empty());
    CurrentSeed.reset();
    if (seedIndex.empty()) return;
    const DataRow row = Tables().GetSeedById(seedIndex);
    const bool isEvent = MainSystem::GetSeedTypeFromDB(row["seed_type"]) == SeedType::EventSeed;
    CurrentSeed = Seed::Make(pot, seedIndex, isEvent, purchaseOnly);
    CurrentSeed->Set([this](SeedType shown) { ShowSeedInfo(shown); },
                     [this](double secondsLeft) { UpdateCooltimeDescript(secondsLeft); });
}

void UIShopNormalSeedDetail::ShowSeedInfo(SeedType shown) {
    kind = shown;
    const DataRow& seed = CurrentSeedDB = CurrentSeed->SeedDB();
    const std::string item = seed["item_id"];
    const double left = CurrentSeed->GetCTime();
    const auto timer = MainSystem::GetCoolTime(Memory::pot_id[static_cast<size_t>(PotID)]);
    const bool growsHere = timer && timer->seedType == SeedType::NormalSeed && timer->itemID == item;
    const auto can = SeedActions::For(kind, item != "0" && MainSystem::LoadSeedInven(item), growsHere, left > 0, PotID,
                                      PurchaseOnly);

    pays = can.buy || can.random;
    buyButton->GetNode().SetActive(pays);
    buyLabel->SetText(Text(can.buy ? 30 : 406));
    priceLabel->SetText(seed["buy_price"]);
    priceIcon->SetSprite(
        Icon(MainSystem::GetIconFromPriceType(Number(QorExtensions::ToCurrency(seed["buy_type"])), false)));
    plantButton->GetNode().SetActive(can.plant || can.event || can.side);
    plantAllButton->GetNode().SetActive(can.plant);

    nameLabel->SetText(MainSystem::ReplaceSeedNameGLB(seed["name"]));
    descript1->SetText(QorExtensions::ToReplaceNewline(seed["discript_1"]));
    const std::string growing = QorExtensions::ToReplaceNewline(seed["discript_2"]);
    descript2->SetText(kind == SeedType::EventSeed ? Format(Text(408), {growing}) : growing);
    if (kind == SeedType::RandomSeed) UpdateCooltimeDescript(left);
    icon->SetSprite(Icon(seed["sprite"]));
    const Cell badge = seed["seed_grade"];
    const bool hasGrade = kind != SeedType::RandomSeed && badge != "-" && badge != "0";
    grade->GetNode().SetActive(hasGrade || kind == SeedType::SideSeed);
    grade->SetSprite(UISpriteSystem::GetSeedGradeSprite(
        kind == SeedType::SideSeed ? SeedSpriteType::Side : SeedSpriteType::Normal, badge, false));

    const bool grows = item != "0";
    complete->SetActive(grows && Tables().GetGnarletListInSeed(item).isComplete);
    gnarlets->SetActive(grows);
    members->SetActive(seed["seed_type"] == "group");
    detailButton->GetNode().SetActive(grows);
    probInfo->GetNode().SetActive(!grows);
    if (!grows) {
        probInfo->probType = static_cast<UIProbInfoButton::ProbType>(seed.Int("id"));
        probInfo->Init();
    }
    if (grows) ShowGnarlets();
    if (seed["seed_type"] == "group") ShowMembers();
    ShowHeart();
}

void UIShopNormalSeedDetail::ShowMembers() {
    auto weight = [this](size_t i) { return CurrentSeedDB.Float("mid_prob_" + std::to_string(i + 1)); };
    const float all = weight(0) + weight(1) + weight(2);
    for (size_t i = 0; i < memberSlots.size(); ++i) {
        const DataRow member = Tables().GetSeedByItemID(CurrentSeedDB["mid_" + std::to_string(i + 1)]);
        memberSlots[i]->ShowMember(member, all > 0 ? static_cast<int>(std::nearbyint(weight(i) / all * 100)) : 0);
    }
}

void UIShopNormalSeedDetail::ShowGnarlets() {
    const auto& list = Tables().GetGnarletListInSeed(CurrentSeedDB["item_id"]).gnarList;
    for (size_t i = 0; i < gnarletIcons.size(); ++i) {
        UIGnarletIcon& slot = *gnarletIcons[i];
        slot.GetNode().SetActive(i < list.size());
        if (i >= list.size()) continue;
        const GnarletInfo& gnarlet = list[i];
        const bool met = MainSystem::GetGnarCount(gnarlet.gnarType, gnarlet.gnarID) > 0;
        slot.Init([type = gnarlet.gnarType, id = gnarlet.gnarID](int) { UIControl::Open_GnarletDetail(type, id); },
                  static_cast<int>(i), met);
        slot.SetData(gnarlet.gnarID, gnarlet.gnarType);
        if (met)
            slot.SetIcon(WebResourceType::GnarletIcon, gnarlet.gnarData["sprite"]);
        else
            slot.SetIcon(Icon(MainSystem::EmtryIcon(gnarlet.gnarType, false)));
    }
    gnarletScroll->SetOffset({});
}

void UIShopNormalSeedDetail::UpdateCooltimeDescript(double secondsLeft) {
    if (secondsLeft > 0) {
        const int left = static_cast<int>(secondsLeft);
        descript2->SetText(Format(Text(95), {left / 3600, left / 60 % 60, left % 60}));
        return;
    }
    descript2->SetText(QorExtensions::ToReplaceNewline(CurrentSeedDB["discript_2"]));
    if (!pays && PotID != 0) { // the pot has just become free
        pays = true;
        buyButton->GetNode().SetActive(true);
    }
}

// --- The player's rating

void UIShopNormalSeedDetail::ShowHeart() {
    const bool rated = CurrentSeedDB["use_heart"] == "TRUE" && Tables().SettingLoad_BoolType("seed_heart_use");
    heart->SetActive(rated);
    if (!rated) return;
    const SeedHeartPoint& points = GameSystem::Instance().seedHeart->seedHeartPoint;
    prevHeartPoint = points.GetSeedPointMine(CurrentSeedDB.Int("item_id"));
    total = points.GetSeedPointTotal(CurrentSeedDB.Int("item_id"));
    SetHeartPoint(prevHeartPoint);
}

void UIShopNormalSeedDetail::SetHeartPoint(int point) {
    myHeartPoint = point;
    heartIcon->SetSprite(Icon(SeedHeart::GetHeartIconSpriteLarge(point)));
    heartTotal->SetText(std::to_string(total));
}

void UIShopNormalSeedDetail::OnClickSetHeart() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Bubble_Pop);
    if (myHeartPoint < maxHeartPoint) {
        ++total;
        return SetHeartPoint(myHeartPoint + 1);
    }
    UIControl::Confirm(
        Text(655), Text(3), Bound(this, [this](bool confirmed) {
            if (!confirmed) return;
            total = GameSystem::Instance().seedHeart->seedHeartPoint.GetSeedPointTotal(CurrentSeedDB.Int("item_id"));
            SetHeartPoint(0);
        }));
}

void UIShopNormalSeedDetail::ApplySeedheartPoint() {
    if (myHeartPoint == prevHeartPoint) return;
    prevHeartPoint = myHeartPoint;
    const int item = CurrentSeedDB.Int("item_id");
    GameSystem::Instance().seedHeart->seedHeartPoint.SetSeedPointTotal(item, total);
    ServerBridges::seedHeart.RegistSeedHeartScore(std::to_string(item), std::to_string(myHeartPoint), {});
}
