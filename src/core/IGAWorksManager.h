#pragma once
#include "core/Cover.h"
#include "core/MonoSingleton.h"

// The second offerwall. What players earn there comes by mail.
class IGAWorksManager : public MonoSingleton<IGAWorksManager> {
public:
    void InitAdpopcorn(); // every start of the main scene; connects once
    void IGAW_ShowOfferwall();
    void AppPaused(bool paused) override;

private:
    void Returned();
    bool isInit = false;
    std::optional<Cover> loading; // until the offerwall shows, or the player is back without an answer
};
