/*
 * Ties SDL to the engine: App opens the window and sound, then repeats a frame until Quit is
 * called. A frame reads the system's events into theInput, answers what is waiting in theHttp and
 * theDispatcher, moves the stage and draws it, then sleeps. The mode kept by Open decides whether
 * events are read and pictures drawn, and the background flag stops stage, sound and drawing while
 * the answers go on. Open must succeed before frames run in a window, and Close takes things down
 * in a fixed order. The keyboard's text input for SDL is here too.
 */
#include "engine/platform/App.h"

#include <SDL.h>

#include "engine/audio/Audio.h"
#include "engine/base/Clock.h"
#include "engine/base/Dispatcher.h"
#include "engine/base/Log.h"
#include "engine/input/Input.h"
#include "engine/net/Http.h"
#include "engine/platform/Keyboard.h"
#include "engine/scene/Stage.h"
#include "engine/store/Preferences.h"

namespace engine {

App theApp;

namespace {
// A quicker screen would only warm the hand. A hair less than a sixtieth: a screen of 60 Hz keeps its own beat, which
// is never quite that.
constexpr double frameSeconds = 0.998 / 60;
// Ten rounds a second are enough to notice the window's return and to keep answering requests.
constexpr double backgroundSeconds = 0.1;
} // namespace

// SDL also counts drivers that show nobody anything.
static bool HasScreen() {
    SDL_LogSetAllPriority(SDL_LOG_PRIORITY_CRITICAL); // whoever calls says what is wrong
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
    // SDL names a driver only after video has started; before that the pointer is null and can't
    // become a string_view.
    std::string_view driver = SDL_GetCurrentVideoDriver();
    return driver != "offscreen" && driver != "dummy" && driver != "evdev" && SDL_GetNumVideoDisplays() > 0;
}

bool App::Open(const Options& options) {
    mode = options.mode;
    // HasScreen leaves SDL's video running when it succeeds. SDL counts its starts, so the second
    // start further down is harmless, and SDL_Quit ends them all at once.
    if (mode == Renderer::Mode::Window && !HasScreen()) {
        Error("there is no screen to open a window on");
        SDL_Quit();
        return false;
    }
    int width = options.width, height = options.height;
    // Both sides must be given: if either is 0 or less, both are replaced. Without a window, or
    // when the desktop's size can't be read, the reference itself is the size.
    if (width <= 0 || height <= 0) {
        width = static_cast<int>(options.reference.x);
        height = static_cast<int>(options.reference.y);
        SDL_DisplayMode screen{};
        if (mode == Renderer::Mode::Window && SDL_InitSubSystem(SDL_INIT_VIDEO) == 0 &&
            SDL_GetDesktopDisplayMode(0, &screen) == 0 && screen.h > 0) {
            // Room for the desktop's own bars.
            float share = std::min(1.f, 0.88f * static_cast<float>(screen.h) / options.reference.y);
            // One share for both sides keeps the reference's shape, and it never exceeds 1. With a
            // reference of 1080 x 1920 on a screen 1080 high the share is 0.88 * 1080 / 1920 =
            // 0.495, which gives a window of 534 x 950.
            width = static_cast<int>(options.reference.x * share);
            height = static_cast<int>(options.reference.y * share);
        }
    }
    if (!theRenderer.Open(mode, options.title, width, height)) return false;
    if (mode == Renderer::Mode::Window) {
        theRenderer.widest = options.widest;
        // Something to see while the program loads what it needs.
        theRenderer.Draw({}, 1, theStage.background);
        theRenderer.Present();
    }
    // The other modes run without a sound device.
    if (mode == Renderer::Mode::Window) theAudio.OpenDevice();
    theStage.SetReference(options.reference);
    theStage.SetScreen(theRenderer.Width(), theRenderer.Height());
    return true;
}

void App::Run() {
    while (!quitting) Frame();
}

void App::Frame() {
    // The order counts: input and answers come before the stage, so it moves and draws with what
    // has just arrived. What the stage itself enqueues waits for the Drain of the next frame.
    theClock.BeginFrame();
    PumpEvents();
    theHttp.Poll();
    theDispatcher.Drain();
    if (!background) {
        theStage.Frame();
        theAudio.Update(theClock.Delta());
        if (shown && mode != Renderer::Mode::None) {
            theRenderer.Draw(theStage.Picture(), theStage.PixelsPerUnit(), theStage.background);
            theRenderer.Present();
        }
    }
    // Outside the background check, so preferences are looked after even while the game stands
    // still.
    thePreferences.Update(theClock.Seconds());
    theClock.AwaitFrame(background ? backgroundSeconds : frameSeconds);
}

std::shared_ptr<Texture> App::Picture(Rect pixels) {
    // Drawn anew because the last frame may have been skipped, as when shown is false. It is
    // captured without being presented, so the window doesn't change.
    theRenderer.Draw(theStage.Picture(), theStage.PixelsPerUnit(), theStage.background);
    return theRenderer.Capture(pixels);
}

void App::Close() {
    // The stage quits before the flush, so that a preference it sets on the way out is still
    // written. It is emptied while the sound device and the renderer are still open, and SDL goes
    // last because both may rest on it.
    theStage.Quit();
    thePreferences.Flush();
    theAudio.StopAll();
    theStage.Reset();
    theAudio.CloseDevice();
    theRenderer.Close();
    SDL_Quit();
}

void App::Background(bool on) {
    // Minimizing may be reported as both minimized and hidden. Only a real change gets past here,
    // so sound and stage are paused and resumed once each.
    if (std::exchange(background, on) == on) return;
    theAudio.Pause(on);
    theStage.Paused(on);
    if (on) thePreferences.Flush(); // the system may end the program from here on
}

static Key KeyOf(const SDL_Keysym& key) {
    // Asked before the switch, where V would be just Other. Either Ctrl key will do.
    if (key.sym == SDLK_v && key.mod & KMOD_CTRL) return Key::Paste;
    switch (key.sym) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK:
        return Key::Back;
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
        return Key::Enter;
    case SDLK_BACKSPACE:
        return Key::Backspace;
    case SDLK_DELETE:
        return Key::Delete;
    case SDLK_LEFT:
        return Key::Left;
    case SDLK_RIGHT:
        return Key::Right;
    case SDLK_HOME:
        return Key::Home;
    case SDLK_END:
        return Key::End;
    case SDLK_TAB:
        return Key::Tab;
    default:
        return Key::Other;
    }
}

void App::PumpEvents() {
    if (mode == Renderer::Mode::None) return;
    // Fingers report their place as a share of the window, the mouse in window points.
    int pointsWide = 1, pointsHigh = 1;
    // Without a window both sizes stay 1, so the division below is never by zero.
    if (theRenderer.Window()) SDL_GetWindowSize(theRenderer.Window(), &pointsWide, &pointsHigh);
    auto world = [](float shareX, float shareY) { return theStage.ToWorld(theRenderer.ToPicture({shareX, shareY})); };
    // Turns window points into a share first, so mouse and fingers take the same way to the stage:
    // x = 135 in a window 540 points wide is 0.25.
    auto mouse = [&](int x, int y) {
        return world(static_cast<float>(x) / static_cast<float>(pointsWide),
                     static_cast<float>(y) / static_cast<float>(pointsHigh));
    };
    // Whether this round saw a change of size; resizing holds the same for the round before. If
    // rounds 5, 6 and 7 bring new sizes, the stage learns the last one in round 8, the first quiet
    // one.
    bool sized = false;
    for (SDL_Event event; SDL_PollEvent(&event);) {
        switch (event.type) {
        case SDL_QUIT:
            Quit();
            break;
        case SDL_MOUSEBUTTONDOWN:
            // SDL also reports touches as a made-up mouse. Those are left out here and below, or
            // one finger would press twice.
            if (event.button.which != SDL_TOUCH_MOUSEID && event.button.button == SDL_BUTTON_LEFT)
                theInput.Press(0, mouse(event.button.x, event.button.y));
            break;
        case SDL_MOUSEMOTION:
            if (event.motion.which != SDL_TOUCH_MOUSEID) theInput.Move(0, mouse(event.motion.x, event.motion.y));
            break;
        case SDL_MOUSEBUTTONUP:
            if (event.button.which != SDL_TOUCH_MOUSEID && event.button.button == SDL_BUTTON_LEFT)
                theInput.Release(0, mouse(event.button.x, event.button.y));
            break;
        case SDL_MOUSEWHEEL: {
            int x = 0, y = 0;
            // The wheel's event is read only for its amount, so the place is asked for separately,
            // in window points.
            SDL_GetMouseState(&x, &y);
            // SDL counts turning away from the user as positive; the sign is flipped for theInput.
            theInput.Wheel(mouse(x, y), {event.wheel.preciseX, -event.wheel.preciseY});
            break;
        }
        case SDL_FINGERDOWN:
            // The mouse is pointer 0, so fingers start at 1: finger 0 becomes 1, and 1003 becomes
            // 4. Press, move and release must use the same formula to stay one pointer.
            theInput.Press(1 + static_cast<int>(event.tfinger.fingerId % 1000),
                           world(event.tfinger.x, event.tfinger.y));
            break;
        case SDL_FINGERMOTION:
            theInput.Move(1 + static_cast<int>(event.tfinger.fingerId % 1000), world(event.tfinger.x, event.tfinger.y));
            break;
        case SDL_FINGERUP:
            theInput.Release(1 + static_cast<int>(event.tfinger.fingerId % 1000),
                             world(event.tfinger.x, event.tfinger.y));
            break;
        case SDL_KEYDOWN: {
            SDL_Keycode sym = event.key.keysym.sym;
            // SDL names a letter key by its small letter even with Shift held. This is the key
            // only; written text comes with SDL_TEXTINPUT.
            theInput.Strike(KeyOf(event.key.keysym), sym >= 'a' && sym <= 'z' ? static_cast<char>(sym) : '\0');
            break;
        }
        case SDL_TEXTINPUT:
            theInput.Type(event.text.text);
            break;
        case SDL_TEXTEDITING:
            // Text still being put together by an input method, not yet final.
            theInput.Compose(event.edit.text);
            break;
        case SDL_RENDER_DEVICE_RESET:
            // SDL sends this when the device has lost its textures and they must be made again.
            theRenderer.DropCopies();
            break;
        case SDL_WINDOWEVENT:
            switch (event.window.event) {
            case SDL_WINDOWEVENT_SIZE_CHANGED:
                sized = true;
                break;
            case SDL_WINDOWEVENT_MINIMIZED:
            case SDL_WINDOWEVENT_HIDDEN:
                Background(true);
                break;
            case SDL_WINDOWEVENT_RESTORED:
            case SDL_WINDOWEVENT_SHOWN:
                Background(false);
                break;
            case SDL_WINDOWEVENT_FOCUS_GAINED:
                theStage.Focused(true);
                break;
            case SDL_WINDOWEVENT_FOCUS_LOST:
                theStage.Focused(false);
                break;
            default:
                break;
            }
            break;
        default:
            break;
        }
    }
    // All letters are drawn for one size of the screen, and their pages are kept: not for each on the way.
    if (std::exchange(resizing, sized) && !sized) theStage.SetScreen(theRenderer.Width(), theRenderer.Height());
}

void Keyboard::Open(const Rect& field) {
    if (!theRenderer.Window()) return;
    Vec2 corner = theStage.ToPixel({field.x, field.Top()});
    float scale = theStage.PixelsPerUnit();
    // The picture may stand between side bars, so only x is shifted by its place in the window.
    // The input method uses the rectangle to put its candidates near the field.
    SDL_Rect place{static_cast<int>(corner.x + theRenderer.Place().x), static_cast<int>(corner.y),
                   static_cast<int>(field.w * scale), static_cast<int>(field.h * scale)};
    SDL_SetTextInputRect(&place);
    SDL_StartTextInput();
}

void Keyboard::Close() {
    if (theRenderer.Window()) SDL_StopTextInput();
}

} // namespace engine
