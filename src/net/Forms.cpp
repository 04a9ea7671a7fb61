/*
 * Starts a form with the player's key and uuid from Memory, in either order, and writes prices
 * into forms.
 */
#include "net/Forms.h"

#include "core/Memory.h"

Form OfPlayer(const char* uuidWord) {
    Form form;
    form("user_key", Memory::Instance().userkey)(uuidWord, Memory::Instance().uuid);
    return form;
}

Form OfUuid(const char* word) {
    Form form;
    form(word, Memory::Instance().uuid)("user_key", Memory::Instance().userkey);
    return form;
}

void AddPrice(Form& form, const ConfirmMoneyData& price, const char* firstKey, const char* secondKey) {
    if (price.currencyType != CurrnecyType::Coin && price.currencyType != CurrnecyType::Star) return;
    // 30 stars under "use_star" and "use_money" become use_star=30 and use_money=0, so a page gets
    // both fields whichever currency pays.
    for (const std::string_view key : {firstKey, secondKey}) {
        const CurrnecyType wanted = key.ends_with("star") ? CurrnecyType::Star : CurrnecyType::Coin;
        form(std::string(key), wanted == price.currencyType ? price.currencyValue : 0);
    }
}
