/*
 * Keeps a stack of messages and shows the last in one window. Show adds a message and puts the
 * newest on display; Close acts by that message's type, and for a Default one takes it off, brings
 * back the one beneath and then runs its action. With A waiting for an answer, opening B gives {A,
 * B}; closing B shows A again.
 */
#include "ui/UIMessageBox.h"

#include "core/Dialogs.h"
#include "core/InPlaceOf.h"
#include "core/SoundSystem.h"
#include "core/WebViewManager.h"
#include "engine/platform/Device.h"
#include "ui/SceneLoadManager.h"
#include "ui/UIPeek.h"

template class engine::Kind<UIMessageBox>;

void Dialogs::MessageBox(SoundIndex sound, std::string message, std::string button, Action then, AlertType type,
                         std::string link) {
    // Where a replacement is set, it gets the whole call and no window is created here.
    if (const auto& other = InPlaceOf<MessageBox>) return other(sound, message, button, then, type, link);
    UIBasePanel::Create<UIMessageBox>().Show(sound, message, button, then, type, link);
}

void UIMessageBox::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("labelText", labelText)("confirmButton", confirmButton)("closeButton", closeButton)("peek", peek);
}

void UIMessageBox::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    confirmButton->OnClick([this] { Close(); });
}

void UIMessageBox::Show(SoundIndex sound, std::string caption, std::string button, Action onResult, AlertType type,
                        std::string link) {
    Log("Message box: " + caption);
    // The last one may be read and closing.
    const Action then = !messages.empty() && messages.back().read ? Answered() : Action();
    // Default messages that nobody waits for are dropped, not brought back later.
    std::erase_if(messages, [](const Message& each) { return each.type == AlertType::Default && !each.onResult; });
    auto place = messages.end();
    // The new message goes beneath such a one, which therefore stays last and is what ShowNewest
    // displays.
    if (!messages.empty() && messages.back().type != AlertType::Default) --place; // that one leaves no way on
    messages.insert(place, {sound, std::move(caption), std::move(button), std::move(onResult), type, std::move(link)});
    ShowNewest();
    // Runs last, since the action may open another message box and must find the list and the
    // window settled.
    if (then) then();
}

void UIMessageBox::ShowNewest() {
    const Message& message = messages.back();
    labelText->SetText(message.caption);
    confirmButton->label->SetText(message.button);
    SoundSystem::Instance().PlaySE_ID(message.sound);
    ShowWithoutSound({});
    peek->Show(message.sound == SoundIndex::Alert ? "wow" : message.sound == SoundIndex::Success ? "happy" : "open");
}

void UIMessageBox::Close() {
    if (messages.empty()) return;
    switch (messages.back().type) {
    case AlertType::Default:
        // Tells a Show that comes during the closing that this one has had its answer.
        messages.back().read = true;
        return CloseWithCallback([this] {
            const Action then = Answered();
            // The messages live in the panel, so this counts on Create handing back the same one.
            // The older message returns before the action runs, so a box opened by the action
            // comes above it.
            if (!messages.empty()) Create<UIMessageBox>().ShowNewest();
            if (then) then();
        });
    case AlertType::Restart:
        return SceneLoadManager::Instance().RestartGame();
    case AlertType::OpenURL:
        return WebViewManager::OpenUrl(messages.back().link);
    case AlertType::QuitGame:
        return engine::theDevice.Quit();
    }
}

// Drops all messages together with their actions: whoever waited gets no answer.
void UIMessageBox::ForceClose() {
    messages.clear();
    UIBasePanel::ForceClose();
}

// Needs at least one message. The action is moved out first because pop_back destroys its holder.
Action UIMessageBox::Answered() {
    Action then = std::move(messages.back().onResult);
    messages.pop_back();
    return then;
}
