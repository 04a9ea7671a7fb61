#pragma once
#include <list>

#include "core/Game.h"
#include "core/Unasked.h"
#include "engine/store/Xml.h"
#include "wire/Form.h"
#include "wire/GlobalConsts.h"
#include "wire/Record.h"
#include "wire/Wire.h"

// The game's one way to the game server. Each request is answered to its own caller, once, whatever else is under way.
//
// Callers of typed and raw requests hear of success only: when the way fails, the player is asked whether to try again,
// and after five failures the game restarts. What the game asks on its own (see Unasked) it sends again in silence,
// until the player waits for something: then he is asked for all. What the server refuses is a success here: its record
// says so.
//
// However slow the line is, the requester settles this for all:
//
// Questions for totals (balances, counts, quests) wait until all that was sent before them is answered, and what comes
// after waits for them: nothing is counted twice. Prices that name the player's balances wait for whatever may change
// them, and name those that he has then. A question whose answer the player has changed meanwhile is asked again, and
// its caller hears the new answer only.
//
// Each attempt says until when it waits: what reaches the server later is not done.
//
// When the garden was opened on another device, the player is told, and no caller hears of it.
class HttpRequester : public Component {
public:
    template <class Record>
    using ResultSuccess = std::function<void(Record& reply)>;
    using ResultError = std::function<void(int result, std::string message)>;
    using delegate_RecProc = std::function<void(const engine::XmlDocument& reply)>;
    // Gets the code of a reply that says no; `onSuccess` then hears of the others only.
    using Refused = std::function<void(int result)>;

    // For a reply that holds the record. `page` is one of Pages.
    template <class Record>
    void RequestForStructured(const char* page, Form form, ResultSuccess<Record> onSuccess, Refused onRefused = {}) {
        Reader read = [this, done = std::move(onSuccess),
                       refused = std::move(onRefused)](const engine::XmlDocument& reply) -> Action {
            auto record = std::make_shared<Record>();
            const int result = ReadReply(reply, *record);
            RecordClock sleep(SecondsSleptOver());
            record->Fields(sleep);
            if (result && refused) return [refused, result] { refused(result); };
            return [done, record] {
                if (done) done(*record);
            };
        };
        Send({.page = page, .form = std::move(form), .read = std::move(read)});
    }
    // For a reply that the caller reads himself.
    void RequestForm(const char* page, Form form, delegate_RecProc onSuccess, Refused onRefused = {});
    // For the result code alone. Failures come as negative ERROR_CODEs; nothing is shown to the player.
    void RequestNoneData(const char* page, Form form, ResultError onResult);

    // Reads the element of that name, wherever it stands. False when it holds no such value; raises RecordError when
    // there is none or its text is wrong.
    template <class T>
    static bool Get(T& result, const engine::XmlDocument& document, std::string_view elementName) {
        T read{};
        if (!RecordReader::Read(Element(document, elementName), read)) return false;
        result = std::move(read);
        return true;
    }

    // For a caller that hears his answer: when it was asked for, by the last attempt, in seconds of the game's clock.
    double AskedAt() const { return askedAt; }
    // And how long the device has slept over it: the seconds in it went on. Those of a record are set right before he
    // hears of them.
    int64_t SecondsSleptOver() const;
    // All that was sent is answered.
    bool IsIdle() const { return underWay.empty(); }

    // A restart lets go of all requests: the player's state is read anew, and answers from before have no place in it.
    void SceneLoaded(const std::string& name) override;

    // The garden is open on another device, and the player wants it back: the title offers the way.
    static inline bool wantsLogin = false;

private:
    // Why a reply is of no use.
    struct Failure {
        ERROR_CODE code;
        std::string message;
    };
    // How failures are met, and how long an answer may take.
    enum class Kind { Structured, Raw, ResultOnly };
    // Reads the reply (raises Failure or RecordError) and gives what is then to be done.
    using Reader = std::function<Action(const engine::XmlDocument&)>;
    // One request through all its attempts.
    struct Request {
        Kind kind = Kind::Structured;
        std::string page;
        Form form;
        std::string id = Wire::NewRequestId();
        Reader read;
        ResultError onResult; // of requests for the code alone
        bool unasked = Unasked::IsOn();
        float pause = 5;         // before it is sent again unasked, in seconds
        bool isOutdated = false; // the player has changed what it asks for
        int attempt = 1;
    };
    using RequestPtr = std::shared_ptr<Request>;

    template <class Record>
    static int ReadReply(const engine::XmlDocument& reply, Record& record) {
        int result = 0;
        if (!Get(result, reply, "result"))
            throw Failure{ERROR_CODE::PARAMETER_ERROR_NO_RESULT, "cannot found 'result' parameter"};
        std::string name(engine::TypeName<Record>());
        if (!Get(record, reply, name))
            throw Failure{ERROR_CODE::STRUCTURE_ERROR, "cannot found " + name + " parameter"};
        return result;
    }
    static pugi::xml_node Element(const engine::XmlDocument& document, std::string_view name);

    void Send(Request request);
    Task Run(RequestPtr request);
    bool MustWait(const Request& request) const;
    bool PlayerWaits() const;
    void SendAgain(RequestPtr request);
    void AskAnew(const RequestPtr& request);
    void SendInTime(const RequestPtr& request);
    Task SendAgainLater(RequestPtr request);
    void Fail(RequestPtr request, Failure failure);
    void Ask(const Failure& failure);
    void SendAllAgain();
    void TellOpenElsewhere();

    std::list<RequestPtr> underWay;         // all that are not answered, in their order
    std::list<RequestPtr> waitingForPlayer; // of these: one question for all
    bool isAsking = false;
    double askedAt = 0;
};
