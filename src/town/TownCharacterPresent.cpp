/*
 * Waits until a present is due, then marks one creature at random as carrying it. Offer sits out
 * the server's cool time first, then tries its luck, with a pause kept on the device after each
 * miss. It ends once a present is on show; a tap fetches the reward, and the answer to that starts
 * the next round.
 */
#include "town/TownCharacterPresent.h"

#include "core/Cover.h"
#include "core/LocalStore.h"
#include "core/MainSystem.h"
#include "core/TableRows.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "rewards/GardenLadybugReward.h"

template class engine::Kind<TownCharacterPresent>;

void TownCharacterPresent::InitGnarPresent(std::vector<TownCharacter*> characters) {
    theCharacters = std::move(characters);
    delaySaveKey = MainSystem::EncryptString(SaveKeyName::TOWN_GNAR_PRESENT_DELAY);
    delayTime = QorExtensions::ToString2DateTime(Load::LoadString(delaySaveKey)).ToUtc();
    // The old round is stopped first, since after its waits it would go on with the new creatures
    // beside the new round.
    offering.Stop();
    offering = Start(Offer());
}

Task TownCharacterPresent::Offer() {
    while (MainSystem::GetCoolTimeForEndTime(CooltimeType::Town_Present).SecondsSince(DateTime::UtcNow()) > 0)
        co_await RealSeconds(1);
    const std::string id = Setting("town_present_ladybug_id", "0");
    const DataRows presents = Select(OptionalTableRows(DBNames::LADYBUG), "id", id);
    // An id of "0", no such row or an empty street means no presents until InitGnarPresent is
    // called again.
    if (id == "0" || presents.empty() || theCharacters.empty()) co_return;
    ladybugData = presents[0];
    // One that ends later than any can was begun while the device's clock was wrong.
    if (delayTime.SecondsSince(DateTime::UtcNow()) > ladybugData.Int("delay_time")) delayTime = {};
    for (;;) {
        while (delayTime.SecondsSince(DateTime::UtcNow()) > 0) co_await RealSeconds(2);
        // The chance is in percent: 5 wins with the numbers 0 to 499 out of 10000. A miss puts the
        // next try off by delay_time.
        if (theRandom.Int(0, 9999) < ladybugData.Int("prob") * 100) break;
        SaveDelay();
    }
    theCharacters[static_cast<size_t>(theRandom.Int(0, static_cast<int>(theCharacters.size()) - 1))]->ShowPresent(true);
}

void TownCharacterPresent::SaveDelay() {
    delayTime = DateTime::UtcNow().AddSeconds(ladybugData.Int("delay_time"));
    Save::SaveString(delaySaveKey, QorExtensions::ToDateTime2String(delayTime));
}

void TownCharacterPresent::GetGnarletPresent(TownCharacter& character) {
    if (!character.HasPresent()) return;
    character.ShowPresent(false); // it is given once, however the request goes
    character.GetNode().Get<GardenLadybugReward>()->GetReward(
        CooltimeType::Town_Present, ladybugData, Awaited(Bound(this, &TownCharacterPresent::OnCompleteGetReward)));
}

void TownCharacterPresent::OnCompleteGetReward() {
    SaveDelay();
    // Off the screen no new round begins; InitGnarPresent starts one.
    if (ActiveInTree()) offering = Start(Offer());
}
