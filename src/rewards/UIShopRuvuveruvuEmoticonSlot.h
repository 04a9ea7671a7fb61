#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class AtlasImage;
class AtlasImageAnimator;
class UIShopRuvuveruvu;

// An emoticon of the badge shop, to buy or to put on. One that leads a set shows all of it in turn.
class UIShopRuvuveruvuEmoticonSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;
    void Set(UIShopRuvuveruvu& shop, const DataRow& emoticon);

private:
    void ShowState(const DataRow& emoticon);
    void OnClickApplyEmoticon();

    UIShopRuvuveruvu* ruvuveruvu = nullptr;
    std::string itemID;
    bool isHaved = false;
    std::vector<std::string> clips; // of its set, its own last
    size_t nextClip = 0;
    float timer = 0; // seconds since the last change

    AtlasImageAnimator* obj_item = nullptr;
    Image* state_icon = nullptr;
    AtlasImage* PriceIcon = nullptr;
    Label *PriceValue = nullptr, *setItemCount = nullptr;
    Button *iconButton = nullptr, *buyButton = nullptr, *applyButton = nullptr;
    Node *haveCheck = nullptr, *UseIcon = nullptr, *setItem = nullptr;
};
