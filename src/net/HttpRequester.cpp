#include "net/HttpRequester.h"

#include "core/Cover.h"
#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "core/Words.h"
#include "engine/net/Http.h"
#include "net/ServerTime.h"
#include "net/Words.h"
#include "wire/Pages.h"

namespace {

constexpr float secondsForRecord = 20, secondsForOthers = 10;
constexpr int attemptsWithPlayer = 4, attemptsForResult = 3;
constexpr float longestPause = 60;
constexpr int openElsewhere = ErrorNumber::IsExistAccountFromUUID; // the garden is there; the device's key is old

// Whose answers replace what the game has counted, or all that grows.
bool AsksForTotals(std::string_view page) {
    static constexpr std::array pages = {Pages::ajax_GetCurrency, Pages::ajax_GetInventoryValue,
                                         Pages::ajax_GetUserData_v3, Pages::ajax_ReduceTime_v2,
                                         Pages::ajax_QuestGetInfo};
    return std::ranges::find(pages, page) != pages.end();
}

// Questions, known by their names, and what a quest has come to.
bool LeavesPurse(std::string_view page) { return page.starts_with("ajax_Get") || page == Pages::ajax_QuestUpdateValue; }

// By these words a price names the balances that it is taken from; it is refused when the server has others.
constexpr std::pair<const char*, int UserData::*> purse[] = {{"current_money", &UserData::userCoin},
                                                             {"current_star", &UserData::userStar},
                                                             {"Money", &UserData::userCoin},
                                                             {"Star", &UserData::userStar}};

bool NamesPurse(const Form& form) {
    return std::ranges::any_of(purse, [&](const auto& each) { return form.Has(each.first); });
}

void NamePurse(Form& form) {
    for (const auto& [word, balance] : purse)
        if (form.Has(word)) form(word, Memory::Instance().UserData.*balance);
}

// A question, and what changes its answer. Of those that are asked while the player goes on.
constexpr std::pair<std::string_view, std::string_view> changes[] = {
    {Pages::ajax_GetRunningExploreState_v2, Pages::ajax_StartExploreV3},
    {Pages::ajax_GetRunningExploreState_v2, Pages::ajax_CancelExplore_v2},
    {Pages::ajax_GetRunningExploreState_v2, Pages::ajax_CompleteExplore},
    {Pages::ajax_GetRunningExploreState_v2, Pages::ajax_ReduceVezezuWithItem},
    {Pages::ajax_GetRunningExploreState_v2, Pages::ajax_ReduceVezezuWithAds},
    {Pages::ajax_GetLoginRewardState, Pages::ajax_AcquireLoginReward},
    {Pages::ajax_GetStateEventLoginReward, Pages::ajax_ReceiveEventLoginReward},
    {Pages::ajax_GetStateNewbieLoginReward, Pages::ajax_ReceiveNewbieLoginReward},
    {Pages::ajax_GetEventEnableList, Pages::ajax_ChangeCoolTimeForEvent},
    {Pages::ajax_GetEventEnableList, Pages::ajax_StartExploreV3},
    {Pages::ajax_GetMailCount_v2, Pages::ajax_RecvMail},
    {Pages::ajax_GetSeedScore, Pages::ajax_RegistSeedScore}};

bool Changes(std::string_view page, std::string_view question) {
    return std::ranges::find(changes, std::pair(question, page)) != std::end(changes);
}

int ResultOf(const engine::XmlDocument& reply) { return engine::FindElement(*reply, "result").text().as_int(); }

const std::string& WireKey() { return PublicManager::configData.Keys.encripy_string; }

} // namespace

void HttpRequester::RequestForm(const char* page, Form form, delegate_RecProc onSuccess, Refused onRefused) {
    Reader read = [done = std::move(onSuccess),
                   refused = std::move(onRefused)](const engine::XmlDocument& reply) -> Action {
        const int result = ResultOf(reply);
        if (result && refused) return [refused, result] { refused(result); };
        return [done, reply] {
            if (done) done(reply);
        };
    };
    Send({.kind = Kind::Raw, .page = page, .form = std::move(form), .read = std::move(read)});
}

void HttpRequester::RequestNoneData(const char* page, Form form, ResultError onResult) {
    Reader read = [onResult](const engine::XmlDocument& reply) {
        int result = 0;
        if (!engine::FindElement(*reply, "result") || !Get(result, reply, "result"))
            throw Failure{ERROR_CODE::PARAMETER_ERROR_NO_RESULT, "cannot found 'result' parameter"};
        return Action([onResult, result] { onResult(result, ""); });
    };
    Send({.kind = Kind::ResultOnly,
          .page = page,
          .form = std::move(form),
          .read = std::move(read),
          .onResult = std::move(onResult)});
}

pugi::xml_node HttpRequester::Element(const engine::XmlDocument& document, std::string_view name) {
    pugi::xml_node element = engine::FindElement(*document, name);
    if (!element) throw RecordError("no element " + std::string(name));
    return element;
}

void HttpRequester::Send(Request request) {
    for (const RequestPtr& before : underWay) before->isOutdated |= Changes(request.page, before->page);
    underWay.push_back(std::make_shared<Request>(std::move(request)));
    Start(Run(underWay.back()));
}

bool HttpRequester::MustWait(const Request& request) const {
    if (request.page == Pages::ajax_GetServerTime) return false; // those before it may wait for the time
    const bool forTotals = AsksForTotals(request.page);
    // Of a seed's hearts the last count is the one that stays.
    const bool goesByChanges = NamesPurse(request.form) || request.page == Pages::ajax_RegistSeedScore;
    for (const RequestPtr& before : underWay) {
        if (before.get() == &request) return false;
        if (forTotals || AsksForTotals(before->page) || Changes(before->page, request.page)) return true;
        if (goesByChanges && !LeavesPurse(before->page)) return true;
    }
    return false;
}

Task HttpRequester::Run(RequestPtr request) {
    while (MustWait(*request)) co_await NextFrame();
    NamePurse(request->form);
    const float limit = request->kind == Kind::Structured ? secondsForRecord : secondsForOthers;
    engine::HttpReply reply;
    bool answered = false;
    const char* language = Memory::Instance().GetLandPath() == "eng" ? "en" : "ko";
    engine::HttpRequest message{
        .url = Memory::Instance().connectURL(request->page),
        .body = Wire::RequestBody(request->form, WireKey()),
        .contentType = Wire::contentType,
        .headers = {
            {Wire::requestId, request->id}, {Wire::language, language}, {Wire::tables, Setting("Version_contents")}}};
    const std::optional<DateTime> now = PublicManager::Instance().serverClock->Latest();
    if (now && request->page != Pages::ajax_GetServerTime)
        message.headers.emplace_back(Wire::waitsUntil, now->AddSeconds(limit).ToXml());
    const double sentAt = theClock.Seconds();
    engine::HttpTransfer transfer = engine::theHttp.Send(std::move(message), [&](engine::HttpReply& received) {
        reply = std::move(received);
        answered = true;
    });
    float waited = 0;
    while (!answered && waited < limit) {
        waited += theClock.Delta();
        co_await EndOfFrame();
    }
    transfer.Abort();
    if (reply.status == Wire::tooLate) {
        SendInTime(request);
        co_return;
    }

    askedAt = sentAt;
    Action then;
    std::optional<Failure> failure;
    if (!answered) {
        failure = {ERROR_CODE::TIME_OUT, "Network error, Connection timed out"};
    } else if (!reply.ok) {
        failure = {ERROR_CODE::REQUESTER_ERROR, reply.error};
    } else {
        try {
            std::string text = Wire::XOR_ShakeWithSringKey(Wire::ToUtf8(reply.body, reply.charset), WireKey());
            if (text.empty() && request->kind == Kind::Raw)
                throw Failure{ERROR_CODE::XML_PARSE_ERROR, "Decrypted data is empty"};
            std::string fault;
            engine::XmlDocument document = engine::ParseXml(text, &fault);
            if (!document) throw Failure{ERROR_CODE::EXCEPTION, fault};
            if (ResultOf(document) == openElsewhere)
                then = [this] { TellOpenElsewhere(); };
            else
                then = request->read(document);
        } catch (const Failure& found) {
            failure = found;
        } catch (const std::exception& error) {
            failure = {ERROR_CODE::EXCEPTION, error.what()};
        }
    }
    if (failure) {
        Fail(request, *failure);
        co_return;
    }
    if (request->isOutdated) {
        AskAnew(request);
        co_return;
    }
    underWay.remove(request);
    const Unasked same(request->unasked);
    then();
}

// The server answered within the request's time; all the rest has passed since.
int64_t HttpRequester::SecondsSleptOver() const {
    return std::max<int64_t>(0, std::llround(theClock.Seconds() - askedAt - secondsForRecord));
}

void HttpRequester::AskAnew(const RequestPtr& request) {
    underWay.splice(underWay.end(), underWay, std::ranges::find(underWay, request));
    request->isOutdated = false;
    request->id = Wire::NewRequestId();
    Start(Run(request));
}

// The device has slept on the way, or one of the two clocks was set.
void HttpRequester::SendInTime(const RequestPtr& request) {
    const Unasked same(request->unasked);
    SyncServerTime([this, request](bool ok, const DateTime&) {
        if (ok) return void(Start(Run(request)));
        Fail(request, {ERROR_CODE::REQUESTER_ERROR, "The server's time is not known"});
    });
}

void HttpRequester::SendAgain(RequestPtr request) {
    ++request->attempt;
    Start(Run(std::move(request)));
}

bool HttpRequester::PlayerWaits() const {
    return Cover::IsUp() || std::ranges::any_of(underWay, [](const RequestPtr& each) { return !each->unasked; });
}

Task HttpRequester::SendAgainLater(RequestPtr request) {
    for (float waited = 0; waited < request->pause && !PlayerWaits(); waited += theClock.Delta()) co_await NextFrame();
    request->pause = std::min(2 * request->pause, longestPause);
    Start(Run(std::move(request)));
}

void HttpRequester::Fail(RequestPtr request, Failure failure) {
    if (request->kind == Kind::ResultOnly) {
        if (failure.code == ERROR_CODE::TIME_OUT && request->attempt < attemptsForResult)
            return SendAgain(std::move(request));
        if (failure.code == ERROR_CODE::TIME_OUT) failure.message = "WWW Error";
        if (failure.code == ERROR_CODE::REQUESTER_ERROR) failure.message = "WWW error";
        if (failure.code == ERROR_CODE::EXCEPTION) failure.code = ERROR_CODE::STRUCTURE_ERROR;
        underWay.remove(request);
        return request->onResult(Number(failure.code), failure.message);
    }
    if (request->unasked && !PlayerWaits()) return void(Start(SendAgainLater(std::move(request))));
    request->unasked = false;
    TapjoyManager::Instance().Error_Tracking(Format("{0}, {1}", {NameOf(failure.code), failure.message}));
    waitingForPlayer.push_back(std::move(request));
    if (!isAsking) Ask(failure);
}

void HttpRequester::Ask(const Failure& failure) {
    isAsking = true;
    const bool tooOften = std::ranges::any_of(
        waitingForPlayer, [](const RequestPtr& request) { return request->attempt > attemptsWithPlayer; });
    Dialogs::AskAboutLine(Format(Text(Words::ConnectionLost, "{0}"), {Number(failure.code)}),
                          Text(tooOften ? Words::Restart : Words::TryAgain),
                          Bound(this, [this, tooOften] { tooOften ? Dialogs::RestartGame() : SendAllAgain(); }));
}

void HttpRequester::SendAllAgain() {
    isAsking = false;
    for (const RequestPtr& each : std::exchange(waitingForPlayer, {})) SendAgain(each);
}

void HttpRequester::TellOpenElsewhere() {
    if (std::exchange(wantsLogin, true)) return;
    // The keys are worth nothing any more; by his code the player is known when he signs in again.
    Memory& memory = Memory::Instance();
    memory.uuid.clear();
    memory.userkey.clear();
    memory.UserData.accountType = AccountType::GUEST;
    for (const char* key : {SaveKeyName::USER_UUID, SaveKeyName::USER_USERKEY})
        MainSystem::Instance().DeleteLocal_String(key);
    Save::Now();
    isAsking = true; // no question about the line takes its place
    Dialogs::AskAboutLine(Text(Words::OpenOnAnotherDevice), Text(Words::LogIn), [] { Dialogs::RestartGame(); });
}

void HttpRequester::SceneLoaded(const std::string& name) {
    if (name != "5_restart") return;
    engine::theTasks.StopAll(*this);
    underWay.clear();
    waitingForPlayer.clear();
    isAsking = false;
}
