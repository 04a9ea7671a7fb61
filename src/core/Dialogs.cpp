#include "core/Dialogs.h"

#include "core/Tables.h"

void Say(std::string text, SoundIndex sound, Action then) {
    Dialogs::MessageBox(sound, std::move(text), Text(3), std::move(then));
}

void Say(int textId, SoundIndex sound, Action then) { Say(Text(textId), sound, std::move(then)); }
