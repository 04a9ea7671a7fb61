#pragma once
#include "core/DataRow.h"
#include "core/Game.h"

// The seed shop as the first steps show it: a few seeds, and the first of them in detail.
class UITutorialSeedList : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void ShowWindow();

private:
    void ShowSlot(const Node& slot, const DataRow& seed);
    void ShowInfo(size_t potid);

    Node* mainPanel = nullptr;
    Node* Object_Detail_view = nullptr;
    Image* icon = nullptr;
    Label* nameText = nullptr;
    Label* discript1 = nullptr;
    Label* discript2 = nullptr;
    Node* Object_Grid = nullptr;
    Image* random_seeding_price_icon = nullptr;
    Label* random_seeding_price_value = nullptr;
    DataRows getDB; // the seeds on sale
};
