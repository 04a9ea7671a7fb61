/*
 * Fetches small XML files from the file server and turns them into answers about server state,
 * build and file versions. CheckServerState and CheckClientUpdate fetch the same file and pass the
 * document to ReadServerState and MustUpdate, which do no fetching themselves. Those two take a
 * lacking document as a reason to let the player in, whereas CheckVersions reports it as
 * ConnectFailed.
 */
#include "assets/VersionChecker.h"

#include "assets/RemoteFile.h"
#include "core/Memory.h"
#include "core/data/QorExtensions.h"
#include "engine/text/Numbers.h"

static std::string VersionFile() {
    return FreshUrl(Memory::Instance().serverUrl_AssetbundlePath, "Version.cfg", 10000);
}

ServerMaintenanceInfo VersionChecker::ReadServerState(const engine::XmlDocument& document) {
    ServerMaintenanceInfo info;
    pugi::xml_node state = document ? engine::FindElement(*document, "server_state") : pugi::xml_node();
    // A value that can't be read as a number counts as 0, which leaves title, text and picture
    // below unset.
    const int number = engine::ParseInt(TextOf(state, "value")).value_or(0);
    info.state = static_cast<ServerState>(number);
    const std::string period = engine::InnerText(state);
    if (period != "-") info.durationInfo = QorExtensions::ToReplaceNewline(period);
    info.noticeLintText = InOwnLanguage(state, "link_text").as_string("-");
    info.noticeLinkURL = TextOf(state, "link_url");
    // The number is part of the names: state 2 reads "title2" and "text2" and shows
    // "serverInfo_2.png". Other numbers are still passed on as the state, but without these.
    if (number >= 1 && number <= 3) {
        info.serverMaintenanceTitle = InOwnLanguage(state, Format("title{0}", {number})).as_string();
        info.serverMaintenanceContent = InOwnLanguage(state, Format("text{0}", {number})).as_string();
        info.noticeResourceURL = Format("{0}serverInfo_{1}.png", {Memory::Instance().serverUrl_Notice, number});
    }
    return info;
}

void VersionChecker::CheckServerState(std::function<void(const std::shared_ptr<ServerMaintenanceInfo>&)> done) {
    FetchXml(VersionFile(), [done = std::move(done)](const engine::XmlDocument& document, const std::string&) {
        done(std::make_shared<ServerMaintenanceInfo>(ReadServerState(document)));
    });
}

bool VersionChecker::MustUpdate(const engine::XmlDocument& document) {
    if (!document) return false;
    // Builds that are not listed have gone.
    pugi::xml_node build = engine::FindElement(*document, "version_" + Memory::Instance().BuildVersion);
    // Two things demand an update: no element for this build, or one whose value is "0".
    return !build || TextOf(build, "value") == "0";
}

void VersionChecker::CheckClientUpdate(std::function<void(bool)> done) {
    FetchXml(VersionFile(), [done = std::move(done)](const engine::XmlDocument& document, const std::string&) {
        done(MustUpdate(document));
    });
}

void VersionChecker::CheckVersions(const std::string& folder, const std::string& file,
                                   const std::string& currentVersion, Compared done) {
    FetchXml(FreshUrl(folder, file, 1000000000),
             [currentVersion, done = std::move(done)](const engine::XmlDocument& document, const std::string&) {
                 // Empty nodes and attributes pass through pugixml harmlessly, so the one test
                 // below covers a lacking document, element or attribute.
                 pugi::xml_attribute value =
                     document ? engine::FindElement(*document, "version").attribute("value") : pugi::xml_attribute();
                 if (!value) return done(CheckResult::ConnectFailed, "");
                 const std::string remote = value.value();
                 // Equality is all that counts, not which is newer: "1.9" against "1.10" is a miss
                 // in both directions. The caller gets the remote version either way.
                 done(remote == currentVersion ? CheckResult::VersionMatch : CheckResult::VersionMiss, remote);
             });
}
