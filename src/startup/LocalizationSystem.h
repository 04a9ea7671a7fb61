#pragma once
#include "core/Memory.h"
#include "core/MonoSingleton.h"

// Which language the player reads: the servers say which of ours belongs to the device's. Texts come in it once the
// data tables are read anew; pictures with words in them have a twin, "logo_eng" beside "logo".
class LocalizationSystem : public MonoSingleton<LocalizationSystem> {
public:
    // False when there is no way to the servers: a box then offers to begin again.
    void Init(std::function<void(bool ok)> onCompleteInit);

    static const std::string& GetLandPath() { return Memory::Instance().GetLandPath(); }
    // The twin, or the picture itself where there is none.
    static SpritePtr LoadLanguageSprite(const SpritePtr& originalSprite);
    static SpritePtr LoadLanguageSprite(const std::string& spriteName);
};

// On a picture with words in it: shows the one in the player's language.
class LocalizationImage : public Component {
public:
    void Created() override;
    void ChangeSprite(const std::string& spriteName);
    const std::string& GetSpriteName() const { return lastSpriteName; }

private:
    Image* theImage = nullptr;
    std::string lastSpriteName;
};
