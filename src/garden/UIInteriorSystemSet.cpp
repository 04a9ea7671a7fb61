/*
 * Shows the pieces of one set, sells the missing ones and tries the owned ones on. UpdateContents
 * is the centre: it fills the slots, sorts the pieces into holdingList and buyList, and sets the
 * buttons and the text from them. Show calls it first, and the callbacks of the shop windows call
 * it again, so the lists follow what has been bought. Apply passes holdingList to the editor and
 * sends nothing to the server itself.
 */
#include "garden/UIInteriorSystemSet.h"

#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "garden/Openers.h"
#include "garden/UIInteriorSystem.h"
#include "garden/UIInteriorSystemSlot.h"
#include "garden/Words.h"
#include "rewards/Openers.h"
#include "ui/ShowRows.h"
#include "ui/SkinShop.h"

template class engine::Kind<UIInteriorSystemSet>;

void UIControl::Open_InteriorSystemSet(DataRow set, Action onClose) {
    UIBasePanel::Create<UIInteriorSystemSet>().Show(set, onClose);
}

void UIInteriorSystemSet::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("titleText", titleText)("infoText", infoText)("cancelButton", cancelButton)("buyAllButton", buyAllButton);
    f("storeButton", storeButton)("applyButton", applyButton)("slots", slots);
}

void UIInteriorSystemSet::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    buyAllButton->OnClick([this] { OnClickBuyAllItems(); });
    storeButton->OnClick([this] { OnClickMoveToShop(); });
    applyButton->OnClick([this] { OnClickApply(); });
    // Buying and looking closer lead to the same window, which gets one callback to refresh this
    // set and one to close it.
    for (UIInteriorSystemSlot* slot : slots)
        slot->onClickBuy = slot->onClickDetail = [this](const DataRow& skin) {
            SkinShop::Open(skin, Bound(this, [this] { UpdateContents(); }), Bound(this, [this] { Close(); }));
        };
}

void UIInteriorSystemSet::Show(const DataRow& set, Action then) {
    setData = set;
    parts = Tables().SkinData.GetSetParts(set);
    onClosed = std::move(then);
    titleText->SetText(set.Text("name"));
    UpdateContents();
    Show();
}

void UIInteriorSystemSet::UpdateContents() {
    const bool fromStore = QorExtensions::ToBoolean(setData["store"]);
    // The rows below append to both lists, so they have to be empty or a refresh would count
    // pieces twice.
    holdingList.clear();
    buyList.clear();
    // Filling a slot also tells whether its piece is owned, which decides the list it goes to. A
    // missing piece priced in Cash goes to neither, so the two lists may hold fewer pieces than
    // the set.
    ShowRows(slots, parts, [this, fromStore](UIInteriorSystemSlot& slot, const DataRow& part, size_t index) {
        const bool owned = slot.Set(static_cast<int>(index), part, fromStore);
        slot.SetWorn(false, false);
        if (owned)
            holdingList.push_back(part);
        else if (SkinShop::Price(part).currencyType != CurrnecyType::Cash)
            buyList.push_back(part);
    });
    // Compared with the whole set and not with buyList, which can be empty while pieces for Cash
    // are still missing.
    const bool complete = holdingList.size() == parts.size();
    applyButton->SetInteractable(!holdingList.empty());
    // A set from the store trades the button for buying all for the one that leads to the store;
    // the two are not shown together.
    buyAllButton->GetNode().SetActive(!fromStore);
    buyAllButton->SetInteractable(!buyList.empty());
    storeButton->GetNode().SetActive(fromStore);
    storeButton->SetInteractable(!complete);
    // Trying the set on dresses the garden alone.
    const bool dressesWobrin = std::ranges::any_of(
        parts, [](const DataRow& part) { return part.Int("type") == Number(SkinType::WobrinSkin); });
    // Missing pieces come first: the hint about the wardrobe appears only for a full set that
    // holds a WobrinSkin. With four of five pieces owned, the text is still PiecesMissing.
    infoText->SetText(Text(!complete       ? Words::PiecesMissing
                           : dressesWobrin ? Words::OutfitInWardrobe
                                           : Words::YouHaveEveryPiece));
}

void UIInteriorSystemSet::OnClickBuyAllItems() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    SkinShop::BuyAll(buyList, Bound(this, [this] { UpdateContents(); }), Bound(this, [this] { Close(); }));
}

void UIInteriorSystemSet::OnClickMoveToShop() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // The set is read again through the last callback, since pieces may have become owned in the
    // store.
    UIControl::Open_ShopStore(StoreCategory::Package, Action(), Bound(this, [this] { UpdateContents(); }));
}

void UIInteriorSystemSet::OnClickApply() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    const bool complete = holdingList.size() == parts.size();
    UIControl::Confirm(Text(complete ? Words::AskToDecorateWithSet : Words::AskToDecorateWithOwned), Text(Words::OK),
                       Bound(this, [this](bool yes) {
                           if (yes) Apply();
                       }));
}

void UIInteriorSystemSet::Apply() {
    // The editor is looked up among the open windows; if it is not there, this window just closes.
    // Passing true puts a pot skin on all pots it fits, without a question for each piece.
    if (auto* editor = Memory::Instance().UIStack.GetContains<UIInteriorSystem>())
        for (const DataRow& skin : holdingList) editor->ShowPreview(skin, true);
    Close();
}
