#pragma once
#include "core/Game.h"
#include "engine/base/TypeName.h"

// A component of which there is one in the whole game. It outlives scenes; the first to ask for it makes it.
template <class T>
class MonoSingleton : public Component {
public:
    static T& Instance() {
        if (T* alive = instance.Get()) return *alive;
        if (T* found = theStage.Find<T>()) return *(instance = Ref<T>(found));
        return theStage.Lasting().AddChild(std::string(engine::TypeName<T>())).template Add<T>();
    }
    // Without making one.
    static T* Existing() { return instance.Get(); }

    // Derived classes call this first. A second one takes its whole node away with it at the end of the frame.
    void Created() override {
        T* self = static_cast<T*>(this);
        if (!instance) {
            instance = Ref<T>(self);
            theStage.Persist(GetNode());
        } else if (instance != self) {
            GetNode().Destroy();
        }
    }

private:
    static inline Ref<T> instance;
};
