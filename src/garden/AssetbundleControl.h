#pragma once
#include "core/Game.h"

// Fetches what a harvest needs, so that nobody waits for it then: the pictures of all that grows, and the voices of all
// that the planted seeds can bring.
class AssetbundleControl : public Component {
public:
    void Created() override;
    void Destroyed() override;
    // Under the loading cover; a new run takes the place of the last.
    void SetAssetBundleFxAndHarvestVoice();

private:
    void CollectNames();
    Task Fetch();

    std::vector<std::string> set_fx_list, set_voice_list;
};
