#pragma once
#include "core/MonoSingleton.h"

// Opens pages in the device's browser. Links come from servers and tables: only web addresses are followed.
class WebViewManager : public MonoSingleton<WebViewManager> {
public:
    static void OpenUrl(const std::string& url);
    // Tables and notices name the server that they were written for; from now on `running` answers in its place.
    static void UseServer(const std::string& written, const std::string& running);
};
