/*
 * Lets the player change sound, looks and notifications, and holds the buttons for help, terms, a
 * fresh download, restart and the end of the account. Created ties each control to its handler
 * once; Show then fills the controls from memory, local saves and PushNotificationManager without
 * setting those handlers off. Changes are stored or sent as they are made, while the particle
 * count and a changed time reach the garden when the window closes. Deleting the account passes
 * through two confirmations that share deleteKey.
 */
#include "menu/UIGameOption.h"

#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/PushNotificationManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/WebViewManager.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/platform/Clipboard.h"
#include "engine/platform/Device.h"
#include "garden/GardenBackEffect.h"
#include "garden/GardenBackground.h"
#include "garden/GardenTable.h"
#include "garden/MainSceneControl.h"
#include "menu/Openers.h"
#include "menu/Words.h"
#include "net/AccountServerBridge.h"
#include "net/PushNotificationServerBridge.h"
#include "net/ServerBridges.h"
#include "startup/ClientVersion.h"
#include "startup/Openers.h"
#include "ui/SceneLoadManager.h"
#include "ui/UICategoryToggle.h"
#include "ui/UITimeSet.h"
#include "ui/UIToggleButtonGroup.h"

template class engine::Kind<UIGameOption>;
void UIControl::Open_MenuConfig() { UIBasePanel::Create<UIGameOption>().Show(); }

namespace {

constexpr int mostHouseGroups = 4;

// Stored through the string saves; UpdateContents reads the particle count back as text and
// converts it.
void Keep(const char* key, float value) { MainSystem::Instance().SaveLocal_String(key, value); }

// A saved number outside 1 to 4 counts as 4: 0 and 9 both give 4, while 2 stays 2.
int HouseGroups() {
    const int count = Load::LoadInt(SaveKeyName::SET_HOUSE_GROUP);
    return count >= 1 && count <= mostHouseGroups ? count : mostHouseGroups;
}

} // namespace

void UIGameOption::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("copySerialKeyButton", copySerialKeyButton)("contactUsButton", contactUsButton);
    f("communityButton", communityButton)("termsButton", termsButton)("deleteAccountButton", deleteAccountButton);
    f("reDownAssetButton", reDownAssetButton)("titleButton", titleButton)("gameQuitButton", gameQuitButton);
    f("categoryToggles", categoryToggles)("pages", pages)("Version_Label", Version_Label);
    f("bgmSlider", bgmSlider)("seSlider", seSlider)("voiceSlider", voiceSlider)("particleSlider", particleSlider);
    f("groupCountSlider", groupCountSlider)("groupCountLabel", groupCountLabel);
    f("pushPresentToggle", pushPresentToggle)("pushVezezuToggle", pushVezezuToggle);
    f("pushMaterialToggle", pushMaterialToggle)("pushSprinklerToggle", pushSprinklerToggle);
    f("pushDayToggle", pushDayToggle)("pushNightToggle", pushNightToggle)("tableFixToggle", tableFixToggle);
    f("theTimeSet", theTimeSet)("gardenBackEffectToggleGroup", gardenBackEffectToggleGroup);
    f("gardenBackEffectToggles", gardenBackEffectToggles);
}

void UIGameOption::Created() {
    UIBasePanel::Created();
    // The index ties a tab to its page, so both lists must have the same order.
    for (size_t i = 0; i < categoryToggles.size(); ++i)
        categoryToggles[i]->Init(static_cast<int>(i), [this](int page) { ShowPage(page); });
    BindSliders();
    BindSwitches();
    BindButtons();
}

void UIGameOption::Show() {
    const Memory& memory = Memory::Instance();
    Version_Label->SetText(
        Format(Text(Words::VersionsAndGardener), {ClientVersion(), Setting("Version_contents"), memory.svkey}));
    theTimeSet->Init();
    // The tab is marked without calling its handler, so the next line has to show its page.
    categoryToggles[0]->SetWithoutNotify(true);
    ShowPage(0);
    UpdateContents();
    UIBasePanel::Show();
}

void UIGameOption::ShowPage(int page) {
    nowCategory = page;
    for (size_t i = 0; i < pages.size(); ++i) pages[i]->SetActive(static_cast<int>(i) == nowCategory);
}

void UIGameOption::Close() {
    if (theTimeSet->IsChangeValue()) {
        Log("시간 설정이 바뀌었으니 화원 전체를 갱신해보자");
        PublicControl::m_SceneControl->UpdateServerTime();
    }
    // The slider is read when the callback runs, so the garden gets its last position.
    CloseWithCallback(
        [this] { PublicControl::m_SceneControl->gardenBackground->FxParticleCount(particleSlider->Value()); });
}

void UIGameOption::UpdateContents() {
    const Memory& memory = Memory::Instance();
    using Push = PushNotificationManager;
    // Set silently here and below: the handlers would save the same values again, and the one for
    // presents would ask the server to turn its switch round whenever the window opens.
    bgmSlider->SetSilently(memory.VolumeBGM);
    seSlider->SetSilently(memory.VolumeSE);
    voiceSlider->SetSilently(memory.VolumeVOICE);
    particleSlider->SetSilently(
        QorExtensions::ToSingle(MainSystem::Instance().LoadLocal_String(SaveKeyName::SET_PARTICLE_COUNT, 1)));
    groupCountSlider->SetSilently(static_cast<float>(HouseGroups()));
    ShowGroupCount(HouseGroups());
    // Three sources meet here: the player's data for presents, PushNotificationManager for the
    // next three, and local saves for day, night and the fixed table.
    const std::pair<UIToggleButton*, bool> switches[] = {
        {pushPresentToggle, memory.UserData.enablePresentPush},
        {pushVezezuToggle, Push::GetPushSetting(PushType::VEZEZU)},
        {pushSprinklerToggle, Push::GetPushSetting(PushType::SPRINKLER)},
        {pushMaterialToggle, Push::GetPushSetting(PushType::GACHA)},
        {pushDayToggle, Load::LoadBool(SaveKeyName::SET_PUSH_DAY, false)},
        {pushNightToggle, Load::LoadBool(SaveKeyName::SET_PUSH_NIGHT, false)},
        {tableFixToggle, Load::LoadBool(SaveKeyName::SET_TABLE_FIX, false)},
    };
    for (const auto& [each, on] : switches) each->SetWithoutNotify(on);
    gardenBackEffectToggleGroup->CheckToggle(Load::LoadInt(SaveKeyName::SET_GARDEN_BACKEFFECT));
}

// --- Sound and looks

void UIGameOption::BindSliders() {
    bgmSlider->onChanged = [this](float value) { OnValueChangedBGMVolume(value); };
    // The assignment inside the argument gives memory and the save the same number.
    seSlider->onChanged = [](float value) { Keep(SaveKeyName::SET_SE_VOLUME, Memory::Instance().VolumeSE = value); };
    voiceSlider->onChanged = [](float value) {
        Keep(SaveKeyName::SET_VOICE_VOLUME, Memory::Instance().VolumeVOICE = value);
    };
    // The garden follows when the window has closed.
    particleSlider->onChanged = [](float value) { Keep(SaveKeyName::SET_PARTICLE_COUNT, value); };
    groupCountSlider->onChanged = [this](float value) {
        // The slider gives a float. Rounding turns 2.6 into 3, where a cast alone would cut it to
        // 2.
        const int count = static_cast<int>(std::nearbyint(value));
        Save::SaveInt(SaveKeyName::SET_HOUSE_GROUP, count);
        ShowGroupCount(count);
    };
}

void UIGameOption::OnValueChangedBGMVolume(float value) {
    Memory& memory = Memory::Instance();
    // Lifted to the lower limit first, so that memory, the save and the music channel get the same
    // value.
    memory.VolumeBGM = std::max(value, SoundSystem::silent);
    Keep(SaveKeyName::SET_BGM_VOLUME, memory.VolumeBGM);
    SoundSystem::Instance().SetVolume(memory.MainBGM_Chanel, memory.VolumeBGM, 0);
}

void UIGameOption::ShowGroupCount(int count) { groupCountLabel->SetText(Format(Text(Words::HousesAtATime), {count})); }

void UIGameOption::BindSwitches() {
    using Push = PushNotificationManager;
    // EnablePush tells the two switches apart by number: 0 for day, 1 for night.
    pushDayToggle->onValueChanged = [](bool on) { Push::Instance().EnablePush(0, on); };
    pushNightToggle->onValueChanged = [](bool on) { Push::Instance().EnablePush(1, on); };
    pushVezezuToggle->onValueChanged = [](bool on) { Push::SetPushSetting(PushType::VEZEZU, on); };
    pushSprinklerToggle->onValueChanged = [](bool on) { Push::SetPushSetting(PushType::SPRINKLER, on); };
    pushMaterialToggle->onValueChanged = [](bool on) { Push::SetPushSetting(PushType::GACHA, on); };
    // The server turns it round; where it refuses, the switch goes back to what holds.
    pushPresentToggle->onValueChanged = [this](bool) {
        // The request carries no wanted state, so the switch's own value is ignored and the
        // callback reads the player's data instead.
        ServerBridges::pushNotification.SetPushState(Bound(
            this, [this] { pushPresentToggle->SetWithoutNotify(Memory::Instance().UserData.enablePresentPush); }));
    };
    tableFixToggle->onValueChanged = [](bool on) {
        // UpdateContents takes no argument, so the setting is saved before the table is asked to
        // update.
        Save::SaveBool(SaveKeyName::SET_TABLE_FIX, on);
        PublicControl::m_SceneControl->gardenBackground->gardenTable->UpdateContents();
    };
    // A toggle's place in the list is the number that is saved, so reordering the toggles would
    // change what existing saves mean. The handler keeps a copy, as `i` is gone when it runs.
    for (size_t i = 0; i < gardenBackEffectToggles.size(); ++i)
        gardenBackEffectToggles[i]->onClick = [effect = static_cast<int>(i)] {
            Save::SaveInt(SaveKeyName::SET_GARDEN_BACKEFFECT, effect);
            PublicControl::m_SceneControl->gardenBackEffect->UpdateContents();
        };
}

// --- Buttons

void UIGameOption::BindButtons() {
    closeButton->OnClick([this] { Close(); });
    // Puts the touch sound before the action. The close button is bound without this wrapper.
    auto does = [](Button* button, Action what) {
        button->OnClick([what = std::move(what)] {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            what();
        });
    };
    does(copySerialKeyButton, [] {
        engine::theClipboard.SetText(Memory::Instance().svkey);
        Say(Words::GardenerNumberCopied, SoundIndex::Success);
    });
    does(contactUsButton, [] { MainSystem::ContactUS(Setting("question_send_url"), false); });
    does(communityButton, [] { WebViewManager::OpenUrl(Setting("notice_site_url")); });
    does(termsButton, [] { UIControl::Open_TermsAgree(true); });
    does(reDownAssetButton,
         [] { UIControl::Confirm(Text(Words::AskToDownloadAllAgain), Text(Words::OK), RedownloadAsset); });
    does(titleButton, [] { SceneLoadManager::Instance().RestartGame(); });
    does(gameQuitButton, [] { engine::theDevice.Quit(); });
    does(deleteAccountButton, [this] { OnClickDeleteAccount(); });
}

void UIGameOption::RedownloadAsset(bool confirmed) {
    if (!confirmed) return;
    // The restart has to come after the deletions, so that the game begins again without these
    // copies. Beyond the three folders, just the files named in the update list are deleted.
    for (const char* folder : {"micons", "iicons", "gardens"}) MainSystem::DeleteLocalFolder(folder);
    for (const std::string& file : Memory::Instance().AssetBundlesUpdateList) MainSystem::DeleteLocalFile(file);
    MainSystem::Instance().DeleteLocal_String(SaveKeyName::FRIEND_RECOMMEND);
    SceneLoadManager::Instance().RestartGame();
}

// --- The end of an account: a question, then a number to type

void UIGameOption::OnClickDeleteAccount() {
    // A yes here deletes nothing yet: it leads to DeleteAccountConfirm1, which asks for a number,
    // and from there to DeleteAccountConfirm2, which sends the request.
    UIControl::ConfirmForGood(Text(Words::AskToDeleteAccount), Text(Words::DeleteAnyway),
                              Bound(this, &UIGameOption::DeleteAccountConfirm1));
}

void UIGameOption::DeleteAccountConfirm1(bool confirmed) {
    if (!confirmed) return;
    // Drawn anew for each attempt. Starting at 1000 gives four digits without a leading zero. It
    // is kept as text because the typed answer is compared as text: for 1234, "1234" fits and
    // "01234" does not.
    deleteKey = std::to_string(theRandom.Int(1000, 9999));
    UIControl::InputWinForGood(Text(Words::DeleteAccount), Format(Text(Words::TypeNumberToDelete), {deleteKey}),
                               Text(Words::FourDigits), Text(Words::DeleteAccount),
                               Bound(this, &UIGameOption::DeleteAccountConfirm2), 45);
}

void UIGameOption::DeleteAccountConfirm2(bool confirmed, const std::string& typed) {
    if (!confirmed) return;
    // A wrong number brings a message, and no request goes out.
    if (typed != deleteKey) return Say(Words::NumberDiffers);
    // The restart waits for the bridge's callback; sending the request does not restart the game
    // by itself.
    ServerBridges::account.DeleteAccount(Awaited([] { SceneLoadManager::Instance().RestartGame(); }));
}
