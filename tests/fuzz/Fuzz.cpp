// Throws damaged, huge and hostile input at everything that takes any from outside: the wire's codec, XML, records, and
// every page of the game server, also as raw requests. Ends after the given seconds (60); what it finds ends it at
// once, with the seed.
#include <unistd.h>
#include <zlib.h>

#include <iostream>
#include <random>
#include <thread>

#include "../Converse.h"
#include "Server.h"
#include "engine/store/Files.h"
#include "engine/store/Json.h"
#include "engine/store/Xml.h"
#include "wire/DataSlotList.h"
#include "wire/Pages.h"
#include "wire/Wire.h"
#include "wire/records/AccountRecords.h"
#include "wire/records/FlowerRecords.h"
#include "wire/records/ProfileRecords.h"
#include "wire/records/SocialRecords.h"

namespace fs = std::filesystem;

// No request makes the server take so much at once.
extern "C" const char* __asan_default_options();
extern "C" const char* __asan_default_options() { return "max_allocation_size_mb=64"; }

namespace {

constexpr const char* key = "0123456789abcdef0123456789abcdef";

class Fuzzer {
public:
    explicit Fuzzer(unsigned seed) : random(seed) {}

    size_t Below(size_t limit) { return random() % limit; }

    std::string Value() {
        static const std::vector<std::string> values = {"0",
                                                        "1",
                                                        "-1",
                                                        "2",
                                                        "3",
                                                        "60",
                                                        "140",
                                                        "2147483647",
                                                        "-2147483648",
                                                        "2147483648",
                                                        "9223372036854775807",
                                                        "18446744073709551616",
                                                        "1.5",
                                                        "1e9",
                                                        "",
                                                        " ",
                                                        "-",
                                                        "' OR 1=1; --",
                                                        "\"",
                                                        "<a>&b;",
                                                        "]]>",
                                                        "%00",
                                                        "_|_",
                                                        "1_1_5|2_2",
                                                        "[-1]",
                                                        "[101,0,205]",
                                                        "정원",
                                                        "\xF0\x9F\x8C\xB1",
                                                        "\xFF\xFE",
                                                        std::string("\0x", 2),
                                                        std::string(100000, 'a'),
                                                        std::string(5000, '9')};
        if (Below(4) == 0) return std::to_string(Below(4000));
        return values[Below(values.size())];
    }
    std::string Damage(std::string text) {
        for (size_t count = 1 + Below(6); count > 0 && !text.empty(); --count) {
            size_t at = Below(text.size());
            switch (Below(4)) {
            case 0:
                text[at] = static_cast<char>(random());
                break;
            case 1:
                text.erase(at, Below(20));
                break;
            case 2:
                text.insert(at, text.substr(Below(text.size()), Below(200)));
                break;
            default:
                text.insert(at, Value().substr(0, 300));
            }
        }
        return text;
    }
    Form AnyForm(const Page& page, Form form) {
        for (std::string name : page.keys) {
            if (name.ends_with('?')) {
                name.pop_back();
                if (Below(2)) continue;
            }
            if (Below(50)) form(name, Value());
        }
        for (const char* name : {"current_money", "current_star", "money", "star"})
            if (Below(4) == 0 && !form.Has(name)) form(name, Value());
        return form;
    }

private:
    std::mt19937 random;
};

template <class Record>
void ReadInto(const engine::XmlDocument& document) {
    Record record;
    try {
        RecordReader::Read(document->document_element(), record);
    } catch (const RecordError&) {
    }
}

void TryCodec(Fuzzer& fuzzer) {
    Form form;
    form(fuzzer.Value(), fuzzer.Value())("pod_id", fuzzer.Value());
    std::string body = Wire::RequestBody(form, key);
    Wire::ReadRequestBody(fuzzer.Damage(body), key);
    Wire::Deserialize(fuzzer.Damage(Wire::Serialize(form)));
    DataSlotList list = DataSlotList::Parse(fuzzer.Damage("9001_1_3_0_5|9002_2_7")).value_or(DataSlotList());
    list.Inc(static_cast<int>(fuzzer.Below(100)), 1);

    pugi::xml_document reply;
    RecordWriter::Write(reply.append_child("x"),
                        FlowerDataList2{{{.pod_key = 5, .starttime_vector = engine::DateTime(2024, 5, 1)}, {}}});
    if (auto document = engine::ParseXml(fuzzer.Damage(engine::WriteXml(reply)))) {
        ReadInto<FlowerDataList2>(document);
        ReadInto<EventEnableListResult>(document);
        ReadInto<RewardSystemAcquiredList>(document);
    }
}

void TryPage(Fuzzer& fuzzer, World& world, const Page& page, const Form& identity) {
    Form form = fuzzer.AnyForm(page, fuzzer.Below(20) ? identity : Form());
    std::string reply = world.Answer(page, form);
    auto document = engine::ParseXml(reply);
    // One page answers with a word and nothing else.
    const bool isWord = document && *document->document_element().text().get();
    if (!document || !(isWord || engine::FindElement(*document, "result")))
        throw std::runtime_error(page.name + " has no result for " + form.ForLog().substr(0, 2000));
    // Such a page has a fault of its own, which the form has led to.
    if (engine::FindElement(*document, "result").text().as_int() == ErrorNumber::UnkownException)
        throw std::runtime_error(page.name + " fails for " + form.ForLog().substr(0, 2000));
}

std::string PackedZeros(int megabytes) {
    std::string zeros(1 << 20, '\0'), bytes(1 << 20, '\0');
    z_stream stream{.next_out = reinterpret_cast<Bytef*>(bytes.data()), .avail_out = 1 << 20};
    deflateInit(&stream, Z_BEST_COMPRESSION);
    for (; megabytes > 0; --megabytes) {
        stream.next_in = reinterpret_cast<Bytef*>(zeros.data());
        stream.avail_in = 1 << 20;
        deflate(&stream, megabytes > 1 ? Z_NO_FLUSH : Z_FINISH);
    }
    bytes.resize(stream.total_out);
    deflateEnd(&stream);
    return bytes;
}

// One request, whose body holds another one: as a proxy would send it that takes it for what it says. It is answered
// once, and never with more than there is.
void TryLine(Fuzzer& fuzzer, int port) {
    auto any = [&](std::initializer_list<std::string> choice) { return choice.begin()[fuzzer.Below(choice.size())]; };
    static const std::string packed = PackedZeros(200);
    const std::string form = Wire::RequestBody(Form(), key);
    const std::string page = "/game/" + std::string(Pages::ajax_GetServerTime);
    const std::string hidden =
        "POST " + page + " HTTP/1.1\r\nContent-Length: " + std::to_string(form.size()) + "\r\n\r\n" + form;
    const std::string body = fuzzer.Below(8) ? std::string(fuzzer.Below(9000), 'x') + hidden : packed;
    const std::string length = "Content-Length: " + std::to_string(body.size()) + "\r\n";
    std::ostringstream chunk;
    chunk << std::hex << body.size() << "\r\n" << body << "\r\n0\r\n\r\n";

    std::string request =
        any({"GET", "HEAD", "POST", "PUT", "DELETE", "OPTIONS"}) + ' ' +
        any({page, "/game/x", "/files/localizing_code.cfg", "/files/bundles/icons.vbdl", "/files/x", "*"}) +
        any({" HTTP/1.1\r\n", " HTTP/1.1\r\n", " HTTP/1.0\r\nConnection: Keep-Alive\r\n"});
    request += any({"", "", "Range: bytes=0-9\r\n", "Range: x\r\n", "Range: bytes=0-"});
    if (request.back() == '-') {
        for (int i = 0; i < 2000; ++i) request += ",0-";
        request += "\r\n";
    }
    request += any({"", "", "Expect: 100-continue\r\n", "Content-Encoding: deflate\r\n",
                    "Content-Type: multipart/form-data; boundary=x\r\n"});
    if (fuzzer.Below(3))
        request += any({length, length + length}) + "\r\n" + body;
    else
        request += any({"", length}) + "Transfer-Encoding: chunked\r\n\r\n" + chunk.str();
    if (fuzzer.Below(4) == 0) return void(Converse(port, fuzzer.Damage(request), false));

    const std::string answer = Converse(port, request);
    size_t answers = 0;
    for (size_t at = 0; (at = answer.find("HTTP/1.1 ", at)) != answer.npos; ++at) answers += answer[at + 9] != '1';
    if (answers > 1 || answer.size() > (8 << 20))
        throw std::runtime_error(std::to_string(answers) + " answers of " + std::to_string(answer.size()) +
                                 " bytes to " + request.substr(0, 300));
}

Form NewPlayer(World& world) {
    Form form;
    form("type", 0);
    auto reply = engine::ParseXml(world.Answer(*Page::Find(Pages::ajax_CreateAccount), form));
    Form identity;
    for (const char* name : {"uuid", "UUID", "UUID_Player", "SenderUUID", "uuid_sender"})
        identity(name, engine::FindElement(*reply, "uuid").text().get());
    return identity("user_key", engine::FindElement(*reply, "key").text().get());
}

void CheckBooks(const fs::path& folder) {
    Database db((folder / "players.sqlite").string());
    if (Rows row = db.Query("SELECT player, kind, id FROM owned WHERE count < 0"); row.Next())
        throw std::runtime_error("player " + row.Text(0) + " owns less than nothing");
}

} // namespace

int main(int count, char** words) {
    const int seconds = count > 1 ? std::atoi(words[1]) : 60;
    const unsigned seed = count > 2 ? static_cast<unsigned>(std::atoi(words[2])) : std::random_device()();
    std::cout << "fuzzing for " << seconds << " s, seed " << seed << std::endl;
    const fs::path folder = fs::temp_directory_path() / ("plumwick-fuzz-" + std::to_string(getpid()));
    fs::remove_all(folder);

    auto config = engine::JsonDocument::Parse(*engine::ReadFile(CONTENT_OUT "/app/GameConfigData.json"));
    GameData data(
        {CONTENT_OUT "/resource/bundles/" + std::string(config->Root()["TestServerSetting"]["DatabaseName"].Text()),
         CONTENT_OUT "/server/tables.dat"},
        std::string(config->Root()["Keys"]["DataFileKey"].Text()));
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(seconds);
    std::atomic<int64_t> tries = 0;
    {
        World world({.folder = folder, .trustSignIns = true}, std::move(data));
        static auto* const server = new Server(world, CONTENT_OUT "/resource", key); // listens for good
        const int port = server->Bind("127.0.0.1", 0);
        std::thread([] { server->Listen(); }).detach();
        std::vector<std::thread> threads;
        for (unsigned i = 0; i < 16; ++i)
            threads.emplace_back([&, i] {
                Fuzzer fuzzer(seed + i);
                try {
                    Form identity = NewPlayer(world);
                    for (; std::chrono::steady_clock::now() < end; ++tries) {
                        TryCodec(fuzzer);
                        if (fuzzer.Below(10) == 0) TryLine(fuzzer, port);
                        auto page = std::next(Page::All().begin(), static_cast<long>(fuzzer.Below(Page::All().size())));
                        TryPage(fuzzer, world, *page->second, identity);
                        if (fuzzer.Below(500) == 0) identity = NewPlayer(world);
                    }
                } catch (const std::exception& fault) {
                    std::cerr << "found: " << fault.what() << std::endl;
                    std::_Exit(1);
                }
            });
        for (std::thread& thread : threads) thread.join();
    }
    CheckBooks(folder);
    fs::remove_all(folder);
    std::cout << tries << " tries, nothing found" << std::endl;
    return 0;
}
