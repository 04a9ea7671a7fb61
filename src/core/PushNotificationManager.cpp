#include "core/PushNotificationManager.h"

#include <sstream>

#include "core/LocalStore.h"
#include "core/MainSystem.h"
#include "engine/platform/Notifications.h"
#include "engine/platform/Push.h"

using engine::theNotifications;
using engine::thePush;

namespace {
struct Reminder {
    PushType type;
    const char* setting; // preference: the player wants it
    const char* id;      // preference: the one that is scheduled
    bool idIsEnciphered;
};
constexpr std::array reminders = {Reminder{PushType::VEZEZU, SaveKeyName::SET_PUSH_VEZEZU, "_PUSH_VEZEZU", false},
                                  Reminder{PushType::SPRINKLER, SaveKeyName::SET_PUSH_SPRINKLER, "_PUSH_WATER", true},
                                  Reminder{PushType::FLOWER, SaveKeyName::SET_PUSH_FLOWER, "_PUSH_FLOWER", true},
                                  Reminder{PushType::GACHA, SaveKeyName::SET_PUSH_MATERIAL, "_PUSH_GACHA", true}};

const Reminder& Of(PushType type) { return *std::ranges::find(reminders, type, &Reminder::type); }
std::string IdKey(PushType type) {
    const Reminder& reminder = Of(type);
    return reminder.idIsEnciphered ? MainSystem::EncryptString(reminder.id) : reminder.id;
}

// What was asked for, whether the player wants to hear it or not: seconds since 1970, title and message, a line each.
std::string WantedKey(PushType type) { return std::string(Of(type).id) + "_WANTED"; }

void Schedule(PushType type) {
    std::istringstream wanted(Load::LoadString(WantedKey(type)));
    int64_t time = 0;
    std::string title, message;
    wanted >> time;
    wanted.ignore();
    std::getline(wanted, title);
    std::getline(wanted, message, '\0');
    const int64_t seconds = time - theClock.Now() / 1000;
    // Kept, so that a later run of the game can still take it back.
    if (seconds > 0) Save::SaveInt(IdKey(type), theNotifications.Schedule(title, message, double(seconds)));
}
} // namespace

void PushNotificationManager::Created() {
    MonoSingleton::Created();
    thePush.onToken = Bound(this, &PushNotificationManager::OnTokenReceived);
    thePush.onMessage = [](const std::string& sender) { Log("a message from " + sender); };
}

void PushNotificationManager::AppFocused(bool focused) {
    if (focused) theNotifications.ClearShown();
}

void PushNotificationManager::GetPushtoken() {
    thePush.RequestToken(Bound(this, &PushNotificationManager::OnTokenReceived));
}

void PushNotificationManager::OnTokenReceived(const std::string& token) {
    Memory::Instance().PushToken = token;
    if (token.empty()) return;
    thePush.Subscribe("GeneralNotice");
    thePush.Subscribe("AndroidNotice");
}

void PushNotificationManager::EnablePush(int type, bool enable) {
    struct Topic {
        const char *name, *setting;
    };
    constexpr std::array topics = {Topic{"Day", SaveKeyName::SET_PUSH_DAY},
                                   Topic{"Night", SaveKeyName::SET_PUSH_NIGHT}};
    if (type < 0 || type >= static_cast<int>(topics.size())) return;
    const Topic& topic = topics[static_cast<size_t>(type)];
    if (enable)
        thePush.Subscribe(topic.name);
    else
        thePush.Unsubscribe(topic.name);
    Save::SaveBool(topic.setting, enable);
}

void PushNotificationManager::SetLocalPush(PushType type, const std::string& title, const std::string& message,
                                           int seconds) {
    DelLocalPush(type);
    if (seconds <= 0) return;
    Save::SaveString(WantedKey(type), Format("{0}\n{1}\n{2}", {theClock.Now() / 1000 + seconds, title, message}));
    if (GetPushSetting(type)) Schedule(type);
}

void PushNotificationManager::DelLocalPush(PushType type) {
    theNotifications.Cancel(Load::LoadInt(IdKey(type)));
    Save::Delete(WantedKey(type));
}

void PushNotificationManager::DelLocalPushes() {
    for (const Reminder& reminder : reminders) DelLocalPush(reminder.type);
}

bool PushNotificationManager::GetPushSetting(PushType type) { return Load::LoadBool(PushKeyToString(type), true); }

void PushNotificationManager::SetPushSetting(PushType type, bool on) {
    Save::SaveBool(PushKeyToString(type), on);
    theNotifications.Cancel(Load::LoadInt(IdKey(type)));
    if (on) Schedule(type);
}

std::string PushNotificationManager::PushKeyToString(PushType type) { return Of(type).setting; }
