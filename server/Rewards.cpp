#include "Rewards.h"

#include "core/data/QorExtensions.h"

RewardItemInfo Rewards::In(const DataRow& row, const char* type, const char* id, const char* count) {
    return {static_cast<RewardItemType>(row.Int(type)), row.Int(id), row.Int(count)};
}

RewardItemInfo Rewards::FromText(std::string_view text) { return QorExtensions::ToItemInfo(text); }

RewardItemInfo Rewards::Asked(const Request& request, const char* type, const char* id, const char* count) {
    return {static_cast<RewardItemType>(request.Int(type)), request.Int(id), request.Int(count)};
}

int Rewards::LeftToday(const Request& request) {
    const engine::DateTime now = request.Date();
    return static_cast<int>(now.Date().AddDays(1).SecondsSince(now));
}

bool Rewards::HasPass(const Request& request, int pass, int ago) {
    return std::ranges::any_of(request.data.Rows(DBNames::VIP), [&](const DataRow& row) {
        const std::string id = row["id"];
        return (pass == 0 || row.Int("id") == pass) && request.player.Int("pass_end_" + id) > request.now - ago;
    });
}
