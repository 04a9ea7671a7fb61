#pragma once
#include "core/MonoSingleton.h"
#include "engine/store/Xml.h"

// A banner of the main screen: where it leads, and how it looks.
struct EventListData {
    EventTypeCode eventCode{};
    int eventValue = 0; // what of it
    std::string eventBannerName, eventIconName, eventTitle;
    bool useLink = false;
    std::string linkURL;
    bool useInfo = false; // the link is told who asks
    bool isOn = true;     // now, and for this device

    bool HasReward() const; // a gift waits there; the day's own comes by itself
};

// The news that the operators have written: the notice board, and the banners of events. Gives what is meant for this
// device and holds now, by the server's clock.
class NoticeLoader : public MonoSingleton<NoticeLoader> {
public:
    struct NoticeData {
        std::string noticeTextureName; // of a picture
        std::string noticeTitle;       // of a line
        bool useLink = false;
        std::string linkURL;
        bool useInfo = false;
        bool isOn = true;
    };
    struct Notices {
        int noticeVersion = 1;
        int scrollTime = 3; // seconds for which the board shows each picture
        std::vector<NoticeData> images, lines;
        bool IsEmpty() const { return images.empty() && lines.empty(); }
    };

    // What the files say, be it for another day or device. A value that can't be read throws.
    static Notices ReadNotices(const engine::XmlDocument& document);
    static std::vector<EventListData> ReadEvents(const engine::XmlDocument& document);

    // `ok` is false, and the lists empty, when there is no way to them.
    void GetNoticeData(std::function<void(bool ok, const Notices&)> done);
    void GetEventListData(std::function<void(bool ok, const std::vector<EventListData>&)> done);
    std::vector<EventListData> EventListData_; // the last list, for the screens that show it

private:
    static bool IsForThisDevice(pugi::xml_node entry);
    static bool IsNow(pugi::xml_node entry);
};
