#pragma once
#include "core/GameConfigData.h"
#include "core/MonoSingleton.h"

class ServerClock;
class HttpRequester;
class ScreenShotManager;
class WebImageDownLoader;
class WebResourceDownloader;
class GardenSkinController;
class TowerSkinManager;

// Services from the first scene on: the connection to the server, its clock, downloads, and the build configuration.
class PublicManager : public MonoSingleton<PublicManager> {
public:
    // In startup/, where all of these can be seen.
    void Created() override;

    ServerClock* serverClock = nullptr;
    HttpRequester* m_HttpRequester = nullptr;
    WebImageDownLoader* m_WebImageLoader = nullptr;       // pictures from the server, and their cache
    WebResourceDownloader* m_WebResourceLoader = nullptr; // the same for all other files
    ScreenShotManager* m_ScreenShot = nullptr;
    GardenSkinController* skinController = nullptr;
    TowerSkinManager* towerManager = nullptr;

    // Filled before the first scene starts; also without a hub, for tests and tools.
    static inline GameConfigData configData;
    static inline const SkinDefaultData& skinDefaultData = configData.SkinDefaultData;
};
