/*
 * Adds seven components to the singleton's own node while it is being created and keeps a pointer
 * to each. The base's Created runs first, and the components join the node in the order written
 * here.
 */
#include "core/PublicManager.h"

#include "assets/WebImageDownLoader.h"
#include "assets/WebResourceDownloader.h"
#include "core/ScreenShotManager.h"
#include "core/ServerClock.h"
#include "garden/GardenSkinController.h"
#include "net/HttpRequester.h"
#include "town/TowerSkinManager.h"

void PublicManager::Created() {
    MonoSingleton::Created();
    Node& node = GetNode();
    serverClock = &node.Add<ServerClock>();
    m_HttpRequester = &node.Add<HttpRequester>();
    m_WebImageLoader = &node.Add<WebImageDownLoader>();
    m_WebResourceLoader = &node.Add<WebResourceDownloader>();
    m_ScreenShot = &node.Add<ScreenShotManager>();
    skinController = &node.Add<GardenSkinController>();
    towerManager = &node.Add<TowerSkinManager>();
}
