/*
 * Checksums, the memory of what was made before, and file access that throws. A caller adds all
 * sources of an output to a Digest and asks Ledger::Outdated; if making it fails, it calls Forget.
 * Close comes last, when no thread uses the ledger any more, for it takes no lock.
 */
#include "pack/Work.h"

#include <fstream>
#include <sstream>

#include "engine/store/Files.h"

namespace fs = std::filesystem;

Digest& Digest::Add(std::string_view part) {
    // Eight bytes a step: pictures and sounds come to many megabytes.
    auto mix = [this](uint64_t word) {
        value = (value ^ word) * 0x9E3779B97F4A7C15ull;
        value ^= value >> 29;
    };
    // Without the length, "ab" and "c" would mix differently from "abc" only by chance of the
    // steps, and "a" would equal "a" with a zero byte behind it.
    mix(part.size());
    while (!part.empty()) {
        uint64_t word = 0;
        size_t taken = std::min<size_t>(8, part.size());
        std::memcpy(&word, part.data(), taken);
        mix(word);
        part.remove_prefix(taken);
    }
    return *this;
}

std::string Digest::Text() const {
    char text[17];
    snprintf(text, sizeof text, "%016llx", static_cast<unsigned long long>(value));
    return text;
}

// The shift leaves 30 bits, so the result lies between 1 and 1073741824 and fits an int.
int Digest::Number() const { return int(value >> 34) + 1; }

Ledger::Ledger(fs::path out, fs::path file) : out(std::move(out)), file(std::move(file)) {
    std::ifstream in(this->file);
    // The output is the rest of the line and may hold blanks. Later lines replace earlier ones, so
    // an appended "-" beats the old digest.
    for (std::string digest, output; in >> digest && std::getline(in >> std::ws, output);) before[output] = digest;
}

bool Ledger::Outdated(const std::string& output, const Digest& from) {
    std::string digest = from.Text();
    std::lock_guard hold(lock);
    auto known = before.find(output);
    bool same = known != before.end() && known->second == digest && fs::exists(out / output);
    // Noted even when nothing is to be made, or Close would delete the output.
    now[output] = digest;
    if (same) return false;
    ++made;
    // From here on nobody knows what is in it, should this run end early.
    std::ofstream(file, std::ios::app) << "- " << output << '\n';
    return true;
}

void Ledger::Forget(const std::string& output) {
    std::lock_guard hold(lock);
    now[output] = "-";
}

void Ledger::Close() {
    for (const auto& [output, digest] : before)
        if (!now.contains(output)) fs::remove(out / output);
    std::ostringstream text;
    for (const auto& [output, digest] : now) text << digest << ' ' << output << '\n';
    MustWrite(file, text.str());
}

std::string MustRead(const fs::path& file) {
    auto bytes = engine::ReadFile(file);
    if (!bytes) throw std::runtime_error(file.string() + ": can't be read");
    return std::move(*bytes);
}

void MustWrite(const fs::path& file, std::string_view bytes) {
    if (!engine::WriteFile(file, bytes, {.synced = false}))
        throw std::runtime_error(file.string() + ": can't be written");
}
