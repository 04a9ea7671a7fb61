#include "ui/Storage.h"

#include "core/LocalStore.h"
#include "core/data/DataRow.h"
#include "engine/store/Crypto.h"
#include "engine/store/Files.h"
#include "engine/text/Numbers.h"

namespace {

int Read(const std::optional<std::string>& bytes, std::string_view name) {
    std::optional<int> number = bytes ? engine::ParseInt(*bytes) : std::nullopt;
    if (!number) throw DataError("damaged entry " + std::string(name));
    return *number;
}

} // namespace

void Storage::Save(std::string_view key, int data) { ::Save::SaveString(key, engine::ToBase64(std::to_string(data))); }

int Storage::Load(std::string_view key, int default_value) {
    return ::Load::Has(key) ? Read(engine::FromBase64(::Load::LoadString(key)), key) : default_value;
}

bool Storage::SaveDocument(std::string_view filename, int data) {
    return engine::theDataFolder.Write(filename, std::to_string(data));
}

int Storage::LoadDocument(std::string_view filename, int default_value) {
    return engine::theDataFolder.Has(filename) ? Read(engine::theDataFolder.Read(filename), filename) : default_value;
}
