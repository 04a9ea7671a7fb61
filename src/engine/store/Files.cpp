/*
 * Reads and writes whole files with POSIX calls, and maps relative names to paths below a root
 * folder. Writing goes to a neighbouring temporary file that then takes the target's place, so a
 * reader meets either the old content or the new. Folder's methods send each name through PathOf
 * before they touch the disk, then rely on the plain functions or the file system library.
 */
#include "engine/store/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <system_error>

#include "engine/base/Log.h"
#include "engine/text/Utf.h"

namespace engine {

// Until a root is set it is empty, and names lead from the working directory.
Folder theDataFolder;

namespace {
// An open file; closes itself.
struct Handle {
    // Negative when the opening failed; the destructor then has nothing to close.
    int number;
    explicit Handle(int number) : number(number) {}
    // A copy would close the same number twice, and by then it might belong to another file.
    Handle(const Handle&) = delete;
    Handle& operator=(const Handle&) = delete;
    ~Handle() {
        if (number >= 0) ::close(number);
    }
};

void Report(const char* what, const std::filesystem::path& path, const std::string& why) {
    Error(std::string("can't ") + what + " " + path.string() + ": " + why);
}

// A write may take only part of the bytes, so the view shrinks by what was taken until nothing is
// left. An interrupted call is repeated. On failure errno is left for the caller's report.
bool WriteAll(int file, std::string_view bytes) {
    while (!bytes.empty()) {
        ssize_t written = ::write(file, bytes.data(), bytes.size());
        if (written < 0 && errno == EINTR) continue;
        if (written <= 0) return false;
        bytes.remove_prefix(static_cast<size_t>(written));
    }
    return true;
}
} // namespace

std::optional<std::string> ReadFile(const std::filesystem::path& path) {
    Handle file(::open(path.c_str(), O_RDONLY | O_CLOEXEC));
    struct stat about{};
    // ENOTDIR means that a part of the path is a file and no folder, so the target can't exist
    // either.
    if (file.number < 0 && (errno == ENOENT || errno == ENOTDIR)) return {};
    if (file.number < 0 || ::fstat(file.number, &about) != 0) {
        Report("open", path, std::strerror(errno));
        return {};
    }
    // The size is taken once. If the file shrinks meanwhile, the read of 0 bytes ends the loop and
    // the result is cut; what is added later is not read.
    std::string bytes(static_cast<size_t>(about.st_size), '\0');
    size_t done = 0;
    while (done < bytes.size()) {
        ssize_t got = ::read(file.number, bytes.data() + done, bytes.size() - done);
        if (got < 0 && errno == EINTR) continue;
        if (got < 0) {
            Report("read", path, std::strerror(errno));
            return {};
        }
        if (got == 0) break;
        done += static_cast<size_t>(got);
    }
    bytes.resize(done);
    return bytes;
}

bool WriteFile(const std::filesystem::path& path, std::string_view bytes, WriteOptions options) {
    std::error_code ignored; // a folder that can't be made shows when the file is opened
    std::filesystem::create_directories(path.parent_path(), ignored);
    std::filesystem::path temporary = path;
    // It lies in the target's own folder, because rename can't cross file systems.
    temporary += ".writing";
    {
        // The inner block closes the file before the rename below.
        Handle file(
            ::open(temporary.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, options.ownerOnly ? 0600 : 0666));
        // The content must reach the disk before the rename does; otherwise a power loss could
        // leave the new name on an incomplete file.
        if (file.number < 0 || !WriteAll(file.number, bytes) || (options.synced && ::fsync(file.number) != 0)) {
            Report("write", path, std::strerror(errno));
            ::unlink(temporary.c_str());
            return false;
        }
    }
    // The rename swaps the content in one step. When it fails, the old file is still in place.
    if (::rename(temporary.c_str(), path.c_str()) != 0) {
        Report("replace", path, std::strerror(errno));
        ::unlink(temporary.c_str());
        return false;
    }
    if (options.synced) {
        // The new name must reach the disk too.
        Handle folder(::open(path.has_parent_path() ? path.parent_path().c_str() : ".", O_RDONLY | O_CLOEXEC));
        if (folder.number >= 0) ::fsync(folder.number);
    }
    return true;
}

// Each piece between slashes is checked, so "a/../b" is refused even though it would stay inside.
// An absolute name must not get through, as the / operator would then drop the root. A zero byte
// would end the path early for the system calls, which would open another name than the one
// checked.
std::optional<std::filesystem::path> Folder::PathOf(std::string_view name) const {
    if (name.find('\0') != name.npos || name.find('\\') != name.npos) return {};
    for (std::string_view piece : Split(name, '/'))
        if (piece.empty() || piece == "." || piece == "..") return {};
    return root / name;
}

bool Folder::Has(std::string_view name) const {
    std::optional<std::filesystem::path> path = PathOf(name);
    // Errors count as absent, and so does a folder of that name.
    std::error_code ignored;
    return path && std::filesystem::is_regular_file(*path, ignored);
}

int64_t Folder::Size(std::string_view name) const {
    std::error_code ignored;
    // PathOf can be dereferenced here because Has is true only for an allowed name.
    return Has(name) ? static_cast<int64_t>(std::filesystem::file_size(*PathOf(name), ignored)) : 0;
}

std::optional<std::string> Folder::Read(std::string_view name) const {
    std::optional<std::filesystem::path> path = PathOf(name);
    return path ? ReadFile(*path) : std::nullopt;
}

bool Folder::Write(std::string_view name, std::string_view bytes) const {
    std::optional<std::filesystem::path> path = PathOf(name);
    // Of the methods that take a name, only this one logs a refused one; the others just answer
    // none, 0 or false.
    if (!path) Error("not a name inside the folder: " + std::string(name));
    return path && WriteFile(*path, bytes);
}

bool Folder::Delete(std::string_view name) const {
    std::optional<std::filesystem::path> path = PathOf(name);
    if (!path) return false;
    // A file that was never there counts as deleted. A refused name gives false above without
    // touching the disk.
    if (::unlink(path->c_str()) == 0 || errno == ENOENT) return true;
    Report("delete", *path, std::strerror(errno));
    return false;
}

bool Folder::DeleteFolder(std::string_view name) const {
    std::optional<std::filesystem::path> path = PathOf(name);
    if (!path) return false;
    std::error_code fault;
    // Removing what isn't there is no error, so this too answers true for an absent folder.
    std::filesystem::remove_all(*path, fault);
    if (fault) Report("delete", *path, fault.message());
    return !fault;
}

} // namespace engine
