/*
 * Sends one fixed request as soon as its node starts and logs each number of the reply.
 */
#include "startup/reset_cooltime_sample.h"

#include "core/PublicManager.h"
#include "net/Forms.h"
#include "net/HttpRequester.h"
#include "wire/Pages.h"
#include "wire/records/CooltimeRecords.h"

template class engine::Kind<reset_cooltime_sample>;

namespace {

// Takes the place of a field reader: reply.Fields calls it with each name and value. It returns
// itself so that the calls can be chained, and it accepts only what converts to a 32-bit integer.
struct LogNumbers {
    LogNumbers& operator()(const char* name, int32_t value) {
        Log(Format("{0}: {1}", {name, value}));
        return *this;
    }
};

} // namespace

void reset_cooltime_sample::Started() {
    Log("리셋 쿨타임 테스트...");
    Form form = OfPlayer();
    form("id", Number(CooltimeType::temp2))("item_id", 3)("end_time_scalar", 700);
    form("use_coin", 10000)("use_star", 20000)("use_inventory_item_id", 0)("use_inventory_item_count", 0);
    form("use_inventory_item_2_id", 0)("use_inventory_item_2_count", 0);
    PublicManager::Instance().m_HttpRequester->RequestForStructured<response_ResetCooltime>(
        Pages::ajax_ResetCooltime, std::move(form), [](response_ResetCooltime& reply) {
            LogNumbers log;
            reply.Fields(log);
        });
}
