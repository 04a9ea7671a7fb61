/*
 * Hands out a picture or a voice bundle from the device when the stored version is the wanted one,
 * and otherwise fetches, stores and opens it. Both getters take the same path: a check of the
 * name, the record from LoadLocalFile, then Fetch and SaveData. A picture lies inside its record,
 * the ".dat" file, while a bundle is a file of its own whose record holds just the version.
 */
#include "assets/WebResourceDownloader.h"

#include "core/MainSystem.h"
#include "engine/asset/BundleFile.h"
#include "engine/net/Http.h"
#include "engine/store/Crypto.h"
#include "engine/store/Files.h"

namespace {

constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";

// Where a resource lies, on the server and on the device.
std::string PathOf(WebResourceType type, const std::string& name) {
    // The type's number is the index here, so the order must follow WebResourceType, and a new
    // type needs its folder at the same position.
    constexpr const char* folders[] = {"gnarlt",      "micons",  "iicons",   "vdetail/Android",
                                       "collections", "gardens", "story_bg", "town"};
    return Format("{0}/{1}", {folders[Number(type)], name});
}

void Fetch(const std::string& file, std::function<void(engine::HttpReply&)> done) {
    engine::theHttp.Send({.url = Memory::Instance().serverUrl_ResFolder + file}, std::move(done)).Detach();
}

} // namespace

void WebResourceDownloader::GetTextureURL(WebResourceType type, const std::string& name, int version,
                                          std::function<void(const std::shared_ptr<const engine::Texture>&)> done) {
    const std::string path = PathOf(type, name);
    // A name for which the data folder has no place is answered at once, before anything is read
    // or requested.
    if (!engine::theDataFolder.PathOf(path)) return done(nullptr);
    auto decode = [path](const std::string& bytes) {
        return engine::Texture::Decode(std::as_bytes(std::span(bytes)), path);
    };
    // The version must be equal, not just as new. Stored bytes of the right version that no longer
    // decode lead on to the fetch, which replaces the record.
    if (auto record = LoadLocalFile(path); record && record->version == version)
        if (auto texture = decode(record->bitmapByte)) return done(texture);
    Fetch(path + ".png", [=, done = std::move(done)](engine::HttpReply& reply) {
        if (!reply.ok) Log("이미지 로딩에 실패했습니다. " + path + ": " + reply.error);
        auto texture = reply.ok ? decode(reply.body) : nullptr;
        // The body is moved into the record, so this has to come after decoding. What did not
        // decode is not stored.
        if (texture) SaveData(path, {std::move(reply.body), version});
        done(texture);
    });
}

void WebResourceDownloader::GetAssetbundleURL(const std::string& name, int version,
                                              std::function<void(const std::shared_ptr<engine::Bundle>&)> done) {
    const std::string path = PathOf(WebResourceType::VoiceDetail, name), file = path + ".vbdl";
    if (!engine::theDataFolder.PathOf(path)) return done(nullptr);
    auto open = [file]() -> std::shared_ptr<engine::Bundle> {
        auto place = engine::theDataFolder.PathOf(file);
        return place ? engine::Bundle::Open(*place) : nullptr;
    };
    // The record alone is not enough, since the bundle lies beside it and may be gone. If any of
    // the steps fails, the bundle is fetched.
    if (engine::theDataFolder.Has(file))
        if (auto record = LoadLocalFile(path); record && record->version == version)
            if (auto bundle = open()) return done(bundle);
    Fetch(file, [=, done = std::move(done)](engine::HttpReply& reply) {
        if (!reply.ok) Log("에셋번들 로딩에 실패했습니다. " + path + ": " + reply.error);
        // A bundle is opened from its place on the device, so it must be written first. Unlike a
        // picture, one that can't be stored is answered with none.
        auto bundle = reply.ok && engine::theDataFolder.Write(file, reply.body) ? open() : nullptr;
        // The version is noted last, once the new bundle has been opened.
        if (bundle) SaveData(path, {"", version});
        done(bundle);
    });
}

std::optional<WebResourceDownloader::ResourceBytes> WebResourceDownloader::LoadLocalFile(const std::string& path) {
    auto text = engine::theDataFolder.Read(path + ".dat");
    if (!text || !text->starts_with(byteOrderMark)) return std::nullopt;
    // Undoes SaveData in reverse: decrypts first, then decodes the Base64 text.
    auto bytes = engine::FromBase64(MainSystem::DecryptString(std::string_view(*text).substr(byteOrderMark.size())));
    if (!bytes || bytes->empty()) return std::nullopt;
    try {
        engine::ByteReader reader(*bytes);
        ResourceBytes record;
        record.version = reader.Get<int32_t>();
        record.bitmapByte = reader.Block();
        return record;
    } catch (const std::exception&) {
        return std::nullopt; // another layout: fetched again
    }
}

void WebResourceDownloader::SaveData(const std::string& path, const ResourceBytes& record) {
    // The layout is a 32-bit version and then the block of bytes. LoadLocalFile reads them in this
    // order, so a change here needs the same change there.
    engine::ByteWriter writer;
    writer.Put(int32_t{record.version});
    writer.Block(record.bitmapByte);
    std::string text(byteOrderMark);
    text += MainSystem::EncryptString(engine::ToBase64(writer.bytes));
    // Not worth waiting for the disk: what a power cut takes is fetched again.
    if (auto place = engine::theDataFolder.PathOf(path + ".dat")) engine::WriteFile(*place, text, {.synced = false});
}
