#pragma once
#include <typeindex>

#include "core/Game.h"

// What the interface has open. Panels and screens are made once for each type and then used again; a restart destroys
// them. An entry whose node is gone reads as none.

// The open panels; the last is on top and gets the back key.
class UIStackManager {
public:
    bool Contains(const Node& panel) const;
    void Push(Node& panel) { stack.emplace_back(&panel); }
    void ToTop(Node& panel);
    Node* Peek() const { return stack.empty() ? nullptr : stack.back().Get(); }
    void Remove(const Node& panel);
    // Takes the top entry off, also one whose node is gone.
    void Pop() {
        if (!stack.empty()) stack.pop_back();
    }
    int Count() const { return static_cast<int>(stack.size()); }
    const std::vector<Ref<Node>>& Panels() const { return stack; }
    // Closes nothing.
    void Clear() { stack.clear(); }
    // The lowest panel that is a T.
    template <class T>
    T* GetContains() const {
        for (const Ref<Node>& panel : stack)
            if (Node* node = panel.Get())
                if (T* found = node->Get<T>()) return found;
        return nullptr;
    }

private:
    std::vector<Ref<Node>> stack;
};

// The open full screens, in the order in which they were shown.
class UISceneManager {
public:
    bool Contains(const Node& screen) const;
    void Add(Node& screen) { list.emplace_back(&screen); }
    const std::vector<Ref<Node>>& Screens() const { return list; }
    void Remove(const Node& screen);
    int Count() const { return static_cast<int>(list.size()); }
    template <class T>
    T* GetContains() const {
        for (const Ref<Node>& screen : list)
            if (Node* node = screen.Get())
                if (T* found = node->Get<T>()) return found;
        return nullptr;
    }

private:
    std::vector<Ref<Node>> list;
};

// Every panel and screen made so far, one of each type.
class UIPool {
public:
    // None when it was not made yet.
    Node* Value(std::type_index type) const;
    void Add(std::type_index type, Node& node) { pool[type] = &node; }
    void Remove(std::type_index type) { pool.erase(type); }
    void DestroyAll();

private:
    std::unordered_map<std::type_index, Ref<Node>> pool;
};
