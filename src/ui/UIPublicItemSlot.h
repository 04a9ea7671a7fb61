#pragma once
#include "core/Game.h"

class AtlasImage;

// A slot for anything: labels, pictures and parts by number, which the owning screen fills. What stands at which number
// is between that screen and its layout file.
class UIPublicItemSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Init(std::function<void(int, UIPublicItemSlot&)> clickEvent,
              std::function<void(std::string, std::string)> clickItem);
    void OnClickButton();
    // A picture from the server, at its own size; nothing changes when it can't be had. With `saveLocal` it is kept in
    // the data folder as `file`. Each image shows what was asked for last.
    void LoadUrlImageForImage(const std::string& url, const std::string& file, int sprIndex, bool saveLocal);

    // A touch tells the first its number, then the second both texts.
    int itemIndex = 0;
    std::function<void(int, UIPublicItemSlot&)> onClickEvent;
    std::string resultStringA, resultStringB;
    std::function<void(std::string, std::string)> onClickItem;

    Button* button = nullptr;
    std::vector<Node*> gameObjects;
    std::vector<Label*> textLabels;
    std::vector<AtlasImage*> atlasImages;
    std::vector<Image*> images;

private:
    std::map<int, std::string> loading; // by image: the address asked for last
};
