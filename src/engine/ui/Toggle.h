#pragma once
#include <functional>
#include <vector>

#include "engine/scene/Component.h"

namespace engine {

class ToggleGroup;

// A switch: `on` is shown while it is on, `off` while it is not. In a group at most one is on.
class Toggle : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Destroyed() override;
    void PointerClick(const Pointer&) override;

    bool IsOn() const { return isOn; }
    void Set(bool on); // tells onChanged when it changed
    void SetSilently(bool on);
    std::function<void(bool)> onChanged;

    bool Interactable() const { return interactable; }
    void SetInteractable(bool on); // what does not serve now is paler and dead

protected:
    void Pop();                   // what is shown now springs into place: the answer to a touch
    ToggleGroup* group = nullptr; // found above it

private:
    void Show();
    Node* on = nullptr;
    Node* off = nullptr;
    bool isOn = false, interactable = true;
    friend class ToggleGroup;
};

class ToggleGroup : public Component {
public:
    void Fields(FieldList& f) override;
    bool allowSwitchOff = false; // a second tap switches the one that is on off again
    void AllOff();
    // In the order of their creation: that of the layout file.
    const std::vector<Toggle*>& Toggles() const { return toggles; }

private:
    friend class Toggle;
    void Chosen(Toggle& toggle);
    std::vector<Toggle*> toggles;
};

} // namespace engine
