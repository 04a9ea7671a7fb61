#pragma once
#include <atomic>
#include <exception>
#include <filesystem>
#include <map>
#include <mutex>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

// How packing stays quick: many hands, and no work done twice.

// Calls work(i) for every i below count on as many threads as the machine has; the first exception comes out here.
template <class Work>
void InParallel(size_t count, Work work) {
    std::atomic<size_t> next = 0;
    std::exception_ptr fault;
    std::mutex faultLock;
    auto run = [&] {
        for (size_t i; (i = next++) < count;) try {
                work(i);
            } catch (...) {
                std::lock_guard hold(faultLock);
                if (!fault) fault = std::current_exception();
                next = count;
            }
    };
    std::vector<std::jthread> threads;
    for (size_t i = 1; i < std::min<size_t>(count, std::max(1u, std::thread::hardware_concurrency())); ++i)
        threads.emplace_back(run);
    run();
    threads.clear();
    if (fault) std::rethrow_exception(fault);
}

// A running checksum of what a result is made from.
class Digest {
public:
    Digest& Add(std::string_view part);
    std::string Text() const;
    int Number() const; // at least 1

private:
    uint64_t value = 14695981039346656037ull;
};

// Remembers from what each output was made, over runs.
class Ledger {
public:
    Ledger(std::filesystem::path out, std::filesystem::path file);

    // False when the output, a path below OUT, is still there and made from the same; else it is to be made now.
    bool Outdated(const std::string& output, const Digest& from);
    // It could not be made: the next run tries again.
    void Forget(const std::string& output);
    // Deletes what an earlier run made and this one did not ask about, then remembers this run.
    void Close();
    int made = 0;

private:
    std::filesystem::path out, file;
    std::map<std::string, std::string> before, now;
    std::mutex lock;
};

// Throws where the file can't be read or written.
std::string MustRead(const std::filesystem::path& file);
void MustWrite(const std::filesystem::path& file, std::string_view bytes);
