/*
 * Decides from the settings whether the title carries a banner, and switches to the button grid
 * that fits. The grid is chosen at once, while the picture is loaded on the side: the banner
 * begins at scale 0 and grows when its picture has arrived. A click reads its target from a
 * setting of its own, so a "-" there leaves the banner on show and makes the click do nothing.
 */
#include "startup/UITitleBanner.h"

#include "assets/WebImageDownLoader.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/WebViewManager.h"

template class engine::Kind<UITitleBanner>;

void UITitleBanner::Fields(FieldList& f) {
    f("TitleBanner", TitleBanner)("TitleBannerImage", TitleBannerImage)("bannerButton", bannerButton);
    f("Button_Grid", Button_Grid)("Button_Grid_NoBanner", Button_Grid_NoBanner);
}

void UITitleBanner::Created() {
    bannerButton->OnClick([this] { OnClickBannerLink(); });
}

void UITitleBanner::Started() {
    const Memory& memory = Memory::Instance();
    TitleBanner->SetScale(0);
    const std::string name = Setting("title_download_banner");
    const bool isOn = Tables().SettingLoad_BoolType("title_download_banner_use") && name != "-";
    Button_Grid->SetActive(isOn);
    Button_Grid_NoBanner->SetActive(!isOn);
    if (!isOn) return;
    const std::string url = memory.serverUrl_Logo + name;
    Log("title banner: " + url);
    PublicManager::Instance().m_WebImageLoader->Load(url, Bound(this, [this](const SpritePtr& picture) {
                                                         // Without a picture the banner stays at scale 0,
                                                         // though Button_Grid is on already.
                                                         if (!picture) return;
                                                         TitleBannerImage->SetSprite(picture);
                                                         engine::TweenScale(*TitleBanner, {1, 1}, 0.5f);
                                                     }));
}

void UITitleBanner::OnClickBannerLink() {
    const std::string link = Setting("title_download_banner_link_Android");
    if (link == "-") return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Window_Open);
    WebViewManager::OpenUrl(link);
}
