/*
 * Runs the content through the game's own readers and turns what they find wrong into faults. The
 * constructor gathers in `things` the names that content may point to; Screens, Figures and Lists
 * look names up there, while Sounds looks for files. Faults come in two ways: lines of the
 * engine's log are taken over by a listener as long as the object lives, and exceptions from the
 * readers of lists are caught in List, which adds file and line.
 */
#include "pack/Reading.h"

#include "assets/RemoteFile.h"
#include "assets/VersionChecker.h"
#include "core/DeviceLanguage.h"
#include "core/GameConfigData.h"
#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "engine/platform/Device.h"
#include "engine/render/Figure.h"
#include "engine/ui/Layouts.h"
#include "pack/Work.h"
#include "startup/NoticeLoader.h"

namespace fs = std::filesystem;

namespace {

class Reading {
public:
    Reading(const fs::path& content, const TableSet& tables, Faults& faults) : content(content), faults(faults) {
        auto add = [&](const std::string& group, const char* table, const char* column) {
            for (const Entry& row : Entries(tables, table)) things.insert(group + "/" + row[column]);
        };
        // Tables without `db_` are groups of plain names, such as those from AddNames. A name
        // `sun` in the group `notice` is kept as `notice/sun`.
        for (const auto& [name, table] : tables)
            if (!name.starts_with("db_")) add(name, name.c_str(), "name");
        // The pictures of `fx` can be found under `ui/` as well as under their own group.
        add("ui", "fx", "name");
        add("text", "db_text_v2", "id");
        add("tip", "db_tip", "type");
        engine::theLog.listener = [this](std::string_view line) { this->faults.emplace_back(line); };
    }
    // The log outlives this object, and its listener points to it: left in place, the next line
    // would reach an object that is gone.
    ~Reading() { engine::theLog.listener = nullptr; }

    // Effects are layouts too; the game fetches them.
    void Screens() {
        engine::Layouts& layouts = engine::theLayouts;
        layouts.Open(content / "ui");
        // Taken down before the effects are added, so that these do not count as `layout/` names.
        for (const std::string& file : layouts.Files()) things.insert("layout/" + file);
        layouts.AddFolder(content / "fx");
        layouts.isThere = [this](const std::string& thing) { return things.contains(thing); };
        layouts.Check();
        // The layouts are global too, and the question above holds `this`.
        layouts.isThere = nullptr;
    }

    void Figures() {
        // One empty sprite stands in for every picture that is there, and null tells the reader
        // that one is missing. The figures themselves are not kept.
        auto picture = std::make_shared<engine::Sprite>();
        for (const auto& file : fs::directory_iterator(content / "figures"))
            engine::FigureData::Read(
                MustRead(file.path()), "figures/" + file.path().filename().string(),
                [&](const std::string& name) { return things.contains("ladybug/" + name) ? picture : nullptr; });
    }

    void Sounds(const fs::path& sounds) {
        for (std::string_view sound : SoundSystem::Names())
            if (const std::string name(sound); !fs::exists(sounds / (name + ".ogg")))
                faults.push_back("sound/" + (name.starts_with("bgm_") ? "music/" + name + ".txt" : "effects.txt") +
                                 ":1: " + name + ": the game plays this, and there is no such sound");
    }

    void Lists() {
        GameConfigData config;
        config.Load(content / "config/GameConfigData.json");
        const auto& urls = config.TestServerSetting;
        // Without a name for the notices none of the lists below is read, the version and the
        // languages included.
        if (urls.NoticeFileName.empty()) return;
        // Looks at links to the game's own resource server alone: the rest of the address must be
        // a file in `config/files`. Other links are passed over.
        auto link = [&](const std::string& url) {
            if (url.starts_with(urls.ResourceServerUrl) &&
                !fs::exists(content / "config/files" / url.substr(urls.ResourceServerUrl.size())))
                throw std::runtime_error("there is no page " + url);
        };
        // A "-" means that there is no picture. Names are compared without folder and extension.
        auto picture = [&](const std::string& file) {
            if (file != "-" && !things.contains("notice/" + fs::path(file).stem().string()))
                throw std::runtime_error("there is no picture " + file);
        };
        List("notice/" + urls.NoticeFileName, [&](const engine::XmlDocument& document, pugi::xml_node) {
            const NoticeLoader::Notices notices = NoticeLoader::ReadNotices(document);
            for (const auto* entries : {&notices.images, &notices.lines})
                for (const NoticeLoader::NoticeData& entry : *entries) {
                    picture(entry.noticeTextureName);
                    link(entry.linkURL);
                }
        });
        List("notice/" + urls.EventListFileName, [&](const engine::XmlDocument& document, pugi::xml_node) {
            for (const EventListData& event : NoticeLoader::ReadEvents(document)) {
                if (event.eventCode > EventTypeCode::Friend && event.eventCode != EventTypeCode::OpenUrl)
                    throw std::runtime_error("nothing opens for this typeCode");
                picture(event.eventIconName);
                picture(event.eventBannerName);
                link(event.linkURL);
            }
        });
        List(
            "bundles/Version.cfg",
            [&](const engine::XmlDocument& document, pugi::xml_node entry) {
                if (const std::string name = entry.name(); name.starts_with("version_")) {
                    // Takes what follows `version_`, eight characters, as the running build, so
                    // that MustUpdate meets this very entry: `version_1.2` is read as build 1.2.
                    Memory::Instance().BuildVersion = name.substr(8);
                    return void(VersionChecker::MustUpdate(document));
                }
                const ServerState state = VersionChecker::ReadServerState(document).state;
                if (state < ServerState::None || state > ServerState::Emergency)
                    throw std::runtime_error("value is 0 to 3");
                // The texts of the other states are for another day.
                for (const char* day : {"1", "2", "3"}) {
                    // Changes the copy that List made for this entry, not the list itself, which
                    // is read as a whole afterwards.
                    entry.attribute("value") = day;
                    link(VersionChecker::ReadServerState(document).noticeLinkURL);
                }
            },
            [&](const engine::XmlDocument& document) {
                // The entries above have each set a build of their own, so the configured one must
                // be set before the whole list is asked.
                Memory::Instance().BuildVersion = config.Version_CheckNumber;
                if (VersionChecker::MustUpdate(document))
                    throw std::runtime_error("version_" + config.Version_CheckNumber + ": this build may not play");
            });
        List(
            "localizing_code.cfg",
            [&](const engine::XmlDocument&, pugi::xml_node entry) {
                if (const std::string language = TextOf(entry, "path"); language != "kor" && language != "eng")
                    throw std::runtime_error("'" + language + "' is none of: kor eng");
            },
            [&](const engine::XmlDocument& document) {
                // Pretends to a language that no list names, to see what all others get. The
                // device's own is put back before the fault is thrown.
                std::string before = std::exchange(engine::theDevice.standIn.language, "another");
                const std::string language = DeviceLanguage(document);
                engine::theDevice.standIn.language = std::move(before);
                if (language.empty()) throw std::runtime_error("Korean: is missing, for all that are not listed");
            });
    }

private:
    using ReadWhole = std::function<void(const engine::XmlDocument&)>;
    using ReadEntry = std::function<void(const engine::XmlDocument&, pugi::xml_node entry)>;

    // Gives the reader one entry at a time, beside the list's settings, in each language; then perhaps the whole list.
    void List(const std::string& name, const ReadEntry& read, const ReadWhole& readWhole = nullptr) {
        const std::string text = MustRead(content / "config/files" / name);
        auto fault = [&](ptrdiff_t at, const std::string& what) {
            const auto line = 1 + std::count(text.begin(), text.begin() + at, '\n');
            faults.push_back("config/files/" + name + ":" + std::to_string(line) + ": " + what);
        };
        auto list = std::make_shared<pugi::xml_document>();
        const pugi::xml_parse_result result = list->load_string(text.c_str());
        // A list that cannot be parsed has no entries to go through, so this is its one fault.
        if (!result) return fault(result.offset, result.description());
        const pugi::xml_node setting = list->document_element().child("setting");
        for (pugi::xml_node entry : list->document_element().children()) {
            if (entry.type() != pugi::node_element) continue;
            // A document with the same root but just this entry: the readers take whole documents,
            // and so what goes wrong can be laid to one entry and its line.
            auto document = std::make_shared<pugi::xml_document>();
            pugi::xml_node root = document->append_child(list->document_element().name());
            // The settings are read as an entry too, and must not stand in their own document
            // twice.
            if (setting && setting != entry) root.append_copy(setting);
            pugi::xml_node copy = root.append_copy(entry);
            std::set<pugi::xml_attribute> asked;
            // While this points to the set, the attributes that readers ask for are collected in
            // it. Both languages share one set, since an attribute may be needed in just one of
            // them. It is reset below because the set ends with this round.
            askedAttributes = &asked;
            std::string wrong;
            for (const char* language : {"kor", "eng"}) try {
                    Memory::Instance().LangPath = language;
                    read(document, copy);
                } catch (const std::exception& what) {
                    wrong = what.what();
                }
            askedAttributes = nullptr;
            // Looked at only after a clean reading: a reader that threw may not have come to all
            // its attributes.
            for (pugi::xml_attribute attribute : copy.attributes())
                if (wrong.empty() && !asked.contains(attribute))
                    wrong = attribute.name() + std::string(": it has no such attribute");
            // An entry without `device` counts as one for all.
            const std::string device = entry.attribute("device").as_string("all");
            if (device != "all" && device != "aos" && device != "ios") wrong = "device is all, aos or ios";
            // The offset is asked of the entry in the parsed list, as the copy has no place in the
            // text.
            if (!wrong.empty()) fault(entry.offset_debug(), std::string(entry.name()) + ": " + wrong);
            if (!wrong.empty() && entry == setting) return; // all others would fail by it
        }
        if (readWhole) try {
                readWhole(list);
            } catch (const std::exception& what) {
                fault(0, what.what());
            }
    }

    // Held by reference, like the faults: both must outlive the object.
    const fs::path& content;
    Faults& faults;
    std::set<std::string> things; // by group and name
};

} // namespace

void ReadAsTheGame(const fs::path& content, const TableSet& tables, const fs::path& sounds, Faults& faults) {
    // From here to the end of the function the engine's log goes into `faults`.
    Reading reading(content, tables, faults);
    reading.Screens();
    reading.Figures();
    reading.Sounds(sounds);
    reading.Lists();
}
