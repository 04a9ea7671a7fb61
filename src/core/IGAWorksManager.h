#pragma once
#include "core/MonoSingleton.h"

// The second offerwall. What players earn there comes by mail.
class IGAWorksManager : public MonoSingleton<IGAWorksManager> {
public:
    void InitAdpopcorn(); // every start of the main scene; connects once
    void IGAW_ShowOfferwall();
    void AppPaused(bool paused) override;

private:
    void Returned();
    void CloseLoading();
    bool isInit = false;
    bool loading = false; // the loading cover is up for the offerwall
};
