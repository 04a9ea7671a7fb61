#pragma once
#include <functional>
#include <string>
#include <vector>

// A benchmark gives a ratio of two things measured in the same run, so that a slow or noisy machine does not matter.
struct Bench {
    std::string name;
    double aim; // at most
    std::function<double()> ratio;
};

std::vector<Bench>& Benches();
struct BenchEntry {
    BenchEntry(std::string name, double aim, std::function<double()> ratio) { Benches().push_back({name, aim, ratio}); }
};

// Seconds that a call takes: the quickest of several rounds in which both sides take turns.
struct Pair {
    double first, second;
};
Pair QuickestOf(int rounds, const std::function<void()>& first, const std::function<void()>& second);

// Runs a program to its end and gives its seconds. Time in which it was ready but others had the processors does not
// count. What it prints goes to a file.
constexpr double failedProgram = 9999;
double SecondsOf(const std::vector<std::string>& words, const std::string& output = "/dev/null");

// Allocations made by a call.
size_t AllocationsOf(const std::function<void()>& call);
