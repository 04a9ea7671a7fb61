#pragma once
#include <cstddef>
#include <functional>
#include <type_traits>
#include <utility>

namespace engine {

// Something that others may refer to beyond its own lifetime. `Ref<T>` tests false once it is destroyed.
class Mortal {
public:
    Mortal() = default;
    Mortal(const Mortal&) = delete;
    Mortal& operator=(const Mortal&) = delete;
    virtual ~Mortal() { Die(); }

protected:
    // From here on every `Ref` tests false. The base calls it last; whoever destroys in steps calls it first.
    void Die() {
        dead = true;
        if (!life) return;
        life->alive = false;
        if (life->refs == 0) delete life;
        life = nullptr;
    }

private:
    struct Life {
        int refs = 0;
        bool alive = true;
    };
    Life* life = nullptr; // made with the first Ref
    bool dead = false;

    template <class>
    friend class Ref;
};

// A weak reference to an object, a component or an asset. One thread only.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) {
        if (!target) return;
        Mortal* mortal = const_cast<std::remove_const_t<T>*>(target);
        if (mortal->dead) return;
        if (!mortal->life) mortal->life = new Mortal::Life;
        life = mortal->life;
        pointer = target;
        ++life->refs;
    }
    Ref(const Ref& o) : pointer(o.pointer), life(o.life) {
        if (life) ++life->refs;
    }
    Ref(Ref&& o) noexcept : pointer(std::exchange(o.pointer, nullptr)), life(std::exchange(o.life, nullptr)) {}
    template <class U>
        requires std::is_convertible_v<U*, T*>
    Ref(const Ref<U>& o) : Ref(o.Get()) {}
    Ref& operator=(Ref o) noexcept {
        std::swap(pointer, o.pointer);
        std::swap(life, o.life);
        return *this;
    }
    ~Ref() {
        if (life && --life->refs == 0 && !life->alive) delete life;
    }

    T* Get() const { return life && life->alive ? pointer : nullptr; }
    explicit operator bool() const { return Get() != nullptr; }
    T* operator->() const { return Get(); }
    T& operator*() const { return *Get(); }
    friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
    friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }

private:
    T* pointer = nullptr;
    Mortal::Life* life = nullptr;
};

// A callback that is dropped once `self` is gone. Takes a lambda or a member function; returns nothing.
template <class T, class F>
auto Bound(T* self, F call) {
    return [target = Ref<T>(self), call = std::move(call)]<class... Args>(Args&&... args) mutable {
        T* alive = target.Get();
        if (!alive) return;
        if constexpr (std::is_member_function_pointer_v<F>)
            std::invoke(call, alive, std::forward<Args>(args)...);
        else
            std::invoke(call, std::forward<Args>(args)...);
    };
}

} // namespace engine
