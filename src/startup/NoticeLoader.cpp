/*
 * Fetches the notices and the event banners as XML and hands on the entries that are on. FetchList
 * downloads a file and turns a missing document or a reader's exception into false with an empty
 * list. ReadNotices and ReadEvents keep all entries and only mark them with isOn; the two Get
 * methods then drop those that are off. Whoever calls the readers directly has to catch their
 * exceptions himself.
 */
#include "startup/NoticeLoader.h"

#include "assets/RemoteFile.h"
#include "core/Memory.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"

namespace {

// "-" is no link.
template <class Entry>
void ReadLink(pugi::xml_node from, Entry& entry) {
    const std::string link = TextOf(from, "link");
    entry.useLink = link != "-";
    if (entry.useLink) entry.linkURL = link;
    entry.useInfo = QorExtensions::ToBoolean(TextOf(from, "user_info"));
}

template <class Entry>
void KeepWhatIsOn(std::vector<Entry>& entries) {
    std::erase_if(entries, [](const Entry& entry) { return !entry.isOn; });
}

// A list with a wrong value in it is as good as none.
template <class List>
void FetchList(const std::string& file, List (*read)(const engine::XmlDocument&),
               std::function<void(bool, const List&)> done) {
    FetchXml(FreshUrl(Memory::Instance().serverUrl_Notice, file),
             [file, read, done = std::move(done)](const engine::XmlDocument& document, const std::string&) {
                 // Tested before read is called, because the readers dereference the document.
                 if (!document) return done(false, {});
                 List list;
                 try {
                     // Assigned only when the whole file has been read, so entries parsed before
                     // an exception are not handed on.
                     list = read(document);
                 } catch (const std::exception& fault) {
                     Error(file + ": " + fault.what());
                     return done(false, {});
                 }
                 done(true, list);
             });
}

} // namespace

bool NoticeLoader::IsForThisDevice(pugi::xml_node entry) {
    // Only "aos" and "all" match; any other word, or none, hides the entry.
    const std::string device = TextOf(entry, "device");
    return device == "aos" || device == "all";
}

bool NoticeLoader::IsNow(pugi::xml_node entry) {
    // An entry holds from start_time on and ends at the very second of close_time. With "-" that
    // side is open: a missing start counts as past, a missing end as still to come.
    auto isPast = [&](const char* name, bool byDefault) {
        const std::string text = TextOf(entry, name);
        if (text == "-") return byDefault;
        const auto time = DateTime::Parse(text, "yyyy/MM/dd HH:mm:ss");
        if (!time) throw std::runtime_error("'" + text + "' is no time like 2020/01/31 09:00:00");
        return ServerClock::Now() >= *time;
    };
    // Read before the start is tested. Inside the && below, a malformed close_time would go
    // unnoticed as long as the start lies ahead.
    const bool isOver = isPast("close_time", false);
    return isPast("start_time", true) && !isOver;
}

NoticeLoader::Notices NoticeLoader::ReadNotices(const engine::XmlDocument& document) {
    Notices notices;
    pugi::xml_node setting = engine::FindElement(*document, "setting");
    // Without this element the whole file counts as failed, whatever images and lines it holds.
    if (!setting) throw std::runtime_error("has no setting");
    notices.noticeVersion = QorExtensions::ToInt(TextOf(setting, "noticeVersion"));
    notices.scrollTime = QorExtensions::ToInt(TextOf(setting, "scrollTime"));
    auto list = [&](const char* element, std::vector<NoticeData>& entries) {
        for (pugi::xml_node node : engine::FindElements(*document, element)) {
            NoticeData entry{.noticeTextureName = TextOf(node, "file"),
                             .noticeTitle = InOwnLanguage(node, "title").as_string("-")};
            ReadLink(node, entry);
            // Worked out apart from the device, so that a malformed date is found even in an entry
            // for other devices.
            const bool isNow = IsNow(node);
            entry.isOn = IsForThisDevice(node) && isNow;
            entries.push_back(std::move(entry));
        }
    };
    list("image", notices.images);
    list("line", notices.lines);
    return notices;
}

void NoticeLoader::GetNoticeData(std::function<void(bool, const Notices&)> done) {
    FetchList<Notices>(Memory::Instance().noticeFileName, ReadNotices,
                       [done = std::move(done)](bool ok, Notices notices) {
                           // The lists are cut down here, which is why the lambda takes its own
                           // copy of the notices. After a failure they are empty and the loop
                           // changes nothing.
                           for (auto* entries : {&notices.images, &notices.lines}) KeepWhatIsOn(*entries);
                           done(ok, notices);
                       });
}

bool EventListData::HasReward() const {
    Memory& memory = Memory::Instance();
    // For a calendar both must hold: its reward system is enabled and today's gift can still be
    // taken. Kinds of event not named in the switch have no reward to show.
    auto waits = [](const LoginProgress& reward) {
        return reward.isEnableRewardSystem && reward.todayState == LoginRewardState::CanGetIt;
    };
    switch (eventCode) {
    case EventTypeCode::VIPDailyReward:
        return memory.VIP_Data.IsRewardAcquisition(eventValue) == LoginRewardState::CanGetIt;
    case EventTypeCode::NewbieDailyLogin:
    case EventTypeCode::EventDailyLogin:
        return waits(memory.Calendars[eventCode]);
    default:
        return false;
    }
}

std::vector<EventListData> NoticeLoader::ReadEvents(const engine::XmlDocument& document) {
    std::vector<EventListData> events;
    // The two gift calendars run as long as their setting says, whatever the list's dates.
    auto isOn = [](EventTypeCode code, bool isNow) {
        // Only the value "0" switches a calendar off.
        if (code == EventTypeCode::NewbieDailyLogin) return Setting("newbie_daily_version") != "0";
        if (code == EventTypeCode::EventDailyLogin) return Setting("event_daily_version") != "0";
        return isNow;
    };
    for (pugi::xml_node node : engine::FindElements(*document, "event")) {
        EventListData event{.eventCode = static_cast<EventTypeCode>(QorExtensions::ToInt(TextOf(node, "typeCode"))),
                            .eventValue = QorExtensions::ToInt(TextOf(node, "typeValue")),
                            .eventBannerName = TextOf(node, "banner"),
                            .eventIconName = TextOf(node, "icon"),
                            .eventTitle = InOwnLanguage(node, "title").as_string("-")};
        ReadLink(node, event);
        // Called for the calendars too, although isOn ignores the result for them: a date that
        // can't be read still throws and fails the list.
        const bool isNow = IsNow(node);
        event.isOn = IsForThisDevice(node) && isOn(event.eventCode, isNow);
        events.push_back(std::move(event));
    }
    return events;
}

void NoticeLoader::GetEventListData(std::function<void(bool, const std::vector<EventListData>&)> done) {
    using Events = std::vector<EventListData>;
    FetchList<Events>(Memory::Instance().eventListFileName, ReadEvents,
                      [done = std::move(done)](bool ok, Events events) {
                          // The result goes to done alone; EventListData_ is not written here.
                          KeepWhatIsOn(events);
                          done(ok, events);
                      });
}
