#include "Request.h"

#include "Secret.h"
#include "engine/text/Numbers.h"

namespace {
template <class T>
T Wanted(std::optional<T> value) {
    if (!value) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    return *value;
}

constexpr char between = '\x1f'; // the two languages of a text
} // namespace

std::string Request::Bilingual(std::string_view korean, std::string_view english) {
    return std::string(korean) + between + std::string(english);
}

std::string Request::Read(std::string_view text) const {
    const size_t at = text.find(between);
    if (at == text.npos) return std::string(text);
    return std::string(inEnglish ? text.substr(at + 1) : text.substr(0, at));
}

int64_t Request::Int64(std::string_view key) const { return Wanted(engine::ParseInt64(form[key])); }
int Request::Int(std::string_view key) const { return Wanted(engine::ParseInt(form[key])); }

int Request::Count(std::string_view key) const {
    int count = Int(key);
    if (count < 0) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    return count;
}

void Request::ExpectSameTables() const {
    if (!tables.empty() && tables != data.Setting("Version_contents")) throw Refusal{ErrorNumber::NEED_SYNC_SHOP};
}

void Request::Pay(int coins, int stars) {
    if (coins < 0 || stars < 0) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    if (coins > 0 || stars > 0) ExpectSameTables();
    auto differs = [&](const char* key, int balance) { return form.Has(key) && Int64(key) != balance; };
    if (differs("current_money", player.Coins()) || differs("current_star", player.Stars()))
        throw Refusal{ErrorNumber::NEED_SYNC_CURRENCY};
    player.Add(Owned::Currency, 1, -coins);
    player.Add(Owned::Currency, 2, -stars);
}

void Request::Pay(Owned kind, int id, int count) {
    if (count > 0) ExpectSameTables();
    player.Add(kind, id, -count);
}

Request::Price Request::PriceOf(std::string_view type, int value) {
    if (type == "1" || type == "coin") return {.coins = value};
    if (type == "2" || type == "star") return {.stars = value};
    if (value != 0) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    return {};
}

engine::DateTime Request::Date(int64_t seconds) {
    constexpr int64_t zone = 9 * 3600;
    return engine::DateTime(1970, 1, 1).AddSeconds(static_cast<double>(seconds + zone));
}

std::string Request::Hash(const std::string& secret) {
    std::string name = "new " + secret;
    if (auto done = slowWork.find(name); done != slowWork.end()) return done->second;
    throw SlowWork{name, [secret] { return Secret::Hash(secret); }};
}

bool Request::Matches(const std::string& secret, const std::string& hash) {
    std::string name = "check " + hash + ' ' + secret;
    if (auto done = slowWork.find(name); done != slowWork.end()) return !done->second.empty();
    throw SlowWork{name, [secret, hash] { return std::string(Secret::Matches(secret, hash) ? "yes" : ""); }};
}
