// Throws damaged, huge and hostile input at everything that takes any from outside: the wire's codec, XML, records, and
// every page of the game server. Ends after the given seconds (60); what it finds ends it at once, with the seed.
#include <unistd.h>

#include <fstream>
#include <iostream>
#include <random>
#include <thread>

#include "World.h"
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
        std::vector<std::thread> threads;
        for (unsigned i = 0; i < 16; ++i)
            threads.emplace_back([&, i] {
                Fuzzer fuzzer(seed + i);
                try {
                    Form identity = NewPlayer(world);
                    for (; std::chrono::steady_clock::now() < end; ++tries) {
                        TryCodec(fuzzer);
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
