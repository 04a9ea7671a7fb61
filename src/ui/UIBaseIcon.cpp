#include "ui/UIBaseIcon.h"

#include "assets/ResAssetManager.h"
#include "core/SoundSystem.h"

void UIBaseIcon::Fields(FieldList& f) {
    f.Maybe("theIcon", theIcon).Maybe("button", button)("isTouchEnable", isTouchEnable);
}

void UIBaseIcon::Created() {
    if (!theIcon) theIcon = GetNode().Get<Image>();
    if (!button) button = GetNode().Get<Button>();
    if (button) button->OnClick([this] { OnClickIcon(); });
}

void UIBaseIcon::Init(std::function<void(int)> click, int number, bool touchEnable) {
    onClick = std::move(click);
    index = number;
    isTouchEnable = touchEnable;
}

void UIBaseIcon::SetIcon(SpritePtr sprite) {
    loadAssetName.clear();
    if (theIcon) theIcon->SetSprite(std::move(sprite));
}

void UIBaseIcon::SetIcon(WebResourceType resType, const std::string& fileName, Action resultHandler) {
    auto show = Bound(this, [this, resultHandler](SpritePtr sprite, const std::string& name) {
        if (name == loadAssetName && theIcon) theIcon->SetSprite(std::move(sprite));
        if (resultHandler) resultHandler();
    });
    loadAssetName = fileName;
    ResAssetManager& pictures = ResAssetManager::Instance();
    if (resType == WebResourceType::GnarletIcon)
        pictures.LoadGnarletIcon(fileName, show);
    else if (resType == WebResourceType::IllustIcon)
        pictures.LoadIllustIcon(fileName, show);
    else if (resType == WebResourceType::CollectionIcon)
        pictures.LoadCollectionIcon(fileName, show);
    else if (resultHandler)
        resultHandler();
}

void UIBaseIcon::SetColor(Color color) {
    if (theIcon) theIcon->color = color;
}

void UIBaseIcon::OnClickIcon() {
    if (!isTouchEnable) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (onClick) onClick(index);
}
