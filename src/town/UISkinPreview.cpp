/*
 * Gathers a skin's pictures as pages and lets the player leaf through them and pick an offer. Show
 * puts up the offers and starts LoadPages; pictures that must be fetched come in through Receive,
 * and ShowPages opens the window when none is outstanding. Arrows and toggles both move pageIndex
 * and redraw by UpdatePage. The GardenSkinInfo is shared with the caller: it says what to offer,
 * holds the functions to call, and is read again on each Update for the day and night lights.
 */
#include "town/UISkinPreview.h"

#include "assets/ResAssetManager.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "engine/asset/Atlas.h"
#include "garden/GardenSkinController.h"
#include "town/Words.h"
#include "ui/ShowRows.h"
#include "ui/SkinPlacement.h"
#include "ui/UICategoryToggle.h"
#include "ui/UIControl.h"
#include "ui/UISystemCurrencySlotButton.h"

template class engine::Kind<UISkinPreview>;

void UIControl::Open_SkinPreview(std::string itemId, std::string itemName, std::shared_ptr<GardenSkinInfo> info) {
    UIBasePanel::Create<UISkinPreview>().Show(itemId, itemName, info);
}

namespace {

void Touched() { SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch); }

} // namespace

void UISkinPreview::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("nextButton", nextButton)("prevButton", prevButton)("picture", picture);
    f("nameLabel", nameLabel)("helpLabel", helpLabel)("tipLabel", tipLabel)("controls", controls);
    f("setButtons", setButtons)("dayButton", dayButton)("nightButton", nightButton);
    f("pageToggles", pageToggles)("toggles", toggles)("choiceRow", choiceRow)("choices", choices);
}

void UISkinPreview::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    nextButton->OnClick([this] { Turn(1); });
    prevButton->OnClick([this] { Turn(-1); });
    dayButton->onClick = [this] {
        // A side that is already worn is not set again.
        if (!previewInfo->applyDay) previewInfo->completeSetDay();
    };
    nightButton->onClick = [this] {
        if (!previewInfo->applyNight) previewInfo->completeSetNight();
    };
    for (size_t i = 0; i < toggles.size(); ++i)
        toggles[i]->Init(static_cast<int>(i), [this](int page) {
            pageIndex = static_cast<size_t>(page);
            UpdatePage();
        });
}

void UISkinPreview::Show(const std::string& itemId, const std::string& itemName, std::shared_ptr<GardenSkinInfo> info) {
    // Stored first, because ShowChoice and LoadPages read previewInfo rather than an argument.
    previewInfo = std::move(info);
    nameLabel->SetText(itemName);
    ShowOffers(*previewInfo);
    LoadPages(itemId);
}

void UISkinPreview::ShowOffers(const GardenSkinInfo& info) {
    controls->SetActive(info.enableUI);
    for (auto [label, words] : {std::pair(helpLabel, &info.helpMessage), {tipLabel, &info.tipMessage}}) {
        label->SetText(*words);
        label->GetNode().SetActive(info.showMessage && !words->empty());
    }
    setButtons->SetActive(info.useSetDay || info.useSetNight);
    dayButton->GetNode().SetActive(info.useSetDay);
    nightButton->GetNode().SetActive(info.useSetNight);
    for (size_t i = 0; i < choices.size(); ++i) ShowChoice(i);
    choiceRow->SetActive(std::ranges::any_of(info.choices, &GardenSkinInfo::Choice::show));
}

void UISkinPreview::ShowChoice(size_t index) {
    const GardenSkinInfo::Choice& choice = previewInfo->choices[index];
    // Button and offer share an index, so info.choices must reach as far as the buttons do.
    UISystemCurrencySlotButton& button = *choices[index];
    button.GetNode().SetActive(choice.show);
    // Only the index is kept; the offer itself is looked up when the button is touched.
    button.Init([this, index] { OnClickConfirm(index); }, choice.message, choice.usePrice);
    if (!choice.usePrice) return;
    const std::string icon = MainSystem::GetIconFromPriceType(Number(choice.price.currencyType), false);
    button.priceIcon->SetSprite(Icon(icon));
    button.priceValue->SetText(std::to_string(choice.price.currencyValue));
}

// --- Pictures

void UISkinPreview::LoadPages(const std::string& itemId) {
    const Memory& memory = Memory::Instance();
    const SkinType type = previewInfo->skinType;
    GardenSkinController& garden = *PublicManager::Instance().skinController;
    const std::string sprite = Tables().SkinData.FindSkin(type, itemId)["sprite"];
    pages.clear();
    pageIndex = 0;
    switch (type) {
    case SkinType::GardenBG:
        // Pages and count both stand before the first request, so an answer that comes at once
        // finds its place and can't open the window early.
        pages.resize(waiting = 2);
        garden.UpdateSkin_GardenBackground(itemId, true, true, Receive(0));
        garden.UpdateSkin_GardenBackground(itemId, false, true, Receive(1));
        break;
    case SkinType::GardenTable:
        pages.resize(waiting = 1);
        garden.UpdateSkin_GardenTable(itemId, false, true, Receive(0));
        break;
    case SkinType::TownBG:
    case SkinType::TownFloor:
        pages.resize(waiting = 2);
        ResAssetManager::Instance().LoadTownSkinAssets(Format(UI_Sprite::SpriteTownSkin_Day, {itemId}), Receive(0));
        ResAssetManager::Instance().LoadTownSkinAssets(Format(UI_Sprite::SpriteTownSkin_Night, {itemId}), Receive(1));
        break;
    case SkinType::Tower:
        LoadTowerPages(sprite);
        break;
    default:
        // Nothing to wait for: the atlas is either in memory or the page gets a null picture.
        pages.push_back({sprite, memory.SkinsAtlas ? memory.SkinsAtlas->Find(sprite) : nullptr});
        ShowPages();
    }
}

// A house grows: its skin is named after the largest, and may have pictures for the sizes before.
void UISkinPreview::LoadTowerPages(const std::string& sprite) {
    const auto& atlas = Memory::Instance().TownAtlas;
    const std::string largest = Format("{0}_{1}", {MainSystem::IsDay() ? "day" : "night", sprite});
    // The labels live in the caller's info, so a second preview with the same info would otherwise
    // add to the old ones.
    previewInfo->toggleLabels.clear();
    auto add = [&](const std::string& name, int label) {
        const SpritePtr house = atlas ? atlas->Find(name) : nullptr;
        // A smaller size without a picture is left out, but the largest goes in regardless, so
        // pages is never empty and the index below can't wrap. A name isn't added twice, as would
        // happen when the sprite itself ends in 1.
        if ((!house && name != largest) || std::ranges::count(pages, name, &Page::name)) return;
        pages.push_back({name, house});
        previewInfo->toggleLabels.push_back(Text(label));
    };
    // Drops the size, taken to be one character. By day "tower_3" gives the base "day_tower_"; if
    // the atlas lacks "day_tower_2", the pages are sizes 1 and 3, and the preview opens on index
    // 1.
    const std::string base = largest.substr(0, largest.size() - 1);
    add(base + "1", Words::Small);
    add(base + "2", Words::Medium);
    add(largest, Words::Large);
    pageIndex = pages.size() - 1;
    ShowPages();
}

std::function<void(const SpritePtr&)> UISkinPreview::Receive(size_t page) {
    return Awaited(WhileOpen(this, [this, page](const SpritePtr& sprite) {
        // Each answer fills its own page, so their order doesn't matter, and a null picture counts
        // as an answer too.
        pages[page].picture = sprite;
        if (--waiting == 0) ShowPages();
    }));
}

void UISkinPreview::ShowPages() {
    const std::vector<std::string>& labels = previewInfo->toggleLabels;
    pageToggles->SetActive(previewInfo->useToggle && !labels.empty());
    ShowRows(toggles, labels, [](auto& toggle, const std::string& label) { toggle.Label->SetText(label); });
    UpdatePage();
    Show();
}

void UISkinPreview::UpdatePage() {
    SkinPlacement::InPreview(previewInfo->skinType).Show(*picture, pages[pageIndex].picture);
    // Turn checks no range itself and relies on this: an arrow is hidden where a step would leave
    // the pages.
    nextButton->GetNode().SetActive(pageIndex + 1 < pages.size());
    prevButton->GetNode().SetActive(pageIndex > 0);
    if (pageToggles->Active()) toggles[pageIndex]->SetWithoutNotify(true);
}

void UISkinPreview::Turn(int step) {
    Touched();
    // A step back adds the largest size_t, which wraps: from 1 it comes to 0.
    pageIndex += static_cast<size_t>(step);
    UpdatePage();
}

// --- What it offers

// Lit is what is worn, whatever was touched: the server may refuse.
void UISkinPreview::Update() {
    dayButton->SetWithoutNotify(previewInfo->applyDay);
    nightButton->SetWithoutNotify(previewInfo->applyNight);
}

void UISkinPreview::OnClickConfirm(size_t index) {
    Touched();
    const GardenSkinInfo::Choice choice = previewInfo->choices[index];
    if (pageToggles->Active()) {
        // Read before Close, since OnClose empties pages.
        const std::string shown = pages[pageIndex].name;
        Close();
        if (choice.toggleConfirmed) choice.toggleConfirmed(shown);
    } else if (choice.usePrice) {
        Pay(choice);
    } else {
        Close();
        if (choice.confirmed) choice.confirmed(choice.price);
    }
}

void UISkinPreview::Pay(const GardenSkinInfo::Choice& choice) {
    if (!CanPay(choice.price)) return;
    // The window stays until the price is confirmed. The choice is captured by value, because the
    // reference points to a local of OnClickConfirm that may be gone when the answer comes.
    UIControl::ConfirmPrice(Format(Text(Words::AskToBuySkin), {nameLabel->Text()}), Text(Words::BuySkin), choice.price,
                            Bound(this, [this, choice] {
                                Close();
                                if (choice.confirmed) choice.confirmed(choice.price);
                            }));
}

void UISkinPreview::OnClose() {
    picture->SetSprite(SpritePtr());
    pages.clear();
    UIBasePanel::OnClose();
}
