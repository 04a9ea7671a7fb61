#pragma once
#include "core/ConfirmData.h"
#include "core/Game.h"
#include "net/HttpRequester.h"
#include "wire/Form.h"

// A bridge turns one side of the game (seeds, mail, friends...) into requests: it builds the form, sends it, writes
// what the server confirms into Memory and calls back whoever asked. Callbacks travel with their request, so that each
// caller hears of his own, exactly once; they may be empty. Bridges live as long as the program: bind callbacks that
// touch a component.
//
// Who shows and closes the loading cover differs from operation to operation; each says so.
class ServerBridge {
public:
    virtual ~ServerBridge() = default;
    // A refusal that has no words of its own. Here it is only logged; most bridges also tell the player.
    virtual void Fail_Connect(int result, const std::string& message);

protected:
    static HttpRequester& Requester();
    // What most bridges do in Fail_Connect: the cover goes, and a box says that the server could not be reached.
    static void ShowFailure();
    // The box alone, where the cover belongs to the caller.
    static void ShowFailureBox();
    // Fail_Connect, then the caller's own way to hear of it.
    void Refuse(int result, const Action& onFailed, const std::string& message = "error");
    // The result code of a reply that is read by hand; 0 also where it has none.
    static int ResultOf(const engine::XmlDocument& reply);
    // Adds a price under the keys for coins and for stars, the other being "0"; one in neither currency adds nothing.
    static void AddPrice(Form& form, const ConfirmMoneyData& price, const char* coinKey, const char* starKey);
    // Take from what the player has what the server says was paid; item 0 is none.
    static void TakePrice(int coins, int stars);
    static void TakeItem(int id, int count);
};
