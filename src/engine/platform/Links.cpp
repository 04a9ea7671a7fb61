/*
 * Builds or checks an address, then hands it to the desktop's opener, or only records it while the
 * device is contained.
 */
#include "engine/platform/Links.h"

#include "engine/base/Log.h"
#include "engine/net/Url.h"
#include "engine/platform/Device.h"
#include "engine/platform/Launch.h"
#include "engine/text/Utf.h"

namespace engine {

Links theLinks;

namespace {
bool HandOver(const std::string& address) {
    if (theDevice.contained) {
        theLinks.standIn.opened.push_back(address);
        return true;
    }
    if (Launch({"xdg-open", address})) return true;
    Warn("nothing here opens links: " + address);
    return false;
}
} // namespace

bool Links::Open(std::string_view url) {
    // Mail goes past this check, since its address always starts with mailto.
    if (IsWebUrl(url)) return HandOver(std::string(url));
    Warn("not a web address: " + std::string(url));
    return false;
}

bool Links::Mail(std::string_view address, std::string_view subject, std::string_view body) {
    // In a mail link a plus stays a plus, so spaces have to be written as %20. The @ of the
    // address is put back after escaping.
    auto escaped = [](std::string_view text) { return Replace(EscapeUrl(text), "+", "%20"); };
    return HandOver("mailto:" + Replace(escaped(address), "%40", "@") + "?subject=" + escaped(subject) +
                    "&body=" + escaped(body));
}

} // namespace engine
