/*
 * Lists the recipes handed to it in a small window and passes on the creature that the player
 * picks from a row. Show keeps the ids and the handler, then sizes the window and fills the grid,
 * whose cells look their recipe up by id in the tables.
 */
#include "collection/UIGnarletDetailCombine.h"

#include "collection/Openers.h"
#include "collection/UICombineLabListSlot.h"
#include "core/Memory.h"
#include "core/Tables.h"

template class engine::Kind<UIGnarletDetailCombine>;

void UIControl::Open_GnarletDetailCombine(std::vector<std::string> recipes,
                                          std::function<void(GnarType, int)> onSelect) {
    UIBasePanel::Create<UIGnarletDetailCombine>().Show(recipes, onSelect);
}

static constexpr float frame = 190; // of the window above and below its rows

void UIGnarletDetailCombine::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("grid", grid);
}

void UIGnarletDetailCombine::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    auto select = [this](GnarType type, int id) {
        Close();
        // The handler leaves the member before it runs, so it runs at most once, and a new one
        // that it sets through Show is kept.
        if (auto chosen = std::exchange(resultHandler, {})) chosen(type, id);
    };
    grid->Init(0, [this, select](ScrollGrid& list, int index, int, int) {
        auto& slot = list.NewCell<UICombineLabListSlot>("ItemPrefab");
        slot.OnClickEvent = select;
        slot.UpdateSlot(Tables().CombineGnar.GnarListWithID[combineList[static_cast<size_t>(index)]]);
        return &slot.GetNode();
    });
}

void UIGnarletDetailCombine::Update() {
    if (belongings.HaveChanged()) grid->RefreshVisible();
}

void UIGnarletDetailCombine::Show(std::vector<std::string> recipeIds, std::function<void(GnarType, int id)> onSelect) {
    combineList = std::move(recipeIds);
    resultHandler = std::move(onSelect);
    // The window is one to three rows tall, even for an empty list. Five recipes in rows 100 high
    // give 3 * 100 + 190 = 490.
    const auto rows = static_cast<float>(std::clamp<size_t>(combineList.size(), 1, 3));
    mainPanel->SetHeight(rows * grid->ItemSize().y + frame);
    grid->SetCount(static_cast<int>(combineList.size()), false);
    grid->RefreshVisible();
    Show();
}
