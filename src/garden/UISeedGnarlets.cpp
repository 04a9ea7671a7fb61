#include "garden/UISeedGnarlets.h"

#include "core/MainSystem.h"
#include "ui/UIControl.h"
#include "ui/UIGnarletIcon.h"

static const Kind<UISeedGnarlets> kind("UISeedGnarlets");

void UISeedGnarlets::Fields(FieldList& f) { f("gnarletGrid", grid).Maybe("gnarletCount", count); }

void UISeedGnarlets::Created() {
    grid->Init(0, [this](ScrollGrid&, int index, int, int) { return OnGetItem(index); });
}

void UISeedGnarlets::Show(const GnarletList& list, bool isOrganic) {
    gnarlets = list.gnarList;
    organic = isOrganic;
    if (count)
        count->SetText(Format("{0} / {1}", {MainSystem::GetCollectedCount(list), static_cast<int>(gnarlets.size())}));
    grid->SetCount(static_cast<int>(gnarlets.size()), false);
}

Node* UISeedGnarlets::OnGetItem(int index) {
    const GnarletInfo& gnarlet = gnarlets[static_cast<size_t>(index)];
    const bool met = MainSystem::GetGnarCount(gnarlet.gnarType, gnarlet.gnarID) > 0;
    auto& icon = grid->NewCell<UIGnarletIcon>();
    icon.Init([type = gnarlet.gnarType, id = gnarlet.gnarID](int) { UIControl::Open_GnarletDetail(type, id); }, index,
              met);
    icon.SetData(gnarlet.gnarID, gnarlet.gnarType);
    icon.SetIcon(WebResourceType::GnarletIcon,
                 met ? std::string(gnarlet.gnarData["sprite"]) : MainSystem::EmtryIcon(gnarlet.gnarType, organic));
    return &icon.GetNode();
}
