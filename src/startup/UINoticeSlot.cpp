/*
 * Fills one place on the board with a notice, loads its picture and follows its link. Show starts
 * LoadNoticeImage, which turns to the stored picture or to the server, and both ways end in
 * LoadTextureComplete. That sets isLoadComplete, by which a touch either opens the link or loads
 * the picture again. A "-" stands for a notice without a picture or a title.
 */
#include "startup/UINoticeSlot.h"

#include "assets/WebImageDownLoader.h"
#include "core/LocalStore.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "core/WebViewManager.h"
#include "core/data/QorExtensions.h"
#include "engine/platform/Device.h"
#include "startup/ClientVersion.h"

template class engine::Kind<UINoticeSlot>;

// The file's name comes from a server: of its ending only letters and digits are taken over.
static std::string SafeExtension(const std::string& file) {
    std::string extension;
    // An ending of "p/ng" becomes ".png", and one without letters or digits gives no ending at
    // all. The cast is needed because isalnum is undefined for negative chars.
    for (char c : QorExtensions::GetExtension(file))
        if (std::isalnum(static_cast<unsigned char>(c))) extension += c;
    return extension.empty() ? "" : "." + extension;
}

void UINoticeSlot::Fields(FieldList& f) {
    f("noticeImage", noticeImage)("slotButton", slotButton);
    // Pages and lines share this class and needn't have all of these parts, so each is tested for
    // null before use.
    f.Maybe("titleLabel", titleLabel).Maybe("detail", detail).Maybe("loading", loading);
    f.Maybe("reLoadButton", reLoadButton);
}

void UINoticeSlot::Created() {
    slotButton->OnClick([this] {
        const bool hasPicture = noticeData.noticeTextureName != "-";
        if (hasPicture && !isLoadComplete) return LoadNoticeImage();
        Open(noticeData);
    });
}

void UINoticeSlot::Show(const NoticeLoader::NoticeData& notice, int index, int version) {
    noticeData = notice;
    slotIndex = index;
    noticeVersion = version;
    GetNode().SetActive(true);
    if (titleLabel)
        titleLabel->SetText(notice.noticeTitle == "-" ? "" : QorExtensions::ToReplaceNewline(notice.noticeTitle));
    if (detail) detail->SetActive(notice.useLink);
    const bool hasPicture = notice.noticeTextureName != "-";
    noticeImage->GetNode().SetActive(hasPicture);
    if (hasPicture) LoadNoticeImage();
}

void UINoticeSlot::LoadNoticeImage() {
    isLoadComplete = false;
    SubButton(true, false);
    const std::string& name = noticeData.noticeTextureName;
    const std::string file = Format("notice_{0}{1}", {slotIndex, SafeExtension(name)});
    // The random number changes the address from load to load, so that a cache that goes by
    // address doesn't answer with an old picture.
    const std::string url =
        Memory::Instance().serverUrl_Notice + name + "?RKey=" + std::to_string(theRandom.Int(0, 99'999));
    const std::string key = Format(SaveKeyName::SET_NOTICE_VER, {slotIndex});
    // Tells which picture the place holds. For place 2, "a.png" and version 7, the file is
    // notice_2.png and this is "a.png_7"; another name or version no longer matches, and the
    // picture is loaded anew into the same file.
    const std::string held = Format("{0}_{1}", {name, noticeVersion});
    WebImageDownLoader& loader = *PublicManager::Instance().m_WebImageLoader;
    if (Load::LoadString(key) == held)
        return loader.LoadCache(file, url,
                                Bound(this, [this](const SpritePtr& picture) { LoadTextureComplete(picture); }));
    // The entry is written by the loader's last callback and not here, since an entry without its
    // file would send the next Show to LoadCache in vain. Key and value are copied, as the locals
    // are gone by then.
    loader.LoadToSave(file, url, Bound(this, [this](const SpritePtr& picture) { LoadTextureComplete(picture); }),
                      [key, held] { Save::SaveString(key, held); });
}

void UINoticeSlot::LoadTextureComplete(const SpritePtr& picture) {
    // No picture means that the load failed: the reload sign appears and the image keeps what it
    // had.
    isLoadComplete = picture != nullptr;
    SubButton(false, !isLoadComplete);
    if (picture) noticeImage->SetSprite(picture);
}

void UINoticeSlot::SubButton(bool enableLoading, bool enableRefresh) {
    if (loading) loading->SetActive(enableLoading);
    if (reLoadButton) reLoadButton->SetActive(enableRefresh);
}

// Gives up this slot's hold on the picture; the next Show loads it again.
void UINoticeSlot::UnloadAsset() { noticeImage->SetSprite(SpritePtr()); }

void UINoticeSlot::Open(const NoticeLoader::NoticeData& notice) {
    if (!notice.useLink) return;
    if (!notice.useInfo) return WebViewManager::OpenUrl(notice.linkURL);
    const Memory& memory = Memory::Instance();
    // The link and the setting form one pattern, filled in this order: svkey, the device's system,
    // the client's version. The last two are escaped, since they may hold characters that an
    // address can't.
    const std::string format =
        notice.linkURL + Setting("question_addon_url", "?user_num={0}&device_ver={1}&app_ver={2}");
    WebViewManager::OpenUrl(Format(format, {memory.svkey, MainSystem::EscapeURL(engine::theDevice.System()),
                                            MainSystem::EscapeURL(ClientVersion())}));
}
