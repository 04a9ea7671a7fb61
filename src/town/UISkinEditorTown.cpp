/*
 * Supplies the skin editor with what belongs to the town: both views for the first tab and,
 * through SkinChangeTownBG, what is worn and what a touch on a skin does. A finished change comes
 * back to OnChangeComplete, which renews the list and the town behind it.
 */
#include "town/UISkinEditorTown.h"

#include "core/PublicControl.h"
#include "garden/MainSceneControl.h"
#include "town/Openers.h"
#include "town/SkinChangeTownBG.h"
#include "town/TownSkinController.h"
#include "town/UITownView.h"
#include "ui/UITimeSet.h"

template class engine::Kind<UISkinEditorTown>;
void UIControl::Open_SkinEditorTown() { UIBasePanel::Create<UISkinEditorTown>().Show(); }

void UISkinEditorTown::Fields(FieldList& f) {
    UISkinEditor::Fields(f);
    f("dayView", dayView)("nightView", nightView)("theTimeSet", theTimeSet);
}

void UISkinEditorTown::Created() {
    UISkinEditor::Created();
    theChangeItem_Town = &GetNode().GetOrAdd<SkinChangeTownBG>();
}

void UISkinEditorTown::Show() {
    theTimeSet->Init();
    UISkinEditor::Show();
}

void UISkinEditorTown::Close() {
    // Asked before the base closes the window; times left as they were cause no update.
    if (theTimeSet->IsChangeValue()) PublicControl::m_SceneControl->UpdateServerTime();
    UISkinEditor::Close();
}

void UISkinEditorTown::UpdateMyInfo() {
    dayView->Show(true);
    nightView->Show(false);
}

std::string UISkinEditorTown::Worn(SkinType type, bool isDay) const { return SkinChangeTownBG::Worn(type, isDay); }

void UISkinEditorTown::OnClickItem(const DataRow& skin) {
    theChangeItem_Town->OnClickItem(skin, Bound(this, &UISkinEditorTown::OnChangeComplete),
                                    Bound(this, [this] { Close(); }));
}

void UISkinEditorTown::OnChangeComplete() {
    UpdateList();
    // There may be no town to repaint, and then the list alone is renewed.
    if (TownSkinController* town = UIControl::GetTownSkinController()) town->Repaint();
}
