#include "ui/UIPublicItemSlot.h"

#include "assets/WebImageDownLoader.h"
#include "core/PublicManager.h"
#include "ui/AtlasImage.h"

template class engine::Kind<UIPublicItemSlot>;

void UIPublicItemSlot::Fields(FieldList& f) {
    f.Maybe("button", button).Maybe("gameObjects", gameObjects).Maybe("textLabels", textLabels);
    f.Maybe("atlasImages", atlasImages).Maybe("images", images);
}

void UIPublicItemSlot::Created() {
    if (!button) button = GetNode().Get<Button>();
    if (button) button->OnClick([this] { OnClickButton(); });
}

void UIPublicItemSlot::Init(std::function<void(int, UIPublicItemSlot&)> clickEvent,
                            std::function<void(std::string, std::string)> clickItem) {
    onClickEvent = std::move(clickEvent);
    onClickItem = std::move(clickItem);
}

void UIPublicItemSlot::OnClickButton() {
    if (onClickEvent) onClickEvent(itemIndex, *this);
    if (onClickItem) onClickItem(resultStringA, resultStringB);
}

void UIPublicItemSlot::LoadUrlImageForImage(const std::string& url, const std::string& file, int sprIndex,
                                            bool saveLocal) {
    if (sprIndex < 0 || sprIndex >= static_cast<int>(images.size())) return;
    loading[sprIndex] = url;
    auto show = [this, url, sprIndex](const SpritePtr& picture) {
        if (!picture || loading[sprIndex] != url) return;
        Image& image = *images[static_cast<size_t>(sprIndex)];
        image.SetSprite(picture);
        image.SetNativeSize();
    };
    WebImageDownLoader& loader = *PublicManager::Instance().m_WebImageLoader;
    if (saveLocal)
        loader.LoadCache(file, url, Bound(this, show));
    else
        loader.Load(url, Bound(this, show));
}
