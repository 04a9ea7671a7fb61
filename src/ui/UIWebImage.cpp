/*
 * Asks the loader for one picture at the start and puts it on the image of the same node when the
 * callback brings it.
 */
#include "ui/UIWebImage.h"

#include "assets/WebImageDownLoader.h"
#include "core/Memory.h"
#include "core/PublicManager.h"

template class engine::Kind<UIWebImage>;

void UIWebImage::Fields(FieldList& f) {
    f("image_url", image_url).Choice("path", path, {"Notice", "Illust", "IllustFriend", "Logo"});
}

void UIWebImage::Started() {
    const Memory& memory = Memory::Instance();
    // IllustFriend has no case of its own: it falls to the last branch and shares the address of
    // Illust.
    std::string url = path == ResourceFolderPath::Notice ? memory.serverUrl_Notice
                      : path == ResourceFolderPath::Logo ? memory.serverUrl_Logo
                                                         : memory.serverUrl_Illust;
    // The two parts are joined as they stand, so a slash needed between them must already be in
    // one of them.
    PublicManager::Instance().m_WebImageLoader->Load(url + image_url, Bound(this, [this](const SpritePtr& picture) {
                                                         auto* image = GetNode().Get<Image>();
                                                         // A picture that finds no Image on the node is
                                                         // dropped without a log line; only a null picture is
                                                         // logged.
                                                         if (picture && image) {
                                                             image->SetSprite(picture);
                                                             image->color = Color();
                                                         } else if (!picture) {
                                                             Log(Format("{0} 로딩을 실패하였다.", {image_url}));
                                                         }
                                                     }));
}
