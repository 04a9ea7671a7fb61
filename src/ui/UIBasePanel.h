#pragma once
#include <typeindex>

#include "core/Game.h"
#include "engine/ui/Layouts.h"

// A popup window. There is one of each type, made from the layout file of its name when it is first opened, and used
// again from then on: an opening resets its place, its content is up to its own Show. Opened through UIControl only.
//
// In the layout's root, `anim` says how the window comes and goes (none, scale, widen, slide), `escLock` keeps the back
// key off, and of the panels of one `group` only the newest stays open.
class UIBasePanel : public Component {
public:
    // The panel of that type on top of all others, with its window still closed: fill it, then show it.
    template <class Panel>
    static Panel& Create() {
        UIBasePanel& panel = Prepare(typeid(Panel), engine::Layouts::FileOf<Panel>(),
                                     [](Node& node) -> UIBasePanel& { return node.GetOrAdd<Panel>(); });
        return static_cast<Panel&>(panel);
    }
    // For a panel that is not worth keeping; close it first.
    template <class Panel>
    static void Destroy(Node& node) {
        Discard(typeid(Panel), node);
    }

    void Fields(FieldList& f) override;
    void Created() override;

    // Each asks once: a second one while the panel is showing, or closing, is ignored together with its callback.
    virtual void Show() { AnimateShow({}, true); }
    virtual void ShowWithCallback(Action onCompleteShow) { AnimateShow(std::move(onCompleteShow), true); }
    virtual void ShowWithoutSound(Action onCompleteShow) { AnimateShow(std::move(onCompleteShow), false); }
    // What the back key does.
    virtual void Close() { AnimateClose({}, true); }
    virtual void CloseWithCallback(Action onCompleteClose) { AnimateClose(std::move(onCompleteClose), true); }
    virtual void CloseWithoutSound(Action onCompleteClose) { AnimateClose(std::move(onCompleteClose), false); }
    // At once, whatever it is doing, and without an answer to anybody.
    virtual void ForceClose();

    Node* mainPanel = nullptr; // the window itself; what lies around it fades
    bool escLock = false;
    std::string group;
    UIPanelState panelState = UIPanelState::None;
    int level = 0;   // what has come up last lies highest: see Cover
    int opening = 0; // counts them, and what is shown one after the other in the same one: see WhileOpen

protected:
    // The answer to whoever opened it, set by each opening. Runs once the window has gone, however the player closed
    // it, or when the panel is opened anew before that.
    Action onClosed;
    // What the player answers: closes the window with `answer` in the place of onClosed. Ignored when it is closing
    // already, and before he can have read the question.
    void CloseWith(Action answer, bool playSound = false);
    // Whether what it shows has stood for so many seconds. A second tap on what brought it up often lands on one of its
    // buttons: what decides at once asks this first, and what pays without a question waits for the slower taps, too.
    static constexpr double toAnswer = 0.35, toPay = 0.5; // the window stands after 0.3
    bool IsRead(double after = toAnswer) const;
    template <class F, class... Args>
    static Action Tell(F callback, Args... answer) {
        return [=] {
            if (callback) callback(answer...);
        };
    }

    // Runs when the panel has gone, however that came about: the place to let go of pictures and sounds. Overrides end
    // with the base form.
    virtual void OnClose();

private:
    static UIBasePanel& Prepare(std::type_index type, const std::string& layout, UIBasePanel& (*component)(Node&));
    static void Discard(std::type_index type, Node& node);
    void Set();
    void AnimateShow(Action onComplete, bool playSound);
    void AnimateClose(Action onComplete, bool playSound);
    void StopMoving();

    UIAnimationType animation = UIAnimationType::Scale;
    Vec2 place;         // of the window, from its anchors
    double shownAt = 0; // seconds of the game's clock
};

// As Bound, but only until the window closes: it is used again, and a late answer was meant for the last time. Whatever
// else counts its openings may use it, too.
template <class Panel, class F>
auto WhileOpen(Panel* self, F call) {
    return Bound(self, [self, asked = self->opening, call = std::move(call)]<class... Args>(Args&&... args) mutable {
        if (asked != self->opening) return;
        if constexpr (std::is_member_function_pointer_v<F>)
            std::invoke(call, self, std::forward<Args>(args)...);
        else
            std::invoke(call, std::forward<Args>(args)...);
    });
}
