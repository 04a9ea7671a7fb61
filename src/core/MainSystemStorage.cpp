// What stays on the device.
#include "core/MainSystem.h"
#include "core/PushNotificationManager.h"
#include "core/SimpleAES.h"
#include "engine/store/Files.h"

// Keeps small values on the device with both key and text enciphered, and looks after the player's
// identity and the clearing of old data. Values are found again by enciphering the key anew, so
// EncryptString has to give the same result for the same text each time. SaveUUID, ForgetPlayer
// and DeleteUserData differ in how much they clear: one player's stored keys, the player in
// Memory, or both Memory's player and the whole store.
MainSystem& MainSystem::Instance() {
    static MainSystem rules;
    return rules;
}

std::string MainSystem::EncryptString(std::string_view text) { return SimpleAES::Encrypt(text); }

std::string MainSystem::DecryptString(std::string_view text) { return SimpleAES::Decrypt(text).value_or(""); }

void MainSystem::SaveLocal_String(std::string_view key, const engine::FormatArgument& value) {
    Save::SaveString(EncryptString(key), EncryptString(Format("{0}", {value})));
}

// Gives nothing both when no text is stored and when it can't be deciphered; just the second case
// is warned about.
std::optional<std::string> MainSystem::LoadLocal_String(std::string_view key) {
    const std::string stored = Load::LoadString(EncryptString(key));
    if (stored.empty()) return {};
    std::optional<std::string> text = SimpleAES::Decrypt(stored);
    if (!text) Warn("preference " + std::string(key) + " can't be deciphered");
    return text;
}

// The default is stored as well as returned when the key had no entry, so a first read creates it.
std::string MainSystem::LoadLocal_String(std::string_view key, const engine::FormatArgument& byDefault) {
    if (std::optional<std::string> text = LoadLocal_String(key)) return *text;
    // What can't be read stays: the right key may come back with the next build.
    if (Load::LoadString(EncryptString(key)).empty()) SaveLocal_String(key, byDefault);
    return Format("{0}", {byDefault});
}

void MainSystem::DeleteLocal_String(std::string_view key) { Save::Delete(EncryptString(key)); }

void MainSystem::LoadUUID() {
    Memory& memory = Memory::Instance();
    // Old releases kept the keys as they are.
    auto load = [this](const char* name) {
        // The plain value serves as the default, so a missing enciphered entry is created from it
        // here.
        std::string key = LoadLocal_String(name, Load::LoadString(name));
        // The plain copy goes only once the enciphered one can be read back; until then it stays
        // as the fallback.
        if (Load::Has(name) && LoadLocal_String(name)) Save::Delete(name);
        return key;
    };
    memory.uuid = load(SaveKeyName::USER_UUID);
    memory.userkey = load(SaveKeyName::USER_USERKEY);
    memory.svkey = load(SaveKeyName::USER_SVKEY);
}

static void DeleteWhatIsOfPlayer() {
    for (const char* key : SaveKeyName::ofPlayer) {
        // A key may be stored plain or enciphered, so both forms are deleted.
        Save::Delete(key);
        MainSystem::Instance().DeleteLocal_String(key);
    }
}

bool MainSystem::SaveUUID(const std::string& uuid, const std::string& userkey, const std::string& svkey) {
    return Save::AtOnce([&] {
        // Comes before the saves so that it can't delete what they write. The comparison is with
        // the key in Memory, so LoadUUID has to run first, or the same player would look like a
        // new one.
        if (svkey != Memory::Instance().svkey) DeleteWhatIsOfPlayer();
        SaveLocal_String(SaveKeyName::USER_UUID, uuid);
        SaveLocal_String(SaveKeyName::USER_USERKEY, userkey);
        SaveLocal_String(SaveKeyName::USER_SVKEY, svkey);
    });
}

void MainSystem::ForgetPlayer() {
    PushNotificationManager::DelLocalPushes();
    // Just the Player part of Memory goes back to its defaults; the cast leaves the rest alone.
    static_cast<Player&>(Memory::Instance()) = {};
}

void MainSystem::DeleteUserData() {
    ForgetPlayer();
    Save::DeleteAll();
    Save::Now();
}

static const char* TitleBackgroundKey(bool isDay) {
    return isDay ? SaveKeyName::LOCAL_TITLE_BG_KEY_DAY : SaveKeyName::LOCAL_TITLE_BG_KEY_NIGHT;
}

void MainSystem::SaveTitleBackground() {
    for (bool isDay : {true, false})
        SaveLocal_String(TitleBackgroundKey(isDay), Memory::Instance().Skin(Player::SkinPlace::GARDEN_BG, isDay));
}

std::string MainSystem::LoadTitleBackground(bool isDay) {
    // Uses the form without a default, so asking doesn't create an entry.
    return LoadLocal_String(TitleBackgroundKey(isDay)).value_or("0");
}

int64_t MainSystem::GetFileSize(std::string_view name) { return engine::theDataFolder.Size(name); }

void MainSystem::DeleteLocalFile(std::string_view name) { engine::theDataFolder.Delete(name); }

void MainSystem::DeleteLocalFolder(std::string_view name) { engine::theDataFolder.DeleteFolder(name); }
