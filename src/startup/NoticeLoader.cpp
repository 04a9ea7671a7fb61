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

// A list with a wrong value in it is as good as none.
template <class List>
void FetchList(const std::string& file, std::function<void(const engine::XmlDocument&, List&)> read,
               std::function<void(bool, const List&)> done) {
    FetchXml(FreshUrl(Memory::Instance().serverUrl_Notice, file),
             [file, read = std::move(read), done = std::move(done)](const engine::XmlDocument& document,
                                                                    const std::string&) {
                 if (!document) return done(false, {});
                 List list;
                 try {
                     read(document, list);
                 } catch (const std::exception& fault) {
                     Error(file + ": " + fault.what());
                     return done(false, {});
                 }
                 done(true, list);
             });
}

} // namespace

bool NoticeLoader::IsForThisDevice(pugi::xml_node entry) {
    const std::string device = TextOf(entry, "device");
    return device == "aos" || device == "all";
}

bool NoticeLoader::IsNow(pugi::xml_node entry) {
    const std::string start = TextOf(entry, "start_time"), close = TextOf(entry, "close_time");
    const DateTime now = ServerClock::Now();
    return (start == "-" || now >= ServerClock::ConvertStringToDatetime(start)) &&
           (close == "-" || now < ServerClock::ConvertStringToDatetime(close));
}

void NoticeLoader::GetNoticeData(std::function<void(bool, const Notices&)> done) {
    auto read = [](const engine::XmlDocument& document, Notices& notices) {
        pugi::xml_node setting = engine::FindElement(*document, "setting");
        if (!setting) throw std::runtime_error("has no setting");
        notices.noticeVersion = QorExtensions::ToInt(TextOf(setting, "noticeVersion"));
        notices.scrollTime = QorExtensions::ToInt(TextOf(setting, "scrollTime"));
        auto list = [&](const char* element, std::vector<NoticeData>& entries) {
            for (pugi::xml_node node : engine::FindElements(*document, element)) {
                if (!IsForThisDevice(node) || !IsNow(node)) continue;
                NoticeData entry{.noticeTextureName = TextOf(node, "file"),
                                 .noticeTitle = InOwnLanguage(node, "title").as_string("-")};
                ReadLink(node, entry);
                entries.push_back(std::move(entry));
            }
        };
        list("image", notices.images);
        list("line", notices.lines);
    };
    FetchList<Notices>(Memory::Instance().noticeFileName, read, std::move(done));
}

bool EventListData::HasReward() const {
    Memory& memory = Memory::Instance();
    auto waits = [](const LoginProgress& reward) {
        return reward.isEnableRewardSystem && reward.todayState == LoginRewardState::CanGetIt;
    };
    switch (eventCode) {
    case EventTypeCode::VIPDailyReward:
        return memory.VIP_Data.IsRewardAcquisition(eventValue) == LoginRewardState::CanGetIt;
    case EventTypeCode::DailyLogin:
    case EventTypeCode::NewbieDailyLogin:
    case EventTypeCode::EventDailyLogin:
        return waits(memory.Calendars[eventCode]);
    default:
        return false;
    }
}

void NoticeLoader::GetEventListData(std::function<void(bool, const std::vector<EventListData>&)> done) {
    auto read = [](const engine::XmlDocument& document, std::vector<EventListData>& events) {
        // The two gift calendars run as long as their setting says, whatever the list's dates.
        auto isOn = [](pugi::xml_node node, EventTypeCode code) {
            if (code == EventTypeCode::NewbieDailyLogin) return Setting("newbie_daily_version") != "0";
            if (code == EventTypeCode::EventDailyLogin) return Setting("event_daily_version") != "0";
            return IsNow(node);
        };
        for (pugi::xml_node node : engine::FindElements(*document, "event")) {
            const auto code = static_cast<EventTypeCode>(QorExtensions::ToInt(TextOf(node, "typeCode")));
            if (!IsForThisDevice(node) || !isOn(node, code)) continue;
            EventListData event{.eventCode = code,
                                .eventValue = QorExtensions::ToInt(TextOf(node, "typeValue")),
                                .eventBannerName = TextOf(node, "banner"),
                                .eventIconName = TextOf(node, "icon"),
                                .eventTitle = InOwnLanguage(node, "title").as_string("-")};
            ReadLink(node, event);
            events.push_back(std::move(event));
        }
    };
    FetchList<std::vector<EventListData>>(Memory::Instance().eventListFileName, read, std::move(done));
}
