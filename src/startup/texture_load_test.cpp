/*
 * Switches a sprite between a downloaded icon and nothing each time the letter a is pressed.
 */
#include "startup/texture_load_test.h"

#include "assets/WebResourceDownloader.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "engine/input/Input.h"

template class engine::Kind<texture_load_test>;

void texture_load_test::Fields(FieldList& f) { f("downloadFileName", downloadFileName)("sr", sr); }

void texture_load_test::Started() { Log("<color=#ff0>이거 쓰는 오브젝트 ? " + GetNode().name + "</color>"); }

void texture_load_test::Update() {
    if (!engine::theInput.LetterPressed('a')) return;
    // toggle is true while a picture is on show: this press clears both and asks for no download.
    if (std::exchange(toggle, false)) return sr->SetSprite(SpritePtr());
    const int version = Tables().GetResourceVersion(WebResourceType::GnarletIcon, downloadFileName);
    PublicManager::Instance().m_WebResourceLoader->GetTextureURL(
        WebResourceType::GnarletIcon, downloadFileName, version,
        Bound(this, [this](const std::shared_ptr<const engine::Texture>& texture) {
            // Without a texture sprite and toggle stay as they are, so the next press tries again.
            if (!texture) return;
            sr->SetSprite(Sprite::Whole(texture));
            // Set only on arrival, so a second press during the download sends another request.
            toggle = true;
        }));
}
