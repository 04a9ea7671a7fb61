#include "net/HttpRequester.h"

#include "core/Dialogs.h"
#include "core/Memory.h"
#include "core/PartOf.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "engine/net/Http.h"
#include "engine/text/Utf.h"

namespace {

const PartOf<PublicManager, HttpRequester> part(&PublicManager::m_HttpRequester);

constexpr float secondsForRecord = 20, secondsForOthers = 10;
constexpr int attemptsWithPlayer = 4, attemptsAlone = 9, attemptsForResult = 3;
constexpr float pauseBetweenAttempts = 5;
constexpr size_t shownMessage = 50;
constexpr const char* failureText =
    "Error:[{0}]\n\n[{1}]\n\n서버 연결에 문제가 있습니다.\n일시적인 문제일 경우 재접속 후 재시도 해주세요.\n"
    "동시에 여러 기기에서 플레이할 수 없습니다.";

const std::string& WireKey() { return PublicManager::configData.Keys.encripy_string; }

} // namespace

void HttpRequester::RequestForm(const char* page, Form form, delegate_RecProc onSuccess) {
    Reader read = [done = std::move(onSuccess)](const engine::XmlDocument& reply) {
        return Action([done, reply] { done(reply); });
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

Task HttpRequester::Run(RequestPtr request) {
    engine::HttpReply reply;
    bool answered = false;
    const char* language = Memory::Instance().GetLandPath() == "eng" ? "en" : "ko";
    engine::HttpRequest message{.url = Memory::Instance().connectURL(request->page),
                                .body = Wire::RequestBody(request->form, WireKey()),
                                .contentType = Wire::contentType,
                                .headers = {{Wire::requestId, request->id}, {Wire::language, language}}};
    engine::HttpTransfer transfer = engine::theHttp.Send(std::move(message), [&](engine::HttpReply& received) {
        reply = std::move(received);
        answered = true;
    });
    const float limit = request->kind == Kind::Structured ? secondsForRecord : secondsForOthers;
    float waited = 0;
    while (!answered && waited < limit) {
        waited += theClock.Delta();
        co_await EndOfFrame();
    }
    transfer.Abort();

    Action then;
    std::optional<Failure> failure;
    if (waited >= limit) {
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
            then = request->read(document);
        } catch (const Failure& found) {
            failure = found;
        } catch (const std::exception& error) {
            failure = {ERROR_CODE::EXCEPTION, error.what()};
        }
    }
    if (failure)
        Fail(request, *failure);
    else
        then();
}

void HttpRequester::SendAgain(RequestPtr request) {
    if (request->coverWasUp) Dialogs::ShowLoading();
    ++request->attempt;
    Start(Run(std::move(request)));
}

Task HttpRequester::SendAgainLater(RequestPtr request) {
    co_await Seconds(pauseBetweenAttempts);
    request->coverWasUp = false; // it is up already, or somebody has closed it meanwhile
    SendAgain(std::move(request));
}

void HttpRequester::Fail(RequestPtr request, Failure failure) {
    if (request->kind == Kind::ResultOnly) {
        if (failure.code == ERROR_CODE::TIME_OUT && request->attempt < attemptsForResult)
            return SendAgain(std::move(request));
        if (failure.code == ERROR_CODE::TIME_OUT) failure.message = "WWW Error";
        if (failure.code == ERROR_CODE::REQUESTER_ERROR) failure.message = "WWW error";
        if (failure.code == ERROR_CODE::EXCEPTION) failure.code = ERROR_CODE::STRUCTURE_ERROR;
        return request->onResult(Number(failure.code), failure.message);
    }
    request->coverWasUp = Dialogs::IsShowLoadingUI;
    if (request->autoRetry && request->attempt <= attemptsAlone) {
        Start(SendAgainLater(std::move(request)));
        return;
    }
    Dialogs::CloseLoading();
    TapjoyManager::Instance().Error_Tracking(Format("{0}, {1}", {NameOf(failure.code), failure.message}));
    mustRestart = mustRestart || request->autoRetry || request->attempt > attemptsWithPlayer;
    waitingForPlayer.push_back(request);
    Ask(*request, failure);
}

void HttpRequester::Ask(const Request& request, const Failure& failure) {
    const std::string text =
        Format(Text(9998, failureText), {Number(failure.code), engine::FirstUtf16Units(failure.message, shownMessage)});
    if (mustRestart) {
        Dialogs::MessageBox(SoundIndex::Alert, text, Text(157), Action(), AlertType::Restart, "");
        return;
    }
    auto sendAll = [this] {
        for (const RequestPtr& each : std::exchange(waitingForPlayer, {})) SendAgain(each);
    };
    if (request.kind == Kind::Structured) {
        Dialogs::MessageBox(SoundIndex::Alert, text, Text(623), Action(Bound(this, sendAll)), AlertType::Default, "");
        return;
    }
    Dialogs::ConfirmTypeTwoBtn(text, Text(623), Text(157), Bound(this, [this, sendAll](ConfirmList answer) {
                                   if (answer == ConfirmList::Result1) return sendAll();
                                   Dialogs::ShowLoading();
                                   Dialogs::RestartGame();
                               }));
}

// A restart lets go of what still waits: its callers are gone.
void HttpRequester::SceneLoaded(const std::string& name) {
    if (name != "5_restart") return;
    waitingForPlayer.clear();
    mustRestart = false;
}
