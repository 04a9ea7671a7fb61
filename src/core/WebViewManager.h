#pragma once
#include "core/MonoSingleton.h"

// Opens pages in the device's browser. Links come from servers and tables: only web addresses are followed.
class WebViewManager : public MonoSingleton<WebViewManager> {
public:
    static void OpenUrl(const std::string& url);
};
