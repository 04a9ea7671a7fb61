#include "garden/GardenPotBuy.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "garden/Words.h"

template class engine::Kind<GardenPotBuy>;

void GardenPotBuy::Fields(FieldList& f) {
    f("lockedPot", potSprite)("buyPanelText", buyPanelText);
    f("buyPriceIcon", buyPriceIcon)("buyPriceText", buyPriceText);
}

void GardenPotBuy::Created() {
    GetNode().Get<Button>()->OnClick([this] {
        if (onClieck) onClieck();
    });
}

void GardenPotBuy::UpdateBuyPanel(int potID, Action onClickBuyPanel) {
    onClieck = std::move(onClickBuyPanel);
    buyPanelText->SetText(Format(Text(Words::PotNumber), {potID}));
    const auto type = QorExtensions::ToCurrency(Setting(Format("pot{0}_open_price_type", {potID}), "0"));
    buyPriceIcon->SetSprite(Icon(MainSystem::GetIconFromPriceType(Number(type), false)));
    buyPriceText->SetText(Setting(Format("pot{0}_open_price_value", {potID}), "0"));
}
