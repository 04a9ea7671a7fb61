#include "garden/GardenLadybugLogic.h"

#include "assets/ContentVersionChecker.h"
#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/TableRows.h"
#include "garden/GardenLadybug.h"
#include "rewards/GardenLadybugReward.h"

template class engine::Kind<GardenLadybugLogic>;

void GardenLadybugLogic::Fields(FieldList& f) {
    int type = Number(BugType);
    f("refArea", refArea)("theBug", theBug)("BugType", type)("resetPosition", resetPosition);
    BugType = static_cast<CooltimeType>(type);
}

void GardenLadybugLogic::Init() {
    theReward = theBug->GetNode().Get<GardenLadybugReward>();
    theBug->Init(Bound(this, &GardenLadybugLogic::OnClickBug), Bound(this, [this] { Start(OnKillBug()); }));
    theBug->Stop(resetPosition);
}

bool GardenLadybugLogic::SetLadyBugData() {
    const std::string id = GameSystem::Instance().badgeSkill->GetBugID(BugType);
    const DataRows found = Select(OptionalTableRows(DBNames::LADYBUG), "id", id);
    if (found.empty()) return false;
    getBugDB = found[0];
    delay_time = getBugDB.Float("delay_time");
    m_ShowProb = getBugDB.Int("prob") * 100;
    theBug->SetBugSkin(getBugDB["sprite"]);
    return true;
}

void GardenLadybugLogic::Play() {
    waiting.Stop();
    waiting = Start(Wait());
}

void GardenLadybugLogic::Stop() {
    waiting.Stop();
    theBug->Stop(resetPosition);
}

double GardenLadybugLogic::CheckCoolTime() const {
    const auto timer = MainSystem::GetCoolTime(BugType);
    return timer ? timer->endTime.SecondsSince(DateTime::UtcNow()) : 1; // without a timer it never is due
}

Task GardenLadybugLogic::Wait() {
    for (;;) {
        if (!SetLadyBugData()) {
            theBug->Stop(resetPosition);
            co_return;
        }
        co_await RealSeconds(std::max(1.f, delay_time));
        if (SetLadyBugData() && CheckCoolTime() < 0 && theRandom.Int(1, 9999) < m_ShowProb) break;
        theBug->HideBug();
    }
    theBug->SetPosWithShow(NextPosition());
    MovePosition();
}

Vec2 GardenLadybugLogic::NextPosition() const {
    const Vec2 half = refArea->Size() * 0.5f;
    return {theRandom.Float(60 - half.x, half.x - 60), theRandom.Float(260 - half.y, half.y - 180)};
}

void GardenLadybugLogic::MovePosition() {
    theBug->MoveTo(NextPosition(), Bound(this, &GardenLadybugLogic::OnCompleteMovePosition));
}

void GardenLadybugLogic::OnCompleteMovePosition() {
    if (BugType == CooltimeType::LadyBug_Big && theRandom.Int(1, 99) <= 49)
        theBug->MoveTo(resetPosition, Bound(this, &GardenLadybugLogic::Play));
    else
        MovePosition();
}

void GardenLadybugLogic::OnClickBug() {
    ContentVersionChecker::CheckContentVersion(Bound(this, [this](CheckResult) {
        theReward->GetReward(BugType, getBugDB, Bound(this, &GardenLadybugLogic::OnCompleteReward));
    }));
}

void GardenLadybugLogic::OnCompleteReward() {
    ContentVersionChecker::CheckContentVersion();
    theBug->KillBug();
}

Task GardenLadybugLogic::OnKillBug() {
    co_await Seconds(1);
    Play();
}
