#pragma once
#include <filesystem>
#include <functional>
#include <string>

namespace engine {

// The player's own pictures: on a desktop the Pictures folder, in a folder named after the album.
class Gallery {
public:
    // `png` is the file's bytes, `name` its name without extension.
    void Save(std::string png, const std::string& album, const std::string& name,
              std::function<void(bool saved, std::string path)> done);

    struct {
        bool saves = true;
        std::filesystem::path folder; // in place of the device's own
    } standIn;
};

extern Gallery theGallery;

} // namespace engine
