#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// A skin of the town in a list, to be touched for a closer look: its picture, what it costs or how it is unlocked, and
// whether it is worn.
class UISkinEditorSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Set(const DataRow& skin, std::function<void(const DataRow&)> onClick);
    void SetItemSprite(const std::string& name); // from the town's pictures
    void SetWorn(bool day, bool night);
    void SetFrame(bool isOn);

private:
    Button* buyButton = nullptr;
    Image *picture = nullptr, *badge = nullptr, *priceIcon = nullptr;
    Label *nameText = nullptr, *priceText = nullptr, *lockText = nullptr;
    Node *select = nullptr, *dayMark = nullptr, *nightMark = nullptr, *fxMark = nullptr;
    Node *lockCover = nullptr, *priceNote = nullptr, *lockNote = nullptr;

    DataRow row;
    std::function<void(const DataRow&)> onClickBuy;
};
