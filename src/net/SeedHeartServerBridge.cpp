#include "net/SeedHeartServerBridge.h"

#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/SeedHeart.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

SeedHeartServerBridge& ServerBridges::seedHeart = bridge<SeedHeartServerBridge>;

static SeedHeartPoint& Hearts() { return Memory::Instance().SeedHearts; }

void SeedHeartServerBridge::GetSeedHeartList(Action callback, bool forceUpdate) {
    if (!forceUpdate && ServerClock::Now() < Hearts().RefreshDatetime) {
        Log("the seeds' hearts are still fresh");
        if (callback) callback();
        return;
    }
    Requester().RequestForStructured<response_GetSeedScore>(
        Pages::ajax_GetSeedScore, OfPlayer(), [callback](response_GetSeedScore& reply) {
            if (reply.ReasonsForError == ErrorNumber::Success) {
                for (const auto& seed : reply.scorelist_Mine) Hearts().SetSeedPointMine(seed.ID, seed.Score);
                for (const auto& seed : reply.scorelist_Total) Hearts().SetSeedPointTotal(seed.ID, seed.Score);
            }
            const std::string minutes = Setting("seed_heart_refresh_time", "60");
            Hearts().RefreshDatetime = ServerClock::Now().AddSeconds(QorExtensions::ToDouble(minutes) * 60);
            GameSystem::Instance().seedHeart->SaveSeedHeartData();
            if (callback) callback();
        });
}

void SeedHeartServerBridge::RegistSeedHeartScore(const std::string& seedID, const std::string& heartPoint,
                                                 Action callback) {
    Form form = OfPlayer();
    form("seed_id", seedID)("score", heartPoint);
    Log(Format("Set Seed Score : ID={0} Point={1}", {seedID, heartPoint}));
    // Kept at once, so that a screen that shows the seed meanwhile goes on from the new score.
    const int id = QorExtensions::ToInt(seedID), score = QorExtensions::ToInt(heartPoint);
    const int before = Hearts().GetSeedPointMine(id), total = Hearts().GetSeedPointTotal(id);
    Hearts().SetSeedPointMine(id, score);
    Hearts().SetSeedPointTotal(id, total + score - before);
    Requester().RequestForStructured<response_RegistSeedScore>(
        Pages::ajax_RegistSeedScore, std::move(form), [=](response_RegistSeedScore& reply) {
            const bool taken = reply.ReasonsForError == ErrorNumber::Success;
            if (Hearts().GetSeedPointMine(id) == score) { // else he has given more since, and their answer counts
                Hearts().SetSeedPointMine(id, taken ? reply.SeedScore : before);
                Hearts().SetSeedPointTotal(id, taken ? reply.SeedTotalScore : total);
            }
            if (!taken) Log(Format("the score was not taken: {0}", {reply.ReasonsForError}));
            if (callback) callback();
        });
}
