#pragma once
#include <vector>

// A hub keeps one component of each of its kinds on its own node. A component belongs to it by one line in its own
// source, so that the hub need not know where each lives:
//
//     template class PartOf<&GameSystem::seedSystem>;
//
// The hub's creation step calls MakeParts; a part whose source does not exist yet stays null.
template <class Hub>
inline std::vector<void (*)(Hub&)>& PartsOf() {
    static std::vector<void (*)(Hub&)> parts;
    return parts;
}

template <auto field>
class PartOf {
    template <class Hub, class Part>
    static bool Join(Part* Hub::*) {
        PartsOf<Hub>().push_back([](Hub& hub) { hub.*field = &hub.GetNode().template GetOrAdd<Part>(); });
        return true;
    }
    static inline const bool joined = Join(field);
};

template <class Hub>
void MakeParts(Hub& hub) {
    for (auto make : PartsOf<Hub>()) make(hub);
}
