#include "ui/System_MiniAlert.h"

#include "core/Dialogs.h"
#include "core/InPlaceOf.h"
#include "core/SoundSystem.h"
#include "engine/ui/Layouts.h"
#include "ui/UIRoot.h"
#include "ui/WindowMoves.h"

template class engine::Kind<System_MiniAlert>;

static constexpr Vec2 away{0, 1000};
static Ref<System_MiniAlert> lastWord;

void Dialogs::Notify(std::string caption, Action then) {
    if (const auto& other = InPlaceOf<Notify>) return other(caption, then);
    if (!lastWord)
        lastWord = &engine::theLayouts.Build<System_MiniAlert>("System_MiniAlert", UIRoot::Instance().ToastRoot());
    lastWord->Show(std::move(caption), std::move(then));
}

void System_MiniAlert::Fields(FieldList& f) { f("mainPanel", mainPanel)("label_text", label_text); }

void System_MiniAlert::Created() { place = mainPanel->LocalPosition(); }

void System_MiniAlert::Show(std::string message, Action result) {
    resultHandler = std::move(result);
    label_text->SetText(std::move(message));
    constexpr float widest = 900; // what is longer takes a second line
    label_text->GetNode().SetWidth(std::min(label_text->PreferredSize().x + 1, widest));
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Bubble_Pop);
    mainPanel->SetLocalPosition(place + away);
    WindowMoves::MoveTo(*mainPanel, place);
    closing.Stop();
    closing = Start(CloseWithDelay());
}

Task System_MiniAlert::CloseWithDelay() {
    co_await Seconds(3);
    WindowMoves::MoveTo(*mainPanel, place + away, Bound(this, &System_MiniAlert::OnCompleteClose));
}

void System_MiniAlert::OnCompleteClose() {
    // Forgotten first: the answer may bring the next word.
    Action answer = std::exchange(resultHandler, nullptr);
    lastWord = nullptr;
    GetNode().Destroy();
    if (answer) answer();
}
