#pragma once
#include "core/Game.h"

// Turns the skins that garden and mascot wear into what is shown, and tells the server when the player changes one.
class GardenSkinController : public Component {
public:
    using PictureDone = std::function<void(const SpritePtr&)>;

    // The picture of that skin. With `readOnly`, for previews, the garden's own stays as it is. An answer that another
    // request has overtaken, or that brought no picture, is not passed on; previews always hear.
    void UpdateSkin_GardenBackground(const std::string& id, bool isDay, bool readOnly, PictureDone done);
    void UpdateSkin_GardenTable(const std::string& id, bool isDay, bool readOnly, PictureDone done);
    // Dresses the mascot for this time of day. What it hangs by and its body may be missing.
    void UpdateSkin_Wobrin(Image& body, Image* line, Node* bodyTransform, Action done = {});
    void PlayAnimationWobrin(Node& body, WobrinAniType type);
    // The pot's picture in that skin, or undressed for an id that is none of its kind.
    static SpritePtr PotSprite(int potID, const std::string& id);
    // Gives the name of its picture.
    void UpdateSkin_Sprinkler(std::string id, bool isDay, bool readOnly, std::function<void(std::string)> done);
    // One change; the handler gets the skin's id, or what went wrong.
    void UpdateServerSkinData(bool isNight, SkinType type, const std::string& potNumber, const std::string& skinID,
                              std::function<void(bool, std::string)> done);

private:
    std::array<std::string, 2> wantedBackground, wantedTable; // by day, by night
};
