// Prints a line for each benchmark (name, ratio, aim) and fails where an aim is missed. Arguments: parts of names.
#include <cstdio>
#include <cstdlib>
#include <limits>
#include <new>

#include "Bench.h"

// BenchEntry objects in other files call this while the program's globals are still being set up,
// in no fixed order between files. A static inside the function exists from the first call on,
// which a global vector would not guarantee.
std::vector<Bench>& Benches() {
    static std::vector<Bench> all;
    return all;
}

Pair QuickestOf(int rounds, const std::function<void()>& first, const std::function<void()>& second) {
    auto time = [](const std::function<void()>& call) {
        auto start = std::chrono::steady_clock::now();
        call();
        return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
    };
    // Each side keeps its own minimum, so the two may come from different rounds.
    Pair best{std::numeric_limits<double>::max(), std::numeric_limits<double>::max()};
    for (int i = 0; i < rounds; ++i) {
        best.first = std::min(best.first, time(first));
        best.second = std::min(best.second, time(second));
    }
    return best;
}

static size_t allocations = 0;
void* operator new(size_t size) {
    ++allocations;
    // malloc(0) may return null, which would look like a lack of memory here.
    if (void* memory = std::malloc(size ? size : 1)) return memory;
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, size_t) noexcept { std::free(memory); }

size_t AllocationsOf(const std::function<void()>& call) {
    size_t before = allocations;
    call();
    return allocations - before;
}

int main(int count, char** words) {
    int missed = 0;
    for (const Bench& bench : Benches()) {
        bool wanted = count < 2;
        // One matching part of a name is enough: "garden" picks each benchmark with that word in
        // its name.
        for (int i = 1; i < count; ++i) wanted = wanted || bench.name.find(words[i]) != std::string::npos;
        if (!wanted) continue;
        double ratio = bench.ratio();
        // A ratio that is not a number fails this comparison and so counts as missed.
        bool good = ratio <= bench.aim;
        missed += !good;
        std::printf("%-44s %8.2f  aim %.2f%s\n", bench.name.c_str(), ratio, bench.aim, good ? "" : "  MISSED");
        // SecondsOf forks: a line still in the buffer would be copied into the child and printed a
        // second time when freopen flushes it there.
        std::fflush(stdout);
    }
    return missed ? 1 : 0;
}
