#pragma once
#include "core/Game.h"
#include "net/Forms.h"
#include "net/HttpRequester.h"

// A bridge turns one side of the game (seeds, mail, friends...) into requests: it builds the form, sends it, writes
// what the server confirms into Memory and calls back whoever asked. Refusals it tells the player for all; what was
// achieved is shown by whoever asked. Callbacks travel with their request, so that each caller hears of his own,
// exactly once; they may be empty. Bridges live as long as the program: bind callbacks that touch a component.
//
// Who has the player wait says so by the callback (see Awaited): the loading cover is up until the request and all that
// follows from it is over, whatever came of it. Few operations do so themselves, for all their callers.
class ServerBridge {
public:
    virtual ~ServerBridge() = default;
    // A refusal that has no words of its own: a box says that it did not work.
    void Fail_Connect(int result, const std::string& message);

protected:
    // Nearly all requests go this way: the callback gets accepted replies only, and what is refused goes to Refuse.
    template <class Record>
    void Ask(const char* page, Form form, std::function<void(Record&)> callback, Action onFailed = {}) {
        Requester().RequestForStructured<Record>(page, std::move(form), std::move(callback),
                                                 ThenRefuse(std::move(onFailed)));
    }
    void Ask(const char* page, Form form, HttpRequester::delegate_RecProc callback, Action onFailed = {}) {
        Requester().RequestForm(page, std::move(form), std::move(callback), ThenRefuse(std::move(onFailed)));
    }
    // What the player has is read anew, for his other device was quicker; then he is told by Fail_Connect, and at last
    // the caller. Where only the balances were not what the server has, they are set right, and the player is told so.
    // Where there are newer tables, he asked by old ones: he is told to restart.
    void Refuse(int result, const Action& onFailed = {});
    // For refusals that only the caller hears of.
    static HttpRequester::Refused Quietly(Action onFailed) {
        return [onFailed = std::move(onFailed)](int) {
            if (onFailed) onFailed();
        };
    }
    // In the place of Ask, for a request whose refusal is met in another way, or whose reply says more than no.
    static HttpRequester& Requester();

    // Coins and stars as the server has them. It is asked when nothing else is under way, lest an answer be added to a
    // balance that holds it already.
    void SyncCurrency(Action callback, Action onFailed = {});

    // Take from what the player has what the server says was paid; item 0 is none.
    static void TakePrice(int coins, int stars);
    static void TakeItem(int id, int count);

private:
    HttpRequester::Refused ThenRefuse(Action onFailed) {
        return [this, onFailed = std::move(onFailed)](int result) { Refuse(result, onFailed); };
    }
};
