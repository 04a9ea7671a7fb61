/*
 * Searches and edits the lists of open panels and screens, and destroys what the pool made.
 * Entries are matched by the node's identity, not by its type.
 */
#include "core/UIStacks.h"

namespace {

using Nodes = std::vector<Ref<Node>>;

Nodes::const_iterator Find(const Nodes& nodes, const Node& wanted) {
    return std::find_if(nodes.begin(), nodes.end(), [&](const Ref<Node>& node) { return node == &wanted; });
}

void Drop(Nodes& nodes, const Node& wanted) {
    auto found = Find(nodes, wanted);
    if (found != nodes.end()) nodes.erase(found);
}

} // namespace

bool UIStackManager::Contains(const Node& panel) const { return Find(stack, panel) != stack.end(); }

// A panel that is not open stays out. Otherwise the rest keep their order: A, B, C with A raised
// becomes B, C, A.
void UIStackManager::ToTop(Node& panel) {
    if (!Contains(panel)) return;
    Remove(panel);
    Push(panel);
}

void UIStackManager::Remove(const Node& panel) { Drop(stack, panel); }

bool UISceneManager::Contains(const Node& screen) const { return Find(list, screen) != list.end(); }

void UISceneManager::Remove(const Node& screen) { Drop(list, screen); }

Node* UIPool::Value(std::type_index type) const {
    auto found = pool.find(type);
    return found == pool.end() ? nullptr : found->second.Get();
}

// Entries whose node is already gone are skipped.
void UIPool::DestroyAll() {
    for (auto& [type, node] : pool)
        if (node) node->Destroy();
    pool.clear();
}
