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
    bool interactable = true;

private:
    void Show();
    Node* on = nullptr;
    Node* off = nullptr;
    ToggleGroup* group = nullptr; // found above it
    bool isOn = false;
    friend class ToggleGroup;
};

class ToggleGroup : public Component {
public:
    void Fields(FieldList& f) override;
    bool allowNone = false; // a second tap switches the one that is on off again
    void AllOff();

private:
    friend class Toggle;
    void Chosen(Toggle& toggle);
    std::vector<Toggle*> toggles;
};

} // namespace engine
