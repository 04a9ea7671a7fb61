#pragma once
#include <typeindex>

#include "core/Game.h"
#include "engine/ui/Layouts.h"

// A full screen that lies over the garden, reached from the bottom bar. Like panels, each type has one object, made
// from the layout file of its name; screens come and go at once.
class UIBaseScene : public Component {
public:
    // Made or taken from the pool, and not yet shown.
    template <class Screen>
    static Screen& Create() {
        return Prepare(typeid(Screen), engine::Layouts::FileOf<Screen>()).template GetOrAdd<Screen>();
    }

    void Fields(FieldList& f) override;
    void Created() override;

    // The screen; its `mainPanel` is switched on by the screen type once it has something to show.
    virtual void Show() { Open({}, true); }
    virtual void ShowWithoutSound() { Open({}, false); }
    virtual void ShowWithCallback(Action onCompleteShow) { Open(std::move(onCompleteShow), true); }
    virtual void Close() { OnClose(); }
    virtual void CloseWithCallback(Action onCompleteClose);

    Node* mainPanel = nullptr;

protected:
    // Runs when the screen goes, however that comes about. Overrides end with the base form.
    virtual void OnClose();

private:
    static Node& Prepare(std::type_index type, const std::string& layout);
    void Open(Action onComplete, bool playSound);
};
