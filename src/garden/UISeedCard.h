#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class UISeedGnarlets;
class UISeedHeart;

// A seed's portrait: its picture, what is told about it, who grows from it and how much it is loved.
class UISeedCard : public Component {
public:
    void Fields(FieldList& f) override;

    // Of the seed table, or of the organic one. Random seeds and bundles have neither friends nor hearts.
    void Show(const DataRow& seed);
    void SetGrowingText(const std::string& text); // in place of the seed's own

    UISeedHeart* heart = nullptr; // none where seeds are not rated

private:
    Image *icon = nullptr, *grade = nullptr;
    Label *nameLabel = nullptr, *descript1 = nullptr, *descript2 = nullptr; // the last may be missing
    Node* complete = nullptr;                                               // the player has met everybody
    UISeedGnarlets* gnarlets = nullptr;
};
