#pragma once
#include "core/Game.h"

// A picture to touch: it sounds and tells its screen the number that this gave it.
class UIBaseIcon : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Init(std::function<void(int)> click, int number, bool touchEnable);
    void SetTouchEnable(bool enable) { isTouchEnable = enable; }
    // What is shown at once; an empty picture shows nothing.
    void SetIcon(SpritePtr sprite);
    // From the resource server or its cache, perhaps later; a slow answer never covers what was asked for after it. The
    // handler is always called. Collection, creature and illustration icons only.
    void SetIcon(WebResourceType resType, const std::string& fileName, Action resultHandler = {});
    void SetColor(Color color);
    void OnClickIcon();

    std::function<void(int)> onClick;
    int index = 0;
    bool isTouchEnable = true;
    Image* theIcon = nullptr; // the one on the same node, unless the layout names another
    Button* button = nullptr; // likewise

private:
    std::string loadAssetName;
};
