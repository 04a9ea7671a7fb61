#pragma once
#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// Nothing here throws. Failures are logged with the file's name and answered as none or false; reading a file that
// isn't there is none without a word.
std::optional<std::string> ReadFile(const std::filesystem::path& path);

struct WriteOptions {
    bool synced = true;     // on the disk when the call returns, not just soon
    bool ownerOnly = false; // other users of the machine can't read it
};
// Whole or not at all: a crash leaves the old content. Makes missing folders.
bool WriteFile(const std::filesystem::path& path, std::string_view bytes, WriteOptions options = {});

// A folder whose files go by names that may come from outside: a server, a table, a bundle list. Names are relative,
// with "/" between folders; one that could lead out of the folder (absolute, "..", an empty piece) names nothing.
class Folder {
public:
    Folder() = default;
    explicit Folder(std::filesystem::path root) : root(std::move(root)) {}

    const std::filesystem::path& Root() const { return root; }
    // None for a name that is not allowed; the file need not exist.
    std::optional<std::filesystem::path> PathOf(std::string_view name) const;

    bool Has(std::string_view name) const;
    // 0 when there is none.
    int64_t Size(std::string_view name) const;
    std::optional<std::string> Read(std::string_view name) const;
    bool Write(std::string_view name, std::string_view bytes) const;
    // True when it is gone afterwards.
    bool Delete(std::string_view name) const;
    // With everything in it.
    bool DeleteFolder(std::string_view name) const;

private:
    std::filesystem::path root;
};

// Where the game keeps its downloads. The program sets it before anything else runs.
extern Folder theDataFolder;

} // namespace engine
