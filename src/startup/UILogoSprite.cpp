/*
 * Picks one of three logos by the title_logo setting. Started hides them all and StartTitleLogo
 * brings one in, so Started has to come first or it would hide the logo again.
 */
#include "startup/UILogoSprite.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "ui/AtlasImageAnimator.h"

template class engine::Kind<UILogoSprite>;

void UILogoSprite::Fields(FieldList& f) {
    f("logoClip", logoClip)("defaultLogo", defaultLogo)("anniversaryTitle", anniversaryTitle);
}

void UILogoSprite::Started() {
    anniversaryTitle->SetActive(false);
    logoClip->GetNode().SetScale(0);
    defaultLogo->SetScale(0);
}

void UILogoSprite::StartTitleLogo() {
    const Memory& memory = Memory::Instance();
    const std::string name = Setting("title_logo", "Title");
    Log("Title Sprite Name : " + name);
    if (name == "anniversary") return anniversaryTitle->SetActive(true);
    // Stays the choice when there are no clips or none has this name.
    Node* logo = defaultLogo;
    if (const auto& clips = memory.Asset_title_clip; clips && clips->Find(name)) {
        logoClip->library = clips;
        logoClip->Play(name);
        logo = &logoClip->GetNode();
    }
    engine::TweenScale(*logo, {1, 1}, 0.6f).Ease(Ease::OutBack);
}
