#pragma once
#include "core/Game.h"
#include "engine/asset/Bundle.h"

// Pictures and voices that are fetched when they are first needed: a file for each, kept on the device together with
// its version. The game data says which version is wanted; another one is fetched anew.
//
// Answers may come at once, when the right version is there, and are none when there is no way to it.
class WebResourceDownloader : public Component {
public:
    void GetTextureURL(WebResourceType type, const std::string& name, int version,
                       std::function<void(const std::shared_ptr<const engine::Texture>&)> done);
    // A detail voice.
    void GetAssetbundleURL(const std::string& name, int version,
                           std::function<void(const std::shared_ptr<engine::Bundle>&)> done);

private:
    struct ResourceBytes {
        std::string bitmapByte; // the file as it came; empty where it lies beside the record
        int version = 0;
    };
    static std::optional<ResourceBytes> LoadLocalFile(const std::string& path);
    static void SaveData(const std::string& path, const ResourceBytes& record);
};
