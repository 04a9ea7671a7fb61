/*
 * Opens links, putting the running server in place of the one they were written for.
 */
#include "core/WebViewManager.h"

#include "engine/platform/Links.h"

static std::string writtenServer, runningServer;

void WebViewManager::OpenUrl(const std::string& url) {
    // The added slash keeps a longer host name that merely begins alike from matching.
    const bool isOurs = !writtenServer.empty() && url.starts_with(writtenServer + "/");
    engine::theLinks.Open(isOurs ? runningServer + url.substr(writtenServer.size()) : url);
}

void WebViewManager::UseServer(const std::string& written, const std::string& running) {
    writtenServer = written;
    runningServer = running;
}
