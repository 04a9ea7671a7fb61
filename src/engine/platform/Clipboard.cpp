/*
 * Keeps a copy of each text set here and shares it with the desktop's clipboard unless the device
 * is contained.
 */
#include "engine/platform/Clipboard.h"

#include <SDL.h>

#include "engine/platform/Device.h"

namespace engine {

Clipboard theClipboard;

void Clipboard::SetText(const std::string& text) {
    kept = text;
    if (!theDevice.contained) SDL_SetClipboardText(text.c_str());
}

std::string Clipboard::GetText() const {
    // SDL's clipboard needs video running; without it the program's own copy answers.
    if (theDevice.contained || !SDL_WasInit(SDL_INIT_VIDEO)) return kept;
    char* shared = SDL_GetClipboardText();
    std::string text = shared ? shared : "";
    // SDL's text belongs to the caller, and SDL_free accepts null.
    SDL_free(shared);
    return text;
}

} // namespace engine
