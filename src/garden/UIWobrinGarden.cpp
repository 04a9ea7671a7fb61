/*
 * Lets the mascot down into the garden and takes it out again. ShowWobrin has it dressed first and
 * moves it from resetPosition to showPosition when the skin controller calls back; HideWobrin puts
 * it back at once, without a move.
 */
#include "garden/UIWobrinGarden.h"

#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "garden/GardenSkinController.h"
#include "garden/Openers.h"
#include "ui/WindowMoves.h"

template class engine::Kind<UIWobrinGarden>;

void UIWobrinGarden::Fields(FieldList& f) {
    f("wobrin", wobrin)("wobrinSprite", wobrinSprite)("lineImage", lineImage)("wobrinBodyTR", wobrinBodyTR);
    f("wobrinButton", wobrinButton)("resetPosition", resetPosition)("showPosition", showPosition);
}

void UIWobrinGarden::Created() {
    wobrin->SetLocalPosition(resetPosition);
    wobrinButton->OnClick([this] { OnClickWobrin(); });
}

void UIWobrinGarden::ShowWobrin() {
    wobrin->SetActive(true);
    // With "0" in the table it gets no look and no move, and isShow stays as it was.
    if (Tables().GetVidReelDB("Wobrin_v2_Use_android") == "0") return;
    PublicManager::Instance().skinController->UpdateSkin_Wobrin(*wobrinSprite, lineImage, wobrinBodyTR, [this] {
        ComeDown();
        isShow = true;
    });
}

void UIWobrinGarden::ComeDown() { WindowMoves::MoveTo(*wobrin, showPosition); }

void UIWobrinGarden::HideWobrin() {
    // A move still under way would carry it off resetPosition again.
    engine::theTweens.Kill(*wobrin);
    wobrin->SetLocalPosition(resetPosition);
    wobrin->SetActive(false);
    isShow = false;
}

void UIWobrinGarden::OnClickWobrin() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Kill_Ladybug_2);
    ComeDown();
    UIControl::Open_WobrinGardenInfo();
}
