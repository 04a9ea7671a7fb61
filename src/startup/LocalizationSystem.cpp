/*
 * Takes the player's language from a configuration on the resource server and picks pictures to
 * match. Init stores the language in Memory, and LoadLanguageSprite reads it back through
 * GetLandPath. LocalizationImage looks its picture up when created and in ChangeSprite, so a later
 * change of language does not by itself alter a picture already shown.
 */
#include "startup/LocalizationSystem.h"

#include "assets/RemoteFile.h"
#include "core/DeviceLanguage.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/asset/Atlas.h"
#include "startup/Words.h"
#include "ui/UIControl.h"

template class engine::Kind<LocalizationImage>;

namespace {

constexpr const char* korean = "kor"; // the pictures' own language

} // namespace

void LocalizationSystem::Init(std::function<void(bool)> onCompleteInit) {
    FetchXml(Memory::Instance().serverUrl_Resource + DefineFileNames::LocalizationCFG,
             Bound(this, [done = std::move(onCompleteInit)](const engine::XmlDocument& document, const std::string&) {
                 const std::string language = DeviceLanguage(document);
                 // With an empty language Memory keeps the one it had, and done still comes, with
                 // false, once the box has been requested.
                 if (!language.empty()) {
                     Memory::Instance().LangPath = language;
                 } else {
                     UIControl::MessageBox(SoundIndex::Alert, Text(Words::CantReachGarden), Text(Words::TryAgain),
                                           nullptr, AlertType::Restart);
                 }
                 Log(GetLandPath());
                 done(!language.empty());
             }));
}

SpritePtr LocalizationSystem::LoadLanguageSprite(const std::string& spriteName) {
    // Korean skips the search for a twin, since the plain picture is already its own.
    SpritePtr twin = GetLandPath() == korean ? nullptr : engine::theSprites.Find(spriteName + "_" + GetLandPath());
    return twin ? twin : engine::theSprites.Find(spriteName);
}

SpritePtr LocalizationSystem::LoadLanguageSprite(const SpritePtr& originalSprite) {
    if (!originalSprite) return nullptr;
    SpritePtr found = LoadLanguageSprite(originalSprite->name);
    return found ? found : originalSprite;
}

void LocalizationImage::Created() {
    theImage = GetNode().Get<Image>();
    if (!theImage || !theImage->GetSprite()) return;
    theImage->SetSprite(LocalizationSystem::LoadLanguageSprite(theImage->GetSprite()));
    // This is the name of the sprite now shown, perhaps a twin; ChangeSprite remembers the name it
    // was asked for.
    lastSpriteName = theImage->GetSprite()->name;
}

void LocalizationImage::ChangeSprite(const std::string& spriteName) {
    if (!theImage || spriteName == std::exchange(lastSpriteName, spriteName)) return;
    theImage->SetSprite(LocalizationSystem::LoadLanguageSprite(spriteName));
}
