#include "Server.h"

#include <iomanip>
#include <sstream>

#include "Secret.h"
#include "engine/base/Log.h"
#include "engine/store/Files.h"
#include "engine/text/Numbers.h"
#include "wire/Wire.h"

namespace {
constexpr size_t largestRequest = 256 * 1024;
constexpr size_t threads = 512; // one a connection, and each player keeps a few open for a moment
constexpr time_t keepOpen = 2;  // seconds

// Why a request is refused before anything of it is read: an HTTP status, or 0. Pages alone take a body, whose length
// everybody on the way reads alike. The library would take any body, and put a file together anew for each range.
int Fault(const httplib::Request& request) {
    constexpr std::string_view folder = "/game/";
    const bool asks =
        request.method == "POST" && request.path.starts_with(folder) && Page::Find(request.path.substr(folder.size()));
    if (!asks && request.method != "GET" && request.method != "HEAD") return 404;
    if (request.ranges.size() > 1) return 416;
    const size_t lengths = request.get_header_value_count("Content-Length");
    const auto length = engine::ParseInt64(lengths || asks ? request.get_header_value("Content-Length") : "0");
    if (request.has_header("Transfer-Encoding") || request.is_multipart_form_data()) return 400;
    if (lengths > 1 || !length || *length < 0) return 400;
    return *length > (asks ? int64_t{largestRequest} : 0) ? 413 : 0;
}

// What is refused may have a body that nobody has read. It would be taken for the next request, and that one's answer,
// behind a proxy, for somebody else's: so the connection ends.
void EndRefused(const httplib::Request& request, httplib::Response& response) {
    if (response.status < 400) return;
    response.headers.erase("Keep-Alive");
    response.headers.erase("Connection");
    response.set_header("Connection", "close");
    // The library ends a connection when an answer's content fails. That of a HEAD is never asked for.
    const_cast<httplib::Request&>(request).method = "GET";
    response.set_content_provider("text/plain", [](size_t, httplib::DataSink&) { return false; });
}

// A line for each row of each table that tells of players.
std::string Stored(Database& db, int64_t player) {
    std::string lines;
    std::vector<std::string> tables;
    for (Rows row = db.Query("SELECT m.name FROM sqlite_schema m, pragma_table_info(m.name) c "
                             "WHERE m.type = 'table' AND c.name = 'player' AND m.name <> 'answers' ORDER BY m.name");
         row.Next();)
        tables.push_back(row.Text(0));
    for (const std::string& table : tables) {
        std::vector<std::string> columns;
        for (Rows row = db.Query("SELECT name FROM pragma_table_info(?)", table); row.Next();)
            columns.push_back(row.Text(0));
        for (Rows row = db.Query("SELECT * FROM " + table + " WHERE player = ?", player); row.Next();) {
            lines += table;
            for (size_t i = 0; i < columns.size(); ++i)
                if (columns[i] != "player") lines += ' ' + columns[i] + '=' + row.Text(static_cast<int>(i));
            lines += '\n';
        }
    }
    return lines;
}
} // namespace

Server::Server(World& world, const std::filesystem::path& files, std::string wireKey)
    : world(world), files(files), wireKey(std::move(wireKey)) {
    http.new_task_queue = [] { return new httplib::ThreadPool(threads); };
    http.set_keep_alive_timeout(keepOpen);
    http.set_keep_alive_max_count(1'000'000);
    http.set_tcp_nodelay(true);
    http.set_payload_max_length(largestRequest);
    http.set_exception_handler(
        [](const httplib::Request& request, httplib::Response& response, std::exception_ptr raised) {
            try {
                std::rethrow_exception(raised);
            } catch (const Secret::Busy&) {
                response.status = 503; // the game asks again
            } catch (...) {
                engine::Error("no answer to " + request.path);
                response.status = 500;
            }
        });
    http.set_pre_routing_handler([this](auto& request, auto& response) {
        const int fault = Fault(request);
        if (fault == 0) return AnswerFile(request, response);
        response.status = fault;
        return httplib::Server::HandlerResponse::Handled;
    });
    http.set_post_routing_handler(EndRefused);
    if (!http.set_mount_point("/files", files.string())) throw std::runtime_error("no folder " + files.string());
    http.Post(R"(/game/([\w.]+))",
              [this](auto& request, auto& response, auto& read) { AnswerPage(request, response, read); });
}

int Server::Bind(const std::string& host, int port) {
    // Another program on the port is an error, not somebody to share it with.
    http.set_socket_options([](socket_t socket) {
        int yes = 1;
        setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    });
    int bound = port == 0 ? http.bind_to_any_port(host.c_str()) : http.bind_to_port(host.c_str(), port) ? port : -1;
    if (bound <= 0) throw std::runtime_error("port " + std::to_string(port) + " can't be used");
    http.Widen();
    return bound;
}

void Server::Listen() { http.listen_after_bind(); }

httplib::Server::HandlerResponse Server::AnswerFile(const httplib::Request& request, httplib::Response& response) {
    using enum httplib::Server::HandlerResponse;
    constexpr std::string_view folder = "/files/";
    if (!request.path.starts_with(folder)) return Unhandled;
    std::lock_guard lock(mutex);
    if (down) {
        response.status = 503;
        return Handled;
    }
    auto changed = edited.find(request.path.substr(folder.size()));
    if (changed == edited.end()) return Unhandled;
    response.set_content(changed->second, "text/plain; charset=utf-8");
    return Handled;
}

bool Server::Edit(const std::string& file, const std::string& from, const std::string& to) {
    auto known = edited.find(file);
    std::optional<std::string> text = known == edited.end() ? engine::Folder(files).Read(file) : known->second;
    const size_t at = text && !from.empty() ? text->find(from) : std::string::npos;
    if (at == std::string::npos) return false;
    edited[file] = text->replace(at, from.size(), to);
    return true;
}

void Server::AnswerPage(const httplib::Request& request, httplib::Response& response,
                        const httplib::ContentReader& read) {
    std::string body;
    bool whole = read([&](const char* data, size_t size) {
        body.append(data, size);
        return body.size() <= largestRequest;
    });
    const std::string name = request.matches[1];
    const Page* page = Page::Find(name);
    std::optional<Form> form = whole ? Wire::ReadRequestBody(body, wireKey) : std::nullopt;
    if (!page || !form) {
        response.status = page ? 400 : 404;
        return;
    }
    const auto waitsUntil = engine::DateTime::FromXml(request.get_header_value(Wire::waitsUntil));
    if (waitsUntil && Request::Date(world.Now()) > *waitsUntil) {
        response.status = Wire::tooLate;
        return;
    }
    bool lost = false, again = false;
    int refusal = 0;
    {
        std::lock_guard lock(mutex);
        if (controlled) sent += name + ' ' + form->ForLog() + '\n';
        if (down) {
            response.status = 503;
            return;
        }
        if (auto code = refuse.find(name); code != refuse.end()) {
            refusal = code->second;
            refuse.erase(code);
        }
        lost = drop.erase(name) > 0;
        again = repeat;
    }
    const std::string id = request.get_header_value(Wire::requestId);
    const bool inEnglish = request.get_header_value(Wire::language).starts_with("en");
    const std::string tables = request.get_header_value(Wire::tables);
    if (again && !refusal) world.Answer(*page, *form, id, inEnglish, tables);
    std::string reply = refusal ? World::Refuse(*page, refusal) : world.Answer(*page, *form, id, inEnglish, tables);
    if (lost) {
        response.status = 503;
        return;
    }
    response.set_content(Wire::XOR_ShakeWithSringKey(reply, wireKey), "text/plain; charset=utf-8");
}

std::string Server::Control(const std::string& line) {
    std::istringstream words(line);
    std::string command, page, number, from, to;
    words >> command;
    std::lock_guard lock(mutex);
    controlled = true;
    if (command == "up") {
        down = repeat = false;
        refuse.clear();
        drop.clear();
        edited.clear();
    } else if (command == "repeat") {
        repeat = true;
    } else if (command == "down") {
        down = true;
    } else if (command == "now" && words >> number && engine::ParseInt64(number)) {
        world.SetClock(*engine::ParseInt64(number));
    } else if (command == "refuse" && words >> page >> number && Page::Find(page) && engine::ParseInt(number)) {
        refuse[page] = *engine::ParseInt(number);
    } else if (command == "drop" && words >> page && Page::Find(page)) {
        drop.insert(page);
    } else if (command == "edit" && words >> page >> std::quoted(from) >> std::quoted(to) && Edit(page, from, to)) {
        // done
    } else if (command == "sent") {
        return std::exchange(sent, "") + "ok";
    } else if (command == "errors") {
        return std::to_string(engine::theLog.errors) + "\nok";
    } else if (command == "stored") {
        std::string rows;
        world.Visit([&](Request& request) { rows = Stored(request.db, request.player.id); });
        return rows + "ok";
    } else if (int type = 0, id = 0, count = 0;
               command == "give" && words >> type >> id >> count && Give(type, id, count)) {
        // done
    } else if (command == "fact" && words >> from >> count) {
        world.Visit([&](Request& request) { request.player.SetInt(from, count); });
    } else if (command == "companion-leaves") {
        world.Visit([](Request& request) {
            Rows companion = request.db.Query("SELECT helper FROM companions WHERE player = ?", request.player.id);
            if (!companion.Next()) return;
            request.player = Player(request.db, companion.Int64(0));
            World::DeletePlayer(request);
        });
    } else if (command == "letter" && words >> type >> id >> count >> std::quoted(from)) {
        SendLetter(type, id, count, from);
    } else {
        return "failed: " + line;
    }
    return "ok";
}

void Server::SendLetter(int type, int id, int count, const std::string& text) {
    world.Visit([&](Request& request) {
        request.player.SendMail(request.now, "", text, static_cast<RewardItemType>(type), id, count);
    });
}

bool Server::Give(int type, int id, int count) {
    bool given = false;
    world.Visit([&](Request& request) {
        try {
            request.player.Give(static_cast<RewardItemType>(type), id, count);
            given = true;
        } catch (const Refusal&) { // more is taken than there is
        }
    });
    return given;
}
