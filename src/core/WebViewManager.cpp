#include "core/WebViewManager.h"

#include "engine/platform/Links.h"

void WebViewManager::OpenUrl(const std::string& url) { engine::theLinks.Open(url); }
