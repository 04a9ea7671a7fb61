/*
 * Gets an identity from the device's game service or from Apple and passes it to the caller's
 * done. Both ways first ask the player, and done comes only after his yes and a successful answer.
 * After a refusal, an error or a switched-off game service it does not come, so a caller must not
 * keep anything waiting for it.
 */
#include "startup/OutsideAccount.h"

#include "core/GameServiceManager.h"
#include "core/LocalStore.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/SaveKeyName.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/platform/GameServices.h"
#include "engine/platform/SignIn.h"
#include "startup/AccountForm.h"
#include "startup/Words.h"
#include "ui/SceneLoadManager.h"
#include "ui/UIControl.h"

using namespace AccountForm;

static constexpr const char* apple = "apple";

bool OutsideAccount::Offers(AccountType type) {
    // A game service has to be available on the device and also switched on in the tables. Apple
    // depends on the sign-in platform alone, and the remaining kinds of account are offered
    // everywhere.
    const LocalDB& data = Tables();
    switch (type) {
    case AccountType::GOOGLE_PLAY:
        return engine::theGameServices.Available() && data.SettingLoad_BoolType("game_service_gpgs");
    case AccountType::GAME_CENTER:
        return engine::theGameServices.Available() && data.SettingLoad_BoolType("game_service_gc");
    case AccountType::APPLE_ID:
        return engine::theSignIn.Offers(apple);
    default:
        return true;
    }
}

void OutsideAccount::OfferGameService() {
    const GameConfigData& config = PublicManager::configData;
    UIControl::ConfirmTypeTwoBtn(Text(Words::AskForGameServices), config.warningVoicePlayOn, config.warningVoicePlayOff,
                                 [](ConfirmList answer) {
                                     // Result3 leaves the setting as it was. Result1 switches the
                                     // service on, and any other answer switches it off; both are
                                     // stored.
                                     if (answer == ConfirmList::Result3) return;
                                     const bool on = answer == ConfirmList::Result1;
                                     Memory::Instance().EnableGameService = on;
                                     Save::SaveBool(SaveKeyName::SET_USE_GAMESERVICE, on);
                                     // Comes after saving, so the choice is already stored when
                                     // the game begins again. Switching off needs no restart here.
                                     if (on) SceneLoadManager::Instance().RestartGame();
                                 });
}

void OutsideAccount::GameService(int question, Done done) {
    // The offer takes the place of the question and done is dropped, since accepting it restarts
    // the game.
    if (!Memory::Instance().EnableGameService) return OfferGameService();
    UIControl::Confirm(Text(question), Text(Words::OK), [done = std::move(done)](bool confirmed) {
        if (!confirmed) return;
        // Asked after the yes, so the answer is that of the moment in which the token is wanted.
        if (!GameServiceManager::Instance().IsGameServiceReady()) return Say(Words::GameServicesNotReady);
        GameServiceManager::Instance().GetIDToken(Awaited(done), [](const std::string& error) { Say(error); });
    });
}

void OutsideAccount::Apple(int question, Done done) {
    UIControl::Confirm(Text(question), Text(Words::OK), [done = std::move(done)](bool confirmed) {
        if (!confirmed) return;
        engine::theSignIn.Start(apple, Awaited([done](const engine::SignIn::Result& result) {
                                    // A result can come without an error and still lack an id, so
                                    // both are tested. The player then reads NoAppleID, otherwise
                                    // the error's own text.
                                    if (result.error.empty() && !result.userId.empty()) {
                                        Log("Apple sign-in: an id arrived");
                                        return done({{"id", result.userId}});
                                    }
                                    result.error.empty() ? Say(Words::NoAppleID) : Say(result.error);
                                }));
    });
}
