/*
 * Shows a player's picture, from the copy on the device if its version is current and from the web
 * otherwise. Find turns the id into a file name and version, and the loader calls back with the
 * sprite. askedID holds what is wanted and shownID what is on screen, which keeps late pictures
 * out.
 */
#include "social/UIFriendIllust.h"

#include "assets/WebImageDownLoader.h"
#include "core/LocalStore.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/SaveKeyName.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"

template class engine::Kind<UIFriendIllust>;

namespace {

struct Asset {
    std::string name, version;
};

Asset Find(const std::string& illustID) {
    const int id = QorExtensions::ToInt(illustID);
    // Id 0 and gardens share one version setting: 1003 becomes illust_avata_1003 with
    // illust_0_ver, while 12 is looked up in the table.
    if (id == 0 || id >= UIFriendIllust::gardens) return {Format("illust_avata_{0}", {id}), Setting("illust_0_ver")};
    const DataRow row = Tables().GetIllustData(illustID);
    return {row["illust_avata"], row["ver"]};
}

} // namespace

void UIFriendIllust::Fields(FieldList& f) { f("theImage", theImage); }

void UIFriendIllust::Clear() {
    askedID.clear();
    shownID.clear();
    theImage->SetSprite(SpritePtr());
}

void UIFriendIllust::LoadTextureIllustFriend(const std::string& illustID) {
    askedID = illustID;
    // askedID is already set by now. If 5 is shown, 7 is asked for and then 5 again, the late 7 no
    // longer matches and is dropped.
    if (shownID == illustID) return;
    const Asset asset = Find(illustID);
    const std::string file = asset.name + ".png", versionKey = Format(SaveKeyName::SET_AVATA_ILLUST_VER, {illustID});
    const std::string url =
        Format("{0}{1}?RKey={2}", {Memory::Instance().serverUrl_Illust, file, theRandom.Int(0, 99'999)});
    auto show = Bound(this, [this, illustID](const SpritePtr& picture) {
        if (!picture || askedID != illustID) return;
        theImage->SetSprite(picture);
        shownID = illustID;
    });
    WebImageDownLoader& loader = *PublicManager::Instance().m_WebImageLoader;
    if (Load::LoadString(versionKey) == asset.version) return loader.LoadCache(file, url, show);
    // The new version is saved in the loader's callback, not here, so it isn't on record before
    // the loader reports back.
    loader.LoadToSave(file, url, show,
                      [versionKey, version = asset.version] { Save::SaveString(versionKey, version); });
}
