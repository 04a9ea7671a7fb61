#pragma once
#include "core/Game.h"
#include "net/Form.h"
#include "net/HttpRequester.h"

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
};
